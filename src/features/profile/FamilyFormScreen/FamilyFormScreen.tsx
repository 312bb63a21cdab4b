import { Controller, useController, useFormContext, useWatch } from 'react-hook-form';

import { AppVersion, PromptIcon, SectionTitle } from '../../../components';
import { EUploadToDirectory } from '../../../constants';
import { useIsUnanswered, useMonitoredMemo } from '../../../hooks';
import { saveChanges } from '../../../services';
import { useAppDispatch, useAppSelector } from '../../../store';
import { UserAction } from '../../../store/actions';
import { adultsOf, childrenOf } from '../../../store/model';
import { select } from '../../../store/selectors';
import { changesOf, Sketch } from '../../../utils';
import { editFamilyFormValidatorSchema } from '../../../validation';
import { familyPrompts, sicknessQuestion } from '../cards/familyPrompts';
import { PhotoField, PromptField, PromptFieldWithNone } from '../forms/fields';
import { ProfileForm } from '../forms/ProfileForm';
import { useProfileForm } from '../forms/useProfileForm';
import { ECarouselFamilyItemType } from '../photos/photoKinds';
import {
  familyBody,
  familyValues,
  switchLocation,
  together,
  type ExactLocation,
  type FamilyValues,
} from './familyForm';
import { HouseholdMembers } from './HouseholdMembers';
import { LocationCard } from './LocationCard';
import { MultiSelectCard } from './MultiSelectCard';

/** Stored and shown to other families as they stand here. */
const symptoms = ['Runny nose', 'Dry cough', 'Fever within last 48 hrs', '🤮 or 🚽🏃🏽💩 within last 48 hrs'];

const sketch = new Sketch<Partial<FamilyValues>>();

/** Another kind of location, or ticks beneath "none", change the form and not the family. */
const contentOf = (values: FamilyValues) => ({ ...familyBody(values), photo: values.photo });

const LocationField = () => {
  const { field, fieldState } = useController<FamilyValues, 'location'>({ name: 'location' });
  const { field: other } = useController<FamilyValues, 'otherLocation'>({ name: 'otherLocation' });
  const { getValues } = useFormContext<FamilyValues>();

  /** A phone fills in all parts at once, before the card is drawn again. */
  const setPart = (part: keyof ExactLocation, text: string) =>
    field.onChange({ ...(getValues('location') as ExactLocation), [part]: text });

  const switchKind = () => {
    field.onChange(switchLocation(field.value, other.value));
    other.onChange(field.value);
  };

  return (
    <LocationCard
      location={field.value}
      setLocation={field.onChange}
      setPart={setPart}
      switchKind={switchKind}
      error={fieldState.error?.message}
    />
  );
};

export const FamilyFormScreen = () => {
  const dispatch = useAppDispatch();
  const family = useAppSelector(select.selfUser.data);
  const stored = familyValues(family);
  const profile = useProfileForm({
    sketch,
    schema: editFamilyFormValidatorSchema,
    stored,
    photoFolder: EUploadToDirectory.CORVANE_USER,
    send: values =>
      saveChanges(sketch, values, {
        stored,
        bodyOf: familyBody,
        together,
        send: changes => dispatch(UserAction.updateUser(changes)),
      }),
  });

  const { control } = profile.form;
  const values = useWatch({ control }) as FamilyValues;
  const isUnanswered = useIsUnanswered(sketch);
  const isChanged = useMonitoredMemo(
    'FamilyMemberFormScreen.formDataChanged',
    () => isUnanswered || Object.keys(changesOf(contentOf(values), [contentOf(stored)])).length > 0,
    [isUnanswered, values, stored],
  );

  return (
    <ProfileForm about="family" profile={{ ...profile, canSubmit: isChanged && profile.canSubmit }}>
      <PhotoField type={ECarouselFamilyItemType.FAMILY} isRequired />
      <PromptField
        name="name"
        icon={<PromptIcon.UserRectangle />}
        title="Family name (required)"
        autoCorrect={false}
      />
      <LocationField />
      <Controller
        control={control}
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
        control={control}
        name="sicknessPolicy"
        render={({ field }) => (
          <MultiSelectCard
            {...sicknessQuestion}
            descriptionMessage="What symptoms, if any, are you comfortable with during a playdate"
            noOptionsSelectedMessage="No symptoms, please"
            optionsSelectedMessage="Ok with..."
            options={symptoms}
            selectAllOption="Any symptoms"
            saysNone={field.value.saysNone}
            setSaysNone={saysNone => field.onChange({ ...field.value, saysNone })}
            selectedOptions={field.value.symptoms}
            setSelectedOptions={symptoms => field.onChange({ ...field.value, symptoms })}
          />
        )}
      />
      <SectionTitle text="Get to know us" />
      {familyPrompts.map(prompt => (
        <PromptField key={prompt.name} {...prompt} />
      ))}
      <AppVersion />
    </ProfileForm>
  );
};
