import { awardStrip, button, group, image, inset, label, popup } from '../../../kit/index.ts';
import { costLine } from '../../../shared/cost.ts';

/** A skin with what comes with it, for money or for things. */
export default popup(
  {
    title: '购买时装',
    w: 640,
    foot: [button('x_payBtn', 'yellow', '648元'), button('x_exchangeBtn', 'blue', '兑换')],
  },
  [
    group(
      [
        image('x_draw', 'image/HeroSkin/skin3.png', { x: 20, y: 0, w: 164 }),
        label('x_name', '霓裳羽衣', { style: 'heading', x: 212, y: 24 }),
        label('x_hero', '南华老仙', { tone: 'caption', x: 212, y: 62 }),
        costLine({ caption: '兑换消耗', words: '128万', x: 212, y: 120 }),
      ],
      { w: 568, h: 216 },
    ),
    inset(awardStrip('x_award', { pack: 'middle' }), { pad: 14 }),
  ],
);
