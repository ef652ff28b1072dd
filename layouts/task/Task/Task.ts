/*
 * Builds the task popup from two boxes over one another: the day box with the activeness bar and
 * its list, and the main box with the main task and the achievements. The main box starts hidden.
 * Three tabs share these two boxes, so they do not match one to one. The button at the top right
 * belongs to neither box and stays when they change.
 */
import {
  bar,
  box,
  button,
  column,
  darkPlate,
  digits,
  dot,
  flatList,
  group,
  iconButton,
  image,
  inset,
  label,
  numbered,
  ownRowGround,
  popup,
  tabs,
  text,
} from '../../kit/index.ts';
import { TASK_ROW_HEIGHT, taskRow } from '../../shared/taskRow.ts';

/**
 * Sets both the bar's width and the chests' places, so changing it moves them together. A quarter
 * is 118, which puts chest 1 at 126 + 118 - 36 = 208 and chest 4 at 562.
 */
const FULL_BAR = 472;

/** Chests stand along the bar where their thresholds are. */
const chests = numbered('x_box', 4, (as, i) =>
  group(
    [
      image(`x_boxLight${i}`, 'Task/boxLight.png', {
        kind: 'buildingLight',
        x: -14,
        y: -14,
        w: 100,
        h: 94,
        hidden: true,
        sample: i === 2,
      }),
      iconButton(as, 'Task/taskImg7.png', { x: 0, y: 0, sample: `Task/taskImg${i === 1 ? 8 : 7}.png` }),
      dot(`x_boxRed${i}`, { x: 50, y: -6, sample: i === 2 }),
      digits(`x_boxNum${i}`, `x_boxFnt${i}`, String(30 * i), { x: 0, y: 84, w: 72, pack: 'middle' }),
    ],
    { x: 126 + (FULL_BAR * i) / 4 - 36, y: 0 },
  ),
);

/**
 * The sample figures agree: 85 of the last chest's 120 is about the 0.7 the bar shows.
 */
const activeness = inset(
  group([
    darkPlate({ x: 0, y: 0, w: 92, h: 98 }),
    image('x_activeImg', 'Task/taskImg5.png', { x: 28, y: 6 }),
    digits('x_activeBox', 'x_activeFnt', '85', { font: 'POWER1', size: 40, x: 0, y: 48, w: 92, pack: 'middle' }),
    bar('x_activeBar', FULL_BAR, { color: 'gold', share: 0.7, x: 122, y: 62 }),
    ...chests,
  ]),
  { pad: 14, h: 126 },
);

/**
 * x_mainOver stands outside x_mainTask, so the row can be hidden while the words are shown. The 28
 * in the height are the two pads of 14.
 */
const mainTask = inset(
  group([
    box('x_mainTask', taskRow('main', ownRowGround()), { w: 636, h: TASK_ROW_HEIGHT }),
    label('x_mainOver', '主线任务已全部完成', {
      style: 'heading',
      tone: 'minor',
      align: 'center',
      y: 47,
      hidden: true,
    }),
  ]),
  { pad: 14, h: TASK_ROW_HEIGHT + 28 },
);
const caption = (words: string) =>
  text(words, { style: 'heading', tone: 'caption', align: 'center', h: 30, valign: 'middle' });
/**
 * Daily tasks and achievements use the same cell, so a change to TaskDayList shows in both.
 */
const taskList = (as: string, empty: string) =>
  inset(flatList(as, { cell: 'Task/TaskDayList', gap: 4, empty }), { pad: 14 });

export default popup({ title: '任务', w: 704, h: 980, tabs: tabs('x_tab', ['日常', '主线', '周常']) }, [
  group([
    box('x_dayBox', [column([activeness, taskList('x_dayList', '暂无任务')], { gap: 6 })]),
    box(
      'x_mainBox',
      [column([mainTask, caption('— 成 就 —'), taskList('x_branchList', '成就已全部达成')], { gap: 6 })],
      { hidden: true },
    ),
    button('x_warBtn', 'green', '战令', { small: true, right: 0, top: -52, dot: 'x_warRed' }),
  ]),
]);
