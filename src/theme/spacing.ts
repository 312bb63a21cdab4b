export const spaceUnit = 8;

/** Points for a multiple of the unit; fractions and negative multiples are common. */
export const spacing = (multiple: number) => multiple * spaceUnit;
