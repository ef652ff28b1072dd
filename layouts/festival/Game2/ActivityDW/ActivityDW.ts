/*
 * Lays out a festival page where a cook stands by a long table and the player works through steps.
 * The stage holds the cook, the table and the list of places on it; the corners hold the remaining
 * time and three buttons; below come the progress of the step, the possible awards, the cost and
 * the work button. The places lie over the table picture, so the two must move together. Three
 * columns of 240 at a scale of 0.9 take 648, which from x 36 leaves 36 free on the right of a 720
 * page.
 */
import {
  awaited,
  awardStrip,
  bar,
  button,
  darkPlate,
  group,
  iconButton,
  image,
  label,
  list,
  on,
  picture,
  text,
} from '../../../kit/index.ts';
import { costLine } from '../../../shared/cost.ts';
import { drawPage } from '../../../shared/drawPage.ts';
import { timeLeft } from '../../../shared/timeLeft.ts';

/**
 * The name does three jobs: it names the button, picks its picture and, with Red added, names its
 * dot. Renaming x_tasks therefore also changes the path ActivityDW/x_tasks.png and the dot
 * x_tasksRed. The callers step y by 94.
 */
const corner = (as: string, words: string, sign: string, y: number) =>
  iconButton(as, `ActivityDW/${as}.png`, { kind: 'roundButton', sign, words, x: 626, y, dot: `${as}Red` });

/**
 * The figure is anchored near its feet, so its x and y mark where it stands and not its corner.
 * The hidden title tag runs from 64 to 194, with its middle at 129, which puts it under the
 * figure's 128. Move the figure and the tag and bubble must follow, as their places are separate
 * numbers.
 */
const cook = [
  picture('ActivityDW/hero63.png', { kind: 'largeFigure', anchor: [0.5, 0.955], x: 128, y: 566, h: 316 }),
  on(picture('PublicSource/speechBubble.png', { kind: 'speechBubble', x: 216, y: 386, w: 316, h: 118 }), [
    image('x_bubble', 'ActivityDW/bubble1.png', {
      kind: 'thing',
      sign: 'bowl-of-rice:blue',
      x: 18,
      y: 10,
      w: 76,
      h: 76,
    }),
    awaited(label('x_stage', '第2步', { style: 'caption', x: 112, y: 20 })),
    awaited(label('x_stageName', '六个字的步骤', { style: 'heading', x: 112, y: 50 })),
  ]),
  on(image('x_title', 'ActivityDW/titleTag.png', { kind: 'goldTag', x: 64, y: 466, w: 130, h: 32, hidden: true }), [
    text('节庆之星', { bold: true, color: '#7e4819', align: 'center', centerY: 0 }),
  ]),
];

/** A fair by the river: places of a long table go from step to step as the player works. */
export default drawPage(
  {
    backdrop: 'ActivityDW/fair.jpg',
    kind: 'boatFair',
    h: 722,
    grows: true,
    onStage: [
      ...cook,
      picture('ActivityDW/table.png', { kind: 'feastTable', x: 22, y: 504, w: 676, h: 382 }),
      list('x_desks', {
        cell: 'Game2/ActivityDW/ActivityDWItem',
        columns: 3,
        x: 36,
        y: 504,
        w: 720,
        h: 384,
        scale: 0.9,
      }),
    ],
    inCorners: [
      darkPlate({ x: 27, y: 180, w: 236, h: 40 }),
      timeLeft('x_time', { words: '活动时间:', x: 40, y: 189 }),
      corner('x_stages', '阶段', 'present:red', 180),
      corner('x_tasks', '任务', 'scroll-unfurled:paper', 274),
      corner('x_rewards', '奖池', 'open-treasure-chest:gold', 368),
    ],
    window: ['庆典', '端午'],
  },
  [
    group(
      [
        darkPlate({ left: 0, right: 0, top: 0, bottom: 0 }),
        text('本步进度', { bold: true, tone: 'caption', x: 20, centerY: 0 }),
        bar('x_progress', 540, { color: 'gold', label: 'x_num', words: '100/100', x: 124, centerY: 0, h: 26 }),
      ],
      { x: 15, bottom: 322, w: 690, h: 52, ground: 'azure' },
    ),
    group(
      [
        text('可能获得', { bold: true, tone: 'caption', x: 0, y: 28 }),
        awardStrip('x_reward', { size: 84, x: 92, y: 0, w: 280, sample: 3 }),
      ],
      { x: 30, bottom: 222, w: 372, h: 84, ground: 'azure' },
    ),
    costLine({ words: '9999/10', centerX: 210, bottom: 280, ground: 'azure' }),
    button('x_workBtn', 'yellow', '动手制作', { w: 220, centerX: 210, bottom: 218, dot: 'x_workRed' }),
  ],
);
