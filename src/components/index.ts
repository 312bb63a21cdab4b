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
export { AvatarGroup, type FacepileItem, FamilyName, UserRow } from './AvatarGroup';
export { Background } from './Background';
export { Badge } from './Badge';
export { Banner, UpdateAppBanner } from './Banner';
export { BaseButton, EventTrackingBtn, EventTrackingButton } from './BaseButton';
export { Button, EPrimaryButtonIconPosition, EPrimaryButtonType, EPrimaryButtonVariant } from './Button';
export { CalendarSheet } from './CalendarSheet';
export { Camera, ECameraMode, EPhotoMode, PhotoPickerButton } from './Camera';
export { Card } from './Card';
export {
  coveringColour,
  FamilyCellMask,
  FamilyMembersAvatar,
  FriendCellMask,
  Ilustration,
  Picture,
} from './CellMasks';
export { CARD_NAME_LENGTH, ChatSummary, useLastPost, usePostCount } from './ChatSummary';
export {
  BACKDROP_LIGHT_BACKGROUND_COLOR,
  CONTEXT_MENU_STATE,
  type ContextMenuEntry,
  ContextMenuItem,
  ContextMenuProvider,
  ContextMenuReactionsSurface,
  reactToPost,
  useContextMenu,
} from './ContextMenu';
export { CountryPicker } from './CountryPicker';
export { DetailSheet } from './DetailSheet';
export { DevTools } from './DevTools';
export {
  DeleteMember,
  Dialog,
  type DialogControl,
  Dialogs,
  untilDialogsAreClosed,
  useConfirmedRequest,
  useDialogAddresses,
} from './Dialogs';
export { EmptyTab } from './EmptyTab';
export { FamilyAvatar, FamilyPickerBar, FamilyRadio, useInvitableFamilies } from './FamilyPicker';
export { FeedbackButton, FeedbackNux } from './FeedbackNux';
export { FormDateInput, FormTextInput } from './Form';
export {
  GenericPill,
  GenericPillDropDown,
  GenericPillEntryPoint,
  type GenericPillOption,
  PillDropDownRow,
} from './GenericPill';
export { GradientBorder, GradientSeparator, GradientText, GradientView } from './Gradient';
export { HalfSheet, type HalfSheetHandle, OverSheets, type SheetHandle, useSheetClosing } from './HalfSheet';
export { Hexagon, type HexagonGradientStop } from './Hexagon';
export { CloseButton, type IconComponent, IconNode } from './IconNode';
export { type IconName, type IconProps, Icons } from './Icons';
export {
  BeneathImageViewer,
  ExpandableImageContainer,
  ExpandableImageProvider,
  ExpandableImageView,
  HeroImage,
  useExpandableImage,
  useMediaMenu,
} from './ImageViewer';
export { DateInput, inputStyles, SearchInput, TextInput, type TextInputProps } from './Inputs';
export { ClosingHeader, EIRLHeaderMode, IRLHeader } from './IRLHeader';
export { type HeaderProps, Layout } from './Layout';
export { LightBox, Portal, PortalHost, useCloseOnNavigation } from './LightBox';
export { ActivityIndicatorModal, Modal, Modals } from './Modals';
export { type NUXBullet, NUXBullets, NUXSheet } from './NUXSheet';
export { OverlayHost, useOpenOverlay, useOverlaySheet } from './Overlays';
export {
  PHOTO_PICKER_LISTENER,
  PhotoPickerActionSheet,
  type PhotoPickerHandle,
  type PickedMedia,
} from './PhotoPicker';
export { DatePickerSheet, MultiPickerSheet, Picker, type PickerValue, TimePickerSheet } from './Picker';
export { Pill, ShakingView, TabsPill, UnreadDot, useShowPillInstructionalText } from './Pill';
export { PinchToZoom } from './PinchToZoom';
export { BoxPlaceholder } from './PlaceholderBox';
export { cardStyles, EPromptMode, ProfileCard, Prompt, PromptIcon, SectionTitle } from './Prompt';
export { ERadioState, Radio } from './Radio';
export { UnseenButton } from './Reach';
export {
  BottomSheet,
  BUTTON_ROOM,
  ContentWrapper,
  EKeyboardAwareWrapperType,
  FormSheet,
  KeyboardAwareWrapper,
  SafeAreaWrapper,
  ScreenLayout,
  ScrollableView,
  SheetScreen,
  SmallScreenScrollableView,
  SwipeDownView,
  useKeyboardMode,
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
export { SwitchRow } from './SwitchRow';
export { TabHeader } from './TabHeader';
export { Tab, TabList, TabListContext, TabPanel, Tabs, useTabListContext } from './Tabs';
export { LiveText, MaxFontScale, Text, useTranslate } from './Text';
export { TextLine } from './TextLine';
export { BasicToast, ErrorToast, FriendingToast, InfoToast, Toast } from './Toasts';
export { ToolIcon } from './ToolIcon';
export {
  DocumentIcon,
  DocumentViewer,
  PdfLightBox,
  PdfViewer,
  useFileOpener,
  Video,
  WebViewer,
} from './Viewers';
