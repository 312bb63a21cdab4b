import type { ReactNode } from 'react';
import type { Control } from 'react-hook-form';

import { EPrimaryButtonType } from '../../../components';
import { SetUpLayout, TextQuestion } from '../../onboarding';
import type { DetailsValues, useDetailsForm } from './useDetailsForm';

export type DetailsHeader = { title: string; subtitle?: string };

type Props = {
  header: DetailsHeader;
  form: ReturnType<typeof useDetailsForm>;
  action: 'Save' | 'Update';
  belowButton?: ReactNode;
  children: ReactNode;
};

export const DetailsLayout = ({ header, form, action, belowButton, children }: Props) => (
  <SetUpLayout
    {...header}
    hideBackButton
    onClose={form.close}
    button={{
      label: action,
      type: EPrimaryButtonType.FLAT,
      disabled: !form.canSubmit,
      onPress: form.submit,
    }}
    belowButton={belowButton}
  >
    {children}
  </SetUpLayout>
);

type FieldProps = { control: Control<DetailsValues>; placeholder?: string };

export const NameField = ({ control, placeholder = 'E.g. Ms. Tarrow’s class' }: FieldProps) => (
  <TextQuestion control={control} name="name" text="Name" placeholder={placeholder} />
);

export const SizeField = ({ control, placeholder = 'Take your best guess!' }: FieldProps) => (
  <TextQuestion
    control={control}
    name="opportunitySize"
    text="Approximate number of families"
    placeholder={placeholder}
    keyboardType="number-pad"
  />
);
