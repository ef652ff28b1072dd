/*
 * Sets the old level beside the new one, with an arrow between them and the level number above.
 * One helper builds both sides, so they differ only in names and position.
 */
import { box, digits, group, image, label, listGround, type Part, popup, text } from '../../../kit/index.ts';

/**
 * `n` and `level` form the names: `side(1, 'oldLv', 0)` gives `x_oldLvBox`, `x_oldLv`, `x_name1`
 * and `x_att1`. The second side starts at 268 and ends at 488, the group's full width.
 */
const side = (n: 1 | 2, level: string, x: number): Part[] => [
  digits(`x_${level}Box`, `x_${level}`, 'l12', { font: 'DISCOUNT', size: 30, x, y: 0, w: 220, pack: 'middle' }),
  listGround({ x, y: 42, w: 220, h: 120 }),
  label(`x_name${n}`, '生命\n攻击\n防御', { lines: 3, leading: 12, tone: 'caption', x: x + 18, y: 60, w: 60 }),
  label(`x_att${n}`, '1286万\n128万\n12万', {
    lines: 3,
    leading: 12,
    bold: true,
    align: 'right',
    x: x + 78,
    y: 60,
    w: 124,
  }),
];

/** Recycling has reached a new level. */
export default popup({ title: '回收升级', paper: 'x_paper' }, [
  box(
    '',
    [
      text('回收等级', { style: 'heading', x: 172, y: 18 }),
      digits('x_lvBox', 'x_fntRunTime', '12', { font: 'CHAPTER', size: 56, x: 272, w: 100 }),
    ],
    {
      w: 488,
      h: 56,
    },
  ),
  group(
    [
      ...side(1, 'oldLv', 0),
      image('', 'PublicSource/changeArrow.png', { kind: 'arrow', centerX: 0, y: 88, h: 26 }),
      ...side(2, 'nowLv', 268),
    ],
    { w: 488, h: 162 },
  ),
]);
