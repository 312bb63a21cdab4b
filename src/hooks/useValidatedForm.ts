import { yupResolver } from '@hookform/resolvers/yup';
import {
  useForm,
  useFormState,
  type Control,
  type DefaultValues,
  type FieldValues,
  type Resolver,
} from 'react-hook-form';
import type { AnyObjectSchema, ObjectSchema } from 'yup';

/** For `setValue`: the value counts as a change by the user, and is checked at once. */
export const asChange = { shouldDirty: true, shouldValidate: true } as const;

/**
 * A form that is checked on every change, and submits its values as they were typed. Read it through
 * `useWatch`, `useFormState` and `useController`: the compiler lets `watch` and `formState` go stale.
 */
export const useValidatedForm = <Values extends FieldValues>(
  schema: ObjectSchema<FieldValues>,
  defaultValues: DefaultValues<Values>,
) => {
  const resolver: Resolver<Values> = yupResolver(schema as AnyObjectSchema, undefined, { raw: true });

  return useForm<Values>({ mode: 'onChange', resolver, defaultValues });
};

/** Whether the form has changes, is valid and is not being saved: `handleSubmit` waits for its handler. */
export const useCanSubmit = <Values extends FieldValues>(control: Control<Values>) => {
  const { isDirty, isValid, isSubmitting, errors } = useFormState({ control });

  return isDirty && isValid && !isSubmitting && Object.keys(errors).length === 0;
};
