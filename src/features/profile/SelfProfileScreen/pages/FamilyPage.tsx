import { SectionTitle } from '../../../../components';
import { familyPrompts, sicknessQuestion } from '../../cards/familyPrompts';
import { AboutFamily } from './AboutFamily';
import { describeFamily, describeSicknessPolicy } from './describeFamily';
import { Answer, type PageProps } from './pageParts';

export const FamilyPage = ({ family, isSelfUser, handleEditProfile }: PageProps) => {
  const viewer = { isSelfUser, handleEditProfile };

  return (
    <>
      <AboutFamily data={describeFamily(family)} handleEditProfile={handleEditProfile} />
      <SectionTitle text="Helpful info" />
      <Answer {...viewer} {...sicknessQuestion} body={describeSicknessPolicy(family)} />
      <SectionTitle text="Get to know us" />
      {familyPrompts.map(({ name, icon, title }) => (
        <Answer key={name} {...viewer} icon={icon} title={title} body={family[name]} />
      ))}
    </>
  );
};
