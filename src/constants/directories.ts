import type { PseudoDirectory } from '../types';
import { EAdditionalDirectoryIDs, type EDirectoryType } from './codes';

export const allDirectories: PseudoDirectory = {
  id: EAdditionalDirectoryIDs.ALL_GROUPS,
  name: 'All communities',
};

export const allActiveChats: PseudoDirectory = {
  id: EAdditionalDirectoryIDs.ALL_ACTIVE_CHATS,
  name: 'Active chats',
  shortName: 'Active',
};

export const allArchivedChats: PseudoDirectory = {
  id: EAdditionalDirectoryIDs.ALL_ARCHIVED_CHATS,
  name: 'Archived chats',
  shortName: 'Archived',
};

export const communityWideChats: PseudoDirectory = {
  id: EAdditionalDirectoryIDs.COMMUNITY_WIDE_CHATS,
  name: 'Community-wide chats',
  shortName: 'Everyone',
};

export const nonCommunityWideChats: PseudoDirectory = {
  id: EAdditionalDirectoryIDs.GROUP_CHATS_AND_DMS,
  name: 'Group chats and 1:1 DMs',
  shortName: 'Group & 1:1',
};

/** Offered when the grouping levels of a school are built. */
export const elementaryGrades = [
  'Preschool',
  'TK',
  'Kindergarten',
  '1st grade',
  '2nd grade',
  '3rd grade',
  '4th grade',
  '5th grade',
  '6th grade',
  '7th grade',
  '8th grade',
] as const;

/** The kinds of root that have a tree below them. */
export type StructuredDirectoryType =
  EDirectoryType.PRESCHOOL | EDirectoryType.ELEMENTARY | EDirectoryType.TEAM;

export enum ECommunitySheetMode {
  ADD_TERMINAL,
  ADD_MACRO,
  EDIT_TERMINAL,
  EDIT_MACRO,
  EDIT_ROOT,
}
