import { NUXBullets, NUXSheet, type NUXBullet } from '../../../components';
import { SwapType } from '../../../constants';
import { WarmTitle } from '../WarmTitle';

/** Spelled out, since its joiner cannot be seen and is easily lost. */
const RAISED_HAND = '\u{1F64B}\u{1F3FB}\u200D\u2642\uFE0F';

const hints: Record<SwapType, { title: string; bullets: NUXBullet[] }> = {
  [SwapType.CARE_ASK]: {
    title: 'Get care, easy peasy!',
    bullets: [
      ['❤️', 'Ask your chat group for help with childcare (AKA request a drop-off playdate)'],
      [RAISED_HAND, 'A family accepts your request'],
      ['✨', 'Tandrel manages scheduling and reminders, so you don’t have to!'],
      ['🎁', 'Consider creating a care offer care to return the favor'],
    ],
  },
  [SwapType.CARE_OFFER]: {
    title: 'Give care, easy peasy!',
    bullets: [
      ['❤️', 'Offer your chat group childcare (AKA a first-come, first-served drop-off playdate)'],
      [RAISED_HAND, 'A family accepts your offer'],
      ['✨', 'Tandrel manages scheduling and reminders, so you don’t have to!'],
    ],
  },
  [SwapType.CARE_SWAP]: {
    title: 'Give and get care, easy peasy!',
    bullets: [
      ['❤️', 'Ask your chat group for help with childcare, and offer options for returning the favor'],
      [RAISED_HAND, 'A family accepts your request and offer.'],
      ['✨', 'Tandrel manages scheduling and reminders, so don’t you have to!'],
    ],
  },
};

type Props = { swapType: SwapType; isVisible: boolean; onDismiss: () => void; onTabOutside?: () => void };

/** Shows until a family has shared its first care tool of a kind. */
export const CareOnboardingNUX = ({ swapType, ...sheet }: Props) => (
  <NUXSheet
    {...sheet}
    label={hints[swapType].title}
    title={<WarmTitle text={hints[swapType].title} />}
    info={<NUXBullets bullets={hints[swapType].bullets} />}
  />
);
