import { randomBytes } from 'node:crypto';

import { invalid, Refusal } from '../refusal';
import { householdChanged, type Push } from './events';
import type { Household, World } from './world';

export const sendVerificationMail = (world: World, household: Household, email: string) => {
  const code = randomBytes(12).toString('hex');
  world.mailCodes.set(code, { household: household.id, email });
  world.mails.push({
    to: email,
    subject: 'Please verify your e-mail address',
    text: 'Tap the link on your phone to verify this address for your family on Tandrel.',
    linkUrl: `/v4/corvane_auth/email_verification/verify_email?code=${code}`,
    sentTs: world.clock.stamp(),
  });
};

export const sendVerificationMailAgain = (world: World, household: Household, email: string) => {
  if (!household.members.some(member => member.profileEmail?.email === email)) {
    throw invalid('No adult of the family has this address.');
  }
  sendVerificationMail(world, household, email);
};

export const verifyEmail = (world: World, household: Household, code: string): Push[] => {
  const sent = world.mailCodes.get(code);
  const member =
    sent?.household === household.id &&
    household.members.find(({ profileEmail }) => profileEmail?.email === sent.email);
  if (!member || !member.profileEmail) {
    throw new Refusal(400, { message: 'This link is not valid any more. Please ask for a new one.' });
  }
  world.mailCodes.delete(code);
  member.profileEmail = { ...member.profileEmail, isVerified: true };
  member._nsVersion = world.versions.next();
  household._nsVersion = member._nsVersion;
  return householdChanged(world, household);
};
