import { EHTMLTag } from '../../../constants';
import { chatScreen, openChat } from '../../../routing';
import { useAppDispatch, useAppSelector } from '../../../store';
import { DirectoryAction } from '../../../store/actions';
import { select } from '../../../store/selectors';
import { ChatType } from '../../../types';
import { RootDirectoryValidationSchema as schema } from '../../../validation';
import { Note, TextQuestion } from '../../onboarding';
import { DetailsLayout, NameField, SizeField } from './DetailsLayout';
import type { EditFormProps } from './formProps';
import { toChanges, useDetailsForm } from './useDetailsForm';

export const EditRoot = ({ header, directory }: EditFormProps) => {
  const dispatch = useAppDispatch();
  const staffId = useAppSelector(select.appState.adminPostPindleUserId);
  const form = useDetailsForm({
    begun: `community ${directory.id}`,
    schema,
    reservedCommunityNames: [],
    directory,
    send: values => {
      const changes = { ...toChanges(values), zipcode: values.zipcode };

      return dispatch(DirectoryAction.updateAndMaybeJoinOrLeave(directory.id, changes, !directory.notPartOf));
    },
  });

  const writeToStaff = () => {
    if (staffId) openChat(chatScreen[ChatType.GCDM](staffId));
  };

  return (
    <DetailsLayout
      header={header}
      form={form}
      action="Update"
      belowButton={
        <Note
          isCentered
          text="Note: DM <h>Team Tandrel</h> if you need to delete the school for some reason"
          onPressMap={{ [EHTMLTag.HIGHLIGHTED]: writeToStaff }}
        />
      }
    >
      <NameField control={form.control} />
      <TextQuestion
        control={form.control}
        name="zipcode"
        text="Zipcode"
        placeholder="Zipcode"
        keyboardType="number-pad"
      />
      <SizeField control={form.control} />
    </DetailsLayout>
  );
};
