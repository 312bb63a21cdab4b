import { randomBytes } from 'node:crypto';

import { Refusal } from '../refusal';
import type { Household, Member, Session, World } from './world';

/** Texts are not really sent, so the code need not be a secret. */
const smsCode = '123456';

/** A number that takes no text messages. */
const refusedPhone = '+12003000011';

type Account = { household: Household; member: Member };

const accountOf = (world: World, phone: string): Account | undefined => {
  for (const household of world.households.values()) {
    const member = household.members.find(
      ({ approvedPhone, phoneHasAccountAccess }) => approvedPhone === phone && phoneHasAccountAccess,
    );
    if (member) return { household, member };
  }
  return undefined;
};

const requireKnown = (world: World, phone: string | null | undefined, isNewUser: boolean) => {
  if (!phone || !/^\+[1-9]\d{6,14}$/.test(phone)) throw new Refusal(400, 'Not a phone number.');
  if (phone === refusedPhone) {
    throw new Refusal(400, {
      detail: 'No text messages to this number.',
      userError: 'We can’t send a text message to this number. Please use your mobile number.',
    });
  }
  const account = accountOf(world, phone);
  if (!account && !isNewUser) throw new Refusal(403, 'This number is not on the list of approved numbers.');
  return { phone, account };
};

export const sendCode = (world: World, number: string | null | undefined, isNewUser: boolean): boolean => {
  const { phone, account } = requireKnown(world, number, isNewUser);
  world.texts.push({
    phone,
    text: `${smsCode} is your Tandrel code.`,
    code: smsCode,
    sentTs: world.clock.stamp(),
  });
  return account !== undefined;
};

export const signIn = (
  world: World,
  request: { phone?: string | null; verificationCode?: string | null; isNewUser: boolean },
  register: (phone: string) => Account,
): Session => {
  const { phone, account } = requireKnown(world, request.phone, request.isNewUser);
  if (request.verificationCode !== smsCode) throw new Refusal(401, 'Wrong code.');

  const { household, member } = account ?? register(phone);
  const session: Session = {
    token: randomBytes(20).toString('hex'),
    household: household.id,
    member: member.id,
    phone,
    metadata: {},
  };
  world.sessions.set(session.token, session);
  return session;
};

export const endSessions = (world: World, isOver: (session: Session) => boolean) => {
  for (const session of world.sessions.values()) if (isOver(session)) world.sessions.delete(session.token);
};
