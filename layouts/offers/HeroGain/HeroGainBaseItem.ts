import { flatCell, hbox, image, label } from '../../kit/index.ts';
import { awards, band, claimButton, claimed, ground } from '../../shared/awardRow.ts';

const words = { bold: true, ground: 'azure' } as const;

/** What so many heroes, offerings or fed things bring. A round that isn't open yet has a lock. */
export default flatCell(690, 150, [
  ground(),
  band(),
  claimed('x_draw'),
  claimButton('x_btn', '领取', { dot: 'x_red' }),
  image('x_lockImg', 'PublicImage/img_unlock.png', { x: 575, y: 54, hidden: true }),
  hbox(
    '',
    [
      label('x_lab1', '累计获得五星以上英雄', words),
      label('x_lab2', '(1000/1000)', { ...words, tone: 'good' }),
      label('x_lab3', '', words),
      label('x_lab4', '', words),
    ],
    { gap: 4, x: 24, y: 12, h: 22 },
  ),
  awards('x_award'),
  label('x_lockLab', '完成上一轮解锁', { size: 18, bold: true, align: 'center', x: 524, y: 108, w: 146, hidden: true }),
]);
