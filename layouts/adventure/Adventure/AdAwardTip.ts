/*
 * Lays out the popup that reports idle earnings once they are received: the time and bonus, the
 * rates, the things won, and the player's level with its progress. The balloon with the rules
 * comes last in the list and belongs to the tip button x_tan in the first row.
 */
import { awardStrip, bar, group, hbox, headIcon, inset, label, popup, text } from '../../kit/index.ts';
import { idleRates, rulesBalloon, tipButton } from '../../shared/idleRates.ts';

const W = 568;

/**
 * The bonus words keep 44 from the right so that they don't run under the tip button. The bar ends
 * at 144 + 384 = 528, which leaves 40 of the row's 568 free.
 */
export default popup({ title: '获得奖励', w: 640 }, [
  group(
    [
      hbox('', [label('x_lab', '挂机收益', 'heading'), label('x_lab1', '00:00:00', { style: 'good', size: 22 })], {
        x: 0,
        centerY: 0,
        gap: 8,
      }),
      hbox(
        '',
        [text('经验、铜币收益', 'minor'), label('x_lab3', '+100%', 'good'), label('x_lab4', '(VIP15加成)', 'minor')],
        {
          right: 44,
          centerY: 0,
          gap: 4,
        },
      ),
      group([tipButton('x_tan')], { right: 2, centerY: 0 }),
    ],
    { w: W, h: 30 },
  ),
  idleRates(W),
  inset(awardStrip('x_list', { named: true, pack: 'middle' }), { pad: 16, w: W }),
  group(
    [
      headIcon('x_head', { x: 30, y: 0 }),
      hbox('', [text('等级', 'heading'), label('x_lvLab', '200', 'name')], { x: 144, y: 16, gap: 8 }),
      bar('x_prog', 384, { x: 144, y: 52, h: 26, color: 'blue', label: 'x_expLab', words: '12800/38400' }),
    ],
    { w: W, h: 94 },
  ),
  rulesBalloon('x_tanImg', 'x_tanLab', 40),
]);
