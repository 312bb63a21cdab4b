import { StyleSheet, View } from 'react-native';

import { Text, TextLine } from '../../../components';
import { handleError } from '../../../errors';
import { PlatformService } from '../../../services';
import { useAppDispatch } from '../../../store';
import { Theme } from '../../../theme';
import { TextUtil } from '../../../utils';
import { WideButton } from '../invitations/WideButton';

type Props = { communityName: string; isForChat?: boolean; isDecided: boolean; onEnable: () => void };

/** Stands in the place of the contacts while the app may not read them. */
export const PermissionPanel = ({ communityName, isForChat, isDecided, onEnable }: Props) => {
  const dispatch = useAppDispatch();
  const title = `Invite to ${TextUtil.escapeMarkup(communityName)}`;

  const openSettings = () => PlatformService.openSettings().catch(error => dispatch(handleError(error)));

  return (
    <View style={styles.panel}>
      <TextLine.Html
        text={isForChat ? `${title} <u>and</u> add to group chat` : title}
        baseStyle={Theme.typography.header2}
        containerTextStyle={styles.centered}
      />
      <Text variant="default" style={styles.centered}>
        {
          "Provide access to your contacts to make it easy to invite other families and see who's already on Tandrel."
        }
      </Text>
      <Text variant="default" color="lightBrown" style={styles.centered}>
        We do not store your contacts or share them with anyone else.
      </Text>
      <WideButton
        label={isDecided ? 'Go to Settings' : 'Enable contacts'}
        onPress={isDecided ? openSettings : onEnable}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  panel: { gap: Theme.spacing(2), padding: Theme.spacing(4) },
  centered: { textAlign: 'center' },
});
