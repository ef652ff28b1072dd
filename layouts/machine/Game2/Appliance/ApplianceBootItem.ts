import { dot, flatCell, image, itemIcon, label } from '../../../kit/index.ts';
import { holdingRow } from '../../../shared/holdingRow.ts';

const lockMask = { x: 18, y: 15, w: 86, h: 86, hidden: true } as const;

/** A machine in its launch slot, or a part that fits. A locked slot names its price instead. */
export default flatCell(636, 116, [
  ...holdingRow(itemIcon('x_award', { touch: true })),
  image('x_lockMask', 'PublicImage/img_black_mask80.png', { ...lockMask, alpha: 0.6 }),
  image('x_lockIcon', 'Talisman/talismanImg11.png', { x: 39, y: 36, hidden: true }),
  image('x_lockCostIcon', 'image/smallIcon/smallIcon1_1.png', { x: 124, y: 41, w: 34, hidden: true }),
  label('x_lockNum', '12800', { size: 24, bold: true, x: 164, y: 46, hidden: true }),
  dot('x_red', { x: 606, y: 26 }),
]);
