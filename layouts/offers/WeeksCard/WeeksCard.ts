/*
 * Builds a pop-up to sell cards: three products to choose from, a stage for the chosen one, a row
 * for its days, and its awards. The stage and the button are made first and put in whole. The
 * button goes to the foot, apart from the parts that follow one another in the body.
 */
import {
  awardStrip,
  box,
  button,
  dot,
  group,
  image,
  inset,
  label,
  list,
  on,
  type Part,
  picture,
  popup,
  row,
} from '../../kit/index.ts';
import { tabWords } from '../../shared/tab.ts';
import { timeLeft } from '../../shared/timeLeft.ts';

/**
 * The stage and its picture both spread this size, and the row of days below takes its width, so a
 * change here moves all of them.
 */
const STAGE = { w: 632, h: 260 } as const;

/**
 * `x_box` is a point of 1 by 1 at x 150, not a frame. The sample card is 140 wide and starts at
 * -70, so it goes from 80 to 220 with the point in its middle.
 */
const stage = group(
  [
    picture('WeeksCard/stage.jpg', { kind: 'view', sign: 'vault', x: 0, y: 0, ...STAGE }),
    box('x_box', [], {
      x: 150,
      y: 190,
      w: 1,
      h: 1,
      sample: picture('look/card.png', { kind: 'sign', sign: 'ticket:gold', x: -70, y: -130, w: 140 }),
    }),
    picture('WeeksCard/title.png', { kind: 'lettering', word: '黑金周卡', x: 300, y: 30, w: 300, h: 76 }),
    label('x_lab1', '一次购买，连续七天登录领取，奖励不容错过！', {
      style: 'strong',
      x: 306,
      y: 124,
      w: 286,
      lines: 2,
    }),
    timeLeft('x_labNum', { caption: 'x_lab0', words: '活动时间:', x: 306, y: 204 }),
  ],
  { ...STAGE, ground: 'scenery' },
);

/**
 * Three of these with two gaps of 13 make 3 * 202 + 26 = 632, just the width of the stage.
 */
const product = (as: string, caption: string, words: string, red: string): Part =>
  on(image(as, 'PublicImage/Img_public_tabBtn1.png', { w: 202, h: 46, touch: true }), [
    tabWords(caption, words, { w: 202 }),
    dot(red),
  ]);

/**
 * The price is a label from edge to edge of the button, so it stays in the middle at any length.
 */
const buy = on(button('x_buyBtn', 'yellow', '', { w: 200 }), [
  label('x_buyLab', '128元', { size: 24, bold: true, color: '#7e4819', align: 'center', left: 0, right: 0, top: 12 }),
  image('x_djqImg', 'DiJinQuan/djq_img1.png', { x: 16, y: 10, w: 32 }),
]);

/**
 * `x_list` and `x_packLab` fill the same 632 by 50, so only one of them can be read at a time.
 */
export default popup({ title: '黑金周卡', w: 704, foot: [buy] }, [
  row(
    [
      product('x_btn', 'x_btn0Lab', '高级黑金周卡', 'x_red'),
      product('x_btn1', 'x_btn1Lab', '尊贵黑金周卡', 'x_red1'),
      product('x_btn2', 'x_btn2Lab', '黑金直购礼包', 'x_red2'),
    ],
    { gap: 13, h: 46 },
  ),
  stage,
  group(
    [
      list('x_list', { cell: 'WeeksCard/WeeksCardItem', rows: 1, gap: 7, x: 0, y: 0, w: STAGE.w, h: 50 }),
      label('x_packLab', '', { style: 'heading', align: 'center', valign: 'middle', x: 0, y: 0, w: STAGE.w, h: 50 }),
    ],
    { w: STAGE.w, h: 50 },
  ),
  inset(awardStrip('x_award', { pack: 'middle' }), { pad: 14 }),
]);
