/*
 * Draws one 112 by 112 plot as layers: `x_touying` lies outside the touchable `x_box`, which holds
 * the picture and what frames or covers it. `x_img` is a chest by default, and `also` describes
 * five more pictures that it may show. The ground, frame, lock and next-layer label start hidden,
 * so they have to be switched on for plots that need them.
 */
import { box, cell, image, label } from '../../kit/index.ts';

/**
 * Centres the picture across the plot: 20 + 72 + 20 = 112.
 */
const thing = { x: 20, y: 12, w: 72 } as const;

/** A plot of the map: a guard, something to take, or nothing. */
export default cell(
  112,
  112,
  [
    image('x_touying', 'AsgardIndiana/AsgardIndiana_img37.png', { x: 15, y: 76, w: 82 }),
    box(
      'x_box',
      [
        image('x_di', 'Fight/FightImg11.png', { x: 14, y: 10, w: 84, hidden: true }),
        image('x_img', 'AsgardIndiana/chest.png', {
          kind: 'chest',
          ...thing,
          h: 72,
          sample: 'AsgardIndiana/chest.png',
          also: {
            'AsgardIndiana/wheel.png': { kind: 'sign', sign: 'ship-wheel:gold' },
            'AsgardIndiana/drug.png': { kind: 'sign', sign: 'round-potion:jade' },
            'AsgardIndiana/rune.png': { kind: 'sign', sign: 'rune-stone:gold' },
            'AsgardIndiana/merchant.png': { kind: 'sign', sign: 'shop:peach' },
            'AsgardIndiana/gate.png': { kind: 'sign', sign: 'stairs:gold' },
          },
        }),
        image('x_kuang', 'AsgardIndiana/AsgardIndiana_img5.png', { x: 6, y: 2, w: 100, hidden: true }),
        image('x_lock', 'PublicImage/img_lock.png', { x: 66, y: 60, w: 36, hidden: true }),
      ],
      { x: 0, y: 0, w: 112, h: 112, touch: true },
    ),
    label('x_nextLab', '前往下一层', {
      size: 18,
      bold: true,
      tone: 'title',
      align: 'center',
      x: 0,
      y: 90,
      w: 112,
      hidden: true,
    }),
  ],
  'scenery',
);
