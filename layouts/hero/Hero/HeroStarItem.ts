/*
 * Shows a material as a head picture with a selection mark and a count along its lower edge.
 */
import { box, cell, digits, image } from '../../kit/index.ts';

/**
 * The two counts share one place, so the second starts hidden.
 */
const count = { font: 'PROP_GREEN', x: 4, w: 86, pack: 'end' } as const;

/** A material that can be chosen. */
export default cell(94, 94, [
  image('x_icon', 'image/HeroHead/hero12_5_0.png', { x: 0, y: 0, touch: true }),
  box('x_mcBox', [], { x: 0, y: 0, w: 94, h: 94 }),
  image('x_add', 'PublicImage/img_select_icon.png', { x: 2, y: 2, w: 40 }),
  digits('x_fntBox', 'x_fntRunTime', '5x20', { ...count, y: 70 }),
  digits('x_fntBox1', 'x_fntRunTime1', '', { ...count, y: 70, hidden: true }),
]);
