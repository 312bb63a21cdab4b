import { useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { Button, FormSheet, IRLHeader, Text } from '../../../components';
import { EIrlSubType, RouteConstants } from '../../../constants';
import {
  navigation as openScreen,
  returnToScreen,
  useCloseScreens,
  useRouteParams,
  type ScreenNavigation,
} from '../../../routing';
import { useAppDispatch, useAppSelector, useSaving } from '../../../store';
import { AvailabilityAction } from '../../../store/actions';
import {
  denormalizeAvailability,
  getCandidateHosts,
  getInviteesForHost,
  PREVIEW_EVENT_ID,
} from '../../../store/model';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { EventPreviewCard } from '../EventPreviewCard';

const { EVENT_REVIEW, SEARCH_PAGE } = RouteConstants.private;

/** The last step to a new get-together: how its card will look, and who hosts. */
export const EventReviewScreen = () => {
  const dispatch = useAppDispatch();
  const { saveUnderSpinner } = useSaving();
  const navigation = useNavigation<ScreenNavigation>();
  const close = useCloseScreens();
  const { key } = useRoute();
  const { a10yPayload } = useRouteParams(EVENT_REVIEW);
  const selfId = useAppSelector(select.selfUser.id);
  const users = useAppSelector(select.users.map);
  const members = useAppSelector(select.familyMembers.map);
  const [hostId, setHostId] = useState(selfId);

  const visibilitySelections = getInviteesForHost(a10yPayload.visibilitySelections, hostId, selfId);
  const candidates = getCandidateHosts(visibilitySelections, users);
  const body = { ...a10yPayload, user: hostId, visibilitySelections };
  const preview = denormalizeAvailability(
    { ...body, id: PREVIEW_EVENT_ID, creator: selfId, posts: [], reactions: [], _nsVersion: 0 },
    users,
    members,
  );
  const title =
    body.irlSubtype === EIrlSubType.CHILD_ONLY
      ? `Playdate for ${members[body.familyMember ?? 0]?.name ?? ''}`
      : 'Add an event';

  const changeHost = () =>
    navigation.navigate(SEARCH_PAGE, {
      title: 'Change host',
      subtitle: 'Changing the host will move you to the invitee list',
      searchType: 'user',
      searchItems: candidates,
      onSelect: ({ id }: { id: number }) => {
        setHostId(id);
        returnToScreen(key);
      },
    });

  const share = () =>
    saveUnderSpinner(async () => {
      const created = await dispatch(AvailabilityAction.addAvailability(body));
      close(3);
      if (created && !body.groupChat) openScreen.pushEventDetails(dispatch, navigation, created.id);
    });

  return (
    <FormSheet
      header={<IRLHeader title={title} rightOnPress={() => close(2)} />}
      footer={<Button.Primary label="Share" onPress={share} />}
    >
      <Text variant="defaultEmphasized" accessibilityRole="header">
        Does this look right?
      </Text>
      <EventPreviewCard
        data={preview}
        handleHostSelectionPressed={candidates.length > 0 ? changeHost : undefined}
      />
      <Text variant="smallMedium" color="lightBrown" style={styles.note}>
        Tandrel will collect and nudge for RSVPs, and send event reminders
      </Text>
    </FormSheet>
  );
};

const styles = StyleSheet.create({ note: { margin: Theme.spacing(1.5), textAlign: 'center' } });
