import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** What a sheet keeps free below its content. */
export const useSpacerHeight = () => (useSafeAreaInsets().bottom === 0 ? 32 : 45);
