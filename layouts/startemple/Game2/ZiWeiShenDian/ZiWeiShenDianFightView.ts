import { awardStrip, darkPlate, image, label, on, text, view } from '../../../kit/index.ts';

/** Over the fight for a floor: the grade that it would bring now, and what comes with it. */
export default view([
  on(darkPlate({ centerX: 0, top: 168, w: 480, h: 84 }), [
    text('当前评级', { size: 18, bold: true, tone: 'title', x: 16, y: 14 }),
    label('x_until', '3回合内', { size: 18, x: 16, y: 46 }),
    image('x_grade', 'ZiWeiShenDian/zwsdQuality1.png', { x: 112, y: 16, w: 52 }),
    awardStrip('x_list', { size: 64, x: 184, y: 10, w: 284 }),
  ]),
]);
