import { cell, darkPlate, dot, image, label } from '../../kit/index.ts';

/** A summon that the player can choose, and below it the time until its next free draw. */
export default cell(
  100,
  126,
  [
    darkPlate({ as: 'x_tabBtn', x: 3, y: 6, w: 94, h: 94, touch: true }),
    image('x_icon', 'RecruitMount/RecruitMount1.png', { x: 22, y: 13, w: 56 }),
    label('x_name', '坐骑召唤', { size: 18, bold: true, tone: 'title', align: 'center', y: 72 }),
    image('x_select', 'PublicImage/img_select.png', { x: 0, y: 3, w: 100, h: 100 }),
    label('x_time', '00:00:00', { size: 18, tone: 'good', align: 'center', y: 106 }),
    dot('x_red', { right: 0, top: 0 }),
  ],
  'azure',
);
