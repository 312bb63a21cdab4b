import { useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { Button, FormSheet, IRLHeader, Text } from '../../../components';
import { EIrlSubType, RouteConstants } from '../../../constants';
import { chatScreen, openChat, returnToScreen, useCloseScreens, useRouteParams } from '../../../routing';
import { createOnce } from '../../../services';
import { useAppDispatch, useAppSelector, useSaving } from '../../../store';
import { AvailabilityAction, showAlert } from '../../../store/actions';
import {
  denormalizeAvailability,
  getCandidateHosts,
  getInviteesForHost,
  PREVIEW_EVENT_ID,
  type ResolvedAvailability,
} from '../../../store/model';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { ChatType } from '../../../types';
import { TextUtil } from '../../../utils';
import { getTimeError, planOf } from '../EventForm';
import { EventPreviewCard } from '../EventPreviewCard';
import { useIsThere } from '../useIsThere';

const { EVENT_REVIEW, SEARCH_PAGE } = RouteConstants.private;

/** The last step to a new get-together: how its card will look, and who hosts. */
export const EventReviewScreen = () => {
  const dispatch = useAppDispatch();
  const { saveUnderSpinner } = useSaving();
  const navigation = useNavigation();
  const close = useCloseScreens();
  const { key } = useRoute();
  const { a10yPayload } = useRouteParams(EVENT_REVIEW);
  const selfId = useAppSelector(select.selfUser.id);
  const users = useAppSelector(select.users.map);
  const members = useAppSelector(select.familyMembers.map);
  const isThere = useIsThere();
  const sketch = planOf(a10yPayload);
  const chosen = a10yPayload.visibilitySelections.filter(isThere);
  // The choice outlives a step back to the invitees.
  const [chosenHostId, setHostId] = useState(() => {
    const earlier = sketch.read()?.user;

    return getCandidateHosts(chosen, users).find(({ id }) => id === earlier)?.id ?? selfId;
  });
  const hostId = isThere({ user: chosenHostId }) ? chosenHostId : selfId;
  const visibilitySelections = getInviteesForHost(chosen, hostId, selfId);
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
        sketch.write({ ...sketch.read(), user: id });
        returnToScreen(key);
      },
    });

  /** Only its host can change it, and nobody the host. */
  const correct = async (made: ResolvedAvailability | undefined) => {
    if (!made) return;
    if (made.user === selfId) {
      const wanted = { slotEndTime: null, ...a10yPayload, visibilitySelections: chosen };
      await dispatch(AvailabilityAction.updateAvailability(made.id, () => wanted));
    }
    if (made.user !== selfId || hostId !== selfId) {
      const message = `${TextUtil.escapeMarkup(users[made.user]?.familyName ?? '')} is the host, and can change the event`;
      dispatch(showAlert({ type: 'info', message }));
    }
  };

  /** The start may have passed since, and the form says so. What went out without an answer may be made all the same. */
  const returnIfTooLate = () => {
    const { slotDate, slotStartTime = '', slotEndTime = '' } = a10yPayload;
    const isTooLate =
      !sketch.isUnanswered() && !!getTimeError({ slotDate, slotStartTime, slotEndTime }, true);
    if (isTooLate) close(2);

    return isTooLate;
  };

  const share = async () => {
    if (returnIfTooLate()) return;
    const isShared = await saveUnderSpinner(async () => {
      const created = await createOnce(sketch, body, {
        create: (first, requestKey) => dispatch(AvailabilityAction.addAvailability(first, requestKey)),
        correct,
      });
      sketch.end();
      close(3);
      // It may have left its place beneath the form meanwhile.
      if (body.groupChat) openChat(chatScreen[ChatType.DEFAULT](body.groupChat));
      else if (created) openChat(chatScreen[ChatType.EVENT](created.id));
    });
    if (!isShared) returnIfTooLate();
  };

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
