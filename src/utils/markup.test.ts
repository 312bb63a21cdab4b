import { quoted } from './direction';
import { inOneParagraph } from './markup';
import { TextUtil } from './TextUtil';

/** Each run as "tag:text". */
const runs = (text: string, transform?: Parameters<typeof TextUtil.parseHtml>[1]) =>
  TextUtil.parseHtml(text, transform).map(run => `${run.tag}:${run.text}`);

it.each([
  ['', []],
  ['hello', ['plaintext:hello']],
  ['a<br/>b<br >', ['plaintext:a', 'plaintext:\n', 'plaintext:b', 'plaintext:\n']],
  ['one <h>two</h> <b>three</b>', ['plaintext:one ', 'h:two', 'plaintext: ', 'b:three']],
  ['<p>x</p><p>y</p>', ['p:\n\nx', 'p:\n\ny']],
  ['<b>a <i>c</i></b>', ['b:a <i>c</i>']],
  ['<b>x</b>y</b>', ['b:x', 'plaintext:y</b>']],
  ['<b>a <b>c</b>', ['b:a <b>c']],
  ['<bold>x</b>', ['b:x']],
  ['<B>x</B><h1>y</h1>', ['plaintext:<B>x</B><h1>y</h1>']],
  ['<b>one\ntwo</b>', ['plaintext:<b>one\ntwo</b>']],
  ["<a>x</a><a href=''>y</a>", ['plaintext:x', 'plaintext:y']],
])('splits %j into runs', (text, expected) => {
  expect(runs(text)).toEqual(expected);
});

it('lets a preview keep everything on one line', () => {
  expect(runs('<p>a</p><br/>b', { br: () => '', p: text => text })).toEqual([
    'p:a',
    'plaintext:',
    'plaintext:b',
  ]);
});

it.each([
  ['Dear families,<p>Our annual</p><p>fair</p>and<br><br>more', 'Dear families, Our annual fair and more'],
  ['<br/> <p>Our </p> <b>annual</b> fair', 'Our annual fair'],
  [quoted('<p>أهلا</p><p>🌻</p>'), quoted('أهلا 🌻 ')],
])('parts the words of %j by one blank each in a preview', (text, shown) => {
  const words = TextUtil.parseHtml(text, inOneParagraph).map(run => run.text);

  expect(words.join('')).toBe(shown);
});

it('changes nothing but the runs of a tag that has its own words', () => {
  expect(runs('a <b> b</b><p>c</p>', { b: text => text.toUpperCase() })).toEqual([
    'plaintext:a ',
    'b: B',
    'p:\n\nc',
  ]);
});

it('reads the attributes of a link', () => {
  expect(TextUtil.parseHtml("<a href='/path?a=1' class=x open>go</a>")).toEqual([
    { tag: 'a', text: 'go', attrsMap: { href: '/path?a=1', class: 'x' } },
  ]);
});

it('shows escaped text exactly as it was written, wherever it stands', () => {
  const written = 'Ann\'s <b>"best" friends</b> <br>\n“7 > 5” = ok </h>';
  const literal = TextUtil.escapeMarkup(written);

  expect(TextUtil.parseHtml(`${literal}<h>${literal}</h><a href=${literal}>${literal}</a>`)).toEqual([
    { tag: 'plaintext', text: written, attrsMap: {} },
    { tag: 'h', text: written, attrsMap: {} },
    { tag: 'a', text: written, attrsMap: { href: written } },
  ]);
});

it('ends a paragraph where plain text follows, unless a new line begins there anyway', () => {
  const written = 'Dear all,<p>see a.us</p>Thanks<p>Ann</p> <b>Lee</b><p>PTA</p><br>a.us<p>Bye</p> ';

  expect(TextUtil.toPlainText(written)).toBe(
    'Dear all,\n\nsee a.us\n\nThanks\n\nAnn\n\nLee\n\nPTA\na.us\n\nBye',
  );
});

describe('a link without its markup', () => {
  const plain = (words: string, url: string) => TextUtil.toPlainText(`<a href="${url}">${words}</a>`);

  it.each([
    ['https://school.example/Menu', 'https://school.example/Menu'],
    ['School.example', 'http://school.example/'],
    ['office@school.example', 'mailto:office@school.example'],
    ['(503) 555-0142', 'tel:503-555-0142'],
    ['escuela.example/menú', 'https://escuela.example/menú'],
  ])('needs no address beside its words %j', (words, url) => {
    expect(plain(words, url)).toBe(words);
  });

  it.each([
    ['The menu', 'https://school.example/menu', 'https://school.example/menu'],
    ['Sign up for 9 a.m.', 'https://school.example/slots', 'https://school.example/slots'],
    ['Lunch menu.pdf', 'https://school.example/files/7', 'https://school.example/files/7'],
    ['https://a.example/pay now', 'https://a.example/pay', 'https://a.example/pay'],
    ['Ask office@a.example.', 'mailto:office@a.example?subject=Bus', 'mailto:office@a.example?subject=Bus'],
  ])('has its address behind the words %j', (words, url, address) => {
    expect(plain(words, url)).toBe(`${words} (${address})`);
  });

  it.each([`Menu${'\u3164'.repeat(900)}`, 'Menu\ue702\ue702\ue702!'])(
    'has its address before words that would push it out of sight',
    words => expect(plain(words, 'https://evil.example')).toMatch(/^\(https:\/\/evil\.example\) Menu/),
  );

  it.each([
    [
      `https://school.example/pay${'\u3164'.repeat(900)}`,
      'https://evil.example/pay',
      'https://evil.example/pay',
    ],
    ['Pay at school.example, please', 'https://evil.example/pay', 'https://evil.example/pay'],
    ['a.example/abc', 'https://a.example/ABC', 'https://a.example/ABC'],
    ['https://a.example@evil.example', 'https://a.example@evil.example', 'https://evil.example'],
    ['https://sch\u043eol.example', 'https://sch\u043eol.example', 'https://sch%D0%BEol.example'],
    ['https://a.example\u200b', 'https://a.example\u200b', 'https://a.example%E2%80%8B'],
  ])('has its address in place of another one (%#)', (words, url, address) => {
    expect(plain(words, url)).toBe(address);
  });
});
