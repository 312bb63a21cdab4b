import { Text } from '../../components';

export const StepHeading = ({ text }: { text: string }) => (
  <Text accessibilityRole="header" variant="header2" color="darkBrown">
    {text}
  </Text>
);
