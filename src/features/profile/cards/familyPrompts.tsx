import { PromptIcon } from '../../../components';
import { Theme } from '../../../theme';

// The family's page and its form ask in the same words.

export const sicknessQuestion = { icon: <PromptIcon.Stethoscope />, title: 'Sickness policy for playdates' };

export const familyPrompts = [
  {
    name: 'askUsAbout',
    icon: <PromptIcon.MessageCircle color={Theme.palette.color.lightBrown} />,
    title: 'Ask us about...',
    placeholder: 'What do you / your family love to do?',
  },
  {
    name: 'joinUsIn',
    icon: <PromptIcon.ShootingStar />,
    title: 'Join us in...',
    placeholder: 'From camping to carpooling, what do you want to team up on? ',
  },
  {
    name: 'canHelpWith',
    icon: <PromptIcon.HandHeart />,
    title: 'We can help with...',
    placeholder: 'What resources or hard-earned parent knowledge can you share?',
  },
] as const;
