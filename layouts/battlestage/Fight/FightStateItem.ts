/*
 * Lays out one unit in the list of states: head, name and health on top, and below them three
 * lines, each with a sign and its explanation.
 */
import { bar, cell, image, label, numbered, rowGround } from '../../kit/index.ts';

const STATES = 3;
/**
 * Lines count from 1 and stand at 64, 90 and 116. The third sign ends at 140 in a cell of 156, so
 * a fourth (142 to 166) would need a taller cell.
 */
const yOf = (number: number): number => 38 + 26 * number;

export default cell(636, 156, [
  rowGround(),
  image('x_head', '', { x: 16, y: 10, w: 50, h: 50, sample: 'image/HeroHead/herocircle7.png' }),
  label('x_name', '青竹林之主', { style: 'heading', x: 76, y: 24 }),
  bar('x_hp', 200, { label: 'x_hpLabel', words: '128400/128400', x: 410, y: 23, h: 24 }),
  label('x_none', '', { style: 'minor', x: 76, y: 70 }),
  ...numbered('x_sign', STATES, (as, i) =>
    image(as, '', { x: 20, y: yOf(i), w: 24, h: 24, sample: `image/SkillIcon/skill${i}.png` }),
  ),
  ...numbered('x_text', STATES, (as, i) =>
    label(as, '灼烧×2：每回合受到30%攻击的伤害，可以叠加。', { size: 18, x: 50, y: yOf(i) + 3 }),
  ),
]);
