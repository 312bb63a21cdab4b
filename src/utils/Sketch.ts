import { ObjectUtil } from './ObjectUtil';

/** What the backend has been asked to make of it, as far as that is known. */
type Attempt = { isLeft?: boolean };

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

  read(): Content | undefined {
    return this.content;
  }

  write(content: Content): void {
    this.content = content;
    held.add(this);
    this.tell();
  }

  /** One record for all presses; whoever holds it after the end changes nothing any more. */
  getAttempt<Known extends object>(): Partial<Known> {
    this.attempt ??= {};
    held.add(this);

    return this.attempt as Partial<Known>;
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
      ({ content, attempt }) =>
        // The field of a chat goes on counting its versions once it is emptied.
        ObjectUtil.isEmpty({ ...(content as object), version: undefined }) && !('key' in (attempt ?? {})),
    );
  }

  subscribe(listener: () => void): () => void {
    this.listeners.add(listener);

    return () => this.listeners.delete(listener);
  }

  private tell() {
    for (const listener of this.listeners) listener();
  }
}

/** The sketches of one kind of thing: gives the same one for the same ids, whoever asks. */
export const sketchesBy = <Ids extends readonly (number | string | undefined)[], Content = unknown>() => {
  const known = new Map<string, Sketch<Content>>();

  return (...ids: Ids): Sketch<Content> => {
    const key = ids.join('\n');
    const sketch = known.get(key) ?? new Sketch<Content>();
    known.set(key, sketch);

    return sketch;
  };
};
