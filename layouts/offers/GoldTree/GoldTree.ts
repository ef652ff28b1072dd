/*
 * Lays out a page of one picture with plates around it. `most` and `counts` are built first and
 * then set into the tree of parts: `most` stands straight on the page, `counts` inside the lower
 * group. That group is 204 high and 210 from the bottom, so it reaches up to 414.
 */
import {
  button,
  darkPlate,
  group,
  hbox,
  iconButton,
  itemIcon,
  label,
  on,
  panelGround,
  picture,
  richText,
  sheet,
  text,
  view,
} from '../../kit/index.ts';
import { costLine } from '../../shared/cost.ts';
import { timeLeft } from '../../shared/timeLeft.ts';

/**
 * Its bottom of 434 leaves 20 over the lower group. If that group grows, this plate has to move up
 * by as much.
 */
const most = on(darkPlate({ right: 15, bottom: 434, w: 176, h: 158, touch: true }), [
  text('本次最高获得', { style: 'strong', align: 'center', top: 14 }),
  itemIcon('x_most', { x: 41, y: 48, touch: true }),
]);

/**
 * Takes the upper 110 of the 204 high sheet. The cost line at 126 and the rest of that row begin
 * below it.
 */
const counts = group(
  [
    hbox('', [text('当前累计充值金额'), label('x_paid', '12800', 'good'), text('元')], { gap: 6, x: 32, y: 34 }),
    label('x_recharge', '前往充值>', { style: 'good', underline: true, right: 32, y: 34, touch: true }),
    richText('x_next', '再充值648元可获得12次招财机会', { size: 20, bold: true, x: 32, y: 72, w: 620 }),
  ],
  { w: 690, h: 110 },
);

/** The tree that is shaken for gold. */
export default view([
  panelGround(),
  picture('GoldTree/tree.png', { kind: 'goldTree', centerX: 0, centerY: -150, w: 620 }),
  timeLeft('x_time', { left: 24, top: 176, ground: 'scenery' }),
  iconButton('x_recordBtn', 'GoldTree/record.png', {
    kind: 'sign',
    sign: 'tied-scroll:paper',
    right: 24,
    top: 176,
    w: 64,
    words: '记录',
  }),
  most,
  group(
    [
      sheet({ x: 0, y: 0, w: 690, h: 204 }),
      counts,
      costLine({ x: 32, y: 126, words: '12800' }),
      hbox('', [text('剩余', 'caption'), label('x_left', '128', 'good'), text('次', 'caption')], {
        gap: 6,
        x: 200,
        y: 134,
      }),
      button('x_drawBtn', 'yellow', '收集财运', { right: 32, y: 118, dot: 'x_red' }),
    ],
    { left: 15, bottom: 210, w: 690, h: 204, ground: 'silk' },
  ),
]);
