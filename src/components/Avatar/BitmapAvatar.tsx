import { Image } from 'expo-image';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Images } from '../../assets';
import { Theme } from '../../theme';
import { HexagonUtil } from '../../utils';
import { Hexagon } from '../Hexagon';
import { Icons } from '../Icons';
import { Text } from '../Text';
import { Badges } from './Badges';
import { masks } from './maskType';
import type { ResolvedAvatarProps } from './ResolvedAvatarProps';

const { color } = Theme.palette;
const ICON_SIZE = Theme.spacing(3);
const TEXT_HEIGHT = Theme.spacing(2.375);

const borders: Record<string, number | string> = {
  [color.buff]: Images.HexagonBuff,
  [color.burntOrange]: Images.HexagonBurntOrange,
  [color.darkCream]: Images.HexagonDarkCream,
  [color.lightBuff]: Images.HexagonBuffLight,
  [color.lightOrange]: Images.HexagonOrange,
  [color.red]: Images.HexagonRed,
  [color.white]: Images.HexagonWhite,
};

type Size = { width: number; height: number };

const Content = ({ size, ...props }: ResolvedAvatarProps & { size: Size }) => {
  const { cornerRadius, contentStyle, icon: Icon, iconProps, text, photo, textStyle } = props;
  const hexagon = { width: size.width, cornerRadius };
  const isPlainText = typeof text === 'string' || typeof text === 'number';

  if (photo) {
    const fit = props.hexagonView ? 'fill' : 'contain';
    const picture = (
      <Image
        accessibilityLabel=""
        source={photo}
        contentFit={fit}
        placeholder={Images.HexagonCream}
        placeholderContentFit={fit}
        recyclingKey={photo}
        style={size}
      />
    );
    return (
      <>
        {props.hexagonView ? (
          <Hexagon.View {...hexagon} contentStyle={contentStyle}>
            {picture}
          </Hexagon.View>
        ) : (
          picture
        )}
        {props.showTextOnPhoto &&
          (isPlainText ? (
            <Text style={[styles.textOnPhoto, { top: (size.height - TEXT_HEIGHT) / 2 }, textStyle]}>
              {text}
            </Text>
          ) : (
            text
          ))}
      </>
    );
  }
  if (Icon) {
    return (
      <Hexagon.View {...hexagon} contentStyle={[contentStyle, { backgroundColor: color.cream }]}>
        <Icon width={ICON_SIZE} height={ICON_SIZE} {...iconProps} />
      </Hexagon.View>
    );
  }
  if (text) {
    return (
      <Hexagon.View {...hexagon} contentStyle={contentStyle}>
        {isPlainText ? <Text style={textStyle}>{text}</Text> : text}
      </Hexagon.View>
    );
  }
  if (props.dotIcon) return <Icons.UserHexagonDot {...size} />;
  return <Hexagon.Shape {...hexagon} color={props.color} />;
};

/** They stay in memory, or a list would decode several of them for each of its rows. */
const prepared = { accessibilityLabel: '', cachePolicy: 'memory-disk', contentFit: 'contain' } as const;

/** Lays prepared pictures over the content in place of masking and drawing. */
export const BitmapAvatar = memo(function BitmapAvatar(props: ResolvedAvatarProps) {
  const { width, borderWidth, borderColor = color.buff, maskType } = props;
  const height = HexagonUtil.heightFromWidth(width);
  const contentSize = { width: width - 2 * borderWidth, height };
  const border = props.isGradient ? Images.HexagonGradientDark : (borders[borderColor] ?? Images.HexagonBuff);
  return (
    <View aria-hidden style={[styles.box, { width, height }, props.style]}>
      {borderWidth > 0 && <Image {...prepared} source={border} style={StyleSheet.absoluteFill} />}
      <Content {...props} size={contentSize} />
      {maskType && (
        <Image
          {...prepared}
          source={masks[maskType].image}
          style={[contentSize, { position: 'absolute', top: 0, left: borderWidth }]}
        />
      )}
      <Badges {...props} />
    </View>
  );
});

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  textOnPhoto: { position: 'absolute', width: '100%', height: TEXT_HEIGHT, lineHeight: TEXT_HEIGHT },
});
