import { ObjectUtil } from './ObjectUtil';

/** What has been done about a sketch so far: the next press goes on from there. */
type Attempt = {
  /** Of `createOnce`: what went out under the key, any of which the backend may have made. */
  request?: { key: string; sent: unknown[]; made?: unknown };
  /**
   * Of `saveChanges`: the values of each save without an answer, and those that were stored when it went out, also of
   * others that change along, by their ids.
   */
  unanswered: { values: object; stored: object; others?: Record<number, object | undefined> }[];
  /** Its form has closed without an end since. */
  isLeft?: boolean;
  /** Photos on their way while the form is still being filled in, by where they lie on the phone. */
  uploads: Record<string, { resume(): void; fileName(): Promise<string> } | undefined>;
  isLastReview?: boolean;
};

/** Whoever writes a content knows whether anything would be lost without it. */
type Kind<Content> = { isBlank(content: Content): boolean };

const held = new Set<Sketch>();

/**
 * What the parent has begun and not finished: a message, a form, an answer. It lives outside the screens that show it,
 * so that none of them can lose it. It ends when it is sent or saved, when the parent closes its form by the cross, and
 * at the sign-out.
 */
export class Sketch<Content = unknown> {
  private content?: Content;
  private attempt?: Attempt;
  private readonly listeners = new Set<() => void>();

  constructor(private readonly kind: Kind<Content> = { isBlank: ObjectUtil.isEmpty }) {}

  read(): Content | undefined {
    return this.content;
  }

  write(content: Content): void {
    this.content = content;
    held.add(this);
    this.tell();
  }

  /** One record for all presses; whoever holds it after the end changes nothing any more. */
  getAttempt(): Attempt {
    this.attempt ??= { unanswered: [], uploads: {} };
    held.add(this);

    return this.attempt;
  }

  /** Whether something went out that may have been done, although no answer said so. */
  isUnanswered(): boolean {
    return !!this.attempt?.request || !!this.attempt?.unanswered.length;
  }

  /** What was stored when the first save without an answer went out. */
  storedBefore(): Content | undefined {
    return this.attempt?.unanswered[0]?.stored as Content | undefined;
  }

  /**
   * How the backend may hold the thing: as the phone knows it, and with each save without an answer on top. A field
   * that has changed since such a save went out is known again.
   */
  versionsOf<Values extends object>(stored: Values): Values[] {
    const unanswered = (this.attempt?.unanswered ?? []) as { values: Values; stored: Values }[];
    const names = Object.keys(stored) as (keyof Values)[];

    return [
      stored,
      ...unanswered.map(({ values, stored: before }) => {
        const open = names.filter(name => ObjectUtil.isEqual(stored[name], before[name]));

        return { ...stored, ...Object.fromEntries(open.map(name => [name, values[name]])) };
      }),
    ];
  }

  /** Its form has closed without an end. Whoever opens it again may go on, or begin another thing in its place. */
  leave(): void {
    if (this.attempt) this.attempt.isLeft = true;
  }

  end(): void {
    this.content = undefined;
    this.attempt = undefined;
    held.delete(this);
    this.tell();
  }

  static endAll(): void {
    for (const sketch of held) sketch.end();
  }

  /** Whether nothing would be lost without them, be it only the way to ask for the same thing again. */
  static areBlank(): boolean {
    return [...held].every(
      sketch =>
        !sketch.isUnanswered() && (sketch.content === undefined || sketch.kind.isBlank(sketch.content)),
    );
  }

  subscribe(listener: () => void): () => void {
    this.listeners.add(listener);

    return () => this.listeners.delete(listener);
  }

  /** Also called by whoever has changed the attempt. */
  tell(): void {
    for (const listener of this.listeners) listener();
  }
}

/** The sketches of one kind of thing: gives the same one for the same ids, whoever asks. */
export const sketchesBy = <Ids extends readonly (number | string | undefined)[], Content = unknown>(
  kind?: Kind<Content>,
) => {
  const known = new Map<string, Sketch<Content>>();

  return (...ids: Ids): Sketch<Content> => {
    const key = ids.join('\n');
    const sketch = known.get(key) ?? new Sketch(kind);
    known.set(key, sketch);

    return sketch;
  };
};
