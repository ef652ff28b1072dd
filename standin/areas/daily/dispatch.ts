/** Dispatch: the board of missions, and the heroes who are away. */
import { ParseData } from '../../../src/core/parse.ts';
import {
  answer,
  atLogin,
  book,
  daily,
  grant,
  HOUR,
  joined,
  MINUTE,
  type Player,
  part,
  pay,
  refuse,
  rowOf,
  rowsOf,
  setting,
} from '../../area.ts';
import { DISPATCH_COUNT } from '../activity/ids.ts';
import { isRunning } from '../activity/runs.ts';
import { hasLevelFor } from '../city/features.ts';
import { heroesOf } from '../hero/roster.ts';
import { hasPrivilege } from '../shop/privileges.ts';
import { did, otherDeed, TaskDataMsg } from '../task/deeds.ts';

const BOUNTY_MSG = 20901;
const BOUNTY_REFRESH = 20902;
const BOUNTY_END = 20903;
const BOUNTY_START = 20904;
const BOUNTY_FAST = 20905;
const ONE_KEY_BOUNTY_END = 20906;
const YIJIAN_START = 20907;

const [SENIOR, LUXURY] = [2, 3];
const OFFERING_EVENT = 217;
const PURPLE = 3;
const BLOCK = 2 * HOUR;
const refreshBy = { free: 0, prop: 1, ingots: 2 } as const;

interface Mission {
  id: number;
  bountyId: number;
  hero: string;
  endTime: number;
}

const waiting = (id: number, bountyId: number): Mission => ({ id, bountyId, hero: '', endTime: 0 });

/** The veteran's missions are in every state and of every quality. For the last one he lacks the heroes. */
export const dispatch = part('dispatch', (player): { last: number; missions: Mission[] } => ({
  last: 20,
  missions: player.isVeteran
    ? [
        { id: 1, bountyId: 7, hero: '403:306', endTime: player.now - HOUR },
        { id: 2, bountyId: 4, hero: '404:204', endTime: player.now + 25 * MINUTE },
        { id: 3, bountyId: 10, hero: '103:203:401', endTime: player.now + 4 * HOUR + 10 * MINUTE },
        ...[2, 5, 8, 11, 12, 14, 15].map((bountyId, i) => waiting(4 + i, bountyId)),
      ]
    : [1, 2, 4, 5, 7].map((bountyId, i) => waiting(1 + i, bountyId)),
}));
const today = daily('dispatchToday', () => ({ free: 0, paid: 0 }));

const recordOf = (mission: Mission) => ({ ...mission, stage: 0, timeLong: 0 });
const designOf = ({ bountyId }: Mission) => rowOf('bountyConfig', bountyId)!;
const missionAt = (player: Player, id: number): Mission =>
  dispatch(player).missions.find((it) => it.id === id) ?? refuse('任务不存在');

const stateOf = (player: Player) => ({
  bountyList: dispatch(player).missions.map(recordOf),
  freeRefreshCount: today(player).free,
  costRefreshCount: today(player).paid,
});
atLogin(1000269, stateOf);
answer(BOUNTY_MSG, (_, player) => stateOf(player));

function freeRefreshes(player: Player): number {
  const more = (type: number, key: string) => (hasPrivilege(player, type) ? Number(setting(key)) : 0);
  return (
    Number(setting('bounty_refresh_num')) +
    more(SENIOR, 'bounty_advanced_refresh') +
    more(LUXURY, 'bounty_luxury_refresh')
  );
}

/** The better a mission, the rarer it is. The first paid refresh of a day brings a purple one. */
function newMissions(player: Player, isFirstPaid: boolean): Mission[] {
  const state = dispatch(player);
  const pool = rowsOf('bountyConfig').flatMap((row) => Array<number>(7 - row.quality).fill(row.id));
  const purple = rowsOf('bountyConfig').filter(({ quality }) => quality === PURPLE);
  return Array.from({ length: Number(setting('bounty_num')) }, (_, i) =>
    waiting(++state.last, isFirstPaid && i === 0 ? player.random.pick(purple).id : player.random.pick(pool)),
  );
}

