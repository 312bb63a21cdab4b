import { useRef } from 'react';
import { Keyboard } from 'react-native';

import { BaseButton, Icons, PhotoPickerActionSheet, type PhotoPickerHandle } from '../../../components';
import { Touchable } from '../../../constants';
import { documentPicker } from '../../../platform/documentPicker';
import { useAppDispatch } from '../../../store';
import { GroupChatAction } from '../../../store/actions';
import { Theme } from '../../../theme';
import { CommonUtil, FileUtil } from '../../../utils';
import { useChatToSendTo, useSendPhotos, type CreateGroupChat } from '../ChatView/useSendPhotos';
import { ShareSheet, type ShareSheetHandle } from './ShareSheet';

const KEYBOARD_HEAD_START_MS = 100;
/** iOS presents nothing while the share sheet is still being taken down. */
const PICKER_DELAY_MS = 500;

type Props = {
  /** Absent while the chat is not created yet. */
  groupChatId?: number;
  createGroupChatCB?: CreateGroupChat;
  disabled?: boolean;
  /** Takes the button away and keeps its sheets, with whatever they are busy with. */
  hidden?: boolean;
};

/** The "+" of a composer, with a share sheet and a photo picker of its own. */
export const PlusSheetButton = ({ groupChatId, createGroupChatCB, disabled, hidden }: Props) => {
  const dispatch = useAppDispatch();
  const shareSheet = useRef<ShareSheetHandle>(null);
  const photoPicker = useRef<PhotoPickerHandle>(null);
  const getChat = useChatToSendTo(groupChatId, createGroupChatCB);
  const sendPhotos = useSendPhotos(groupChatId, createGroupChatCB);

  const open = async () => {
    Keyboard.dismiss();
    await CommonUtil.sleep(KEYBOARD_HEAD_START_MS);
    shareSheet.current?.show();
  };

  const addPhotos = async () => {
    await CommonUtil.sleep(PICKER_DELAY_MS);
    photoPicker.current?.show();
  };

  const addFile = async () => {
    await CommonUtil.sleep(PICKER_DELAY_MS);
    const file = await documentPicker.pick(FileUtil.documentTypes);
    if (!file) return;

    const chat = await getChat();
    await dispatch(GroupChatAction.sendFile(chat.id, chat.s3FilesSubpath, file.uri, file.name));
  };

  const media = groupChatId || createGroupChatCB ? { addPhotos, addFile } : undefined;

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
      <ShareSheet ref={shareSheet} composer={{ groupChatId, media }} />
      <PhotoPickerActionSheet
        ref={photoPicker}
        multiple
        videoEnabled
        enableFreeStyleCropping
        chooseText="Send"
        onChoosePhotos={sendPhotos}
      />
    </>
  );
};
