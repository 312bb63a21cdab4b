import { TouchableOpacity, TouchableWithoutFeedback } from 'react-native-gesture-handler';

import type { GestureTouchableProps, GestureTouchables } from './contract';

/** The gesture system knows only the older form of these. */
const withState = ({
  'aria-checked': checked,
  'aria-selected': selected,
  'aria-expanded': expanded,
  ...props
}: GestureTouchableProps) => ({
  ...props,
  accessibilityState: { checked, selected, expanded, disabled: props.disabled, ...props.accessibilityState },
});

export const gestureTouchables: GestureTouchables = {
  TouchableOpacity: props => <TouchableOpacity {...withState(props)} />,
  TouchableWithoutFeedback: props => <TouchableWithoutFeedback {...withState(props)} />,
};
