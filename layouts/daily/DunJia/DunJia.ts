/*
 * Lays out a sea that scrolls, with one isle for each entry of isleSpots, and the player's team on
 * a panel below it. The spots and the sizes of isle and sea come from one module, so a change
 * there moves the isles and the scroll height here. The scroll ends 378 above the bottom, and the
 * team panel reaches up to 196 + 176 = 372, which leaves a gap of 6.
 */
import { ISLE, isleSpots, SEA } from '../../../standin/art/draw/isles.ts';
import {
  box,
  button,
  darkPlate,
  digits,
  flatList,
  iconButton,
  image,
  label,
  on,
  type Part,
  panelGround,
  picture,
  ribbon,
  rowGround,
  type Scene,
  scroll,
  text,
  view,
} from '../../kit/index.ts';

/** An isle with what is on it: a rival, or a chest. */
function place({ x, y }: (typeof isleSpots)[number], index: number): Part {
  // Names and pictures count from 1 while the index counts from 0: index 0 gives x_place1 and
  // isle1.png. A new spot thus also needs a picture with its number.
  const number = index + 1;
  // Only one isle may carry the guide name. For the others the spread of false adds nothing.
  const isFirst = index === 0;
  // A spot is the middle of its isle, so half the size is taken off to get the corner. Chest,
  // plate and finish mark are all centred on 80, as in 46 + 68 / 2, by fixed numbers that do not
  // follow ISLE.w.
  return box(
    `x_place${number}`,
    [
      image(`x_Img${number}`, `DunJia/isle${number}.png`, {
        kind: 'isle',
        x: 0,
        y: 0,
        w: ISLE.w,
        touch: true,
        also: { 'DunJia/isle0.png': { kind: 'isle' } },
        ...(isFirst && { name: 'guide052' }),
      }),
      image(`x_box${number}`, 'DunJia/ad_box.png', {
        kind: 'chest',
        x: 46,
        y: 18,
        w: 68,
        hidden: true,
        also: { 'DunJia/ad_box1.png': { kind: 'openChest' } },
      }),
      on(darkPlate({ x: 22, y: 100, w: 116, h: 30 }), [
        label(`x_lvLab${number}`, '神秘宝箱', { size: 18, bold: true, align: 'center', top: 6 }),
      ]),
      image(`x_finishImg${number}`, 'DunJia/DunJiaImg17.png', { x: 26, y: 44, w: 108, hidden: true }),
    ],
    { x: x - ISLE.w / 2, y: y - ISLE.h / 2, w: ISLE.w, h: ISLE.h },
  );
}

/** Above the level to play. */
const pointer = image('x_jtImg', 'DunJia/jiantou.png', { kind: 'downArrow', x: 0, y: 0, w: 44, hidden: true });

/**
 * Positions count from the corner of the 704 by 176 box that holds the team. Five heroes of 104
 * take 520 of the list's 530, and the list ends at 540, 20 before the buttons.
 */
const team = [
  rowGround({ x: 0, y: 0, w: 704, h: 176 }),
  text('阵型', { style: 'heading', x: 20, y: 12 }),
  digits('x_proNum', 'x_fntRunTime', 'z1286w', { font: 'POWER', size: 26, x: 82, y: 9 }),
  flatList('x_heroList', { cell: 'DunJia/DunJiaHeroList', rows: 1, gap: 0, x: 10, y: 34, w: 530, h: 140 }),
  button('x_changeTeamBtn', 'blue', '调整阵型', { small: true, x: 560, y: 38 }),
  button('x_updataBtn', 'green', '替换阵亡', { small: true, x: 560, y: 98 }),
];

/** The way over the sea, the trial's team with its wounds, and the shop. */
export default {
  ...view([
    panelGround(),
    scroll('x_panel', [picture('DunJia/sea.jpg', { kind: 'isleSea', x: 0, y: 0 }), ...isleSpots.map(place), pointer], {
      left: 0,
      right: 0,
      top: 104,
      bottom: 378,
      h: SEA.h,
    }),
    ribbon({ as: 'x_title', text: '遁甲试炼·初阶' }, { centerX: 0, top: 108, w: 380 }),
    iconButton('x_tipBtn', 'DunJia/rules.png', {
      kind: 'roundButton',
      sign: 'scroll-unfurled:paper',
      words: '规则',
      right: 16,
      top: 116,
      w: 68,
    }),
    box('', team, { left: 8, bottom: 196, w: 704, h: 176, ground: 'silk' }),
    button('x_shopBtn', 'green', '商店', { right: 30, bottom: 118 }),
  ]),
  shown: 'panel',
} satisfies Scene;
