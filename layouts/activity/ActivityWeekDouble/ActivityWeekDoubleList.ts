/*
 * A row of daily awards with two faces that both fill the cell, so just one may show at a time.
 * Days and choice end in the same claim parts, each set under its own names.
 */
import { awardStrip, box, button, cell, dot, image, label, on, type Part, piece, times } from '../../kit/index.ts';
import { band, ground } from '../../shared/awardRow.ts';

const [W, H] = [632, 210];
const DAY_W = 206;

const heading = (as: string, words: string): Part =>
  label(as, words, { style: 'heading', tone: 'title', ground: 'azure', align: 'center', y: 12 });

/** The button, and the stamp that takes its place. */
function claiming(field: string, dotName: string): Part[] {
  // The dot's name is passed in, as x_dayRed1 for the first day and x_redImg1 for the choice.
  const node = piece<'button' | 'stamp' | 'dot'>(field, { dot: dotName });
  const claim = node('button', (as) => button(as, 'yellow', '领取', { small: true, centerX: 0, bottom: 16 }));
  return [
    node('stamp', (as) => image(as, 'PublicImage/img_receiveed.png', { h: 54, centerX: 0, bottom: 12, hidden: true })),
    on(claim, [node('dot', dot)]),
  ];
}
const things = { size: 84, left: 12, right: 12, top: 52, pack: 'middle' } as const;

function day(i: number): Part {
  // The index counts from 0 and the names from 1.
  const field = `day${i + 1}`;
  const node = piece<'box' | 'title' | 'awards'>(field, { awards: `x_dayList${i + 1}` });
  const parts = [
    ground(`x_dayBg${i + 1}`),
    band(),
    node('title', (as) => heading(as, '第14日')),
    node('awards', (as) => awardStrip(as, { ...things, sample: 2 })),
    ...claiming(field, `x_dayRed${i + 1}`),
  ];
  // Spreads the days over the width: (632 - 206) / 2 is 213, so they start at 0, 213 and 426, with
  // 7 between them, and the last ends at 632.
  return node('box', (as) => box(as, parts, { x: (i * (W - DAY_W)) / 2, y: 0, w: DAY_W, h: H }));
}

const choice = [
  ground('x_bg1'),
  band(),
  heading('x_txLab0', '第14日 · 以下奖励四选一'),
  awardStrip('x_list', { ...things, gap: 20 }),
  ...claiming('choice', 'x_redImg1'),
];

/** Three plain days, or one day with a choice. */
export default cell(W, H, [
  box('x_dayBox', times(3, day), { x: 0, y: 0, w: W, h: H }),
  box('x_selBox', choice, { x: 0, y: 0, w: W, h: H, hidden: true }),
]);
