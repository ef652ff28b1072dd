/*
 * Reports a defeat and closes with a countdown or the button. Below the heading, one ground serves
 * several contents that lie over one another: ways to grow stronger, a change of score, lines of
 * text and a strip of awards.
 */
import { awardStrip, box, button, group, hbox, image, label, list, listGround, text } from '../../kit/index.ts';
import { caption, resultPopup, statistics } from '../../shared/fightResult.ts';

/**
 * Centred on the ground of 188, with 20 above and below. Four ways fit exactly: 4 × 100 + 3 × 28 =
 * 484.
 */
const ways = box(
  'x_waysBox',
  [
    text('试试这些变强的办法', { style: 'caption', size: 22, align: 'center', x: 0, y: 8, w: 568 }),
    list('x_list1', { cell: 'Win/LoseWay', rows: 1, gap: 28, centerX: 0, y: 48, w: 484, h: 100 }),
  ],
  { x: 0, y: 20, w: 568, h: 148, hidden: true, sample: true },
);

/**
 * Starts at y 14, like the lines and the awards, so these are not meant to be visible together.
 */
const score = hbox(
  'x_droiyanBox',
  [
    image('x_head1', '', { w: 76, h: 76 }),
    label('x_name1', '七个字的长名字', 'heading'),
    text('排名', 'caption'),
    label('x_score1', '12840', 'strong'),
    label('x_addScore1', '-12', 'bad'),
  ],
  { gap: 14, centerX: 0, y: 14, hidden: true },
);

export default resultPopup({ title: '战斗失败', countdown: 'timeLabel', foot: [button('btn', 'blue', '确定')] }, [
  group([caption('胜败乃兵家常事'), statistics('shujuBtn')], { w: 568, h: 44 }),
  group([
    listGround({ as: 'x_ground', x: 0, y: 0, w: 568, h: 188 }),
    ways,
    score,
    label('x_lines', '', { style: 'strong', align: 'center', valign: 'middle', lines: 3, x: 0, y: 14, w: 568 }),
    awardStrip('x_list', { named: true, pack: 'middle', x: 14, y: 14, w: 540, hidden: true }),
  ]),
]);
