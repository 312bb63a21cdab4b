import { memo } from 'react';

import { FamilyRadio } from '../../../components';
import { childrenOf, getUserChildrenRepr } from '../../../store/model';
import type { Friend } from '../../../types';
import { TextUtil } from '../../../utils';
import { useInvitedBy } from '../useInvitedBy';

const MAX_CHILDREN_LENGTH = 30;

type Props = {
  item: Friend;
  value?: boolean;
  onValueToggle?: (value: boolean, userId: number) => void;
  isDisabled?: boolean;
  showToggle?: boolean;
};

/** A family with its children or, while it is only invited, with who invited it. */
export const FriendRadio = memo(function FriendRadio({
  item,
  value = false,
  onValueToggle,
  isDisabled,
  showToggle = true,
}: Props) {
  const invitedBy = useInvitedBy(item);
  const subtitle = item.isActive
    ? TextUtil.clip(getUserChildrenRepr(childrenOf(item)), MAX_CHILDREN_LENGTH)
    : invitedBy;

  return (
    <FamilyRadio
      userId={item.id}
      subtitle={subtitle}
      value={value}
      onChange={showToggle ? isTicked => onValueToggle?.(isTicked, item.id) : undefined}
      isDisabled={isDisabled}
    />
  );
});

// The bench finds the rows by this name, which a release build would shorten.
FriendRadio.displayName = 'FriendRadio';
