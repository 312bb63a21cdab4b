/** An FYI is stored once for each of its dates and each of its communities; a write reaches all that belong together. */
import { rrulestr } from 'rrule';

import { forbidden, invalid, notFound } from '../refusal';
import {
  DefaultChatSubtype,
  EDirectoryType,
  EFYISourceType,
  EPostType,
  type CommunityFyi,
  type FyiContent,
} from '../records';
import { announceTool, reviseAnnouncement } from './announcements';
import { chatEvent, defaultChatOf, writePost, type Actor } from './chats';
import { day, timeText } from './clock';
import { belongsTo, communityOf, joinedOrAdministered, lineOf } from './directories';
import type { Push } from './events';
import { quietNews } from './posts';
import type { Household, World } from './world';

const longestSeries = 90;

export const fyisWhere = (world: World, isWanted: (fyi: CommunityFyi) => boolean) =>
  [...world.fyis.values()].filter(isWanted);

export const fyiOf = (world: World, id: number): CommunityFyi => {
  const fyi = world.fyis.get(id);
  if (!fyi) throw notFound('FYI');
  return fyi;
};

export const requireWriter = (world: World, household: Household, directory: number) => {
  if (!joinedOrAdministered(world, household).has(communityOf(world, directory).id)) {
    throw forbidden('The family is not in this community.');
  }
};

export const storeFyi = (
  world: World,
  record: Partial<CommunityFyi> & Pick<CommunityFyi, 'directory' | 'startDate'>,
): CommunityFyi => {
  const id = world.nextId();
  const fyi = {
    id,
    descriptionV2: '',
    location: '',
    startTime: null,
    endDate: null,
    endTime: null,
    isDraft: false,
    isPublished: false,
    isRejected: false,
    dedupeKey: `fyi-${id}`,
    dedupeScope: record.directory,
    toolChat: null,
    parentGroupChat: null,
    notificationsEnabled: true,
    sourceType: EFYISourceType.USER_GENERATED,
    createdTs: record.createdTs ?? world.clock.stamp(),
    _nsVersion: world.versions.next(),
    ...record,
  };
  world.fyis.set(id, fyi);
  return fyi;
};

export const rewriteFyi = (world: World, { id }: CommunityFyi, changes: Partial<CommunityFyi>) => {
  const fyi = { ...fyiOf(world, id), ...changes, _nsVersion: world.versions.next() };
  world.fyis.set(id, fyi);
  return fyi;
};

/** Those that get a copy of what is addressed to the scope: itself, or all below a grouping. */
export const communitiesOfScope = (world: World, scope: number) =>
  communityOf(world, scope).isMacroDir
    ? [...world.directories.values()].filter(
        ({ id, isMacroDir, directoryType }) =>
          !isMacroDir &&
          directoryType !== EDirectoryType.ADMIN_ONLY &&
          lineOf(world, id).some(above => above.id === scope),
      )
    : [communityOf(world, scope)];

export const storeCopies = (
  world: World,
  scope: number,
  record: FyiContent & Partial<CommunityFyi>,
): CommunityFyi[] => {
  const dedupeKey = `fyi-${world.nextId()}`;
  return communitiesOfScope(world, scope).map(({ id }) =>
    storeFyi(world, { ...record, directory: id, dedupeScope: scope, dedupeKey }),
  );
};

/** That of one of its own communities if it can: an administrator sees the others too. */
export const heldCopy = (world: World, household: Household, copies: CommunityFyi[]) => {
  const firstIn = (communities: Set<number>) => copies.find(({ directory }) => communities.has(directory));
  return firstIn(belongsTo(world, household)) ?? firstIn(joinedOrAdministered(world, household));
};

/** Each household hears of a copy that it holds. The one that acted gets no alert. */
const tellHolders = (
  world: World,
  { household: author }: Actor,
  copies: CommunityFyi[],
  actionType: Push['event']['actionType'],
  alert?: Push['alert'],
): Push[] =>
  [...world.households.values()].flatMap(household => {
    const copy = heldCopy(world, household, copies);
    if (!copy) return [];
    return {
      to: [household.id],
      event: { actionType, actionFyiId: copy.id },
      alert: household === author ? undefined : alert,
    };
  });

const requireOrder = ({ startDate, startTime, endDate, endTime }: FyiContent) => {
  const lastDay = endDate ?? startDate;
  if (lastDay < startDate || (lastDay === startDate && startTime && endTime && endTime < startTime)) {
    throw invalid('An FYI cannot end before it starts.');
  }
};

/** The content on each date of the rule; every one lasts as long as the first. */
const repeat = (content: FyiContent, rule: string): FyiContent[] => {
  const dates = rrulestr(rule).all((_, index) => index <= longestSeries);
  if (dates.length === 0 || dates.length > longestSeries)
    throw invalid(`A series has 1 to ${longestSeries} dates.`);
  const days = content.endDate ? (Date.parse(content.endDate) - Date.parse(content.startDate)) / day : null;
  const dateText = (date: Date, later = 0) => timeText(date.getTime() + later * day).slice(0, 10);

  return dates.map(date => ({
    ...content,
    startDate: dateText(date),
    endDate: days === null ? null : dateText(date, days),
  }));
};

export type NewFyi = { directory: number; content: FyiContent; recurrenceStr?: string };

