import { chatScreen, openAddress, openChat } from '../../../../routing';
import { useAppDispatch, useAppSelector } from '../../../../store';
import { select } from '../../../../store/selectors';
import { ChatType } from '../../../../types';
import { TextButton } from '../../cards/TextButton';

/** Another family that this one has not blocked. */
export const useCanMessage = (userId: number) =>
  useAppSelector(
    state => userId !== select.selfUser.id(state) && !select.friends.byId(state, userId)?.isBlocked,
  );

export const SendDmButton = ({ userId }: { userId: number }) => (
  <TextButton label="Send DM" onPress={() => openChat(chatScreen[ChatType.GCDM](userId))} />
);

export const CallButton = ({ phone }: { phone: string }) => {
  const dispatch = useAppDispatch();

  return <TextButton label="Call" onPress={() => dispatch(openAddress(`tel:${phone}`))} />;
};
