import type { FyiItem } from '../../../../store/model';
import { FYICard, FYICardId } from '../../../feed';
import { CardContainer } from '../CardContainer';
import { getSendingMember } from '../getSendingMember';

/** The post that announces an FYI. */
export const FYIChatCard = ({ data }: { data: FyiItem }) => (
  <CardContainer
    sender={data.sender}
    fromFamilyMember={getSendingMember(data)}
    sentAt={data.sentAt}
    byAdmin={data.extraData.byAdmin}
  >
    <FYICard cardId={FYICardId.CHAT} fyiId={data.extraData.communityFyi.id} />
  </CardContainer>
);
