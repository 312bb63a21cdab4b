import { Button } from '../../../components';

type Props = { shouldRenderSendBtn: boolean; onSend: () => void };

/** Stands at the end of a chat's input. */
export const DefaultChatViewFooterInputBtn = ({ shouldRenderSendBtn, onSend }: Props) =>
  shouldRenderSendBtn ? <Button.Send onSend={onSend} /> : null;
