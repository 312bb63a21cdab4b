import { NewsletterContentType } from '../../../../constants';
import { ENewsletterEmailSourceType, type EmailData } from '../../../../types';
import { canPublish, getEmailParts, getExtractedText } from './emailParts';

const { ATTACHMENT, EMAIL_BODY, RAW_EMAIL_BODY } = NewsletterContentType;

it.each([
  [
    [ATTACHMENT, EMAIL_BODY, RAW_EMAIL_BODY],
    [2, 0],
  ],
  [
    [ATTACHMENT, EMAIL_BODY],
    [1, 0],
  ],
  [
    [ATTACHMENT, ATTACHMENT],
    [0, 1],
  ],
])('pages one body, then the attachments: %j', (types, ids) => {
  const content = types.map((contentType, id) => ({ id, contentType, fileUrl: '', fileType: '' }));

  expect(getEmailParts({ content }).pages.map(({ id }) => id)).toEqual(ids);
});

it.each<[EmailData, string, boolean]>([
  [{}, 'FYIs extracted', true],
  [{ generatedDraftCount: 1, unreviewedDraftCount: 1 }, '1 FYI extracted', false],
  [{ generatedDraftCount: 2, unreviewedDraftCount: 0 }, '2 FYIs extracted', true],
  [
    { generatedDraftCount: 2, unreviewedDraftCount: 2, source: ENewsletterEmailSourceType.USER_POST },
    '2 FYIs extracted',
    true,
  ],
])('counts the drafts of %j, and offers to publish unless they wait', (email, text, isOffered) => {
  expect([getExtractedText(email), canPublish(email)]).toEqual([text, isOffered]);
});
