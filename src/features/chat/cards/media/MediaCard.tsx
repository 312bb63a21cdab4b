import type { ReactNode } from 'react';
import { View } from 'react-native';

import { useOpenOverlay } from '../../../../components';
import { pushFriendProfile } from '../../../../routing';
import { useAppSelector, useParameterizedSelector } from '../../../../store';
import { isPendingItem, type PhotoItem, type VideoItem } from '../../../../store/model';
import { select } from '../../../../store/selectors';
import { StaffInfoOverlay } from '../../TandrelStaffInfoSheet';
import { cardStyles } from '../cardStyles';
import { getSendingMember } from '../getSendingMember';
import { SenderAvatar } from '../SenderAvatar';
import { SenderLine } from '../SenderLine';
import { mediaStyles } from './mediaStyles';

type Props = { post: PhotoItem | VideoItem; isFramed?: boolean; children: ReactNode };

/** Absent unless the sender is a friend. */
const useIntroduction = ({ sender, extraData }: Props['post']) => {
  const openOverlay = useOpenOverlay();
  const selfId = useAppSelector(select.selfUser.id);
  const friend = useParameterizedSelector(select.friends.byId, sender?.id);
  if (!friend || friend.id === selfId) return undefined;

  return extraData.byAdmin
    ? () => openOverlay(StaffInfoOverlay, { staffId: friend.id, hideDmButton: extraData.isDmPost })
    : () => pushFriendProfile(friend.id);
};

/** Puts the sender of a photo or video beside it. */
export const MediaCard = ({ post, isFramed, children }: Props) => {
  const from = { sender: post.sender, familyMember: getSendingMember(post), onPress: useIntroduction(post) };

  return (
    <View style={isFramed ? cardStyles.staffFrame : cardStyles.row}>
      <SenderAvatar {...from} />
      <View style={[cardStyles.column, mediaStyles.column]}>
        <SenderLine
          {...from}
          sentAt={post.sentAt}
          isPending={isPendingItem(post)}
          familyNameOnly={post.extraData.byAdmin}
        />
        {children}
      </View>
    </View>
  );
};
