import { Icons } from '../Icons';

const {
  BowlFood,
  MessageCircle,
  Brain,
  NutOff,
  ForkKnife,
  Books,
  PersonSimpleThrow,
  Sun,
  Stethoscope,
  ShootingStar,
  HandHeart,
  UsersThree,
  UserRectangle,
  Dog,
  Smiley,
} = Icons;

export const PromptIcon = {
  BowlFood,
  MessageCircle,
  Brain,
  NutOff,
  ForkKnife,
  Books,
  PersonSimpleThrow,
  Sun,
  Stethoscope,
  ShootingStar,
  HandHeart,
  UsersThree,
  UserRectangle,
  Dog,
  Smiley,
};
