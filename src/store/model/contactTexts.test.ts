import { formatAddress, formatPhone } from './contactTexts';

const street = { streetAddress: '410 Maple Street', city: 'Portland' };

it.each([
  [{ ...street, zip: '97214' }, '410 Maple Street\nPortland, OR 97214'],
  [{ ...street, zip: 'N1 9GU' }, '410 Maple Street\nPortland, N1 9GU'],
  [{ ...street, approximateAddress: 'By the library' }, 'By the library'],
])('writes the address %j', (address, text) => expect(formatAddress(address)).toBe(text));

it.each([
  ['+15035550142', '+1 (503) 555-0142'],
  ['ext. 12', 'ext. 12'],
])('writes the number %s', (phone, text) => expect(formatPhone(phone)).toBe(text));
