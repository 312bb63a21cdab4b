import { chatScreen, openAddress, openChat } from '../../../../routing';
import { useAppDispatch, useAppSelector } from '../../../../store';
import { canMessage } from '../../../../store/model';
import { select } from '../../../../store/selectors';
import { ChatType } from '../../../../types';
import { TextButton } from '../../cards/TextButton';

export const useCanMessage = (userId: number) =>
  useAppSelector(
    state => userId !== select.selfUser.id(state) && canMessage(select.friends.byId(state, userId)),
  );

export const SendDmButton = ({ userId }: { userId: number }) => (
  <TextButton label="Send DM" onPress={() => openChat(chatScreen[ChatType.GCDM](userId))} />
);

export const CallButton = ({ phone }: { phone: string }) => {
  const dispatch = useAppDispatch();

  return <TextButton label="Call" onPress={() => dispatch(openAddress(`tel:${phone}`))} />;
};
