import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';

import { HalfSheet, type HalfSheetHandle } from '../../../components';
import { EReactionType, RouteConstants } from '../../../constants';
import { useKeyboard } from '../../../hooks';
import { chatScreen, HalfSheetsManager, keyOfChat, useRouteParams } from '../../../routing';
import { useAppDispatch, useAppSelector, useParameterizedSelector } from '../../../store';
import { ChatTexts } from '../../../store/actions';
import { checkFailedEvent, getAnswerOf } from '../../../store/model';
import { select } from '../../../store/selectors';
import { ChatType } from '../../../types';
import { useHasEnded } from '../../get-togethers';
import { selectKeyOfCare } from '../agreedCare';
import { ChatViewComposer } from '../ChatView';
import { EventActionButtons } from './EventActionButtons';
import { EventActionHolder } from './EventActionHolder';
import { useMoveAlert } from './useMoveAlert';

const { EVENT_MESSAGES } = RouteConstants.private;

/** The screen has slid in by then. */
const QUESTION_DELAY_MS = 750;

/** Takes over what was begun in the chat of the care that the get-together was made for. */
const useTextsOfCare = (eventId: number) => {
  const dispatch = useAppDispatch();
  const careKey = useAppSelector(state => selectKeyOfCare(state, eventId));

  useEffect(() => {
    if (careKey) dispatch(ChatTexts.move(careKey, keyOfChat(chatScreen[ChatType.EVENT](eventId))));
  }, [careKey, dispatch, eventId]);
};

type Props = { availabilityId: number; showRSVPSheet?: boolean };

/** The composer of a get-together's chat, and for an invited family the way to answer. */
export const EventChatFooter = ({ availabilityId, showRSVPSheet }: Props) => {
  const navigation = useNavigation();
  const params = useRouteParams(EVENT_MESSAGES);
  const data = useParameterizedSelector(select.availabilities.byId, availabilityId);
  const selfId = useAppSelector(select.selfUser.id);
  const { isKeyboardUp } = useKeyboard();
  const isPast = useHasEnded(data);
  const sheet = useRef<HalfSheetHandle>(null);
  useTextsOfCare(availabilityId);
  const canJoinEvent = data?.user !== selfId && !isPast;
  const noteAnswer = useMoveAlert(data);

  // Each navigation to the screen brings new parameters, and so asks anew.
  useEffect(() => {
    if (!showRSVPSheet || !canJoinEvent) return;
    const openSheets = HalfSheetsManager.countOpen();
    const timer = setTimeout(() => {
      // One that she has opened since stays: iOS shows no second sheet beside it.
      if (navigation.isFocused() && HalfSheetsManager.countOpen() <= openSheets) sheet.current?.show();
    }, QUESTION_DELAY_MS);

    return () => clearTimeout(timer);
  }, [params, showRSVPSheet, canJoinEvent, navigation]);

  useEffect(() => {
    if (isPast) sheet.current?.hide();
  }, [isPast]);

  if (!data) return null;
  const answer = getAnswerOf(data, selfId)?.type;

  return (
    <>
      <ChatViewComposer
        screen={chatScreen[ChatType.EVENT](data.id)}
        chatId={data.toolChat ?? undefined}
        footerPlaceholder="Comment..."
        footerWidget={
          canJoinEvent &&
          !isKeyboardUp && (
            <EventActionButtons
              isJoiner={answer === EReactionType.FINGERS_CROSSED}
              isWaver={answer === EReactionType.WAVE}
              canJoinEvent={canJoinEvent}
              onPressEvent={() => sheet.current?.show()}
            />
          )
        }
      />
      <HalfSheet.Regular ref={sheet} label="Your answer" keyboardHandlerEnabled>
        <EventActionHolder
          data={data}
          isPastEvent={isPast}
          isFailedEvent={checkFailedEvent(data)}
          onClickSend={sent => {
            noteAnswer(sent);
            sheet.current?.hide();
          }}
        />
      </HalfSheet.Regular>
    </>
  );
};
