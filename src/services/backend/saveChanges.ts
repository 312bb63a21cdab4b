import { isRefusal } from '../../errors';
import { changesOf, type Sketch, type Together } from '../../utils';

type Saving<Values, Body, Saved> = {
  /** As the phone knows it. */
  stored: Values;
  /** The same of others that change along, by their ids. */
  others?: Record<number, Values | undefined>;
  /** In the words of the backend. */
  bodyOf: (values: Values) => Body;
  together?: Together<Body>;
  send: (changes: Partial<Body>) => Promise<Saved>;
};

/**
 * Saves what the parent has changed in something stored, and nothing else. Where an answer was lost, the next press
 * also sends what she has changed back since: the backend may hold what went out before. Resolves with nothing where
 * there is nothing to send.
 */
export const saveChanges = async <Values extends object, Body extends object, Saved>(
  sketch: Sketch<Partial<Values>>,
  values: Values,
  { stored, others, bodyOf, together, send }: Saving<Values, Body, Saved>,
): Promise<Saved | undefined> => {
  const changes = changesOf(bodyOf(values), sketch.versionsOf(stored).map(bodyOf), together);
  if (Object.keys(changes).length === 0) return undefined;

  const attempt = sketch.getAttempt();
  const sent = { values, stored, others };
  attempt.unanswered.push(sent);
  const settle = (isOpen: (save: typeof sent) => boolean) => {
    attempt.unanswered = (attempt.unanswered as (typeof sent)[]).filter(isOpen);
    sketch.tell();
  };

  try {
    const saved = await send(changes);
    settle(() => false);

    return saved;
  } catch (error) {
    settle(save => save !== sent || !isRefusal(error));
    throw error;
  }
};
