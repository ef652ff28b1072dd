import { awardStrip, darkPlate, image, label, on, text, view } from '../../../kit/index.ts';

/** Below the heroes of a fight for a floor: the grade that it would bring now, and what may come with it. */
export default view([
  on(darkPlate({ centerX: 0, bottom: 294, w: 480, h: 76 }), [
    text('当前评级', { size: 18, bold: true, tone: 'title', x: 16, y: 14 }),
    label('x_until', '3回合内', { size: 18, x: 16, y: 44 }),
    image('x_grade', 'ZiWeiShenDian/zwsdQuality1.png', { x: 112, y: 13, w: 50 }),
    awardStrip('x_list', { size: 60, x: 184, y: 8, w: 284 }),
  ]),
]);
