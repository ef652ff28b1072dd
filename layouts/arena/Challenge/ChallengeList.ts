import { box, cell, darkPlate, dot, image, label, namePlate, on, person, picture, text } from '../../kit/index.ts';

/** A contest: its champion while it is open, else its sign and how it opens. */
export default cell(
  360,
  314,
  [
    image('x_bg', 'Challenge/ground1.jpg', {
      kind: 'view',
      sign: 'duelHall',
      x: 14,
      y: 12,
      w: 332,
      h: 290,
      touch: true,
    }),
    picture('PublicSource/stageFrame.png', { kind: 'selection', x: 8, y: 6, w: 344, h: 302 }),
    picture('Hero/heroStand.png', { kind: 'heroStand', x: 80, y: 222, w: 200 }),
    image('x_icon', '', { x: 115, y: 104, w: 130, h: 130 }),
    image('x_lock', 'PublicImage/img_unlock.png', { x: 208, y: 192, hidden: true }),
    box('x_dbBox', [], { x: 180, y: 244, w: 1, h: 1, scale: 0.86, sample: person(7, { x: 0, y: 0, h: 200 }) }),
    on(namePlate({ x: 60, y: 20, w: 240, h: 48 }), [image('x_title', '', { x: 20, y: 3, w: 200, h: 42 })]),
    on(darkPlate({ as: 'x_statusBox', x: 24, y: 258, w: 312, h: 36 }), [
      label('x_openLab', '距结束：6天23小时', { size: 18, bold: true, align: 'center', top: 9 }),
    ]),
    image('x_zsImg', '', { x: 26, y: 80, w: 48, h: 48 }),
    on(image('x_fightIng', 'Arena/vipTag.png', { kind: 'goldTag', x: 246, y: 82, w: 92, h: 30, hidden: true }), [
      text('战斗中', { size: 18, bold: true, color: '#7e4819', stroke: 0, align: 'center', top: 5 }),
    ]),
    dot('x_red', { right: 4, top: 2 }),
  ],
  'scenery',
);
