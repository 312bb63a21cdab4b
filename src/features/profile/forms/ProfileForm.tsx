import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { EKeyboardAwareWrapperType, IRLHeader, ScreenLayout } from '../../../components';
import { useKeyboardSoftInput } from '../../../routing';
import { Theme } from '../../../theme';
import { cardStyles } from '../cards/ProfileCard';
import { TextButton } from '../cards/TextButton';

type Props = {
  title: string;
  saveDisabled: boolean;
  onSave: () => void;
  onClose: () => void;
  children: ReactNode;
};

/** The frame of the forms for the family, a child and an adult. */
export const ProfileForm = ({ title, saveDisabled, onSave, onClose, children }: Props) => {
  useKeyboardSoftInput();

  const saveButton = () => <TextButton label="Save" disabled={saveDisabled} onPress={() => onSave()} />;

  return (
    <ScreenLayout
      header={<IRLHeader title={title} leftOnPress={onClose} renderRight={saveButton} />}
      keyboardAwareType={EKeyboardAwareWrapperType.KeyboardAwareScrollView}
      isKeyboardAvoidEnabled
      scrollEnabled
      contentStyle={styles.edgeToEdge}
      layoutStyle={styles.screen}
      scrollViewContentStyle={[cardStyles.stack, styles.content]}
    >
      {children}
    </ScreenLayout>
  );
};

const styles = StyleSheet.create({
  screen: { backgroundColor: Theme.palette.color.lightBuff },
  edgeToEdge: { paddingHorizontal: 0 },
  content: { paddingHorizontal: Theme.spacing(2.5), paddingBottom: Theme.spacing(6) },
});
