import { darkPlate, digits, on, text, view } from '../../../kit/index.ts';

/** Over a fight of a run: the level of the boss. */
export default view([
  on(darkPlate({ centerX: 0, top: 168, w: 190, h: 34 }), [
    text('星君等级', { size: 18, bold: true, tone: 'title', x: 20, y: 8 }),
    digits('x_levelBox', 'x_fntRunTime', '128', { font: 'CHAPTER', size: 22, x: 108, y: 6, w: 70 }),
  ]),
]);
