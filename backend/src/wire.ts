/**
 * The one place where field names change form: snake_case outside, camelCase
 * inside. Addresses of files and pages are kept without an origin, because a
 * browser and an emulator reach this server under different names.
 */
const toCamel = (key: string) =>
  key.replace(/(\w)_(\w)/g, (_, before: string, after: string) => before + after.toUpperCase());

const toSnake = (key: string) => key.replace(/(\w)([A-Z])/g, '$1_$2').toLowerCase();

const mapFields = (value: unknown, convert: (key: string, value: unknown) => [string, unknown]): unknown => {
  if (Array.isArray(value)) return value.map(entry => mapFields(entry, convert));
  if (value === null || typeof value !== 'object') return value;
  return Object.fromEntries(
    Object.entries(value).map(([key, entry]) => convert(key, mapFields(entry, convert))),
  );
};

export const fromWire = (value: unknown) => mapFields(value, (key, entry) => [toCamel(key), entry]);

export const toWire = (value: unknown, origin: string) =>
  mapFields(value, (key, entry) => [
    toSnake(key),
    typeof entry === 'string' && entry.startsWith('/') && /url$/i.test(key) ? origin + entry : entry,
  ]);
