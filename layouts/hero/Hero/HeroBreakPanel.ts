/*
 * Compares a hero's values before and after a breakthrough, beside the hero on a stand, with two
 * costs below and the button at the foot.
 */
import {
  box,
  button,
  group,
  image,
  label,
  listGround,
  type Part,
  person,
  picture,
  popup,
  richText,
  times,
} from '../../kit/index.ts';

/**
 * Size and leading give 44 a line, the step that the arrows use too.
 */
const lines = { size: 20, bold: true, leading: 24 } as const;

/**
 * The index picks the position, 219 or 400, and completes the names; anything but 1 lands in the
 * second place.
 */
const cost = (i: number): Part[] => [
  listGround({ as: `x_costBg${i}`, x: i === 1 ? 219 : 400, y: 0, w: 130, h: 36 }),
  image(`x_costIcon${i}`, 'image/smallIcon/smallIcon1_2.png', { x: i === 1 ? 219 : 400, y: 0, w: 36 }),
  richText(`x_cost${i}`, '900/60', { bold: true, x: i === 1 ? 260 : 440, y: 8, w: 90 }),
];

/**
 * The old and new values have four lines, the level cap first. The names of the other three start
 * at 89 = 45 + 44, level with the second line, and the arrows stand at 42, 86, 130 and 174.
 */
export default popup(
  { title: '突破', w: 640, foot: [button('x_breakBtn', 'yellow', '突破', { w: 200, name: 'guide090', dot: 'x_red' })] },
  [
    group(
      [
        picture('Hero/heroStand.png', { kind: 'heroStand', x: 0, y: 186, w: 190 }),
        box('x_heroDb', [], { x: 95, y: 208, w: 1, h: 1, sample: person(24, { x: 0, y: 0, h: 210 }) }),
        listGround({ x: 200, y: 16, w: 368, h: 212 }),
        label('x_lvMaxLab', '等级上限', { ...lines, tone: 'caption', x: 214, y: 45 }),
        label('x_attName', '生命\n攻击\n防御', { ...lines, tone: 'caption', x: 214, y: 89 }),
        label('x_oldAtt', '已满级\n12000\n1800\n900', { ...lines, align: 'right', x: 298, y: 45, w: 112 }),
        ...times(4, (i) => picture('PublicSource/changeArrow.png', { kind: 'arrow', x: 418, y: 42 + 44 * i, h: 26 })),
        label('x_newAtt', '已满级\n15000\n2100\n1050', { ...lines, tone: 'good', x: 446, y: 45, maxWidth: 112 }),
      ],
      { w: 568, h: 240 },
    ),
    group([...cost(1), ...cost(2)], { w: 568, h: 36 }),
  ],
);
