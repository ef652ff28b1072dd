/*
 * Draws one round button for a page of the star-up screen, with a light behind it for the selected
 * page, a name and a red dot.
 */
import { cell, dot, iconButton, image, label } from '../../kit/index.ts';

/**
 * The position sets the picture: the second sign belongs to page2.png, so reordering changes the
 * pairs.
 */
const SIGNS = ['round-star:gold', 'lotus:pink', 'summits:jade', 'polar-star:gold'];
const pictures = Object.fromEntries(
  SIGNS.map((sign, i) => [`HeroDengXian/page${i + 1}.png`, { kind: 'roundButton', sign } as const]),
);

/** A page of the star-up screen. */
export default cell(
  88,
  88,
  [
    image('x_select', 'HeroDengXian/pageLight.png', { kind: 'ownRowGround', x: 0, y: 0, w: 88, h: 88 }),
    iconButton('x_img', 'HeroDengXian/page1.png', {
      ...pictures['HeroDengXian/page1.png'],
      x: 11,
      y: 6,
      w: 66,
      also: pictures,
    }),
    label('x_name', '登仙台', { size: 18, bold: true, align: 'center', x: 0, y: 60, w: 88 }),
    dot('x_red', { right: 2, top: 2 }),
  ],
  'scenery',
);