/** Answers with the copies of the first date. The right to write is the caller's to check. */
export const createFyi = (
  world: World,
  actor: Actor,
  { directory, content, recurrenceStr }: NewFyi,
  origin?: Pick<CommunityFyi, 'sourceType' | 'reviewedBy'>,
) => {
  const { household, member } = actor;
  const scope = communityOf(world, directory);
  if (communitiesOfScope(world, directory).length === 0) throw invalid('This grouping has no community.');
  requireOrder(content);
  const dates = recurrenceStr ? repeat(content, recurrenceStr) : [content];
  const chat = scope.isMacroDir ? undefined : defaultChatOf(world, directory, DefaultChatSubtype.COMMUNITY);
  const shared = {
    creator: household.id,
    creatorFamilyMember: member,
    parentGroupChat: chat?.id ?? null,
    recurrenceInfo: recurrenceStr ? `series-${world.nextId()}` : null,
    ...origin,
  };
  const [copies = []] = dates.map(date => storeCopies(world, directory, { ...date, ...shared }));

  const pushes = recurrenceStr
    ? tellHolders(world, actor, copies, 'fyi-recurrences-created')
    : tellHolders(world, actor, copies, 'fyi-created', {
        title: scope.name,
        body: `${household.familyName} added an FYI: ${content.title}`,
      });
  if (!chat) return { copies, pushes };

  const { parentPost, push } = announceTool(world, chat, actor, {
    type: EPostType.FYI,
    relatedTool: copies[0]!.id,
    toolMetadata: { description: content.title },
  });
  return { copies, pushes: [...pushes, push], parentPost };
};

const reachedBy = (world: World, fyi: CommunityFyi, withSeries: boolean | undefined) => {
  if (fyi.isDraft) throw invalid('A draft is published or discarded, not changed.');
  const key = withSeries && fyi.recurrenceInfo ? 'recurrenceInfo' : 'dedupeKey';
  return fyisWhere(world, other => other[key] === fyi[key]);
};

const historyParts = {
  TITLE: ['title'],
  DESC: ['descriptionV2'],
  TIMING: ['startDate', 'startTime', 'endDate', 'endTime'],
  LOCATION: ['location'],
} as const;

/** Such as "UPDATED_TITLE_AND_DESC"; none when nothing changed that families read. */
const nameOfChange = (before: CommunityFyi, after: CommunityFyi) => {
  // No end date and an end on the first day are the same thing.
  const [one, other] = [before, after].map(fyi => ({ ...fyi, endDate: fyi.endDate ?? fyi.startDate }));
  const parts = Object.entries(historyParts)
    .filter(([, fields]) => fields.some(field => one?.[field] !== other?.[field]))
    .map(([part]) => part);
  const name = `UPDATED_${parts.join('_AND_')}`;
  if (parts.length === 0) return undefined;
  return parts.length > 2 ? name.replace('TIMING', 'TIME') : name;
};

const writeChange = (world: World, actor: Actor, before: CommunityFyi, after: CommunityFyi): Push[] => {
  const chat = world.chats.get(after.toolChat ?? 0);
  const type = nameOfChange(before, after);
  if (!chat || !type) return [];
  chat.topic = after.title;
  const post = writePost(world, chat, {
    type: EPostType.FYI_ACTION,
    fromUser: actor.household.id,
    fromFamilyMember: actor.member,
    fyiAction: { type, actionUser: actor.household.id, actionFamilyMember: actor.member },
  });
  return [quietNews(chat, post)];
};

export type FyiChange = {
  content: Partial<FyiContent & Pick<CommunityFyi, 'reviewedBy'>>;
  withSeries?: boolean;
};

/** The members of a series keep their dates when they change together. */
export const changeFyi = (
  world: World,
  actor: Actor,
  fyi: CommunityFyi,
  { content, withSeries }: FyiChange,
): Push[] => {
  const { startDate, endDate, ...dateless } = content;
  const changes = withSeries && fyi.recurrenceInfo ? dateless : content;
  const reached = reachedBy(world, fyi, withSeries);
  for (const one of reached) requireOrder({ ...one, ...changes });

  const history = reached.flatMap(one => writeChange(world, actor, one, rewriteFyi(world, one, changes)));
  return [...tellHolders(world, actor, reachedBy(world, fyi, false), 'fyi-updated'), ...history];
};

/** Their chats go with them; the posts and drafts that named them stay, and name none. */
export const removeFyis = (world: World, fyis: CommunityFyi[]): Push[] => {
  const ids = new Set<unknown>(fyis.map(({ id }) => id));
  for (const draft of fyisWhere(world, ({ publishedVersion }) => ids.has(publishedVersion))) {
    rewriteFyi(world, draft, { publishedVersion: null });
  }
  // The lists must count as changed, too.
  world.versions.next();

  return fyis.flatMap(({ id, toolChat, parentGroupChat }) => {
    const chat = world.chats.get(toolChat ?? 0);
    world.fyis.delete(id);
    if (chat) world.chats.delete(chat.id);
    return [
      ...(chat ? [chatEvent('group-chat-deleted', chat)] : []),
      ...reviseAnnouncement(world, parentGroupChat, id, { relatedTool: null }),
    ];
  });
};

export const deleteFyi = (world: World, actor: Actor, fyi: CommunityFyi, withSeries: boolean): Push[] => [
  ...tellHolders(world, actor, reachedBy(world, fyi, false), 'fyi-deleted'),
  ...removeFyis(world, reachedBy(world, fyi, withSeries)),
];
