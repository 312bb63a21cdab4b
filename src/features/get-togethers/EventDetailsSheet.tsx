import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { DetailSheet, Text, ToolIcon, useLastPost, usePostCount } from '../../components';
import { RouteConstants, type EActionSheetIds } from '../../constants';
import {
  EventDetailsSheetManager,
  EventParticipantsSheetManager,
  type EventSheetPayload,
  useAvailabilityGuard,
  useDetailSheet,
} from '../../routing';
import { formatEventDateLine, type ResolvedAvailability } from '../../store/model';
import { Theme } from '../../theme';
import { TextUtil } from '../../utils';
import { CardComponents } from './CardComponents';
import { useCanEditEvent } from './useCanEditEvent';
import { useEventChatEntry } from './useEventChatEntry';

const EventChatButton = ({ data: { id, toolChat } }: { data: ResolvedAvailability }) => {
  const { owesAnswer, openChat } = useEventChatEntry(id);
  const postCount = usePostCount(toolChat);
  const lastPost = useLastPost(toolChat);
  const comments = postCount > 0 ? ` (${TextUtil.count(postCount, 'comment')})` : '';

  return (
    <DetailSheet.ChatButton
      label={`${owesAnswer ? 'RSVP & Chat' : 'Chat'}${comments}`}
      lastPost={lastPost}
      onPress={openChat}
    />
  );
};

type Props = {
  id: EActionSheetIds;
  /** Of the same screen. */
  eventParticipantsSheetId: EActionSheetIds;
};

export const EventDetailsSheet = ({ id, eventParticipantsSheetId }: Props) => {
  const navigation = useNavigation();
  const opening = useDetailSheet<EventSheetPayload>(id);
  const eventId = opening?.payload.eventId;
  const { availability: data } = useAvailabilityGuard(eventId, EventDetailsSheetManager.hideAllDetailsSheets);
  const canEdit = useCanEditEvent(data);
  if (!opening || !data) return null;

  const title = data.description ?? '';
  const details = TextUtil.escapeMarkup(data.details ?? '');
  const edit = () => navigation.navigate(RouteConstants.private.EDIT_EVENT, { eventId: data.id });

  return (
    <DetailSheet.Panel
      opening={opening}
      label="Event details"
      footer={!opening.payload.hideChatEntryPoint && <EventChatButton data={data} />}
    >
      <DetailSheet.Header
        left={<ToolIcon kind="event" />}
        title={<Text ownDirection variant="header2" weight="Bold" numberOfLines={2} text={title} />}
        right={canEdit && <DetailSheet.EditLink label="Edit details" onPress={edit} />}
      />
      <DetailSheet.TimeAndPlace
        time={formatEventDateLine(data)}
        event={{
          title: TextUtil.escapeMarkup(title),
          description: details,
          location: TextUtil.escapeMarkup(data.location ?? ''),
          startDate: data.slotDate,
          startTime: data.slotStartTime,
          endTime: data.slotEndTime,
        }}
      />
      <CardComponents.Participants
        data={data}
        showTitles
        inviteesCallback={() =>
          EventParticipantsSheetManager.show(eventParticipantsSheetId, { eventId: data.id })
        }
      />
      <CardComponents.Accept data={data} style={styles.strip} />
      {!!details && <DetailSheet.Description text={details} />}
    </DetailSheet.Panel>
  );
};

const styles = StyleSheet.create({ strip: { borderRadius: Theme.spacing(1.5) } });
