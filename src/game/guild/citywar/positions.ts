/**
 * Where the cities stand on the map of a state, by the state's level and the city's `sequence`: the upper left corner of
 * a city's button, in pixels of the map.
 */
type Spot = readonly [x: number, y: number];

/** Half the width of a city's button. */
export const HALF_CITY = 138;

const maps: Readonly<Record<number, readonly Spot[]>> = {
  1: [
    [0, 270],
    [10, 700],
    [244, 486],
    [480, 268],
    [512, 706],
    [924, 290],
    [752, 500],
  ],
  2: [
    [0, 480],
    [200, 268],
    [212, 706],
    [420, 486],
    [620, 264],
    [640, 712],
    [924, 300],
    [800, 500],
  ],
  3: [
    [0, 268],
    [0, 706],
    [196, 486],
    [390, 266],
    [410, 710],
    [600, 400],
    [672, 712],
    [924, 280],
    [812, 510],
  ],
};

export const getPosArr = (lv: number): readonly Spot[] => maps[lv] ?? [];
