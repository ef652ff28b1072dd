import { cell, image, redDot } from '../kit/index.ts';

export default cell(94, 94, [
  image('x_icon', 'PublicImage/img_prop_default.png', { kind: 'emptyCell', x: 0, y: 0, w: 94, h: 94, touch: true }),
  redDot('x_red', { x: 76, y: -6 }),
]);
