import { StyleSheet, View } from 'react-native';

import {
  BaseButton,
  Button,
  EPrimaryButtonType,
  EPrimaryButtonVariant,
  IconNode,
  Icons,
  Text,
} from '../../../components';
import { ECheckBoxStatus } from '../../../constants';
import { Theme } from '../../../theme';
import { getStepLook, type CalendarStep, type getChecklist } from './calendarSteps';
import { Panel } from './Panel';

const ICON_SIZE = 24;
const { lightOrange } = Theme.palette.color;

const icons = {
  chat: <Icons.ChatFilled width={ICON_SIZE} height={ICON_SIZE} />,
  check: <IconNode.Check status={ECheckBoxStatus.FILLED} size={ICON_SIZE} color={lightOrange} />,
  bar: <IconNode.Check status={ECheckBoxStatus.BAR} size={ICON_SIZE} color={lightOrange} />,
};

const StepRow = ({ step, number }: { step: CalendarStep; number: number }) => {
  const { text, color } = getStepLook(step);
  const row = (
    <View style={styles.row}>
      <View style={[styles.line, step.completed && styles.completed]}>
        <Text variant="defaultEmphasized" color={color}>{`${number}.`}</Text>
        <Text variant="defaultEmphasized" color={color} style={styles.text}>
          {text}
        </Text>
      </View>
      {step.rowIcon && icons[step.rowIcon]}
    </View>
  );

  return step.handleRowPressed ? (
    <BaseButton.TouchableOpacity onPress={step.handleRowPressed}>{row}</BaseButton.TouchableOpacity>
  ) : (
    row
  );
};

/** How far the buddy has come, and what to do next. */
export const Checklist = ({ rows, current, total }: ReturnType<typeof getChecklist>) => (
  <Panel title={current.completed ? 'Setup completed!' : undefined}>
    <Text variant="smallMedium" style={styles.count}>{`Step ${rows.length} of ${total}`}</Text>
    {rows.map((step, index) => (
      <StepRow key={index} step={step} number={index + 1} />
    ))}
    <Button.Primary
      type={EPrimaryButtonType.FLAT}
      label={current.actionButtonLabel}
      onPress={current.handleActionButtonPressed}
    />
    {current.skippable && (
      <Button.Primary
        type={EPrimaryButtonType.FLAT}
        variant={EPrimaryButtonVariant.TRANSPARENT}
        label={current.skipButtonLabel}
        onPress={current.handleSkipButtonPressed}
      />
    )}
  </Panel>
);

const styles = StyleSheet.create({
  count: { marginTop: -Theme.spacing(1), textAlign: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', gap: Theme.spacing(1), minHeight: Theme.spacing(4) },
  line: { flex: 1, flexDirection: 'row', gap: Theme.spacing(1) },
  text: { flex: 1 },
  completed: { opacity: 0.6 },
});
