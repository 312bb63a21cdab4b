import { countries } from '../constants';
import { PhoneUtil } from './PhoneUtil';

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
