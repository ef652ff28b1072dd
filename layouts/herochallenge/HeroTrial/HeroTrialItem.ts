/*
 * Places icon, name and pass mark in a shared stageTile.
 */
import { cell } from '../../kit/index.ts';
import { stageTile } from '../../shared/stageTile.ts';

/**
 * Cell and tile both read this pair, so their sizes agree.
 */
const [w, h] = [218, 125];

/** A difficulty of the day. */
export default cell(
  w,
  h,
  stageTile({
    w,
    h,
    icon: { x: 14, y: 16, w: 94 },
    name: { size: 24, x: 108, y: 50, w: 100, align: 'center' },
    pass: { x: 13, y: 40, w: 96 },
  }),
);
