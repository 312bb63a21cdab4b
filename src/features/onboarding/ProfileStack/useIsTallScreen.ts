import { useWindowDimensions } from 'react-native';

/** On a shorter screen, a footer with a note would hide the end of a step's form. */
export const useIsTallScreen = () => useWindowDimensions().height >= 760;
