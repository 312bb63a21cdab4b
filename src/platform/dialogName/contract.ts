import type { View } from 'react-native';

/** Names the window in which the view lies; its library takes no name for it. */
export type NameDialog = (content: View | null, name: string) => void;
