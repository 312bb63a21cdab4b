import { Text } from '../../../components';
import type { ChatItem } from '../../../store/model';
import { ChatItemType } from '../../../types';
import { CardContainer } from './CardContainer';

/** Tells of a post that has no card of its own. */
export const PlainPostCard = ({ data }: { data: ChatItem }) => {
  const post = data.type === ChatItemType.MULTI_PHOTO ? (data.posts[0] ?? data) : data;
  const label = data.type === ChatItemType.MULTI_PHOTO ? `sent ${data.posts.length} photos` : data.label;

  return (
    <CardContainer
      sender={post.sender}
      fromFamilyMember={post.sender?.familyMembers?.find(({ id }) => id === post.senderFamilyMember)}
      sentAt={post.sentAt}
    >
      <Text variant="default" color="lightBrown">
        {label}
      </Text>
    </CardContainer>
  );
};
