import { historyTexts } from './historyTexts';

/**
 * Texts of the app that its backend can change without a new build. The app
 * brings a default for all but the chat introductions, a get-together's history
 * and the notification preferences.
 */
export const catalogue: Record<string, string> = {
  'post.group_chat.community.intro':
    'This is the place for everyone in <b>{directory}</b>: questions, lost mittens, plans for the weekend.',
  'post.group_chat.announcements.intro': 'News for everyone in <b>{directory}</b>.',
  'post.group_chat.buy_nothing.intro':
    'Give away what your family has outgrown, and ask for what it needs. Only within <b>{directory}</b>, and always for free.',
  ...historyTexts,
  'app.notification_preferences.weekly_email.title': 'Weekly email',
  'app.notification_preferences.weekly_email.desc': 'What is coming up in your communities, once a week',
  'app.notification_preferences.daily_activity.title': 'Daily activity',
  'app.notification_preferences.daily_activity.desc': 'A summary of what you missed during the day',
  'app.notification_preferences.upcoming_events.title': 'Upcoming events',
  'app.notification_preferences.upcoming_events.desc': 'Reminders a week and a day before an event',
  'app.onboarding.header': 'Sign up for Tandrel',
  'app.onboarding.phone_verify_a': 'Enter the verification code we sent via text',
};

/** English first. */
const translations: [english: string, spanish: string][] = [
  ['Does anyone have the snack list for this week?', '¿Alguien tiene la lista de meriendas de esta semana?'],
  [
    'It’s on the classroom door. We’re bringing apples.',
    'Está en la puerta del salón. Nosotros llevamos manzanas.',
  ],
  [
    'Did a blue water bottle end up in anyone’s backpack?',
    '¿Terminó una botella azul en la mochila de alguien?',
  ],
  ['Yes! We’ll bring it tomorrow morning.', '¡Sí! La llevamos mañana por la mañana.'],
  ['Is there school on Monday?', '¿Hay clases el lunes?'],
  ['No, it’s a teacher day. School is closed.', 'No, es día de capacitación. La escuela está cerrada.'],
  [
    'We have extra tomato seedlings if anyone wants some.',
    'Nos sobran plantitas de tomate, por si alguien quiere.',
  ],
];

/** A text that this small table lacks comes back as it was. */
export const translate = (text: string, target: string): string => {
  const pair = translations.find(both => both.includes(text));
  if (!pair) return text;
  return target === 'es' ? pair[1] : pair[0];
};
