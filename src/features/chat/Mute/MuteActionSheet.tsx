import type { RefObject } from 'react';

import { HalfSheet, useOverlaySheet, type DialogControl, type HalfSheetHandle } from '../../../components';
import { GroupChatMuteType } from '../../../types';

const durations = [
  { label: '8 hours', muteType: GroupChatMuteType.EIGHT_HOURS },
  { label: '1 week', muteType: GroupChatMuteType.ONE_WEEK },
  { label: 'Always', muteType: GroupChatMuteType.ALWAYS },
];

type Props = {
  ref: RefObject<HalfSheetHandle | null>;
  onAction: (muteType: GroupChatMuteType) => unknown;
  onClose?: () => void;
};

/** Asks for how long a chat is muted. */
export const MuteActionSheet = ({ ref, onAction, onClose }: Props) => (
  <HalfSheet.Action ref={ref} label="Mute" onClose={onClose}>
    <HalfSheet.Choices
      groups={[durations.map(({ label, muteType }) => ({ label, onPress: () => onAction(muteType) }))]}
      onCancel={() => ref.current?.hide()}
    />
  </HalfSheet.Action>
);

/** The sheet as a row of the chat list opens it. */
export const MuteOverlay = ({ onAction, ...control }: Pick<Props, 'onAction'> & DialogControl) => {
  const sheet = useOverlaySheet(control);

  const choose = (muteType: GroupChatMuteType) => {
    control.dismissDialog();
    onAction(muteType);
  };

  return <MuteActionSheet {...sheet} onAction={choose} />;
};
