import { yupResolver } from '@hookform/resolvers/yup';
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import {
  useForm,
  useFormState,
  type Control,
  type DefaultValues,
  type FieldErrors,
  type FieldValues,
  type Path,
  type Resolver,
} from 'react-hook-form';
import type { AnyObjectSchema, MessageParams, ObjectSchema, ValidationError } from 'yup';

import { changesOf, ObjectUtil, type Sketch, type Together } from '../utils';
import { useIsUnanswered } from './useSketch';

/** For `setValue`: the value counts as a change by the user, and is checked at once. */
export const asChange = { shouldDirty: true, shouldValidate: true } as const;

type Options<Values> = {
  /** Holds what the parent has changed, which then outlives the form. */
  sketch?: Sketch<Partial<Values>>;
  /** Fields that only make sense together: news of one does not come in while another is changed here. */
  together?: Together<Values>;
  /** Also finds fault with stored values that the parent leaves alone. */
  checksStored?: boolean;
};

/**
 * Whether a fault was stored, and this parent has changed nothing that its rule reads: then it is not hers to mend. A
 * missing required value always is. So is the fault of a rule for the whole form: one between some fields therefore
 * stands at the field that shows its message, and reads the others from `this.parent`.
 */
const isStoredFault = (
  schema: ObjectSchema<FieldValues>,
  name: string,
  values: FieldValues,
  stored: FieldValues,
): boolean => {
  if (!(name in schema.fields)) return false;
  const read = new Set<string>();
  const watched = new Proxy(values, {
    get: (fields, field: string) => {
      read.add(field);
      return fields[field];
    },
  });
  try {
    schema.validateSyncAt(name, watched, { abortEarly: false });
    return false;
  } catch (error) {
    const isMissing = ({ params }: ValidationError) => {
      const { value, originalValue, spec } = params as Partial<MessageParams>;

      return !spec?.optional && [value, originalValue].some(ObjectUtil.isEmpty);
    };

    return (
      [...read].every(field => ObjectUtil.isEqual(values[field], stored[field])) &&
      !(error as ValidationError).inner.some(isMissing)
    );
  }
};

const checkAgainst = <Values extends FieldValues>(
  schema: ObjectSchema<FieldValues>,
): Resolver<Values, Values> => {
  const check = yupResolver(schema as AnyObjectSchema, undefined, {
    mode: 'sync',
    raw: true,
  }) as Resolver<Values, Values>;

  return async (...form) => {
    // A fault is found sooner than none, and the last answer counts. So several changes at once are checked together.
    await Promise.resolve();

    return check(...form);
  };
};

const forgiveStored =
  <Values extends FieldValues>(
    check: Resolver<Values, Values>,
    schema: ObjectSchema<FieldValues>,
  ): Resolver<Values, Values> =>
  async (values, stored, options) => {
    const result = await check(values, stored, options);
    const errors = Object.fromEntries(
      Object.entries(result.errors).filter(([name]) => !isStoredFault(schema, name, values, stored ?? {})),
    ) as FieldErrors<Values>;

    return Object.keys(errors).length > 0 ? { values: {}, errors } : { values, errors: {} };
  };

/**
 * A form that is checked on every change, and submits its values as they were typed. Fields that the parent has not
 * changed follow `stored`, so that nothing saved elsewhere meanwhile is undone. Read the form through `useWatch`,
 * `useFormState` and `useController`: the compiler lets `watch` and `formState` go stale.
 */
export const useValidatedForm = <Values extends FieldValues>(
  schema: ObjectSchema<FieldValues>,
  stored: Values,
  { sketch, together, checksStored }: Options<Values> = {},
) => {
  const check = checkAgainst<Values>(schema);
  const form = useForm<Values, Values>({
    mode: 'onChange',
    resolver: checksStored ? check : forgiveStored(check, schema),
    context: stored,
    defaultValues: stored as DefaultValues<Values>,
  });
  const { getValues, reset, setValue, subscribe } = form;
  const own = useRef({ stored, isShowing: false });

  const findChanges = () => {
    const { stored: known } = own.current;

    // The form goes on writing into its own nested values.
    return changesOf(structuredClone(getValues()), sketch?.versionsOf(known) ?? [known], together);
  };

  const keepChanges = () => {
    const changes = findChanges();
    if (!ObjectUtil.isEqual(changes, sketch?.read() ?? {})) sketch?.write(changes);
  };

  /** Puts the changes on top of the stored values, and leaves alone what stands there already. */
  const show = (changes: Partial<Values>) => {
    own.current.isShowing = true;
    for (const [name, value] of Object.entries({ ...own.current.stored, ...changes })) {
      const path = name as Path<Values>;
      if (!ObjectUtil.isEqual(getValues(path), value)) setValue(path, value, asChange);
    }
    own.current.isShowing = false;
  };

  // Whoever watches the form in the component that made it does so only after its first effects.
  const [isWatched, setIsWatched] = useState(false);
  // eslint-disable-next-line react-hooks/set-state-in-effect -- that is the moment to wait for
  useLayoutEffect(() => setIsWatched(true), []);

  // Before the first picture, or the stored values would flash up.
  useLayoutEffect(() => {
    if (!sketch || !isWatched) return;
    const showSketch = () => {
      const changes = sketch.read();
      // What has ended stays on a form that is just sliding away.
      if (changes) show(changes);
    };
    showSketch();
    const stopListening = sketch.subscribe(showSketch);
    const stopWriting = subscribe({
      formState: { values: true },
      callback: () => {
        if (!own.current.isShowing) keepChanges();
      },
    });

    return () => {
      stopListening();
      stopWriting();
      sketch.leave();
    };
    // eslint-disable-next-line react-hooks/exhaustive-deps -- the rest belongs to the form and never changes
  }, [sketch, isWatched]);

  useEffect(() => {
    if (ObjectUtil.isEqual(stored, own.current.stored)) return;
    const changes = findChanges();
    own.current = { stored, isShowing: true };
    reset(stored);
    show(changes);
    // What the news have made the same is no change any more. What the form has yet to show stays as it was begun.
    if (isWatched && sketch?.read()) keepChanges();
  });

  return form;
};

/** Whether the form has anything to save, is valid and is not being saved: `handleSubmit` waits for its handler. */
export const useCanSubmit = <Values extends FieldValues>(
  control: Control<Values>,
  sketch?: Sketch<Partial<Values>>,
) => {
  const { isDirty, isValid, isSubmitting, errors } = useFormState({ control });
  const isUnanswered = useIsUnanswered(sketch);

  return (isDirty || isUnanswered) && isValid && !isSubmitting && Object.keys(errors).length === 0;
};
