import type { ReactNode } from 'react';
import { StyleSheet, TextInput, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { useErrorDelay } from '../../hooks';
import { Theme } from '../../theme';
import { BaseButton } from '../BaseButton';
import { Button } from '../Button';
import { asHighAsItsText } from '../Inputs';
import { SelectableText } from '../SelectableText';
import { LiveText, Text } from '../Text';

export enum EPromptMode {
  VIEW,
  EDIT,
}

type Props = {
  mode: EPromptMode;
  icon?: ReactNode;
  title?: string;
  /** The answer. */
  body?: string;
  placeholder?: string;
  onChange?: (text: string) => void;
  error?: string;
  isViewingOwnProfile?: boolean;
  handleEditProfile?: () => void;
  /** The text of the choice that there is nothing to tell, such as "No pets". */
  noneOption?: string;
  noneOptionStatus?: boolean;
  onNoneOptionToggle?: (isNone: boolean) => void;
  /** Takes the input away while the none choice is on. */
  shouldNotRenderBodyWhenNull?: boolean;
  style?: StyleProp<ViewStyle>;
};

const Answer = ({
  body,
  noneOption,
  noneOptionStatus,
  isViewingOwnProfile,
  handleEditProfile,
}: Pick<Props, 'body' | 'noneOption' | 'noneOptionStatus' | 'isViewingOwnProfile' | 'handleEditProfile'>) => {
  const answer = noneOptionStatus ? noneOption : body;

  if (answer) return <SelectableText text={answer} style={styles.body} />;

  return isViewingOwnProfile ? (
    <BaseButton.TouchableOpacity onPress={handleEditProfile}>
      <Text style={styles.missing}>Tap Edit to add</Text>
    </BaseButton.TouchableOpacity>
  ) : (
    <Text style={styles.missing}>To be added</Text>
  );
};

/** A question about the family with its answer, to read or to write. */
export const Prompt = ({
  mode,
  icon,
  title,
  body,
  placeholder,
  onChange,
  error,
  noneOption,
  noneOptionStatus = false,
  onNoneOptionToggle,
  shouldNotRenderBodyWhenNull = true,
  style,
  ...viewer
}: Props) => {
  const { handleChange, handleBlur, isEligibleToShowError } = useErrorDelay(
    body,
    text => onChange?.(text),
    undefined,
    true,
  );

  if (mode !== EPromptMode.VIEW && mode !== EPromptMode.EDIT) {
    throw new Error('Prompt mode should be specified');
  }

  const isEditing = mode === EPromptMode.EDIT;
  const hasNoneRow = isEditing && noneOption !== undefined;

  return (
    <View>
      <View style={[styles.card, hasNoneRow && styles.cardAboveRow, style]}>
        <View style={styles.header}>
          {icon}
          <Text style={styles.title}>{title}</Text>
        </View>
        {!isEditing && (
          <Answer body={body} noneOption={noneOption} noneOptionStatus={noneOptionStatus} {...viewer} />
        )}
        {isEditing && !(noneOptionStatus && shouldNotRenderBodyWhenNull) && (
          <TextInput
            accessibilityLabel={title}
            value={body}
            onChangeText={handleChange}
            onBlur={handleBlur}
            placeholder={placeholder}
            placeholderTextColor={Theme.palette.color.darkCamel}
            multiline
            returnKeyType="done"
            submitBehavior="blurAndSubmit"
            style={[styles.body, styles.input]}
          />
        )}
      </View>
      {hasNoneRow && (
        <View style={styles.noneRow}>
          <Text style={styles.noneOption}>{noneOption}</Text>
          <Button.ToggleButton
            accessibilityLabel={noneOption}
            value={noneOptionStatus}
            onChange={isNone => onNoneOptionToggle?.(isNone)}
          />
        </View>
      )}
      {!!error && isEligibleToShowError && <LiveText text={error} style={styles.error} />}
    </View>
  );
};

const { color } = Theme.palette;

const line = (weight: TextStyle, shade: string): TextStyle => ({
  ...weight,
  fontSize: 17,
  lineHeight: 22,
  color: shade,
});

const { Bold, Medium, SemiBold } = Theme.fontsPresets;

const styles = StyleSheet.create({
  card: {
    paddingVertical: Theme.spacing(2.5),
    paddingHorizontal: Theme.spacing(3),
    borderRadius: 16,
    backgroundColor: color.white,
  },
  cardAboveRow: { borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 12 },
  title: { ...line(Bold, color.lightBrown), flexShrink: 1 },
  body: line(Medium, color.darkBrown),
  // The card shows what is being answered; the browser would draw a frame of its own.
  input: { padding: 0, outlineColor: 'transparent', ...asHighAsItsText },
  missing: line(Medium, color.darkVanilla),
  noneRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: Theme.spacing(1.5),
    paddingHorizontal: Theme.spacing(3),
    borderBottomLeftRadius: 16,
    borderBottomRightRadius: 16,
    backgroundColor: color.darkCream,
  },
  noneOption: { ...line(SemiBold, color.darkBrown), flexShrink: 1 },
  error: { ...Medium, fontSize: 16, lineHeight: 20, color: color.red, textAlign: 'center' },
});
