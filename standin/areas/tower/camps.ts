/** The four camp towers. */
import { HeroDmblCMD } from '../../../src/game/common/HeroDmblCMD.ts';
import { readSeats } from '../../../src/game/lineup/record.ts';
import { CAMP_TOWERS, type CampType, camps, isCamp, rankAwardTypeOf } from '../../../src/game/tower/towers.ts';
import type { DeployInfo } from '../../../src/schema/types.ts';
import {
  answer,
  atLogin,
  book,
  type Counts,
  daily,
  grant,
  type Other,
  type Player,
  part,
  refuse,
  rowOf,
  setting,
} from '../../area.ts';
import { awardBoards, rankBy } from '../arena/leaderboards.ts';
import { ranking } from '../common/ranking.ts';
import { checkedSet } from '../lead/actor.ts';
import { checkedTeam, machineGoesTo, noLineup } from '../lineup/lineups.ts';
import { floorId, SIDE_FLOORS } from './floors.ts';
import { claimClearAward, fightersIn, nextFloor, type Progress } from './ladder.ts';

const SAVE_FABAO = 33685;
const SAVE_MSG = 33686;
const BABEL_CHALLENGE = 33687;
const GET_PAGE = 33689;
const BABEL_CLEAR_AWARD = 33690;
const BABEL_CHALLENGE_INFO = 33691;

/** A camp tower's leaderboard has this number plus the tower's type. No client asks for it. */
const FIRST_BOARD = 100;

/**
 * The clearing state that the ladder code works with, and the tower's own line-up beside it.
 */
type Camp = Progress & { team: DeployInfo };

export const campTowers = part('campTowers', ({ isVeteran }): Record<CampType, Camp> => {
  // A function rather than one shared object, since otherwise the four towers would have the same
  // list of claims and the same count of cleared floors.
  const camp = (): Camp => ({ cleared: isVeteran ? 1 : 0, claimed: [], team: noLineup() });
  return { 2: camp(), 3: camp(), 4: camp(), 5: camp() };
});
const wonToday = daily('campTowersToday', (): Counts => ({}));

/**
 * Requests bring the type as a plain number. It is checked here before it is used as a key, and
 * `campOf` goes this way for all handlers.
 */
const checkedType = (type: number): CampType => (isCamp(type) ? type : refuse('没有这座塔'));
const campOf = (player: Player, type: number): Camp => campTowers(player)[checkedType(type)];

/**
 * Both the preview of a fight and its result pass through here, so the same conditions hold at the
 * two moments. The player must ask for the floor that is next for him, and it must not be the row
 * that marks the end, whose `nextId` is -1. The limit is read from entries such as "2:3", three
 * wins a day in tower 2. Each tower needs an entry: without one the limit is NaN, and the
 * comparison would not hold anyone back.
 */
function floorToFight(player: Player, { type, pliesId }: { type: number; pliesId: number }) {
  const floor = nextFloor(type, campOf(player, type));
  const cap = setting('camp_daily_challenge')
    .split('#')
    .find((it) => it.startsWith(`${type}:`));
  if (floor.pliesNumId !== pliesId || floor.nextId === -1) refuse('无法挑战此层');
  if ((wonToday(player)[type] ?? 0) >= Number(cap?.split(':')[1])) refuse('闯塔次数不足');
  return floor;
}

atLogin(1000330, (player) => {
  const mapOf = (read: (camp: Camp, type: CampType) => number | string) =>
    CAMP_TOWERS.map((type) => ({ key: String(type), value: String(read(campOf(player, type), type)) }));
  return {
    towerMap: mapOf(({ cleared }) => cleared + 1),
    awardMap: mapOf(({ claimed }) => claimed.join(':')),
    countMap: mapOf((_, type) => wonToday(player)[type] ?? 0),
    deployList: CAMP_TOWERS.map((type) => ({ type, teamType: 1, deployModel: campOf(player, type).team })),
  };
});

answer(SAVE_MSG, ({ towerType, oneFormationId: formationId, oneFormationMsg: formationMsg }, player) => {
  const camp = campOf(player, towerType);
  const { races } = camps[checkedType(towerType)];
  // A hero without a config row counts as race 0. A formation with no heroes passes this check.
  if (readSeats(formationMsg).some(([, id]) => !races.includes(rowOf('heroConfig', id)?.race ?? 0))) refuse('阵营不符');
  camp.team = checkedTeam(player, { formationId, formationMsg }, camp.team);
  return { deployModel1: camp.team };
});
answer(SAVE_FABAO, ({ towerType, saveTalisman }, player) => {
  // Only the part before the first comma is used, and it replaces the set in the saved line-up
  // without touching the formation.
  campOf(player, towerType).team.saveTalisman = checkedSet(player, saveTalisman.split(',')[0]!);
  return {};
});

answer(BABEL_CHALLENGE_INFO, (request, player) => {
  floorToFight(player, request);
  return { userFightHero: fightersIn(player, campOf(player, request.type).team) };
});
answer(BABEL_CHALLENGE, (request, player) => {
  const { type, winUserId } = request;
  // Must be read before `cleared` goes up, because it is the floor just won that pays the award.
  // Afterwards the next floor would be checked and paid instead.
  const floor = floorToFight(player, request);
  // A lost fight costs nothing: neither the progress nor the day's count changes, so the limit is
  // one on wins.
  if (winUserId !== player.userId) return {};
  campOf(player, type).cleared++;
  wonToday(player)[type] = (wonToday(player)[type] ?? 0) + 1;
  return { award: grant(player, floor.awardShoutong) };
});

answer(BABEL_CLEAR_AWARD, ({ awardId }, player) => {
  // The award decides which tower is meant. An unknown id becomes type 0, which is no camp tower,
  // so `campOf` refuses it.
  const type = rowOf('babelClearConfig', awardId)?.type ?? 0;
  return claimClearAward(player, type, campOf(player, type), awardId);
});

/** How many floors another player has cleared. Nobody has reached the top yet. */
const floorsOf = ({ level, userId }: Other, type: number): number =>
  Math.max(0, Math.min(Math.floor((level - 30) / 12) + ((userId + type) % 2), SIDE_FLOORS - 1));

answer(GET_PAGE, ({ type, pageNum }, player) => {
  const { own, page } = ranking(player, campOf(player, type).cleared, (other) => floorsOf(other, type));
  // The score is a count of floors, and the list wants a floor's id: four floors in tower 3 become
  // 304. The other player's full record is dropped from the row.
  const rankList = page(pageNum).map(({ score, other: _, ...row }) => ({ ...row, rankData: floorId(type, score) }));
  return { rankList, userRank: own.rank, tier: own.score };
});

// Gives each tower a board and ties its rank awards to it. Players other than the own one are
// scored by `floorsOf`, where level 54 makes 2 or 3 floors, depending on whether user id plus type
// is odd.
for (const type of CAMP_TOWERS) {
  rankBy(FIRST_BOARD + type, { own: (player) => campOf(player, type).cleared, other: (it) => floorsOf(it, type) });
  awardBoards.set(rankAwardTypeOf(type), FIRST_BOARD + type);
}

// One line for each tower, with the floors cleared, today's wins and the formation.
book('campTowers', (player) =>
  CAMP_TOWERS.map((type) => {
    const { cleared, team } = campOf(player, type);
    return `${cleared} ${wonToday(player)[type] ?? 0} ${team.formationMsg}`;
  }),
);

// Hands over the line-up of the tower named in the request, after the same check of its type.
machineGoesTo(HeroDmblCMD.TONGTIANTAZITA, (player, { type }) => campTowers(player)[checkedType(type)].team);
