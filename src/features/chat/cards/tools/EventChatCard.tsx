import { StyleSheet } from 'react-native';

import { MaxFontScale } from '../../../../components';
import type { EventItem } from '../../../../store/model';
import { Theme } from '../../../../theme';
import { EEventCardId, EventFeedCard, useHasEnded } from '../../../get-togethers';
import { ExpiredToolCard } from './ExpiredToolCard';

/** The post that announces a get-together. */
export const EventChatCard = ({ data }: { data: EventItem }) => {
  const { availability, isExpired, description, creator } = data.extraData;
  const hasEnded = useHasEnded(availability);

  return availability && !isExpired && !hasEnded ? (
    <MaxFontScale value={1.1}>
      <EventFeedCard cardId={EEventCardId.CHAT} data={availability} containerStyle={styles.card} />
    </MaxFontScale>
  ) : (
    <ExpiredToolCard title={description ?? availability?.description} creator={creator} />
  );
};

const styles = StyleSheet.create({ card: { marginHorizontal: Theme.spacing(2) } });
