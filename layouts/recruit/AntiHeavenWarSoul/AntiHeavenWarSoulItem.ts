import { box, cell, darkPlate, dot, image, itemIcon, label, on, picture } from '../../kit/index.ts';

const ICON = { x: 17, y: 8, w: 70 } as const;

/** An award for a number of draws; the number stands on the bar that runs behind the cells. */
export default cell(
  104,
  114,
  [
    itemIcon('x_icon', { x: ICON.x, y: ICON.y, scale: ICON.w / 94 }),
    image('x_select', 'PublicImage/img_select.png', { x: 12, y: 3, w: 80, h: 80 }),
    on(darkPlate({ as: 'x_get', ...ICON, h: ICON.w, hidden: true }), [
      picture('SetUser/tick.png', { kind: 'tick', centerX: 0, centerY: 0, w: 48 }),
    ]),
    on(darkPlate({ x: 24, y: 82, w: 56, h: 28 }), [
      label('x_num', '200', { size: 18, bold: true, align: 'center', top: 5 }),
    ]),
    dot('x_red', { right: 4, top: 0 }),
    box('x_awardBtn', [], { x: 0, y: 0, w: 104, h: 114, touch: true }),
  ],
  'azure',
);
