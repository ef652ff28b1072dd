import { captionLook } from '../../../../src/ui/buttonLook.ts';
import { flatCell, image, keptLabel } from '../../../kit/index.ts';

const WHOLE = { x: 0, y: 0, w: 142, h: 54 } as const;
const lock = image('x_lock', 'HuangChengZbs/btnLock.png', {
  kind: 'lock',
  x: 112,
  y: 12,
  w: 26,
  touch: true,
  hidden: true,
});

/** A place in a strip of places, such as the cities above their map. */
export default flatCell(142, 54, [
  image('x_bg', 'HuangChengZbs/btn1.png', { ...WHOLE, touch: true }),
  image('x_select', 'HuangChengZbs/select.png', WHOLE),
  keptLabel('x_name', '主城', {
    size: 20,
    bold: true,
    ...captionLook('blue'),
    align: 'center',
    valign: 'middle',
    x: 4,
    y: 0,
    w: 134,
    h: 48,
    sample: '云梦大泽',
  }),
  // Wherever one taps a locked place, one meets the lock.
  { ...lock, set: { ...lock.set, hitPolygon: [-112, -12, 30, -12, 30, 42, -112, 42] } },
]);
