/** What the player missed yesterday: the veteran always the same things, the beginner nothing. */
import { retrievalKind } from '../../../src/game/task/retrieval/kinds.ts';
import { MAIN_TOWER } from '../../../src/game/tower/towers.ts';
import { answer, atLogin, daily, grant, type Player, pay, type Rows, refuse, times } from '../../area.ts';
import { smallOffering } from '../offers/goldOffering.ts';
import { yesterdaysAward } from '../secretrealm/boss.ts';
import { sweepAward } from '../social/couple.ts';
import { floorOf } from '../tower/ladder.ts';
import { mainTower } from '../tower/main.ts';

const [GETMSG, AWARD] = [33144, 33145] as const;

/**
 * `cost` and `getAward` are for one run, and `num` is how many were missed; AWARD takes both times
 * `num`. A `getAward` of '0' marks a kind whose award is worked out in `current`, so such a kind
 * needs an entry there.
 */
const kinds = [
  { id: 1, type: retrievalKind.trials, name: '每日试炼', getAward: '2:1:20000#2:5:5#1:5:3', cost: '1:1:15', num: 3 },
  { id: 2, type: retrievalKind.arena, name: '竞技场挑战', getAward: '7:1:20#2:1:5000', cost: '1:1:10', num: 2 },
  { id: 3, type: retrievalKind.guild, name: '公会试炼', getAward: '18:1:40#2:1:8000', cost: '1:1:10', num: 2 },
  { id: 4, type: retrievalKind.crossServerHunt, name: '异界首领', getAward: '0', cost: '1:1:20', num: 2 },
  { id: 5, type: retrievalKind.tower, name: '通天塔扫荡', getAward: '0', cost: '1:1:10', num: 2 },
  { id: 6, type: retrievalKind.coupleDungeon, name: '情缘副本', getAward: '0', cost: '1:1:20', num: 1 },
  { id: 7, type: retrievalKind.offering, name: '供奉', getAward: '0', cost: '1:1:5', num: 3 },
];
/** What one run brings the player now, for the kinds whose row names no award. */
const current: Record<number, (player: Player) => string | undefined> = {
  [retrievalKind.crossServerHunt]: yesterdaysAward,
  // The award follows the tower as it stands now. If no floor is found, it is undefined and AWARD
  // refuses.
  [retrievalKind.tower]: (player) => floorOf(MAIN_TOWER, mainTower(player).cleared)?.awardMopUp,
  [retrievalKind.coupleDungeon]: sweepAward,
  [retrievalKind.offering]: smallOffering,
};
/**
 * Gives the count as text, so '3' for the offering.
 */
const countOf = (type: number): string => String(kinds.find((it) => it.type === type)?.num);

export const rows: Rows = { getZiyuanConfig: kinds };

/**
 * A kind goes in at most once, because AWARD refuses one that is already listed. That is why each
 * count sent is '1'.
 */
const today = daily('retrievedToday', () => ({ types: [] as number[] }));
const countsOf = (player: Player) => today(player).types.map((type) => ({ key: String(type), value: '1' }));

/**
 * For a beginner the spread of `false` adds no keys, and only `todayCostCount` is sent. The trials
 * alone are sent as a list of key and value; the others are plain counts.
 */
const missedBy = (player: Player) => ({
  ...(player.isVeteran && {
    key101: [{ key: '1', value: countOf(retrievalKind.trials) }],
    key102: countOf(retrievalKind.tower),
    key103: countOf(retrievalKind.coupleDungeon),
    key104: countOf(retrievalKind.arena),
    key105: countOf(retrievalKind.crossServerHunt),
    key106: countOf(retrievalKind.guild),
    key201: countOf(retrievalKind.offering),
  }),
  todayCostCount: countsOf(player),
});
// The login and the later request share one builder, so both give the same picture.
atLogin(1000254, missedBy);
answer(GETMSG, (_, player) => missedBy(player));

answer(AWARD, ({ type }, player) => {
  const missed = kinds.find((it) => it.type === type);
  // An entry in `current` takes precedence over the row. An unknown type leaves `award` undefined
  // and is refused below.
  const award = missed && (current[type] ? current[type](player) : missed.getAward);
  if (!award || !player.isVeteran || today(player).types.includes(type)) refuse('没有可找回的资源');
  // Payment comes after all the refusals and before the kind is noted, so if `pay` throws, the
  // kind can still be retrieved.
  const cost = pay(player, times(missed.cost, missed.num));
  today(player).types.push(type);
  return { cost, award: grant(player, times(award, missed.num)), todayCostCount: countsOf(player) };
});
