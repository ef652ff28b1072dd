import { flatCell, image, label } from '../../../kit/index.ts';

/** A blessing of the temple, and the floor that brings it. */
export default flatCell(
  460,
  46,
  [
    image('x_bg', 'ZiWeiShenDian/zwsdFloor5.png', { x: 0, y: 0, w: 460, h: 46, alpha: 0.01, touch: true }),
    label('x_lab', '简单获得优秀评分解锁\n已激活', {
      size: 18,
      leading: 4,
      x: 0,
      y: 1,
      sample: '全体英雄攻击提升 12%，受到的伤害降低 8%\n(还差120层激活)',
    }),
  ],
  'azure',
);
