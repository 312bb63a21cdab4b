import { StyleSheet, View } from 'react-native';

import { Button, EPrimaryButtonType, EPrimaryButtonVariant, NUXSheet, Text } from '../../../components';
import { Theme } from '../../../theme';
import { TextUtil } from '../../../utils';

type Props = {
  directoryName: string;
  isVisible: boolean;
  onEnableContacts: () => void;
  onNotNow: () => void;
};

/** Comes before the system's own question, which can be asked only once. */
export const EnableContactsNux = ({ directoryName, isVisible, onEnableContacts, onNotNow }: Props) => (
  <NUXSheet
    isVisible={isVisible}
    title={`Invite families to <h>${TextUtil.escapeMarkup(directoryName)}</h>`}
    onTabOutside={onNotNow}
    info={
      <View style={styles.content}>
        <Text variant="default">Provide access to your contacts to make it easy to invite families.</Text>
        <Text variant="default">
          Your contacts’ phone numbers are sent to us to see who’s already on Tandrel. We don’t store them.
        </Text>
        <View style={styles.answers}>
          <Button.Primary
            type={EPrimaryButtonType.FLAT}
            label="Enable contacts"
            onPress={onEnableContacts}
            style={styles.answer}
          />
          <Button.Primary
            type={EPrimaryButtonType.FLAT}
            variant={EPrimaryButtonVariant.TRANSPARENT}
            label="Not now"
            onPress={onNotNow}
            style={styles.answer}
          />
        </View>
      </View>
    }
  />
);

const styles = StyleSheet.create({
  content: { gap: Theme.spacing(2) },
  answers: { flexDirection: 'row', gap: Theme.spacing(1.5), marginTop: Theme.spacing(1) },
  answer: { flex: 1 },
});
