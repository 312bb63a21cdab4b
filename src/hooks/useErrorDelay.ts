import { useRef, useState } from 'react';

/** How long somebody may type before a field complains. */
export const errorDelayMs = 2000;

/**
 * Wraps the handlers of a field. With `isDelayed`, its error may show only two
 * seconds after the first change since it was last cleared.
 */
export const useErrorDelay = <Value = string>(
  onChange: (value: Value) => void,
  onClear?: () => void,
  isDelayed?: boolean,
) => {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [isEligibleToShowError, setIsEligibleToShowError] = useState(false);

  const handleChange = (value: Value, transform?: (value: Value) => Value): void => {
    if (isDelayed && timer.current === undefined) {
      timer.current = setTimeout(() => setIsEligibleToShowError(true), errorDelayMs);
    }

    onChange(transform ? transform(value) : value);
  };

  const clear = (): void => {
    onClear?.();

    if (isDelayed) {
      clearTimeout(timer.current);
      timer.current = undefined;
      setIsEligibleToShowError(false);
    }
  };

  return { handleChange, handleClear: onClear && clear, isEligibleToShowError };
};
