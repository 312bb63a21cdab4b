import { Button, type PickedMedia } from '../../../components';

type Props = {
  shouldRenderSendBtn: boolean;
  shouldRenderCameraBtn?: boolean;
  onSend: () => void;
  onChoosePhotos?: (media: PickedMedia[]) => void;
  disabled?: boolean;
};

/** Stands at the end of a chat's input. */
export const DefaultChatViewFooterInputBtn = ({
  shouldRenderSendBtn,
  shouldRenderCameraBtn,
  onSend,
  onChoosePhotos,
  disabled,
}: Props) => {
  if (shouldRenderSendBtn) return <Button.Send onSend={onSend} disabled={disabled} />;

  return shouldRenderCameraBtn ? (
    <Button.Camera onChoosePhotos={onChoosePhotos} disabled={disabled} chooseText="Send" videoEnabled />
  ) : null;
};
