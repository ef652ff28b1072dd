import { box, digits, dot, flatCell, image } from '../kit/index.ts';

export default flatCell(94, 94, [
  image('x_icon', 'PublicImage/img_prop_default.png', {
    kind: 'emptyCell',
    touch: true,
    sample: 'image/PropIcon/props3.png',
  }),
  box('x_mcBox', [], { w: 94, h: 94 }),
  digits('x_numBox', 'x_fntRunTime', '12', { right: 4, bottom: 4, w: 84, pack: 'end' }),
  dot('x_red'),
]);
