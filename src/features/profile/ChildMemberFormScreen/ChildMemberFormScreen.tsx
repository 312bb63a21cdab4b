import { Controller } from 'react-hook-form';

import { Icons, PromptIcon, SectionTitle } from '../../../components';
import { changesFor, withChoice } from '../ChildCommunities/choices';
import { GroupMembership } from '../ChildCommunities/GroupMembership';
import { PhotoField, PromptField } from '../forms/fields';
import { DeleteSection, FoodSection } from '../forms/memberSections';
import { ProfileForm } from '../forms/ProfileForm';
import { ECarouselFamilyItemType } from '../photos/photoKinds';
import { MonthAndYear } from './MonthAndYear';
import { useChildMemberForm } from './useChildMemberForm';

/** Adds a child to the family, or edits one. */
export const ChildMemberFormScreen = () => {
  const { child, profile } = useChildMemberForm();

  return (
    <ProfileForm about="child" isNew={!child} profile={profile}>
      <PhotoField type={ECarouselFamilyItemType.CHILD} isRequired />
      <SectionTitle text="About" />
      <PromptField
        name="name"
        icon={<Icons.Person />}
        title="First name (required)"
        placeholder="Child's name"
        autoCorrect={false}
      />
      <Controller
        control={profile.form.control}
        name="dateOfBirth"
        render={({ field, fieldState }) => (
          <MonthAndYear value={field.value} onChange={field.onChange} error={fieldState.error?.message} />
        )}
      />
      <Controller
        control={profile.form.control}
        name="communities"
        render={({ field }) => (
          <GroupMembership
            id={child?.id}
            choices={field.value}
            callback={choice => field.onChange(changesFor(child, withChoice(field.value, choice)))}
          />
        )}
      />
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
  );
};
