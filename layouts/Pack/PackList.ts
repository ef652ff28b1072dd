/*
 * A 94 by 94 cell for a thing, with level and count over the icon, and the hidden name below at
 * 98.
 */
import { box, digits, dot, flatCell, image, label } from '../kit/index.ts';

/**
 * Level and count both span 5 to 89 and are packed to the end, so longer numbers grow to the left.
 */
const pile = { x: 5, w: 84, pack: 'end' } as const;

/**
 * The bar keeps 3 from its ground's edges: 10 to 84 inside 7 to 87.
 */
export default flatCell(94, 94, [
  image('x_icon', 'PublicImage/img_prop_default.png', { kind: 'emptyCell', touch: true }),
  box('x_mcBox', [], { w: 94, h: 94 }),
  image('x_attImg', '', { x: 6, y: 6, w: 30, h: 30 }),
  image('x_barBg', 'PublicSource/barGround.png', { kind: 'barGround', x: 7, y: 74, w: 80, h: 14, hidden: true }),
  image('x_bar', 'PublicSource/greenBar.png', { kind: 'greenBar', x: 10, y: 77, w: 74, h: 8, hidden: true }),
  digits('x_lvBox', 'x_lvRunTime', '', { ...pile, y: 5 }),
  digits('x_numBox', 'x_fntRunTime', '12', { ...pile, y: 70 }),
  image('x_dress', 'PublicImage/public_dress.png', { x: 4, y: 4, w: 34, hidden: true }),
  label('x_name', '九转还魂丹', {
    size: 16,
    align: 'center',
    y: 98,
    hidden: true,
    outside: 'only rows with room for names show them',
  }),
  dot('x_red'),
]);
