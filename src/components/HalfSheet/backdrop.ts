/** A tap beside a sheet closes it; a screen reader finds that under this name. */
export const backdrop = {
  backdropProps: { accessibilityRole: 'button', accessibilityLabel: 'Hide sheet' },
} as const;
