/*
 * Here the player ticks what a refresh should buy by itself, with one more tick below for the
 * goods sold for copper.
 */
import { flatList, inset, placed, popup, text } from '../../kit/index.ts';
import { tickBox } from '../../shared/tickBox.ts';

/**
 * Cells are 544 wide: 640 - 72 - 2 × 12.
 */
export default popup({ title: '自动购买', w: 640, h: 860 }, [
  text('点击刷新将自动购买已勾选的商品', { style: 'caption', centerX: 0 }),
  inset(flatList('x_list', { cell: 'MysteryStore/MysteryStoreAutoList', gap: 4 }), { pad: 12 }),
  placed({ centerX: 0 }, tickBox({ as: 'x_allBox', tick: 'x_allTick', words: '铜币道具全选' })),
]);
