import { useState } from 'react';

import { useParameterizedSelector } from '../../../store';
import { select } from '../../../store/selectors';
import { PhoneUtil } from '../../../utils';

/** The other imported adult, who may have left the household by the time one comes back to a screen. */
export const useAdditionalNumber = () => {
  const otherParent = useParameterizedSelector(select.selfUser.otherParentSelector, true);
  // Fixed, so that the screen still reads right while that adult is being removed.
  const [{ number, name }] = useState(() => ({
    number: PhoneUtil.formatIncomplete(otherParent?.approvedPhone ?? ''),
    name: otherParent?.name ?? '',
  }));

  return { otherParent, number, name };
};
