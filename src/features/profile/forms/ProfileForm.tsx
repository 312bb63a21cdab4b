import type { ReactNode } from 'react';
import { FormProvider, type FieldValues } from 'react-hook-form';
import { StyleSheet } from 'react-native';

import { cardStyles, EKeyboardAwareWrapperType, IRLHeader, ScreenLayout } from '../../../components';
import { useMonitoredMemo } from '../../../hooks';
import { useCancelOnBack, useKeyboardSoftInput } from '../../../routing';
import { Theme } from '../../../theme';
import { TextUtil } from '../../../utils';
import { TextButton } from '../cards/TextButton';
import type { PhotoValues, useProfileForm } from './useProfileForm';

type Props<Values extends FieldValues & PhotoValues> = {
  about: 'adult' | 'child' | 'family';
  isNew?: boolean;
  profile: ReturnType<typeof useProfileForm<Values>>;
  children: ReactNode;
};

/** The frame of the forms for the family, a child and an adult, whose fields find the form through it. */
export const ProfileForm = <Values extends FieldValues & PhotoValues>({
  about,
  isNew,
  profile: { form, canSubmit, save, close },
  children,
}: Props<Values>) => {
  useKeyboardSoftInput();
  useCancelOnBack(close, !isNew);
  // Such as "AdultMemberFormScreen".
  const screen = `${TextUtil.upperFirst(about)}MemberFormScreen`;
  const title = useMonitoredMemo(`${screen}.HeadTitle`, () => `${isNew ? 'Add' : 'Edit'} ${about} profile`, [
    isNew,
    about,
  ]);
  const saveDisabled = useMonitoredMemo(`${screen}.saveDisabled`, () => !canSubmit, [canSubmit]);

  const saveButton = () => <TextButton label="Save" disabled={saveDisabled} onPress={() => save()} />;

  return (
    <FormProvider {...form}>
      <ScreenLayout
        header={<IRLHeader title={title} leftOnPress={close} renderRight={saveButton} />}
        keyboardAwareType={EKeyboardAwareWrapperType.KeyboardAwareScrollView}
        scrollEnabled
        contentStyle={styles.edgeToEdge}
        layoutStyle={styles.screen}
        scrollViewContentStyle={[cardStyles.stack, styles.content]}
      >
        {children}
      </ScreenLayout>
    </FormProvider>
  );
};

const styles = StyleSheet.create({
  screen: { backgroundColor: Theme.palette.color.lightBuff },
  edgeToEdge: { paddingHorizontal: 0 },
  content: { paddingHorizontal: Theme.spacing(2.5), paddingBottom: Theme.spacing(6) },
});
