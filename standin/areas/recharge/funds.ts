/** The two stage funds. */
import { highStageFund, stageFund } from '../../../src/game/recharge/funds/kinds.ts';
import { answer, atLogin, type Player, part, type Rows, refuse } from '../../area.ts';
import { clearedCheckpoints } from '../adventure/progress.ts';
import { claim } from '../common/deals.ts';
import { measure, TaskDataMsg } from '../task/deeds.ts';
import { sell, timesBought } from './orders.ts';

/**
 * Sells two funds that pay out as the player clears checkpoints. `fund` builds everything one of
 * them needs, from table rows and settings to the sale and the login state, and a single request
 * serves the claims of both.
 */
const DRAW_AWARD = 31813;

const VERSION = 2;
const MULTIPLE = 10;
const INGOTS_PER_YUAN = 10;

function fund(kind: typeof stageFund | typeof highStageFund, price: number, checkpoints: readonly number[]) {
  // A price of 68 gives a total of 6800, which over four checkpoints makes `1:1:1700` each,
  // besides `2:1:68000`. The number of checkpoints should divide the total evenly, or the amounts
  // become fractions.
  const total = price * INGOTS_PER_YUAN * MULTIPLE;
  const award = `1:1:${total / checkpoints.length}#2:1:${price * 1000}#${kind.type === 1 ? 31 : 32}:5:2`;
  const settings = { [kind.priceSetting]: price, [kind.multipleSetting]: MULTIPLE, [kind.totalSetting]: total };
  const claimed = part(`fund ${kind.type}`, () => ({ ids: [] as number[] }));
  // Read from the order count, so there is no separate flag to keep in step.
  const isBought = (player: Player) => timesBought(player, kind.orderType) > 0;
  // The purchase itself brings nothing, hence the empty award; the rewards are drawn one by one
  // later.
  sell(kind.orderType, (_, player) => (isBought(player) ? refuse('已经购买') : { topUpId: price, award: '' }));
  return {
    claimed,
    isBought,
    rows: checkpoints.map((checkpointId, i) => ({ id: i + 1, checkpointId, award, version: VERSION })),
    settings: Object.entries(settings).map(([name, value]) => ({ name, value: String(value) })),
    state: (player: Player) => ({
      passFundAward: claimed(player).ids.map(String),
      condition: isBought(player),
      version: VERSION,
    }),
  };
}
const first = fund(stageFund, 68, [16, 26, 36, 46]);
const high = fund(highStageFund, 128, [48, 52, 56, 60]);

export const rows: Rows = {
  activityFundCpConfig: first.rows,
  activityFundCphighConfig: high.rows,
  gameConfig: [...first.settings, ...high.settings],
  tipsConfig: [{ id: 171, text: '激活基金后才可领取' }],
};

atLogin(1000231, first.state);
atLogin(1000232, high.state);
measure(TaskDataMsg.MAOXIANTOUZI, (player) => Number(first.isBought(player)));

answer(DRAW_AWARD, ({ type, awardId }, player) => {
  // Every type other than that of the first fund selects the high one.
  const { rows: own, claimed, isBought } = type === stageFund.type ? first : high;
  if (!isBought(player)) refuse('基金未激活');
  // Award ids start at 1 and follow the order of the checkpoints.
  const row = own[awardId - 1];
  return { award: claim(player, claimed(player).ids, row, clearedCheckpoints(player) >= (row?.checkpointId ?? 0)) };
});
