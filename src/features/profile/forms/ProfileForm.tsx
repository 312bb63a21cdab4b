import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import {
  Button,
  EKeyboardAwareWrapperType,
  EPrimaryButtonType,
  IRLHeader,
  ScreenLayout,
} from '../../../components';
import { Touchable } from '../../../constants';
import { useKeyboardSoftInput } from '../../../routing';
import { Theme } from '../../../theme';
import { cardStyles } from '../cards/ProfileCard';

type Props = { title: string; canSave: boolean; onSave: () => void; children: ReactNode };

/** The frame of the forms for the family, a child and an adult. */
export const ProfileForm = ({ title, canSave, onSave, children }: Props) => {
  useKeyboardSoftInput();

  const saveButton = () => (
    <Button.Primary
      type={EPrimaryButtonType.LABEL}
      label="Save"
      labelStyle={Theme.typography.defaultEmphasized}
      hitSlop={Touchable.hitSlop}
      disabled={!canSave}
      onPress={() => onSave()}
    />
  );

  return (
    <ScreenLayout
      header={<IRLHeader title={title} renderRight={saveButton} />}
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
