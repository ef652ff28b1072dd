import {
  awardStrip,
  box,
  button,
  column,
  digits,
  figure,
  flatList,
  group,
  image,
  inset,
  label,
  namePlate,
  on,
  type Part,
  person,
  picture,
  popup,
  row,
  text,
} from '../../kit/index.ts';
import { tickBox } from '../../shared/tickBox.ts';

const SIDE = { w: 230, h: 276 } as const;
const FEET = 186;

/** One of the two who will fight: his figure, what is left of his health, and his power. */
const side = (number: 1 | 2, caption: string, words: string, sample: number): Part =>
  box(
    `x_box${number}`,
    [
      picture('Hero/heroStand.png', { kind: 'heroStand', x: 25, y: FEET - 22, w: 180 }),
      figure(`x_hero${number}`, {
        x: SIDE.w / 2,
        y: FEET,
        scale: 0.62,
        sample: person(sample, { x: 0, y: 0, h: 290 }),
      }),
      image(`x_scBottom${number}`, 'Fight/fightBarBg.png', { x: 67, y: 204, w: 96, h: 14 }),
      image(`x_scTop${number}`, number === 1 ? 'Fight/fightBar3.png' : 'Fight/fightBar4.png', {
        x: 69,
        y: 207,
        w: 92,
        h: 8,
      }),
      label(caption, words, { style: 'heading', x: 0, y: 0, w: SIDE.w, align: 'center' }),
      on(namePlate({ x: 15, y: 228, w: 200, h: 44 }), [
        digits(`x_fntBox${number}`, `x_fntRunTime${number}`, 'z2865w', {
          font: 'POWER',
          size: 24,
          x: 14,
          y: 10,
          w: 172,
          pack: 'middle',
        }),
      ]),
    ],
    SIDE,
  );

/** The player chooses who fights a guard. */
export default popup(
  {
    title: '挑战守卫',
    w: 640,
    foot: [tickBox({ as: 'x_check3', tick: 'x_check3_3', words: '跳过观看战斗' }), button('x_fight', 'yellow', '挑战')],
  },
  [
    row(
      [
        side(1, 'x_meLab', '我方', 24),
        picture('AsgardIndiana/versus.png', { kind: 'blueSeal', word: '战', w: 70 }),
        side(2, 'x_diLab', '守卫', 31),
      ],
      { w: 568, gap: 19 },
    ),
    text('选择英雄', 'heading'),
    inset(flatList('x_panel', { cell: 'AsgardIndiana/AsgardIndianaHeroList', rows: 1, gap: 17, w: 540, h: 113 }), {
      pad: 14,
    }),
    group([column([text('击杀奖励', 'heading'), awardStrip('x_awardList', { size: 84, w: 568, sample: 3 })])], {
      w: 568,
      h: 118,
    }),
  ],
);
