import { useEffect, type ReactNode } from 'react';
import { useFormState } from 'react-hook-form';

import { EPrimaryButtonType } from '../../../components';
import { isGone } from '../../../errors';
import { useCanSubmit, useKeyboard, useValidatedForm } from '../../../hooks';
import { useCancelOnBack, useCloseScreens } from '../../../routing';
import { useAppDispatch, useAppSelector, useSaving } from '../../../store';
import { AppDataAction, reportQuietly, showAlert, UserAction } from '../../../store/actions';
import { getRepetitionError, UNKNOWN_SIZE } from '../../../store/model';
import { select } from '../../../store/selectors';
import type { Directory, FamilyMember } from '../../../types';
import { toastMs, type Sketch } from '../../../utils';
import { SetUpLayout, TextQuestion } from '../../onboarding';
import { isInCommunity } from '../../profile';
import { DeleteButton } from './DeleteButton';
import { childField, MembershipFields } from './MembershipFields';

/** A field for each child, so that the other adult's choices stay. */
export type ChildrenPartOfDirectory = { [child: `child${number}`]: boolean };

export type DetailsValues = ChildrenPartOfDirectory & {
  name: string;
  opportunitySize: string;
  zipcode: string;
  isPartOfDirectory: boolean;
};

export type DetailsProps = {
  header: { title: string; subtitle?: string };
  reservedCommunityNames: (string | undefined)[];
};

type Props = DetailsProps & {
  sketch: Sketch<Partial<DetailsValues>>;
  /** Absent while one is added. */
  directory?: Directory;
  send: (values: DetailsValues, stored: DetailsValues) => Promise<unknown>;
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

const childrenPartOfDirectory = (children: FamilyMember[], directoryId = 0): ChildrenPartOfDirectory =>
  Object.fromEntries(children.map(child => [childField(child), isInCommunity(child, directoryId)]));

const valuesOf = (directory: Directory | undefined, children: FamilyMember[]): DetailsValues => ({
  name: directory?.name ?? '',
  opportunitySize: sizeText(directory?.directoryOpportunitySize),
  zipcode: directory?.directoryZipcode ?? '',
  isPartOfDirectory: !!directory && !directory.notPartOf,
  ...childrenPartOfDirectory(children, directory?.id),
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
  const { saveUnderSpinner } = useSaving();
  const ownChildren = useAppSelector(select.selfUser.children);
  const stored = valuesOf(directory, ownChildren);
  const { control, handleSubmit, trigger } = useValidatedForm(schema, stored, { sketch });
  const { isDirty } = useFormState({ control });
  const canSubmit = useCanSubmit(control, sketch);
  const { isKeyboardUp } = useKeyboard();

  // A node that was made without a size or zip code needs them now: the first change says so.
  useEffect(() => {
    if (directory && isDirty) trigger().catch(reportQuietly(dispatch));
  }, [directory, isDirty, trigger, dispatch]);

  /** Some of it may have been done, which the tree beneath should show. */
  const catchUp = (error: unknown) => {
    const news = directory ? dispatch(AppDataAction.fetchAllData()) : dispatch(UserAction.fetchMyUserInfo());
    news.catch(reportQuietly(dispatch));
    if (isGone(error)) close();
    throw error;
  };

  const submit = handleSubmit(async typed => {
    // A family that is not part of it has no children there, and takes them along when it leaves.
    const values = typed.isPartOfDirectory ? typed : { ...typed, ...childrenPartOfDirectory(ownChildren) };
    const message = getRepetitionError(values.name, reservedCommunityNames);

    if (message) dispatch(showAlert({ type: 'error', duration: toastMs.short, message }));
    else await saveUnderSpinner(() => send(values, stored).then(() => close(), catchUp));
  });

  return (
    <SetUpLayout
      {...header}
      hideBackButton
      onClose={() => close()}
      button={{
        label: directory ? 'Update' : 'Save',
        type: EPrimaryButtonType.FLAT,
        disabled: !canSubmit,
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
      {hasMembership && <MembershipFields control={control} />}
      {children}
    </SetUpLayout>
  );
};
