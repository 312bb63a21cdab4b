export { BottomSheet } from './BottomSheet';
export { ContentWrapper } from './ContentWrapper';
export { EKeyboardAwareWrapperType, KeyboardAwareWrapper } from './KeyboardAwareWrapper';
export { SafeAreaWrapper } from './SafeAreaWrapper';
export { ScreenLayout } from './ScreenLayout';
export { ScrollableView } from './ScrollableView';
export { SmallScreenScrollableView } from './SmallScreenScrollableView';
export { SwipeDownView } from './SwipeDownView';
