import type { ComponentProps } from 'react';

import { EDirectoryRole, urls } from '../../../constants';
import { openAddress } from '../../../routing';
import { useAppDispatch } from '../../../store';
import { RoleAsIcon } from '../cards/roleTexts';
import { DirectoryRoleManager } from './DirectoryRoleManager';

type Props = Pick<
  ComponentProps<typeof DirectoryRoleManager>,
  'userDirectoryRoles' | 'setDirectoryRoles' | 'style'
>;

export const BuddyRoleManager = (props: Props) => {
  const dispatch = useAppDispatch();

  return (
    <DirectoryRoleManager
      {...props}
      directoryRole={EDirectoryRole.AI_BUDDY}
      title="Quillet buddy"
      description="Select the communities you want to be a Quillet buddy in:"
      icon={RoleAsIcon[EDirectoryRole.AI_BUDDY]}
      learnMore={() => dispatch(openAddress(urls.AI_BUDDY_FAQ))}
    />
  );
};
