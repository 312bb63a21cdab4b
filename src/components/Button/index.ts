import { Arrow } from './Arrow';
import { Checkbox } from './Checkbox';
import { CircularButton } from './CircularButton';
import { DmButton } from './DmButton';
import { Favorite } from './Favorite';
import { Member } from './Member';
import { Primary } from './Primary';
import { Send } from './Send';
import { TextToggle } from './TextToggle';
import { ToggleButton } from './ToggleButton';
import { TwoGroupButton } from './TwoGroupButton';

export { EPrimaryButtonIconPosition, EPrimaryButtonType, EPrimaryButtonVariant } from './Primary';

export const Button = {
  Arrow,
  Checkbox,
  Favorite,
  Member,
  Primary,
  CircularButton,
  ToggleButton,
  TextToggle,
  TwoGroupButton,
  DmButton,
  Send,
};
