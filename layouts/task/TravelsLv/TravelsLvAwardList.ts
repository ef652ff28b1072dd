/*
 * Lays out the awards of one travel level, with the claim button and the claimed mark on the
 * right.
 */
import { awardStrip, flatCell, hbox, label } from '../../kit/index.ts';
import { band, claimButton, claimed, ground } from '../../shared/awardRow.ts';

/**
 * The level is a label of its own between two words, so the number can change alone.
 */
const words = (as: string, sample: string) => label(as, sample, { style: 'heading', tone: 'title', ground: 'azure' });

export default flatCell(636, 140, [
  ground(),
  band(),
  hbox('', [words('x_timeLab', '游历等级'), words('x_timeLab1', '20'), words('x_timeLab2', '级')], {
    gap: 6,
    x: 24,
    y: 12,
  }),
  awardStrip('x_list', { size: 78, left: 20, right: 170, top: 48 }),
  claimed('x_getImg', { y: 56 }),
  claimButton('x_btn', '领取', { y: 64, dot: 'x_redImg' }),
]);
