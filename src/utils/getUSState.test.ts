import { getUSState } from './getUSState';

it.each([
  ['35004', 'AL'],
  ['02134', 'MA'],
  ['00501', 'NY'],
  ['00601', 'PR'],
  ['39850', 'GA'],
  ['39750', 'MS'],
  ['05501', 'MA'],
  ['05601', 'VT'],
  ['20598', 'VA'],
  ['20597', 'DC'],
  ['06390', 'NY'],
  ['73301', 'TX'],
  ['73250', undefined],
  ['83414', 'WY'],
  ['83415', 'ID'],
  ['12345-6789', 'NY'],
  ['ABCDE', undefined],
])('finds the state of %s: %s', (zip, postal) => {
  expect(getUSState(zip)?.postal).toBe(postal);
});

it('tells no code from a code of no state, of which there are four stretches', () => {
  expect([getUSState(''), getUSState('99999x')]).toEqual([undefined, { postal: 'AK', name: 'Alaska' }]);

  // Every range begins and ends with a block of a hundred codes.
  const isMissing = (zip: number) => zip >= 0 && getUSState(String(zip))?.name === undefined;
  const blocks = Array.from({ length: 1000 }, (_, block) => 100 * block);
  expect(blocks.filter(zip => isMissing(zip) && !isMissing(zip - 100))).toEqual([0, 9000, 73200, 88600]);
});
