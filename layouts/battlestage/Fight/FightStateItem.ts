import { bar, cell, image, label, numbered, rowGround } from '../../kit/index.ts';

const STATES = 4;
const yOf = (number: number): number => 20 + 26 * number;

export default cell(636, 160, [
  rowGround(),
  image('x_head', '', { x: 14, y: 14, w: 84, h: 84, sample: 'image/HeroHead/herocircle7.png' }),
  label('x_name', '青竹林之主', { style: 'heading', x: 110, y: 14 }),
  bar('x_hp', 200, { label: 'x_hpLabel', words: '128400/128400', x: 410, y: 14, h: 24 }),
  label('x_none', '', { style: 'minor', x: 110, y: 60 }),
  ...numbered('x_sign', STATES, (as, i) =>
    image(as, '', { x: 110, y: yOf(i), w: 24, h: 24, sample: `image/SkillIcon/skill${i}.png` }),
  ),
  ...numbered('x_text', STATES, (as, i) =>
    label(as, '灼烧×2：每回合受到30%攻击的伤害，可以叠加。', {
      size: 16,
      overflow: 'clip',
      valign: 'middle',
      x: 140,
      y: yOf(i),
      w: 484,
      h: 24,
    }),
  ),
]);
