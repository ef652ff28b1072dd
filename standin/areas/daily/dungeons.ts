/** The daily dungeons: fights, sweeps, and the tries of the day. */
import {
  answer,
  atLogin,
  book,
  type Counts,
  daily,
  grant,
  joined,
  type Player,
  part,
  pay,
  refuse,
  rowOf,
  rowsOf,
  setting,
  times,
} from '../../area.ts';
import { role } from '../player/role.ts';
import { did, TaskDataMsg } from '../task/deeds.ts';
import { mainTower } from '../tower/main.ts';
import { LEVELS } from './ladders.ts';

const [CHALLENGE, MOPUP, ONCEMOPUP] = [30702, 30703, 30704] as const;

const ALL_CLEARED = -1;
const MORE_TRIES = 9;
const TOWER_FLOOR = 1;
const LONG_FIGHT = 4;

/** Cleared levels by type. The veteran has half of the gold dungeon's, all of the pills' and none of the talismans'. */
export const dungeons = part('dailyDungeons', (player) => ({
  cleared: (player.isVeteran
    ? { 1: 7, 2: LEVELS, 3: 3, 4: 0, 5: 0, 6: 1 }
    : { 1: 0, 2: 0, 3: 0, 4: 0, 5: 0, 6: 0 }) as Counts,
  rounds: {} as Counts,
}));
const today = daily('dailyDungeonsToday', () => ({ free: {} as Counts, bought: {} as Counts }));

const clearedIn = (player: Player, type: number): number => dungeons(player).cleared[type] ?? refuse('没有这座副本');

const recordOf = (player: Player, type: number) => ({
  type,
  freeNumber: today(player).free[type] ?? 0,
  vipNumber: today(player).bought[type] ?? 0,
  pass: clearedIn(player, type) < LEVELS ? clearedIn(player, type) + 1 : ALL_CLEARED,
  fightRounds: dungeons(player).rounds[type] ?? 0,
});
const types = (player: Player): number[] => Object.keys(dungeons(player).cleared).map(Number);

atLogin(1000265, (player) => ({ everyday: types(player).map((type) => recordOf(player, type)) }));

/** Uses free tries first, and sells the others. Returns what was paid. */
function useTries(player: Player, type: number, count: number): string {
  const { free, bought } = today(player);
  const freeLeft = Number(setting('everyday_challenge')) - (free[type] ?? 0);
  const { vipLv } = role(player);
  const most = rowsOf('vipAuthorityConfig').find((it) => it.type === MORE_TRIES && it.lv === vipLv)?.num ?? 0;
  const toBuy = Math.max(0, count - freeLeft);
  if (!Number.isInteger(count) || count < 1) refuse('次数有误');
  if ((bought[type] ?? 0) + toBuy > most) refuse('今日挑战次数已用完');
  const cost = toBuy ? pay(player, times(setting('everyday_challenge_cost'), toBuy)) : '';
  free[type] = (free[type] ?? 0) + count - toBuy;
  bought[type] = (bought[type] ?? 0) + toBuy;
  return cost;
}
function tell(player: Player, count = 1): void {
  did(player, TaskDataMsg.DAILY_COPY, count);
  did(player, TaskDataMsg.MEIRIFUBEN, count);
}

answer(CHALLENGE, ({ passId, winUserId, fightRounds }, player) => {
  const row = rowOf('everydayConfig', passId) ?? refuse('没有这一关');
  const { cleared, rounds } = dungeons(player);
  const [, need = 0] = row.num.split(':').map(Number);
  const has = row.taskCondition === TOWER_FLOOR ? mainTower(player).cleared : role(player).userLv;
  if (row.typeId > clearedIn(player, row.type) + 1 || has < need) refuse('关卡尚未开启');
  rounds[row.type] = fightRounds || LONG_FIGHT;
  if (winUserId !== player.userId) return { map: recordOf(player, row.type) };
  const cost = useTries(player, row.type, 1);
  cleared[row.type] = Math.max(cleared[row.type]!, row.typeId);
  tell(player);
  return { cost, award: grant(player, row.award), map: recordOf(player, row.type) };
});

answer(MOPUP, ({ passId }, player) => {
  const row = rowOf('everydayConfig', passId) ?? refuse('没有这一关');
  if (row.typeId > clearedIn(player, row.type)) refuse('通关后才能扫荡');
  const cost = useTries(player, row.type, 1);
  tell(player);
  return { cost, award: grant(player, row.award), map: recordOf(player, row.type) };
});

answer(ONCEMOPUP, ({ passMsg }, player) => {
  const sweeps = passMsg.split('#').map((it) => it.split(':').map(Number) as [type: number, count: number]);
  const best = (type: number) =>
    rowsOf('everydayConfig').find((row) => row.type === type && row.typeId === clearedIn(player, type)) ??
    refuse('通关后才能扫荡');
  const awards = sweeps.map(([type, count]) => times(best(type).award, count));
  const cost = joined(sweeps.map(([type, count]) => useTries(player, type, count)));
  tell(
    player,
    sweeps.reduce((sum, [, count]) => sum + count, 0),
  );
  return { cost, award: grant(player, joined(awards)), map: sweeps.map(([type]) => recordOf(player, type)) };
});

book('dailyDungeons', (player) =>
  types(player).map((type) => {
    const { pass, freeNumber, vipNumber } = recordOf(player, type);
    return `${type} ${pass} ${freeNumber} ${vipNumber}`;
  }),
);
