import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';

import { readFile } from '../files/readFile';
import type { PdfViewProps } from './contract';

const views = ['FitH', 'FitV', 'Fit'];
/** The browser's viewer draws a dark margin and a scroll bar; around a single page they are pushed out of sight. */
const OVERHANG = 16;

/** Each frame starts a viewer in a process of its own, which a card that nobody scrolls to can spare. */
const useHasBeenSeen = () => {
  const box = useRef<View>(null);
  const [hasBeenSeen, setHasBeenSeen] = useState(false);

  useEffect(() => {
    const observer = new IntersectionObserver(entries => {
      if (entries.some(({ isIntersecting }) => isIntersecting)) setHasBeenSeen(true);
    });
    if (box.current instanceof Element) observer.observe(box.current);

    return () => observer.disconnect();
  }, []);

  return { box, hasBeenSeen };
};

/** The document is fetched first: a frame tells of no failure, and would run whatever else an address gives. */
export const PdfView = ({
  ref,
  source: { uri },
  style,
  fitPolicy = 0,
  singlePage,
  renderActivityIndicator,
  onLoadComplete,
  onError,
}: PdfViewProps) => {
  const [fetched, setFetched] = useState<{ uri: string; copy: string }>();
  const [page, setPage] = useState(1);
  const { box, hasBeenSeen } = useHasBeenSeen();
  const fail = useEffectEvent((error: unknown) => onError?.(error));
  useImperativeHandle(ref, () => ({ setPage }));

  useEffect(() => {
    let copy: string | undefined;
    let isWanted = true;
    readFile(uri).then(
      content => {
        if (!isWanted) return;
        copy = URL.createObjectURL(new Blob([content], { type: 'application/pdf' }));
        setFetched({ uri, copy });
      },
      error => isWanted && fail(error),
    );

    return () => {
      isWanted = false;
      if (copy) URL.revokeObjectURL(copy);
    };
  }, [uri]);

  const overhang = singlePage ? OVERHANG : 0;

  return (
    <View ref={box} style={[style, { overflow: 'hidden' }]}>
      {hasBeenSeen && fetched?.uri !== uri && renderActivityIndicator()}
      {hasBeenSeen && fetched?.uri === uri && (
        <iframe
          key={page}
          title="PDF document"
          src={`${fetched.copy}#toolbar=0&navpanes=0&view=${views[fitPolicy]}&page=${page}`}
          onLoad={onLoadComplete}
          style={{
            position: 'absolute',
            top: -overhang / 2,
            left: -overhang / 2,
            width: `calc(100% + ${1.5 * overhang}px)`,
            height: `calc(100% + ${overhang}px)`,
            border: 0,
          }}
        />
      )}
    </View>
  );
};
