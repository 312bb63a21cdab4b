import { useState } from 'react';

import type { User } from '../../../types';
import { ECarouselFamilyItemType } from '../photos/photoKinds';
import { familyItem, familyItems, keyOf, type CarouselFamilyItem } from './familyItems';

/** The family itself is selected at first, and again when the selected member is gone. */
export const useSelectedItem = (family: User, selectedMemberId?: number) => {
  const items = familyItems(family);
  const asked = items.find(
    ({ id, type }) => id === selectedMemberId && type !== ECarouselFamilyItemType.FAMILY,
  );
  const [selection, setSelection] = useState({ selectedMemberId, key: asked && keyOf(asked) });
  if (selection.selectedMemberId !== selectedMemberId) {
    setSelection({ selectedMemberId, key: asked ? keyOf(asked) : selection.key });
  }

  return {
    items,
    selected: items.find(item => keyOf(item) === selection.key) ?? familyItem(family),
    select: (item: CarouselFamilyItem) => setSelection({ selectedMemberId, key: keyOf(item) }),
  };
};
