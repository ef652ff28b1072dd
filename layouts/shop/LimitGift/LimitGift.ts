/*
 * A pop-up that sells one of several gifts at a time: a stage with a hero and his speech, price
 * buttons, the awards, the time left and the limit. Arrows and dots on the stage and the row of
 * buttons below it are the ways to move between gifts.
 */
import {
  awardStrip,
  box,
  darkPlate,
  digits,
  flatList,
  group,
  image,
  inset,
  label,
  on,
  pageArrow,
  person,
  picture,
  popup,
  row,
  rowGround,
  scroll,
  space,
} from '../../kit/index.ts';
import { moneyButton } from '../../shared/goods.ts';
import { timeLeft } from '../../shared/timeLeft.ts';

/**
 * The pop-up's 640 less 72.
 */
const WIDTH = 568;
const arrow = { y: 170, w: 44, area: [70, 80] } as const;

/**
 * As wide as the panel it scrolls in, so that longer words only make it higher.
 */
const speech = label('x_text', '仙友一路披荆斩棘，这份薄礼还请收下，助你更进一步！', {
  x: 0,
  y: 0,
  w: 190,
  wraps: true,
  leading: 8,
});

/**
 * Plates end at 516 and the right arrow begins at 520, so they don't touch. The hero's box is a
 * mere point, scaled by 0.42: a person 800 high shows as 336. Five dots fill their list exactly: 5
 * × 28 + 4 × 20 = 220.
 */
const stage = group(
  [
    picture('LimitGift/stage.jpg', { kind: 'view', sign: 'starTerrace', x: 0, y: 0, w: WIDTH, h: 380 }),
    box('x_heroBox', [], { x: 160, y: 356, w: 1, h: 1, scale: 0.42, sample: person(24, { x: 0, y: 0, h: 800 }) }),
    image('x_kindImg', 'LimitGift/LimitGift_yq4.png', { x: 290, y: 16, w: 240, h: 60 }),
    on(rowGround({ x: 290, y: 88, w: 226, h: 150 }), [
      scroll('x_textPanel', [speech], { x: 18, y: 18, w: 190, h: 114 }),
    ]),
    on(darkPlate({ x: 290, y: 254, w: 226, h: 64 }), [
      digits('x_discount', 'x_discountFnt', 'g1200b', {
        font: 'LIMITGIFT',
        size: 34,
        x: 8,
        y: 15,
        w: 210,
        pack: 'middle',
      }),
    ]),
    pageArrow('x_leftBtn', { ...arrow, x: 4, mirrored: true }),
    pageArrow('x_rightBtn', { ...arrow, right: 4 }),
    flatList('x_dianList', {
      cell: 'LimitGift/LimitGiftDianItem',
      rows: 1,
      gap: 20,
      centerX: 0,
      y: 344,
      w: 220,
      h: 28,
    }),
  ],
  { w: WIDTH, h: 380, ground: 'scenery' },
);

/**
 * Three buttons fill their list: 3 × 158 + 2 × 10 = 494. The inset's 126 is the strip's 94 with a
 * pad of 16 above and below.
 */
export default popup(
  { title: { as: 'x_title', text: '通关贺礼' }, w: 640, foot: [moneyButton('x_buyBtn', 'yellow', '648元')] },
  [
    stage,
    flatList('x_btnList', { cell: 'LimitGift/LimitGiftBtnItem', rows: 1, gap: 10, centerX: 0, w: 494, h: 54 }),
    inset(awardStrip('x_list', { pack: 'middle', h: 94 }), { pad: 16, h: 126 }),
    row(
      [
        timeLeft('x_time', { words: '礼包剩余时间：', w: 300 }),
        space,
        label('x_limit', '限购: 10/10', { style: 'strong', align: 'right', w: 140 }),
      ],
      { h: 28 },
    ),
  ],
);
