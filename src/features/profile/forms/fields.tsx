import type { ComponentProps } from 'react';
import { useController, type Path } from 'react-hook-form';

import { Card, EPromptMode } from '../../../components';
import type { AdultValues } from '../AdultMemberFormScreen/adultForm';
import type { ChildValues } from '../ChildMemberFormScreen/childForm';
import type { FamilyValues } from '../FamilyFormScreen/familyForm';
import { HexagonPhotoPickerButton } from '../photos/HexagonPhotoPickerButton';
import { ECarouselFamilyItemType, slotLabels } from '../photos/photoKinds';
import type { PhotoValues } from './useProfileForm';

// Each of these reads the form of the `FormProvider` around it.

type FieldName = Path<AdultValues | ChildValues | FamilyValues>;

type PromptProps = Omit<ComponentProps<typeof Card.Prompt>, 'mode'> & { name: FieldName };

export const PromptField = ({ name, ...prompt }: PromptProps) => {
  const { field, fieldState } = useController({ name });

  return (
    <Card.Prompt
      {...prompt}
      mode={EPromptMode.EDIT}
      body={field.value}
      onChange={field.onChange}
      error={fieldState.error?.message}
    />
  );
};

/** With a switch that says there is nothing to tell. The text stays until that is saved. */
export const PromptFieldWithNone = ({ noneName, ...prompt }: PromptProps & { noneName: FieldName }) => {
  const { field: none } = useController({ name: noneName });

  return <PromptField {...prompt} noneOptionStatus={none.value} onNoneOptionToggle={none.onChange} />;
};

type PhotoProps = {
  type: ECarouselFamilyItemType;
  isRequired: boolean;
};

export const PhotoField = ({ type, isRequired }: PhotoProps) => {
  const { field } = useController<PhotoValues, 'photo.uri'>({ name: 'photo.uri' });

  return (
    <HexagonPhotoPickerButton
      photo={field.value}
      onChoosePhotos={([first]) => first && field.onChange(first.uri)}
      inAvatarLabel={slotLabels[type]}
      isRequired={isRequired}
      useFrontCamera={type !== ECarouselFamilyItemType.CHILD}
      hideMask
    />
  );
};
