import { useRef, useState } from 'react';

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
  async dispatch => {
    const added = after.filter(id => !before.includes(id));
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
  /** Set once the community exists: when a child could not be added, the next "Save" must not make another. */
  const createdId = useRef<number>(undefined);

  const send = async (values: DetailsValues) => {
    if (createdId.current === undefined) {
      const community = { isMacroDir: false, ...toChanges(values), parentDir, type };
      const created = await dispatch(DirectoryAction.createAndMaybeJoin(community, values.isPartOfDirectory));
      createdId.current = created.id;
    } else {
      await dispatch(update(createdId.current, values));
    }

    const id = createdId.current;
    if (values.isPartOfDirectory) {
      await dispatch(moveChildren(id, idsIn(children, id), values.childrenPartOfDirectory));
    }
  };
  const form = useDetailsForm({ schema, reservedCommunityNames, send });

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
  const [childIds] = useState(() => idsIn(children, id));

  const send = async (values: DetailsValues) => {
    await dispatch(update(id, values));
    await dispatch(moveChildren(id, childIds, values.childrenPartOfDirectory));
  };
  const form = useDetailsForm({ schema, reservedCommunityNames, directory, childIds, send });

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
