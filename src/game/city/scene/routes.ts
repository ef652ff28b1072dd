/** Where people walk in the city. Points count from the left edge of the picture, 360 before that of the screen. */
export type Point = readonly [x: number, y: number];
export interface Rectangle {
  start: Point;
  finish: Point;
}

/** The special walker's place before the palace. */
export const midRandomArr: Rectangle = { start: [828, 485], finish: [979, 557] };
/** Where the first walker strolls when he has come to the square. */
export const randomArr: readonly Rectangle[] = [{ start: [632, 578], finish: [911, 597] }];

export const birthPoints: readonly Point[] = [
  [869, 522],
  [594, 642],
  [227, 495],
  [1347, 635],
  [700, 305],
  [1006, 326],
  [374, 407],
];

/** The roads that lead on from `birthPoints`. They avoid places where a building would hide half of a walker. */
export const routes: readonly (readonly Point[])[] = [
  [
    [800, 566],
    [700, 588],
  ],
  [
    [600, 730],
    [648, 836],
    [732, 930],
    [738, 1070],
    [732, 1100],
  ],
  [
    [380, 548],
    [550, 574],
    [690, 560],
  ],
  [
    [1220, 596],
    [1100, 572],
  ],
  [
    [776, 318],
    [778, 372],
    [764, 440],
    [768, 500],
  ],
  [
    [1220, 380],
    [1440, 396],
  ],
  [
    [200, 360],
    [0, 336],
  ],
];
