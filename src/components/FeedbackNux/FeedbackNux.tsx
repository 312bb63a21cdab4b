import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { urls } from '../../constants';
import { chatScreen, openAddress, openChat } from '../../routing';
import { useAppDispatch, useAppSelector } from '../../store';
import { select } from '../../store/selectors';
import { Theme } from '../../theme';
import { ChatType } from '../../types';
import { Button, EPrimaryButtonType, EPrimaryButtonVariant } from '../Button';
import { Icons } from '../Icons';
import { NUXBullets, NUXSheet, type NUXBullet } from '../NUXSheet';

const bullets: NUXBullet[] = [
  [
    <Icons.Feedback key="icon" width={24} height={24} />,
    '<b>Need support? Got a feature request?</b> We love hearing from you about anything, big or small! Just DM Team Tandrel.',
  ],
  [
    '🤓',
    '<b>We are the people building Tandrel.</b>\nOur founders and team members take turns to provide help, get your feedback and share tips.',
  ],
];

const Answer = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <Button.Primary
    type={EPrimaryButtonType.FLAT}
    variant={EPrimaryButtonVariant.TRANSPARENT}
    label={label}
    onPress={onPress}
    style={styles.fill}
  />
);

type Props = { isVisible: boolean; dismissNux: () => void };

/** Tells how to reach the team. */
export const FeedbackNux = ({ isVisible, dismissNux }: Props) => {
  const dispatch = useAppDispatch();
  const personaId = useAppSelector(
    state => select.users.byId(state, select.appState.adminPostPindleUserId(state))?.id,
  );
  const wantsChat = useRef(false);

  if (!personaId) return null;

  const writeToTeam = () => {
    wantsChat.current = true;
    dismissNux();
  };

  // Only once the sheet is gone: it would take the focus from the chat's field.
  const openChatIfWanted = () => {
    if (!wantsChat.current) return;
    wantsChat.current = false;
    openChat(chatScreen[ChatType.GCDM](personaId), { autoFocusInput: true });
  };

  const openFaqs = () => {
    dismissNux();
    dispatch(openAddress(urls.FAQs));
  };

  return (
    <NUXSheet
      isVisible={isVisible}
      title="We love hearing from you!"
      showCloseBtn
      onTabOutside={dismissNux}
      onHidden={openChatIfWanted}
      info={
        <View style={styles.content}>
          <NUXBullets bullets={bullets} />
          <View style={styles.answers}>
            <Answer label="DM Tandrel" onPress={writeToTeam} />
            <Answer label="See FAQs" onPress={openFaqs} />
          </View>
        </View>
      }
    />
  );
};

const styles = StyleSheet.create({
  content: { gap: Theme.spacing(2) },
  answers: { flexDirection: 'row', gap: Theme.spacing(1.5), marginTop: Theme.spacing(1) },
  fill: { flex: 1 },
});
