export { Accordion } from './Accordion';
export {
  Animate,
  AnimatedTitle,
  AnimateHook,
  AnimationContext,
  AnimationProvider,
  useAnimations,
} from './Animate';
export { AppVersion } from './AppVersion';
export { Avatar, EAvatarMaskType } from './Avatar';
export { AvatarGroup, type FacepileItem, UserRow } from './AvatarGroup';
export { Background } from './Background';
export { Badge } from './Badge';
export { Banner, UpdateAppBanner } from './Banner';
export { BaseButton, type EventTracking, EventTrackingBtn, EventTrackingButton } from './BaseButton';
export { Button, EPrimaryButtonIconPosition, EPrimaryButtonType, EPrimaryButtonVariant } from './Button';
export { Card } from './Card';
export {
  BACKDROP_LIGHT_BACKGROUND_COLOR,
  CONTEXT_MENU_STATE,
  type ContextMenuEntry,
  ContextMenuItem,
  ContextMenuProvider,
  ContextMenuReactionsSurface,
  useContextMenu,
} from './ContextMenu';
export { CountryPicker } from './CountryPicker';
export { DevTools } from './DevTools';
export { Dialog, Dialogs } from './Dialogs';
export { EmptyTab } from './EmptyTab';
export { GradientBorder, GradientSeparator, GradientText, GradientView } from './Gradient';
export { HalfSheet, type HalfSheetHandle } from './HalfSheet';
export { Hexagon, type HexagonGradientStop } from './Hexagon';
export { type IconComponent, IconNode } from './IconNode';
export { type IconName, type IconProps, Icons } from './Icons';
export {
  DateInput,
  InputContainer,
  type InputContainerProps,
  inputStyles,
  SearchInput,
  TextInput,
  type TextInputProps,
} from './Inputs';
export { EIRLHeaderMode, IRLHeader } from './IRLHeader';
export { type HeaderProps, Layout } from './Layout';
export { LightBox, PortalHost, useCloseOnBack } from './LightBox';
export { ActivityIndicatorModal, Modal, Modals } from './Modals';
export { NUXSheet } from './NUXSheet';
export { Pill, ShakingView, TabsPill, UnreadDot, useShowPillInstructionalText } from './Pill';
export { BoxPlaceholder } from './PlaceholderBox';
export { EPromptMode, Prompt, PromptIcon } from './Prompt';
export { ERadioState, Radio } from './Radio';
export {
  BottomSheet,
  ContentWrapper,
  EKeyboardAwareWrapperType,
  KeyboardAwareWrapper,
  SafeAreaWrapper,
  ScreenLayout,
  ScrollableView,
  SmallScreenScrollableView,
  SwipeDownView,
} from './ScreenLayout';
export { copyText, SelectableText } from './SelectableText';
export { SelectionTab } from './SelectionTab';
export { SelectTextSheet } from './SelectTextSheet';
export { Separator } from './Separator';
export {
  BannerSheet,
  BannerSheetManager,
  DashedHorizontalLine,
  MailClientPicker,
  type MailPickerPayload,
} from './Sheets';
export { Slider, useSlider } from './Slider';
export { SwipeableRow, type SwipeableRowHandle } from './SwipeableRow';
export { TabHeader } from './TabHeader';
export { Tab, TabList, TabListContext, TabPanel, Tabs, useTabListContext } from './Tabs';
export { Text, type TextProps, useTranslate } from './Text';
export { TextLine } from './TextLine';
export { BasicToast, ErrorToast, FriendingToast, InfoToast, Toast } from './Toasts';
