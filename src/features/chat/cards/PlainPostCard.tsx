import { StyleSheet } from 'react-native';

import { TextLine } from '../../../components';
import type { ChatItem } from '../../../store/model';
import { Theme } from '../../../theme';
import { CardContainer } from './CardContainer';
import { getSendingMember } from './getSendingMember';

/** Tells of a post that has no card of its own. */
export const PlainPostCard = ({ data }: { data: ChatItem }) => (
  <CardContainer sender={data.sender} fromFamilyMember={getSendingMember(data)} sentAt={data.sentAt}>
    <TextLine.Html text={data.label ?? ''} baseStyle={styles.text} />
  </CardContainer>
);

const styles = StyleSheet.create({
  text: { ...Theme.typography.default, color: Theme.palette.color.lightBrown },
});
