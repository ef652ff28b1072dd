/*
 * Reports a fight against a server's boss: the heroes sent, the damage done, the rank it gave, and
 * the awards.
 */
import { button, group, hbox, image, label } from '../../kit/index.ts';
import { awards, caption, heroStrip, note, resultPopup, statistics } from '../../shared/fightResult.ts';

/**
 * The brackets belong to this box, so hiding it leaves no empty pair behind the damage. It stands
 * inside the first row of the standing and moves with the length of the number.
 */
const gap = hbox('x_box1', [note('（距上一名还差'), label('x_lab7', '4.82万', 'strong'), note('）')], {
  gap: 4,
  hidden: true,
  sample: true,
});

/**
 * The second row starts hidden, while the link to the ranking stays visible beside it. The link is
 * 42 high to give the finger room, and ends at the lower edge of the group (38 + 42 = 80).
 */
const standing = group(
  [
    hbox('', [note('本次输出：'), label('x_lab5', '128.46万', 'name'), gap], { gap: 6, x: 14, y: 8 }),
    hbox(
      'x_box',
      [
        note('当前排行：'),
        label('x_lab1', '未上榜', 'name'),
        image('x_img0', 'Arena/img_arena_18.png', { w: 26 }),
        label('x_lab3', '120', 'strong'),
      ],
      { gap: 6, x: 14, y: 46, hidden: true, sample: true },
    ),
    label('x_lab2', '查看排行', {
      style: 'good',
      underline: true,
      touch: true,
      valign: 'middle',
      right: 14,
      y: 38,
      h: 42,
    }),
  ],
  { w: 568, h: 80 },
);

export default resultPopup(
  { title: '挑战结束', foot: [button('btn', 'blue', '返回'), button('x_back', 'yellow', '返回玩法')] },
  [
    group([caption('出战英雄'), statistics('hitInfoBtn')], { w: 568, h: 44 }),
    heroStrip(),
    standing,
    caption('获得奖励', 'x_awardTitle'),
    awards(),
  ],
);
