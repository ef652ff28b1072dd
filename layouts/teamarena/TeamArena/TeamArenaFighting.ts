/*
 * Builds the popup shown before a fight: two fighters facing each other on a dark plate, with a
 * seal between them and three marks for the fights.
 */
import { darkPlate, headIcon, image, label, numbered, on, type Part, type Scene, view } from '../../kit/index.ts';

/**
 * Both sides use the same distances, measured from opposite edges: the head ends at 28 + 110 = 138
 * and the words start at 156. Number 1 stands on the left, and 2 mirrors it on the right. The
 * number also ends the names, as in x_head1.
 */
const fighter = (n: 1 | 2): Part[] => {
  const side = n === 1 ? { left: 28 } : { right: 28 };
  return [
    headIcon(`x_head${n}`, { ...side, top: 24, w: 110 }),
    label(`x_name${n}`, '一剑霜寒十四州', {
      style: 'name',
      align: n === 1 ? 'left' : 'right',
      ...(n === 1 ? { left: 156 } : { right: 156 }),
      w: 190,
      top: 40,
    }),
    label(`x_power${n}`, '战力:1286万', {
      style: 'strong',
      align: n === 1 ? 'left' : 'right',
      ...(n === 1 ? { left: 156 } : { right: 156 }),
      w: 190,
      top: 80,
    }),
  ];
};

/** Who meets whom, and how the fights before have ended. */
export default {
  ...view(
    [
      on(darkPlate({ x: 0, y: 500, w: 720, h: 230 }), [
        ...fighter(1),
        ...fighter(2),
        image('', 'TeamArena/versus.png', { kind: 'seal', word: '战', centerX: 0, top: 40, w: 76 }),
        ...numbered('x_mark', 3, (as, n) =>
          image(as, 'WangZuoWar/wz_22.png', { centerX: (n - 2) * 84, top: 152, w: 56 }),
        ),
      ]),
    ],
    { ground: 'azure' },
  ),
  shown: 'popup',
} satisfies Scene;
