/*
 * Lists the month cards on a plain panel ground.
 */
import { flatList, panelGround, view } from '../../kit/index.ts';

export default view([
  panelGround(),
  flatList('x_cards', { cell: 'MonthCard/MonthCardItem', gap: 12, left: 15, right: 15, top: 168, bottom: 220 }),
]);
