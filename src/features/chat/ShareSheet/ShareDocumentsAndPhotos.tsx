import { Icons, PHOTO_PICKER_LISTENER } from '../../../components';
import { documentPicker } from '../../../platform/documentPicker';
import { useAppDispatch } from '../../../store';
import { GroupChatAction } from '../../../store/actions';
import { CommonUtil, DeviceEvents, FileUtil } from '../../../utils';
import { useChatToSendTo, type CreateGroupChat } from '../ChatView/useSendPhotos';
import { sendMedia } from '../sendMedia';
import { ShareSection, type Choose } from './ShareSection';
import { SheetOption } from './SheetOption';

/** iOS presents nothing while the share sheet is still being taken down. */
const PICKER_DELAY_MS = 500;

const addPhotos = async () => {
  await CommonUtil.sleep(PICKER_DELAY_MS);
  DeviceEvents.emit(PHOTO_PICKER_LISTENER, undefined);
};

type Props = { groupChatId?: number; createGroupChatCB?: CreateGroupChat; onChoose: Choose };

/** Shows only where there is a chat to send to, or a way to create one. */
export const ShareDocumentsAndPhotos = ({ groupChatId, createGroupChatCB, onChoose }: Props) => {
  const dispatch = useAppDispatch();
  const getChat = useChatToSendTo(groupChatId, createGroupChatCB);
  if (!groupChatId && !createGroupChatCB) return null;

  const addFile = async () => {
    await CommonUtil.sleep(PICKER_DELAY_MS);
    const file = await documentPicker.pick(FileUtil.documentTypes);
    if (!file) return;

    const chat = await getChat();
    const sending = GroupChatAction.sendFile(chat.id, chat.s3FilesSubpath, file.uri, file.name);
    await dispatch(sendMedia(chat.id, [file.uri], sending));
  };

  return (
    <ShareSection title="Share photos, videos & files">
      <SheetOption
        title="Add a photo or video"
        icon={Icons.CameraEmptyV2}
        onPress={() => onChoose(addPhotos)}
      />
      <SheetOption title="Add a file" icon={Icons.Document} onPress={() => onChoose(addFile)} />
    </ShareSection>
  );
};
