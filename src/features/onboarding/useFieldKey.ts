import { useEffect, useState } from 'react';
import { Platform } from 'react-native';

/** Android loses the focus of a field that appears with its screen; created a second time, it keeps it. */
export const useFieldKey = (later: string) => {
  const [key, setKey] = useState('');

  useEffect(() => {
    if (Platform.OS !== 'android') return;
    const frame = requestAnimationFrame(() => setKey(later));

    return () => cancelAnimationFrame(frame);
  }, [later]);

  return key;
};
