/** Where the cities stand on the map, by id: the upper left corner of each one's node. */
const PLACES: Readonly<Record<number, readonly [x: number, y: number]>> = {
  1: [-9, 483],
  2: [75, 251],
  3: [269, 500],
  4: [4, 805],
  5: [401, 196],
  6: [684, 432],
  7: [445, 783],
  8: [833, 126],
  9: [864, 588],
  10: [800, 874],
  11: [1165, 202],
  12: [1095, 455],
  13: [1159, 809],
  14: [1493, 540],
};
export const CITY_SIZE = 262;

/** Where a city stands; undefined for one without a place, which doesn't show. */
export const placeOf = (cityId: number): readonly [x: number, y: number] | undefined => PLACES[cityId];
