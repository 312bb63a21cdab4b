import { DirectoryRoleCards, EProfile } from '../../cards/DirectoryRoleCard';
import { ContactInfo } from './ContactInfo';
import { FoodAnswers, type PageProps } from './pageParts';

export const AdultPage = ({ family, item, ...viewer }: PageProps) => {
  const adult = family.familyMembers.find(({ id }) => id === item.id);

  return (
    <>
      <ContactInfo
        data={{
          id: family.id,
          phone: adult?.approvedPhone,
          isPhoneVisible: adult?.phoneIsVisibleOnProfile,
          email: adult?.profileEmail?.email,
          isEmailVisible: adult?.profileEmail?.isVisibleOnProfile,
        }}
        handleEditProfile={viewer.handleEditProfile}
      />
      <DirectoryRoleCards
        profile={EProfile.ADULT}
        isSelfUser={viewer.isSelfUser}
        familyId={family.id}
        adultId={item.id}
      />
      <FoodAnswers {...viewer} member={adult} noneText="No allergies or intolerances" />
    </>
  );
};
