/*
 * Picks a picture by number, with the first as the fallback.
 */
import { Images } from '../assets/images';

const illustrationMap = {
  0: Images.IllustratedOne,
  1: Images.IllustratedTwo,
  2: Images.IllustratedThree,
  3: Images.IllustratedFour,
  4: Images.IllustratedFive,
  5: Images.IllustratedSix,
};

/**
 * Looks the number up as a key, so 6, -1 and 1.5 all fail.
 */
const isInMap = (index: number): index is keyof typeof illustrationMap => index in illustrationMap;

/** The pictures of people who have not given one. */
export const IllustrationUtil = {
  illustrationMap,
  getIllustration: (index: number) => illustrationMap[isInMap(index) ? index : 0],
};
