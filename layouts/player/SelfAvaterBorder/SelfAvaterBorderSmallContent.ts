/*
 * Lays out a card with the look on the left and its facts from x 148 on. One box holds both a
 * bubble, hidden at first, and a head, so the card serves either sort. The condition may take two
 * lines in a box 44 high, which ends at 116 + 44 = 160 of the card's 188.
 */
import { box, hbox, headIcon, image, label, sheet, text, view } from '../../kit/index.ts';

/**
 * The number goes into three names, so 1 gives `x_box1`, `x_lab1` and `x_v1`. Its type admits just
 * 1 and 2, and y is fixed, so both stand on one line and differ in x.
 */
const bonus = (number: 1 | 2, name: string, value: string, x: number) =>
  hbox(
    `x_box${number}`,
    [
      label(`x_lab${number}`, name, { size: 18, tone: 'minor' }),
      label(`x_v${number}`, value, { size: 18, style: 'good' }),
    ],
    { x, y: 60, gap: 6 },
  );

/** All about the frame or bubble that the player has tapped. */
export default view(
  [
    sheet({ left: 0, right: 0, top: 0, bottom: 0, touch: true }),
    box(
      'x_myHead',
      [
        image('x_headBg', 'image/bubble/bubble1.png', {
          x: 0,
          y: 24,
          w: 104,
          h: 56,
          edges: '14,14,26,32',
          hidden: true,
        }),
        headIcon('x_head', { w: 94, x: 5, y: 5 }),
      ],
      { x: 26, y: 42, w: 104, h: 104 },
    ),
    label('x_name', '云海仙踪', { style: 'heading', tone: 'title', x: 148, y: 26 }),
    bonus(1, '主角生命', '123456', 148),
    bonus(2, '法宝暴伤', '120%', 312),
    hbox('x_timeBox', [text('有效期限:', { size: 18, tone: 'minor' }), label('x_time', '29天23小时', { size: 18 })], {
      x: 148,
      y: 88,
      gap: 6,
    }),
    box(
      'x_contentBox',
      [
        label('x_Jtxt', '激活条件:', { size: 18, tone: 'minor', x: 0, y: 0 }),
        label('x_Jtxt_Content', '在跨服王座之战中随公会夺得王座，并在城中坚守三日', {
          size: 18,
          lines: 2,
          leading: 6,
          x: 88,
          y: 0,
          w: 250,
        }),
      ],
      { x: 148, y: 116, w: 338, h: 44 },
    ),
  ],
  { w: 510, h: 188, ground: 'silk' },
);
