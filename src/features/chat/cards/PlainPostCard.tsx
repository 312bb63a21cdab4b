import { StyleSheet } from 'react-native';

import { TextLine } from '../../../components';
import type { ChatItem } from '../../../store/model';
import { Theme } from '../../../theme';
import { ChatItemType } from '../../../types';
import { CardContainer } from './CardContainer';
import { getSendingMember } from './getSendingMember';

/** Tells of a post that has no card of its own. */
export const PlainPostCard = ({ data }: { data: ChatItem }) => {
  const post = data.type === ChatItemType.MULTI_PHOTO ? (data.posts[0] ?? data) : data;
  const label = data.type === ChatItemType.MULTI_PHOTO ? `sent ${data.posts.length} photos` : data.label;

  return (
    <CardContainer sender={post.sender} fromFamilyMember={getSendingMember(post)} sentAt={post.sentAt}>
      <TextLine.Html text={label ?? ''} baseStyle={styles.text} />
    </CardContainer>
  );
};

const styles = StyleSheet.create({
  text: { ...Theme.typography.default, color: Theme.palette.color.lightBrown },
});
