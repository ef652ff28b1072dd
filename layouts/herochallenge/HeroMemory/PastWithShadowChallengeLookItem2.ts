/*
 * Draws an unfolded chapter: the shared head, then three level rows with a replay button.
 */
import { button, cell, label, numbered, on, rowGround } from '../../kit/index.ts';
import { longText, reviewHead } from '../../shared/memoryReview.ts';

/**
 * k counts from 1. Rows start at 112, 212 and 312, below a head as high as the folded cell; the
 * last ends at 408 of 416.
 */
const level = (as: string, k: number) =>
  on(rowGround({ as, x: 16, y: 112 + (k - 1) * 100, w: 600, h: 96, touch: true }), [
    label(`x_level${k}`, '地牢惊魂', { style: 'heading', x: 20, y: 12 }),
    longText(`x_IevelIntro${k}`, '众人循着灯火下到地牢深处，却听见有人在暗处轻声哼唱。', {
      x: 20,
      y: 42,
      w: 430,
      h: 46,
    }),
    button(`x_lookBtn${k}`, 'blue', '回顾', { small: true, right: 12, centerY: 0 }),
  ]);

/** A chapter with its levels, whose stories can be heard again. */
export default cell(632, 416, [reviewHead('foldToggle'), ...numbered('x_row', 3, level)]);
