import { StyleSheet } from 'react-native';

import { GradientText, NUXSheet } from '../../../components';
import { Theme } from '../../../theme';

const { lightOrange, lightRed } = Theme.palette.color;

type Props = { isVisible: boolean; onDismiss: () => void };

/** Shows the first times that a family plans a get-together. */
export const EventCreationNUX = ({ isVisible, onDismiss }: Props) => (
  <NUXSheet
    isVisible={isVisible}
    label="Get togethers made easy"
    title={
      <GradientText accessibilityRole="header" colors={[lightOrange, lightRed]} style={styles.title}>
        Get togethers made easy
      </GradientText>
    }
    info="Just provide a date and time. Let Tandrel collect and nudge for RSVPs, and send event reminders."
    onDismiss={onDismiss}
    onTabOutside={onDismiss}
  />
);

const styles = StyleSheet.create({
  title: { ...Theme.typography.header2, ...Theme.fontsPresets.Bold, textAlign: 'center' },
});
