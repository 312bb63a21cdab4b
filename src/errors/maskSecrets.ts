const keys = 'access_?token|fcm_?token|verification_?code|token|code';

/**
 * A key, with or without the quote after it in any depth of escaping, then its value: a text in
 * quotes (possibly cut off), a list, a record, or everything up to the next separator.
 */
const secret = new RegExp(
  `((?<![A-Za-z0-9_])(?:${keys})(?:\\\\*["'])?\\s*[:=]\\s*)` +
    `(?:(\\\\*["'])(?:(?!\\2)(?:\\\\[^]|[^\\\\]))*(?:\\2|\\\\?$)|\\[[^\\]]*\\]?|\\{[^}]*\\}?|[^\\s,;&"'<>\\]}]+)`,
  'gi',
);

/**
 * Blanks the values of sign-in codes and tokens in a request or answer text, in
 * either spelling of their keys. Such a text may be anything, a gateway's page or
 * half an answer included, so it is searched rather than parsed.
 */
export const maskSecrets = (text: string): string =>
  text.replace(
    secret,
    (_match, key: string, quote: string | undefined) => `${key}${quote ?? '"'}***${quote ?? '"'}`,
  );
