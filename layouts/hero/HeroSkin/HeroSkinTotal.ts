/*
 * Shows the skin totals as two columns of icons, names and right-aligned values, under a title for
 * fixed and one for percentage bonuses. A column is three separate parts, held level by one shared
 * line step.
 */
import { group, label, type Part, popup, text } from '../../kit/index.ts';
import { attributeSign, groupTitle } from '../../shared/heroStage.ts';

/**
 * Size 22 plus leading 26 gives 48, the icons' step; change one without the other and text slides
 * off its icons.
 */
const STEP = 48;
/**
 * The second title lands at 56 + 96 - 8 = 144, in the empty third line.
 */
const TOP = 56;
const lines = { size: 22, leading: STEP - 22, y: TOP } as const;

/** The third line is empty: the second title stands there. */
const column = (as: string, keys: string, names: string, x: number): Part[] => [
  ...keys.split(',').flatMap((key, i) => (key ? attributeSign('', key, { x, y: TOP - 5 + STEP * i }) : [])),
  text(names.replaceAll(',', '\n'), { ...lines, tone: 'caption', x: x + 40 }),
  label(as, '15000\n800\n\n6%\n4%\n3%', { ...lines, bold: true, align: 'right', x: x + 130, w: 94 }),
];

export default popup({ title: { as: 'x_title', text: '皮肤总属性' }, w: 640 }, [
  group(
    [
      groupTitle('x_title1', '固定加成', 0),
      groupTitle('x_title2', '比例加成', TOP + 2 * STEP - 8),
      ...column('x_attNum1', 'hp,def,,hp,def,crit', '生命,防御,,生命,防御,暴击', 16),
      ...column('x_attNum2', 'atk,sp,,atk,sp,icrit', '攻击,速度,,攻击,速度,暴击抵抗', 328),
    ],
    { w: 568, h: TOP + 6 * STEP },
  ),
]);
