/*
 * Fills the Sunflowers' review channel with forwarded e-mails and the event drafts taken from
 * them. Each e-mail becomes a post, and each draft is stored as an FYI and then posted after it.
 * Some drafts copy a live FYI and point back to it, so the FYIs must be in the world before
 * addEmails runs. One e-mail is marked as published and is also passed on to the summaries.
 */
import {
  DefaultChatSubtype,
  EAutoReviewReason,
  EFYISourceType,
  ENewsletterEmailSourceType,
  EPostType,
  NewsletterContentType,
  type CommunityFyi,
} from '../../records';
import { defaultChatOf, writePost } from '../chats';
import { timeText } from '../clock';
import { postToSummaries } from '../emailReview';
import { fyisWhere, storeFyi } from '../fyiWriting';
import { staff } from '../staff';
import type { World } from '../world';
import { communityNamed } from './communities';
import { addSampleFile } from './sampleFile';
import { dateIn, daysAgo } from './times';

const { ATTACHMENT, EMAIL_BODY, RAW_EMAIL_BODY } = NewsletterContentType;

type SampleEmail = {
  subject: string;
  fromEmail: string;
  daysOld: number;
  /**
   * The file name is that of a sample file, and the last element is stored as the file type
   * exactly as written.
   */
  files?: [NewsletterContentType, name: string, fileType: string][];
  /**
   * Only title and date are required. Whatever else a draft sets wins over the defaults in
   * forward, because it is spread last.
   */
  drafts?: (Partial<CommunityFyi> & Pick<CommunityFyi, 'title' | 'startDate'>)[];
  isPublished?: boolean;
};

/** Quillet posts the e-mail, and after it each of its drafts. */
const forward = (world: World, email: SampleEmail) => {
  const { subject, fromEmail, daysOld, files = [], drafts = [], isPublished = false } = email;
  const directory = communityNamed(world, 'Sunflowers').id;
  // The chat exists because Sunflowers has hasNewsletter set; another community without it would
  // have no such channel.
  const channel = defaultChatOf(world, directory, DefaultChatSubtype.NEWSLETTER_FYI)!;
  // Drawn before the post is written, since the file folder, the posts and the drafts all refer to
  // the e-mail by this id.
  const id = world.nextId();
  const createdTs = daysAgo(world, daysOld);
  const byQuillet = { fromUser: staff.assistant, byAdmin: true, email: id };

  // Both counts come from the list of drafts. "The weeks ahead" has six and is published, so it
  // shows 6 generated and 0 unreviewed; "News from the Sunflowers" shows 2 and 2.
  const post = writePost(world, channel, {
    ...byQuillet,
    type: EPostType.EMAIL,
    createdTs,
    emailData: {
      subject,
      fromEmail,
      createdTs,
      content: files.map(([contentType, name, fileType]) => ({
        id: world.nextId(),
        contentType,
        fileType,
        fileUrl: addSampleFile(world, `emails/${id}`, name).url,
      })),
      generatedDraftCount: drafts.length,
      unreviewedDraftCount: isPublished ? 0 : drafts.length,
      source: ENewsletterEmailSourceType.EMAIL,
      isPublished,
      isFullyReviewed: isPublished,
    },
  });
  // Each draft is dated one second after the one before it: the first is 1 second younger than the
  // e-mail, the sixth 6 seconds. This keeps them behind the e-mail and in list order when sorted
  // by time.
  drafts.forEach((record, index) => {
    const draft = storeFyi(world, {
      directory,
      creator: staff.assistant,
      isDraft: true,
      sourceType: EFYISourceType.EMAIL,
      sourceEmail: id,
      parentGroupChat: channel.id,
      createdTs: timeText(Date.parse(createdTs) + 1000 * (index + 1)),
      ...record,
    });
    // Comes after storeFyi because the post needs the id and the time of the stored draft.
    writePost(world, channel, {
      ...byQuillet,
      type: EPostType.FYI,
      relatedTool: draft.id,
      toolMetadata: { description: draft.title },
      createdTs: draft.createdTs,
    });
  });
  if (isPublished) postToSummaries(world, { channel, post }, createdTs);
  return id;
};

