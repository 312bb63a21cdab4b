import type { Contact } from '../../types';
import { PhoneUtil, TextUtil } from '../../utils';

type PhoneEntry = { number: string; label?: string };
type FormattedEntry = PhoneEntry & { formattedPhoneNumber: string };

export type ContactScan = {
  contactsWithPhoneNumber: { contactIndex: number; phoneNumber: FormattedEntry }[];
  phoneNumbers: string[];
};

/** The caller keeps it between two scans. */
export type ContactScanCache = { hash: number | undefined; value: ContactScan };

const contactsPerFrame = 50;

/** In E.164. A number without a calling code is one of the first country in which it can be one. */
export const readPhoneNumber = (text: string, countryCodes: readonly string[]) =>
  countryCodes.reduce<string | undefined>(
    (number, countryCode) => number ?? PhoneUtil.toE164(text, countryCode),
    undefined,
  );

/** The usable numbers of one contact. */
export const getValidPhoneNumbers = <Entry extends PhoneEntry>(
  entries: readonly Entry[],
  taken: readonly PhoneEntry[],
  ownNumber: string | null | undefined,
  countryCodes: readonly string[],
): (Entry & { formattedPhoneNumber: string })[] =>
  entries.flatMap(entry => {
    const formattedPhoneNumber = readPhoneNumber(entry.number, countryCodes);
    const isUsable =
      formattedPhoneNumber &&
      formattedPhoneNumber !== ownNumber &&
      !taken.some(({ number }) => number === entry.number);

    return isUsable ? { ...entry, formattedPhoneNumber } : [];
  });

const nextFrame = () => new Promise(resolve => requestAnimationFrame(resolve));

/** Goes through a whole address book without holding up the screen: a number takes a phone long to parse. */
export const mapInFrames = async <Item, Result>(
  items: readonly Item[],
  map: (item: Item, index: number) => Result,
): Promise<Result[]> => {
  const results: Result[] = [];
  for (let start = 0; start < items.length; start += contactsPerFrame) {
    await nextFrame();
    const batch = items.slice(start, start + contactsPerFrame);
    results.push(...batch.map((item, position) => map(item, start + position)));
  }

  return results;
};

export const getContactsWithPhoneNumber = async (
  contacts: readonly Pick<Contact, 'phoneNumbers'>[],
  countryCode: string,
  cache?: ContactScanCache,
): Promise<[ContactScan, ContactScanCache]> => {
  const hash = TextUtil.hash(JSON.stringify(contacts));
  if (cache && cache.hash === hash) return [cache.value, cache];

  const entries = await mapInFrames(contacts, ({ phoneNumbers }, contactIndex) =>
    phoneNumbers.flatMap(entry => {
      const phone =
        TextUtil.formatPhoneE164(entry.number) ?? TextUtil.formatPhoneE164(entry.number, { countryCode });

      return phone ? [{ contactIndex, phoneNumber: { ...entry, formattedPhoneNumber: phone.number } }] : [];
    }),
  );
  const found = entries.flat();

  const value = {
    contactsWithPhoneNumber: found,
    phoneNumbers: found.map(({ phoneNumber }) => phoneNumber.formattedPhoneNumber),
  };

  return [value, { hash, value }];
};
