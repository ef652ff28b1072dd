/*
 * Lays out the popup in which the player collects what the army has gathered: the time so far, the
 * extra gain with a link to use an item, the awards, and a hint that a higher VIP level lengthens
 * the time. The two underlined labels take taps, so they act as links.
 */
import { awardStrip, bar, button, group, hbox, iconButton, inset, label, popup, row, space } from '../../kit/index.ts';

/**
 * Width of the rows in the popup of 640. The award strip gets 40 less, 528, because its inset pads
 * 20 on each side.
 */
const W = 568;

export default popup(
  {
    title: '军队奖励',
    w: 640,
    foot: [button('x_okBtn', 'yellow', '领取', { name: 'guide036' })],
  },
  [
    row(
      [
        label('x_txLab1', '累计时间:', 'heading'),
        bar('x_prog', 360, { h: 26, color: 'gold', label: 'x_timeBox', words: '12:00:00' }),
        iconButton('x_tan1', 'PublicImage/img_tip_btn.png', { w: 34, area: [56, 56] }),
      ],
      { w: W, h: 36 },
    ),
    row(
      [
        hbox(
          'x_nameBox',
          [label('x_myName', '经验、铜币收益', 'caption'), label('x_txLab3', '+00%', { style: 'good' })],
          { gap: 6 },
        ),
        space,
        label('x_txLab4', '使用道具', { color: '#1b66b8', underline: true, touch: true }),
      ],
      { w: W, h: 30 },
    ),
    label('x_txLab2', '获得奖励', 'heading'),
    inset(awardStrip('x_list', { named: true, pack: 'middle', w: W - 40, sample: 5 }), { pad: 20 }),
    group(
      [
        hbox(
          'x_vipTxBox',
          [
            label('x_vipTxLab', '当前VIP12，', 'minor'),
            label('x_vipTxLab2', '提升VIP等级', { size: 18, color: '#1b66b8', underline: true, touch: true }),
            label('x_vipTxLab1', '可延长累计时间（现为12.5小时）', 'minor'),
          ],
          { centerX: 0, y: 4, gap: 2 },
        ),
      ],
      { w: W, h: 26 },
    ),
  ],
);
