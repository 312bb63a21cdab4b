import { ObjectUtil } from './ObjectUtil';

type KeyRule = (key: string) => string;

/** The same few hundred field names arrive thousands of times in one answer. */
const camelNames = new Map<string, string>();

const snakeToCamelKey: KeyRule = key => {
  const known = camelNames.get(key);
  if (known !== undefined) return known;

  const name = key.replace(/(\w)_(\w)/g, (_, before: string, after: string) => before + after.toUpperCase());
  // Ids serve as keys too, and the memory would grow with them.
  if (Number.isNaN(Number(key))) camelNames.set(key, name);
  return name;
};
const camelToSnakeKey: KeyRule = key => key.replace(/(\w)([A-Z])/g, '$1_$2').toLowerCase();
const kebabToCamelKey: KeyRule = key => key.replace(/-(\w)/g, (_, after: string) => after.toUpperCase());
const withoutLeadingUnderscore: KeyRule = key => key.replace(/^_/, '');

/** Sees each field that holds a record or a list, once that is converted, and gives what the field is to hold. */
type Revise = (value: object, name: string) => unknown;

const convertKeys = (value: unknown, rule: KeyRule, revise?: Revise): unknown => {
  if (typeof value !== 'object' || value === null) return value ?? null;
  if (Array.isArray(value)) return value.map(item => convertKeys(item, rule, revise));

  // A refresh has a hundred thousand fields: `Object.entries`, with a list for each, takes twice as long.
  const converted: Record<string, unknown> = {};
  for (const key in value) {
    const name = rule(key);
    const field = convertKeys(value[key as keyof object], rule, revise);
    converted[name] = revise && typeof field === 'object' && field ? revise(field, name) : field;
  }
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
  deserialize: <T>(value: unknown, revise?: Revise) =>
    (typeof value === 'string'
      ? convertKeys(JSON.parse(value), snakeToCamelKey, revise)
      : deepCopy(value)) as T,
};
