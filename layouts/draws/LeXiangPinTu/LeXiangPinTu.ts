/*
 * Builds the jigsaw screen from three blocks, one below the other: the header with the time left,
 * the prizes with the progress, and the board of pieces. Header and prizes have fixed places, and
 * the board is centred in the room that remains. Its list holds five columns of 132 and four rows
 * of 157, which fill 660 by 628 exactly, so the size of a piece and that of the list must change
 * together.
 */
import {
  bar,
  box,
  darkPlate,
  group,
  iconButton,
  image,
  label,
  list,
  panelGround,
  picture,
  text,
} from '../../kit/index.ts';
import { scene } from '../../kit/scenes.ts';
import { timeLeft } from '../../shared/timeLeft.ts';

/**
 * Stretches a plate over its group, whatever size the group has.
 */
const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const;

/**
 * Ends at 166 + 94 = 260, and the prizes start at 264. A higher header means moving the prizes and
 * the board as well.
 */
const header = group(
  [
    darkPlate(whole),
    timeLeft('x_lab1', { caption: 'x_lab0', words: '活动剩余时间:', x: 20, y: 10 }),
    label('x_lab2', '每次点亮拼图都可获得神秘奖励', { size: 18, x: 20, y: 40 }),
    label('x_lab3', '点亮全部格子领取大奖', { size: 18, bold: true, tone: 'title', x: 20, y: 64 }),
    iconButton('x_taskBtn', 'LeXiangPinTu/taskBtn.png', {
      kind: 'roundButton',
      sign: 'open-book:paper',
      words: '任务',
      x: 538,
      y: 6,
      w: 72,
      dot: 'x_taskRed',
    }),
    iconButton('x_ruleBtn', 'PublicImage/img_tip_btn.png', { x: 632, y: 25, w: 42, area: [64, 64] }),
  ],
  { x: 15, y: 166, w: 690, h: 94, ground: 'azure' },
);

/**
 * The empty x_box has the x and width of the bar, so something placed at 210 in it stands over the
 * bar's middle. The plus sign, the box for the grand prize and the touch box share one rectangle,
 * with the touch box last so that it lies over whatever the others show. Move all three together.
 */
const prizes = group(
  [
    darkPlate(whole),
    text('已点亮', { style: 'strong', align: 'center', x: 6, y: 30, w: 88 }),
    label('x_integral', '12/20', { style: 'name', align: 'center', x: 6, y: 60, w: 88 }),
    bar('x_prog', 420, { x: 96, y: 92 }),
    box('x_box', [], { x: 96, y: 8, w: 420, h: 128 }),
    box(
      'x_addImg',
      [
        image('', 'PublicImage/img_big_add.png', { x: 8, y: 4, w: 72, h: 72 }),
        text('终极大奖', { size: 18, bold: true, tone: 'title', align: 'center', x: 0, y: 106, w: 88 }),
      ],
      { x: 588, y: 8, w: 88, h: 128 },
    ),
    box('x_grandBox', [], { x: 588, y: 8, w: 88, h: 128 }),
    box('x_grandBtn', [], { x: 588, y: 8, w: 88, h: 128, touch: true }),
  ],
  { x: 15, y: 264, w: 690, h: 144, ground: 'azure' },
);

/** On taller screens the picture stays in the middle of what is left. */
const board = box(
  '',
  [
    box(
      '',
      [
        picture('PublicSource/stageFrame.png', { kind: 'selection', x: 0, y: 0, w: 674, h: 642 }),
        list('x_list', { cell: 'LeXiangPinTu/LeXiangPinTuList', columns: 5, x: 7, y: 7, w: 660, h: 628 }),
      ],
      { w: 674, h: 642, centerX: 0, centerY: 0 },
    ),
  ],
  { left: 0, right: 0, top: 412, bottom: 218, w: 0, h: 0 },
);

/** A picture in pieces, and the prizes for lighting them. */
export default scene('activity', [panelGround(), header, prizes, board], {
  window: ['宝库', '拼图', '翻牌'],
  ground: 'azure',
});
