import { withoutPersonalData } from './withoutPersonalData';

it('keeps the ids of a link and of a notification, which are texts, and nothing else of them', () => {
  const path = 'corvane_auth/email_verification/verify_email';

  expect(
    withoutPersonalData({
      path,
      parsedArgs: { path, code: '123456', directoryId: '5', userId: 'ada@example.com' },
      action_type: 'group-chat-posted-message',
      action_user_id: '7',
    }),
  ).toEqual({
    path,
    parsedArgs: { path, directoryId: '5' },
    action_type: 'group-chat-posted-message',
    action_user_id: '7',
  });
});

it('ends at a record that contains itself', () => {
  const child: Record<string, unknown> = { id: 2, name: 'Sunflowers' };
  const school = { id: 1, children: [child] };
  child.parent = school;

  expect(withoutPersonalData({ school, again: school })).toEqual({
    school: { id: 1, children: [{ id: 2 }] },
    again: { id: 1, children: [{ id: 2 }] },
  });
});
