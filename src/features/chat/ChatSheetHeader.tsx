import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { BaseButton, Icons, Layout, Text } from '../../components';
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
      leftIcon={Icons.Arrow}
      leftIconColor={lightOrange}
      leftOnPress={onBack ?? navigation.goBack}
      leftStyle={[styles.side, styles.left]}
      renderRight={() =>
        action && (
          <BaseButton.TouchableOpacity
            disabled={action.isDisabled}
            hitSlop={Touchable.hitSlop}
            onPress={action.onPress}
          >
            <Text variant="defaultEmphasized" color="lightOrange" style={action.isDisabled && styles.faded}>
              {action.label}
            </Text>
          </BaseButton.TouchableOpacity>
        )
      }
      rightStyle={[styles.side, styles.right]}
    />
  );
};

const { darkBrown, lightBrown, lightOrange } = Theme.palette.color;

const styles = StyleSheet.create({
  title: { ...Theme.typography.header2, color: darkBrown },
  subtitle: { ...Theme.fontsPresets.SemiBold, fontSize: 14, color: lightBrown },
  // Equally wide, so that the title stays in the middle.
  side: { minWidth: Theme.spacing(5.5) },
  left: { justifyContent: 'flex-start' },
  right: { justifyContent: 'flex-end' },
  faded: { opacity: 0.5 },
});
