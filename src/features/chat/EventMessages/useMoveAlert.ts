import { useEffect, useRef } from 'react';

import type { EReactionType } from '../../../constants';
import { useAppDispatch, useAppSelector } from '../../../store';
import { showAlert } from '../../../store/actions';
import { formatEventDateLine, getAnswerOf, type ResolvedAvailability } from '../../../store/model';
import { select } from '../../../store/selectors';
import { toastMs } from '../../../utils';

/** An answer, and when the get-together was to be as the parent decided on it. */
export type SentAnswer = { type: EReactionType; when: string };

/** Whether the time is provisional changes nothing for whoever answers. */
export const getWhen = (event: ResolvedAvailability) =>
  formatEventDateLine({ ...event, timeToBeConfirmed: false });

/**
 * The host may have moved a get-together without this phone knowing: a "Yes" to Friday then counts for Sunday. The
 * parent is told once the phone knows of her answer, be it by news after the backend's own words were lost.
 */
export const useMoveAlert = (event: ResolvedAvailability | undefined) => {
  const dispatch = useAppDispatch();
  const selfId = useAppSelector(select.selfUser.id);
  const parent = useAppSelector(state => select.selfUser.signedInMember(state)?.id);
  const answer = event && getAnswerOf(event, selfId);
  const sent = useRef<SentAnswer>(undefined);
  const when = event && getWhen(event);
  // After hers has failed, the other parent may have answered, who knows the new day.
  const ownAnswer = (answer?.fromFamilyMember ?? parent) === parent ? answer?.type : undefined;

  useEffect(() => {
    if (!sent.current || sent.current.type !== ownAnswer) return;
    const isMoved = sent.current.when !== when;
    sent.current = undefined;
    if (!isMoved) return;
    const message = `This event was moved meanwhile. Your answer counts for ${when}.`;
    dispatch(showAlert({ type: 'info', duration: toastMs.long, message }));
  }, [dispatch, ownAnswer, when]);

  return (latest: SentAnswer) => {
    sent.current = latest;
  };
};
