import { button, flatCell, headIcon, label, rowGround } from '../../kit/index.ts';

/** A rival, how strong he is, and his points. */
export default flatCell(636, 116, [
  rowGround({ x: 0, y: 0, w: 636, h: 116 }),
  headIcon('x_headRunTime', { x: 16, y: 16, w: 84, touch: true }),
  label('x_name', '云海听风孤客', { style: 'heading', x: 116, y: 18 }),
  label('x_lab', '战力:\n积分:', { style: 'caption', x: 116, y: 48 }),
  label('x_power', '1286.5万', { style: 'good', x: 172, y: 48 }),
  label('x_integral', '12860', { style: 'strong', x: 172, y: 76 }),
  button('x_fightBtn', 'yellow', '挑战', { small: true, x: 492, y: 35, name: 'guide024' }),
]);
