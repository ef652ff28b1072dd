import { button, cell, headIcon, label, rowGround } from '../../kit/index.ts';

/** A rival, how strong he is, and his points. */
export default cell(636, 142, [
  rowGround({ x: 0, y: 0, w: 636, h: 142 }),
  headIcon('x_headRunTime', { x: 14, y: 22, w: 96, touch: true }),
  label('x_name', '云海听风孤客', { style: 'heading', x: 126, y: 30 }),
  label('x_lab', '战力:\n积分:', { style: 'caption', x: 126, y: 62 }),
  label('x_power', '1286.5万', { style: 'good', x: 182, y: 62 }),
  label('x_integral', '12860', { style: 'strong', x: 182, y: 90 }),
  button('x_fightBtn', 'yellow', '挑战', { x: 458, y: 44, name: 'guide024' }),
]);
