import { appConfig } from '../../config';
import { settings } from '../../config/settings';
import { AppConstants, EDirectoryType } from '../../constants';
import type { Directory, DirectoryMap, User } from '../../types';
import { TextUtil } from '../../utils';
import { getSharedTerminals, isStaffOrAdminType } from './directoryLookups';
import { isInvitationsAllowedForDirectory } from './directoryRoles';
import { getRootDirectory } from './directoryTree';

export type InviteTextContent = { subject: string; cc: string; body: string };

export const getDetailedDirectoryName = (
  directory: Directory,
  parent?: Directory,
  plainForStaffAndAdmin = false,
): string => {
  const name = TextUtil.upperFirst(directory.name);
  const isPlain = !parent || (plainForStaffAndAdmin && isStaffOrAdminType(directory.directoryType));

  return isPlain ? name : `${name} (${TextUtil.upperFirst(parent.name)})`;
};

/** The copy tells the backend, by its address, which community was invited to. */
const copyAddress = (directoryId: number) => {
  const isTrial = ['staging', 'development'].includes(appConfig.AppInfo.environment);
  const domain = isTrial ? AppConstants.stagingInvitesEmailDomain : AppConstants.prodInvitesEmailDomain;

  return `invites+${directoryId}@${domain}`;
};

/** What e-mail and text message both say. */
const pitch = ({ directoryInviteLink }: Directory, { directoryType }: Directory) => {
  const kind = directoryType === EDirectoryType.TEAM ? 'club' : 'school';

  return [
    `🎉 Tap here to download the app: 🎉\n${directoryInviteLink ?? ''}`,
    'Tandrel is a beautiful collaboration tool that makes parenting easier and our community stronger.',
    `It combines a smart calendar -- it integrates dates and to-dos from our ${kind} emails -- with powerful family accounts and chat to help us stay on top of parenting logistics.`,
  ];
};

export const getInviteTextContent = (
  directory: Directory,
  root: Directory | undefined,
  withScreenshots: boolean,
): InviteTextContent => {
  const name = getDetailedDirectoryName(directory, root, true);

  return {
    subject: "Let's use Tandrel to save time and build parent community 💛",
    cc: copyAddress(directory.id),
    body: [
      `Hi! Parents in ${name} are using Tandrel and I want to make sure your family is included.` +
        (withScreenshots ? '\nI’ve included some screenshots of the app!' : ''),
      ...pitch(directory, directory),
      `Want more info?\nCheck out Tandrel's explainer video: ${settings.explainerVideoPage}\nOr their website: ${settings.websitePage}`,
    ].join('\n\n'),
  };
};

/** Unlike the e-mail, the text message says "club" or "school" by the root. */
export const getInviteTextMessage = (
  directory: Directory,
  root: Directory | undefined,
  withScreenshots: boolean,
): string =>
  [
    `Hey! Parents in "${getDetailedDirectoryName(directory, root, true)}" are using Tandrel and I wanted to make sure your family is included.`,
    ...pitch(directory, root ?? directory),
    ...(withScreenshots ? ['I will send some screenshots of the app so you can check it out!'] : []),
    `Want more info? Check out this explainer video: ${settings.explainerVideoPage}`,
  ].join('\n\n');

/** Ends a personal e-mail to a family that is known only by its address, and is in these `directories`. */
export const getPendingInviteSignature = (
  self: User,
  directories: Directory[],
  map: DirectoryMap,
): string => {
  const signature =
    '\nSent via Tandrel, the parent collaboration app that helps you save time and build community.';
  const community = getSharedTerminals(self, { directories })
    .flatMap(id => map[id] ?? [])
    .find(shared => isInvitationsAllowedForDirectory(self, shared, map, true));
  if (!community) return signature;

  const root = map[getRootDirectory(community.id, map)] ?? community;

  return `${signature}\nYou have a pending invite for ${root.name}. Join here: ${community.directoryInviteLink}`;
};
