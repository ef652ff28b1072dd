import { image, type Names, type Part, piece } from '../kit/index.ts';
import { heroWithLevel } from './garrisonHero.ts';

interface Options {
  /** A tap on the portrait does something. */
  touch?: boolean;
  names?: Names<'icon' | 'levelBox' | 'level' | 'barGround' | 'bar' | 'fallen'>;
}

/** A hero who takes his wounds from one fight into the next, 94 x 113: `showWoundedHero(this.hero, …)`. */
export function woundedHero({ touch = false, names }: Options = {}): Part[] {
  const node = piece('hero', names);
  return [
    ...heroWithLevel(node, { touch }),
    node('barGround', (as) => image(as, 'Fight/fightBarBg.png', { x: 0, y: 99, w: 94, h: 12 })),
    node('bar', (as) => image(as, 'Fight/fightBar3.png', { x: 1, y: 101, w: 92, h: 8, sample: { width: 60 } })),
    node('fallen', (as) => image(as, 'DunJia/DunJiaImg12.png', { x: 22, y: 22, w: 50, hidden: true })),
  ];
}
