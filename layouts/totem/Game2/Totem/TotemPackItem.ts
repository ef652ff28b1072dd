import { bar, box, cell, dot, image, itemIcon, label } from '../../../kit/index.ts';

/** A place of the bag with its fragments, or a thing with its chance. */
export default cell(98, 130, [
  image('x_free', 'PublicImage/img_prop_default.png', { kind: 'emptyCell', x: 2, y: 0, w: 94 }),
  itemIcon('x_propRT', { x: 2, y: 0 }),
  box('x_barBox', [bar('x_bar', 82, { color: 'gold', label: 'x_count', words: '128/150', h: 22, x: 4, y: 98 })], {
    x: 0,
    y: 0,
    w: 98,
    h: 130,
  }),
  label('x_name', '3.334%', { size: 18, tone: 'main', align: 'center', x: 0, y: 100, w: 98, hidden: true }),
  dot('x_red', { x: 76, y: -4 }),
]);
