/*
 * Builds the first-charge popup from top to bottom: two choices of amount, a stage with the hero
 * and the offer, three choices of day, and a strip of awards. The stage is put together from
 * constants and smaller groups that share one right-hand column, while both rows of choices come
 * from one helper. The foot shows the total charged beside the main button.
 */
import {
  awardStrip,
  box,
  button,
  darkPlate,
  dot,
  group,
  hbox,
  image,
  inset,
  label,
  list,
  on,
  type Part,
  person,
  picture,
  popup,
  row,
} from '../../kit/index.ts';
import { tabWords } from '../../shared/tab.ts';

/**
 * Sizes both the group and its background picture, so the two stay equal.
 */
const STAGE = { w: 632, h: 380 } as const;
/**
 * The column that the title, the worth plate and the limited extra share. It ends at 336 + 276 =
 * 612, which leaves 20 to the stage's right edge.
 */
const RIGHT = { x: 336, w: 276 } as const;

const worth = on(darkPlate({ ...RIGHT, y: 96, h: 62 }), [
  label('x_tx0', '礼包价值', { style: 'strong', x: 20, y: 21 }),
  label('x_tx1', '388元', { size: 34, bold: true, tone: 'title', right: 20, y: 13 }),
]);

/**
 * The children are placed from the box's own corner, so the plate starts at x 0 and takes only the
 * width from `RIGHT`. The award strip leaves 12 on either side: 276 - 24 = 252.
 */
const extra = box(
  'x_limitBox',
  [
    darkPlate({ x: 0, y: 0, w: RIGHT.w, h: 112 }),
    label('x_limitLab1', '限时额外赠送', { style: 'strong', ground: 'azure', x: 12, y: 8 }),
    label('x_limitLab', '23:59:59', { style: 'name', ground: 'azure', right: 12, y: 6 }),
    awardStrip('x_limitAward', { size: 68, x: 12, y: 38, w: RIGHT.w - 24, sample: 2 }),
  ],
  { ...RIGHT, y: 252, h: 112 },
);

/**
 * The effect and hero boxes are 1 by 1, so their x and y act as anchor points; both stand at x
 * 160, left of the offer column.
 */
const stage = group(
  [
    image('x_bg', 'FirstCharge/stage.jpg', { kind: 'view', sign: 'signs', x: 0, y: 0, ...STAGE, touch: true }),
    box('x_effectBox', [], { x: 160, y: 142, w: 1, h: 1, scale: 1.3 }),
    box('x_heroBox', [], { x: 160, y: 356, w: 1, h: 1, scale: 0.42, sample: person(302, { x: 0, y: 0, h: 800 }) }),
    on(picture('FirstCharge/tag.png', { kind: 'goldTag', x: 14, y: 16, w: 84, h: 34 }), [
      label('x_tx2', '传说', { size: 20, bold: true, color: '#7e4819', align: 'center', centerY: 0 }),
    ]),
    button('x_xiangQing', 'green', '详情', { small: true, x: 14, y: 322 }),
    picture('FirstCharge/title.png', { kind: 'lettering', word: '首充豪礼', ...RIGHT, y: 18, h: 66 }),
    worth,
    label('x_tx3', '提升VIP权益+', { style: 'strong', x: RIGHT.x + 4, y: 176 }),
    label('x_tx4', '海量装备+海量招募', { style: 'strong', x: RIGHT.x + 4, y: 208 }),
    extra,
  ],
  { ...STAGE, ground: 'scenery' },
);

/** A tab whose label and dot have numbers of their own. */
const choice = (as: string, caption: string, words: string, red: string, w: number): Part =>
  on(image(as, 'PublicImage/Img_public_tabBtn1.png', { w, h: 46, touch: true }), [
    tabWords(caption, words, { w }),
    dot(red),
  ]);

/**
 * Both rows of choices come out as wide as the stage: 2 × 310 + 12 = 632 and 3 × 202 + 2 × 13 =
 * 632. A new width or gap has to keep that sum. The award inset's 122 is the list's 94 plus a pad
 * of 14 above and below.
 */
export default popup(
  {
    title: '首充礼包',
    w: 704,
    foot: [
      hbox('', [label('x_lab2', '累计充值:', 'caption'), label('x_lab3', '12800', 'good'), label('x_lab4', '元')], {
        gap: 6,
      }),
      button('x_btn', 'yellow', '充值', { caption: 'x_lab1' }),
    ],
  },
  [
    row(
      [
        choice('x_select1', 'x_lab5', '累充6元', 'x_red1', 310),
        choice('x_select2', 'x_lab6', '累充30元', 'x_red2', 310),
      ],
      { gap: 12, h: 46 },
    ),
    stage,
    row(
      [
        choice('x_btn1', 'x_lab7', '即可领取', 'x_btnRed1', 202),
        choice('x_btn2', 'x_lab8', '第2天可领', 'x_btnRed2', 202),
        choice('x_btn3', 'x_lab9', '第3天可领', 'x_btnRed3', 202),
      ],
      { gap: 13, h: 46 },
    ),
    inset(list('x_list', { cell: 'FirstCharge/FirstChargeList', rows: 1, gap: 10, h: 94 }), { pad: 14, h: 122 }),
  ],
);
