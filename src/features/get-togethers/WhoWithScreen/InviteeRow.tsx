import { memo } from 'react';

import { FamilyRadio } from '../../../components';
import { useFamily } from '../../../store';
import { childrenOf } from '../../../store/model';
import type { VisibilitySelection } from '../../../types';
import { smallHexagonCroppedImage, TextUtil } from '../../../utils';

type Props = VisibilitySelection & {
  isSelected: boolean;
  isDisabled: boolean;
  onToggle: (row: VisibilitySelection, isTicked: boolean) => void;
};

/** A family, or one child of it. */
export const InviteeRow = memo(function InviteeRow({
  user,
  familyMember,
  isSelected,
  isDisabled,
  onToggle,
}: Props) {
  const family = useFamily(user);
  const children = childrenOf(family.user);
  const child = children.find(({ id }) => id === familyMember);

  return (
    <FamilyRadio
      userId={user}
      title={child?.name}
      subtitle={child ? family.name : children.map(({ name }) => name).join(', ')}
      avatar={{
        borderVisible: true,
        borderWidth: 4,
        isGradient: isSelected,
        ...(child && {
          photo: smallHexagonCroppedImage(child.photoUrl),
          text: TextUtil.formatNonUserName(child.name),
        }),
      }}
      value={isSelected}
      isDisabled={isDisabled}
      onChange={isTicked => onToggle(familyMember ? { user, familyMember } : { user }, isTicked)}
    />
  );
});

// The bench finds the rows by this name, which a release build would shorten.
InviteeRow.displayName = 'InviteeRow';
