import { EHTMLTag, type EDirectoryType } from '../../../constants';
import { chatScreen, openChat } from '../../../routing';
import { createOnce, saveChanges } from '../../../services';
import { useAppDispatch, useAppSelector, type AppThunk } from '../../../store';
import { DirectoryAction, FamilyMemberAction } from '../../../store/actions';
import { UNKNOWN_SIZE } from '../../../store/model';
import { select } from '../../../store/selectors';
import { ChatType, type Directory } from '../../../types';
import { sketchesBy } from '../../../utils';
import {
  MacroDirectoryValidationSchema,
  RootDirectoryValidationSchema,
  TerminalDirectoryValidationSchema,
} from '../../../validation';
import { Note } from '../../onboarding';
import {
  DetailsForm,
  type ChildrenPartOfDirectory,
  type DetailsProps,
  type DetailsValues,
} from './DetailsForm';
import { InviteLinkRow } from './InviteLinkRow';
import { childField } from './MembershipFields';

type AddFormProps = DetailsProps & { parentDir: number; type: EDirectoryType };

export type EditFormProps = DetailsProps & { directory: Directory; isDeletable: boolean };

const toNode = ({ name, opportunitySize }: DetailsValues) => ({
  name: name.trim(),
  opportunitySize: opportunitySize || UNKNOWN_SIZE,
});

const moveChildren =
  (directoryId: number, changes: Partial<ChildrenPartOfDirectory>): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { addDirectoryForAChild, removeDirectoryForAChild } = FamilyMemberAction;
    const children = select.selfUser.children(getState());
    const added = children.filter(child => changes[childField(child)] === true);
    const removed = children.filter(child => changes[childField(child)] === false);

    await Promise.all(added.map(({ id }) => dispatch(addDirectoryForAChild(id, directoryId))));
    await Promise.all(removed.map(({ id }) => dispatch(removeDirectoryForAChild(id, directoryId))));
  };

const additionTo = sketchesBy<[parentDir: number, kind: string], Partial<DetailsValues>>();
const changesTo = sketchesBy<[directoryId: number], Partial<DetailsValues>>();

const useAdding = (isMacroDir: boolean, { parentDir, type }: AddFormProps) => {
  const dispatch = useAppDispatch();
  const sketch = additionTo(parentDir, isMacroDir ? 'grouping' : 'community');

  const send = async (values: DetailsValues, stored: DetailsValues) => {
    const { id } = await createOnce(sketch, values, {
      create: (first, key) => {
        const node = { isMacroDir, ...toNode(first), parentDir, type };

        return dispatch(DirectoryAction.createAndMaybeJoin(node, first.isPartOfDirectory, key));
      },
      correct: (made, changed) =>
        dispatch(
          DirectoryAction.updateAndMaybeJoinOrLeave(made.id, toNode(changed), changed.isPartOfDirectory),
        ),
    });

    await saveChanges(sketch, values, {
      stored,
      bodyOf: all => all,
      send: changes => dispatch(moveChildren(id, changes)),
    });
  };

  return { sketch, send };
};

const useEditing = (directory: Directory) => {
  const dispatch = useAppDispatch();
  const { id } = directory;
  const sketch = changesTo(id);

  const send = (values: DetailsValues, stored: DetailsValues) =>
    saveChanges(sketch, values, {
      stored,
      bodyOf: all => ({ ...all, ...toNode(all) }),
      send: async ({ isPartOfDirectory: isMember, ...changes }) => {
        const node = Object.entries(changes).filter(([name]) => !/^child\d+$/.test(name));
        await dispatch(DirectoryAction.updateAndMaybeJoinOrLeave(id, Object.fromEntries(node)));
        if (isMember === false) return dispatch(DirectoryAction.leaveDirectory(id));
        if (isMember) await dispatch(DirectoryAction.joinDirectory(id));
        await dispatch(moveChildren(id, changes));
      },
    });

  return { sketch, directory, send };
};

const sampleGrouping = 'E.g. 3rd grade, PTA committees';

export const AddMacro = (props: AddFormProps) => (
  <DetailsForm
    {...props}
    {...useAdding(true, props)}
    schema={MacroDirectoryValidationSchema}
    sampleName={sampleGrouping}
    sampleSize="Optional"
  />
);

export const EditMacro = (props: EditFormProps) => (
  <DetailsForm
    {...props}
    {...useEditing(props.directory)}
    schema={MacroDirectoryValidationSchema}
    sampleName={sampleGrouping}
    deleteLabel={props.isDeletable && 'Delete grouping...'}
  />
);

export const AddTerminal = (props: AddFormProps) => (
  <DetailsForm
    {...props}
    {...useAdding(false, props)}
    schema={TerminalDirectoryValidationSchema}
    hasMembership
  />
);

export const EditTerminal = (props: EditFormProps) => (
  <DetailsForm
    {...props}
    {...useEditing(props.directory)}
    schema={TerminalDirectoryValidationSchema}
    hasMembership
    deleteLabel={props.isDeletable && 'Delete community...'}
  >
    {!!props.directory.directoryInviteLink && <InviteLinkRow directory={props.directory} />}
  </DetailsForm>
);

export const EditRoot = (props: EditFormProps) => {
  const staffId = useAppSelector(select.appState.adminPostPindleUserId);

  const writeToStaff = () => {
    if (staffId) openChat(chatScreen[ChatType.GCDM](staffId));
  };

  return (
    <DetailsForm
      {...props}
      {...useEditing(props.directory)}
      schema={RootDirectoryValidationSchema}
      hasZipcode
      note={
        <Note
          isCentered
          text="Note: DM <h>Team Tandrel</h> if you need to delete the school for some reason"
          onPressMap={{ [EHTMLTag.HIGHLIGHTED]: writeToStaff }}
        />
      }
    />
  );
};
