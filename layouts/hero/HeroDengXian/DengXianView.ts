/*
 * Lays out the platform page on which a hero ascends in two steps. Four task tiles run along the
 * top, and the space beneath is shared by the two skill slots, the details of a task and the
 * material costs. The foot has a hint and one button for each step. ascensionPage frames it,
 * taking a hidden mask and the list of parts.
 */
import {
  awardStrip,
  bar,
  box,
  button,
  dot,
  image,
  label,
  listGround,
  on,
  type Part,
  picture,
  rowGround,
} from '../../kit/index.ts';
import { ascensionPage, FOOT } from '../../shared/ascensionRoute.ts';
import { stepCosts } from '../../shared/heroStage.ts';

/**
 * The order gives a task its number, which goes into its picture path and its names.
 */
const TASKS = [
  ['星级', 'round-star:gold'],
  ['专属', 'winged-sword:gold'],
  ['修为', 'yin-yang:steel'],
  ['飞升', 'summits:jade'],
] as const;

/**
 * Index 0 gives x_immoTaskBtn1 and x_immoTaBtn1Red. The tiles are 153 wide and 161 apart, so the
 * fourth ends at 497 + 153 = 650, 14 short of the ground's edge. The lock and the state overlap,
 * and the lock starts hidden.
 */
const task = ([name, sign]: (typeof TASKS)[number], i: number): Part =>
  on(rowGround({ as: `x_immoTaskBtn${i + 1}`, x: 14 + 161 * i, y: 14, w: 153, h: 116, touch: true }), [
    picture(`HeroDengXian/task${i + 1}.png`, { kind: 'sign', sign, x: 12, y: 14, w: 52 }),
    label(`x_immoTaskTitle${i + 1}`, name, { style: 'heading', x: 74, y: 28 }),
    label(`x_immoTaskState${i + 1}`, '100/100', { style: 'good', align: 'center', y: 76 }),
    image(`x_immoTaskLock${i + 1}`, 'PublicImage/img_unlock.png', { centerX: 0, y: 66, w: 36, hidden: true }),
    dot(`x_immoTaBtn${i + 1}Red`),
  ]);

function slot(name: string, field: string, words: string, x: number): Part {
  // The inner parts have empty names, so a role such as halfSlot.icon is what marks them; the
  // outer tile also has its field name.
  const as = (role: string, part: Part): Part => ({ ...part, role: `${name}.${role}` });
  return as(
    'box',
    on(rowGround({ as: field, x, y: 140, w: 314, h: 128, touch: true }), [
      as(
        'icon',
        image('', 'PublicImage/skill_icon_mask.png', {
          x: 10,
          y: 16,
          w: 92,
          also: { 'HeroDengXian/openSlot.png': { kind: 'disc' } },
        }),
      ),
      as('plus', image('', 'Hero/HeroStar/plus.png', { kind: 'plusSign', x: 36, y: 42, w: 40, hidden: true })),
      as('name', label('', words, { style: 'heading', x: 112, y: 18 })),
      as('intro', label('', '攻击提升12%，暴击伤害提升30%', { style: 'minor', lines: 2, x: 112, y: 54, w: 190 })),
      as('red', dot('')),
    ]),
  );
}

/**
 * Spans 14 to 650 at the same height as the two slots together, so it covers them when shown and
 * starts hidden.
 */
const detail = on(rowGround({ as: 'x_immoTaskBox', x: 14, y: 140, w: 636, h: 128, touch: true, hidden: true }), [
  awardStrip('x_immoTaskAward', { x: 16, y: 16, w: 94, sample: 1 }),
  label('x_immoTaskName', '专属神器强化至10级', { style: 'heading', x: 128, y: 26 }),
  bar('x_immoTaskSp', 216, { x: 128, y: 70, h: 24, label: 'x_immoTaskFnt', words: '10/10' }),
  button('x_immoTaskBtn', 'blue', '领取', { small: true, x: 490, y: 40, dot: 'x_immoTaskRed' }),
  image('x_immoTaskDraw', 'PublicImage/img_receiveed.png', { x: 500, y: 32, hidden: true }),
]);

/**
 * Both step buttons take this place, so the first starts hidden and they must not be shown
 * together.
 */
const RIGHT = { right: 16, y: FOOT, w: 200 } as const;

/** The platform: four tasks, the two steps and the skills that they bring. */
export default ascensionPage(
  [image('x_immoTaskMask', '', { x: 110, y: 0, w: 500, h: 420, touch: true, hidden: true })],
  [
    listGround({ as: 'x_ground', x: 0, y: 0, w: 664, h: 280, touch: true }),
    ...TASKS.map(task),
    box('x_costBox', stepCosts('x_costList', 'x_costLab', '无需材料', { y: 146 }), { x: 0, y: 0, hidden: true }),
    slot('halfSlot', 'x_immortalBXSkillBg', '半仙祝福', 14),
    slot('fullSlot', 'x_immortalSkillBg', '真仙法门', 336),
    detail,
    label('x_immoTaskLab', '完成四项试炼，即可渡劫登仙', {
      style: 'caption',
      valign: 'middle',
      leading: 6,
      x: 16,
      y: FOOT,
      w: 424,
      h: 50,
    }),
    button('x_immortalBXBtn', 'yellow', '晋升半仙', { ...RIGHT, dot: 'x_immortalBXRed', hidden: true }),
    button('x_immortalBtn', 'yellow', '渡劫登仙', { ...RIGHT, dot: 'x_immortalRed' }),
  ],
);
