import {
  awardStrip,
  bar,
  box,
  button,
  flatList,
  group,
  hbox,
  iconButton,
  image,
  inset,
  label,
  popup,
  text,
} from '../../../kit/index.ts';

/** A city: its defenders and what it brings. The button attacks it, and explores it once it is taken. */
export default popup(
  {
    title: { as: 'x_title', text: '玉门关' },
    w: 640,
    foot: [
      group(
        [
          label('x_pointsTip', '行动力', { style: 'caption', x: 0, y: 4 }),
          label('x_points', '12/2', { style: 'good', x: 70, y: 3, w: 80 }),
          label('x_pointsNote', '每日 0 点、12 点恢复', { style: 'minor', size: 18, x: 0, y: 32 }),
        ],
        { w: 260, h: 54 },
      ),
      button('x_btn', 'yellow', '进攻'),
    ],
  },
  [
    group(
      [
        hbox(
          '',
          [
            label('x_yieldTip', '攻占后每小时产出', 'caption'),
            image('x_yieldIcon', 'image/smallIcon/smallIcon1_1.png', { w: 30 }),
            label('x_yield', '128', 'heading'),
          ],
          { gap: 6, x: 4, y: 4 },
        ),
        label('x_taken', '已攻占', { style: 'good', align: 'right', right: 8, y: 8, hidden: true }),
        box('x_guards', [bar('x_hp', 182, { color: 'red', label: 'x_hpNum', words: '守军 66.67%', h: 26 })], {
          right: 4,
          y: 6,
          w: 190,
          h: 26,
        }),
      ],
      { w: 568, h: 40 },
    ),
    inset([flatList('x_list', { cell: 'AsgardIndiana/AsgardIndianaHeroList', rows: 1, gap: 14, w: 528, h: 113 })], {
      pad: 20,
    }),
    group(
      [
        text('探索有机会获得', { style: 'caption', x: 4, y: 8 }),
        awardStrip('x_finds', { size: 80, x: 0, y: 38, w: 440 }),
        iconButton('x_chest', 'FireCity/chestBtn.png', {
          kind: 'roundButton',
          sign: 'locked-chest:gold',
          words: '城池宝箱',
          x: 478,
          y: 34,
          w: 72,
          dot: 'x_chestRed',
        }),
      ],
      { w: 568, h: 126 },
    ),
  ],
);
