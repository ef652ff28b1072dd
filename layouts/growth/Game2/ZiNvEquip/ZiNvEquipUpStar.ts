/*
 * Compares a piece before and after a star is gained, then lists attributes, suit lines and costs.
 * The cost row is 440 wide, room for two 220-wide cells.
 */
import { button, list, popup } from '../../../kit/index.ts';
import { attributeChanges } from '../../../shared/attributeChange.ts';
import { beforeAndAfter, suitLines } from '../../../shared/childEquipment.ts';

export default popup(
  { title: '装备升星', w: 640, foot: [button('x_starBtn', 'yellow', '升星', { dot: 'x_starRed' })] },
  [
    beforeAndAfter(),
    attributeChanges('x_list', 2),
    suitLines(),
    list('x_costs', { cell: 'Game2/ZiNvEquip/ZiNvEquipUpStarCost', rows: 1, centerX: 0, w: 440, h: 108 }),
  ],
);
