/*
 * Builds a page of five lanterns over a night scene, with a sheet for the hints and the reset
 * button at its foot. SITES gives each lantern's middle and top, and site() derives from them the
 * places of its lantern, prize and task plate. The parts of a lantern share one number, from 1 to
 * 5, in their names. The wished lantern and the task plate start hidden.
 */
import {
  button,
  darkPlate,
  group,
  hbox,
  image,
  itemIcon,
  label,
  on,
  type Part,
  panelGround,
  picture,
  roomGround,
  sheet,
  view,
} from '../../../kit/index.ts';
import { timeLeft } from '../../../shared/timeLeft.ts';

/** Middle and top of each lantern: they rise to the one in the middle. */
const SITES = [
  [77, 400],
  [218, 290],
  [360, 214],
  [502, 290],
  [643, 400],
] as const;
/** The width of a task's plate, between the prizes of the neighbours. */
const PLATE = 184;
/**
 * Listed in also, as the second picture x_xuyuan can take.
 */
const UNLIT = 'VotiveSkyLantern/VotiveSkyLantern_img6.png';
/**
 * The picture both lanterns of a site start with.
 */
const LIT = 'VotiveSkyLantern/VotiveSkyLantern_img1.png';

/**
 * Returns a flat array, which flatMap joins into the children of one group. The lowest plate ends
 * at 400 + 254 + 60 = 714, within the group's 760.
 */
const site = ([middle, top]: readonly [number, number], i: number): Part[] => {
  const number = i + 1;
  // Centres the plate under the lantern but keeps it between 5 and 715. The first would start at
  // 77 - 92 = -15 and moves to 5; the last would start at 551 and moves to 531.
  const x = Math.min(Math.max(middle - PLATE / 2, 5), 715 - PLATE);
  // Both lines of the plate share this; each adds its own y.
  const caption = { size: 18, bold: true, align: 'center', x: 4, w: PLATE - 8 } as const;
  // Offsets are half of each width: 62 for the lantern of 124, 47 for the icon of 94. The two
  // lanterns have the same place, so the wished one covers the other exactly.
  return [
    image(`x_xuyuan${number}`, LIT, {
      kind: 'skyLantern',
      x: middle - 62,
      y: top,
      w: 124,
      touch: true,
      also: { [UNLIT]: { kind: 'unlitSkyLantern' } },
    }),
    on(image(`x_yixuyuan${number}`, LIT, { kind: 'skyLantern', x: middle - 62, y: top, w: 124, hidden: true }), [
      picture('VotiveSkyLantern/wished.png', { kind: 'stamp', word: '已许愿', x: 12, y: 50, w: 100 }),
    ]),
    itemIcon(`x_propRT${number}`, { x: middle - 47, y: top + 152, touch: true }),
    on(darkPlate({ as: `x_taskImg${number}`, x, y: top + 254, w: PLATE, h: 60, hidden: true }), [
      label(`x_huoyue${number}`, '打造 10 件装备', { ...caption, y: 8 }),
      label(`x_val${number}`, '(10/10)', { ...caption, y: 32, color: '#00ff00' }),
    ]),
  ];
};

/** Five lanterns over a night landscape. */
export default view([
  panelGround(),
  roomGround('lanternNight', 'head'),
  group([timeLeft('x_syTime0', { caption: 'x_syLab0', words: '活动时间:', x: 24, y: 0 })], {
    x: 0,
    y: 176,
    w: 720,
    h: 24,
    ground: 'scenery',
  }),
  group(SITES.flatMap(site), { x: 0, y: 0, w: 720, h: 760, ground: 'scenery' }),
  group(
    [
      sheet({ x: 8, y: 0, w: 704, h: 190 }),
      label('x_lab1', '完成任务点亮天灯，每轮最多可许愿三盏', {
        style: 'strong',
        align: 'center',
        x: 30,
        y: 30,
        w: 660,
      }),
      label('x_lab2', '许愿后，奖励将通过邮件发放', { style: 'caption', align: 'center', x: 30, y: 62, w: 660 }),
      hbox('', [label('x_syLab1', '剩余重置次数:', 'caption'), label('x_synum', '3', 'good')], {
        gap: 6,
        x: 60,
        y: 118,
      }),
      button('x_again', 'blue', '重置天灯', { right: 60, y: 104 }),
    ],
    { x: 0, bottom: 210, w: 720, h: 190, ground: 'silk' },
  ),
]);