answer(BOUNTY_REFRESH, ({ type }, player) => {
  const counts = today(player);
  if (type === refreshBy.free && counts.free >= freeRefreshes(player)) refuse('免费刷新次数已用完');
  const price = setting(type === refreshBy.prop ? 'bounty_refresh_definition' : 'bounty_refresh_price');
  const cost = type === refreshBy.free ? '' : pay(player, price);
  const state = dispatch(player);
  const delList = state.missions.filter(({ endTime }) => !endTime).map(({ id }) => id);
  const added = newMissions(player, type !== refreshBy.free && counts.paid === 0);
  state.missions = [...added, ...state.missions.filter(({ endTime }) => endTime)];
  counts[type === refreshBy.free ? 'free' : 'paid']++;
  did(player, otherDeed.dispatchRefresh);
  return { cost, delList, addList: added.map(recordOf), freeRefreshCount: counts.free, costRefreshCount: counts.paid };
});

interface Start {
  mission: Mission;
  heroIds: number[];
  cost: string;
}

/** Refuses heroes who don't suit, whom the player doesn't own, or who are away. */
function checkedStart(player: Player, taskId: number, heroes: string, alsoAway: readonly number[] = []): Start {
  const mission = missionAt(player, taskId);
  if (mission.endTime) refuse('任务已经开始');
  const design = designOf(mission);
  const heroIds = heroes.split(':').map(Number);
  const needs = ParseData(design.heroNeed);
  const away = [...alsoAway, ...dispatch(player).missions.flatMap(({ hero }) => hero.split(':').map(Number))];
  const suits = (heroId: number, i: number): boolean => {
    const row = rowOf('heroConfig', heroId);
    const [race, quality = 0] = needs[i] ?? [];
    return heroesOf(player).some((it) => it.heroId === heroId) && row?.race === race && row!.quality >= quality;
  };
  if (heroIds.length !== needs.length || !heroIds.every(suits)) refuse('英雄不符合要求');
  if (heroIds.some((id, i) => away.includes(id) || heroIds.indexOf(id) !== i)) refuse('英雄已在执行任务');
  const isEvent = isRunning(player, DISPATCH_COUNT) && hasLevelFor(player, OFFERING_EVENT);
  return { mission, heroIds, cost: isEvent ? design.activityCose : design.coseBounty };
}
function begin(player: Player, starts: readonly Start[]): string {
  const cost = pay(player, joined(starts.map((it) => it.cost)));
  for (const { mission, heroIds } of starts) {
    const { time, quality } = designOf(mission);
    Object.assign(mission, { hero: heroIds.join(':'), endTime: player.now + time * 1000 });
    did(player, TaskDataMsg.WEIPAI_QCOUNT, quality);
  }
  did(player, TaskDataMsg.WEIPAI_COUNT, starts.length);
  return cost;
}

answer(BOUNTY_START, ({ heroIds, taskId }, player) => ({
  cost: begin(player, [checkedStart(player, taskId, heroIds)]),
}));

answer(YIJIAN_START, ({ taskMsg }, player) => {
  const starts: Start[] = [];
  for (const part of taskMsg.split('#')) {
    const [id, heroes = ''] = part.split(',');
    starts.push(
      checkedStart(
        player,
        Number(id),
        heroes,
        starts.flatMap((it) => it.heroIds),
      ),
    );
  }
  return { cost: begin(player, starts) };
});

function end(player: Player, missions: readonly Mission[]): string {
  const state = dispatch(player);
  state.missions = state.missions.filter((it) => !missions.includes(it));
  return grant(player, joined(missions.map((it) => designOf(it).award)));
}
function finished(player: Player, id: number): Mission {
  const mission = missionAt(player, id);
  return mission.endTime && mission.endTime <= player.now ? mission : refuse('任务尚未完成');
}

answer(BOUNTY_END, ({ taskId }, player) => ({ award: end(player, [finished(player, taskId)]), del: taskId }));

answer(ONE_KEY_BOUNTY_END, ({ taskId }, player) => {
  const missions = taskId.split(',').map((id) => finished(player, Number(id)));
  return { award: end(player, missions), delList: missions.map(({ id }) => id) };
});

answer(BOUNTY_FAST, ({ taskId }, player) => {
  const mission = missionAt(player, taskId);
  if (!mission.endTime) refuse('任务尚未开始');
  const blocks = Math.ceil(Math.max(0, mission.endTime - player.now) / BLOCK);
  const [id, type, price] = setting('bounty_sp_price').split(':');
  const cost = blocks ? pay(player, `${id}:${type}:${Number(price) * blocks}`) : '';
  return { cost, award: end(player, [mission]), del: taskId };
});

book('dispatch', (player) => ({
  missions: dispatch(player)
    .missions.map(({ id, bountyId, hero }) => `${id} ${bountyId} ${hero}`)
    .sort(),
  refreshes: { ...today(player) },
}));
