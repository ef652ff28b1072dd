/*
 * Lists the claimable awards; a height of 680 shows four rows of 146 with their gaps of 4, and
 * part of a fifth.
 */
import { flatList, inset, popup } from '../../../kit/index.ts';

export default popup({ title: '悟道奖励', w: 704 }, [
  inset(flatList('x_list', { cell: 'Game2/WuDao/WuDaoAwardItem', gap: 4, w: 622, h: 680 }), { pad: 5 }),
]);
