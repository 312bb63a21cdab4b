export * from './BottomSheet';
export * from './ContentWrapper';
export { EKeyboardAwareWrapperType, KeyboardAwareWrapper } from './KeyboardAwareWrapper';
export * from './SafeAreaWrapper';
export * from './ScreenLayout';
export * from './ScrollableView';
export * from './SmallScreenScrollableView';
export * from './SwipeDownView';
