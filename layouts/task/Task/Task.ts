import {
  bar,
  box,
  button,
  column,
  darkPlate,
  digits,
  dot,
  group,
  iconButton,
  image,
  inset,
  label,
  list,
  numbered,
  popup,
  tabs,
} from '../../kit/index.ts';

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
      digits(`x_boxNum${i}`, `x_boxFnt${i}`, String(30 * i), { x: 0, y: 86, w: 72, pack: 'middle' }),
    ],
    { x: 126 + (FULL_BAR * i) / 4 - 36, y: 8 },
  ),
);

const activeness = inset(
  group([
    darkPlate({ x: 0, y: 0, w: 92, h: 98 }),
    image('x_activeImg', 'Task/taskImg5.png', { x: 28, y: 6 }),
    digits('x_activeBox', 'x_activeFnt', '85', { font: 'POWER1', size: 40, x: 0, y: 48, w: 92, pack: 'middle' }),
    bar('x_activeBar', FULL_BAR, { color: 'gold', share: 0.7, x: 122, y: 64 }),
    ...chests,
  ]),
  { pad: 14, h: 126 },
);

const mainTask = inset(
  group([
    image('x_mainIcon', 'Task/taskMianIcon.png', { x: 0, y: 6, w: 84 }),
    label('x_mainName', '通关青竹林第二十关', { style: 'heading', x: 100, y: 12 }),
    bar('x_mainBar', 208, { label: 'x_mainSpeed', words: '18/20', x: 100, y: 54 }),
    list('x_mainAward', {
      cell: 'PublicIcon/PublicIconList',
      rows: 1,
      gap: 8,
      x: 340,
      y: 16,
      w: 196,
      h: 94,
      scale: 0.7,
    }),
    button('x_mainBtn', 'yellow', '前往', { small: true, x: 500, y: 26, dot: 'x_mainRed' }),
  ]),
  { pad: 14, h: 126 },
);
const taskList = (as: string) => inset(list(as, { cell: 'Task/TaskDayList', gap: 4 }), { pad: 14 });

export default popup({ title: '任务', w: 704, h: 980, tabs: tabs('x_tab', ['日常', '主线', '周常']) }, [
  group([
    box('x_dayBox', [column([activeness, taskList('x_dayList')], { gap: 6 })]),
    box('x_mainBox', [column([mainTask, taskList('x_branchList')], { gap: 6 })], { hidden: true }),
    button('x_warBtn', 'green', '战令', { small: true, right: 0, top: -52, dot: 'x_warRed' }),
  ]),
]);
