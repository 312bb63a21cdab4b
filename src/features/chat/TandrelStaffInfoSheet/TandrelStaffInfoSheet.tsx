import { useImperativeHandle, useRef, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  Button,
  EPrimaryButtonType,
  EPrimaryButtonVariant,
  HalfSheet,
  useOverlaySheet,
  type DialogControl,
  type HalfSheetHandle,
} from '../../../components';
import { urls } from '../../../constants';
import { handleError } from '../../../errors';
import { links } from '../../../platform/links';
import { chatScreen, openChat } from '../../../routing';
import { useAppDispatch, useAppSelector, useParameterizedSelector } from '../../../store';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { ChatType } from '../../../types';
import { AssistantIntro, PersonaIntro, StaffMemberIntro } from './introductions';

type Props = {
  ref?: Ref<HalfSheetHandle>;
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
  const sheet = useRef<HalfSheetHandle>(null);
  /** The sheet would stay open over whatever opened before it is gone. */
  const afterClosing = useRef<() => void>(undefined);
  useImperativeHandle(ref, () => sheet.current as HalfSheetHandle);

  const name = staff?.familyName || 'Pindle';
  const close = () => sheet.current?.hide();
  const leaveFor = (action: () => void) => {
    afterClosing.current = action;
    close();
  };

  const writeToStaff = () => {
    if (!staffId) return;
    openChat(chatScreen[ChatType.GCDM](staffId), { autoFocusInput: true });
  };
  const openFaqs = () => {
    links.open(urls.FAQs).catch((error: unknown) => dispatch(handleError(error)));
  };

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
        afterClosing.current?.();
        afterClosing.current = undefined;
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
              onPress={() => leaveFor(writeToStaff)}
            />
          )}
          <Button.Primary
            type={EPrimaryButtonType.FLAT}
            variant={EPrimaryButtonVariant.TRANSPARENT}
            label="See FAQs"
            style={styles.button}
            onPress={() => leaveFor(openFaqs)}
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
