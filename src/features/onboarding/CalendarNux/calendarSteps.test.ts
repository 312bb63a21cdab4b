import { EDirectoryType } from '../../../constants';
import { makeDirectory } from '../../../store/testing/factories';
import type { Directory } from '../../../types';
import { getChecklist, getStepLook } from './calendarSteps';

const actions = {
  openReviewChat: () => 'chat',
  openBookingPage: () => 'booking',
  skip: () => 'skip',
  finish: () => 'finish',
};

const arrived = { id: 1 };
const processed = { id: 1, isProcessed: true };
const reviewed = { ...processed, isFullyReviewed: true };
const imported = { directoryImportedIcalUrl: 'link' };
const done = 'School calendar imported (check)';

it.each<[string, community: Partial<Directory>, root: Partial<Directory>, rows: string[], buttons: string]>([
  ['nothing yet', {}, {}, ['Waiting on school calendar...'], 'Share calendar... > chat, skippable'],
  [
    'spreadsheets on their way, whatever the link',
    { directoryType: EDirectoryType.TEAM },
    { ...imported, isManuallyImportingCsvs: true },
    ['Importing club calendar... (chat)'],
    'Meanwhile, schedule 1:1... > booking',
  ],
  [
    'a calendar sent in by hand',
    { firstManualNewsletter: arrived },
    {},
    ['Extracting dates... (chat)'],
    'Meanwhile, schedule 1:1... > booking',
  ],
  [
    'its dates extracted',
    { firstManualNewsletter: processed },
    {},
    ['Waiting on your review...'],
    'Review extracted dates... > chat',
  ],
  [
    'a skipped import',
    {},
    { directoryImportSkipped: true },
    ['Calendar setup skipped (bar)', 'Waiting on first email...'],
    'See instructions from Quillet > chat',
  ],
  [
    'a first e-mail',
    { firstNewsletterEmail: arrived },
    { isManuallyImportingCsvs: true, directoryImportedCsvFyis: true },
    [done, 'Pulling dates from email...'],
    'Open chat with Quillet > chat',
  ],
  [
    'a processed one',
    { firstNewsletterEmail: processed },
    imported,
    [done, 'Waiting on your review...'],
    'Review extracted dates... > chat',
  ],
  [
    'a processed one after a calendar sent in by hand',
    { firstManualNewsletter: reviewed, firstNewsletterEmail: processed },
    {},
    [done, 'First email processed', 'Waiting on email auto-forwarding...'],
    'See instructions from Quillet... > chat',
  ],
  [
    'all steps',
    { firstNewsletterEmail: reviewed, hasSomeoneSetupAutoForwarding: true },
    imported,
    [done, 'First email processed (check)', 'Auto-forwarding setup (check)'],
    'Got it! > finish',
  ],
])('shows %s', (_, community, root, texts, buttons) => {
  const { rows, current } = getChecklist(makeDirectory(community), makeDirectory(root), actions);
  const { actionButtonLabel, handleActionButtonPressed, skippable } = current;

  expect(rows.map(row => getStepLook(row).text + (row.rowIcon ? ` (${row.rowIcon})` : ''))).toEqual(texts);
  expect(`${actionButtonLabel} > ${handleActionButtonPressed()}${skippable ? ', skippable' : ''}`).toBe(
    buttons,
  );
});
