import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ContextMenuItem, Text, TextLine } from '../../../components';
import { useAppDispatch } from '../../../store';
import { Theme } from '../../../theme';
import { TextUtil } from '../../../utils';
import { getTextEntries, getTextParams } from './postMenu';

const PREVIEW_LINES = 4;

export const DescriptionFrame = ({ children }: { children: ReactNode }) => (
  <View style={styles.box}>
    <Text variant="smallBold">Description</Text>
    {children}
  </View>
);

/** Frames a field that is held, above its menu. */
const ContextMenuFieldPreview = ({ children }: { children: ReactNode }) => (
  <View style={styles.preview}>{children}</View>
);

const DescBoxContextMenuPreview = ({ markup }: { markup: string }) => (
  <ContextMenuFieldPreview>
    <TextLine.Html
      text={markup}
      anchors="inert"
      numberOfLines={PREVIEW_LINES}
      selectable={false}
      ownDirection
    />
  </ContextMenuFieldPreview>
);

type Props = {
  /** In markup, unless it is shown as a family has typed it. */
  text: string;
  isAsTyped?: boolean;
  linkTextEnabled?: boolean;
};

/** The description of a tool, at the beginning of its chat. */
export const DescriptionBox = ({ text, isAsTyped, linkTextEnabled = true }: Props) => {
  const dispatch = useAppDispatch();
  const markup = isAsTyped ? TextUtil.escapeMarkup(text) : text;

  return (
    <ContextMenuItem
      items={getTextEntries(dispatch)}
      actionParams={getTextParams(text, isAsTyped)}
      blurredViewComponent={<DescBoxContextMenuPreview markup={markup} />}
    >
      <DescriptionFrame>
        <TextLine.Html
          text={markup}
          anchors="addressed"
          selectable={false}
          ownDirection
          linkTextEnabled={linkTextEnabled}
        />
      </DescriptionFrame>
    </ContextMenuItem>
  );
};

const { cream, darkCream, lightBuff } = Theme.palette.color;

const styles = StyleSheet.create({
  box: {
    gap: Theme.spacing(0.75),
    marginHorizontal: Theme.spacing(2.5),
    marginVertical: Theme.spacing(1),
    padding: Theme.spacing(2),
    borderWidth: 1,
    borderColor: cream,
    borderRadius: Theme.spacing(1.5),
    backgroundColor: darkCream,
  },
  preview: {
    flexDirection: 'row',
    flexGrow: 0,
    flexShrink: 1,
    padding: Theme.spacing(1.5),
    borderRadius: Theme.spacing(1.5),
    backgroundColor: lightBuff,
  },
});
