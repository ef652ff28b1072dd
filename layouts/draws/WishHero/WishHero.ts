/*
 * Lays out a draw page with a hero in the middle and six pearls around, each holding a prize icon.
 * The stage lists its parts from back to front, ending with the line that tells how many draws
 * remain until the wished hero is certain. Below come two cards of one make, for the wished hero
 * and for the recruiting reward, and the buttons for one or ten draws.
 */
import {
  awaited,
  box,
  button,
  darkPlate,
  dot,
  group,
  hbox,
  image,
  itemIcon,
  label,
  type Part,
  person,
  picture,
  rowGround,
  text,
} from '../../kit/index.ts';
import { band, title } from '../../shared/awardRow.ts';
import { drawButtons, drawPage } from '../../shared/drawPage.ts';
import { timeLeft } from '../../shared/timeLeft.ts';

/** Where the pearls float, and where they meet. */
const PEARLS = [
  [518, 265],
  [202, 265],
  [536, 93],
  [184, 93],
  [642, 190],
  [78, 190],
] as const;
/**
 * Counted from the corner of the pearl box, as the places of the pearls are. The effect box has no
 * size, so it marks exactly this point.
 */
const MIDDLE = [360, 175] as const;
/**
 * The places are middles, so a pearl reaches 70 to each side: the one at x 642 ends at 712, inside
 * the box of 720.
 */
const PEARL = 140;

/**
 * Names and pictures count from 0 here, so the order of the places decides which pearl picture
 * floats where.
 */
const pearls = PEARLS.map(([x, y], i) =>
  box(
    `x_qiu${i}`,
    [
      picture(`WishHero/pearl${i}.png`, { kind: 'orb', x: 0, y: 0, w: PEARL }),
      itemIcon(`x_icon${i}`, { x: PEARL / 2, y: PEARL / 2, anchor: 0.5, scale: 0.76, touch: true }),
    ],
    { x, y, w: PEARL, h: PEARL, anchor: 0.5 },
  ),
);

/**
 * x_dbBox is a point without size that shrinks its content to 0.58, so the sample figure of 800
 * comes out 464 high.
 */
const stage = [
  picture('PublicSource/rays.png', { centerX: 0, y: 236, w: 460 }),
  picture('Hero/heroStand.png', { kind: 'heroStand', centerX: 0, y: 676, w: 340 }),
  box('x_dbBox', [], { x: 360, y: 712, w: 0, h: 0, scale: 0.58, sample: [person(12, { x: 0, y: 0, h: 800 })] }),
  box('', [...pearls, box('x_effect', [], { x: MIDDLE[0], y: MIDDLE[1], w: 0, h: 0 })], {
    x: 0,
    y: 226,
    w: 720,
    h: 360,
  }),
  darkPlate({ x: 130, y: 742, w: 460, h: 52 }),
  hbox(
    '',
    [
      text('再招募', 'name'),
      awaited(label('x_num', '45', { size: 28, bold: true, tone: 'title' })),
      text('次，必得心愿英雄', 'name'),
    ],
    {
      gap: 8,
      centerX: 0,
      y: 752,
    },
  ),
];

/**
 * Two cards of 341 with 15 at the outer edges leave 8 between them on a width of 720.
 */
const card = (words: string, parts: readonly Part[], place: { left?: number; right?: number }): Part =>
  group([rowGround({ left: 0, right: 0, top: 0, bottom: 0 }), band(), title('', words), ...parts], {
    ...place,
    bottom: 316,
    w: 341,
    h: 146,
    ground: 'silk',
  });

/**
 * x_add lies on the spot of x_heroIcon and starts hidden, so the plus can show in place of the
 * icon.
 */
export default drawPage(
  {
    backdrop: 'WishHero/wishDawn3.jpg',
    place: 'lotusPond',
    h: 636,
    grows: true,
    onStage: stage,
    inCorners: [
      darkPlate({ x: 27, y: 180, w: 240, h: 40 }),
      timeLeft('x_time', { caption: 'x_timeLab', words: '活动时间:', x: 40, y: 190 }),
    ],
    window: ['心愿', '定制'],
  },
  [
    card(
      '心愿英雄',
      [
        itemIcon('x_heroIcon', { x: 22, y: 50, scale: 0.9, touch: true }),
        image('x_add', 'WishHero/add.png', { kind: 'plusCell', x: 22, y: 50, w: 84, touch: true, hidden: true }),
        button('x_reImg', 'blue', '更换', { small: true, right: 40, y: 70 }),
      ],
      { left: 15 },
    ),
    card(
      '招募奖励',
      [
        box(
          'x_taskBox',
          [
            itemIcon('x_taskIcon', { x: 16, y: 4, scale: 0.9 }),
            dot('x_taskRed', { x: 84, y: 0 }),
            awaited(label('x_taskLab', '再招募100次可得', { size: 20, lines: 2, x: 112, y: 12, w: 214 })),
            awaited(label('x_taskNum', '(1200/1500)', { style: 'good', x: 112, y: 54 })),
          ],
          { x: 6, y: 46, w: 329, h: 94, touch: true },
        ),
      ],
      { right: 15 },
    ),
    ...drawButtons(
      { words: '招募一次', price: { icon: 'x_propImg1', amount: 'x_oneLab' } },
      { words: '招募十次', price: { icon: 'x_propImg2', amount: 'x_tenLab' } },
    ),
  ],
);
