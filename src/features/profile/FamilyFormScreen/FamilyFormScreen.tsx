import { Controller, FormProvider } from 'react-hook-form';
import { Keyboard } from 'react-native';

import { AppVersion, PromptIcon } from '../../../components';
import { EUploadToDirectory } from '../../../constants';
import { useMonitoredMemo } from '../../../hooks';
import { useCloseScreens } from '../../../routing';
import { useAppDispatch, useAppSelector, useSaving } from '../../../store';
import { UserAction } from '../../../store/actions';
import { adultsOf, childrenOf } from '../../../store/model';
import { select } from '../../../store/selectors';
import { editFamilyFormValidatorSchema } from '../../../validation';
import { familyPrompts, sicknessQuestion } from '../cards/familyPrompts';
import { SectionTitle } from '../cards/ProfileCard';
import { PhotoField, PromptField, PromptFieldWithNone } from '../forms/fields';
import { ProfileForm } from '../forms/ProfileForm';
import { useProfileForm } from '../forms/useProfileForm';
import { ECarouselFamilyItemType } from '../photos/photoKinds';
import { familyChanges, familyValues } from './familyForm';
import { HouseholdMembers } from './HouseholdMembers';
import { LocationCard } from './LocationCard';
import { MultiSelectCard } from './MultiSelectCard';

/** Stored and shown to other families as they stand here. */
const symptoms = ['Runny nose', 'Dry cough', 'Fever within last 48 hrs', '🤮 or 🚽🏃🏽💩 within last 48 hrs'];

export const FamilyFormScreen = () => {
  const dispatch = useAppDispatch();
  const close = useCloseScreens();
  const { saveUnderSpinner } = useSaving();
  const family = useAppSelector(select.selfUser.data);
  const { form, opening, values, isReady, onPhotoPicked, newPhotoName } = useProfileForm(
    editFamilyFormValidatorSchema,
    () => familyValues(family),
    EUploadToDirectory.CORVANE_USER,
  );

  const changes = familyChanges(values, opening);
  const isPhotoChanged = values.photo.uri !== opening.photo.uri;
  const isChanged = useMonitoredMemo(
    'FamilyMemberFormScreen.formDataChanged',
    () => isPhotoChanged || Object.keys(changes).length > 0,
    [isPhotoChanged, changes],
  );
  const saveDisabled = useMonitoredMemo('FamilyMemberFormScreen.saveDisabled', () => !isChanged || !isReady, [
    isChanged,
    isReady,
  ]);
  const title = useMonitoredMemo('FamilyMemberFormScreen.HeadTitle', () => 'Edit family profile', []);

  const save = form.handleSubmit(() => {
    Keyboard.dismiss();

    return saveUnderSpinner(async () => {
      const profilePhotoFilename = await newPhotoName();
      await dispatch(
        UserAction.updateUser({ ...changes, ...(profilePhotoFilename && { profilePhotoFilename }) }),
      );
      close();
    });
  });

  return (
    <FormProvider {...form}>
      <ProfileForm title={title} saveDisabled={saveDisabled} onSave={save}>
        <PhotoField type={ECarouselFamilyItemType.FAMILY} isRequired onPicked={onPhotoPicked} />
        <PromptField name="name" icon={<PromptIcon.UserRectangle />} title="Family name (required)" />
        <Controller
          control={form.control}
          name="location"
          render={({ field, fieldState }) => (
            <LocationCard
              location={field.value}
              setLocation={field.onChange}
              error={fieldState.error?.message}
            />
          )}
        />
        <Controller
          control={form.control}
          name="allMembersListed"
          render={({ field }) => (
            <HouseholdMembers
              members={{ adults: adultsOf(family), children: childrenOf(family) }}
              areAllMembersListed={field.value}
              setAreAllMembersListed={field.onChange}
            />
          )}
        />
        <PromptFieldWithNone
          name="petsData.pets"
          noneName="petsData.noPets"
          icon={<PromptIcon.Dog />}
          title="Pets"
          placeholder="Introduce your pet(s)"
          noneOption="No pets"
        />
        <SectionTitle text="Helpful info" />
        <Controller
          control={form.control}
          name="sicknessPolicy"
          render={({ field }) => (
            <MultiSelectCard
              {...sicknessQuestion}
              descriptionMessage="What symptoms, if any, are you comfortable with during a playdate"
              noOptionsSelectedMessage="No symptoms, please"
              optionsSelectedMessage="Ok with..."
              options={symptoms}
              selectAllOption="Any symptoms"
              selectedOptions={field.value}
              setSelectedOptions={field.onChange}
            />
          )}
        />
        <SectionTitle text="Get to know us" />
        {familyPrompts.map(prompt => (
          <PromptField key={prompt.name} {...prompt} />
        ))}
        <AppVersion />
      </ProfileForm>
    </FormProvider>
  );
};
