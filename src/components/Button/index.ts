/*
 * Gathers the button components into one object, so that screens can write Button.Primary or
 * Button.Send after a single import. The enums for the primary button are exported beside it, as
 * callers need them for its props.
 */
import { AddToCalendar } from './AddToCalendar';
import { Camera } from './Camera';
import { CarouselArrow } from './CarouselArrow';
import { Checkbox } from './Checkbox';
import { CircularButton } from './CircularButton';
import { DateTimeButton } from './DateTimeButton';
import { DmButton } from './DmButton';
import { FavoriteButton } from './FavoriteButton';
import { InviteAFamily } from './InviteAFamily';
import { MemberButton } from './MemberButton';
import { MultiPickerButton } from './MultiPickerButton';
import { NudgeButton } from './NudgeButton';
import { PrimaryButton } from './PrimaryButton';
import { Send } from './Send';
import { TextToggleButton } from './TextToggleButton';
import { ToggleButton } from './ToggleButton';
import { TwoGroupButton } from './TwoGroupButton';

export { EPrimaryButtonIconPosition, EPrimaryButtonType, EPrimaryButtonVariant } from './PrimaryButton';

/**
 * The references are copied once, when this module runs, so every component must be defined by
 * then. Some keys are shorter than the component's name, such as Arrow for CarouselArrow.
 */
export const Button = {
  Arrow: CarouselArrow,
  Checkbox,
  Favorite: FavoriteButton,
  Member: MemberButton,
  Primary: PrimaryButton,
  CircularButton,
  ToggleButton,
  TextToggle: TextToggleButton,
  TwoGroupButton,
  DmButton,
  DateTime: DateTimeButton,
  MultiPicker: MultiPickerButton,
  NudgeButton,
  InviteAFamily,
  Send,
  Camera,
  AddToCalendar,
};
