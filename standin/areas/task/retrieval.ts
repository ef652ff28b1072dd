/** What the player missed yesterday: the veteran always the same things, the beginner nothing. */
import { retrievalKind } from '../../../src/game/task/retrieval/kinds.ts';
import { answer, atLogin, daily, grant, type Player, pay, type Rows, refuse, times } from '../../area.ts';
import { yesterdaysAward } from '../secretrealm/boss.ts';

const kinds = [
  { id: 1, type: retrievalKind.trials, name: '每日试炼', getAward: '2:1:20000#2:5:5#1:5:3', cost: '1:1:15', num: 3 },
  { id: 2, type: retrievalKind.arena, name: '竞技场挑战', getAward: '7:1:20#2:1:5000', cost: '1:1:10', num: 2 },
  { id: 3, type: retrievalKind.guild, name: '公会试炼', getAward: '18:1:40#2:1:8000', cost: '1:1:10', num: 2 },
  { id: 4, type: retrievalKind.crossServerHunt, name: '异界首领', getAward: '0', cost: '1:1:20', num: 2 },
];
const [trials, arena, guild, hunt] = kinds.map(({ num }) => String(num)) as [string, string, string, string];

export const rows: Rows = { getZiyuanConfig: kinds };

const today = daily('retrievedToday', () => ({ types: [] as number[] }));
const countsOf = (player: Player) => today(player).types.map((type) => ({ key: String(type), value: '1' }));

const missedBy = (player: Player) => ({
  ...(player.isVeteran && { key101: [{ key: '1', value: trials }], key104: arena, key105: hunt, key106: guild }),
  todayCostCount: countsOf(player),
});
atLogin(1000254, missedBy);
answer(33144, (_, player) => missedBy(player));

answer(33145, ({ type }, player) => {
  const missed = kinds.find((it) => it.type === type);
  if (!missed || !player.isVeteran || today(player).types.includes(type)) refuse('没有可找回的资源');
  const cost = pay(player, times(missed.cost, missed.num));
  today(player).types.push(type);
  const award = missed.type === retrievalKind.crossServerHunt ? yesterdaysAward(player) : missed.getAward;
  return { cost, award: grant(player, times(award, missed.num)), todayCostCount: countsOf(player) };
});
