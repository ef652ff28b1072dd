import { box, darkPlate, dot, image, itemIcon, label, on, type Part, picture } from '../kit/index.ts';

/** An award for a number of draws, in a cell of this width; the number stands on the bar that runs behind the cells. */
export function countAward(w: number): Part[] {
  const size = Math.min(70, w - 20);
  const icon = { x: (w - size) / 2, y: 8 + (70 - size) / 2, w: size };
  return [
    itemIcon('x_icon', { x: icon.x, y: icon.y, scale: size / 94 }),
    image('x_select', 'PublicImage/img_select.png', { x: icon.x - 5, y: icon.y - 5, w: size + 10, h: size + 10 }),
    on(darkPlate({ as: 'x_get', ...icon, h: size, hidden: true }), [
      picture('SetUser/tick.png', { kind: 'tick', centerX: 0, centerY: 0, w: 48 }),
    ]),
    on(darkPlate({ x: (w - 56) / 2, y: 82, w: 56, h: 28 }), [
      label('x_num', '200', { size: 18, bold: true, align: 'center', top: 5 }),
    ]),
    dot('x_red', { right: icon.x - 13, top: icon.y - 8 }),
    box('x_awardBtn', [], { x: 0, y: 0, w, h: 114, touch: true }),
  ];
}
