import { settings } from '../config/settings';
import { loadLinkPreview, readLinkPreview } from './linkPreview';
import { UrlUtil } from './UrlUtil';

jest.mock('../platform/appInfo', () => ({ appInfo: { environment: 'development' } }));

const origin = settings.developmentBackend;

it.each([
  ['/v4/feed?directory_id=12&filter-id=2', { directoryId: '12', filterId: '2', path: 'feed' }],
  ['/v12/fyi-messaging?id=1&path=x&flag', { id: '1', path: 'fyi-messaging' }],
  ['/v4/feed?a=b%2520c&d=x==&e=100%25', { a: 'b c', d: 'x==', e: '100%', path: 'feed' }],
  ['/v4/a/b?c=%E0%A4%A', { c: '%E0%A4%A', path: 'a/b' }],
])('decodes the link %s', (link, expected) => {
  expect(UrlUtil.extractUrlArgs(origin + link)).toEqual(expected);
});

it.each([
  [`${origin}/v4/fyi-messaging?id=1`, true],
  [`${origin}/v4/feed`, false],
  [`${origin}fyi-messaging?id=1`, false],
  [`https://elsewhere.example/?to=${origin}/v4/fyi-messaging`, false],
  [`${origin}/v4/fyi-messaging?x=${settings.attributionDomains[0]}`, false],
])('opens %s inside the app: %s', (url, expected) => {
  expect(UrlUtil.isSupportedLocalLink(url)).toBe(expected);
});

it('hands only harmless kinds of links to the system', () => {
  const links = [
    'HTTPS://a.example',
    'mailto:a@b.example',
    'javascript:alert(1)',
    'file:///etc',
    'intent://x',
    'a b',
    'https://school.example\\@evil.example',
    'https:evil.example//school.example',
  ];

  expect(links.filter(UrlUtil.isOpenableLink)).toEqual(['HTTPS://a.example', 'mailto:a@b.example']);
});

it('finds the links of a text as they are written', () => {
  const text =
    'See https://a.example/b?c=d, www.oak.school or oak.org/pta, or mail me@school.org (mailto:me@school.org).';

  expect(UrlUtil.extractUrls(text)).toEqual(['https://a.example/b?c=d', 'www.oak.school', 'oak.org/pta']);
  expect(UrlUtil.extractUrls('Bring a snack.No nuts')).toEqual([]);
  expect(UrlUtil.extractUrls('👉🏽www.oak.org🎉 ❤️https://oak.org/pta⭐ or 1️⃣oak.org2️⃣!')).toEqual([
    'www.oak.org',
    'https://oak.org/pta',
    'oak.org',
  ]);
  expect(UrlUtil.extractUrls('"\u2068https://oak.org/pta\u2069"')).toEqual(['https://oak.org/pta']);
});

it.each([
  ['“a@oak.org”, ‘b@oak.org’—c@oak.org,d@oak.org', 'a@oak.org', 'b@oak.org', 'c@oak.org', 'd@oak.org'],
  ["*a@oak.org* Hi!b.c+d@oak.org o'e@oak.org", 'a@oak.org', 'b.c+d@oak.org', "o'e@oak.org"],
  ['o’brien@oak.org or né-e@oak.org'],
  ['-oak.org, *https://oak.org/a:b*, oak.org/pta: new', 'oak.org', 'https://oak.org/a:b', 'oak.org/pta'],
  ['~a@oak.org~ oak.org|elm.org oak.org/a|b=~', 'a@oak.org', 'oak.org', 'elm.org', 'oak.org/a|b=~'],
  ['请写信给a@oak.org或者b@oak.org, oak.org입니다', 'a@oak.org', 'b@oak.org', 'oak.org'],
  ['oak.org/学校, https://oak.org/menu.html에서', 'oak.org/学校', 'https://oak.org/menu.html'],
])('leaves out the marks and words around the addresses in %j', (text, ...links) => {
  expect(UrlUtil.findLinks(text).map(({ raw }) => raw)).toEqual(links);
});

