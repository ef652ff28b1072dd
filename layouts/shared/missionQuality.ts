import type { PictureOptions } from '../kit/index.ts';

const plate = (quality: number) => ({ kind: 'qualityPlate', quality }) as const;

/** The ground of a mission's name, in the colour of its quality. */
export const qualityPlates: PictureOptions = {
  ...plate(1),
  also: Object.fromEntries([2, 3, 4, 5, 6].map((quality) => [`Bounty/b_quality${quality}.png`, plate(quality)])),
  edges: '20,40,20,40',
};
