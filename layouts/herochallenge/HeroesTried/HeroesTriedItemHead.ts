import { cell } from '../../kit/index.ts';
import { stageTile } from '../../shared/stageTile.ts';

const [w, h] = [160, 146];

/** A level, with the head of whoever keeps it. */
export default cell(
  w,
  h,
  stageTile({
    w,
    h,
    icon: { x: 33, y: 12, w: 94 },
    name: { x: 4, y: 114, w: 152, align: 'center' },
    pass: { x: 32, y: 38, w: 96 },
  }),
);
