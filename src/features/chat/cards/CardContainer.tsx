import type { ReactNode } from 'react';
import { View } from 'react-native';

import type { FamilyMember, KnownUser } from '../../../types';
import { cardStyles } from './cardStyles';
import { SenderAvatar } from './SenderAvatar';
import { SenderLine } from './SenderLine';

type Props = {
  sender?: KnownUser;
  fromFamilyMember?: FamilyMember;
  sentAt: string;
  isPendingPost?: boolean;
  /** Names the family alone. */
  byAdmin?: boolean;
  children?: ReactNode;
};

/** Puts a sender beside any content. */
export const CardContainer = ({
  sender,
  fromFamilyMember,
  sentAt,
  isPendingPost,
  byAdmin,
  children,
}: Props) => (
  <View style={cardStyles.row}>
    <SenderAvatar sender={sender} familyMember={fromFamilyMember} />
    <View style={cardStyles.column}>
      <SenderLine
        sender={sender}
        familyMember={fromFamilyMember}
        sentAt={sentAt}
        isPending={isPendingPost}
        familyNameOnly={byAdmin}
      />
      {children}
    </View>
  </View>
);
