import { StyleSheet, View } from 'react-native';

import { Avatar, Icons, Text, TextLine } from '../../../components';
import { useMonitoredEffect } from '../../../hooks';
import { crashReporter } from '../../../platform/crashReporter';
import type { ActionItem } from '../../../store/model';
import { Theme } from '../../../theme';
import { messageStyles, MessageTime } from './messageParts';
import { useServerMessage } from './useServerMessage';

type Props = { createdTs: string; data: ActionItem['extraData'] };

const { cream, darkCream, lightOrange, white } = Theme.palette.color;

/** What the app itself tells one family about its get-together. */
export const TandrelInfoMessage = ({ createdTs, data }: Props) => {
  const text = useServerMessage(data, { shortWeekday: true });

  useMonitoredEffect(
    'TandrelInfoMessage.checkMessage',
    () => {
      if (text.includes('%(users)s')) {
        crashReporter.captureMessage('Action sent with no target users', { actionType: data.actionType });
      }
    },
    [text],
  );

  return (
    <View style={[messageStyles.row, styles.box]}>
      <Avatar
        overrideAndroidImplementation
        color={lightOrange}
        icon={Icons.TandrelFilled}
        iconProps={{ width: 26, height: 26, color: white }}
      />
      <View style={messageStyles.column}>
        <View style={messageStyles.heading}>
          <Text variant="smallBold" color="lightOrange" style={messageStyles.name}>
            {'Tandrel '}
            <Text variant="extraSmallMedium" color="lightBrown" style={styles.audience}>
              Only visible to you
            </Text>
          </Text>
          <MessageTime sentAt={createdTs} style={messageStyles.time} />
        </View>
        <TextLine.Html text={text} linkTextEnabled />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  box: {
    marginHorizontal: Theme.spacing(1.25),
    marginVertical: Theme.spacing(0.75),
    paddingHorizontal: Theme.spacing(1.25),
    paddingVertical: Theme.spacing(1.25),
    borderWidth: 1,
    borderColor: cream,
    borderRadius: Theme.spacing(1.5),
    backgroundColor: darkCream,
  },
  audience: { lineHeight: Theme.typography.smallBold.lineHeight },
});
