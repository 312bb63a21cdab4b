import { useState } from 'react';

import { DetailSheet } from '../../../components';
import { chatScreen, openChat } from '../../../routing';
import { useAppSelector, useParameterizedSelector } from '../../../store';
import { isFyiCopy, type ResolvedFyi } from '../../../store/model';
import { select } from '../../../store/selectors';
import { ChatType } from '../../../types';
import { TextUtil } from '../../../utils';
import { useDupeFyisActiveChatsCount } from '../useFeed';
import { DuplicateChatPicker } from './DuplicateChatPicker';

/**
 * The copies whose chats are offered. An administrator also sees the FYIs of communities that she has not
 * joined: of a grouping's FYI she gets only her own communities' chats, of any other the one there is.
 */
const useVisibleCopies = (fyi: ResolvedFyi) => {
  const copies = useParameterizedSelector(select.feed.copiesOf, fyi.dedupeKey, fyi.id);
  const directories = useAppSelector(select.selfUser.directoryMap);
  if (!isFyiCopy(fyi)) return copies.filter(({ id }) => id === fyi.id);

  return copies.filter(({ id, isDraft, directory }) => {
    const community = directories[directory];

    return (id === fyi.id || !isDraft) && community && !community.notPartOf;
  });
};

export const FYIChatButton = ({ fyi }: { fyi: ResolvedFyi }) => {
  const copies = useVisibleCopies(fyi);
  const { activeChatsCount, lastActiveChat, lastMessage } = useDupeFyisActiveChatsCount(
    fyi.dedupeKey,
    fyi.id,
  );
  const community = useParameterizedSelector(
    select.selfUser.communityName,
    lastActiveChat?.inferredDirectories[0],
  );
  const [isPicking, setIsPicking] = useState(false);
  const [height, setHeight] = useState(0);
  const [first] = copies;
  if (!first) return null;

  const openChatOf = (fyiId: number) => {
    setIsPicking(false);
    openChat(chatScreen[ChatType.FYI](fyiId));
  };

  const { activity, name = '' } = isFyiCopy(fyi)
    ? { activity: `${activeChatsCount} active`, name: community }
    : {
        activity: TextUtil.count(lastActiveChat?.postCount ?? 0, 'comment'),
        name: lastMessage?.sender?.familyName,
      };

  return (
    <>
      <DetailSheet.ChatButton
        label={activeChatsCount > 0 ? `Chat (${activity})` : 'Start Chat'}
        lastPost={lastMessage && { name, sentAt: lastMessage.sentAt }}
        onPress={() => (copies.length === 1 ? openChatOf(first.id) : setIsPicking(true))}
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      />
      {copies.length > 1 && (
        <DuplicateChatPicker
          isOpen={isPicking}
          copies={copies}
          chatButtonHeight={height}
          onPick={openChatOf}
          onClose={() => setIsPicking(false)}
        />
      )}
    </>
  );
};
