import { invalid } from '../refusal';
import type { Directory } from '../records';
import { communityFor, lineOf, membersOf, ownDirectory } from './directories';
import { ownRecordChanged, type Push } from './events';
import type { Community, Household, World } from './world';

/** Also the phone that acted: no answer holds all that may have changed. */
const tell = (household: Household): Push => ({ ...ownRecordChanged(household), exceptSender: false });

const areStepsCompleted = (community: Community, root: Community) => {
  const { firstNewsletterEmail: first, firstManualNewsletter: manual } = community;
  const link = root.directoryImportedGoogleCalendarPublicUrl || root.directoryImportedIcalUrl;
  const hasCalendar =
    (link && !root.isManuallyImportingCsvs) ||
    root.directoryImportedCsvFyis ||
    root.directoryImportSkipped ||
    manual?.isFullyReviewed;
  const hasFirstEmail = manual ? first?.isProcessed : first?.isFullyReviewed;

  return Boolean(hasCalendar && hasFirstEmail && community.hasSomeoneSetupAutoForwarding);
};

/**
 * The e-mails are a class's or team's, the imports its root's, and an import can so complete
 * the set-up of any community below. A completed one stays so.
 */
export const changeCalendarSetUp = (
  world: World,
  changed: Community,
  changes: Partial<Community>,
): Push[] => {
  Object.assign(changed, changes, { _nsVersion: world.versions.next() });

  for (const community of world.directories.values()) {
    const line = lineOf(world, community.id);
    if (line.includes(changed) && areStepsCompleted(community, line.at(-1)!)) {
      Object.assign(community, { isCalendarSetupComplete: true, _nsVersion: changed._nsVersion });
    }
  }

  return membersOf(world, changed.id).map(tell);
};

type Change = { directory: Directory; pushes: Push[] };

export const markCalendarSetUp = (
  world: World,
  household: Household,
  id: number,
  mark: 'hasStartedCalendarSetup' | 'hasFinishedCalendarSetup',
): Change => {
  const community = communityFor(world, household, id);
  const joined = household.joined.find(({ directory }) => directory === id);
  if (!joined) throw invalid('A grouping has no calendar to set up.');
  joined[mark] = true;
  community._nsVersion = world.versions.next();

  return { directory: ownDirectory(world, household, community), pushes: [tell(household)] };
};

export const skipImport = (world: World, household: Household, id: number): Change => {
  const root = communityFor(world, household, id);
  if (root.parentDir !== null) throw invalid('A calendar is imported for the whole school or club.');
  const pushes = changeCalendarSetUp(world, root, { directoryImportSkipped: true });

  return { directory: ownDirectory(world, household, root), pushes };
};
