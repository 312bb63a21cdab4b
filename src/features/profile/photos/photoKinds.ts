export enum ECarouselFamilyItemType {
  FAMILY,
  ADULT,
  CHILD,
}

/** What an empty photo slot says. */
export const slotLabels: Record<ECarouselFamilyItemType, string> = {
  [ECarouselFamilyItemType.FAMILY]: 'Add a <h>family</h>\nprofile photo',
  [ECarouselFamilyItemType.ADULT]: "Add <h>adult's</h>\nprofile photo",
  [ECarouselFamilyItemType.CHILD]: "Add <h>child's</h>\nprofile photo",
};
