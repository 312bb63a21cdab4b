import { Image } from 'expo-image';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Theme } from '../../theme';
import { HexagonUtil } from '../../utils';
import { Hexagon } from '../Hexagon';
import { Icons } from '../Icons';
import { Text } from '../Text';
import { Badges } from './Badges';
import { masks } from './maskType';
import type { ResolvedAvatarProps } from './ResolvedAvatarProps';

const { buff, cream } = Theme.palette.color;
const ICON_SIZE = Theme.spacing(3);

const Content = ({ contentWidth, ...props }: ResolvedAvatarProps & { contentWidth: number }) => {
  const { width, cornerRadius, color, contentStyle, icon: Icon, iconProps, text } = props;
  const hexagon = { width: contentWidth, cornerRadius };
  const label =
    typeof text === 'string' || typeof text === 'number' ? <Text style={props.textStyle}>{text}</Text> : text;
  const photo = props.photo || props.localPhoto;

  if (photo) {
    return (
      <Hexagon.View {...hexagon} contentStyle={contentStyle}>
        <Image
          accessibilityLabel=""
          source={photo}
          contentFit="cover"
          recyclingKey={props.photo}
          style={StyleSheet.absoluteFill}
        />
        {Icon && <Icon width={0.46 * width} height={0.46 * width} {...iconProps} />}
        {props.photo && props.showTextOnPhoto && label}
      </Hexagon.View>
    );
  }
  const onCream = { ...hexagon, color, contentStyle: [contentStyle, { backgroundColor: cream }] };
  if (Icon) {
    return (
      <Hexagon.View {...onCream}>
        <Icon width={ICON_SIZE} height={ICON_SIZE} {...iconProps} />
      </Hexagon.View>
    );
  }
  if (text) {
    return (
      <Hexagon.View {...hexagon} contentStyle={contentStyle}>
        {label}
      </Hexagon.View>
    );
  }
  if (props.dotIcon) return <Icons.UserHexagonDot width={contentWidth} />;
  if (props.iconNode) return <Hexagon.View {...onCream}>{props.iconNode}</Hexagon.View>;
  return <Hexagon.Shape {...hexagon} color={color} />;
};

export const VectorAvatar = memo(function VectorAvatar(props: ResolvedAvatarProps) {
  const { width, cornerRadius, borderWidth, maskType } = props;
  const contentWidth = width - 2 * borderWidth;
  const height = HexagonUtil.heightFromWidth(props.shouldUseOutWidthForHeight ? width : contentWidth);
  return (
    <View aria-hidden style={[styles.box, { width, height }, props.style]}>
      {borderWidth > 0 && (
        <Hexagon.Border
          width={contentWidth}
          cornerRadius={cornerRadius}
          borderColor={props.borderColor ?? buff}
          borderWidth={borderWidth}
          isGradient={props.isGradient}
          isPulsing={props.isPulsing}
          style={{ position: 'absolute', top: (height - HexagonUtil.heightFromWidth(width)) / 2, left: 0 }}
        />
      )}
      <Content {...props} contentWidth={contentWidth} />
      {maskType && (
        <Hexagon.Shape
          width={contentWidth}
          cornerRadius={cornerRadius}
          gradient={masks[maskType].stops}
          style={{
            position: 'absolute',
            top: (height - HexagonUtil.heightFromWidth(contentWidth)) / 2,
            left: borderWidth,
          }}
        />
      )}
      <Badges {...props} />
    </View>
  );
});

const styles = StyleSheet.create({ box: { alignItems: 'center', justifyContent: 'center' } });
