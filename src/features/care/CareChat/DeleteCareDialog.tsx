/*
 * Asks for confirmation before a care tool is deleted and invites feedback by mail. The name goes
 * into the title and the button, so "care ask" gives "Delete care ask"; the deletion itself is the
 * caller's.
 */
import { StyleSheet } from 'react-native';

import { Dialogs, TextLine, useDialogAddresses, type DialogControl } from '../../../components';
import { settings } from '../../../config/settings';
import { Theme } from '../../../theme';

type Props = DialogControl & {
  /** Such as "care ask". */
  name: string;
  onDelete: () => void;
};

export const DeleteCareDialog = ({ name, onDelete, ...control }: Props) => {
  const addresses = useDialogAddresses(control.dismissDialog);

  return (
    <Dialogs.Delete
      {...control}
      title={`Are you sure you want to delete this ${name}?`}
      dialogueText={
        <TextLine.Html
          text={`We’d love to hear your feedback if this feature didn’t work for you, at <b>${settings.feedbackEmail}</b>`}
          linkTextEnabled
          linkHandler={addresses}
          linkStyle={Theme.typography.defaultBold}
          baseStyle={Theme.typography.default}
          containerTextStyle={styles.text}
        />
      }
      proceedButtonText={`Delete ${name}`}
      handleDelete={() => {
        // Closes without waiting for the deletion: `onDelete` returns nothing, so the caller has
        // to handle progress and failures.
        control.dismissDialog();
        onDelete();
      }}
    />
  );
};

const styles = StyleSheet.create({ text: { textAlign: 'center' } });
