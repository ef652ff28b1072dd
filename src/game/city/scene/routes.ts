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

/** From there along the roads, and back again. */
export const routes: readonly (readonly Point[])[] = [
  [
    [800, 560],
    [720, 588],
  ],
  [
    [600, 730],
    [648, 836],
    [732, 930],
    [738, 1070],
    [690, 1200],
  ],
  [
    [400, 540],
    [560, 566],
    [690, 556],
  ],
  [
    [1220, 596],
    [1060, 566],
    [900, 556],
  ],
  [
    [840, 306],
    [780, 370],
    [764, 440],
  ],
  [
    [1220, 380],
    [1400, 398],
  ],
  [
    [530, 346],
    [690, 314],
  ],
];
