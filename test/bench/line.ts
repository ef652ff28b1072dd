/** One measurement against another in the same run. */
export interface Line {
  name: string;
  ours: number;
  other: number;
  ratio: number;
}
