import { Icons, SectionTitle } from '../../../components';
import { useAppSelector } from '../../../store';
import { select } from '../../../store/selectors';
import { PhotoField, PromptField } from '../forms/fields';
import { DeleteSection, FoodSection } from '../forms/memberSections';
import { ProfileForm } from '../forms/ProfileForm';
import { ECarouselFamilyItemType } from '../photos/photoKinds';
import { EmailField, PhoneField, RoleFields } from './adultFields';
import { useAdultMemberForm } from './useAdultMemberForm';

/** Adds a parent or caregiver to the family, or edits one. */
export const AdultMemberFormScreen = () => {
  const { adult, profile } = useAdultMemberForm();
  const isSignedIn = useAppSelector(
    state => !!adult && select.selfUser.signedInMember(state)?.id === adult.id,
  );

  return (
    <ProfileForm about="adult" isNew={!adult} profile={profile}>
      <PhotoField type={ECarouselFamilyItemType.ADULT} isRequired={!adult} />
      <SectionTitle text="About" />
      <PromptField
        name="name"
        icon={<Icons.Person />}
        title="First name (required)"
        placeholder="Adult's name"
        autoCorrect={false}
      />
      <PromptField
        name="lastName"
        icon={<Icons.Person />}
        title="Last name"
        placeholder="Last name"
        autoCorrect={false}
      />
      <PhoneField isSignedIn={isSignedIn} />
      <EmailField stored={adult} isSignedIn={isSignedIn} />
      <RoleFields held={adult?.directoryRoles ?? []} />
      <FoodSection />
      {adult && !isSignedIn && <DeleteSection member={adult} label="Delete adult member" />}
    </ProfileForm>
  );
};
