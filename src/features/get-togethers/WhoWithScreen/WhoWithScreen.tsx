import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { Button, IRLHeader, SheetScreen } from '../../../components';
import { RouteConstants } from '../../../constants';
import { useAvailabilityGuard, useCancelOnBack, useCloseScreens, useRouteParams } from '../../../routing';
import { useStaffMembersCount } from '../../../store';
import { planOf } from '../EventForm';
import { useChatInvitees } from '../useChatInvitees';
import { useUpdateAvailability } from '../useUpdateAvailability';
import { areSameSelections, familiesOf, type Picks } from './selections';
import { inviteesOf, noPicks, usePicks } from './usePicks';
import { WhoWithContent } from './WhoWithContent';

const { CHAT_BASED_EVENT_WHO_WITH, EVENT_REVIEW } = RouteConstants.private;

/** Chooses who is invited: as the second step to a new get-together, or to change one that exists. */
export const WhoWithScreen = () => {
  const navigation = useNavigation();
  const params = useRouteParams(CHAT_BASED_EVENT_WHO_WITH);
  const { a10yId, eventData, isChildPlayDate, goingOpenMember } = params;
  const [initialSelections] = useState(params.visibilitySelections ?? []);
  const sketch = a10yId ? inviteesOf(a10yId) : planOf(eventData);
  const close = useCloseScreens(sketch);
  useCancelOnBack(close, !!a10yId);
  const chatInvitees = useChatInvitees(eventData?.groupChat, !!isChildPlayDate);
  const { stored, picks, selections, resolve, change } = usePicks(sketch, a10yId, chatInvitees);
  const { staffMembersCountRepr } = useStaffMembersCount(familiesOf(selections));
  const { update, isUnanswered } = useUpdateAvailability<Picks>(a10yId, sketch);
  const isUnchanged = areSameSelections(selections, stored) && !isUnanswered;
  useAvailabilityGuard(a10yId);

  const review = () => {
    if (!eventData) return;
    navigation.navigate(EVENT_REVIEW, { a10yPayload: { ...eventData, visibilitySelections: selections } });
  };

  const save = async () => {
    const isSaved = await update(picks, {
      stored: noPicks,
      patchFor: (newest, changes) => ({
        visibilitySelections: resolve(changes, newest.visibilitySelections),
      }),
    });
    if (isSaved) close();
  };

  return (
    <SheetScreen
      header={
        <IRLHeader
          title="Invitees"
          subtitle={`${selections.length || 'None'} selected${staffMembersCountRepr}`}
          hideBackButton={!!a10yId}
          rightOnPress={() => close(a10yId ? 1 : 2)}
        />
      }
      button={
        <Button.Primary
          label={a10yId ? 'Save' : 'Next'}
          disabled={selections.length === 0 || isUnchanged}
          onPress={a10yId ? save : review}
        />
      }
    >
      <WhoWithContent
        selections={selections}
        changeSelections={change}
        playdate={
          isChildPlayDate
            ? { childId: goingOpenMember?.id, initialSelections: [...initialSelections, ...chatInvitees] }
            : undefined
        }
      />
    </SheetScreen>
  );
};
