/*
 * The page of a skin on sale: the hero stands in the wardrobe with a row of heads above him and
 * the skin's bonuses beside him. Below are the time left and two rows, one to buy the skin and one
 * with a free award, both built by the same function.
 */
import {
  awaited,
  awardStrip,
  button,
  darkPlate,
  figurePanel,
  flatList,
  group,
  image,
  label,
  on,
  type Part,
  roomGround,
  row,
  rowGround,
  space,
  text,
} from '../../kit/index.ts';
import { claimEnd } from '../../shared/claimRow.ts';
import { heroFigure, roundButton } from '../../shared/heroStage.ts';
import { timeLeft } from '../../shared/timeLeft.ts';

/**
 * Shared by the names and the values of the bonuses, which are two labels: line n of one faces
 * line n of the other only while size, height and number of lines agree.
 */
const bonuses = { size: 18, bold: true, lines: 6, y: 46 } as const;

/** An arrow that shows while the list has more heads on its side. */
const more = { top: 93, w: 30, hidden: true } as const;

/**
 * The list runs from 48 to 671, between the two arrows. Five heads take 5 × 110 + 4 = 554 of its
 * 623, so a sixth is cut off and has to be scrolled to.
 */
const around = [
  heroFigure('x_heroBox', { scale: 0.42 }),
  flatList('x_list', { cell: 'LimitSale/LimitSaleList', rows: 1, gap: 1, x: 48, top: 56, w: 623, h: 110 }),
  image('x_zuoImg', 'PublicImage/img_arrow.png', { ...more, x: 8, mirrored: true }),
  image('x_youImg', 'PublicImage/img_arrow.png', { ...more, right: 8 }),
  awaited(
    image('x_skinName', 'LimitSale/skinName0.png', {
      kind: 'lettering',
      word: '踏雪寻梅',
      x: 16,
      top: 186,
      w: 200,
      h: 50,
    }),
  ),
  roundButton('x_storyBtn', '故事', 'open-book:paper', { x: 40, bottom: 50 }),
  on(darkPlate({ right: 14, bottom: 90, w: 190, h: 212 }), [
    text('时装加成', { style: 'name', size: 22, centerX: 0, y: 12 }),
    awaited(label('x_addName', '生命\n暴击伤害', { ...bonuses, x: 16, w: 92 })),
    awaited(label('x_addAtt', '+1500\n+10%', { ...bonuses, tone: 'good', align: 'right', x: 110, w: 66 })),
  ]),
];

/**
 * `end` comes last and brings its own places, since the right side differs: a button with its
 * stamp, or the end of a claim row.
 */
const offer = (words: string, awards: Part, end: readonly Part[]): Part =>
  group(
    [
      rowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
      text(words, { style: 'heading', x: 22, centerY: -2 }),
      awards,
      ...end,
    ],
    {
      w: 664,
      h: 140,
    },
  );

/**
 * x_draw starts hidden in the corner of x_buyBtn.
 */
export default figurePanel({ ground: roomGround('wardrobe'), window: ['皮肤', '商店'] }, around, [
  row([label('x_timeLab1', '2026.12.20-2026.12.27', 'caption'), space, timeLeft('x_time')], {
    left: 20,
    right: 20,
    h: 44,
  }),
  offer('购买可得', awardStrip('x_awardList', { size: 84, x: 124, y: 26, w: 360 }), [
    button('x_buyBtn', 'yellow', '648元', { small: true, right: 29, y: 46 }),
    image('x_draw', 'PublicImage/img_sellout.png', { right: 42, y: 38, hidden: true }),
  ]),
  offer('免费奖励', awardStrip('x_freeAward', { size: 84, x: 124, y: 26, w: 360, sample: 1 }), claimEnd({}, 48)),
]);
