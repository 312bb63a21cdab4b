import { TextUtil } from '../../../utils';

export const getInviteTitle = (communityName: string, completion: number) => {
  const name = TextUtil.escapeMarkup(communityName);
  if (completion < 0.3) return `Let’s get ${name} going! Invite missing families now.`;
  if (completion < 0.45) return `${name} has almost 50% of its member families. Invite missing families now.`;

  return `${name} is almost complete. Invite missing families now.`;
};
