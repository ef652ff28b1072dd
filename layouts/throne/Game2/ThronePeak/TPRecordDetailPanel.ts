/*
 * Heads the popup with the two players, pushed apart by a space around the crossed swords, and
 * lists the fights of their duel below.
 */
import { flatList, group, headIcon, inset, label, type Part, picture, popup, row, space } from '../../../kit/index.ts';

const player = (n: 1 | 2): Part => {
  // Player 2 mirrors player 1. The head ends at 4 + 78 = 82, so text at 92 leaves a gap of 10, and
  // a name of 190 still ends within the 290 of the group.
  const [side, beside] = n === 1 ? [{ left: 4 }, { left: 92 }] : [{ right: 4 }, { right: 92 }];
  return group(
    [
      headIcon(`x_head${n}`, { ...side, top: 0, w: 78 }),
      label(`x_name${n}`, 'S12.云海听风孤客', { style: 'heading', ...beside, top: 12, maxWidth: 190 }),
      label(`x_lv${n}`, '120级', { style: 'caption', ...beside, top: 44 }),
    ],
    { w: 290, h: 80 },
  );
};

/** Both players of a duel, and its fights. */
export default popup({ title: '对战详情', w: 704, h: 980 }, [
  row(
    [
      player(1),
      space,
      picture('PublicSource/versus.png', { kind: 'sign', sign: 'crossed-swords:steel', w: 44 }),
      player(2),
    ],
    { w: 0, h: 80 },
  ),
  inset(flatList('x_list', { cell: 'Game2/ThronePeak/TPRecordDetailList', gap: 4, empty: '双方尚未布阵' }), {
    pad: 12,
    left: -14,
    right: -14,
  }),
]);
