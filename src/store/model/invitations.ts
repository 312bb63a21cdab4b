import { appConfig } from '../../config';
import { settings } from '../../config/settings';
import { AppConstants, EDirectoryType } from '../../constants';
import type { Directory } from '../../types';

export type InviteTextContent = { subject: string; cc: string; body: string };

const capitalized = (name: string) => name.charAt(0).toUpperCase() + name.slice(1);

export const getDetailedDirectoryName = (
  directory: Directory,
  parent?: Directory,
  plainForStaffAndAdmin = false,
): string => {
  const name = capitalized(directory.name);
  const isSpecial = [EDirectoryType.ADMIN_ONLY, EDirectoryType.STAFF_ONLY].includes(directory.directoryType);

  return !parent || (plainForStaffAndAdmin && isSpecial) ? name : `${name} (${capitalized(parent.name)})`;
};

/** The copy tells the backend, by its address, which community was invited to. */
const copyAddress = (directoryId: number) => {
  const isTrial = ['staging', 'development'].includes(appConfig.AppInfo.environment);
  const domain = isTrial ? AppConstants.stagingInvitesEmailDomain : AppConstants.prodInvitesEmailDomain;

  return `invites+${directoryId}@${domain}`;
};

export const getInviteTextContent = (
  directory: Directory,
  root: Directory | undefined,
  withScreenshots: boolean,
): InviteTextContent => {
  const kind = directory.directoryType === EDirectoryType.TEAM ? 'club' : 'school';
  const name = getDetailedDirectoryName(directory, root, true);

  return {
    subject: "Let's use Tandrel to save time and build parent community 💛",
    cc: copyAddress(directory.id),
    body: [
      `Hi! Parents in ${name} are using Tandrel and I want to make sure your family is included.` +
        (withScreenshots ? '\nI’ve included some screenshots of the app!' : ''),
      `🎉 Tap here to download the app: 🎉\n${directory.directoryInviteLink ?? ''}`,
      'Tandrel is a beautiful collaboration tool that makes parenting easier and our community stronger.',
      `It combines a smart calendar -- it integrates dates and to-dos from our ${kind} emails -- with powerful family accounts and chat to help us stay on top of parenting logistics.`,
      `Want more info?\nCheck out Tandrel's explainer video: ${settings.explainerVideoPage}\nOr their website: ${settings.websitePage}`,
    ].join('\n\n'),
  };
};
