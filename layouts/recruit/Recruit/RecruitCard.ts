/*
 * Lays out a recruit card of 190 by 256 with a back, a face that starts hidden, and a glow and a
 * flash that start fully transparent. The face holds two alternatives in the same rectangle, a
 * hero and a thing: the hero's box starts visible and the thing's hidden, while one name label
 * serves both. The rays stand outside `x_card`, so they do not turn with it.
 */
import { box, cell, darkPlate, image, itemIcon, label, on } from '../../kit/index.ts';
import { turningLight } from '../../shared/altar.ts';

const [W, H] = [190, 256];
/**
 * The margins are even: 6 + 178 + 6 = 190 across and 2 + 252 + 2 = 256 down. Portrait, plate, back
 * and flash share this rectangle and so cover each other exactly. The glow is derived from it, 23
 * wider on each side: x -17, y -21, 224 by 298.
 */
const CARD = { x: 6, y: 2, w: 178, h: 252 } as const;
const WHOLE = { x: 0, y: 0, w: W, h: H } as const;
const LIGHT = { outside: 'light falls beyond the card' } as const;

/**
 * Quality 5 is described at `x_glow` itself, so only 1 to 4 are mapped here and handed over as
 * `also`.
 */
const glows = Object.fromEntries(
  [1, 2, 3, 4].map((quality) => [`Recruit/cardGlow${quality}.png`, { kind: 'tileGlow', quality } as const]),
);

const hero = [
  image('x_portrait', 'image/HeroCard/herocard105_5_0.png', CARD),
  image('x_race', 'PublicImage/img_race_1.png', { x: 16, y: 12, w: 34 }),
  image('x_classes', 'PublicImage/img_class_2.png', { x: 16, y: 48, w: 34 }),
  image('x_newImg', 'Recruit/newHero.png', { kind: 'seal', word: '新', x: 134, y: 4, w: 52, rotation: 10 }),
  on(darkPlate({ as: 'x_debrisImg', x: 35, y: 180, w: 120, h: 30 }), [
    label('x_num', '碎片×30', { size: 18, align: 'center', top: 6 }),
  ]),
];
const thing = [darkPlate(CARD), turningLight('', W / 2, 112, 170), itemIcon('x_icon', { x: 39, y: 56, scale: 1.2 })];
const face = [
  box('x_heroBox', hero, WHOLE),
  box('x_propBox', thing, { ...WHOLE, hidden: true }),
  label('x_name', '灵珠童子碎片', { style: 'name', align: 'center', y: 216 }),
];

/** One thing of a recruit's result. Code turns `x_card` about its middle. */
export default cell(
  W,
  H,
  [
    turningLight('x_rays', W / 2, H / 2, 470, { hidden: true, ...LIGHT }),
    box(
      'x_card',
      [
        image('x_glow', 'Recruit/cardGlow5.png', {
          kind: 'tileGlow',
          quality: 5,
          also: glows,
          edges: '50,50,50,50',
          alpha: 0,
          ...LIGHT,
          x: CARD.x - 23,
          y: CARD.y - 23,
          w: CARD.w + 46,
          h: CARD.h + 46,
        }),
        image('x_back', 'Recruit/cardBack.png', { kind: 'cardBack', ...CARD, sample: false }),
        box('x_face', face, { ...WHOLE, touch: true, hidden: true, sample: true }),
        image('x_flash', 'Recruit/flash.png', { kind: 'whiteBar', edges: '5,7,5,7', ...CARD, alpha: 0 }),
      ],
      { x: W / 2, y: H / 2, w: W, h: H, anchor: 0.5 },
    ),
  ],
  'scenery',
);
