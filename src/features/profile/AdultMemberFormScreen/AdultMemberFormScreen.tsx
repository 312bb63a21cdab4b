import { FormProvider } from 'react-hook-form';

import { Icons } from '../../../components';
import { useMonitoredMemo } from '../../../hooks';
import { useAppSelector } from '../../../store';
import { select } from '../../../store/selectors';
import { SectionTitle } from '../cards/ProfileCard';
import { PhotoField, PromptField } from '../forms/fields';
import { DeleteSection, FoodSection } from '../forms/memberSections';
import { ProfileForm } from '../forms/ProfileForm';
import { ECarouselFamilyItemType } from '../photos/photoKinds';
import { EmailField, PhoneField, RoleFields } from './adultFields';
import { useAdultMemberForm } from './useAdultMemberForm';

/** Adds a parent or caregiver to the family, or edits one. */
export const AdultMemberFormScreen = () => {
  const { form, adult, canSubmit, isUnanswered, save, close, sendVerificationAgain } = useAdultMemberForm();
  const isSignedIn = useAppSelector(
    state => !!adult && select.selfUser.signedInMember(state)?.id === adult.id,
  );
  const title = useMonitoredMemo(
    'AdultMemberFormScreen.HeadTitle',
    () => `${adult ? 'Edit' : 'Add'} adult profile`,
    [adult],
  );
  const saveDisabled = useMonitoredMemo(
    'AdultMemberFormScreen.saveDisabled',
    () => !canSubmit && !isUnanswered,
    [canSubmit, isUnanswered],
  );

  return (
    <FormProvider {...form}>
      <ProfileForm title={title} saveDisabled={saveDisabled} onSave={save} onClose={close}>
        <PhotoField type={ECarouselFamilyItemType.ADULT} isRequired={!adult} />
        <SectionTitle text="About" />
        <PromptField
          name="name"
          icon={<Icons.Person />}
          title="First name (required)"
          placeholder="Adult's name"
        />
        <PromptField name="lastName" icon={<Icons.Person />} title="Last name" placeholder="Last name" />
        <PhoneField stored={adult} isSignedIn={isSignedIn} />
        <EmailField stored={adult} isSignedIn={isSignedIn} onSendAgain={sendVerificationAgain} />
        <RoleFields held={adult?.directoryRoles ?? []} />
        <FoodSection />
        {adult && !isSignedIn && <DeleteSection member={adult} label="Delete adult member" />}
      </ProfileForm>
    </FormProvider>
  );
};
