import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import type { EventItem, ResolvedAvailability } from '../../../../store/model';
import { Theme } from '../../../../theme';
import { EEventCardId, EventFeedCard, useHasEnded } from '../../../get-togethers';
import { ExpiredToolCard } from './ExpiredToolCard';

const UntilItEnds = ({ data, afterwards }: { data: ResolvedAvailability; afterwards: ReactNode }) =>
  useHasEnded(data) ? (
    afterwards
  ) : (
    <EventFeedCard cardId={EEventCardId.CHAT} data={data} containerStyle={styles.card} />
  );

/** The post that announces a get-together. */
export const EventChatCard = ({ data }: { data: EventItem }) => {
  const { availability, isExpired, description, creator } = data.extraData;
  const expired = <ExpiredToolCard title={description ?? availability?.description} creator={creator} />;

  return availability && !isExpired ? <UntilItEnds data={availability} afterwards={expired} /> : expired;
};

const styles = StyleSheet.create({ card: { marginHorizontal: Theme.spacing(2) } });
