type Limited = { value: number; most: number };

export type Figures = Record<string, number | Limited>;

/** For what comes out much the same on any machine. What grows beyond it is a fault to look into. */
export const atMost = (most: number, value: number): Limited => ({ value, most });

/** Prints a line for each figure. One that is over its limit says so, and ends the bench with an error. */
export const report = (figures: Figures) => {
  for (const [name, figure] of Object.entries(figures)) {
    const { value, most } = typeof figure === 'number' ? { value: figure, most: Infinity } : figure;
    const line = `${name}: ${Number(value.toFixed(3))}`;
    if (value <= most) {
      console.log(line);
    } else {
      console.error(`${line}, at most ${most} expected`);
      process.exitCode = 1;
    }
  }
};
