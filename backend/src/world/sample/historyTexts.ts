/** The app puts a subject of its own, also "You", in the place of the bold name. */
const answersBy = (name: string) => ({
  reacted_fingers_crossed: `<b>${name}</b> said yes`,
  reacted_fingers_crossed_with_vote: `<b>${name}</b> said yes and voted for a time`,
  reacted_wave: `<b>${name}</b> couldn’t make it`,
  reacted_wave_group: `<b>${name}</b> couldn’t make it`,
});

const reminder = 'We reminded <b>%(users_family)s</b> to let you know if they can join.';

const texts = {
  family: {
    created: '<b>%(instigator_family)s</b> invited you! Let them know if you can join on %(when)s',
    'created.instigator': 'Your invitation is out! Follow here who joins you on %(when)s',
    nagged_not_reacted: reminder,
    ...answersBy('%(actor_family)s'),
  },
  playdate: {
    created: 'You’re invited to a playdate with <b>%(instigator_child)s</b> on %(when)s',
    'created.instigator':
      'Your invitation is out! Follow here who joins <b>%(instigator_child)s</b> on %(when)s',
    nagged_not_reacted: reminder,
    ...answersBy('%(actor_child)s'),
  },
};

/** What the chat of a get-together says about its history. */
export const historyTexts = Object.fromEntries(
  Object.entries(texts).flatMap(([kind, byAction]) =>
    Object.entries(byAction).map(([action, text]) => [
      `app.availability_action_message.${kind}.${action}`,
      text,
    ]),
  ),
);
