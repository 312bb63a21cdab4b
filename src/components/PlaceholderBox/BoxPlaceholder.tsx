import { StyleSheet } from 'react-native';

import { Theme } from '../../theme';
import { BaseButton } from '../BaseButton';
import { LoadingVeil } from '../Hexagon';
import { Icons } from '../Icons';
import { Layout } from '../Layout';
import { Text } from '../Text';

const { camel, cream, darkBrown } = Theme.palette.color;

type Props = {
  label?: string;
  description?: string;
  showPlusIcon?: boolean;
  showSpinner?: boolean;
  onPress?: () => void;
};

/** An empty slot that waits to be filled. */
export const BoxPlaceholder = ({ label, description, showPlusIcon, showSpinner, onPress }: Props) => (
  <BaseButton.TouchableOpacity
    accessibilityRole={onPress ? 'button' : 'none'}
    disabled={!onPress}
    onPress={onPress}
  >
    <Layout.Column style={styles.box}>
      {showPlusIcon && <Icons.Plus width={24} height={24} stroke={darkBrown} strokeWidth={2} />}
      {!!label && (
        <Text variant="defaultEmphasized" style={styles.text}>
          {label}
        </Text>
      )}
      {!!description && (
        <Text variant="defaultEmphasized" color="lightBrown" style={styles.text}>
          {description}
        </Text>
      )}
      {showSpinner && <LoadingVeil />}
    </Layout.Column>
  </BaseButton.TouchableOpacity>
);

const styles = StyleSheet.create({
  box: {
    minHeight: 286,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 5,
    paddingVertical: 20,
    paddingHorizontal: 40,
    borderWidth: 2,
    borderStyle: 'dotted',
    borderColor: camel,
    borderRadius: 16,
    backgroundColor: cream,
    overflow: 'hidden',
  },
  text: { textAlign: 'center' },
});
