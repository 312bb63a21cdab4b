import { Parser } from 'htmlparser2';

const TIMEOUT_MS = 10_000;

type LinkPreview = { linkDescription?: string; linkImage?: string };

export const readLinkPreview = (page: string, address: string): LinkPreview => {
  const stated = new Map<string, string>();
  /** The first of several counts, and none that is blank. */
  const note = (property: string | undefined, text: string | undefined) => {
    const content = text?.trim();
    if (property && content && !stated.has(property)) stated.set(property, content);
  };
  let title: string | undefined;

  new Parser({
    onopentag: (tag, { property, name, content, src }) => {
      if (tag === 'title') title = '';
      if (tag === 'img') note('first picture', src);
      if (tag !== 'meta') return;
      note(property, content);
      note(name, content);
    },
    ontext: text => {
      if (title !== undefined) title += text;
    },
    onclosetag: tag => {
      if (tag !== 'title') return;
      note('title', title);
      title = undefined;
    },
  }).end(page);

  const firstOf = (...properties: string[]) =>
    properties.map(property => stated.get(property)).find(content => content);
  const image = firstOf('og:image', 'twitter:image', 'first picture');

  return {
    linkDescription: firstOf('og:description', 'description', 'twitter:description', 'og:title', 'title'),
    linkImage: image && URL.canParse(image, address) ? new URL(image, address).href : undefined,
  };
};

/** Rejects when the page cannot be read. A browser reads only pages that allow it. */
export const loadLinkPreview = async (url: string): Promise<LinkPreview> => {
  const signal = AbortSignal.timeout(TIMEOUT_MS);
  const response = await fetch(url, { signal });
  if (!response.ok) throw new Error(`The page answered ${response.status}`);
  // On an iPhone, the text of a page that breaks off neither comes nor fails.
  const timeout = new Promise<never>((_, reject) => {
    signal.addEventListener('abort', () => reject(new Error('The page took too long')));
  });
  return readLinkPreview(await Promise.race([response.text(), timeout]), response.url || url);
};
