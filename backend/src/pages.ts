/** The help and store pages that the app links to. */
import type { FastifyInstance } from 'fastify';

import { settings } from '../../src/config/settings';
import { drawnPath } from './pictures/drawnPath';
import { notFound } from './refusal';
import { mediaAddress } from './world/files';

type Section = { id?: string; heading: string; paragraphs: string[] };
type Page = { title: string; lead: string; picture?: string; sections: Section[] };

const support = `<a href="mailto:${settings.supportEmail}">${settings.supportEmail}</a>`;

const help: Record<string, Page> = {
  'privacy-policy': {
    title: 'Terms and privacy',
    lead: 'Tandrel holds what your family shares with its communities, and nothing is sold.',
    sections: [
      {
        heading: 'What others see',
        paragraphs: [
          'Families in your communities see your family name, your pictures and the names of your members. Your phone number and e-mail address show on your profile only when you say so.',
          'Messages are seen by the members of the chat they are written in.',
        ],
      },
      {
        heading: 'What you can do',
        paragraphs: [
          'You can change or remove everything on your profile at any time. Deleting the account on the profile page removes your family from all communities and chats.',
          `Questions? Write to ${support}.`,
        ],
      },
    ],
  },
  faq: {
    title: 'Questions and answers',
    lead: 'Short answers to what families ask most.',
    sections: [
      {
        id: 'privacy',
        heading: 'Who can see my family?',
        paragraphs: [
          'Only families who belong to one of your communities. Staff of Tandrel see a community’s general location and what is written to them.',
        ],
      },
      {
        id: 'community-fyis',
        heading: 'What is a Community FYI?',
        paragraphs: [
          'A date that matters to everyone in a community: picture day, a closure, a deadline. Any member can add one, and it shows in the calendar of every family there.',
        ],
      },
      {
        id: 'quillet',
        heading: 'What does Quillet do?',
        paragraphs: [
          'Quillet reads the school and club e-mails that are forwarded to it and drafts FYIs from the dates it finds. A Quillet buddy, one of the parents, checks each draft before others see it.',
        ],
      },
      {
        id: 'import-calendar',
        heading: 'How do I bring in a calendar?',
        paragraphs: [
          'In the Google calendar’s settings, make the calendar public and copy its public address. Paste that address on the import page of the community.',
        ],
      },
    ],
  },
  'user-guide': {
    title: 'User guide',
    lead: 'Four places to know.',
    picture: mediaAddress(drawnPath.scene('picnic')),
    sections: [
      { heading: 'Directory', paragraphs: ['The families of your communities. Tap one to see its profile.'] },
      { heading: 'Feed', paragraphs: ['Get-togethers and dates of all your communities, by day.'] },
      {
        heading: 'Chats',
        paragraphs: ['Each community has its chat. You can start others with any families you like.'],
      },
      { heading: 'Profile', paragraphs: ['Your family as others see it, and your settings.'] },
    ],
  },
  'forward-emails': {
    title: 'Forward e-mails to Quillet',
    lead: 'Let the dates in school e-mails find their own way into the calendar.',
    sections: [
      {
        heading: 'How it works',
        paragraphs: [
          'Copy your community’s forwarding address in the app and add it to your contacts. Forward an e-mail to it by hand, or let your mail program do that with a filter for the school’s sender address.',
        ],
      },
    ],
  },
  'quillet-video': {
    title: 'Set up the smart calendar',
    lead: 'The steps of the set-up, one after the other.',
    sections: [
      {
        heading: 'Three steps',
        paragraphs: [
          '1. Find a second parent who helps to check the dates.',
          '2. Forward the first e-mail from the school or club.',
          '3. Check the drafts that Quillet made of it, and publish them.',
        ],
      },
    ],
  },
  'book-a-call': {
    title: 'Book a call with us',
    lead: 'Fifteen minutes, one to one, about your community’s calendar.',
    sections: [
      { heading: 'Pick a time', paragraphs: [`Write two or three times that suit you to ${support}.`] },
    ],
  },
  refer: {
    title: 'Recommend Tandrel',
    lead: 'Know a school or club that would enjoy it?',
    sections: [{ heading: 'Tell us', paragraphs: [`Write its name and town to ${support}.`] }],
  },
};

const store: Page = {
  title: 'Tandrel',
  lead: 'The app that holds a school community together.',
  sections: [
    {
      heading: 'Get the app',
      paragraphs: ['On a phone this address opens the store, where you can install or update Tandrel.'],
    },
  ],
};

export const render = ({ title, lead, picture, sections }: Page) => `<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<meta name="description" content="${lead}">
${picture ? `<meta property="og:image" content="${picture}">` : ''}
<title>${title}</title>
<style>
  body { margin: 0; background: #fdf4ea; color: #5f4d38; font: 17px/1.6 Nunito, ui-rounded, system-ui, sans-serif; }
  main { max-width: 36rem; margin: 0 auto; padding: 3rem 1.25rem 5rem; }
  h1 { margin: 0; color: #d67400; font-size: 2rem; line-height: 1.2; }
  header p { margin: .5rem 0 2rem; font-size: 1.15rem; }
  section { margin: 1rem 0; padding: 1.25rem 1.5rem; border: 1px solid #fee3c2; border-radius: 18px; background: #fff; }
  section:target { border-color: #f28300; }
  h2 { margin: 0 0 .25rem; font-size: 1.15rem; }
  section p { margin: .5rem 0 0; }
  a { color: #b85f00; }
</style>
</head>
<body><main>
<header><h1>${title}</h1><p>${lead}</p></header>
${sections
  .map(
    ({ id, heading, paragraphs }) =>
      `<section${id ? ` id="${id}"` : ''}><h2>${heading}</h2>${paragraphs.map(text => `<p>${text}</p>`).join('')}</section>`,
  )
  .join('\n')}
</main></body>
</html>`;

export const pageRoutes = (site: FastifyInstance) => {
  site.get<{ Params: { page: string } }>('/help/:page', async (request, reply) => {
    const { page } = request.params;
    if (!Object.hasOwn(help, page)) throw notFound('page');
    return reply.type('text/html').send(render(help[page]!));
  });
  site.get('/store/*', async (_, reply) => reply.type('text/html').send(render(store)));
};
