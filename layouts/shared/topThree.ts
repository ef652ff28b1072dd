/** The best three of a contest that is over, for a pop-up of 704: `showTopThree(this, holders)`. */
import { awaited, group, headIcon, label, type Names, type Part, piece } from '../kit/index.ts';
import { podium } from './podium.ts';

type Role = 'head' | 'level';

interface TopThreeOptions {
  /** Fields of the nodes, before the number of the place. */
  names?: Names<Role | 'figure' | 'name' | 'vacant'>;
}

const STEP = 210;

export function topThree({ names = {} }: TopThreeOptions = {}): Part[] {
  const { head, level, ...seats } = names;
  /** Below the figures: the second, the first, the third. */
  const face = (n: number, offset: number): Part => {
    const fields = { ...(head && { [`head${n}`]: head + n }), ...(level && { [`level${n}`]: level + n }) };
    const node = piece<string>('faces', fields);
    return group([
      node(`head${n}`, (as) => headIcon(as, { x: 330 + offset - 76, y: 0, w: 72 })),
      node(`level${n}`, (as) => awaited(label(as, '120级', { style: 'heading', x: 330 + offset + 6, y: 24 }))),
    ]);
  };
  return [
    // Room for the title above a player on a high mount.
    group([], { w: 660, h: 24 }),
    podium({ likes: false, step: STEP, names: seats }),
    group([face(1, 0), face(2, -STEP), face(3, STEP)], { h: 76 }),
  ];
}
