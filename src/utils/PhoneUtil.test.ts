/*
 * Checks how phone numbers are read, validated and written, from bare calling codes to half-typed
 * input. Many cases pair a typed text with the country whose calling code stands beside the field,
 * since the same digits can be valid for one country and not for another.
 */
import { countries } from '../constants';
import { PhoneUtil } from './PhoneUtil';

// Several countries share +1, +44, +7 or +61, so one must be preferred; the unknown "+000" falls
// back to US.
it('takes a bare calling code for the main country that has it', () => {
  expect(['+1', '+44', '+7', '+61', '+000'].map(PhoneUtil.getCountryCode)).toEqual([
    'US',
    'GB',
    'RU',
    'AU',
    'US',
  ]);
  for (const { code, dial_code } of countries) expect(PhoneUtil.formattedCode(code)).toBe(`${dial_code} `);
});

it('reads typed numbers', () => {
  expect(PhoneUtil.parse('(212) 555-1234')).toEqual({ country: 'US', nationalNumber: '2125551234' });
  expect(PhoneUtil.formatIncomplete('21255512', 'US')).toBe('(212) 555-12');
  expect(PhoneUtil.parseWithoutCountryCode('+442071234567')).toEqual({
    formattedNumber: '20 7123 4567',
    formattedInternational: '+44 20 7123 4567',
    countryCode: 'GB',
  });
  expect(PhoneUtil.parseWithoutCountryCode('')).toMatchObject({
    formattedNumber: '',
    formattedInternational: '',
  });
  expect(() => PhoneUtil.parse('x')).toThrow();
});

it('accepts valid numbers and those of the sample communities', () => {
  // Only "+1200300" followed by exactly four digits passes: three digits, five digits or a missing
  // "+" fail.
  expect(
    ['+1200300123', '+12003001234', '+120030012345', '12003001234'].map(PhoneUtil.isTestPhoneNumber),
  ).toEqual([false, true, false, false]);
  expect(['+1 (200) 300-1234', '+1 212 555 1234', '(212) 555-1234', '+1 212'].map(PhoneUtil.isValid)).toEqual(
    [true, true, false, false],
  );
  expect([
    PhoneUtil.isValidPhoneNumber('2125551234'),
    PhoneUtil.isValidPhoneNumber('2125551234', 'FR'),
  ]).toEqual([true, false]);
});

// A typed "+" overrides the chosen country. The leading 0 is dropped for GB but kept for IT, where
// it belongs to the number. Invalid or unfinished input gives undefined.
it.each([
  ['(503) 555-0188', 'US', '+15035550188'],
  ['07400 123456', 'GB', '+447400123456'],
  ['+44 7400 123456', 'US', '+447400123456'],
  ['06 1234 5678', 'IT', '+390612345678'],
  ['(200) 300-0001', 'US', '+12003000001'],
  ['07400 123456', 'US', undefined],
  ['503 555', 'US', undefined],
])('reads "%s" typed beside the calling code of %s as %s', (typed, country, number) => {
  expect(PhoneUtil.toE164(typed, country)).toBe(number);
});

// JE shares +44 with GB, so the code is left out of the field; beside US the same number keeps it.
it.each([
  ['+1 503-555-0188', 'US', '(503) 555-0188'],
  ['+14165550188', 'CA', '(416) 555-0188'],
  ['+447712345678', 'JE', '7712 345678'],
  ['+447712345678', 'US', '+44 7712 345678'],
  ['+39 06 1234 5678', 'IT', '06 1234 5678'],
  ['+4477', 'US', '+44 77'],
  ['50355', 'US', '(503) 55'],
])('leaves of "%s" typed beside the calling code of %s "%s"', (typed, country, field) => {
  expect(PhoneUtil.readTyped(typed, '', country)).toBe(field);
});

// Only the first text gets the advice; one too short, one that already has "+" and one without
// digits get the given message back.
it('tells only those whose number may be whole how to write one of another country', () => {
  const faults = ['612 345 678', '20123', '+34612345', 'Anna'].map(typed =>
    PhoneUtil.explainFault('No', typed),
  );

  expect(faults).toEqual([expect.stringContaining('Begin with "+"'), 'No', 'No', 'No']);
});
