import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import { Images } from '../../../assets';
import { Avatar, MaxFontScale, Text } from '../../../components';
import { Theme } from '../../../theme';
import { DateUtil, HexagonUtil, TextUtil } from '../../../utils';
import { ECarouselFamilyItemType } from '../photos/photoKinds';
import type { CarouselFamilyItem } from './familyItems';

export const TILE_WIDTH = 90;

const PICTURE_HEIGHT = HexagonUtil.heightFromWidth(TILE_WIDTH);

/** The line under a member's name. */
export const captionOf = ({ type, dateOfBirth }: CarouselFamilyItem) =>
  type === ECarouselFamilyItemType.ADULT ? 'Adult' : dateOfBirth && DateUtil.formatAge(dateOfBirth);

const PhotoWanted = () => (
  <>
    <Text variant="header1" color="lightOrange" text="+" />
    <Text variant="extraSmall" color="darkBrown" text={'Add profile\nphoto'} style={styles.centered} />
  </>
);

type Props = { item: CarouselFamilyItem; isSelected: boolean; isSelfUser: boolean };

export const CarouselTile = ({ item, isSelected, isSelfUser }: Props) => (
  <MaxFontScale value={1.1}>
    <View style={styles.picture}>
      {!isSelected && <View style={styles.shadow} />}
      <Avatar
        width={TILE_WIDTH}
        cornerRadius={10}
        photo={item.photoUrl || undefined}
        text={isSelfUser ? <PhotoWanted /> : TextUtil.formatNonUserName(item.name)}
        textStyle={styles.initials}
        borderVisible={isSelected}
        borderColor={Theme.palette.color.lightOrange}
        shouldUseOutWidthForHeight
        overrideAndroidImplementation
      />
    </View>
    {item.type !== ECarouselFamilyItemType.FAMILY && (
      <>
        <Text
          variant="defaultEmphasized"
          color={isSelected ? 'lightOrange' : 'darkBrown'}
          numberOfLines={1}
          text={item.name}
          style={styles.centered}
        />
        <Text variant="smallMedium" color="lightBrown" text={captionOf(item) ?? ''} style={styles.centered} />
      </>
    )}
  </MaxFontScale>
);

export const AddTile = () => (
  <Image source={Images.Add} contentFit="contain" accessibilityLabel="" style={styles.picture} />
);

const styles = StyleSheet.create({
  picture: {
    width: TILE_WIDTH,
    height: PICTURE_HEIGHT,
    marginBottom: Theme.spacing(0.5),
    alignItems: 'center',
    justifyContent: 'center',
    // A browser would drag the picture in place of the strip.
    pointerEvents: 'none',
  },
  // A shadow follows its box, not the hexagon: that of a disc within it comes close.
  shadow: {
    ...Theme.dropShadow.familyCarouselItem,
    position: 'absolute',
    width: PICTURE_HEIGHT - 4,
    height: PICTURE_HEIGHT - 8,
    borderRadius: PICTURE_HEIGHT / 2,
  },
  initials: { fontSize: 30 },
  centered: { textAlign: 'center' },
});
