import { Button, EPrimaryButtonType } from '../../../components';
import { Touchable } from '../../../constants';
import { Theme } from '../../../theme';

export const TextButton = (props: { label: string; disabled?: boolean; onPress: () => void }) => (
  <Button.Primary
    {...props}
    type={EPrimaryButtonType.LABEL}
    labelStyle={Theme.typography.defaultEmphasized}
    hitSlop={Touchable.hitSlop}
  />
);
