import { box, digits, flatCell, iconButton, image } from '../../../kit/index.ts';

const TILE = { x: 9, y: 9, w: 94, h: 94 } as const;

/** A part to be used up. A tap takes one more of it, the minus sign one less. */
export default flatCell(112, 112, [
  image('x_icon', 'PublicImage/img_prop_default.png', {
    ...TILE,
    kind: 'emptyCell',
    touch: true,
    sample: 'image/appliance/equip7.png',
  }),
  box('x_mcBox', [], TILE),
  digits('x_fntBox', 'x_fntRunTime', '120/120', { size: 16, x: 15, y: 83, w: 84, pack: 'end' }),
  iconButton('x_sub', 'ApplianceNuHC/sub.png', {
    kind: 'minusSign',
    x: 2,
    y: 2,
    w: 34,
    area: [48, 48],
    hidden: true,
    sample: true,
  }),
]);
