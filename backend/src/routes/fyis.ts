/*
 * Takes community FYIs over HTTP: creating, changing and deleting them, publishing or discarding
 * what came from an email, and importing a calendar. A handler validates the body, lets a world
 * function make the change, and puts the result of that function on request.news. The create and
 * change routes read one body through two schemas, one for the content and one for the
 * instructions around it. They answer with the item as the calling household sees it, while the
 * other routes answer with nothing.
 */
import type { FastifyInstance } from 'fastify';
import { object } from 'yup';

import { bodyOf, callerOf, idOf, nothing, queryOf } from '../api';
import { count, date, flag, orAbsent, text, time, type FieldsOf } from '../fields';
import type { CommunityFyiBody } from '../records';
import { importCalendar } from '../world/calendarImport';
import {
  discardDraft,
  discardEmail,
  draftPublishedBy,
  publishEmail,
  publishNewDraft,
  publishUpdateDraft,
} from '../world/emailReview';
import { changeFyi, createFyi, deleteFyi, fyiOf, heldCopy, requireWriter } from '../world/fyiWriting';
import { toolItem } from '../world/tools';
import type { World } from '../world/world';

/** What the backend alone decides. */
type OwnField =
  | 'id'
  | 'creator'
  | 'creatorFamilyMember'
  | 'reviewedBy'
  | 'isDraft'
  | 'isPublished'
  | 'sourceEmail'
  | 'dedupeKey'
  | 'dedupeScope'
  | 'parentGroupChat'
  | 'toolChat'
  | 'publishedVersion'
  | 'autoReviewReason'
  | 'sourceType'
  | 'recurrenceInfo'
  | 'updateDraftUnmergedDescription'
  | 'createdTs'
  | '_nsVersion';

/**
 * Nothing is required here, because a change may send just a few fields. The satisfies clause ties
 * the schema to CommunityFyiBody minus the backend's own fields and those that newFyiBody and
 * changeBody read from the same request.
 */
const contentBody = object({
  title: text.trim().min(1),
  descriptionV2: text,
  location: text,
  startDate: date.transform(orAbsent),
  startTime: time,
  endDate: date.nullable(),
  endTime: time,
  notificationsEnabled: flag,
} satisfies FieldsOf<
  Omit<CommunityFyiBody, OwnField | keyof typeof newFyiBody.fields | keyof typeof changeBody.fields>
>);

/**
 * A new FYI can't do without a title and a start date, so these two are tightened; the other rules
 * are inherited from contentBody.
 */
const newContentBody = contentBody.shape({
  title: text.trim().required(),
  startDate: date.required(),
});

/**
 * The pattern takes a daily or weekly rule with an interval from 1 to 99 and an end date, with
 * both dates at midnight UTC. INTERVAL=2 passes, while INTERVAL=0, INTERVAL=100 or a rule without
 * UNTIL is refused.
 */
const newFyiBody = object({
  directory: count.required(),
  draftVersion: count,
  // Only the rules that the app writes: with others the library may search for a date for ever.
  recurrenceStr: text.matches(
    /^DTSTART:\d{8}T000000Z\nRRULE:FREQ=(DAILY|WEEKLY);INTERVAL=[1-9]\d?;UNTIL=\d{8}T000000Z$/,
  ),
});

const changeBody = object({
  draftVersion: count,
  shouldUpdateRecurrentSeries: flag,
  isRejected: flag,
  skipPublish: flag,
});

const emailBody = object({ emailId: count.required(), deleteEmail: flag });

const importBody = object({
  directory: count.required(),
  calendarId: text.required(),
  notificationsEnabled: flag,
});

/** A field that was sent without a value changes nothing. */
const given = <T extends object>(fields: T) =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined)) as T;

export const fyiRoutes = (api: FastifyInstance, world: World) => {
  api.post('/corvane/community_fyis', async request => {
    const caller = callerOf(request);
    const { draftVersion, ...place } = bodyOf(newFyiBody, request);
    const fyi = { ...place, content: given(bodyOf(newContentBody, request)) };
    // Checked here just for an FYI written from scratch. With a draft the caller goes to
    // publishNewDraft instead, since a reviewer need not hold a copy in that directory.
    if (!draftVersion) requireWriter(world, caller.household, fyi.directory);
    const { copies, pushes, parentPost } = draftVersion
      ? publishNewDraft(world, caller, draftVersion, fyi)
      : createFyi(world, caller, fyi);
    request.news = pushes;

    // A reviewer may have published where she holds nothing.
    const id = heldCopy(world, caller.household, copies)?.id ?? draftVersion ?? 0;
    const answer = toolItem(world, caller.household, world.fyis, id);
    // The parent post is added only once the item is published; an answer that is still a draft
    // goes out without it.
    return answer.data.isDraft ? answer : { ...answer, parentPost };
  });

  api.patch('/corvane/community_fyis/:id', async request => {
    const caller = callerOf(request);
    const fyi = fyiOf(world, idOf(request));
    const { draftVersion, isRejected, skipPublish, shouldUpdateRecurrentSeries } = bodyOf(
      changeBody,
      request,
    );
    // Fields left out are dropped from content, so they can't overwrite stored values with
    // undefined. A null is kept, which lets endDate be cleared.
    const change = { content: given(bodyOf(contentBody, request)), withSeries: shouldUpdateRecurrentSeries };
    const answerWith = (id: number) => toolItem(world, caller.household, world.fyis, id);

    // A draft version takes precedence: isRejected and skipPublish have no effect when it is sent.
    // The answer shows the household's own copy if it holds one, and otherwise the draft.
    if (draftVersion) {
      request.news = publishUpdateDraft(world, caller, draftVersion, fyi, change);
      return answerWith(heldCopy(world, caller.household, [fyi])?.id ?? draftVersion);
    }
    // Whoever may not see it is refused before anything changes.
    const shown =
      heldCopy(world, caller.household, [fyi]) ?? draftPublishedBy(world, caller.household, fyi) ?? fyi;
    // The result is thrown away; the call is made for its refusal alone, so it has to stay ahead
    // of the change below.
    answerWith(shown.id);
    request.news = isRejected
      ? discardDraft(world, caller, fyi.id, skipPublish)
      : changeFyi(world, caller, fyi, change);
    // Looked up a second time because the first view was taken before the change.
    return answerWith(shown.id);
  });

  api.delete('/corvane/community_fyis/:id', async (request, reply) => {
    const caller = callerOf(request);
    // Fetching the item through the household's own view comes first, so deleteFyi works on the
    // FYI as this caller sees it.
    const { data: fyi } = toolItem(world, caller.household, world.fyis, idOf(request));
    // Query values are text, so just the exact word true deletes the whole series; "1" or "True"
    // deletes the single FYI.
    request.news = deleteFyi(world, caller, fyi, queryOf(request).delete_recurrent_series === 'true');
    return nothing(reply);
  });

  api.post('/corvane/community_fyis/publish_email', async (request, reply) => {
    request.news = publishEmail(world, callerOf(request), bodyOf(emailBody, request).emailId);
    return nothing(reply);
  });

  api.post('/corvane/community_fyis/batch_discard', async (request, reply) => {
    const { emailId, deleteEmail } = bodyOf(emailBody, request);
    request.news = discardEmail(world, callerOf(request), emailId, deleteEmail);
    return nothing(reply);
  });

  api.post('/corvane/directories/import_google_calendar_v2', async (request, reply) => {
    request.news = importCalendar(world, callerOf(request).household, bodyOf(importBody, request));
    return nothing(reply);
  });
};
