import { Button } from '../../../components';

type Props = { shouldRenderSendBtn: boolean; onSend: () => void; disabled?: boolean };

/** Stands at the end of a chat's input. */
export const DefaultChatViewFooterInputBtn = ({ shouldRenderSendBtn, onSend, disabled }: Props) =>
  shouldRenderSendBtn ? <Button.Send onSend={onSend} disabled={disabled} /> : null;
