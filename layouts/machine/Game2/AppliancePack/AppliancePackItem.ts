import { box, digits, flatCell, image } from '../../../kit/index.ts';

/** So many spare parts of a kind, or an empty place. */
export default flatCell(94, 94, [
  image('x_icon', 'PublicImage/img_prop_default.png', {
    kind: 'emptyCell',
    x: 0,
    y: 0,
    w: 94,
    touch: true,
    sample: 'image/appliance/part7.png',
  }),
  box('x_mcBox', [], { x: 0, y: 0, w: 94, h: 94 }),
  digits('x_numBox', 'x_fntRunTime', '128', { x: 6, y: 69, w: 84, pack: 'end' }),
]);
