import { settings } from '../config/settings';
import { links } from '../platform/links';
import { makeStore } from '../store/testing/store';
import { LinkingService } from './LinkingService';
import { openLink } from './openLink';
import { SheetRegistry } from './SheetRegistry';

jest.mock('./LinkingService', () => ({ LinkingService: { openLocalLink: jest.fn(() => async () => {}) } }));
jest.mock('./SheetRegistry', () => ({ SheetRegistry: { show: jest.fn(async () => undefined) } }));

const fyi = `${settings.developmentBackend}/v4/fyi-messaging?id=3`;

it.each([
  ['its own page', fyi, { inside: [fyi], sheets: [], outside: [] }],
  ['other pages', 'https://a.example/b', { inside: [], sheets: [], outside: ['https://a.example/b'] }],
  ['an address', 'mailto:a@b.example?cc=c', { inside: [], sheets: ['a@b.example?cc=c'], outside: [] }],
  ['no program', 'javascript:alert(1)', { inside: [], sheets: [], outside: [] }],
])('opens %s', async (_, url, expected) => {
  jest.clearAllMocks();
  const openOutside = jest.spyOn(links, 'open').mockResolvedValue();
  openLink(url, makeStore().dispatch);
  await new Promise(setImmediate);

  expect({
    inside: jest.mocked(LinkingService.openLocalLink).mock.calls.map(([link]) => link),
    sheets: jest.mocked(SheetRegistry.show).mock.calls.map(([, payload]) => (payload as { to: string }).to),
    outside: openOutside.mock.calls.flat(),
  }).toEqual(expected);
});
