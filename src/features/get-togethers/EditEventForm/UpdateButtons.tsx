import { useFormState, type Control } from 'react-hook-form';
import { StyleSheet } from 'react-native';

import { Button, EPrimaryButtonType } from '../../../components';
import { Theme } from '../../../theme';
import type { EventValues } from '../EventForm';

type Props = {
  control: Control<EventValues>;
  isTimeToBeConfirmed: boolean;
  hasTimeError: boolean;
  /** The last press may have been successful; the next one then finds out. */
  isUnanswered: boolean;
  onUpdate: () => void;
  onConfirm: () => void;
};

export const UpdateButtons = ({
  control,
  isTimeToBeConfirmed,
  hasTimeError,
  isUnanswered,
  onUpdate,
  onConfirm,
}: Props) => {
  const { isDirty, isValid, dirtyFields: changed } = useFormState({ control });
  const canUpdate = (isDirty || isUnanswered) && isValid && !hasTimeError;
  if (!isTimeToBeConfirmed) return <Button.Primary label="Update" disabled={!canUpdate} onPress={onUpdate} />;

  const isOnlyTimeChanged =
    (changed.slotStartTime || changed.slotEndTime) &&
    !changed.description &&
    !changed.details &&
    !changed.slotDate;

  return (
    <>
      <Button.Primary
        label={!isDirty || !canUpdate || isOnlyTimeChanged ? 'Confirm time' : 'Update and confirm time'}
        disabled={isDirty && !canUpdate}
        onPress={onConfirm}
      />
      <Button.Primary
        type={EPrimaryButtonType.LABEL}
        label="Update without confirming time"
        disabled={!canUpdate}
        onPress={onUpdate}
        style={styles.second}
        labelStyle={styles.secondLabel}
      />
    </>
  );
};

const styles = StyleSheet.create({
  second: {
    alignSelf: 'center',
    marginTop: -Theme.spacing(0.5),
    marginBottom: -Theme.spacing(1),
    padding: Theme.spacing(1.5),
  },
  // The button is dimmed already while it is disabled.
  secondLabel: { ...Theme.fontsPresets.SemiBold, fontSize: 16, lineHeight: 20, opacity: 1 },
});
