import { box, button, hbox, image, label, text } from '../../../kit/index.ts';
import { awards, caption, resultPopup } from '../../../shared/fightResult.ts';

/** How a floor was cleared, or how far a run against a boss has led. */
export default resultPopup(
  { title: '挑战结束', foot: [button('btn', 'blue', '确定'), button('x_back', 'yellow', '返回玩法')] },
  [
    label('x_name', '中天神殿(第一百二十八重)', { style: 'heading', align: 'center' }),
    hbox(
      '',
      [
        box(
          'x_graded',
          [
            text('评级', { style: 'caption', align: 'center', x: 0, y: 0, w: 90 }),
            image('x_grade', 'ZiWeiShenDian/zwsdQuality1.png', { x: 0, y: 24, w: 90 }),
          ],
          { w: 90, h: 116 },
        ),
        label('x_rounds', '挑战至第 128 重', 'heading'),
      ],
      { gap: 60, centerX: 0, h: 120 },
    ),
    caption('获得奖励'),
    awards(),
  ],
);
