/** The packs for money beside each summon. */
import { answer, type Counts, idNums, monthly, type Rows, refuse, rowOf, setting, times, weekly } from '../../area.ts';
import { OrderType, sell } from '../recharge/orders.ts';
import { limitKind } from '../shop/counter.ts';

const RECRUIT_LIBAO_MSG = 31007;

/** The names of the settings that say what a draw takes, by the kind of summon. */
const tickets = {
  1: 'recruit_mt_prop',
  3: 'one_consume',
  4: 'recruit_artifact_consume',
  5: 'zinv_recruit_cost',
  6: 'soul_recruit_cost',
  7: 'appliance_recruit_cost_prop',
};
const packs = [
  { topUpId: 30, draws: 5, limitationType: limitKind.week, num: 2 },
  { topUpId: 98, draws: 18, limitationType: limitKind.week, num: 1 },
  { topUpId: 198, draws: 40, limitationType: limitKind.month, num: 3 },
];
const packId = (kind: number, place: number): number => 10 * kind + place + 1;

export const derivedRows = (): Rows => ({
  recruitGiftConfig: Object.entries(tickets).flatMap(([kind, ticket]) =>
    packs.map(({ draws, ...pack }, i) => ({
      ...pack,
      id: packId(Number(kind), i),
      type: Number(kind),
      award: `${times(setting(ticket), draws)}#1:1:${pack.topUpId * 10}#2:1:${pack.topUpId * 5000}`,
    })),
  ),
});

const thisWeek = weekly('summonGiftsThisWeek', ({ isMidway }): Counts => (isMidway ? { [packId(1, 1)]: 1 } : {}));
const thisMonth = monthly('summonGiftsThisMonth', (): Counts => ({}));

answer(RECRUIT_LIBAO_MSG, (_, player) => ({
  weekCount: idNums(thisWeek(player)),
  monthCount: idNums(thisMonth(player)),
}));
sell(OrderType.summonGift, ({ id }, player) => {
  const { topUpId, award, limitationType, num } = rowOf('recruitGiftConfig', id) ?? refuse('礼包不存在');
  const counts = (limitationType === limitKind.month ? thisMonth : thisWeek)(player);
  const count = counts[id] ?? 0;
  if (count >= num) refuse('购买次数不足');
  return { topUpId, award, sold: () => Object.assign(counts, { [id]: count + 1 }) };
});
