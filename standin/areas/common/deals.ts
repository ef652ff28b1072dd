/** What the answers of many areas do alike when the player claims or buys. */
import { type Counts, grant, type Player, pay, refuse, times } from '../../area.ts';

/** Gives a row's award once, and notes its id among the claimed ones. Returns the award, for the reply. */
export function claim(
  player: Player,
  claimed: number[],
  row: { id: number; award: string } | undefined,
  isReached: boolean,
): string {
  if (!row) refuse('奖励不存在');
  if (claimed.includes(row.id)) refuse('奖励已领取');
  if (!isReached) refuse('条件未达成');
  claimed.push(row.id);
  return grant(player, row.award);
}

interface Ware {
  id: number;
  award: string;
  cost: string;
  /** None: any number. */
  limit?: number | undefined;
}

/** Sells within the limit, and counts it among what was bought. Returns cost and award, for the reply. */
export function sell(
  player: Player,
  bought: Counts,
  ware: Ware | undefined,
  count = 1,
): { cost: string; award: string } {
  if (!ware) refuse('商品不存在');
  if (!Number.isInteger(count) || count < 1) refuse('数量有误');
  const total = (bought[ware.id] ?? 0) + count;
  if (total > (ware.limit ?? Number.POSITIVE_INFINITY)) refuse('购买次数不足');
  const cost = pay(player, times(ware.cost, count));
  bought[ware.id] = total;
  return { cost, award: grant(player, times(ware.award, count)) };
}
