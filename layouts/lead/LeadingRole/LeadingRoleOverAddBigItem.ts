/*
 * One row of the completion bonuses: a sign, the condition with its count, two lines of effects,
 * and the cost with a button. The stamp for an active bonus overlaps the place of the button, so
 * the two are not meant to be seen together.
 */
import { button, cell, hbox, image, label, picture, rowGround } from '../../kit/index.ts';
import { costLine } from '../../shared/cost.ts';

/**
 * Shared by the grey and the green sign. The grey one has no name and stays, and showing the green
 * one covers it exactly.
 */
const SIGN = { sign: 'yin-yang:jade', x: 16, y: 38, w: 56 } as const;

export default cell(600, 132, [
  rowGround({ x: 0, y: 0, w: 600, h: 132 }),
  picture('LeadingRole/overGrey.png', { kind: 'greySign', ...SIGN }),
  image('x_iconGreen', 'LeadingRole/overGreen.png', { kind: 'sign', ...SIGN, hidden: true }),
  hbox('', [label('x_intro', '圆满12门心法', 'heading'), label('x_num', '(11/12)', 'bad')], { x: 86, y: 20, gap: 12 }),
  label('x_lines', '[未激活]  全体英雄生命+12800\n[未激活]  主角法宝伤害+12%', { lines: 2, x: 86, y: 60, w: 350 }),
  costLine({ words: '1286/128', names: { box: 'x_costBox' }, right: 22, y: 18 }),
  button('x_btn', 'yellow', '圆满', { small: true, x: 452, y: 62, dot: 'x_red' }),
  image('x_has', 'LeadingRole/activated.png', { kind: 'stamp', word: '已激活', x: 466, y: 36, hidden: true }),
]);
