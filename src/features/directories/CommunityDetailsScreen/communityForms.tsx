import { createOnce } from '../../../services';
import { useAppDispatch, useAppSelector, type AppThunk } from '../../../store';
import { DirectoryAction, FamilyMemberAction } from '../../../store/actions';
import { select } from '../../../store/selectors';
import type { FamilyMember } from '../../../types';
import { TerminalDirectoryValidationSchema as schema } from '../../../validation';
import { DeleteButton } from './DeleteButton';
import { DetailsLayout, NameField, SizeField } from './DetailsLayout';
import type { AddFormProps, EditFormProps } from './formProps';
import { InviteLinkRow } from './InviteLinkRow';
import { MembershipFields } from './MembershipFields';
import { toChanges, useDetailsForm, type DetailsValues } from './useDetailsForm';

const idsIn = (children: FamilyMember[], directoryId: number) =>
  children
    .filter(({ directories }) => directories?.includes(directoryId))
    .map(({ id }) => id)
    .sort((one, other) => one - other);

const moveChildren =
  (directoryId: number, before: number[], after: number[]): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // The other adult may have deleted a child that was ticked here.
    const children = select.selfUser.children(getState()).map(({ id }) => id);
    const added = after.filter(id => !before.includes(id) && children.includes(id));
    const removed = before.filter(id => !after.includes(id));

    await Promise.all(added.map(id => dispatch(FamilyMemberAction.addDirectoryForAChild(id, directoryId))));
    await Promise.all(
      removed.map(id => dispatch(FamilyMemberAction.removeDirectoryForAChild(id, directoryId))),
    );
  };

const update = (directoryId: number, values: DetailsValues) =>
  DirectoryAction.updateAndMaybeJoinOrLeave(directoryId, toChanges(values), values.isPartOfDirectory);

export const AddTerminal = ({ header, parentDir, type, reservedCommunityNames }: AddFormProps) => {
  const dispatch = useAppDispatch();
  const children = useAppSelector(select.selfUser.children);
  const begun = `new community in ${parentDir}`;

  const send = async (values: DetailsValues) => {
    const { id } = await createOnce(begun, values, {
      create: (first, key) => {
        const community = { isMacroDir: false, ...toChanges(first), parentDir, type };

        return dispatch(DirectoryAction.createAndMaybeJoin(community, first.isPartOfDirectory, key));
      },
      correct: (made, changed) => dispatch(update(made.id, changed)),
    });

    if (values.isPartOfDirectory) {
      await dispatch(moveChildren(id, idsIn(children, id), values.childrenPartOfDirectory));
    }
  };
  const form = useDetailsForm({ begun, schema, reservedCommunityNames, send });

  return (
    <DetailsLayout header={header} form={form} action="Save">
      <NameField control={form.control} />
      <SizeField control={form.control} />
      <MembershipFields control={form.control} />
    </DetailsLayout>
  );
};

export const EditTerminal = ({ header, directory, isDeletable, reservedCommunityNames }: EditFormProps) => {
  const dispatch = useAppDispatch();
  const { id } = directory;
  const children = useAppSelector(select.selfUser.children);
  const childIds = idsIn(children, id);

  const send = async (values: DetailsValues) => {
    await dispatch(update(id, values));
    await dispatch(moveChildren(id, childIds, values.childrenPartOfDirectory));
  };
  const form = useDetailsForm({
    begun: `community ${id}`,
    schema,
    reservedCommunityNames,
    directory,
    childIds,
    send,
  });

  return (
    <DetailsLayout
      header={header}
      form={form}
      action="Update"
      belowButton={
        isDeletable && <DeleteButton label="Delete community..." directoryId={id} control={form.control} />
      }
    >
      <NameField control={form.control} />
      <SizeField control={form.control} />
      <MembershipFields control={form.control} />
      {!!directory.directoryInviteLink && <InviteLinkRow directory={directory} />}
    </DetailsLayout>
  );
};
