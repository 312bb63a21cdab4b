import { useCanSubmit, useValidatedForm } from '../../../hooks';
import { useCloseScreens } from '../../../routing';
import { useAppDispatch, useSaving } from '../../../store';
import { reportQuietly, showAlert, UserAction } from '../../../store/actions';
import { getRepetitionError, UNKNOWN_SIZE } from '../../../store/model';
import type { Directory } from '../../../types';
import { toastMs } from '../../../utils';

export type DetailsValues = {
  name: string;
  opportunitySize: string;
  zipcode: string;
  isPartOfDirectory: boolean;
  /** In ascending order, so that the same choice is the same list. */
  childrenPartOfDirectory: number[];
};

type Options = {
  /** Names the node that is added or changed. */
  begun: string;
  schema: Parameters<typeof useValidatedForm>[0];
  reservedCommunityNames: (string | undefined)[];
  /** Absent while one is added. */
  directory?: Directory;
  childIds?: number[];
  send: (values: DetailsValues) => Promise<unknown>;
};

const sizeText = (size = UNKNOWN_SIZE) => (size > 0 ? String(size) : '');

export const toChanges = ({ name, opportunitySize }: DetailsValues) => ({
  name: name.trim(),
  opportunitySize: opportunitySize || UNKNOWN_SIZE,
});

const valuesOf = (directory: Directory | undefined, childIds: number[]): DetailsValues => ({
  name: directory?.name ?? '',
  opportunitySize: sizeText(directory?.directoryOpportunitySize),
  zipcode: directory?.directoryZipcode ?? '',
  isPartOfDirectory: !!directory && !directory.notPartOf,
  childrenPartOfDirectory: childIds,
});

/** Closes the sheet once `send` has succeeded. */
export const useDetailsForm = ({
  begun,
  schema,
  reservedCommunityNames,
  directory,
  childIds = [],
  send,
}: Options) => {
  const dispatch = useAppDispatch();
  const close = useCloseScreens(begun);
  const { saveUnderSpinner, isUnanswered } = useSaving();
  const { control, handleSubmit } = useValidatedForm(schema, valuesOf(directory, childIds), { begun });
  const canSubmit = useCanSubmit(control);

  /** Part of an addition may have been made, which the tree beneath should show. */
  const catchUp = async (error: unknown) => {
    if (!directory) await dispatch(UserAction.fetchMyUserInfo()).catch(reportQuietly(dispatch));
    throw error;
  };

  const submit = handleSubmit(async values => {
    const message = getRepetitionError(values.name, reservedCommunityNames);

    if (message) dispatch(showAlert({ type: 'error', duration: toastMs.short, message }));
    else await saveUnderSpinner(() => send(values).then(() => close(), catchUp));
  });

  return { control, submit, canSubmit: canSubmit || isUnanswered, close: () => close() };
};
