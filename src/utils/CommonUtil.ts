export type Size = { width: number; height: number };

const isValidValue = <T>(value: T): value is NonNullable<T> => value !== null && value !== undefined;

/** Keeps every result for good, so it suits functions of few different arguments. */
const memoize = <Args extends unknown[], Result>(run: (...args: Args) => Result) => {
  const results = new Map<string, Result>();

  return (...args: Args): Result => {
    const key = args.join('-');
    if (!results.has(key)) results.set(key, run(...args));
    return results.get(key) as Result;
  };
};

/** The smallest size with the shape of the box that covers the given size. */
const sizeThatFills = (box: Size, size: Size): Size => {
  const ratio = box.height / box.width;
  return size.height / size.width < ratio
    ? { width: size.width, height: size.width * ratio }
    : { width: size.height / ratio, height: size.height };
};

export const CommonUtil = {
  generateKey: (prefix: string | number = '', suffix?: string | number) => `${prefix}_${suffix}`,
  /** For what is made on this device and has no id of the backend yet. */
  generateKeyFromDate: (text: string) => `${text}_${Date.now()}${Math.random().toString(16).slice(2)}`,
  generateRandomNumber: (digits: number) => Math.floor(Math.random() * 10 ** digits),
  isNotValidValue: (value: unknown): value is null | undefined => !isValidValue(value),
  isValidValue,
  memoize,
  sleep: (milliseconds: number) => new Promise<void>(resolve => setTimeout(resolve, milliseconds)),
  sizeThatFills,
};
