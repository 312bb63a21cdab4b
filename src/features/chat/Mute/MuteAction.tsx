import { useRef } from 'react';
import { StyleSheet } from 'react-native';

import { BaseButton, Icons, Text, type HalfSheetHandle } from '../../../components';
import { useParameterizedSelector } from '../../../store';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { GroupChatMuteType } from '../../../types';
import { MuteActionSheet } from './MuteActionSheet';
import { useMuteAction } from './useMuteAction';

/** Shows in a chat's settings whether the chat is muted, and changes it. */
export const MuteAction = ({ chatId }: { chatId: number }) => {
  const sheet = useRef<HalfSheetHandle>(null);
  const hasChat = !!useParameterizedSelector(select.groupChats.normalizedById, chatId);
  const { onAction, isMuted, isSubmitting } = useMuteAction(chatId, sheet);
  const Icon = isMuted ? Icons.MutedSettings : Icons.UnMuteSettings;

  return (
    <>
      <BaseButton.TouchableOpacity
        disabled={isSubmitting || !hasChat}
        onPress={() => (isMuted ? onAction(GroupChatMuteType.NONE) : sheet.current?.show())}
        style={[styles.button, isMuted && styles.muted, !hasChat && styles.faded]}
      >
        <Icon />
        <Text variant="smallEmphasized">{isMuted ? 'Unmute' : 'Mute'}</Text>
      </BaseButton.TouchableOpacity>
      <MuteActionSheet ref={sheet} onAction={onAction} />
    </>
  );
};

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.spacing(1),
    paddingVertical: Theme.spacing(1),
    paddingHorizontal: Theme.spacing(2),
    borderRadius: 20,
    backgroundColor: Theme.palette.color.lightBuff,
  },
  muted: { backgroundColor: Theme.palette.color.camel },
  faded: { opacity: 0.5 },
});
