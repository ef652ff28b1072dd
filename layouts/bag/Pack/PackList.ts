/*
 * Draws one cell of the bag as a flat pile of layers: icon, a box for moving pictures or other
 * content, level, count and marks. The parts for special cases, such as the bar, the costume mark,
 * the shard seal and the name, start hidden, so a plain item needs none of them touched.
 */
import { box, digits, dot, flatCell, image, label } from '../../kit/index.ts';

/** Counts shrink towards the corner in which they end. */
const pile = { x: 90, w: 84, pack: 'end' } as const;

/**
 * The anchors turn x 90 into the right edge of both numbers: x_lvBox hangs from the upper corner
 * at y 4, x_numBox stands on the lower one at y 90. The green bar keeps 4 to its ground on every
 * side, so both must be resized together. The name begins at y 98, below the cell's 94.
 */
export default flatCell(94, 94, [
  image('x_icon', 'PublicImage/img_prop_default.png', { kind: 'emptyCell', touch: true }),
  box('x_mcBox', [], { w: 94, h: 94 }),
  image('x_attImg', '', { x: 5, y: 59, w: 30, h: 30 }),
  image('x_barBg', 'PublicSource/barGround.png', { kind: 'barGround', x: 6, y: 68, w: 82, h: 20, hidden: true }),
  image('x_bar', 'PublicSource/greenBar.png', { kind: 'greenBar', x: 10, y: 72, w: 74, h: 12, hidden: true }),
  digits('x_lvBox', 'x_lvRunTime', '', { ...pile, y: 4, anchor: [1, 0] }),
  digits('x_numBox', 'x_fntRunTime', '12', { ...pile, y: 90, anchor: [1, 1] }),
  image('x_dress', 'PublicImage/public_dress.png', { x: 4, y: 4, w: 34, hidden: true }),
  image('x_shardImg', 'PublicImage/img_shard_mark.png', {
    kind: 'greenSeal',
    word: '碎',
    x: 1,
    y: 1,
    w: 34,
    hidden: true,
  }),
  label('x_name', '九转还魂丹', {
    size: 18,
    align: 'center',
    y: 98,
    hidden: true,
    outside: 'only rows with room for names show them',
  }),
  dot('x_red'),
]);
