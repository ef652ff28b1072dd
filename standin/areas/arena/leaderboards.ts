/** The leaderboards, and the server-wide awards for goals on them. */

import { awardType, board, growthKind, rankTab } from '../../../src/game/arena/rank/boards.ts';
import {
  answer,
  atLogin,
  type Other,
  ofCrowd,
  type Player,
  part,
  type Rows,
  refuse,
  rowOf,
  rowsOf,
} from '../../area.ts';
import { clearedCheckpoints } from '../adventure/progress.ts';
import { claim } from '../common/deals.ts';
import { type Ranking, ranking } from '../common/ranking.ts';
import { guildsOf } from '../guild/guilds.ts';
import { fightersOf, powerOfAttributes, teamOf } from '../hero/others.ts';
import { powerOfHero } from '../hero/own.ts';
import { heroesOf } from '../hero/roster.ts';
import { arena, pointsOf, powerOfPlayer } from './arena.ts';
import { looksOf } from './gear.ts';

const [CLAIM, GET_FIRST_PLACES, GET_PAGE, GET_AWARDS, GET_FIRSTS] = [31403, 31406, 31407, 31408, 31409] as const;

/**
 * Either function may be missing, and `standingsOn` then counts that side as 0. This lets a board
 * start with the scores of the others, while an area adds the player's later.
 */
interface Scores {
  /** `parameter` is the race, hero, mount or talisman of the board. */
  own?(player: Player, parameter: number): number;
  other?(other: Other, parameter: number): number;
}

const RACES = 5;
/**
 * A parameter up to 5 is a race and a higher one a hero's id. Of the heroes that match, the one
 * with the highest level wins. `filter` copies the list, so sorting doesn't disturb the roster.
 */
const heroOn = <Hero extends { heroId: number; heroLv: number }>(heroes: readonly Hero[], parameter: number) =>
  heroes
    .filter(({ heroId }) => (parameter > RACES ? heroId : rowOf('heroConfig', heroId)?.race) === parameter)
    .sort((a, b) => b.heroLv - a.heroLv)[0];

const heroScores: Scores = {
  own(player, parameter) {
    const hero = heroOn(heroesOf(player), parameter);
    return hero ? powerOfHero(player, hero) : 0;
  },
  other: (other, parameter) => powerOfAttributes(heroOn(fightersOf(other), parameter) ?? {}),
};
const powerScores: Scores = { own: powerOfPlayer, other: ({ power }) => power };
/** Each other player has grown some mounts and talismans further than the rest, and lacks a quarter of them. */
const growthScores: Scores = {
  // The remainder is 0 for one id in four, which leaves the player without it. With a power of
  // 100,000, user 7 and id 2 give remainder 1 and a score of 1923, while user 5 gets remainder 3
  // and 5769.
  other: ({ power, userId }, id) => Math.round((power * ((userId + id) % 4)) / (50 + id)),
};

/** Scores of the other players by their level, less something by chance, so that each board has other leaders. */
const byLevel = (name: string, share: number, from = 0) =>
  ofCrowd(name, ({ level }, random) => Math.max(0, Math.floor((level - from - random.between(0, 14)) * share)));

const boards = new Map<number, Scores>([
  [board.checkpoint, { own: clearedCheckpoints, other: byLevel('checkpointBoard', 0.64) }],
  [board.power, powerScores],
  [board.tower, { other: byLevel('towerBoard', 0.65) }],
  [board.arena, { own: (player) => arena(player).points, other: pointsOf }],
  [board.hero, heroScores],
  [board.talisman, growthScores],
  [board.mount, growthScores],
  [board.crossServer, powerScores],
  [board.crossServerHero, heroScores],
  [board.infernal, { other: byLevel('infernalBoard', 1, 50) }],
  [board.nightmare, { other: byLevel('nightmareBoard', 0.5, 50) }],
]);

