import { ObjectUtil } from './ObjectUtil';

type KeyRule = (key: string) => string;

/** The same few hundred field names arrive thousands of times in one answer. */
const remembering = (convert: KeyRule): KeyRule => {
  const known = new Map<string, string>();

  return key => {
    let converted = known.get(key);
    if (converted === undefined) {
      converted = convert(key);
      known.set(key, converted);
    }
    return converted;
  };
};

const snakeToCamelName = remembering(key =>
  key.replace(/(\w)_(\w)/g, (_, before: string, after: string) => before + after.toUpperCase()),
);
// Ids serve as keys too: they pass by the memory, which would grow with them.
const snakeToCamelKey: KeyRule = key => (key.includes('_') ? snakeToCamelName(key) : key);
const camelToSnakeKey: KeyRule = key => key.replace(/(\w)([A-Z])/g, '$1_$2').toLowerCase();
const kebabToCamelKey: KeyRule = key => key.replace(/-(\w)/g, (_, after: string) => after.toUpperCase());
const withoutLeadingUnderscore: KeyRule = key => key.replace(/^_/, '');

const convertKeys = (value: unknown, rule: KeyRule): unknown => {
  if (value === null || value === undefined) return null;
  if (typeof value !== 'object') return value;
  if (Array.isArray(value)) return value.map(item => convertKeys(item, rule));

  const converted: Record<string, unknown> = {};
  for (const [key, field] of Object.entries(value)) converted[rule(key)] = convertKeys(field, rule);
  return converted;
};

const deepCopy = (value: unknown): unknown => {
  if (Array.isArray(value)) return value.map(deepCopy);
  if (!ObjectUtil.isPlainObject(value)) return value;

  const copy: Record<string, unknown> = {};
  for (const [key, field] of Object.entries(value)) copy[key] = deepCopy(field);
  return copy;
};

/** The one place where field names change between the app's spelling and that of others. */
export const SerializeUtil = {
  snakeToCamel: <T>(value: unknown) => convertKeys(value, snakeToCamelKey) as T,
  camelToSnake: <T>(value: unknown) => convertKeys(value, camelToSnakeKey) as T,
  kebabToCamel: <T>(value: unknown) => convertKeys(value, kebabToCamelKey) as T,
  omitLeadingUnderscores: <T>(value: unknown) => convertKeys(value, withoutLeadingUnderscore) as T,

  /** For a request body. Absent fields go out as null; a date has no fields, so send it as text. */
  serialize: <T>(value: unknown) => convertKeys(value, camelToSnakeKey) as T,

  /** Reads a JSON text; a value that is already built is only copied. */
  deserialize: <T>(value: unknown) =>
    (typeof value === 'string' ? convertKeys(JSON.parse(value), snakeToCamelKey) : deepCopy(value)) as T,
};
