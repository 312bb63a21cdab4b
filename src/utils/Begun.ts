import { ObjectUtil } from './ObjectUtil';

/** `attempt` is what the backend has been asked to make of it, as far as that is known. */
type Entry = { content?: unknown; attempt?: { isLeft?: boolean } };

const entries = new Map<string, Entry>();
const listeners = new Map<string, Set<() => void>>();

const entryOf = (name: string): Entry => {
  const entry = entries.get(name) ?? {};
  entries.set(name, entry);

  return entry;
};

const tell = (name: string) => listeners.get(name)?.forEach(listener => listener());

/**
 * What the parent has begun and not finished: a message, a form, an answer. It goes by the name of the thing that it
 * is about, outside the screens that show it, so that none of them can lose it. It ends when it is sent or saved, when
 * the parent closes its form by the cross, and at the sign-out.
 */
export const Begun = {
  read: (name: string): unknown => entries.get(name)?.content,

  write: (name: string, content: unknown): void => {
    entryOf(name).content = content;
    tell(name);
  },

  /** One record for all presses; whoever holds it after the end changes nothing any more. */
  attemptOf: <Attempt extends object>(name: string): Partial<Attempt> => {
    const entry = entryOf(name);
    entry.attempt ??= {};

    return entry.attempt as Partial<Attempt>;
  },

  /** Its form has closed without an end. Whoever opens it again may go on, or begin another thing in its place. */
  leave: (name: string): void => {
    const attempt = entries.get(name)?.attempt;
    if (attempt) attempt.isLeft = true;
  },

  end: (name: string): void => {
    entries.delete(name);
    tell(name);
  },

  endAll: (): void => {
    entries.clear();
    for (const name of listeners.keys()) tell(name);
  },

  /** Whether nothing would be lost without it, be it only the way to ask for the same thing again. */
  isBlank: (): boolean =>
    [...entries.values()].every(
      ({ content, attempt }) =>
        // The field of a chat goes on counting its versions once it is emptied.
        ObjectUtil.isEmpty({ ...(content as object), version: undefined }) && !('key' in (attempt ?? {})),
    ),

  subscribe: (name: string, listener: () => void): (() => void) => {
    const others = listeners.get(name) ?? new Set();
    listeners.set(name, others.add(listener));

    return () => {
      others.delete(listener);
      if (others.size === 0) listeners.delete(name);
    };
  },
};
