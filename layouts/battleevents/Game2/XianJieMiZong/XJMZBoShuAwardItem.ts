/*
 * Lays out one 160 by 148 card: a wave count, a strip of awards, and a foot where the hidden stamp
 * (y 94 to 140) and the claim button (y 98 to 142) overlap, so showing both would pile them up.
 */
import { awardStrip, button, dot, flatCell, image, label, on, piece, rowGround } from '../../../kit/index.ts';

const node = piece('claim');

/** An award for a number of waves, in a row that goes sideways. */
export default flatCell(160, 148, [
  rowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
  label('x_title', '12860波', { style: 'heading', align: 'center', left: 0, right: 0, y: 8 }),
  awardStrip('x_list', { size: 60, pack: 'middle', left: 8, right: 8, y: 34, sample: 2 }),
  node('stamp', (as) => image(as, 'PublicImage/img_receiveed.png', { centerX: 0, y: 94, h: 46, hidden: true })),
  on(
    node('button', (as) => button(as, 'yellow', '领取', { small: true, centerX: 0, y: 98, w: 116, h: 44 })),
    [node('dot', dot)],
  ),
]);
