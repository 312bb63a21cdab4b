type Field = string | number | boolean | null | undefined;

/** Also true for records that another JavaScript realm has made. */
const isPlainObject = (value: unknown): value is Record<string, unknown> => {
  if (typeof value !== 'object' || value === null) return false;
  const prototype: unknown = Object.getPrototypeOf(value);
  return prototype === null || Object.getPrototypeOf(prototype) === null;
};

const isEmpty = (value: unknown): boolean =>
  value === undefined ||
  value === null ||
  value === '' ||
  ((Array.isArray(value) || isPlainObject(value)) && Object.values(value).every(isEmpty));

const isEqual = (first: unknown, second: unknown): boolean => {
  if (Object.is(first, second)) return true;
  if (Array.isArray(first) && Array.isArray(second)) {
    return first.length === second.length && first.every((item, index) => isEqual(item, second[index]));
  }
  if (!isPlainObject(first) || !isPlainObject(second)) return false;

  const keys = Object.keys(first);
  return (
    keys.length === Object.keys(second).length &&
    keys.every(key => Object.hasOwn(second, key) && isEqual(first[key], second[key]))
  );
};

let collator: Intl.Collator | undefined;

const startsWithDigit = (text: string) => text >= '0' && text < ':';

const compareTexts = (first: string, second: string) => {
  if (first === second) return 0;
  // Timestamps, by far the most of what is sorted, need no collation, which is slow on phones.
  if (startsWithDigit(first) && startsWithDigit(second)) return first < second ? -1 : 1;
  collator ??= new Intl.Collator();
  return collator.compare(first, second);
};

const isMissing = (field: Field) => field === null || field === undefined;

const compareFields = (first: Field, second: Field, direction: 1 | -1) => {
  // A flag that was never set reads as false.
  if (typeof first === 'boolean' || typeof second === 'boolean') {
    return direction * (Number(Boolean(first)) - Number(Boolean(second)));
  }
  // Whatever the direction, what is unknown comes last.
  if (isMissing(first) || isMissing(second)) return Number(isMissing(first)) - Number(isMissing(second));
  if (typeof first === 'number' && typeof second === 'number') return direction * (first - second);
  return direction * compareTexts(String(first), String(second));
};

const read = (record: unknown, path: string[]) =>
  path.reduce<unknown>(
    (value, name) => (value as Record<string, unknown> | null | undefined)?.[name],
    record,
  );

/**
 * A comparator for `sort`. A key may name a nested field ("user.familyName");
 * "-" before it puts the greatest first. Each further key decides the ties of
 * those before it.
 */
const compare = <T>(keys: string | string[]) => {
  const criteria = [keys].flat().map(key => ({
    direction: key.startsWith('-') ? (-1 as const) : (1 as const),
    path: key.replace(/^-/, '').split('.'),
  }));

  return (first: T, second: T): number => {
    for (const { direction, path } of criteria) {
      const order = compareFields(read(first, path) as Field, read(second, path) as Field, direction);
      if (order !== 0) return order;
    }
    return 0;
  };
};

export const ObjectUtil = {
  compare,
  /** Nothing, or made of nothing but that. */
  isEmpty,
  isEqual,
  isPlainObject,
  /** Whether the value is a record that holds anything. */
  validObject: (value: unknown) => isPlainObject(value) && Object.keys(value).length > 0,
};
