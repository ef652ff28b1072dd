/*
 * Introduces a boss before the battle: its figure, its name, and a row of skills. Holding a skill
 * is meant to open the description, which starts hidden.
 */
import { box, darkPlate, group, image, label, list, person, picture, popup, text } from '../../kit/index.ts';

/**
 * The description lies over the lower part of the figure, from y 184 to 314, and its pointer hangs
 * from the middle of its lower edge (284 of 568).
 */
const figure = group(
  [
    picture('Hero/heroStand.png', { kind: 'heroStand', centerX: 0, y: 270, w: 300 }),
    box('x_heroBox', [], { centerX: 0, y: 0, w: 300, h: 300, sample: person(9, { x: 150, y: 300, h: 290 }) }),
    box(
      'x_skillInfoBox',
      [
        darkPlate({ x: 0, y: 0, w: 568, h: 130 }),
        label('x_skillLab', '雷动九天：对敌方全体造成140%攻击的伤害。', { lines: 4, leading: 6, x: 16, y: 14, w: 536 }),
        image('x_tanImg', 'Fight/skillPointer.png', { kind: 'downArrow', x: 284, y: 130, anchor: [0.5, 0], w: 30 }),
      ],
      { x: 0, y: 184, hidden: true, ground: 'azure' },
    ),
  ],
  { w: 568, h: 346 },
);

/**
 * The list shows four skills exactly: 4 × 106 + 3 × 12 = 460.
 */
export default popup({ title: '首领来袭', w: 640 }, [
  figure,
  label('x_nameLab', '青竹林之主  Lv.120', { style: 'name', size: 28, align: 'center' }),
  list('x_list', { cell: 'Fight/BossInfoTipItem', rows: 1, gap: 12, centerX: 0, w: 460, h: 134 }),
  text('按住技能，查看说明', { style: 'minor', align: 'center' }),
]);
