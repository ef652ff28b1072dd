/*
 * Builds a task's row as a flat array of parts, with nodes registered under one field so that code
 * can fill them by role.
 */
import { awardStrip, bar, button, dot, image, label, on, type Part, piece, rowGround } from '../kit/index.ts';

/**
 * The awards, 66 high from y 25, leave the same 25 below: 25 + 66 + 25 = 116.
 */
export const TASK_ROW_HEIGHT = 116;

/** A task with its sign, bar, awards and button, for a cell of 636 and more: `showTask(this.task, …)`. */
export function taskRow(field = 'task', ground: Part = rowGround()): Part[] {
  const node = piece(field);
  const progress = bar('', 208, { words: '10/10', x: 106, y: 64 });
  // The cast is not checked at run time: `bar` must give its ground, fill and numbers in this
  // order, or the wrong parts become the nodes `bar` and `progress`.
  const [barGround, fill, numbers] = progress.parts as [Part, Part, Part];
  const claim = node('button', (as) => button(as, 'yellow', '领取', { small: true, right: 13, y: 34 }));
  return [
    ground,
    node('icon', (as) => image(as, 'Task/taskIcon0.png', { kind: 'activityIcon', x: 12, y: 16, w: 84 })),
    node('title', (as) => label(as, '5 名英雄达到 100 级', { style: 'heading', x: 106, y: 24 })),
    { ...progress, parts: [barGround, node('bar', () => fill), node('progress', () => numbers)] },
    node('awards', (as) => awardStrip(as, { size: 66, right: 150, y: 25, w: 138, sample: 2 })),
    node('stamp', (as) => image(as, 'PublicImage/img_receiveed.png', { right: 26, y: 28, hidden: true })),
    on(claim, [node('dot', dot)]),
  ];
}
