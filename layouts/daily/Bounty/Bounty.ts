import {
  awardStrip,
  bar,
  box,
  button,
  fullPanel,
  group,
  hbox,
  iconButton,
  image,
  inset,
  label,
  list,
  on,
  type Part,
  row,
  rowGround,
  vbox,
} from '../../kit/index.ts';
import { costLine } from '../../shared/cost.ts';
import { tickBox } from '../../shared/tickBox.ts';

const CARD = { w: 326, h: 124 } as const;

/** A privilege of the store that brings more free refreshes. */
const privilege = (number: 0 | 1, name: string): Part =>
  on(rowGround({ as: `x_tequanImg${number}`, touch: true, ...CARD }), [
    label(`x_name${number}`, name, { style: 'heading', x: 16, y: 12 }),
    label(`x_more${number}`, '每日免费刷新+2次', { style: 'caption', size: 18, x: 16, y: 42 }),
    awardStrip(`x_list${number}`, { size: 46, x: 16, y: 68, w: 156 }),
    box(
      `x_costBg${number}`,
      [
        costLine({
          field: `price${number}`,
          names: { icon: `x_costImg${number}`, amount: `x_costLab${number}` },
          words: '1980',
          centerX: 0,
          y: 0,
        }),
        button(`x_costBtn${number}`, 'yellow', '购买', { small: true, x: 0, y: 44 }),
      ],
      { x: 184, y: 18, w: 127, h: 90 },
    ),
    image(`x_jihuo${number}`, 'Bounty/active.png', {
      kind: 'stamp',
      word: '已激活',
      x: 190,
      y: 30,
      w: 116,
      hidden: true,
    }),
  ]);

const tickets = group(
  [
    image('x_weiPaiImg', 'image/PropIcon/smallIcon1_9.png', {
      kind: 'sign',
      sign: 'tied-scroll:paper',
      x: 0,
      y: 0,
      w: 40,
    }),
    bar('x_prog', 236, { x: 46, y: 6, h: 28, color: 'blue', label: 'x_tickets', words: '18600/20000' }),
    box(
      'x_activImg',
      [
        hbox(
          '',
          [label('x_activLab1', '活动期间消耗', 'strong'), label('x_activLab2', '-20%', { style: 'good', size: 22 })],
          {
            gap: 6,
          },
        ),
      ],
      { x: 330, y: 9 },
    ),
  ],
  { w: 664, h: 40 },
);

/** Quick accept, beside what is good to know of refreshes. */
const quick = hbox(
  '',
  [
    box('x_quickBox', [
      tickBox({ as: 'x_kuaiSu', tick: 'x_gou', words: '快速接受' }),
      iconButton('x_set', 'PublicImage/public_setting.png', { x: 160, y: 0, w: 42, area: [60, 60] }),
    ]),
    vbox(
      '',
      [
        label('x_lab1', '每日首次元宝或委派令刷新必出紫色任务', { style: 'caption', size: 18 }),
        label('x_lab2', '刷新只更换尚未接取的任务', { style: 'caption', size: 18 }),
      ],
      { gap: 6 },
    ),
  ],
  { gap: 24 },
);

export default fullPanel(
  {
    title: '派遣',
    foot: [
      costLine({ caption: '刷新', words: '12800/30' }),
      button('x_img', 'blue', '免费刷新'),
      button('x_onceBtn', 'yellow', '一键完成', { dot: 'x_onceRed' }),
    ],
  },
  [
    row([privilege(0, '高级派遣特权'), privilege(1, '豪华派遣特权')]),
    tickets,
    inset(list('x_list', { cell: 'Bounty/BountyList', gap: 4, empty: '任务都已完成，刷新后会有新的委托' }), { pad: 9 }),
    quick,
  ],
);
