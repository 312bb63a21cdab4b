import { isRefusal } from '../../errors';
import { ObjectUtil, type Sketch } from '../../utils';
import { newRequestKey } from './client';

type Attempt<Values, Made> = {
  key: string;
  /** All that went out under the key; the backend may have made any of it. */
  sent: Values[];
  made: Made;
  /** The form has closed since: other values then are another thing, unless `isSame` knows better. */
  isLeft: boolean;
};

export type Creation<Values, Made> = {
  create: (values: Values, key: string) => Promise<Made>;
  /** Brings what an earlier press has made to the present values. Without it, other values are another thing. */
  correct?: (made: Made, values: Values, sent: Values[]) => Promise<unknown>;
  /** Whether other values are still the same thing when its form was closed and opened again. */
  isSame?: (values: Values, sent: Values) => boolean;
  /** Takes it away where it can only be made anew; gives nothing where `correct` will do. */
  withdraw?: (made: Made, values: Values) => Promise<unknown> | undefined;
};

/**
 * Creates the thing that was begun, however often its button is pressed. Where an answer was lost, the
 * next press asks under the same key: the backend then answers with what it has made, or makes it now.
 */
export const createOnce = async <Values, Made>(
  sketch: Sketch,
  values: Values,
  creation: Creation<Values, Made>,
): Promise<Made> => {
  const { create, correct, isSame, withdraw } = creation;
  const attempt = sketch.getAttempt<Attempt<Values, Made>>();
  const startAnew = () => {
    for (const part of ['key', 'sent', 'made'] as const) delete attempt[part];
  };
  let isOther = (attempt.sent ?? []).some(earlier => !ObjectUtil.isEqual(earlier, values));
  const isAnother = attempt.isLeft && !attempt.sent?.some(earlier => isSame?.(values, earlier));

  if (isOther && (!correct || isAnother)) {
    startAnew();
    isOther = false;
  }
  attempt.isLeft = false;
  attempt.key ??= newRequestKey();
  attempt.sent = [...(attempt.sent ?? []), values];

  if (attempt.made === undefined) {
    try {
      attempt.made = await create(values, attempt.key);
    } catch (error) {
      if (!isRefusal(error)) throw error;
      startAnew();
      // The refusal may have been the answer to what was sent before.
      if (isOther) return createOnce(sketch, values, creation);
      throw error;
    }
  }

  if (isOther) {
    const withdrawal = withdraw?.(attempt.made, values);

    if (withdrawal) {
      await withdrawal;
      startAnew();
      return createOnce(sketch, values, creation);
    }
    await correct?.(attempt.made, values, attempt.sent);
    attempt.sent = [values];
  }

  return attempt.made;
};
