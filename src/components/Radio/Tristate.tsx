import { memo } from 'react';

import { ECheckBoxStatus } from '../../constants';
import { Mark, type MarkProps } from './Mark';

export enum ERadioState {
  SELECTED,
  NOT_SELECTED,
  UNDETERMINED,
}

const statuses: Record<ERadioState, ECheckBoxStatus> = {
  [ERadioState.SELECTED]: ECheckBoxStatus.FILLED,
  [ERadioState.NOT_SELECTED]: ECheckBoxStatus.NO_FILLED,
  [ERadioState.UNDETERMINED]: ECheckBoxStatus.BAR,
};

type Props = MarkProps & {
  value: ERadioState;
  /** The caller decides which state follows. */
  onChange: () => void;
};

export const Tristate = memo(function Tristate({ value, onChange, ...mark }: Props) {
  return <Mark {...mark} status={statuses[value]} onPress={() => onChange()} />;
});
