import { useState } from 'react';
import { Keyboard, StyleSheet, type TextInput as NativeTextInput } from 'react-native';

import { TextInput } from '../../../components';
import { FamilyMemberType } from '../../../constants';
import { useAppDispatch, useAppSelector } from '../../../store';
import { select } from '../../../store/selectors';
import { OnboardingActions, type TemporaryFamilyMember } from '../../../store/slices';
import { Theme } from '../../../theme';
import { MemberList } from './MemberList';
import { leaveRow, offerEmptyRow, renameRow } from './memberRows';
import { PrefixComponent } from './PrefixComponent';

const { darkBrown, lightBrown, lightOrange, transparent } = Theme.palette.color;

type Props = {
  members: TemporaryFamilyMember[];
  familyMemberType: FamilyMemberType;
  /** Of the last row. */
  inputProps: { placeholder: string };
  openPhotoPicker: (key: string) => void;
  autoFocusFirstInput?: boolean;
};

/** The children or the adults of a household, as rows of first names. */
export const AddFamilyMembersForm = ({
  members,
  familyMemberType,
  inputProps,
  openPhotoPicker,
  autoFocusFirstInput,
}: Props) => {
  const dispatch = useAppDispatch();
  const selfId = useAppSelector(select.selfUser.signedInMember)?.id;
  const [inputs] = useState(() => new Map<string | undefined, NativeTextInput | null>());
  const hasSeveralNewRows = members.filter(({ id }) => !id).length > 1;
  const noun = familyMemberType === FamilyMemberType.CHILD ? 'child' : 'adult';

  const rowOf = (member: TemporaryFamilyMember, index: number) => {
    const { key, id, name = '', error } = member;
    const isLast = !id && index === members.length - 1;
    const isRemovable = !id && hasSeveralNewRows;
    const storedPlaceholder = id === selfId ? 'Enter *your* first name' : 'Tap to enter a first name';
    const newPlaceholder = isLast ? inputProps.placeholder : undefined;

    const remove = () => {
      dispatch(OnboardingActions.removeFamilyMember({ member }));
      dispatch(offerEmptyRow(familyMemberType));
      Keyboard.dismiss();
    };

    const backUp = () => {
      dispatch(OnboardingActions.removeFamilyMember({ member }));
      requestAnimationFrame(() => inputs.get(members[index - 1]?.key)?.focus());
    };

    return (
      <TextInput
        key={key}
        ref={input => void inputs.set(key, input)}
        accessibilityLabel={newPlaceholder ?? `First name of ${noun} ${index + 1}`}
        value={name}
        error={error}
        placeholder={id ? storedPlaceholder : newPlaceholder}
        placeholderTextColor={id ? lightBrown : lightOrange}
        prefixIcon={
          <PrefixComponent
            member={member}
            isLast={isLast}
            photoFilename={member.photoFilename}
            onPrefixComponentPress={openPhotoPicker}
          />
        }
        handleChange={text => dispatch(renameRow(key, text))}
        handleClear={isRemovable ? remove : () => dispatch(renameRow(key, ''))}
        // The return key ends the editing, and so comes here too.
        onBlur={() => dispatch(leaveRow(key))}
        onKeyPress={({ nativeEvent }) => {
          if (nativeEvent.key === 'Backspace' && isLast && isRemovable && !name) backUp();
        }}
        alwaysShowClearIcon={!id}
        {...(isRemovable && removalMark)}
        autoFocus={autoFocusFirstInput && index === 0}
        autoCapitalize="words"
        returnKeyType="done"
        disableAutocorrect
        shouldShowErrorAfterDelay
        borderStyle={styles.frame}
        containerStyle={styles.row}
        errorStyle={styles.error}
      />
    );
  };

  return <MemberList>{members.map(rowOf)}</MemberList>;
};

const styles = StyleSheet.create({
  frame: { borderWidth: 0 },
  row: { paddingHorizontal: 0, paddingVertical: 0 },
  error: { marginTop: 0, marginBottom: Theme.spacing(1) },
  removalMark: { width: 20, height: 20, backgroundColor: transparent },
});

const removalMark = {
  clearIconSize: 20,
  clearButtonStrokeColor: darkBrown,
  clearButtonStyles: styles.removalMark,
};
