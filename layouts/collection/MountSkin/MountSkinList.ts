import { cell, dot, image, label, ownRowGround, rowGround } from '../../kit/index.ts';

const CARD = { x: 0, y: 4, w: 180, h: 222 } as const;

export default cell(180, 228, [
  rowGround({ as: 'x_ground', ...CARD, touch: true }),
  ownRowGround({ as: 'x_select', ...CARD, hidden: true }),
  image('x_card', 'image/mount/mountpaint8.png', { x: 8, y: 16, w: 164 }),
  label('x_name', '赤焰追风驹', { style: 'heading', align: 'center', y: 186 }),
  image('x_mark', 'HeroSkin/img_skin_4.png', { x: 8, y: 12, h: 36 }),
  dot('x_red', { top: 0, right: 0 }),
]);
