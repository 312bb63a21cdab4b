import { StyleSheet } from 'react-native';

import { Button, EPrimaryButtonType } from '../../../components';

export const WideButton = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <Button.Primary
    type={EPrimaryButtonType.FLAT}
    label={label}
    labelStyle={styles.label}
    onPress={onPress}
    style={styles.button}
  />
);

const styles = StyleSheet.create({ button: { borderRadius: 24 }, label: { fontSize: 17, lineHeight: 22 } });
