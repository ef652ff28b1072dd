/*
 * One bond as a row: icon at the left, its name and four steps stacked beside it, the stamp for an
 * active bond in the corner.
 */
import { cell, hbox, image, label, picture, rowGround, vbox } from '../../kit/index.ts';

/**
 * Step n pairs a condition with its effect. The hbox puts the effect right after the condition, so
 * the effects of different steps need not line up.
 */
const step = (n: number) =>
  hbox(
    `x_raceLabBox${n}`,
    [
      label(`x_raceLab${n}`, '坦克*1 输出*2 治疗*1', { size: 18, bold: true }),
      label(`x_raceAttlab${n}`, '生命+10% 攻击+10%', { size: 18, bold: true }),
    ],
    { gap: 14 },
  );

/**
 * The title goes into the same stack as the steps and comes first there.
 */
const title = hbox(
  '',
  [image('x_point', 'HeroDmbl/img_point_1.png', { w: 26 }), label('x_name', '天庭之威', 'heading')],
  { gap: 6 },
);

/** A bond with its steps. */
export default cell(608, 152, [
  rowGround({ as: 'x_bg', x: 0, y: 0, w: 608, h: 152 }),
  picture('HeroDmbl/DmblSheet/img_trammelsBg.png', { x: 14, y: 32, w: 88 }),
  image('x_icon', 'image/formation/bond1.png', { kind: 'sign', x: 27, y: 45, w: 62 }),
  vbox('', [title, ...[1, 2, 3, 4].map(step)], { x: 118, centerY: -2, gap: 7 }),
  image('x_activ', 'HeroDmbl/img_race_active.png', { kind: 'stamp', word: '已激活', x: 510, y: 6, w: 84, h: 50 }),
]);
