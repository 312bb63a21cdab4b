import { useState } from 'react';

export const defaultMaxLines = 3;

type SizeChange = { nativeEvent: { contentSize: { height: number } } };

/** The height of a text input that grows with its content, up to so many lines. The first measured content counts as one. */
export const useInputHeight = (baseHeight: number, maxLines = defaultMaxLines) => {
  const [lineHeight, setLineHeight] = useState(0);
  const [height, setHeight] = useState(baseHeight);

  const handleSizeChange = ({ nativeEvent }: SizeChange): void => {
    const contentHeight = Math.floor(nativeEvent.contentSize.height);

    if (lineHeight) {
      setHeight(baseHeight + lineHeight * Math.min(contentHeight / lineHeight - 1, maxLines - 1));
    } else {
      setLineHeight(contentHeight);
    }
  };

  return { height, handleSizeChange };
};
