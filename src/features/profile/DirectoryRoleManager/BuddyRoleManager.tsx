import type { ComponentProps } from 'react';

import { EDirectoryRole, urls } from '../../../constants';
import { links } from '../../../platform/links';
import { useSaving } from '../../../store';
import { RoleAsIcon } from '../cards/roleTexts';
import { DirectoryRoleManager } from './DirectoryRoleManager';

type Props = Pick<
  ComponentProps<typeof DirectoryRoleManager>,
  'userDirectoryRoles' | 'setDirectoryRoles' | 'style'
>;

export const BuddyRoleManager = (props: Props) => {
  const { save: attempt } = useSaving();

  return (
    <DirectoryRoleManager
      {...props}
      directoryRole={EDirectoryRole.AI_BUDDY}
      title="Quillet buddy"
      description="Select the communities you want to be a Quillet buddy in:"
      icon={RoleAsIcon[EDirectoryRole.AI_BUDDY]}
      learnMore={() => attempt(() => links.open(urls.AI_BUDDY_FAQ))}
    />
  );
};
