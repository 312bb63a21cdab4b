import { Keyboard } from 'react-native';

import { BaseButton, Icons, PhotoPickerActionSheet } from '../../../components';
import { Touchable } from '../../../constants';
import { Theme } from '../../../theme';
import { CommonUtil, DeviceEvents } from '../../../utils';
import { useSendPhotos } from '../ChatView/useSendPhotos';
import type { ShareRequest } from './ShareOptions';
import { SHARE_SHEET_LISTENER, ShareSheet } from './ShareSheet';

const KEYBOARD_HEAD_START_MS = 100;

type Props = Omit<ShareRequest, 'isGlobalPlusBtn'> & {
  disabled?: boolean;
  /** Takes the button away and keeps its sheets, with whatever they are busy with. */
  hidden?: boolean;
};

/** The "+" of a composer, with a share sheet and a photo picker of its own. */
export const PlusSheetButton = ({ groupChatId, createGroupChatCB, disabled, hidden }: Props) => {
  const sendPhotos = useSendPhotos(groupChatId, createGroupChatCB);

  const open = async () => {
    Keyboard.dismiss();
    await CommonUtil.sleep(KEYBOARD_HEAD_START_MS);
    DeviceEvents.emit<ShareRequest>(SHARE_SHEET_LISTENER, { groupChatId, createGroupChatCB });
  };

  return (
    <>
      {!hidden && (
        <BaseButton.TouchableOpacity
          accessibilityLabel="Add to chat"
          disabled={disabled}
          hitSlop={Touchable.hitSlop}
          onPress={open}
        >
          <Icons.Plus width={28} height={28} stroke={Theme.palette.color.lightOrange} strokeWidth={2} />
        </BaseButton.TouchableOpacity>
      )}
      <ShareSheet shouldUseDeviceEmitter />
      <PhotoPickerActionSheet
        shouldUseDeviceEmitter
        multiple
        videoEnabled
        enableFreeStyleCropping
        chooseText="Send"
        onChoosePhotos={sendPhotos}
      />
    </>
  );
};
