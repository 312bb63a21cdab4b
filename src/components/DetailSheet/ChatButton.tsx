import { StyleSheet, View, type ViewProps } from 'react-native';

import { Theme } from '../../theme';
import { TextUtil } from '../../utils';
import { Button } from '../Button';
import { LastPostLine, type LastPost } from '../ChatSummary';
import { Icons } from '../Icons';
import { Text } from '../Text';

type Props = Pick<ViewProps, 'onLayout'> & { label: string; lastPost?: LastPost; onPress: () => void };

export const ChatButton = ({ label, lastPost, onPress, onLayout }: Props) => (
  <View onLayout={onLayout} style={styles.place}>
    <Button.Primary
      icon={<Icons.ChatFilled />}
      label={
        <View style={styles.texts}>
          <Text variant="defaultBold" color="white" numberOfLines={1} text={label} />
          {lastPost && (
            <LastPostLine name={TextUtil.upperFirst(lastPost.name)} sentAt={lastPost.sentAt} color="white" />
          )}
        </View>
      }
      onPress={onPress}
      style={styles.button}
    />
  </View>
);

const styles = StyleSheet.create({
  place: { alignSelf: 'center', maxWidth: '100%' },
  button: { minWidth: 170, minHeight: 50, paddingVertical: Theme.spacing(0.75), gap: Theme.spacing(1.25) },
  texts: { flexShrink: 1 },
});
