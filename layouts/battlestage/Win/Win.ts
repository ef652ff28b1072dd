/*
 * Reports a victory: the heroes sent, the level with its experience, and the awards. The group in
 * the middle has room for lines of text right below the experience, at y 76.
 */
import { bar, box, button, digits, group, image, label, text } from '../../kit/index.ts';
import { awards, caption, heroStrip, resultPopup, statistics } from '../../shared/fightResult.ts';

/**
 * Takes the bar apart so that another picture can go between its ground and its fill. This relies
 * on the parts coming in that order.
 */
const [ground, fill] = bar('x_prog', 412, { h: 28 }).parts;

/**
 * The gold bar lies under the fill and shows only where it is longer. The exclamation marks
 * satisfy the type checker and test nothing at run time. The digits are 420 wide, the 412 of the
 * fill plus 4 at each end, so they are centred on the bar.
 */
const experience = box(
  'x_expBox',
  [
    text('等级', { style: 'caption', x: 14, y: 30 }),
    label('lvLabel', '120', { style: 'name', x: 62, y: 27 }),
    group(
      [
        ground!,
        image('x_progEffect', 'PublicSource/goldBar.png', { kind: 'goldBar', x: 4, y: 4, w: 412, h: 20 }),
        fill!,
      ],
      { x: 126, y: 26 },
    ),
    digits('x_lvBox', 'x_fntRunTime', '1200/4500', { pack: 'middle', x: 126, y: 30, w: 420 }),
  ],
  { x: 0, y: 0, w: 568, h: 76 },
);

export default resultPopup(
  {
    title: '战斗胜利',
    foot: [button('btn', 'blue', '确定', { name: 'guideWin' }), button('nextBtn', 'yellow', '下一关')],
  },
  [
    group([caption('出战英雄'), statistics('hitInfoBtn')], { w: 568, h: 44 }),
    heroStrip(),
    group([experience, label('x_lines', '', { style: 'strong', align: 'center', lines: 3, x: 0, y: 76, w: 568 })]),
    caption('获得奖励', 'x_get'),
    awards(),
  ],
);
