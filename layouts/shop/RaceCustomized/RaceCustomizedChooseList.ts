/*
 * A head with its name below. The frame covers the upper 106, and the lock is centred in it: 33 +
 * 40 + 33 = 106.
 */
import { flatCell, image, label } from '../../kit/index.ts';

export default flatCell(106, 130, [
  image('x_face', 'image/HeroHead/hero12_5_6.png', { x: 6, y: 6, w: 94, h: 94, touch: true }),
  image('x_select', 'PublicImage/img_select.png', { x: 0, y: 0, w: 106, h: 106, hidden: true }),
  image('x_lock', 'PublicImage/img_equip_locking.png', { x: 33, y: 33, w: 40, hidden: true }),
  label('x_name', '降龙尊者', { size: 18, bold: true, align: 'center', x: 0, y: 107, w: 106 }),
]);
