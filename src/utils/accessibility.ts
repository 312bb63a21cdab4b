/** For what lies beside or beneath the shown screen: neither a screen reader nor the keyboard gets there. */
export const outOfReach = { 'aria-hidden': true, inert: true } as const;

/**
 * Lets a screen reader say `text` after a control's name. Phones take it from
 * the control itself, the browser from the element with this id.
 */
export const describedBy = (id: string, text: string) => ({
  accessibilityHint: text,
  'aria-describedby': id,
});

/** For a button that stays pressed. Phones read the first of these, the browser the second. */
export const toggled = (isOn: boolean) => ({ accessibilityState: { selected: isOn }, 'aria-pressed': isOn });
