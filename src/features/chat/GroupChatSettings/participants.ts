import { getSortedUsers, isNotOnboardedWhatsAppStyleLinkUser, type ResolvedChat } from '../../../store/model';
import { ObjectUtil } from '../../../utils';
import { getEvent } from './settingsRules';

/** The own family, then the others by name. Who followed an invite link and went no further is left out. */
export const getMemberIds = ({ memberships }: ResolvedChat, selfId: number): number[] => {
  const others = memberships
    .flatMap(({ user }) => user ?? [])
    .filter(user => user.id !== selfId && !isNotOnboardedWhatsAppStyleLinkUser(user))
    .sort(ObjectUtil.compare('familyName'));

  return [selfId, ...others.map(({ id }) => id)];
};

/** The chat of a get-together lists its host, then the invited families by their answers. */
export const getParticipantIds = (chat: ResolvedChat, selfId: number): number[] => {
  const event = getEvent(chat);

  return event
    ? [...new Set([event.user, ...getSortedUsers(event).map(({ id }) => id)])]
    : getMemberIds(chat, selfId);
};
