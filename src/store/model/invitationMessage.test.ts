import { EDirectoryType } from '../../constants';
import { makeDirectory } from '../testing/factories';
import { getInviteTextContent, getInviteTextMessage } from './invitations';

it('calls a class below a club a club in the text message, and a school in the e-mail', () => {
  const root = makeDirectory({ id: 1, name: 'riverside', directoryType: EDirectoryType.TEAM });
  const group = makeDirectory({ id: 2, name: 'minnows', directoryType: EDirectoryType.PRESCHOOL });
  const message = getInviteTextMessage(group, root, false);

  expect(message).toMatch(/^Hey! Parents in "Minnows \(Riverside\)" are .*our club emails/s);
  expect(getInviteTextContent(group, root, false).body).toContain('our school emails');
  expect(getInviteTextMessage(group, root, true)).toBe(
    message.replace(
      'Want more',
      'I will send some screenshots of the app so you can check it out!\n\nWant more',
    ),
  );
});
