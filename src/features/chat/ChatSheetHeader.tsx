import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { BaseButton, IconNode, Icons, Layout, Text } from '../../components';
import { Touchable } from '../../constants';
import { Theme } from '../../theme';

type Props = {
  title?: string;
  subtitle?: string;
  /** Takes the place of going back. */
  onBack?: () => void;
  action?: { label: string; onPress: () => void; isDisabled?: boolean };
};

/** The way back, the title and, at most, one action. */
export const ChatSheetHeader = ({ title, subtitle, onBack, action }: Props) => {
  const navigation = useNavigation();

  return (
    <Layout.Header
      title={title}
      titleStyle={styles.title}
      subtitle={subtitle}
      subtitleStyle={styles.subtitle}
      renderLeft={() => (
        <View style={[styles.side, styles.left]}>
          <IconNode.Touchable
            icon={Icons.Arrow}
            width={Theme.spacing(3)}
            color={lightOrange}
            accessibilityLabel="Back"
            onPress={() => (onBack ? onBack() : navigation.goBack())}
          />
        </View>
      )}
      renderRight={() => (
        <View style={[styles.side, styles.right]}>
          {action && (
            <BaseButton.TouchableOpacity
              disabled={action.isDisabled}
              hitSlop={Touchable.hitSlop}
              onPress={action.onPress}
            >
              <Text variant="defaultEmphasized" color="lightOrange" style={action.isDisabled && styles.faded}>
                {action.label}
              </Text>
            </BaseButton.TouchableOpacity>
          )}
        </View>
      )}
    />
  );
};

const { darkBrown, lightBrown, lightOrange } = Theme.palette.color;

const styles = StyleSheet.create({
  title: { ...Theme.typography.header2, color: darkBrown },
  subtitle: { ...Theme.fontsPresets.SemiBold, fontSize: 14, color: lightBrown },
  // Equally wide, so that the title stays in the middle.
  side: { minWidth: Theme.spacing(5.5) },
  left: { alignItems: 'flex-start' },
  right: { alignItems: 'flex-end' },
  faded: { opacity: 0.5 },
});
