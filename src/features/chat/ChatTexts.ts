import { Sketch, sketchesBy, Toast } from '../../utils';

/** A text that has left the field of its chat. */
export type SentText = {
  /** Of its own, so that the same words can be posted twice. It holds the key of the request. */
  sketch: Sketch;
  text: string;
  sentAt: string;
  /** The newest post that the chat had by then. */
  newestPost: number;
  /** It could not be sent, and is to come back. */
  isUnsent?: boolean;
  hasComeBack?: boolean;
};

/** What stands in the field. */
type Draft = {
  text: string;
  /** Counts the changes that nobody typed. */
  version: number;
  /** The text that has come back into it. */
  returned?: SentText;
};

type Sent = readonly SentText[];

const emptyDraft: Draft = { text: '', version: 0 };
const noTexts: Sent = [];

const draftSketch = sketchesBy<[chat: string], Draft>({ isBlank: ({ text }) => !text });
const sentSketch = sketchesBy<[chat: string], Sent>();

const draftIn = (chat: string) => draftSketch(chat).read() ?? emptyDraft;
const textsSentIn = (chat: string) => sentSketch(chat).read() ?? noTexts;

/** Changes the text otherwise than by typing. */
const replaceText = (chat: string, text: string, returned?: SentText) =>
  draftSketch(chat).write({ text, version: draftIn(chat).version + 1, returned });

const changeSent = (chat: string, change: (texts: Sent) => Sent) => {
  sentSketch(chat).write(change(textsSentIn(chat)));
  Toast.dropSeen();
};

/** The texts that a parent writes in a chat, by its key. */
export const ChatTexts = {
  emptyDraft,
  draftSketch,
  sentSketch,

  type: (chat: string, text: string): void => {
    const { version, returned } = draftIn(chat);
    // An emptied field begins another text.
    if (returned && !text) returned.sketch.end();
    draftSketch(chat).write({ text, version, returned: text ? returned : undefined });
  },

  clear: (chat: string): void => replaceText(chat, ''),

  /** What had come back into the field remains the same text, and the first. */
  addSent: (chat: string, text: string, newestPost: number): SentText => {
    const { returned } = draftIn(chat);
    const sent = returned
      ? { ...returned, text }
      : { sketch: new Sketch(), text, sentAt: new Date().toISOString(), newestPost };
    changeSent(chat, others => (returned ? [sent, ...others] : [...others, sent]));

    return sent;
  },

  markUnsent: (chat: string, { sketch }: SentText): void =>
    changeSent(chat, texts =>
      texts.map(sent => (sent.sketch === sketch ? { ...sent, isUnsent: true } : sent)),
    ),

  /** Not after a sign-out, nor once its post has appeared. */
  isWaiting: (chat: string, { sketch }: SentText): boolean =>
    textsSentIn(chat).some(sent => sent.isUnsent && sent.sketch === sketch),

  /**
   * Puts the first text that could not be sent before what was typed since. The next one waits until that is sent:
   * each text has a request of its own.
   */
  bringBack: (chat: string): void => {
    const { text, returned } = draftIn(chat);
    const unsent = textsSentIn(chat).find(({ isUnsent }) => isUnsent);
    if (!unsent || returned) return;

    changeSent(chat, texts => texts.filter(sent => sent !== unsent));
    replaceText(chat, [unsent.text, text].filter(Boolean).join('\n'), {
      ...unsent,
      isUnsent: false,
      hasComeBack: true,
    });
  },

  /** After one that had come back the next one follows, unless something else has been begun. */
  arrive: (chat: string, { sketch, hasComeBack }: SentText): void => {
    changeSent(chat, texts => texts.filter(sent => sent.sketch !== sketch));
    if (hasComeBack && !draftIn(chat).text) ChatTexts.bringBack(chat);
  },

  /** Ends the unsent texts whose posts are there. A changed one is no longer theirs, and another post when it is sent. */
  settle: (chat: string, isPosted: (sent: SentText) => boolean): void => {
    const { text, version, returned } = draftIn(chat);
    const texts = textsSentIn(chat);
    const others = texts.filter(sent => !sent.isUnsent || !isPosted(sent));
    if (others.length < texts.length) changeSent(chat, () => others);
    if (!returned || !isPosted(returned)) return;

    returned.sketch.end();
    const rest = `${text}\n`.startsWith(`${returned.text}\n`) ? text.slice(returned.text.length + 1) : text;
    // The field stays as it is under the fingers of somebody who is writing on.
    draftSketch(chat).write({ text: rest, version: rest ? version : version + 1 });
  },
};
