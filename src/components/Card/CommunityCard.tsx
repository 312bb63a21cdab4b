/*
 * Draws a coffee-coloured row of fixed size, with a small gradient hexagon first and the name
 * beside it.
 */
import { memo } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { Theme } from '../../theme';
import { Hexagon } from '../Hexagon';
import { Text } from '../Text';

type Props = {
  name: string;
  style?: StyleProp<ViewStyle>;
  hexagonStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

const { coffee, lightOrange, lightShadeRed } = Theme.palette.color;

/**
 * Below 0.1 and above 0.9 the colour stays flat, so the blend fills the middle 80 per cent.
 */
const gradient = [
  { offset: 0.1, color: lightShadeRed, opacity: 1 },
  { offset: 0.9, color: lightOrange, opacity: 1 },
];

/**
 * The memo compares props by identity, so a style object built anew in each parent render defeats
 * it.
 */
export const CommunityCard = memo(function CommunityCard({ name, style, hexagonStyle, textStyle }: Props) {
  return (
    <View style={[styles.card, style]}>
      <Hexagon.Shape width={50} cornerRadius={6} gradient={gradient} style={hexagonStyle} />
      <Text color="burntOrange" style={textStyle} text={name} />
    </View>
  );
});

const styles = StyleSheet.create({
  card: {
    width: 355,
    height: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.spacing(1),
    padding: Theme.spacing(2.5),
    borderRadius: 15,
    backgroundColor: coffee,
  },
});
