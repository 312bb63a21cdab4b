import { Icons } from '../Icons';

/** What stands beside the questions of a profile. */
export const PromptIcon = {
  BowlFood: Icons.BowlFood,
  MessageCircle: Icons.MessageCircle,
  Brain: Icons.Brain,
  NutOff: Icons.NutOff,
  ForkKnife: Icons.ForkKnife,
  Books: Icons.Books,
  PersonSimpleThrow: Icons.PersonSimpleThrow,
  Sun: Icons.Sun,
  Stethoscope: Icons.Stethoscope,
  ShootingStar: Icons.ShootingStar,
  HandHeart: Icons.HandHeart,
  UsersThree: Icons.UsersThree,
  UserRectangle: Icons.UserRectangle,
  Dog: Icons.Dog,
  Smiley: Icons.Smiley,
};
