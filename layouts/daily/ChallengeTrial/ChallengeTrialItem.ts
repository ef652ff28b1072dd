/*
 * Takes the icon, name and pass mark from the shared stage tile and adds the difficulty below the
 * name and a tag, hidden at first, for the boss being challenged.
 */
import { cell, image, label, on, text } from '../../kit/index.ts';
import { stageTile } from '../../shared/stageTile.ts';

/**
 * Fits the boss list of the page: 218 is its full width, and four tiles with gaps of 10 fill its
 * height, 4 * 125 + 3 * 10 = 530.
 */
const [w, h] = [218, 125];

/** A boss in one of his difficulties. */
export default cell(w, h, [
  ...stageTile({
    w,
    h,
    icon: { x: 14, y: 16, w: 94 },
    name: { size: 20, x: 110, y: 40, w: 104, align: 'center' },
    pass: { x: 13, y: 40, w: 96 },
  }),
  label('x_diff', '地狱', { size: 18, ground: 'azure', align: 'center', x: 110, y: 68, w: 104 }),
  on(image('x_challenge', 'Arena/vipTag.png', { kind: 'goldTag', x: 125, y: 92, w: 74, h: 28, hidden: true }), [
    text('挑战中', { size: 18, bold: true, color: '#7e4819', stroke: 0, align: 'center', top: 4 }),
  ]),
]);
