import { NewsletterContentType } from '../../../../constants';
import { ENewsletterEmailSourceType, type EmailData } from '../../../../types';

/** The body as HTML if there is one, else as PDF; the pages of the carousel are the body and all attachments. */
export const getEmailParts = ({ content }: EmailData) => {
  const ofType = (type: NewsletterContentType) =>
    (content ?? []).filter(({ contentType }) => contentType === type);
  const [body] = [
    ...ofType(NewsletterContentType.RAW_EMAIL_BODY),
    ...ofType(NewsletterContentType.EMAIL_BODY),
  ];
  const attachments = ofType(NewsletterContentType.ATTACHMENT);

  return { body, attachments, pages: body ? [body, ...attachments] : attachments };
};

export const getStatusText = ({ isPublished, isFullyReviewed }: EmailData) => {
  if (isPublished) return 'Published';

  return isFullyReviewed ? 'Not published' : 'Pending';
};

/** The drafts of a forwarded e-mail are reviewed one by one first; those of a member's post may go unseen. */
export const canPublish = ({ generatedDraftCount, unreviewedDraftCount, source }: EmailData) =>
  !generatedDraftCount || !unreviewedDraftCount || source === ENewsletterEmailSourceType.USER_POST;

export const getExtractedText = ({ generatedDraftCount: count }: EmailData) =>
  `${count ?? ''} FYI${count === 1 ? '' : 's'} extracted`.trim();
