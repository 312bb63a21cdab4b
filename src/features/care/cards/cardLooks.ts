import type { IconName } from '../../../components';
import { SwapType } from '../../../constants';

type Face = { label: string; icon: IconName };

export const cardLooks: Record<SwapType, { active: Face; expired: Face; placeholder: string }> = {
  [SwapType.CARE_ASK]: {
    active: { label: 'Care ask', icon: 'Sos' },
    expired: { label: 'Care ask (expired)', icon: 'Sos' },
    placeholder:
      'Add details, such as how many kids, a specific timeframe or other helpful info (i.e. if you’ll be unavailable).',
  },
  [SwapType.CARE_OFFER]: {
    active: { label: 'Care offer', icon: 'Gift' },
    expired: { label: 'Care offer (expired)', icon: 'Gift' },
    placeholder:
      'Add details, such as how many kids you can take, who’ll be home and any pickup/drop-off requirements.',
  },
  [SwapType.CARE_SWAP]: {
    active: { label: 'Swap care', icon: 'HeartHandshake' },
    expired: { label: 'Care swap (expired)', icon: 'Gift' },
    placeholder:
      'Add details, such as how many kids need childcare, or specific timeframes when you need support.',
  },
};
