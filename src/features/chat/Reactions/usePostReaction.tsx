import { useOpenOverlay, type DialogControl } from '../../../components';
import { useAppSelector, useParameterizedSelector } from '../../../store';
import { mergePosts, resolveReactions } from '../../../store/model';
import { select } from '../../../store/selectors';
import { NuxSheets } from './NuxSheets';

/** A card of several pictures stands for several posts, and names the picture of each. */
type Posts = { groupChatId: number; posts: readonly { id: number; photo?: string | null }[] };

const SheetOfPosts = ({ groupChatId, posts, showDialog, dismissDialog }: Posts & DialogControl) => {
  const recent = useParameterizedSelector(select.groupChats.normalizedById, groupChatId)?.posts;
  const older = useParameterizedSelector(select.appState.chatViewData, groupChatId)?.historicChatItems;
  const users = useAppSelector(select.users.map);
  const held = mergePosts(older ?? [], recent ?? []);
  const reactions = posts.flatMap(({ id: postId, photo }) =>
    resolveReactions(held.find(({ id }) => id === postId)?.emojiReactions, users).map(reaction => ({
      ...reaction,
      postId,
      photo,
    })),
  );

  return (
    <NuxSheets.Reaction
      isVisible={showDialog}
      onDismiss={dismissDialog}
      reactions={reactions}
      groupChatId={groupChatId}
    />
  );
};

/** Opens the sheet with the reactions to a card's posts. It belongs to the chat, and outlives the card. */
export const usePostReaction = (groupChatId: number, posts: Posts['posts']) => {
  const openOverlay = useOpenOverlay();

  return { openReactionSheet: () => openOverlay(SheetOfPosts, { groupChatId, posts }) };
};
