import { StyleSheet, View } from 'react-native';

import { openChat } from '../../../routing';
import { useAppSelector, useParameterizedSelector } from '../../../store';
import type { CareAskItem, CareOfferItem, CareSwapItem, ResolvedCareTool } from '../../../store/model';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { CardContainer } from '../../chat';
import { careAskKind, careOfferKind, careSwapKind, type CareKind } from '../careKinds';
import { CareCard } from './CareCard';

type Props = { kind: CareKind; data: CareAskItem | CareOfferItem | CareSwapItem; tool?: ResolvedCareTool };

/** A care tool as it stands in the chat where it was posted. */
const CareChatCard = ({ kind, data, tool }: Props) => {
  const acceptingUser = useParameterizedSelector(select.users.byId, tool?.fulfilledBy);
  const member = useAppSelector(state => select.people.members(state)[tool?.creatorFamilyMember ?? 0]);
  const chat = tool && kind.chatOf(tool.id);

  return (
    <CardContainer
      sender={data.extraData.creator ?? tool?.creator}
      fromFamilyMember={member}
      sentAt={data.sentAt}
    >
      <View style={styles.card}>
        <CareCard
          swapType={kind.swapType}
          tool={tool}
          post={data.extraData}
          fulfilledBy={acceptingUser}
          onHeaderPressed={chat && (() => openChat(chat))}
        />
      </View>
    </CardContainer>
  );
};

export const CareAskChatCard = ({ data }: { data: CareAskItem }) => (
  <CareChatCard kind={careAskKind} data={data} tool={data.extraData.request} />
);

export const CareOfferChatCard = ({ data }: { data: CareOfferItem }) => (
  <CareChatCard kind={careOfferKind} data={data} tool={data.extraData.offer} />
);

export const CareSwapChatCard = ({ data }: { data: CareSwapItem }) => (
  <CareChatCard kind={careSwapKind} data={data} tool={data.extraData.careSwap} />
);

const styles = StyleSheet.create({ card: { marginVertical: Theme.spacing(0.5) } });
