/** A few things of this area, so that awards can show them. */
import type { Pictures, Rows } from '../../area.ts';

/**
 * The ids 1 and 2 lie well below those that `pieces.ts` builds, the lowest of which is 1011, so
 * the two sets of rows don't collide.
 */
export const rows: Rows = {
  zwsdEquipConfig: [
    {
      id: 1,
      name: '天枢星盘',
      type: 1,
      quality: 6,
      siteId: 1,
      icon: 'image/PropIcon/polarStar.png',
      source: '7',
      effect: 'image/zwsd/1.json',
    },
    {
      id: 2,
      name: '摇光玉盘',
      type: 1,
      quality: 4,
      siteId: 2,
      icon: 'image/PropIcon/jadeDisc.png',
      source: '7',
      effect: 'image/zwsd/0',
    },
  ],
};

/**
 * Each key has to equal an `icon` above.
 */
export const pictures: Pictures = {
  'image/PropIcon/polarStar.png': { sign: 'polar-star:gold' },
  'image/PropIcon/jadeDisc.png': { sign: 'moon:jade' },
};
