/*
 * Lays out a draw page around a capsule machine: twelve prizes with their counts, the stock of the
 * round with a bar, and buttons for one or ten draws. The prizes are built first, under numbered
 * names, and then put inside the machine group, so their positions count from its corner and they
 * move with it. The machine goes on the stage of the page, while the activity time stands in a
 * corner.
 */
import { bar, darkPlate, group, hbox, iconButton, itemIcon, label, on, picture, text, times } from '../../kit/index.ts';
import { drawButtons, drawPage } from '../../shared/drawPage.ts';
import { timeLeft } from '../../shared/timeLeft.ts';

const MACHINE = { x: 40, y: 178 } as const;
const COLUMNS = 4;
/**
 * Only indexes 0 to 2 have a name. From index 3 on the lookup gives undefined, and that is what
 * leaves the tag out, so a fourth entry here would tag a fourth prize.
 */
const NAMES = ['隐藏款', '稀有款', '限定款'];

/** Prizes stand on three shelves. The first three are the rare ones. */
const prizes = times(12, (i) => {
  // Index 5 is in column 1 of row 1, so it stands at x 75 + 132 = 207 and y 108 + 138 = 246. The
  // last row runs from 384 to 506 and stays above the stock plate at 546.
  const spot = { x: 75 + 132 * (i % COLUMNS), y: 108 + 138 * Math.floor(i / COLUMNS) };
  const name = NAMES[i];
  return group(
    [
      itemIcon(`x_award${i + 1}`, { x: 0, y: 0, touch: true }),
      on(darkPlate({ as: `x_mask${i + 1}`, x: 0, y: 30, w: 94, h: 34, hidden: true }), [
        text('已抽完', { size: 18, bold: true, tone: 'title', align: 'center', centerY: 0 }),
      ]),
      ...(name
        ? [
            on(picture('LuckyGashapon/rareTag.png', { kind: 'goldTag', x: 10, y: -14, w: 74, h: 28 }), [
              text(name, { size: 18, bold: true, color: '#7e4819', align: 'center', centerY: 0 }),
            ]),
          ]
        : []),
      darkPlate({ x: -6, y: 96, w: 106, h: 26 }),
      label(`x_num${i + 1}`, '100/100', { size: 18, bold: true, align: 'center', x: -12, y: 98, w: 118 }),
    ],
    { ...spot, w: 94, h: 122 },
  );
});

const machine = group(
  [
    picture('LuckyGashapon/machine.png', { kind: 'capsuleMachine', x: 0, y: 0 }),
    text('幸运扭蛋', { size: 28, bold: true, color: '#7e4819', align: 'center', x: 0, y: 28, w: 640 }),
    ...prizes,
    darkPlate({ x: 48, y: 546, w: 544, h: 84 }),
    group(
      [
        hbox('', [text('本轮重置:', { bold: true, tone: 'caption' }), label('x_poolTime', '02:59:59', 'good')], {
          gap: 8,
          x: 18,
          y: 10,
        }),
        hbox('', [text('剩余:', { bold: true, tone: 'caption' }), label('x_stock', '1000/1000', 'strong')], {
          gap: 8,
          right: 18,
          y: 10,
        }),
        bar('x_stockBar', 500, { color: 'gold', x: 18, y: 46 }),
      ],
      { x: 48, y: 546, w: 544, h: 84, ground: 'azure' },
    ),
    iconButton('x_syncBtn', 'LuckyGashapon/LG_TB.png', {
      kind: 'roundButton',
      sign: 'cycle',
      words: '同步',
      x: 480,
      y: 648,
    }),
  ],
  { ...MACHINE, w: 640, h: 760 },
);

/** The capsule machine, whose stock the whole server shares. */
export default drawPage(
  {
    backdrop: 'LuckyGashapon/capsuleStreet2.jpg',
    place: 'market',
    h: 780,
    grows: true,
    onStage: [machine],
    inCorners: [darkPlate({ x: 22, y: 174, w: 232, h: 36 }), timeLeft('x_time', { words: '活动时间:', x: 32, y: 182 })],
    window: ['宝库', '扭蛋', '点赞'],
  },
  drawButtons(
    { words: '开启1次', price: { icon: 'x_icon1', amount: 'x_cost1' } },
    { words: '开启10次', price: { icon: 'x_icon10', amount: 'x_cost10' } },
  ),
);
