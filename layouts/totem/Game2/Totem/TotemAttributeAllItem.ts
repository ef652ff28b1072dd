import { cell, darkPlate, label, numbered, on, richText } from '../../../kit/index.ts';

/** A suit: its totems and the talents of its steps. */
export default cell(568, 226, [
  on(darkPlate({ x: 0, y: 0, w: 568, h: 222 }), [
    label('x_namesLab', '套装图腾', { style: 'heading', tone: 'title', x: 16, y: 12 }),
    richText('x_names', '烛龙图腾  玄武图腾<br/>白虎图腾  青鸾图腾<br/>九尾图腾', {
      size: 18,
      color: '#cab69f',
      lines: 3,
      leading: 5,
      x: 130,
      y: 14,
      w: 420,
    }),
    label('x_levelsLab', '套装效果', { style: 'heading', tone: 'title', x: 16, y: 86 }),
    ...numbered('x_step', 5, (as, n) =>
      label(as, '[3星]全体英雄攻击提高3%，生命提高3%', { size: 18, x: 130, y: 62 + n * 26 }),
    ),
  ]),
]);
