import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { FlatList } from 'react-native-actions-sheet';

import { DetailSheet, Separator, Text } from '../../../components';
import { RouteConstants, type EActionSheetIds } from '../../../constants';
import {
  EventParticipantsSheetManager,
  type EventSheetPayload,
  useAvailabilityGuard,
  useDetailSheet,
} from '../../../routing';
import { useAppSelector, useParameterizedSelector } from '../../../store';
import { getSortedUsers } from '../../../store/model';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { OpenToUserRow } from '../OpenToUserRow';
import { useCanEditEvent } from '../useCanEditEvent';
import { ExitEventRow } from './ExitEventRow';

/** Every family of a get-together with its answer. */
export const EventParticipantsSheet = ({ id }: { id: EActionSheetIds }) => {
  const navigation = useNavigation();
  const opening = useDetailSheet<EventSheetPayload>(id);
  const eventId = opening?.payload.eventId;
  const { availability: data } = useAvailabilityGuard(eventId, EventParticipantsSheetManager.hideAll);
  const selections = useParameterizedSelector(select.availabilities.selectionsById, eventId);
  const selfId = useAppSelector(select.selfUser.id);
  const canEdit = useCanEditEvent(data);
  if (!opening || !data) return null;

  // A family may be invited with two children.
  const userIds = [...new Set([data.user, ...getSortedUsers(data).map(user => user.id)])];

  const edit = () =>
    navigation.navigate(RouteConstants.private.CHAT_BASED_EVENT_WHO_WITH, {
      visibilitySelections: selections,
      a10yId: data.id,
    });

  return (
    <DetailSheet.Panel opening={opening} label="Invitees" scrollsItself>
      <DetailSheet.Header
        left={<View style={styles.side} />}
        title={<Text variant="header2" weight="Bold" style={styles.title} text="Invitees" />}
        right={
          <View style={styles.side}>{canEdit && <DetailSheet.EditLink label="Edit" onPress={edit} />}</View>
        }
      />
      <FlatList
        data={userIds}
        keyExtractor={String}
        renderItem={({ item }) => <OpenToUserRow eventId={data.id} userId={item} />}
        style={styles.list}
      />
      <Separator style={styles.line} />
      <ExitEventRow eventId={data.id} isHost={data.user === selfId} />
    </DetailSheet.Panel>
  );
};

const styles = StyleSheet.create({
  side: { minWidth: 44, alignItems: 'flex-end' },
  title: { textAlign: 'center' },
  // Rows scroll from line to line.
  list: { flexGrow: 0, marginVertical: -Theme.spacing(1.5) },
  line: { marginVertical: 0 },
});
