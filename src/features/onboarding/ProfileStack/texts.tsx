import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';

import { TextLine } from '../../../components';
import { Theme } from '../../../theme';

type Props = ComponentProps<typeof TextLine.Html> & { isCentered?: boolean };

const inLook = (baseStyle: Props['baseStyle']) =>
  function SetUpText({ isCentered, ...html }: Props) {
    return (
      <TextLine.Html
        selectable={false}
        baseStyle={baseStyle}
        containerTextStyle={isCentered && styles.centered}
        {...html}
      />
    );
  };

const styles = StyleSheet.create({
  lead: { ...Theme.typography.header2, lineHeight: 26 },
  paragraph: { ...Theme.typography.default, lineHeight: 24 },
  note: { ...Theme.typography.smallMedium, lineHeight: 19, color: Theme.palette.color.cinereous },
  centered: { textAlign: 'center' },
});

/** What a step asks for. Like the two below, it takes the display markup. */
export const Lead = inLook(styles.lead);
export const Paragraph = inLook(styles.paragraph);
export const Note = inLook(styles.note);