it('tells where a link stands among marks that nobody sees', () => {
  const text = '\u2068\u200eSee \u2068o\ufe0fak.org\u2069, \u2068elm.org/\u200dpta\u2069';
  const links = UrlUtil.findLinks(text);

  expect(links.map(({ url }) => url)).toEqual(['http://oak.org', 'http://elm.org/\u200dpta']);
  expect(links.map(({ index, lastIndex }) => text.slice(index, lastIndex))).toEqual([
    'o\ufe0fak.org',
    'elm.org/\u200dpta',
  ]);
});

it.each([
  ['oak.example/menu', 'https://oak.example/menu'],
  ['httpbin.example', 'https://httpbin.example'],
  ['HTTPS://Oak.example/Menu', 'https://Oak.example/Menu'],
  ['http://oak.example', 'http://oak.example'],
])('completes the address %s', (typed, address) => {
  expect(UrlUtil.patchProtocol(typed)).toBe(address);
});

it('keeps the host in front, also among Hebrew words', () => {
  const [url, address] = ['http://1.2.3.4/a.example', '\u200e1.2.3.4/a.example'];

  expect(UrlUtil.clipUrl(url)).toBe(address);
  expect(UrlUtil.withShortAddress('1.2.3.4/a.example', url)).toBe(address);
  expect(UrlUtil.withShortAddress('Menu', url)).toBe(`Menu (${address})`);
});

it('clips what is longer than 30 characters', () => {
  const address = 'school.example/a-page-of-30-ch';

  expect(UrlUtil.clipUrl(`https://${address}`)).toBe(address);
  expect(UrlUtil.clipUrl(`https://${address}s`)).toBe('school.example/...');
});

describe('Google Calendar links', () => {
  const calendar = 'calendar.google.com/calendar';

  it.each([
    [`https://${calendar}/embed?src=a%40b.example&ctz=x`, 'a@b.example'],
    [
      `${calendar}?cid=${btoa('team@group.calendar.example').replace(/=+$/, '')}`,
      'team@group.calendar.example',
    ],
    [`HTTPS://${calendar}/u/0?cid=*`, undefined],
  ])('reads the id from %s', (url, id) => {
    expect(UrlUtil.isGCalUrl(url)).toBe(true);
    expect(UrlUtil.extractCalendarIdFromUrl(url)).toBe(id);
  });

  it.each([`https://${calendar}`, `https://x.example/${calendar}?src=a`, `https://${calendar}/u?x=1&src=a`])(
    'does not take %s for one',
    url => expect(UrlUtil.isGCalUrl(url)).toBe(false),
  );
});

describe('link previews', () => {
  it.each([
    [
      `<title>T</title><meta content="Fun &amp; games" property='og:description'><meta property="og:image" content="/a.png">`,
      { linkDescription: 'Fun & games', linkImage: 'https://a.example/a.png' },
    ],
    [
      `<title>\nAnn&#39;s &#x1F382;</title><img class=x src=b.png>`,
      { linkDescription: "Ann's 🎂", linkImage: 'https://a.example/p/b.png' },
    ],
    [
      `<meta name="description" content="Don&rsquo;t miss it: bake > buy"><img src="a.png">`,
      { linkDescription: 'Don’t miss it: bake > buy', linkImage: 'https://a.example/p/a.png' },
    ],
    ['nothing', { linkDescription: undefined, linkImage: undefined }],
  ])('reads %s', (page, expected) => {
    expect(readLinkPreview(page, 'https://a.example/p/')).toEqual(expected);
  });

  it('rejects when the page is missing', async () => {
    const fetching = jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response('', { status: 404 }));

    await expect(loadLinkPreview('https://a.example')).rejects.toThrow('404');
    fetching.mockRestore();
  });

  it('gives up on a page that breaks off', async () => {
    const timeout = new AbortController();
    const timing = jest.spyOn(AbortSignal, 'timeout').mockReturnValue(timeout.signal);
    const text = () => {
      setTimeout(() => timeout.abort());
      return new Promise<string>(() => {});
    };
    const fetching = jest
      .spyOn(globalThis, 'fetch')
      .mockResolvedValue(Object.assign(new Response(''), { text }));

    await expect(loadLinkPreview('https://a.example')).rejects.toThrow('too long');
    fetching.mockRestore();
    timing.mockRestore();
  });
});