/** An area tells the scores on its board, the player's at least: `rankBy(board.tower, { own: floorOf })`. */
export function rankBy(type: number, scores: Scores): void {
  // Merging keeps the function that isn't given, so adding `own` leaves `other` in place. The
  // entry becomes a new object, though: a hero board changed like this would no longer equal
  // `heroScores`, and `GET_PAGE` would show no heroes on it.
  boards.set(type, { ...boards.get(type), ...scores });
}

function standingsOn(player: Player, type: number, parameter: number): Ranking {
  // A type without an entry is refused. The guild board has none, so `GET_PAGE` has to answer it
  // before coming here.
  const { own, other } = boards.get(type) ?? refuse('没有这个排行榜');
  const acrossServers = type === board.crossServer || type === board.crossServerHero;
  return ranking(player, own?.(player, parameter) ?? 0, (it) => other?.(it, parameter) ?? 0, acrossServers);
}

const guildRows = (player: Player) =>
  guildsOf(player).map(({ id, name, lv, members: member, fightNum, leader }, i) => ({
    associationId: id,
    associationName: name,
    associationLv: lv,
    member,
    fightNum,
    rank: i + 1,
    name: leader.name,
    fashion: leader.fashion,
  }));

answer(GET_PAGE, ({ type, pageNum, parameter }, player) => {
  if (type === board.guild) return { rankModel: { associationList: pageNum === 1 ? guildRows(player) : [] } };
  const { own, page } = standingsOn(player, type, parameter);
  // Finds the hero that a row's score stands for, by comparing the entry with the shared
  // `heroScores` object. Without an argument it looks among the player's own heroes, as for his
  // own row and the `heroId` of the reply.
  const heroOf = (other?: Other) =>
    boards.get(type) === heroScores ? heroOn(other ? teamOf(other) : heroesOf(player), parameter) : undefined;
  const list = page(pageNum).map(({ score: rankData, other, ...row }) => {
    const { heroId = 0, heroStar = 0, skinId = 0, godActivation = 0, godBXActivation = 0 } = heroOf(other) ?? {};
    const hero = { heroId, heroStar, skinId, godActivation, godBXActivation };
    const { mountId = 0, mountStage: mount_stage = 0 } = other ? looksOf(other) : {};
    return { ...row, rankData, rankType: type, ...hero, mountId, mount_stage };
  });
  return { rankModel: { list, rank: own.rank, param: own.score, heroId: heroOf()?.heroId ?? 0 } };
});

/**
 * The parameter matters only on boards by race, hero, mount or talisman; for the others the type
 * fills the place. The result is undefined if the ranking has no rows.
 */
function firstOn(player: Player, type: number, parameter = type) {
  const [first] = standingsOn(player, type, parameter).rows;
  if (!first) return undefined;
  const { userId, name, sexId, fashion, frameId, score: rankData } = first;
  return { userId, name, sexId, fashion, frameId, rankData };
}

answer(GET_FIRST_PLACES, ({ rankType, rankCategory, rankDate }, player) => {
  if (rankType !== rankTab.server) {
    const type =
      rankType === rankTab.heroes ? board.hero : rankCategory === growthKind.mounts ? board.mount : board.talisman;
    // Empty or unreadable parts become 0 or NaN, and `filter(Boolean)` drops both. An id for which
    // nobody is ranked is left out of the catalogue.
    const ids = rankDate.split('#').map(Number).filter(Boolean);
    return {
      catalogue: ids.flatMap((id) => [firstOn(player, type, id)].flatMap((first) => (first ? { id, first } : []))),
    };
  }
  // Takes the first guild as the leading one, so `guildsOf` must return at least one, with the
  // best in front.
  const { associationName: name, fashion, fightNum: rankData } = guildRows(player)[0]!;
  return {
    checkpointRank: firstOn(player, board.checkpoint)!,
    fightNumRank: firstOn(player, board.power)!,
    babelRank: firstOn(player, board.tower)!,
    arenaRank: firstOn(player, board.arena)!,
    infernalRank: firstOn(player, board.infernal)!,
    associationRank: { name, fashion, sexId: 1, rankData },
  };
});

// ---- server-wide awards

