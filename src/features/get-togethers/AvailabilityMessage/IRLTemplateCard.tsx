import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { BaseButton, Text, TextLine, useTranslate } from '../../../components';
import { EHTMLTag } from '../../../constants';
import { Theme } from '../../../theme';
import type { CatalogueEntry } from '../../../types';
import { toggled } from '../../../utils';

type Props = {
  template: { label: CatalogueEntry; description: CatalogueEntry };
  isSelected?: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
};

/** A kind of get-together to start from. */
export const IRLTemplateCard = ({ template, isSelected = false, onPress, style }: Props) => {
  const translate = useTranslate();

  return (
    <BaseButton.Pressable
      {...toggled(isSelected)}
      onPress={onPress}
      style={({ pressed }) => [styles.card, (pressed || isSelected) && styles.lit, style]}
    >
      {({ pressed }) => {
        const litText = (pressed || isSelected) && styles.litText;

        return (
          <>
            <TextLine.Html
              text={translate(template.label)}
              selectable={false}
              baseStyle={[Theme.typography.defaultBold, litText]}
              styleMap={{ [EHTMLTag.HIGHLIGHTED]: litText }}
            />
            <Text variant="smallMedium" style={litText} text={translate(template.description)} />
          </>
        );
      }}
    </BaseButton.Pressable>
  );
};

const { lightOrange, white } = Theme.palette.color;

const styles = StyleSheet.create({
  card: {
    gap: Theme.spacing(0.5),
    padding: Theme.spacing(2),
    borderRadius: Theme.spacing(2),
    backgroundColor: white,
  },
  lit: { backgroundColor: lightOrange },
  litText: { color: white },
});
