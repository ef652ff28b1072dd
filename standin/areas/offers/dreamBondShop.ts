/** A shop that takes things and no money, and sells any number. */
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import { answer, type Rows, refuse } from '../../area.ts';
import { DREAM_BOND_SHOP } from '../activity/ids.ts';
import { announced } from '../activity/listing.ts';
import { isRunning } from '../activity/runs.ts';
import { sell } from '../common/deals.ts';

const BUY = 33558;

const listing = announced([
  { id: DREAM_BOND_SHOP, type: ActivityCMD.DREAM_BOND_SHOP, name: '梦缘商店', word: '梦缘', sign: 'moon:gold' },
]);
export const { pictures } = listing;

/**
 * Ids follow the order of this list, and the buy request names goods by them, so a new row belongs
 * at the end if the others are to keep theirs.
 */
const goods = (
  [
    ['31:5:1', '1:1:200'],
    ['32:5:1', '1:1:880'],
    ['3:5:1', '1:1:60'],
    ['2:5:10', '2:1:50000'],
    ['121:5:10', '2:1:80000'],
    ['102:5:1', '1:1:50'],
    ['2701:5:1', '1:1:40'],
    ['1:5:10', '2:1:20000'],
    ['2:1:100000', '1:1:30'],
  ] as const
).map(([award, cost], i) => ({ id: i + 1, award, cost, limitationType: 0 }));
export const rows: Rows = { ...listing.rows, dreamStoreConfig: goods };

answer(BUY, ({ awardId, count }, player) => {
  // The request carries no activity number, so the run is checked by the fixed id.
  if (!isRunning(player, DREAM_BOND_SHOP)) refuse('活动未开启');
  // A new empty record is passed each time in place of stored counts, so earlier purchases have no
  // influence on this one.
  return sell(
    player,
    {},
    goods.find(({ id }) => id === awardId),
    count,
  );
});
