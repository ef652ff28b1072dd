/*
 * Ends a replay: both players face each other across the sign for a duel, and a line below names
 * the winner.
 */
import { button, group, headIcon, image, label, type Part, picture } from '../../kit/index.ts';
import { resultPopup, statistics } from '../../shared/fightResult.ts';

/**
 * The name is centred under the head: x - 84 + 140 equals x + 56. With x at 84 and 372, the names
 * fill 0 to 280 and 288 to 568, so the heads cannot move outwards. Camp 0 gets mark 23, camp 1
 * gets mark 22.
 */
const side = (camp: 0 | 1, x: number): Part[] => [
  headIcon(`x_head${camp}`, { x, y: 0, w: 112 }),
  image(`x_mark${camp}`, `Arena/img_arena_${23 - camp}.png`, { x: x + 80, y: -8, w: 56, outside: 'a seal' }),
  label(`x_name${camp}`, 'S12.云海听风孤客', { style: 'heading', align: 'center', x: x - 84, y: 124, w: 280 }),
];

/** Who has won a fight that the player only watched. */
export default resultPopup({ title: '回放结束', foot: [button('btn', 'blue', '确定')] }, [
  group([statistics('hitInfoBtn')], { w: 568, h: 28 }),
  group(
    [
      ...side(0, 84),
      picture('Arena/img_vs.png', { kind: 'redLettering', word: '对决', x: 234, y: 36, w: 100, h: 44 }),
      ...side(1, 372),
    ],
    { w: 568, h: 150 },
  ),
  label('x_lines', '胜者：S12.云海听风孤客', { style: 'strong', align: 'center', h: 28 }),
]);