const GOALS = [
  [awardType.checkpoint, [10, 20, 30, 40, 50, 60]],
  [awardType.power, [100_000, 500_000, 1_000_000, 2_000_000, 5_000_000]],
  [awardType.tower, [10, 20, 30, 50, 60]],
] as const;

/**
 * Ids run on across the types: 1 to 6 for checkpoints, 7 to 11 for power, 12 to 16 for the tower.
 * Claimed awards are stored by these ids, so a goal added in the middle would shift the meaning of
 * later ones. Amounts grow with the place: the third goal of a type brings 30 and 6000.
 */
export const rows: Rows = {
  babelRankConfig: GOALS.flatMap(([type, goals]) =>
    goals.map((pliesNum, i) => ({ type, pliesNum, award: `1:1:${10 * (i + 1)}#2:1:${2000 * (i + 1)}` })),
  ).map((row, i) => ({ id: i + 1, ...row })),
};

/** The board on which the goals of an award type are reached. The camp towers enter theirs. */
export const awardBoards = new Map<number, number>([
  [awardType.checkpoint, board.checkpoint],
  [awardType.power, board.power],
  [awardType.tower, board.tower],
]);
export const rankAwards = part('rankAwards', ({ isVeteran }) => ({ claimed: isVeteran ? [1, 2, 7] : [] }));

const goalsOf = (type: number) => rowsOf('babelRankConfig').filter((row) => row.type === type);

/** The first five who reached a goal. */
function firstsOf(player: Player, awardId: number) {
  const { id: passId, type, pliesNum } = rowOf('babelRankConfig', awardId) ?? refuse('奖励不存在');
  // A type that no area has entered in `awardBoards` has no board, so nobody counts as having
  // reached its goals.
  const on = awardBoards.get(type);
  const reached = on ? standingsOn(player, on, on).rows.filter(({ score }) => score >= pliesNum) : [];
  // The time is derived, not recorded: a share of the server's age that grows with the award's id
  // and the place. For award 1 the first player gets 1/10 of it and the fifth 5/10. As `i` stays
  // below 9, the time falls before now.
  return reached.slice(0, 5).map(({ userId, serverId, name, sexId, fashion, frameId }, i) => ({
    userId,
    serverId,
    name,
    sexId,
    fashion,
    frameId,
    passId,
    type,
    addTime: Math.round(player.serverOpenTime + ((player.now - player.serverOpenTime) * (passId + i)) / (passId + 9)),
  }));
}

/**
 * It is enough that somebody on the board has reached the goal; the player needn't have done so
 * himself. Each award can be claimed once.
 */
const isClaimable = (player: Player, id: number): boolean =>
  !rankAwards(player).claimed.includes(id) && firstsOf(player, id).length > 0;

atLogin(1000293, (player) => {
  // The flags go by position, award types 1 to 7 in this order. A type without goals in the table
  // gives false.
  const [battle, fight, babel, campTower1, campTower2, campTower3, campTower4] = [1, 2, 3, 4, 5, 6, 7].map((type) =>
    goalsOf(type).some(({ id }) => isClaimable(player, id)),
  ) as [boolean, boolean, boolean, boolean, boolean, boolean, boolean];
  return { battle, fight, babel, campTower1, campTower2, campTower3, campTower4 };
});
// `userData` has only goals that somebody has reached, each with the first of its players.
// `GET_FIRSTS` returns up to five for a single goal.
answer(GET_AWARDS, ({ type }, player) => ({
  userData: goalsOf(type).flatMap(({ id }) =>
    firstsOf(player, id)
      .slice(0, 1)
      .map((value) => ({ key: String(id), value })),
  ),
  awardData: rankAwards(player).claimed.join(':'),
}));
answer(GET_FIRSTS, ({ awardId }, player) => ({ firstList: firstsOf(player, awardId) }));
answer(CLAIM, ({ awardId }, player) => ({
  award: claim(player, rankAwards(player).claimed, rowOf('babelRankConfig', awardId), isClaimable(player, awardId)),
}));
