/*
 * Shows the lead's figure with a title above it, and below that the titles to choose from, with
 * the bonuses, remaining time and cost of one of them. The title picture has no image of its own,
 * so code has to set it. The inset of 212 leaves 180 inside its padding, which is two rows of
 * titles: 2 * 88 + 4. The unlock button and the hidden stamp for a worn title take the same
 * corner, so one replaces the other.
 */
import { button, darkPlate, figurePanel, group, image, inset, label, list, on, roomGround } from '../../kit/index.ts';
import { costLine } from '../../shared/cost.ts';
import { bonusList, LEAD_WINDOW, leadFigure, roundButton, rulesButton } from '../../shared/leadScreen.ts';

export default figurePanel(
  { ground: roomGround('court'), window: LEAD_WINDOW },
  [
    leadFigure(),
    image('x_titleImg', '', { centerX: 0, bottom: 416, w: 240, h: 60 }),
    rulesButton('x_explain', { x: 24, y: 24 }),
    roundButton('x_attributeAddBtn', '总属性', 'scroll-unfurled:paper', { x: 612, y: 90 }),
    on(darkPlate({ centerX: 0, bottom: 6, w: 680, h: 38 }), [
      label('x_txLab1', '佩戴后头顶显示称号“云阙散人”，自有一番闲云野鹤的气度。', {
        size: 18,
        align: 'center',
        top: 10,
      }),
    ]),
  ],
  [
    inset(list('x_list', { cell: 'LeadingTitle/LeadingTitleList', columns: 3, gap: 8, gapY: 4 }), { pad: 16, h: 212 }),
    group(
      [
        bonusList('x_attList', { columns: 2, x: 14, y: 0, w: 620, h: 80 }),
        label('x_txLab2', '剩余时间', { style: 'caption', x: 24, y: 104 }),
        label('x_txLab3', '2天23小时', { style: 'strong', x: 114, y: 104 }),
        costLine({ caption: '消耗', words: '128/1', names: { box: 'x_costBox' }, right: 200, y: 97 }),
        button('x_unlock', 'yellow', '解锁', { right: 20, y: 88, dot: 'x_red' }),
        image('x_worn', 'LeadingTitle/worn.png', { kind: 'stamp', word: '已佩戴', right: 48, y: 84, hidden: true }),
      ],
      { w: 664, h: 144 },
    ),
  ],
);
