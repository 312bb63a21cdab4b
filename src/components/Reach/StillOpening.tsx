import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

/** A slow double press takes half a second, and the rest leaves room for a busy phone. */
const OPENING_MS = 600;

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
