/*
 * Builds the wardrobe page: figure and buttons above, then a row of `FashionList` cells over a
 * strip with bonuses, cost, unlock button and a worn stamp that starts hidden.
 */
import { figurePanel, group, iconButton, image, list, roomGround } from '../../kit/index.ts';
import { costLine } from '../../shared/cost.ts';
import { bonusList, LEAD_WINDOW, leadFigure, roundButton, rulesButton } from '../../shared/leadScreen.ts';

/**
 * Without tabs and foot, `figurePanel` leaves the lower parts 438 - 30 - 40 = 368. The list takes
 * 222, the height of its cell; the group starts at 226 and is 142 high, so it ends exactly at 368.
 */
export default figurePanel(
  { ground: roomGround('wardrobe'), title: { as: 'x_name', text: '云锦华裳' }, window: LEAD_WINDOW },
  [
    leadFigure(),
    rulesButton('x_explain', { x: 24, y: 24 }),
    roundButton('x_btn1', '总属性', 'scroll-unfurled:paper', { x: 612, y: 90 }),
  ],
  [
    list('x_list', { cell: 'Fashion/FashionList', rows: 1, gap: 8, left: 10, right: 10, h: 222 }),
    group(
      [
        bonusList('x_Box', { columns: 2, x: 14, y: 0, w: 620, h: 80, empty: '朴素无华，没有属性加成' }),
        costLine({ caption: '解锁消耗', words: '128/1', names: { box: 'x_Box1' }, right: 200, y: 96 }),
        iconButton('x_unlock', 'Fashion/Fashion_js.png', { right: 20, y: 86, w: 158, h: 54, dot: 'x_red' }),
        image('x_worn', 'Fashion/worn.png', { kind: 'stamp', word: '已穿戴', right: 48, y: 82, hidden: true }),
      ],
      { w: 664, h: 142, y: 226 },
    ),
  ],
);
