/*
 * Announces a successful breakthrough: the old and the new realm with their attributes side by
 * side, and below them a box with the rewards and a button that leads to them.
 */
import { box, button, group, inset, label, picture, popup, times } from '../../kit/index.ts';
import { passBlocks } from '../../shared/realmPass.ts';

/**
 * Distance between two attribute lines. The leading is what is left after the font size of 22, so
 * the texts start at 54 and follow every 42 pixels, and the arrows keep pace at 52, 94 and 136.
 */
const STEP = 42;
const lines = { size: 22, leading: STEP - 22, y: 54 } as const;
const arrow = (y: number) => picture('PublicSource/changeArrow.png', { kind: 'arrow', x: 258, y, h: 26 });

export default popup({ title: '突破成功', paper: 'x_paper' }, [
  inset(
    group([
      label('x_oldName', '金丹中期', { style: 'name', x: 120, y: 0 }),
      arrow(0),
      label('x_newName', '金丹后期', { style: 'name', x: 316, y: 0 }),
      label('x_attName', '生命\n攻击\n速度', { ...lines, tone: 'caption', x: 20 }),
      label('x_oldAtt', '1286500\n12865\n286', { ...lines, bold: true, x: 120 }),
      ...times(3, (i) => arrow(52 + i * STEP)),
      label('x_newAtt', '1352800\n13528\n298', { ...lines, bold: true, tone: 'good', x: 316 }),
    ]),
  ),
  box(
    'x_passBox',
    [
      label('x_LeadLab', '境界奖励', { style: 'heading', align: 'center', x: 0, y: 4, w: 488 }),
      ...passBlocks(109, { y: 40 }, false),
      button('x_againBtn', 'yellow', '前往领取', { x: 165, y: 146 }),
    ],
    { w: 488, h: 212 },
  ),
]);
