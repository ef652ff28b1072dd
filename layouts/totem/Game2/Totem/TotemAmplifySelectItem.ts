import { cell, image, itemIcon, label, rowGround } from '../../../kit/index.ts';

/** A prop that quick selection uses or spares. */
export default cell(488, 104, [
  rowGround({ as: 'x_row', x: 0, y: 0, w: 488, h: 104, touch: true }),
  itemIcon('x_propRT', { x: 12, y: 5 }),
  label('x_name', '炼金石', { style: 'heading', x: 122, y: 26 }),
  label('x_value', '经验 +100', { tone: 'minor', x: 122, y: 58 }),
  image('', 'SetUser/checkBox.png', { kind: 'checkBox', x: 420, y: 30, w: 44 }),
  image('x_tick', 'SetUser/tick.png', { kind: 'tick', x: 420, y: 30, w: 44 }),
]);
