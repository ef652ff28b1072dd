/*
 * Raises one blood by a level: its icon and level, the attribute changes and the talent that waits
 * at full level, then a lower part that depends on the state. That part holds the costs, the unmet
 * requirements or a note that the blood is complete.
 */
import { awardStrip, box, button, column, image, inset, label, list, popup, row, text } from '../../kit/index.ts';
import { attributeChanges } from '../../shared/attributeChange.ts';

/**
 * The costs and the requirements take the same room, so the popup keeps its height when they swap.
 */
const ROOM = { x: 0, y: 0, w: 568, h: 128 } as const;
const caption = (words: string) => text(words, { style: 'heading', tone: 'caption', align: 'center', y: 0 });

/**
 * Costs are visible at first while x_needBox and x_top are hidden. They overlap, so showing one
 * calls for hiding the others.
 */
export default popup(
  { title: '血脉升级', w: 640, foot: [button('x_btn', 'yellow', '培养', { series: 'level', dot: 'x_red' })] },
  [
    row(
      [
        image('x_icon', 'image/SkillIcon/skill_icon1.png', { w: 94 }),
        column([label('x_name', '赤焰血脉', 'name'), label('x_lv', '等级：10/12', 'strong')]),
      ],
      { gap: 20 },
    ),
    inset([attributeChanges('x_list', 2)], { pad: 12 }),
    label('x_talentTitle', '升级满级可激活：', { style: 'heading', tone: 'caption' }),
    label('x_talent', '上阵英雄攻击+1%，坐骑生命加成+5%', { lines: 2 }),
    box('', [
      box(
        'x_costBox',
        [caption('消耗'), awardStrip('x_costs', { pack: 'middle', x: 0, y: 32, w: 568, sample: 2 })],
        ROOM,
      ),
      box(
        'x_needBox',
        [
          caption('学习要求'),
          list('x_needs', { cell: 'Mount/MountUpBloodLimitItem', centerX: 0, y: 34, w: 270, h: 90 }),
        ],
        { ...ROOM, hidden: true },
      ),
      label('x_top', '血脉已圆满', { style: 'name', align: 'center', x: 0, y: 48, w: 568, hidden: true }),
    ]),
  ],
);
