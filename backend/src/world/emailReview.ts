/** A forwarded e-mail is a post of a review channel; the drafts that Quillet made of it name that channel. */
import { forbidden, invalid, notFound, refused } from '../refusal';
import {
  DefaultChatSubtype,
  EFYISourceType,
  EPostType,
  type CommunityFyi,
  type GroupChatPost,
} from '../records';
import { changeCalendarSetUp } from './calendarSetUp';
import { defaultChatOf, householdsIn, membershipIn, writePost, type Actor } from './chats';
import { communityOf, rootOf } from './directories';
import type { Push } from './events';
import {
  changeFyi,
  createFyi,
  fyiOf,
  fyisWhere,
  rewriteFyi,
  type FyiChange,
  type NewFyi,
} from './fyiWriting';
import { postChanged, quietNews } from './posts';
import type { Chat, Household, World } from './world';

type Email = { channel: Chat; post: GroupChatPost };

const alreadyReviewed = () => refused('Somebody has reviewed this already.');

const isOpen = ({ isPublished, isRejected }: CommunityFyi) => !isPublished && !isRejected;

const openDraftsOf = (world: World, { post }: Email) =>
  fyisWhere(world, fyi => !!fyi.isDraft && fyi.sourceEmail === post.email && isOpen(fyi));

const emailToReview = (world: World, { household }: Actor, id: number | null | undefined): Email => {
  for (const channel of world.chats.values()) {
    if (channel.defaultChatSubtype !== DefaultChatSubtype.NEWSLETTER_FYI) continue;
    const post = channel.posts.find(({ type, email }) => type === EPostType.EMAIL && email === id);
    if (!post) continue;
    membershipIn(channel, household);
    if (post.emailData?.isFullyReviewed) throw alreadyReviewed();
    return { channel, post };
  }
  throw notFound('e-mail');
};

const draftToReview = (world: World, actor: Actor, id: number) => {
  const draft = fyiOf(world, id);
  const channel = draft.isDraft && world.chats.get(draft.parentGroupChat ?? 0);
  if (!channel) throw invalid('This is no draft.');
  membershipIn(channel, actor.household);
  if (!isOpen(draft)) throw alreadyReviewed();
  return { draft, email: emailToReview(world, actor, draft.sourceEmail) };
};

/** Everybody in the community reads a published e-mail there. */
export const postToSummaries = (world: World, { channel, post }: Email, createdTs?: string): Push[] => {
  const chat = defaultChatOf(world, channel.directory ?? 0, DefaultChatSubtype.NEWSLETTER_SUMMARY);
  if (!chat) return [];
  const { type, fromUser, byAdmin, email, emailData } = post;
  const written = writePost(world, chat, { type, fromUser, byAdmin, email, emailData, createdTs });
  return [quietNews(chat, written)];
};

/** The set-up of a community's calendar waits for the review of its first e-mails. */
const noteReviewInCommunity = (world: World, { channel, post }: Email): Push[] => {
  const community = communityOf(world, channel.directory ?? 0);
  return (['firstNewsletterEmail', 'firstManualNewsletter'] as const).flatMap(field => {
    const id = community[field]?.id;
    if (!id || id !== post.email) return [];
    return changeCalendarSetUp(world, community, {
      [field]: { id, isProcessed: true, isFullyReviewed: true },
    });
  });
};

/** Follows every review: counts anew, and ends the e-mail's review with that of its last draft. */
const settle = (world: World, email: Email, shouldPublish = true): Push[] => {
  const { channel, post } = email;
  const unreviewedDraftCount = openDraftsOf(world, email).length;
  const isFullyReviewed = unreviewedDraftCount === 0;
  const isPublished = isFullyReviewed && shouldPublish;
  post.emailData = { ...post.emailData, unreviewedDraftCount, isFullyReviewed, isPublished };

  return [
    ...postChanged(world, channel, post),
    { to: householdsIn(channel), event: { actionType: 'fyi-updated' } },
    ...(isFullyReviewed ? noteReviewInCommunity(world, email) : []),
    ...(isPublished ? postToSummaries(world, email) : []),
  ];
};

