/** The places of a tier's nodes on its picture. */
import type { Point } from '../../../engine/Node.ts';

const UPRIGHT = [
  [84, 631],
  [212, 775],
  [305, 603],
  [185, 446],
  [192, 218],
  [356, 275],
  [506, 214],
  [640, 309],
  [498, 404],
  [469, 708],
  [617, 567],
] as const;
const MIRRORED = [
  [84, 318],
  [213, 173],
  [304, 351],
  [194, 507],
  [190, 736],
  [357, 679],
  [505, 741],
  [640, 647],
  [500, 549],
  [468, 246],
  [615, 392],
] as const;

/** The places on each picture, by the digit at the end of the picture's name. Even ones lack the last node. */
const layouts: Readonly<Record<string, readonly (readonly [x: number, y: number])[]>> = {
  1: UPRIGHT,
  2: UPRIGHT.slice(0, -1),
  3: MIRRORED,
  4: MIRRORED.slice(0, -1),
};

/** The place of a level's node. Undefined for the level with which a method begins, which has no node. */
export function getBuildPosition({ tierImage, place }: { tierImage: string; place: number }): Point | undefined {
  const point = layouts[tierImage.at(-'1.png'.length) ?? '']?.[place - 1];
  return point && { x: point[0], y: point[1] };
}
