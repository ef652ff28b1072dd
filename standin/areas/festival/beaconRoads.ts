/** The ways between the beacon cities. A city can be attacked once all from which a way leads to it are taken. */
export const roads: readonly (readonly [from: number, to: number])[] = [
  [1, 2],
  [1, 3],
  [1, 4],
  [2, 5],
  [3, 6],
  [4, 7],
  [5, 8],
  [6, 9],
  [7, 10],
  [8, 11],
  [9, 12],
  [10, 13],
  [11, 14],
  [12, 14],
  [13, 14],
];
export const citiesBefore = (city: number): number[] => roads.flatMap(([from, to]) => (to === city ? from : []));
