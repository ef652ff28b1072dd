import { bar, button, group, iconButton, inset, label, list, popup, row, space } from '../../../kit/index.ts';
import { attributeChanges } from '../../../shared/attributeChange.ts';
import { tickBox } from '../../../shared/tickBox.ts';

/** The alchemy boost: props make all totems stronger. */
export default popup(
  {
    title: '炼金增幅',
    w: 640,
    foot: [button('x_quickBtn', 'blue', '快速选择'), button('x_upBtn', 'yellow', '升级', { dot: 'x_upRed' })],
  },
  [
    group(
      [
        label('x_lvLab', '增幅等级', { style: 'heading', tone: 'caption', x: 0, y: 6 }),
        label('x_lv', '28级 → 29级', { style: 'name', tone: 'quality4', align: 'center', x: 84, y: 4, w: 408 }),
        bar('x_bar', 400, {
          color: 'gold',
          preview: 'x_nextBar',
          label: 'x_exp',
          words: '12800/24000',
          share: 0.4,
          x: 84,
          y: 44,
          h: 26,
        }),
        iconButton('x_previewBtn', 'PublicImage/img_tip_btn.png', { right: 0, y: 0, w: 42, area: [60, 60] }),
      ],
      { w: 568, h: 76 },
    ),
    label('x_attLab', '增幅效果', { style: 'heading', tone: 'caption' }),
    inset(attributeChanges('x_attList', 3), { pad: 12 }),
    row(
      [
        label('x_feedLab', '投入材料', { style: 'heading', tone: 'caption' }),
        space,
        button('x_filterBtn', 'green', '筛选', { small: true }),
      ],
      { w: 568, h: 46 },
    ),
    inset(list('x_list', { cell: 'Game2/Totem/TotemAmplifyItem', rows: 1, gap: 8, w: 532, h: 176 }), { pad: 10 }),
    tickBox({ as: 'x_muteBox', tick: 'x_mute', words: '不再提示红点', sample: false }),
  ],
);
