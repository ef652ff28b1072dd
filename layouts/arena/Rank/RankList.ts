import { cell, darkPlate, dot, figure, headIcon, image, label, namePlate, on, picture } from '../../kit/index.ts';

/** A board of this server, with its first player. */
export default cell(
  640,
  170,
  [
    image('x_bg', 'Rank/boardGround1.jpg', { kind: 'view', sign: 'beacons', x: 8, y: 8, w: 624, h: 154, touch: true }),
    picture('PublicSource/stageFrame.png', { kind: 'selection', x: 0, y: 0, w: 640, h: 170 }),
    figure('x_user', { x: 530, y: 156, scale: 0.68 }),
    on(namePlate({ x: 44, y: 16, w: 200, h: 42 }), [
      label('x_title', '历练进度榜', { style: 'name', size: 22, align: 'center', top: 9 }),
    ]),
    image('x_icon', 'Rank/board1.png', { kind: 'sign', sign: 'treasure-map:paper', x: 16, y: 10, w: 54 }),
    on(darkPlate({ x: 20, y: 68, w: 390, h: 86 }), [
      headIcon('x_head', { x: 8, y: 4, w: 78 }),
      label('x_name', '一剑霜寒十四州', { style: 'name', size: 22, x: 96, y: 14 }),
      label('x_value', '通关关卡: 6-10 凌霄宝殿', { x: 96, y: 50 }),
    ]),
    dot('x_red', { right: 0, top: 0 }),
  ],
  'scenery',
);
