import { useDebugValue, useEffect, useMemo, type DependencyList, type EffectCallback } from 'react';

/** An effect with a name, "<Component>.<Purpose>", that instruments can show. */
export const useMonitoredEffect = (label: string, effect: EffectCallback, inputs?: DependencyList): void => {
  useDebugValue(label);
  // eslint-disable-next-line react-hooks/exhaustive-deps -- the caller names the inputs
  useEffect(effect, inputs);
};

/** A memoised value with such a name. */
export const useMonitoredMemo = <Value>(
  label: string,
  compute: () => Value,
  inputs: DependencyList,
): Value => {
  useDebugValue(label);

  // eslint-disable-next-line react-hooks/exhaustive-deps, react-hooks/use-memo -- the caller names the inputs
  return useMemo(compute, inputs);
};
