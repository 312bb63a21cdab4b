import { Controller, FormProvider } from 'react-hook-form';

import { Icons, PromptIcon } from '../../../components';
import { useMonitoredMemo } from '../../../hooks';
import { SectionTitle } from '../cards/ProfileCard';
import { GroupMembership } from '../ChildCommunities/GroupMembership';
import { PhotoField, PromptField } from '../forms/fields';
import { DeleteSection, FoodSection } from '../forms/memberSections';
import { ProfileForm } from '../forms/ProfileForm';
import { ECarouselFamilyItemType } from '../photos/photoKinds';
import { MonthAndYear } from './MonthAndYear';
import { useChildMemberForm } from './useChildMemberForm';

/** Adds a child to the family, or edits one. */
export const ChildMemberFormScreen = () => {
  const { form, child, preSelected, choose, onPhotoPicked, saveDisabled, save } = useChildMemberForm();
  const title = useMonitoredMemo(
    'ChildMemberFormScreen.HeadTitle',
    () => `${child ? 'Edit' : 'Add'} child profile`,
    [child],
  );

  return (
    <FormProvider {...form}>
      <ProfileForm title={title} saveDisabled={saveDisabled} onSave={save}>
        <PhotoField type={ECarouselFamilyItemType.CHILD} isRequired onPicked={onPhotoPicked} />
        <SectionTitle text="About" />
        <PromptField
          name="name"
          icon={<Icons.Person />}
          title="First name (required)"
          placeholder="Child's name"
        />
        <Controller
          control={form.control}
          name="dateOfBirth"
          render={({ field, fieldState }) => (
            <MonthAndYear value={field.value} onChange={field.onChange} error={fieldState.error?.message} />
          )}
        />
        <GroupMembership id={child?.id} preSelectedDirectory={preSelected} callback={choose} />
        <FoodSection />
        <SectionTitle text="Get to know your child" />
        <PromptField
          name="happinessSources"
          icon={<PromptIcon.Smiley />}
          title={`${child?.name || 'Child'} is happiest when...`}
          placeholder="When does your child shine? What makes them relax, or feel most like themselves?"
        />
        {child && <DeleteSection member={child} label="Delete child member" />}
      </ProfileForm>
    </FormProvider>
  );
};
