import { tabList } from '../../kit/index.ts';
import { lineupBoard, wideBoard } from '../../shared/lineupBoard.ts';

const words = ['历练', '竞技场', '跨服竞技', '争霸赛', '官职争夺'];

/** The wide board with a tab for each defence, where the bottom bar would be. */
export default lineupBoard({
  ...wideBoard,
  below: [tabList('x_bottomList', { cell: 'Shop/ShopBtnItem', words, x: 114, bottom: 32, w: 600 })],
});
