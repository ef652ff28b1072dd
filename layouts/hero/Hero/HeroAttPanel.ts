/*
 * Draws two columns of attributes, with signs, names and values, under two titles. Names and
 * values are single multi-line labels, so the signs must follow the same line pitch.
 */
import { group, label, type Part, popup } from '../../kit/index.ts';
import { attributeSign, groupTitle } from '../../shared/heroStage.ts';

/**
 * The pitch of a line, shared by signs and texts.
 */
const STEP = 42;
/**
 * The first line starts here, below the first title.
 */
const TOP = 54;
/**
 * The size of 22 and the leading of 20 add up to STEP; change the size in both places.
 */
const lines = { size: 22, leading: STEP - 22, y: TOP } as const;

/** The third and the fourth line are empty: the second title stands there. */
const column = (side: string, keys: string, names: string, x: number): Part[] => [
  ...keys.split(',').flatMap((key, i) => (key ? attributeSign('', key, { x, y: TOP - 5 + STEP * i }) : [])),
  label(`x_${side}Name`, names.replaceAll(',', '\n'), { ...lines, tone: 'caption', x: x + 40 }),
  label(`x_${side}Att`, '2864500\n35820\n\n\n10%\n5%\n0%\n0%\n0', {
    ...lines,
    bold: true,
    align: 'right',
    x: x + 130,
    w: 94,
  }),
];

/**
 * Keys, names and values need nine entries each, with the third and fourth empty. The second title
 * stands in that gap at 54 + 84 + 24 = 162, and crit follows at 222.
 */
export default popup({ title: { as: 'x_title', text: '详细属性' }, w: 640 }, [
  group(
    [
      groupTitle('x_title1', '基本属性', 0),
      groupTitle('x_title2', '特殊属性', TOP + 2 * STEP + 24),
      ...column(
        'left',
        'hp,atk,,,crit,icrit,effectDodge,dodge,damage',
        '生命,攻击,,,暴击,暴击抵抗,效果抵抗,闪避,增伤',
        16,
      ),
      ...column(
        'right',
        'def,sp,,,critiDamage,effectHit,hit,trueDamage,mitigation',
        '防御,速度,,,暴击伤害,效果命中,命中,真实伤害,减伤',
        328,
      ),
    ],
    { w: 568, h: TOP + 9 * STEP },
  ),
]);
