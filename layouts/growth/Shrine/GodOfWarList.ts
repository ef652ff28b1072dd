import { cell, digits, dot, image, label } from '../../kit/index.ts';
import { costLine } from '../../shared/cost.ts';

/** A slot of the god-of-war hall. */
export default cell(124, 140, [
  image('x_heroIcon', 'PublicImage/img_big_add.png', { x: 15, y: 8, w: 94, touch: true }),
  image('x_classImg', 'PublicImage/img_class_1.png', { x: 11, y: 4, w: 30 }),
  digits('x_fntBox', 'x_fntRunTime', '200', { x: 44, y: 13, w: 60, pack: 'end' }),
  image('x_lockImg', 'PublicImage/img_unlock.png', { x: 39, y: 30, w: 46, hidden: true }),
  label('x_timeLab', '23:59:59', { size: 18, bold: true, color: '#8ee88f', stroke: 3, align: 'center', y: 46 }),
  label('x_heroName', '降龙尊者', { size: 18, bold: true, align: 'center', y: 110 }),
  costLine({ words: '120', names: { box: 'x_costBox' }, centerX: 0, y: 104, hidden: true }),
  dot('x_red', { right: 6, top: 0 }),
]);
