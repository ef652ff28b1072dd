/*
 * Shows a mount skin on its stage with arrows to step through, and below it the bonus, a row of
 * skins to choose from, and the cost with the button that activates. The plate under the figure
 * tells how long the skin is owned.
 */
import {
  box,
  button,
  darkPlate,
  figurePanel,
  hbox,
  inset,
  label,
  list,
  on,
  roomGround,
  roundButtons,
  row,
  space,
  text,
} from '../../kit/index.ts';
import { costLine } from '../../shared/cost.ts';
import { heroArrows } from '../../shared/heroStage.ts';

/**
 * The right margin is fixed here as well, so both buttons share a column and give just their top.
 */
const round = roundButtons('MountSkin', { w: 62, right: 22 });
/**
 * The dark plate takes the size alone, since it is placed by centre and bottom; the time box
 * spreads the whole rectangle to fill the plate from its corner.
 */
const PLATE = { x: 0, y: 0, w: 280, h: 38 } as const;

/**
 * x_state and x_timeBox lie on the same plate, and the second starts hidden: a lasting skin shows
 * the words, a timed one the countdown. Show one at a time, or the texts overlap.
 */
export default figurePanel(
  { ground: roomGround('paddock'), title: { as: 'x_name', text: '赤焰追风驹' } },
  [
    box('x_figure', [], { x: 360, bottom: 70, w: 1, h: 1 }),
    ...heroArrows(30, 190),
    round('x_showBtn', '预览', 'saddle:wood', { top: 8 }),
    round('x_totalBtn', '加成', 'scroll-unfurled:paper', { top: 96 }),
    on(darkPlate({ centerX: 0, bottom: 10, w: PLATE.w, h: PLATE.h }), [
      label('x_state', '永久拥有', { style: 'strong', align: 'center', y: 9 }),
      hbox('x_timeBox', [text('剩余时间'), label('x_time', '29天23小时', { bold: true, tone: 'title' })], {
        ...PLATE,
        gap: 8,
        pack: 'middle',
        hidden: true,
      }),
    ]),
  ],
  [
    row(
      [
        text('属性加成 :', { bold: true, tone: 'caption' }),
        label('x_bonus', '全体生命+1200  全体攻击+120  生命加成+5%', 'good'),
      ],
      {
        x: 12,
      },
    ),
    inset(list('x_list', { cell: 'MountSkin/MountSkinList', rows: 1, gap: 6, w: 640, h: 228 }), { pad: 12 }),
    row(
      [
        label('x_count', '拥有数量 10/12', { style: 'heading', tone: 'caption' }),
        space,
        costLine({ words: '100/100' }),
        button('x_btn', 'yellow', '激活', { dot: 'x_red' }),
      ],
      { x: 16, w: 632 },
    ),
  ],
);
