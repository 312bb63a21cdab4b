import { useRef, useState } from 'react';

/** How long somebody may type before a field complains. */
export const errorDelayMs = 2000;

/**
 * Wraps the handlers of a field. With `isDelayed`, a field that was empty may show its error only two seconds after the
 * first change since then, or as soon as it is left; one that holds something from the start may at once.
 */
export const useErrorDelay = (
  value: string | undefined,
  onChange: (value: string) => void,
  onClear?: () => void,
  isDelayed?: boolean,
) => {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [isEligibleToShowError, setIsEligibleToShowError] = useState(!!value);

  const handleChange = (typed: string): void => {
    if (isDelayed) timer.current ??= setTimeout(() => setIsEligibleToShowError(true), errorDelayMs);
    onChange(typed);
  };

  const handleBlur = (): void => {
    if (timer.current) setIsEligibleToShowError(true);
  };

  const clear = (): void => {
    onClear?.();

    if (isDelayed) {
      clearTimeout(timer.current);
      timer.current = undefined;
      setIsEligibleToShowError(false);
    }
  };

  return { handleChange, handleBlur, handleClear: onClear && clear, isEligibleToShowError };
};
