/*
 * One match in the list: the two players with the time between them, and buttons to see the
 * details and claim the reward.
 */
import { box, button, cell, headIcon, image, label, type Part, picture, piece, rowGround } from '../../kit/index.ts';

const SIDE = { y: 10, w: 206, h: 112 } as const;

/**
 * Builds the same box for either player, so a change here shows on both. At 10 and 288, each 206
 * wide, they leave 216 to 288 free for the sign and the time.
 */
function side(field: string, x: number): Part {
  const node = piece(field);
  const parts = [
    node('head', (as) => headIcon(as, { x: 4, y: 2, w: 76 })),
    node('mark', (as) => image(as, '', { x: 0, y: 0, w: 34, h: 34, sample: 'Arena/img_arena_23.png' })),
    node('detail', (as) => label(as, 'Lv.120\n战力:1286万', { size: 18, tone: 'caption', x: 86, y: 20, w: 120 })),
    node('name', (as) => label(as, 'S1.一剑霜寒十四州', { style: 'strong', x: 6, y: 86, w: 200 })),
  ];
  return node('box', (as) => box(as, parts, { x, ...SIDE }));
}

/**
 * The picture for a bye lies over the opponent's box and starts hidden; it is meant for a match
 * with no opponent.
 */
export default cell(640, 134, [
  rowGround(),
  side('own', 10),
  picture('RankMatch/RankMatch_vs.png', { x: 222, y: 24, w: 52 }),
  label('x_time', '12:00', { style: 'strong', align: 'center', x: 216, y: 84, w: 64 }),
  side('other', 288),
  image('x_bye', 'RankMatch/bye.png', { kind: 'lettering', word: '轮空', x: 320, y: 42, w: 130, h: 48, hidden: true }),
  button('btnAtkInfo', 'blue', '查看详情', { small: true, x: 500, y: 14 }),
  button('btnClaim', 'yellow', '领取奖励', { small: true, x: 500, y: 72, dot: 'x_red' }),
]);
