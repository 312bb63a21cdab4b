import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  Button,
  EPrimaryButtonType,
  EPrimaryButtonVariant,
  HalfSheet,
  useOverlaySheet,
  useSheetClosing,
  type DialogControl,
  type SheetHandle,
} from '../../../components';
import { urls } from '../../../constants';
import { chatScreen, openAddress, openChat } from '../../../routing';
import { useAppDispatch, useAppSelector, useParameterizedSelector } from '../../../store';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { ChatType } from '../../../types';
import { AssistantIntro, PersonaIntro, StaffMemberIntro } from './introductions';

type Props = {
  ref?: Ref<SheetHandle>;
  /** The staff account's user id. */
  staffId?: number;
  hideDmButton: boolean;
  onClose?: () => void;
};

/** Explains who stands behind an account that posts for the app. */
export const TandrelStaffInfoSheet = ({ ref, staffId, hideDmButton, onClose }: Props) => {
  const dispatch = useAppDispatch();
  const staff = useParameterizedSelector(select.users.byId, staffId);
  const isAssistant = Number(useAppSelector(select.appState.quilletUserId)) === staffId;
  const isPersona = Number(useAppSelector(select.appState.adminPostPindleUserId)) === staffId;
  const { sheet, close, onClose: follow } = useSheetClosing(ref);
  const name = staff?.familyName || 'Pindle';

  const writeToStaff = async () => {
    await close();
    if (staffId) openChat(chatScreen[ChatType.GCDM](staffId), { autoFocusInput: true });
  };
  const openFaqs = () => close().then(() => dispatch(openAddress(urls.FAQs)));

  const introduction = () => {
    if (isAssistant) return <AssistantIntro name={name} onClose={close} />;
    if (isPersona) return <PersonaIntro name={name} onClose={close} />;
    return <StaffMemberIntro name={name} photo={staff?.profilePhotoUrl} onClose={close} />;
  };

  return (
    <HalfSheet.Regular
      ref={sheet}
      label={`Who is ${name}?`}
      gap={Theme.spacing(2)}
      onClose={() => {
        onClose?.();
        follow();
      }}
    >
      {introduction()}
      {!isAssistant && (
        <View style={styles.buttons}>
          {!hideDmButton && (
            <Button.Primary
              type={EPrimaryButtonType.FLAT}
              variant={EPrimaryButtonVariant.TRANSPARENT}
              label={`DM ${name}`}
              style={styles.button}
              onPress={writeToStaff}
            />
          )}
          <Button.Primary
            type={EPrimaryButtonType.FLAT}
            variant={EPrimaryButtonVariant.TRANSPARENT}
            label="See FAQs"
            style={styles.button}
            onPress={openFaqs}
          />
        </View>
      )}
    </HalfSheet.Regular>
  );
};

/** The sheet as a card opens it. */
export const StaffInfoOverlay = ({
  staffId,
  hideDmButton,
  ...control
}: Pick<Props, 'staffId' | 'hideDmButton'> & DialogControl) => {
  const sheet = useOverlaySheet(control);

  return <TandrelStaffInfoSheet {...sheet} staffId={staffId} hideDmButton={hideDmButton} />;
};

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: Theme.spacing(1.5) },
  button: { flex: 1 },
});
