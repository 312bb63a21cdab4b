import { useRef, useState } from 'react';

/** How long somebody may type before a field complains. */
export const errorDelayMs = 2000;

/**
 * Wraps the handlers of a field. With `isDelayed`, a text that is being typed into an empty field may show its error
 * only after two seconds, or when the field is left; one that was filled in (stored, pasted, suggested) may at once.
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
    // One key adds up to two characters where a mask sets the separators.
    const isFilledIn = typed.length > (value?.length ?? 0) + 2;
    if (isFilledIn) setIsEligibleToShowError(true);
    else if (isDelayed) timer.current ??= setTimeout(() => setIsEligibleToShowError(true), errorDelayMs);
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
