/** What the answers of all towers do alike. */
import type { DeployInfo } from '../../../src/schema/types.ts';
import { grant, type Player, pay, refuse, rowOf, rowsOf, setting } from '../../area.ts';
import { claim } from '../common/deals.ts';
import { heroesIn, ownFighters } from '../hero/own.ts';

export interface Progress {
  cleared: number;
  /** Ids of `babelClearConfig`. */
  claimed: number[];
}

export const floorOf = (type: number, number: number) =>
  rowsOf('babelConfig').find((row) => row.type === type && row.pliesNumId === number);

export const nextFloor = (type: number, { cleared }: Progress) => floorOf(type, cleared + 1) ?? refuse('已登上塔顶');

export function claimClearAward(player: Player, type: number, { cleared, claimed }: Progress, awardId: number) {
  const row = rowOf('babelClearConfig', awardId);
  return { award: claim(player, claimed, row, row?.type === type && row.pliesNum <= cleared) };
}

/** The names of the settings with the free sweeps, those on sale, and their prices. */
interface SweepRules {
  free: string;
  paid: string;
  prices: string;
}

export function sweep(player: Player, type: number, cleared: number, today: { sweeps: number }, rules: SweepRules) {
  const floor = floorOf(type, cleared) ?? refuse('尚未通关任何一层');
  const bought = today.sweeps - Number(setting(rules.free));
  if (bought >= Number(setting(rules.paid))) refuse('今日扫荡次数已用完');
  const cost = bought < 0 ? '' : pay(player, setting(rules.prices).split(',')[bought]!);
  today.sweeps++;
  return { cost, award: grant(player, floor.awardMopUp), mopUpCount: today.sweeps };
}

/** A saved team as it goes into a fight. */
export function fightersIn(player: Player, lineup: DeployInfo) {
  const fighters = ownFighters(player, heroesIn(player, lineup));
  return fighters.length ? fighters : refuse('请先布置阵容');
}
