import type { Availability, Friendship, ItemEnvelope, User } from '../../../types';
import { ApiPaths } from '../ApiPaths';
import { api, route } from '../client';

export type FriendEnvelope = ItemEnvelope<Friendship & { availabilities?: Availability[] }>;

export type NewUserForDirectory = {
  firstName: string;
  lastName?: string | null;
  phone: string;
  directory: number;
  /** Absent when the number was typed in by hand. */
  familyName?: string;
};

/** `directoryByCode` is the code of a join link. */
type DirectoryToJoin = { directory: number } | { directoryByCode: string };

export const friends = {
  getFriend: (friendId: number, includeHistory = false) =>
    api.get<FriendEnvelope>(route(ApiPaths.FRIEND, { friendId }), { include_history: includeHistory }),

  updateFriendType: (friendId: number, changes: { isBlocked: boolean } | { isFavorite: boolean }) =>
    api.put<FriendEnvelope>(route(ApiPaths.FRIEND, { friendId }), changes),

  /** Answers one entry per number, in their order; null where the number belongs to nobody. */
  getRegisteredContacts: (phones: string[]) =>
    api.post<{ registered: (User | null)[] }>(ApiPaths.AUTH_REGISTER_USERS, { phones }),

  addNewUserToDirectory: (person: NewUserForDirectory, key?: string) =>
    api.post<User>(ApiPaths.ADD_NEW_USER_TO_DIRECTORY, person, key),

  addExistingUserToDirectory: (userId: number, extra: DirectoryToJoin, key?: string) =>
    api.post(ApiPaths.ADD_EXISTING_USER_TO_DIRECTORY, { ...extra, user: userId }, key),

  createFriendRequest: (request: object) => api.post<unknown>(ApiPaths.OUTGOING_FRIEND_REQUESTS, request),

  deleteFriendRequest: (friendRequestId: number) =>
    api.remove(route(ApiPaths.OUTGOING_FRIEND_REQUEST, { friendRequestId })),

  getIncomingFriendRequests: () => api.get<unknown>(ApiPaths.INCOMING_FRIEND_REQUESTS),

  getOutgoingFriendRequests: () => api.get<unknown>(ApiPaths.OUTGOING_FRIEND_REQUESTS),

  updateFriendRequest: (friendRequestId: number, changes: object) =>
    api.put<unknown>(route(ApiPaths.INCOMING_FRIEND_REQUEST, { friendRequestId }), changes),
};
