import { isRefusal } from '../../errors';
import { ObjectUtil, type Sketch } from '../../utils';
import { newRequestKey } from './client';

type Request<Values, Made> = { key: string; sent: Values[]; made?: Made };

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
  const attempt = sketch.getAttempt();
  const earlier = attempt.request as Request<Values, Made> | undefined;
  const isOther = !!earlier?.sent.some(sent => !ObjectUtil.isEqual(sent, values));
  const isAnother = attempt.isLeft && !earlier?.sent.some(sent => isSame?.(values, sent));
  const isCorrection = isOther && !!correct && !isAnother;

  const isNew = !earlier || (isOther && !isCorrection);
  const request: Request<Values, Made> = isNew ? { key: newRequestKey(), sent: [] } : earlier;
  request.sent.push(values);
  attempt.request = request;
  attempt.isLeft = false;

  if (request.made === undefined) {
    try {
      request.made = await create(values, request.key);
    } catch (error) {
      const isRefused = isRefusal(error);
      if (isRefused) attempt.request = undefined;
      sketch.tell();
      // The refusal may have been the answer to what was sent before.
      if (isRefused && isCorrection) return createOnce(sketch, values, creation);
      throw error;
    }
  }

  if (isCorrection) {
    const withdrawal = withdraw?.(request.made, values);

    if (withdrawal) {
      await withdrawal;
      attempt.request = undefined;
      return createOnce(sketch, values, creation);
    }
    await correct(request.made, values, request.sent);
    request.sent = [values];
  }

  return request.made;
};
