/** What the screens of the codex have in common. */
import { box, image, type Part, type PictureOptions, person, picture } from '../kit/index.ts';

/** The pictures of a window's tabs, chosen and not, for the `also` of any picture in its scene. */
export const tabPictures = (
  tabs: Record<string, readonly [word: string, sign: string]>,
): NonNullable<PictureOptions['also']> =>
  Object.fromEntries(
    Object.entries(tabs).flatMap(([path, [word, sign]]) => [0, 1].map((on) => [`${path}_${on}.png`, { word, sign }])),
  );

export const CODEX_TABS = ['英雄', '皮肤', '圣物'];

const ON_A_POINT = { outside: 'it stands on a point' } as const;

/** A large figure whose feet are at the corner of what holds it, and its outline while it loads: `showFigure`. */
export const codexFigure = (): Part[] => [
  image('x_jianYing', 'Hero/HeroUpLv/img_jybg.png', {
    x: 0,
    y: 18,
    anchor: [0.5, 1],
    h: 430,
    hidden: true,
    ...ON_A_POINT,
  }),
  box('x_figure', [], { x: 0, y: 0, w: 1, h: 1, scale: 0.54, sample: person(24, { x: 0, y: 0, h: 800 }) }),
];

export const stone = (): Part =>
  picture('Hero/heroStand.png', { kind: 'heroStand', x: -190, y: -42, w: 380, ...ON_A_POINT });
