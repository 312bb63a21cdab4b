import type { ReactNode } from 'react';

import { Icons } from '../../../components';
import { EDirectoryRole } from '../../../constants';
import { Theme } from '../../../theme';
import { ArrayUtil, TextUtil } from '../../../utils';

const { ADMIN_ROOT, AI_BUDDY, PARENT_LEADER, STAFF_ROOT, STAFF_TERMINAL } = EDirectoryRole;

export const RoleAsTitle: Record<EDirectoryRole, string> = {
  [PARENT_LEADER]: 'Parent Leader',
  [STAFF_ROOT]: 'Staff',
  [STAFF_TERMINAL]: 'Staff',
  [AI_BUDDY]: 'Quillet buddy',
  [ADMIN_ROOT]: 'Admin',
};

export const RoleAsSubtitle: Record<EDirectoryRole, string> = {
  [PARENT_LEADER]: 'parent leader',
  [STAFF_ROOT]: 'staff member',
  [STAFF_TERMINAL]: 'staff member',
  [AI_BUDDY]: 'Quillet buddy',
  [ADMIN_ROOT]: 'Admin',
};

const look = { size: 24, color: Theme.palette.color.lightOrange };

export const RoleAsIcon: Record<EDirectoryRole, ReactNode> = {
  [PARENT_LEADER]: <Icons.Flag {...look} />,
  [STAFF_ROOT]: <Icons.Apple {...look} />,
  [STAFF_TERMINAL]: <Icons.Apple {...look} />,
  [AI_BUDDY]: <Icons.AIBuddy {...look} />,
  [ADMIN_ROOT]: <Icons.Admin {...look} />,
};

export const roleSentence = (role: EDirectoryRole, names: readonly string[]) => {
  const noun = RoleAsSubtitle[role];
  const predicate =
    names.length === 1
      ? `is ${role === ADMIN_ROOT ? 'an' : 'a'} ${noun}`
      : `are ${noun.replace(/y$/, 'ie')}s`;

  return `${TextUtil.upperFirst(ArrayUtil.combineNames(names))} ${predicate} in the following communities:`;
};
