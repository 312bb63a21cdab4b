/** A gesture has taken the touch over, so nothing under it is pressed when it ends. Phones see to that themselves. */
export const dropPress = () => {};
