type Range = { start: number; end: number };

/** The bytes that a "Range" header asks for, both ends included. Absent for a header that is to be ignored. */
export const byteRange = (header: string | undefined, size: number): Range | 'unsatisfiable' | undefined => {
  const [, first, last] = /^bytes=(\d*)-(\d*)$/.exec(header ?? '') ?? [];
  if (!first && !last) return undefined;

  const start = first ? Number(first) : Math.max(0, size - Number(last));
  const end = first && last ? Math.min(Number(last), size - 1) : size - 1;
  return start > end ? 'unsatisfiable' : { start, end };
};
