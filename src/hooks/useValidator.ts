import { useRef, useState } from 'react';
import type { Schema } from 'yup';

import { errorDelayMs } from './useErrorDelay';
import { useMonitoredEffect } from './useMonitoredEffect';

/**
 * Checks a value that belongs to no form. Its error shows once the value has been non-empty, and with `isDelayed`
 * only two seconds after that, unless it held something from the start.
 */
export const useValidator = (value: unknown, rule: Schema, isDelayed: boolean) => {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [isDirty, setIsDirty] = useState(false);
  const [isEligible, setIsEligible] = useState(!!value);
  const [error, setError] = useState<string>();

  useMonitoredEffect(
    'useValidator.Validate',
    () => {
      if (value && isDelayed && timer.current === undefined) {
        timer.current = setTimeout(() => setIsEligible(true), errorDelayMs);
      }

      const finish = (failure?: string) => {
        setError(failure);

        if (value) {
          setIsDirty(true);
        }
      };

      rule.validate(value).then(
        () => finish(),
        (failure: Error) => finish(failure.message),
      );
    },
    [value],
  );

  return { showError: isDirty && !!error && (!isDelayed || isEligible), error };
};
