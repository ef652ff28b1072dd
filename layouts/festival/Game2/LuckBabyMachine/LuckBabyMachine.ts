/*
 * Builds a draw page with the claw machine on its stage and the luck bar, count awards, free-draw
 * timer and draw buttons below. The claw is nested in a clipped box, so its coordinates count from
 * the glass and not from the stage. The lower parts are placed by their distance from the bottom,
 * and the luck bar and the counts have to be moved together.
 */
import {
  bar,
  box,
  clippedBox,
  darkPlate,
  group,
  hbox,
  iconButton,
  image,
  label,
  list,
  picture,
  text,
} from '../../../kit/index.ts';
import { drawButtons, drawPage } from '../../../shared/drawPage.ts';
import { timeLeft } from '../../../shared/timeLeft.ts';

/** The halves hang at the head of the arm. */
const half = { kind: 'clawHalf', x: 36, y: 306, outside: 'the halves are broader than their arm' } as const;
/**
 * Both halves hang from one point, x 36, the middle of the arm's 72. Their anchors (0.94 and 0.06)
 * and rotations (4 and -4) mirror each other, so the claw stays symmetrical only if both are
 * changed alike. The capsule, 68 wide at x 2, shares that middle and starts hidden.
 */
const claw = box(
  'x_gouBox',
  [
    image('x_gouLeft', 'LuckBabyMachine/clawLeft.png', { ...half, anchor: [0.94, 0.1], rotation: 4 }),
    image('x_gouRight', 'LuckBabyMachine/clawRight.png', { ...half, anchor: [0.06, 0.1], rotation: -4 }),
    image('x_zhuaDan', 'LuckBabyMachine/capsule2.png', { kind: 'prizeCapsule', x: 2, y: 326, w: 68, hidden: true }),
    image('x_zhiJia', 'LuckBabyMachine/arm.png', { kind: 'clawArm', x: 0, y: 0 }),
  ],
  { x: 483, y: -214, w: 72, h: 400, outside: 'the cable comes from above' },
);
/**
 * The claw starts 214 above the glass and is 400 tall, so the clip hides the upper 214 of the arm
 * and leaves 186 in view.
 */
const behindGlass = clippedBox('', [claw], { x: 64, y: 278, w: 592, h: 376, outside: 'the cable comes from above' });

/**
 * The name in `as` also picks the picture file, so the two must be renamed together. The callers
 * step x by 86, from 242 to 414.
 */
const corner = (as: string, words: string, sign: string, x: number) =>
  iconButton(as, `LuckBabyMachine/${as}.png`, { kind: 'roundButton', sign, words, x, y: 672 });

const machine = [
  picture('LuckBabyMachine/machine.png', { kind: 'clawMachine', x: 30, y: 174 }),
  text('抓娃娃机', { size: 24, bold: true, color: '#7e4819', align: 'center', x: 30, y: 188, w: 660 }),
  behindGlass,
  corner('x_awardTips', '大奖', 'crown:gold', 242),
  corner('x_awardDetail', '奖品', 'present:red', 328),
  corner('x_awardRecord', '记录', 'tied-scroll:paper', 414),
];

/** What the bar shows when every award is reached; the first stands 37 from its start, each further one 84 on. */
const FULL_COUNT = 534;
/**
 * The list is 588 wide and so shows seven cells of 84, the width set in LuckBabyMachineItem.
 */
const counts = group(
  [
    darkPlate({ left: 0, right: 0, top: 0, bottom: 0 }),
    label('x_countLab', '累计\n1280次', { style: 'name', size: 20, align: 'center', x: 4, centerY: 0, w: 92 }),
    bar('x_countProgressT', FULL_COUNT, { color: 'gold', x: 97, y: 88 }),
    list('x_countList', { cell: 'Game2/LuckBabyMachine/LuckBabyMachineItem', rows: 1, x: 96, y: 2, w: 588, h: 114 }),
  ],
  { x: 15, bottom: 336, w: 690, h: 118, ground: 'azure' },
);
/**
 * The counts below reach from 336 to 336 + 118 = 454 above the bottom. Starting at 464 leaves a
 * gap of 10, so a taller counts group needs a larger value here.
 */
const luck = group(
  [
    bar('x_luckyProgressT', 478, { color: 'blue', label: 'x_luckyLab', words: '100/100', x: 102, y: 0, h: 24 }),
    text('满必得大奖', { size: 18, bold: true, tone: 'title', x: 594, y: 3 }),
    text('幸运值', { bold: true, tone: 'caption', x: 24, y: 2 }),
  ],
  { x: 15, bottom: 464, w: 690, h: 24, ground: 'azure' },
);

/** A claw machine full of plush animals. */
export default drawPage(
  {
    backdrop: 'LuckBabyMachine/arcade3.jpg',
    place: 'market',
    h: 606,
    grows: true,
    onStage: [
      ...machine,
      darkPlate({ x: 76, y: 286, w: 236, h: 34 }),
      timeLeft('x_time', { words: '活动时间:', x: 88, y: 293 }),
    ],
    window: ['庆典', '抓娃娃'],
  },
  [
    luck,
    counts,
    hbox('x_freeBox', [label('x_free1', '23:59:59', 'good'), text('后免费', 'minor')], {
      gap: 4,
      centerX: -150,
      bottom: 309,
    }),
    ...drawButtons(
      { words: '抓1次', dot: 'x_red', price: { icon: 'x_costOneIcon', amount: 'x_costOneLab' } },
      { words: '抓10次', price: { icon: 'x_costTenIcon', amount: 'x_costTenLab' } },
    ),
  ],
);
