import { EHTMLTag, type EDirectoryType } from '../../../constants';
import { chatScreen, openChat } from '../../../routing';
import { createOnce } from '../../../services';
import { useAppDispatch, useAppSelector, type AppThunk } from '../../../store';
import { DirectoryAction } from '../../../store/actions';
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
import { membershipActions } from '../../profile';
import { DetailsForm, type DetailsProps, type DetailsValues } from './DetailsForm';
import { InviteLinkRow } from './InviteLinkRow';

type AddFormProps = DetailsProps & { parentDir: number; type: EDirectoryType };

export type EditFormProps = DetailsProps & { directory: Directory; isDeletable: boolean };

const toNode = ({ name, opportunitySize }: DetailsValues) => ({
  name: name.trim(),
  opportunitySize: opportunitySize || UNKNOWN_SIZE,
});

const moveChildren =
  (directoryId: number, answers: DetailsValues['childrenPartOfDirectory']): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    for (const value of [true, false]) {
      const children = select.selfUser.children(getState()).filter(({ id }) => answers[id] === value);
      const actions = children.flatMap(child => membershipActions(child, [{ directoryId, value }]));
      await Promise.all(actions.map(action => dispatch(action)));
    }
  };

const additionTo = sketchesBy<[parentDir: number, kind: string], Partial<DetailsValues>>();
const changesTo = sketchesBy<[directoryId: number], Partial<DetailsValues>>();

const useAdding = (isMacroDir: boolean, { parentDir, type }: AddFormProps) => {
  const dispatch = useAppDispatch();
  const sketch = additionTo(parentDir, isMacroDir ? 'grouping' : 'community');

  const send = async (values: DetailsValues) => {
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

    if (values.isPartOfDirectory) {
      await dispatch(moveChildren(id, values.childrenPartOfDirectory));
    }
  };

  return { sketch, send };
};

const useEditing = (directory: Directory) => {
  const dispatch = useAppDispatch();
  const { id } = directory;
  const sketch = changesTo(id);

  const send = async (values: DetailsValues) => {
    const { isPartOfDirectory, ...changed } = sketch.read() ?? {};
    const fields = Object.entries({ ...toNode(values), zipcode: values.zipcode });
    const changes = Object.fromEntries(fields.filter(([name]) => name in changed));

    await dispatch(DirectoryAction.updateAndMaybeJoinOrLeave(id, changes, isPartOfDirectory));
    await dispatch(moveChildren(id, values.childrenPartOfDirectory));
  };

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
