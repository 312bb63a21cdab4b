import { memo } from 'react';

import { ECheckBoxStatus } from '../../constants';
import { Mark, type MarkProps } from './Mark';

type Props = MarkProps & { value: boolean; onChange: (value: boolean) => void };

export const Base = memo(function Radio({ value, onChange, ...mark }: Props) {
  const status = value ? ECheckBoxStatus.FILLED : ECheckBoxStatus.NO_FILLED;
  return <Mark {...mark} status={status} onPress={() => onChange(!value)} />;
});
