import { PromptIcon, SectionTitle } from '../../../../components';
import { DirectoriesCard, EProfileType } from '../../cards/DirectoriesCard';
import { Answer, FoodAnswers, type PageProps } from './pageParts';

export const ChildPage = ({ family, item, ...viewer }: PageProps) => {
  const child = family.familyMembers.find(({ id }) => id === item.id);

  return (
    <>
      <DirectoriesCard
        type={EProfileType.CHILD}
        isSelfUser={viewer.isSelfUser}
        userId={family.id}
        childId={item.id}
        name={item.name}
      />
      <FoodAnswers {...viewer} member={child} noneText="No food allergies and intolerances" />
      <SectionTitle text={`Get to know ${item.name}`} />
      <Answer
        {...viewer}
        icon={<PromptIcon.Smiley />}
        title={`${item.name} is happiest when...`}
        body={child?.happinessSources}
      />
    </>
  );
};
