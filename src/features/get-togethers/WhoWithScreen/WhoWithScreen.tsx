import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { Button, IRLHeader, SheetScreen } from '../../../components';
import { RouteConstants } from '../../../constants';
import { useAvailabilityGuard, useCloseScreens, useRouteParams } from '../../../routing';
import { useParameterizedSelector, useSaving, useStaffMembersCount } from '../../../store';
import { select } from '../../../store/selectors';
import { useUpdateAvailability } from '../useUpdateAvailability';
import { areSameSelections, familiesOf, withNews } from './selections';
import { WhoWithContent } from './WhoWithContent';

const { CHAT_BASED_EVENT_WHO_WITH, EVENT_REVIEW } = RouteConstants.private;

/** Chooses who is invited: as the second step to a new get-together, or to change one that exists. */
export const WhoWithScreen = () => {
  const { saveUnderSpinner } = useSaving();
  const navigation = useNavigation();
  const close = useCloseScreens();
  const params = useRouteParams(CHAT_BASED_EVENT_WHO_WITH);
  const { a10yId, eventData, isChildPlayDate, goingOpenMember } = params;
  const [initialSelections] = useState(params.visibilitySelections ?? []);
  const [selections, setSelections] = useState(initialSelections);
  const stored = useParameterizedSelector(select.availabilities.selectionsById, a10yId);
  const [known, setKnown] = useState(stored);
  if (stored !== known) {
    setKnown(stored);
    setSelections(withNews(selections, known, stored));
  }
  const { staffMembersCountRepr } = useStaffMembersCount(familiesOf(selections));
  const { update } = useUpdateAvailability(a10yId);
  useAvailabilityGuard(a10yId);

  const review = () => {
    if (!eventData) return;
    navigation.navigate(EVENT_REVIEW, { a10yPayload: { ...eventData, visibilitySelections: selections } });
  };

  const save = () =>
    saveUnderSpinner(async () => {
      await update({ visibilitySelections: selections });
      close();
    });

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
          disabled={selections.length === 0 || areSameSelections(selections, stored)}
          onPress={a10yId ? save : review}
        />
      }
    >
      <WhoWithContent
        selections={selections}
        setSelections={setSelections}
        playdate={isChildPlayDate ? { childId: goingOpenMember?.id, initialSelections } : undefined}
      />
    </SheetScreen>
  );
};
