import { useImperativeHandle, useRef, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  BaseButton,
  HalfSheet,
  Text,
  useOverlaySheet,
  type DialogControl,
  type HalfSheetHandle,
} from '../../../components';
import { Theme } from '../../../theme';
import { GroupChatMuteType } from '../../../types';
import type { MuteSheetHandle } from './useMuteAction';

const durations = [
  { label: '8 hours', muteType: GroupChatMuteType.EIGHT_HOURS },
  { label: '1 week', muteType: GroupChatMuteType.ONE_WEEK },
  { label: 'Always', muteType: GroupChatMuteType.ALWAYS },
];

type Props = {
  ref?: Ref<MuteSheetHandle>;
  onAction: (muteType: GroupChatMuteType) => unknown;
  onClose?: () => void;
};

/** Asks for how long a chat is muted. */
export const MuteActionSheet = ({ ref, onAction, onClose }: Props) => {
  const sheet = useRef<HalfSheetHandle>(null);
  useImperativeHandle(ref, () => ({
    show: () => sheet.current?.show(),
    hide: () => sheet.current?.hide(),
    isOpen: () => !!sheet.current?.isOpen(),
  }));

  return (
    <HalfSheet.Action ref={sheet} onClose={onClose}>
      <View style={styles.card}>
        {durations.map(({ label, muteType }, index) => (
          <BaseButton.TouchableOpacity
            key={muteType}
            onPress={() => onAction(muteType)}
            style={[styles.button, index > 0 && styles.line]}
          >
            <Text variant="default" color="burntOrange">
              {label}
            </Text>
          </BaseButton.TouchableOpacity>
        ))}
      </View>
      <BaseButton.TouchableOpacity
        onPress={() => sheet.current?.hide()}
        style={[styles.card, styles.button, styles.cancel]}
      >
        <Text variant="defaultBold" color="burntOrange">
          Cancel
        </Text>
      </BaseButton.TouchableOpacity>
    </HalfSheet.Action>
  );
};

/** The sheet as a row of the chat list opens it. */
export const MuteOverlay = ({ onAction, ...control }: Pick<Props, 'onAction'> & DialogControl) => {
  const sheet = useOverlaySheet(control);

  const choose = (muteType: GroupChatMuteType) => {
    control.dismissDialog();
    onAction(muteType);
  };

  return <MuteActionSheet {...sheet} onAction={choose} />;
};

const styles = StyleSheet.create({
  card: { width: '100%', borderRadius: 14, backgroundColor: Theme.palette.color.white, overflow: 'hidden' },
  button: { alignItems: 'center', justifyContent: 'center', minHeight: 56 },
  line: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: Theme.palette.color.darkCamel },
  cancel: { marginTop: Theme.spacing(1) },
});
