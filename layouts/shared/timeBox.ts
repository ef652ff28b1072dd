/*
 * Draws a plate with the round at its left and the phase with its time at its right, all in one
 * box that is itself a node.
 */
import { awaited, box, darkPlate, hbox, label, type Names, type Part, type Place, piece } from '../kit/index.ts';

/** The round of a contest, its phase and what is left of that: `showTimeBox(this.timeBox, () => …)`. */
export function timeBox({ names, ...place }: Place & { names?: Names<'box' | 'round' | 'phase' | 'time'> } = {}): Part {
  const node = piece('timeBox', names);
  const parts = [
    darkPlate({ left: 0, right: 0, top: 0, bottom: 0 }),
    node('round', (as) => label(as, '三十二强赛第一轮', { style: 'heading', tone: 'title', left: 20, top: 11 })),
    hbox(
      '',
      [
        node('phase', (as) => label(as, '竞猜阶段：', 'caption')),
        node('time', (as) => awaited(label(as, '23小时59分', { tone: 'good', bold: true }))),
      ],
      { right: 20, top: 12 },
    ),
  ];
  // `place` comes last, so a caller's `w` replaces 520; the plate and both texts hang on the sides
  // and follow it.
  return node('box', (as) => box(as, parts, { w: 520, h: 44, ground: 'azure', ...place }));
}
