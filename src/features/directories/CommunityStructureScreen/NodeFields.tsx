import { useState } from 'react';
import { Keyboard, StyleSheet, TextInput, View } from 'react-native';

import { GenericPill, IconNode, Icons, inputStyles } from '../../../components';
import { NumberConstant } from '../../../constants';
import { Theme } from '../../../theme';
import { gradeOptions } from '../../onboarding';

const { lightBrown, lightOrange, lightRed, transparent, white } = Theme.palette.color;
const GRADE_LIST_HEIGHT = 246;

type NameFieldProps = {
  name?: string;
  /** What the field held when it was last left behind. */
  typed?: string;
  /** Shows in an open slot. */
  prompt: string;
  /** What a screen reader calls the field. */
  label: string;
  isEditable: boolean;
  onType: (text: string) => void;
  onEnd: () => void;
  onDelete: () => void;
};

export const NameField = ({
  name,
  typed,
  prompt,
  label,
  isEditable,
  onType,
  onEnd,
  onDelete,
}: NameFieldProps) => {
  const [isFocused, setIsFocused] = useState(false);
  const [text, setText] = useState(typed || name || '');

  return (
    <>
      <TextInput
        accessibilityLabel={label}
        value={text}
        placeholder={isFocused || name ? undefined : prompt}
        placeholderTextColor={isEditable ? lightOrange : lightBrown}
        readOnly={!isEditable}
        maxLength={NumberConstant.DIRECTORY_NAME_MAX}
        autoCorrect={false}
        returnKeyType="done"
        // On iOS a read-only field takes the touch as well, and the name typed above it would not count.
        onPress={isEditable ? undefined : () => Keyboard.dismiss()}
        onChangeText={changed => {
          setText(changed);
          onType(changed);
        }}
        onFocus={() => setIsFocused(true)}
        // The done key leaves the field too.
        onBlur={() => {
          setIsFocused(false);
          // Only the button beside it removes a community, so one without a name in its field would come as a surprise.
          if (!text.trim()) setText(name ?? '');
          onEnd();
        }}
        style={[
          inputStyles.text,
          styles.field,
          isEditable && styles.editable,
          isFocused && isEditable && styles.focused,
        ]}
      />
      {!!name && (
        <IconNode.Touchable
          icon={Icons.Trash}
          width={26}
          color={lightRed}
          accessibilityLabel={`Delete ${name}`}
          onPress={onDelete}
        />
      )}
    </>
  );
};

export const GradePill = ({ taken, onPick }: { taken: string[]; onPick: (grade: string) => void }) => (
  <View style={styles.pill}>
    <GenericPill
      initialStateLabel="Select grade"
      options={gradeOptions}
      disabledOptionIds={taken}
      setSelectedOption={({ val }) => onPick(val)}
      shouldDropDownInheritWidth
      pillDropDownLeftEmptySpace={16}
      inverseDirectionRemainingSpace={GRADE_LIST_HEIGHT}
    />
  </View>
);

const styles = StyleSheet.create({
  field: {
    height: 40,
    paddingHorizontal: Theme.spacing(1),
    fontSize: 15,
    // On iOS a line height pushes the text of a one-line field off its middle.
    lineHeight: undefined,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: transparent,
  },
  editable: { backgroundColor: white },
  focused: { borderColor: lightOrange },
  pill: { flex: 1 },
});
