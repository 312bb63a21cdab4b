import { useEffect, type ReactNode } from 'react';
import { useFormState } from 'react-hook-form';

import { EPrimaryButtonType } from '../../../components';
import { isGone } from '../../../errors';
import { useCanSubmit, useKeyboard, useValidatedForm } from '../../../hooks';
import { useCancelOnBack, useCloseScreens } from '../../../routing';
import { useAppDispatch, useSaving } from '../../../store';
import { reportQuietly, showAlert, UserAction } from '../../../store/actions';
import { getRepetitionError, UNKNOWN_SIZE } from '../../../store/model';
import type { Directory } from '../../../types';
import { toastMs, type Sketch } from '../../../utils';
import { SetUpLayout, TextQuestion } from '../../onboarding';
import { DeleteButton } from './DeleteButton';
import { MembershipFields } from './MembershipFields';

export type DetailsValues = {
  name: string;
  opportunitySize: string;
  zipcode: string;
  isPartOfDirectory: boolean;
  /** Only what is to change, so that the other adult's choices stay. */
  childrenPartOfDirectory: Partial<Record<number, boolean>>;
};

export type DetailsProps = {
  header: { title: string; subtitle?: string };
  reservedCommunityNames: (string | undefined)[];
};

type Props = DetailsProps & {
  sketch: Sketch<Partial<DetailsValues>>;
  /** Absent while one is added. */
  directory?: Directory;
  send: (values: DetailsValues) => Promise<unknown>;
  schema: Parameters<typeof useValidatedForm>[0];
  sampleName?: string;
  sampleSize?: string;
  hasZipcode?: boolean;
  hasMembership?: boolean;
  /** Absent where the node has to stay. */
  deleteLabel?: string | false;
  note?: ReactNode;
  /** Stands below the fields. */
  children?: ReactNode;
};

const sizeText = (size = UNKNOWN_SIZE) => (size > 0 ? String(size) : '');

const valuesOf = (directory: Directory | undefined): DetailsValues => ({
  name: directory?.name ?? '',
  opportunitySize: sizeText(directory?.directoryOpportunitySize),
  zipcode: directory?.directoryZipcode ?? '',
  isPartOfDirectory: !!directory && !directory.notPartOf,
  childrenPartOfDirectory: {},
});

/** Closes the sheet once `send` has succeeded. */
export const DetailsForm = ({
  header,
  reservedCommunityNames,
  sketch,
  directory,
  send,
  schema,
  sampleName = 'E.g. Ms. Tarrow’s class',
  sampleSize = 'Take your best guess!',
  hasZipcode,
  hasMembership,
  deleteLabel,
  note,
  children,
}: Props) => {
  const dispatch = useAppDispatch();
  const close = useCloseScreens(sketch);
  useCancelOnBack(close, !!directory);
  const { saveUnderSpinner, isUnanswered } = useSaving();
  const { control, handleSubmit, trigger } = useValidatedForm(schema, valuesOf(directory), { sketch });
  const { isDirty } = useFormState({ control });
  const canSubmit = useCanSubmit(control);
  const { isKeyboardUp } = useKeyboard();

  // A node that was made without a size or zip code needs them now: the first change says so.
  useEffect(() => {
    if (directory && isDirty) trigger().catch(reportQuietly(dispatch));
  }, [directory, isDirty, trigger, dispatch]);

  /** Part of an addition may have been made, which the tree beneath should show. */
  const catchUp = async (error: unknown) => {
    if (!directory) await dispatch(UserAction.fetchMyUserInfo()).catch(reportQuietly(dispatch));
    if (isGone(error)) close();
    throw error;
  };

  const submit = handleSubmit(async values => {
    const message = getRepetitionError(values.name, reservedCommunityNames);

    if (message) dispatch(showAlert({ type: 'error', duration: toastMs.short, message }));
    else await saveUnderSpinner(() => send(values).then(() => close(), catchUp));
  });

  return (
    <SetUpLayout
      {...header}
      hideBackButton
      onClose={() => close()}
      button={{
        label: directory ? 'Update' : 'Save',
        type: EPrimaryButtonType.FLAT,
        disabled: !canSubmit && !isUnanswered,
        onPress: submit,
      }}
      // It would rise with the button, which then covers the field being typed in, or its error.
      belowButton={
        !isKeyboardUp &&
        (directory && deleteLabel ? (
          <DeleteButton label={deleteLabel} directoryId={directory.id} control={control} />
        ) : (
          note
        ))
      }
    >
      <TextQuestion control={control} name="name" text="Name" placeholder={sampleName} />
      {hasZipcode && (
        <TextQuestion
          control={control}
          name="zipcode"
          text="Zipcode"
          placeholder="Zipcode"
          keyboardType="number-pad"
          shouldShowErrorAfterDelay={!directory}
        />
      )}
      <TextQuestion
        control={control}
        name="opportunitySize"
        text="Approximate number of families"
        placeholder={sampleSize}
        keyboardType="number-pad"
        shouldShowErrorAfterDelay={!directory}
      />
      {hasMembership && <MembershipFields control={control} directoryId={directory?.id} />}
      {children}
    </SetUpLayout>
  );
};
