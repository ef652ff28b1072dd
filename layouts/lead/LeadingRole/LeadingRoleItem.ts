/*
 * One method as a tile with icon, name and state. The progress bar, the time plate and the words
 * for a method not yet learned share the strip below the name, so code has to show one and hide
 * the others. Only the bar is visible at first.
 */
import { bar, box, cell, darkPlate, dot, image, label, on, rowGround } from '../../kit/index.ts';

export default cell(193, 205, [
  rowGround({ x: 0, y: 0, w: 193, h: 205, touch: true }),
  image('x_icon', 'LeadingRole/method1.png', { kind: 'skill', sign: 'meditation:gold', x: 43, y: 14, w: 106 }),
  label('x_name', '太上忘情诀', { style: 'heading', align: 'center', x: 0, y: 128, w: 193 }),
  box('x_proBox', [bar('x_proTop', 130, { label: 'x_tiplab', words: '1/6层', h: 24 })], { x: 27, y: 162 }),
  on(darkPlate({ as: 'x_timeBg', x: 27, y: 158, w: 138, h: 32, hidden: true }), [
    label('x_time', '00:00:00', { bold: true, align: 'center', top: 6 }),
  ]),
  label('x_noLingwu', '未领悟', { style: 'minor', align: 'center', x: 0, y: 165, w: 193, hidden: true }),
  image('x_isOver', 'LeadingRole/over.png', { kind: 'seal', word: '圆满', x: 124, y: 8, w: 60, hidden: true }),
  dot('x_red', { right: 2, top: 2 }),
]);
