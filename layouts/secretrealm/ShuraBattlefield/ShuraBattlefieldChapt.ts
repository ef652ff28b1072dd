/*
 * Lays three pages over each other in one pop-up. Two begin hidden and the ranking begins shown,
 * which is why the title starts with the ranking's words.
 */
import { box, button, column, inset, list, placed, popup } from '../../kit/index.ts';
import { rankBoard } from '../../shared/rank.ts';

/**
 * The list is named after its page: x_chapters holds x_chaptersList, and x_chests holds
 * x_chestsList.
 */
const page = (as: string, cell: string, hidden: boolean, gap: number) =>
  box(as, [placed({ left: 0, right: 0, top: 0, bottom: 0 }, inset(list(`${as}List`, { cell, gap }), { pad: 8 }))], {
    hidden,
  });

/** The chapters, the star chests of one, or the ranking. */
export default popup({ title: { as: 'x_title', text: '修罗排行' }, w: 704, h: 960 }, [
  box(
    '',
    [
      page('x_chapters', 'ShuraBattlefield/ShuraBattlefieldChaptList', true, 8),
      page('x_chests', 'ShuraBattlefield/ShuraBattlefieldStarAward', true, 6),
      box('x_rankBox', [
        placed(
          { left: 0, right: 0, top: 0, bottom: 0 },
          column(
            [rankBoard({ score: '星数' }), button('x_award', 'yellow', '全服奖励', { centerX: 0, dot: 'x_red' })],
            { gap: 12 },
          ),
        ),
      ]),
    ],
    { w: 0, h: 0 },
  ),
]);
