/*
 * Draws a thin upright bar and a flat button with a caret to the right of its label. Both come in
 * a fragment without a container, so the parent's layout has to set them side by side.
 */
import { StyleSheet, View } from 'react-native';

import { Button, EPrimaryButtonIconPosition, EPrimaryButtonType, Icons } from '../../../components';
import { Theme } from '../../../theme';

const { lightCamel, white } = Theme.palette.color;

/** Stands beside the message input. */
export const SayYes = ({ onPress }: { onPress: () => void }) => (
  <>
    <View style={styles.bar} />
    <Button.Primary
      type={EPrimaryButtonType.FLAT}
      label="Say yes"
      icon={<Icons.CaretSmall size={14} color={white} />}
      iconPos={EPrimaryButtonIconPosition.RIGHT}
      onPress={onPress}
      style={styles.button}
    />
  </>
);

/**
 * The caret's side gets less padding than the label's, 1 unit against 1.5.
 */
const styles = StyleSheet.create({
  bar: { width: 1, height: Theme.spacing(4), backgroundColor: lightCamel },
  button: { gap: Theme.spacing(0.25), paddingLeft: Theme.spacing(1.5), paddingRight: Theme.spacing(1) },
});
