/** One figure of the benchmark. */
export interface Row {
  /** What was measured, in the words of someone who plays or builds games. */
  what: string;
  figure: number;
  /** `×` for a ratio, nothing for a count. */
  unit: '×' | 'ms' | 'kB' | '';
  /** More than this is a fault. */
  most?: number;
}
