import { useNavigation, type EventArg } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import type { TextInput } from 'react-native';

type TransitionEvents = {
  addListener(
    type: 'transitionEnd',
    listener: (event: EventArg<'transitionEnd', false, { closing: boolean }>) => void,
  ): () => void;
};

/** Focuses the input once the screen stands still; a keyboard that rises earlier makes the transition stutter. */
export const useInputAutoFocus = () => {
  const input = useRef<TextInput>(null);
  const navigation = useNavigation<TransitionEvents>();

  useEffect(
    () =>
      navigation.addListener('transitionEnd', ({ data }) => {
        // The event also comes when the next screen has covered this one.
        if (!data.closing) input.current?.focus();
      }),
    [navigation],
  );

  return input;
};
