/*
 * Lists chapter awards in a popup, using PastWithShadowAwardItem as its cell.
 */
import { flatList, inset, popup } from '../../kit/index.ts';

export default popup({ title: '章节奖励', w: 704, h: 860 }, [
  inset(flatList('x_list1', { cell: 'HeroMemory/PastWithShadowAwardItem', gap: 4 }), { pad: 8 }),
]);
