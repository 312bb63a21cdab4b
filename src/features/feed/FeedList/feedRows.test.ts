/*
 * Checks how feed items turn into rows, and which row a date leads to. Items are built from
 * factories under a fixed clock, go through getFeedRows, and are compared as short texts or by
 * identity.
 */
import { assembleFeed, denormalizeAvailability, denormalizeFyi } from '../../../store/model';
import { makeAvailability, makeCommunityFyi } from '../../../store/testing/factories';
import { EFilterType } from '../../../types';
import { findRowOfDay, getFeedRows, type FeedRow } from './feedRows';

/**
 * Named apart because the tables below use the past filter as a value.
 */
const { ALL_PAST_ACTIVITY: PAST, EVENTS, FYIS } = EFilterType;

const fyi = (startDate: string, startTime?: string) =>
  denormalizeFyi(makeCommunityFyi({ startDate, startTime, title: startTime ?? startDate }), {}, {});

const feedOf = (...dates: string[]) => dates.map(date => fyi(date));

/**
 * An item without a day text shows as an empty string, so a repeated day would still be seen in
 * the result.
 */
const textsOf = (rows: FeedRow[]) => rows.map(row => (row.item ? (row.day ?? '') : row.label));

// Months count from 0 here, so today is 1 March 2026 and yesterday fell in February. Noon keeps
// the date clear of midnight.
beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 2, 1, 12) }));
afterEach(() => jest.useRealTimers());

it.each([
  [
    'no header for this month, and the year once',
    ['2026-03-04', '2026-04-01', '2027-01-05', '2027-03-02'],
    undefined,
    ['Wed 4', 'April', 'Wed 1', 'January 2027', 'Tue 5', 'March', 'Tue 2'],
  ],
  [
    'every header when yesterday was in the month before',
    ['2026-02-28', '2026-03-04'],
    undefined,
    ['February', 'Sat 28', 'March', 'Wed 4'],
  ],
  ['a header for this month of next year', ['2027-03-02'], undefined, ['March 2027', 'Tue 2']],
  [
    'the past backwards, with the year on its earliest month',
    ['2025-11-03', '2025-12-01', '2025-12-02', '2026-01-05'],
    PAST,
    ['January', 'Mon 5', 'December', 'Tue 2', 'Mon 1', 'November 2025', 'Mon 3'],
  ],
])('shows %s', (_, dates, filter, texts) => {
  expect(textsOf(getFeedRows(feedOf(...dates), filter))).toEqual(texts);
});

it('names a day on the first of its rows as they are shown', () => {
  const [early, late] = [fyi('2026-01-05', '09:00:00'), fyi('2026-01-05', '15:00:00')];

  // The first row is the header of January, which the past always shows.
  expect(getFeedRows([early, late], PAST).slice(1)).toMatchObject([
    { item: late, day: 'Mon 5' },
    { item: early, day: undefined },
  ]);
});

it('narrows the rows to one kind', () => {
  const [event, notice] = [denormalizeAvailability(makeAvailability(), {}, {}), fyi('2026-03-09')];
  // A month header would show up as undefined in this list. The filter -1 has no tool type of its
  // own, so both kinds stay.
  const itemsFor = (filter: number) =>
    getFeedRows(assembleFeed([event], [notice]), filter).map(row => row.item);

  expect([-1, EVENTS, FYIS].map(itemsFor)).toEqual([[event, notice], [event], [notice]]);
});

// For 2026-01-06 the next day shown is the 12th. Nothing follows 2026-02-01, so the first item is
// taken, Mon 5. In the past the rows run backwards, so 2026-01-01 falls back to Mon 12.
it.each([
  ['2026-01-12T18:00:00', undefined, 'Mon 12'],
  ['2026-01-06', undefined, 'Mon 12'],
  ['2026-02-01', undefined, 'Mon 5'],
  ['2026-01-11', PAST, 'Mon 5'],
  ['2026-01-01', PAST, 'Mon 12'],
])('jumps for %s, with the filter %s, to %s', (date, filter, day) => {
  const rows = getFeedRows(feedOf('2026-01-05', '2026-01-12'), filter);

  expect(rows[findRowOfDay(rows, date, filter === PAST)]).toMatchObject({ day });
});
