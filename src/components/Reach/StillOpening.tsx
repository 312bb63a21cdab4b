import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

/** As long as a double press takes at most; the sheet has risen by then. */
const OPENING_MS = 500;

/**
 * Lies over what has just opened and takes the touches: the second half of
 * a double press would hit whatever has come up under the finger.
 */
export const StillOpening = () => {
  const [isOpening, setIsOpening] = useState(true);

  useEffect(() => {
    const timer = setTimeout(() => setIsOpening(false), OPENING_MS);
    return () => clearTimeout(timer);
  }, []);

  // A phone leaves out a view that draws nothing, unless told otherwise.
  return isOpening && <View collapsable={false} style={StyleSheet.absoluteFill} />;
};
