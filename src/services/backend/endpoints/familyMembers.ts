import type { EDirectoryRole } from '../../../constants';
import type { FamilyMember } from '../../../types';
import { ApiPaths } from '../ApiPaths';
import { api, route } from '../client';

/** The changed fields of a member, with the stored name of a newly uploaded picture. */
export type FamilyMemberChanges = Partial<FamilyMember> & { photoFilename?: string };

export type NewFamilyMember = FamilyMemberChanges & Pick<FamilyMember, 'type'>;

export const familyMembers = {
  addFamilyMember: (member: NewFamilyMember, key?: string) =>
    api.post<FamilyMember>(ApiPaths.FAMILY_MEMBERS, member, key),

  addFamilyMembers: (members: NewFamilyMember[], key?: string) =>
    api.post<unknown>(ApiPaths.FAMILY_MEMBERS_MULTI_CREATE, members, key),

  updateFamilyMember: (memberId: number, changes: FamilyMemberChanges) =>
    api.patch<FamilyMember>(route(ApiPaths.FAMILY_MEMBER, { memberId }), changes),

  deleteFamilyMember: (memberId: number) => api.remove(route(ApiPaths.FAMILY_MEMBER, { memberId })),

  addDirectoryForAChild: (memberId: number, directoryId: number) =>
    api.post<FamilyMember>(route(ApiPaths.FAMILY_MEMBER_ADD_DIRECTORY, { memberId }), { id: directoryId }),

  removeDirectoryForAChild: (memberId: number, directoryId: number) =>
    api.post<FamilyMember>(route(ApiPaths.FAMILY_MEMBER_REMOVE_DIRECTORY, { memberId }), { id: directoryId }),

  addDirectoryRole: (memberId: number, directory: number, type: EDirectoryRole) =>
    api.post<FamilyMember>(route(ApiPaths.FAMILY_MEMBER_ADD_DIRECTORY_ROLE, { memberId }), {
      directory,
      type,
    }),

  removeDirectoryRole: (memberId: number, directory: number, type: EDirectoryRole) =>
    api.post<FamilyMember>(route(ApiPaths.FAMILY_MEMBER_REMOVE_DIRECTORY_ROLE, { memberId }), {
      directory,
      type,
    }),

  getFamilyMembers: () => api.get<unknown>(ApiPaths.FAMILY_MEMBERS),
};
