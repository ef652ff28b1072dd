import { cell, label, namePlate, on, picture } from '../../kit/index.ts';

const rule = (x: number) => picture('LeadRealm/goldBar.png', { kind: 'goldBar', x, y: 24, w: 190, h: 6 });

/** The heading of a stage. Code puts the methods below it. */
export default cell(640, 56, [
  rule(30),
  rule(420),
  on(namePlate({ centerX: 0, y: 6, w: 170, h: 42 }), [
    label('x_stage', '十二 阶', { style: 'name', align: 'center', top: 8 }),
  ]),
]);
