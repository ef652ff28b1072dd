import { box, cell, darkPlate, hbox, label, on } from '../../kit/index.ts';

/** A mount in the park, with its level and name below its feet. */
export default cell(250, 190, [
  box('boxMount', [], { x: 125, y: 145, w: 1, h: 1 }),
  on(darkPlate({ x: 25, y: 154, w: 200, h: 34 }), [
    hbox('', [label('lbLv', '100级', { size: 18 }), label('lbName', '赤焰追风驹', 'strong')], {
      x: 0,
      y: 0,
      w: 200,
      h: 34,
      gap: 8,
      pack: 'middle',
    }),
  ]),
]);
