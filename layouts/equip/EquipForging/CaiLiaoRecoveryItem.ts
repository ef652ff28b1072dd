import { box, digits, flatCell, image } from '../../kit/index.ts';

const TILE = { x: 9, y: 9, w: 94, h: 94 } as const;

/** A material that can be taken apart. A tap marks it. */
export default flatCell(112, 112, [
  image('x_icon', 'PublicImage/img_prop_default.png', {
    ...TILE,
    kind: 'emptyCell',
    touch: true,
    sample: 'image/PropIcon/props12.png',
  }),
  digits('x_fntBox', 'x_runTime', '1286w', { x: 15, y: 79, w: 84, pack: 'end' }),
  box('x_mcBox', [], TILE),
  image('x_select', 'PublicImage/img_select_icon.png', { x: 32, y: 32, w: 48, hidden: true }),
]);
