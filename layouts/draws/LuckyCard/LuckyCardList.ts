import { cell, darkPlate, image, itemIcon, label } from '../../kit/index.ts';

/** One of several prizes: it can be marked, is chosen already, or is out of reach for the reason across it. */
export default cell(110, 130, [
  itemIcon('x_icon', { x: 8, y: 6 }),
  image('x_select', 'PublicImage/img_select.png', { x: 2, y: 0, w: 106, h: 106, hidden: true }),
  image('x_chosen', 'SetUser/tick.png', { kind: 'tick', right: 4, top: 2, w: 40, hidden: true }),
  darkPlate({ as: 'x_mask', x: 8, y: 36, w: 94, h: 34, hidden: true }),
  label('x_lock', '第10轮', {
    size: 18,
    bold: true,
    color: '#ffe9a6',
    align: 'center',
    x: 8,
    y: 44,
    w: 94,
    hidden: true,
  }),
  label('x_name', '高级召唤券', { size: 18, bold: true, align: 'center', x: 0, y: 107, w: 110 }),
]);