/** What a draft repeats of the FYI that it names. */
const draftOf = (world: World, start: string) => {
  // Takes the first live FYI whose title starts this way, so "Nature week" is enough for the
  // longer title. If none matches, the destructuring below throws.
  const [live] = fyisWhere(world, ({ title, isDraft }) => !isDraft && !!title?.startsWith(start));
  const { id, title, descriptionV2, location, startDate, startTime, endDate, endTime } = live!;
  return { title, descriptionV2, location, startDate, startTime, endDate, endTime, publishedVersion: id };
};

const addReviewedEmail = (world: World) => {
  const { DUPE_OF_NEWER_DRAFT, DUPE_OF_OLDER_PUBLISHED, STALE_AT_EXTRACTION_TIME } = EAutoReviewReason;
  // Without a reason, as for "Staff lunch", the draft is rejected but carries no automatic
  // verdict.
  const rejected = (title: string, days: number, autoReviewReason?: EAutoReviewReason) => ({
    title,
    startDate: dateIn(world, days),
    isRejected: true,
    autoReviewReason,
  });

  // The first two drafts repeat live FYIs and keep a link to them through publishedVersion. "Kite
  // afternoon" is marked as published without such a link.
  const id = forward(world, {
    subject: 'The weeks ahead',
    fromEmail: 'office@maplewood.example',
    daysOld: 15,
    files: [[ATTACHMENT, 'planting-plan.pdf', 'application/pdf']],
    isPublished: true,
    drafts: [
      { ...draftOf(world, 'Nature week'), isPublished: true },
      { ...draftOf(world, 'Picture day'), isPublished: true, autoReviewReason: DUPE_OF_OLDER_PUBLISHED },
      { title: 'Kite afternoon', startDate: dateIn(world, 9), isPublished: true },
      rejected('Staff lunch', 5),
      rejected('Lost and found closes', -20, STALE_AT_EXTRACTION_TIME),
      rejected('Seed exchange', 12, DUPE_OF_NEWER_DRAFT),
    ],
  });
  // Can only be set now, as forward hands back the id of the e-mail.
  communityNamed(world, 'Sunflowers').firstNewsletterEmail = { id, isProcessed: true, isFullyReviewed: true };
};

/** The Sunflowers' review channel: one e-mail that is done with, and three that wait. */
export const addEmails = (world: World) => {
  addReviewedEmail(world);
  // Has neither files nor drafts, so its content is empty and both draft counts are 0.
  forward(world, { subject: 'Thank you, volunteers', fromEmail: 'pta@maplewood.example', daysOld: 6 });
  forward(world, {
    subject: 'A letter from the library',
    fromEmail: 'library@maplewood.example',
    daysOld: 5,
    files: [[EMAIL_BODY, 'library-letter.pdf', 'application/pdf']],
    drafts: [{ title: 'Storyteller visit', location: 'School library', startDate: dateIn(world, 14) }],
  });
  // The second draft proposes a change to a live FYI. It takes over date and publishedVersion from
  // "Early release", then overrides title, time and description: the live one starts at 12:30, the
  // draft at 11:45. The overrides must stay below the spread to have an effect.
  forward(world, {
    subject: 'News from the Sunflowers',
    fromEmail: 'ms.alder@maplewood.example',
    daysOld: 4,
    files: [
      [RAW_EMAIL_BODY, 'class-news.html', 'html'],
      [ATTACHMENT, 'beans-1.jpg', 'image/jpeg'],
      [ATTACHMENT, 'sunflower.jpg', 'image/jpeg'],
      [ATTACHMENT, 'rainbow.jpg', 'image/jpeg'],
      [ATTACHMENT, 'planting-plan.pdf', 'application/pdf'],
    ],
    drafts: [
      {
        title: 'Seed swap',
        descriptionV2: 'Bring what you have saved.',
        location: 'School garden',
        startDate: dateIn(world, 12),
      },
      {
        ...draftOf(world, 'Early release'),
        title: 'Early release for conferences',
        startTime: '11:45:00',
        descriptionV2: 'We close at 11:45 for the conferences. After-care is open as usual.',
        updateDraftUnmergedDescription: 'We close at 11:45 for the conferences.',
      },
    ],
  });
};
