import { useNavigation } from '@react-navigation/native';

import { useTranslate } from '../../components';
import { RouteConstants } from '../../constants';
import { handleError, UNTIL_DISMISSED } from '../../errors';
import { getCurrentRoute, navigation as openScreen, type ScreenNavigation } from '../../routing';
import { useAppDispatch } from '../../store';

const { GROUP_CHAT_MESSAGES } = RouteConstants.private;

/** A chat by the screen that shows it. */
type ChatScreen =
  | { name: typeof RouteConstants.private.GROUP_CHAT_MESSAGES; params: { chatId: number } }
  | { name: typeof RouteConstants.private.DIRECT_MESSAGES; params: { otherUser: number } };

const notSent = {
  id: 'app.error.default_messaging',
  defaultMessage: 'Oops, your message could not be sent! Please try again.',
};

/** Gives the function that tells of a text which was not sent; a press on its toast brings the text back. */
export const useUnsentMessage = (screen: ChatScreen) => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const navigation = useNavigation<ScreenNavigation>();

  const bringBack = async (defaultMessage: string) => {
    const route = await getCurrentRoute();
    const params = route?.params as Partial<Record<string, unknown>> | undefined;

    if (screen.name === GROUP_CHAT_MESSAGES) {
      const { chatId } = screen.params;
      // The chat may have been closed and opened again, so the text goes by the route and not into this screen.
      if (route?.name === screen.name && params?.chatId === chatId) {
        navigation.navigate(screen.name, { ...params, chatId, defaultMessage });
      } else {
        openScreen.navigateToGroupChatMessages(dispatch, navigation, chatId, route, defaultMessage);
      }
      return;
    }
    const { otherUser } = screen.params;
    if (route?.name === screen.name && params?.otherUser === otherUser) {
      navigation.navigate(screen.name, { ...params, otherUser, defaultMessage });
    } else {
      openScreen.navigateToDMChatMessages(dispatch, navigation, otherUser, route, defaultMessage);
    }
  };

  return (error: unknown, message: string) =>
    dispatch(
      handleError(
        error,
        translate(notSent),
        undefined,
        true,
        () => bringBack(message),
        false,
        undefined,
        UNTIL_DISMISSED,
      ),
    );
};
