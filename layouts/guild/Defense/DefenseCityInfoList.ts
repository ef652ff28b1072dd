import { bar, button, cell, image, label, rowGround } from '../../kit/index.ts';

/** A city of the guild, and how it stands. */
export default cell(644, 116, [
  rowGround({ x: 0, y: 0, w: 644, h: 116 }),
  image('x_city', 'Defense/cityMap/defense_city1.png', { kind: 'building', sign: '2', x: 10, y: 8, w: 116 }),
  label('x_name', '瀛州凤鸣主城', { style: 'heading', x: 140, y: 18 }),
  label('x_teams', '驻守 12 队', { style: 'caption', x: 350, y: 20 }),
  bar('x_hp', 240, { color: 'green', label: 'x_hpNum', words: '66.67%', h: 26, x: 140, y: 58 }),
  button('x_btn', 'blue', '前往', { small: true, x: 498, y: 35 }),
]);
