import { cell, image, label, richText, rowGround } from '../../kit/index.ts';

/** A city that has changed hands. */
export default cell(640, 120, [
  rowGround({ x: 0, y: 0, w: 640, h: 120 }),
  image('x_city', 'Defense/cityMap/defense_city1.png', { kind: 'building', sign: '2', x: 16, y: 2, w: 96 }),
  label('x_cityName', '凤鸣主城', { size: 18, bold: true, align: 'center', x: 4, y: 88, w: 120 }),
  label('x_time', '12月26日 21:45', { style: 'minor', align: 'right', right: 18, y: 14 }),
  richText('x_content', '四海同心盟的一剑霜寒十四州从听雪楼手中攻占了瀛州凤鸣主城', {
    lines: 3,
    leading: 6,
    x: 134,
    y: 38,
    w: 484,
  }),
]);
