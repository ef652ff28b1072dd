/** What was measured of the game, and what it is compared with, which was measured in the same run. */
export interface Line {
  name: string;
  ours: number;
  other: number;
  ratio: number;
}

export const middle = (values: readonly number[]): number => values.toSorted((a, b) => a - b)[values.length >> 1]!;
