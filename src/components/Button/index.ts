import { AddToCalendar } from './AddToCalendar';
import { Arrow } from './Arrow';
import { Camera } from './Camera';
import { Checkbox } from './Checkbox';
import { CircularButton } from './CircularButton';
import { DateTime } from './DateTime';
import { DmButton } from './DmButton';
import { Favorite } from './Favorite';
import { InviteAFamily } from './InviteAFamily';
import { Member } from './Member';
import { MultiPicker } from './MultiPicker';
import { NudgeButton } from './NudgeButton';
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
  InviteAFamily,
  Member,
  Primary,
  CircularButton,
  ToggleButton,
  TextToggle,
  TwoGroupButton,
  DmButton,
  DateTime,
  MultiPicker,
  NudgeButton,
  Send,
  Camera,
  AddToCalendar,
};
