/** How far off `timeAt` may be: the header tells whole seconds, and an answer takes its time. */
const TOLERANCE_MS = 3000;

let aheadMs = 0;

/** The backend's clock, which stamps events; a phone's own may be minutes off. */
export const backendClock = {
  toleranceMs: TOLERANCE_MS,

  /** Takes the `Date` header of an answer. */
  observe: (date: unknown): void => {
    const difference = Date.parse(String(date)) - Date.now();

    if (!Number.isNaN(difference)) {
      aheadMs = Math.abs(difference) > TOLERANCE_MS ? difference : 0;
    }
  },

  /** What the backend's clock showed at a time of this phone's. */
  timeAt: (phoneTime: number): number => phoneTime + aheadMs,
};
