import { darkPlate, digits, on, text, view } from '../../../kit/index.ts';

/** Over a fight of a run: the level of the boss. */
export default view([
  on(darkPlate({ centerX: 0, top: 168, w: 220, h: 50 }), [
    text('星君等级', { bold: true, tone: 'title', x: 22, y: 15 }),
    digits('x_levelBox', 'x_fntRunTime', '128', { font: 'CHAPTER', size: 28, x: 122, y: 11, w: 80 }),
  ]),
]);
