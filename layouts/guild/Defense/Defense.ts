/*
 * Combines a state map with the shared war frame and marks the scene as a panel.
 */
import { STATE_LAND } from '../../../standin/art/draw/stateLand.ts';
import { type Scene, view } from '../../kit/index.ts';
import { warFrame, warMap } from '../../shared/cityWar.ts';

/**
 * Maps the paths for levels 2 and 3 to the same kind as level 1's picture.
 */
const grounds = Object.fromEntries([2, 3].map((lv) => [`Defense/cityMap/city_map_bg${lv}.jpg`, { kind: 'stateLand' }]));

/** A state with its cities, which code puts on the land. */
export default {
  ...view([
    warMap('Defense/cityMap/city_map_bg1.jpg', {
      kind: 'stateLand',
      w: STATE_LAND.width,
      also: grounds as Record<string, { kind: 'stateLand' }>,
    }),
    ...warFrame,
  ]),
  shown: 'panel',
} satisfies Scene;
