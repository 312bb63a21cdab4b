import { StyleSheet, View } from 'react-native';

import { Avatar, Text } from '../../../components';
import { Theme } from '../../../theme';
import { smallHexagonCroppedImage, TextUtil } from '../../../utils';
import type { HeaderDetails } from '../headerDetails';

export const faceLook = {
  width: 44,
  borderVisible: true,
  borderWidth: 2,
  borderColor: Theme.palette.color.white,
};

export const Person = ({ details, textWidth }: { details: HeaderDetails; textWidth: number }) => (
  <View style={styles.person}>
    <Avatar
      {...faceLook}
      photo={smallHexagonCroppedImage(details.photo)}
      text={TextUtil.formatNonUserName(details.photoAlt)}
    />
    <View style={[styles.texts, { maxWidth: textWidth }]}>
      <Text variant="smallBold" numberOfLines={1} style={styles.title} text={details.title} />
      {!!details.subtitle && (
        <Text
          variant="extraSmallMedium"
          color="lightBrown"
          numberOfLines={1}
          style={styles.subtitle}
          text={details.subtitle}
        />
      )}
    </View>
  </View>
);

const styles = StyleSheet.create({
  // The white border does not show on a card, so the face starts where the other rows do.
  person: { flexDirection: 'row', alignItems: 'center', gap: Theme.spacing(0.5), marginLeft: -2 },
  texts: { flexShrink: 1 },
  title: { lineHeight: 18 },
  subtitle: { lineHeight: 15 },
});
