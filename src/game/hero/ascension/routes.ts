/** A point on one of the two route maps. */
export interface Spot {
  readonly x: number;
  readonly y: number;
}

export const ROUTE_MAP = { width: 504, height: 416 } as const;
export const routeType = { soar: 1, world: 2 } as const;
export type RouteType = (typeof routeType)[keyof typeof routeType];

const spots = (...pairs: readonly (readonly [x: number, y: number])[]): Spot[] => pairs.map(([x, y]) => ({ x, y }));

/** A way up the mountain, and a constellation. Both leave the upper left corner free for the map's name. */
const shapes = {
  [routeType.soar]: spots([70, 370], [230, 345], [400, 310], [280, 235], [150, 195], [350, 125]),
  [routeType.world]: spots(
    [55, 365],
    [75, 245],
    [165, 185],
    [200, 315],
    [300, 370],
    [430, 350],
    [340, 255],
    [280, 130],
    [380, 165],
    [455, 115],
  ),
};
const NAME = { x: 12, y: 12, width: 200 } as const;

/** Maps count from 1; every second one is the mirror image of the one before. */
const isMirrored = (routeNum: number): boolean => routeNum % 2 === 0;

export function getPointPos(type: RouteType, routeNum: number): readonly Spot[] {
  if (routeNum < 1) return [];
  return isMirrored(routeNum) ? shapes[type].map(({ x, y }) => ({ x: ROUTE_MAP.width - x, y })) : shapes[type];
}

/** Where the plate with a map's name stands. */
export const getWorldRoutePos = (routeNum: number): Spot => ({
  x: isMirrored(routeNum) ? ROUTE_MAP.width - NAME.x - NAME.width : NAME.x,
  y: NAME.y,
});
