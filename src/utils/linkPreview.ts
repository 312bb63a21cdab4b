const TIMEOUT_MS = 10_000;

const entities: Readonly<Record<string, string>> = {
  amp: '&',
  lt: '<',
  gt: '>',
  quot: '"',
  apos: "'",
  nbsp: ' ',
};

const codePoint = (digits: string, radix: number) => {
  const code = parseInt(digits, radix);
  return code <= 0x10ffff ? String.fromCodePoint(code) : '';
};

const decodeEntities = (text: string) =>
  text.replace(/&(?:#x([\da-f]+)|#(\d+)|(\w+));/gi, (whole, hex?: string, decimal?: string, name = '') => {
    if (hex) return codePoint(hex, 16);
    if (decimal) return codePoint(decimal, 10);
    return entities[name.toLowerCase()] ?? whole;
  });

const attribute = (tag: string, name: string) => {
  const [, , quoted, bare] =
    new RegExp(`\\s${name}\\s*=\\s*(?:(["'])(.*?)\\1|([^\\s"'>]+))`, 'is').exec(tag) ?? [];
  return decodeEntities(quoted ?? bare ?? '').trim();
};

/** The content of the first of the named properties that the page states. */
const metaContent = (page: string, properties: string[]) => {
  const tags = page.match(/<meta\s[^>]*>/gi) ?? [];
  for (const property of properties) {
    const tag = tags.find(candidate =>
      [attribute(candidate, 'property'), attribute(candidate, 'name')].includes(property),
    );
    const content = tag && attribute(tag, 'content');
    if (content) return content;
  }
  return undefined;
};

type LinkPreview = { linkDescription?: string; linkImage?: string };

export const readLinkPreview = (page: string, address: string): LinkPreview => {
  const [, title = ''] = /<title[^>]*>(.*?)<\/title>/is.exec(page) ?? [];
  const image =
    metaContent(page, ['og:image', 'twitter:image']) ??
    attribute(/<img\s[^>]*>/i.exec(page)?.[0] ?? '', 'src');

  return {
    linkDescription:
      metaContent(page, ['og:description', 'description', 'twitter:description']) ??
      metaContent(page, ['og:title']) ??
      (decodeEntities(title).trim() || undefined),
    linkImage: image && URL.canParse(image, address) ? new URL(image, address).href : undefined,
  };
};

/** Rejects when the page cannot be read. A browser reads only pages that allow it. */
export const loadLinkPreview = async (url: string): Promise<LinkPreview> => {
  const response = await fetch(url, { signal: AbortSignal.timeout(TIMEOUT_MS) });
  if (!response.ok) throw new Error(`The page answered ${response.status}`);
  return readLinkPreview(await response.text(), response.url || url);
};