const markPublished = (world: World, { household }: Actor, draft: CommunityFyi, copies: CommunityFyi[]) => {
  const live = copies.find(({ directory }) => directory === draft.directory) ?? copies[0];
  rewriteFyi(world, draft, { isPublished: true, publishedVersion: live?.id, reviewedBy: household.id });
};

/** With it, she may correct what she has published where she holds nothing. */
export const draftPublishedBy = (world: World, { id }: Household, live: CommunityFyi) =>
  fyisWhere(
    world,
    ({ isDraft, publishedVersion, reviewedBy }) =>
      !!isDraft && publishedVersion === live.id && reviewedBy === id,
  )[0];

const reject = (world: World, { household }: Actor, draft: CommunityFyi) =>
  rewriteFyi(world, draft, { isRejected: true, reviewedBy: household.id });

const publishAsNew = (world: World, actor: Actor, draft: CommunityFyi, fyi: NewFyi) => {
  const origin = { sourceType: EFYISourceType.FROM_DRAFT, reviewedBy: actor.household.id };
  const created = createFyi(world, actor, fyi, origin);
  markPublished(world, actor, draft, created.copies);
  return created;
};

const publishAsUpdate = (
  world: World,
  actor: Actor,
  draft: CommunityFyi,
  live: CommunityFyi,
  { content, withSeries }: FyiChange,
) => {
  const reviewed = { ...content, reviewedBy: actor.household.id };
  const pushes = changeFyi(world, actor, live, { content: reviewed, withSeries });
  const copies = fyisWhere(world, ({ dedupeKey }) => dedupeKey === live.dedupeKey);
  markPublished(world, actor, draft, copies);
  return pushes;
};

/** A reviewer may publish anywhere in the draft's school. */
const requireSchoolOf = (world: World, draft: CommunityFyi, directory: number) => {
  if (rootOf(world, directory) !== rootOf(world, draft.directory)) {
    throw forbidden('A draft is published in its own school.');
  }
};

export const publishNewDraft = (world: World, actor: Actor, id: number, fyi: NewFyi) => {
  const { draft, email } = draftToReview(world, actor, id);
  requireSchoolOf(world, draft, fyi.directory);
  const created = publishAsNew(world, actor, draft, fyi);
  return { ...created, pushes: [...created.pushes, ...settle(world, email)] };
};

export const publishUpdateDraft = (
  world: World,
  actor: Actor,
  id: number,
  live: CommunityFyi,
  change: FyiChange,
): Push[] => {
  const { draft, email } = draftToReview(world, actor, id);
  requireSchoolOf(world, draft, live.directory);
  return [...publishAsUpdate(world, actor, draft, live, change), ...settle(world, email)];
};

export const discardDraft = (world: World, actor: Actor, id: number, skipPublish = false): Push[] => {
  const { draft, email } = draftToReview(world, actor, id);
  reject(world, actor, draft);
  return settle(world, email, !skipPublish);
};

/** Its open drafts are published as Quillet wrote them. */
export const publishEmail = (world: World, actor: Actor, id: number): Push[] => {
  const email = emailToReview(world, actor, id);
  const pushes = openDraftsOf(world, email).flatMap(draft => {
    const { directory, title, descriptionV2, location, startDate, startTime, endDate, endTime } = draft;
    const content = { title, descriptionV2, location, startDate, startTime, endDate, endTime };
    const live = world.fyis.get(draft.publishedVersion ?? 0);
    return live
      ? publishAsUpdate(world, actor, draft, live, {
          // Somebody may have added the place that the e-mail didn't name.
          content: { ...content, location: location || live.location },
        })
      : publishAsNew(world, actor, draft, { directory, content }).pushes;
  });
  return [...pushes, ...settle(world, email)];
};

export const discardEmail = (world: World, actor: Actor, id: number, shouldDelete = false): Push[] => {
  const email = emailToReview(world, actor, id);
  const { channel, post } = email;
  for (const draft of openDraftsOf(world, email)) reject(world, actor, draft);
  if (shouldDelete) channel.posts = channel.posts.filter(other => other !== post);
  return settle(world, email, !shouldDelete);
};
