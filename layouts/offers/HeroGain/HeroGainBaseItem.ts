import { flatCell, image, label } from '../../kit/index.ts';
import { claimRow } from '../../shared/claimRow.ts';

/** An award for a number of heroes, offerings or tasks. A round that isn't open yet has a lock. */
export default flatCell(690, 150, [
  ...claimRow({ title: '累计获得五星以上英雄' }),
  image('x_lockImg', 'PublicImage/img_unlock.png', { right: 76, y: 58, hidden: true }),
  label('x_lockLab', '完成上一轮解锁', {
    size: 18,
    bold: true,
    align: 'center',
    right: 14,
    y: 108,
    w: 156,
    hidden: true,
  }),
]);
