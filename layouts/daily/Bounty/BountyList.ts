import { awardStrip, bar, box, button, cell, digits, image, label, rowGround } from '../../kit/index.ts';
import { costLine } from '../../shared/cost.ts';
import { qualityPlates } from '../../shared/missionQuality.ts';

/** A mission: what it brings, how long it takes, and the next step. */
export default cell(646, 136, [
  rowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
  image('x_qBg', 'Bounty/b_quality1.png', { ...qualityPlates, x: 8, y: 8, w: 300, h: 40 }),
  label('x_name', '精良:护送灵石商队', {
    style: 'strong',
    size: 22,
    color: '#ffffff',
    stroke: 3,
    strokeColor: '#0f2336',
    x: 30,
    y: 17,
  }),
  awardStrip('x_awardList', { size: 68, x: 18, y: 56, w: 300 }),
  box('x_prog0', [bar('x_prog1', 112, { x: 0, y: 0, h: 28 })], { x: 346, y: 64, w: 120, h: 28 }),
  box(
    'x_couponsBox',
    [digits('x_timeBox', 'x_fntRunTime', '07m59m59', { x: 0, y: 0, w: 120, size: 18, pack: 'middle' })],
    { x: 346, y: 69, w: 120, h: 20 },
  ),
  label('x_wanChengLab', '点击完成领取奖励', {
    style: 'good',
    size: 18,
    align: 'center',
    x: 326,
    y: 58,
    w: 160,
    hidden: true,
  }),
  box('x_costBox', [costLine({ words: '12800', centerX: 0, y: 0 })], { x: 490, y: 20, w: 140, h: 36 }),
  button('x_btn', 'blue', '接取', { small: true, x: 497, y: 66, name: 'guide060', dot: 'x_red' }),
]);
