import { settings } from '../config/settings';
import { keepInPlace, TextUtil, UrlUtil } from '.';

jest.mock('../platform/appInfo', () => ({ appInfo: { environment: 'development' } }));

const inAnchor = (words: string) => `<a href=https://a.example>${words}</a>`;

// Where the time grows with the square of the length, each takes many times as long.
it.each<[string, number, (text: string) => unknown]>([
  ['://a.b/', 10_000, UrlUtil.findLinks],
  ['<b>', 80_000, TextUtil.parseHtml],
  ['<bx>', 60_000, TextUtil.parseHtml],
  ['a.bc ', 40_000, words => TextUtil.toPlainText(inAnchor(words))],
  ['\n', 30_000, key => UrlUtil.extractUrlArgs(`${settings.developmentBackend}/v4/feed?${key}=1`)],
  ['\u2068', 50_000, keepInPlace],
  ['\u2068x', 50_000, keepInPlace],
])('reads a text of nothing but %j at once', (piece, times, read) => {
  const text = piece.repeat(times);
  const start = performance.now();
  read(text);

  expect(performance.now() - start).toBeLessThan(2000);
});
