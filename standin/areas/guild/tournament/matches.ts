/** The fights of a match between two guilds: the first of one against the first of the other, and so on. */
import type { Camp } from '../../../../src/game/battle/core/vocabulary.ts';
import type { DeployInfo, ThroneTargetInfo, YanWuVideoTeamInfo } from '../../../../src/schema/types.ts';
import { answer, type Player, part, refuse } from '../../../area.ts';
import { oneOfThreeInFight, shownHero, shownTeamOf } from '../../arena/gear.ts';
import { type Side, stagedBetween } from '../../battle/fights.ts';
import { asFought } from '../../common/asFought.ts';
import { faceOf } from '../../common/faces.ts';
import { fightNames } from '../../common/fightNames.ts';
import { fightWinners } from '../../common/knockout.ts';
import { heroesIn, ownFighters, powerOfHero } from '../../hero/own.ts';
import { withLead } from '../../lead/fielded.ts';
import { noLineup } from '../../lineup/lineups.ts';
import { personOf } from '../../social/people.ts';
import { ownGuild } from '../guilds.ts';
import { matchBetween } from './course.ts';
import { fightersFor, ownOrder, pairsBetween, type Sect, sectsIn, teams, ZONES } from './guilds.ts';

/**
 * Works out the fights of a match between two guilds anew for each request. The course gives the
 * match, its winner and its end; the fighters' order on both sides gives the pairs, and the
 * winners of the single fights are then made to fit the match's result. One reply lists the fights
 * with both teams, the other stages one of them for playback. The player's own side is read
 * through `ownSide` for the time of the match, which is why the handlers that change it call
 * `keep` before they write.
 */
const MATCH = 33811;
const REPLAY = 33812;
/** Which of their three teams the other players bring into a match. */
const STRONGEST = 1;

/** The player's line-up. */
export const lineup = part('sectLineup', (): { record: DeployInfo } => ({
  record: { ...noLineup(), saveTalisman: '' },
}));
/**
 * Until a formation is saved, `ownOrder` doesn't add the player himself to his guild's fighters.
 */
export const isReady = (player: Player): boolean => lineup(player).record.formationMsg !== '';
export const ownHeroes = (player: Player) => heroesIn(player, lineup(player).record);
const powerOfHeroes = (player: Player, heroes: ReturnType<typeof heroesIn>): number =>
  heroes.reduce((sum, hero) => sum + powerOfHero(player, hero), 0);
export const ownTeamPower = (player: Player): number => powerOfHeroes(player, ownHeroes(player));

export const sectOf = (player: Player, id: number): Sect =>
  ZONES.flatMap((zone) => sectsIn(player, zone)).find((it) => it.id === id) ?? refuse('没有这个公会');
/** What the player's guild and he himself bring into a match. */
export const ownSide = asFought('sectSide', (player) => ({
  fighters: ownOrder(player, isReady(player)).filter((it) => !teams(player).hidden.includes(it)),
  record: lineup(player).record,
}));
/**
 * The replies count teams as of now, while the pairs are made as of the match's end. A player
 * without a guild has no own id to match, so `fightersFor` then answers for whichever guild is
 * asked.
 */
export const fightersOf = (player: Player, sectId: number, time = player.now): number[] =>
  sectId === ownGuild(player)?.id ? ownSide.at(player, time).fighters : fightersFor(sectId).map(({ userId }) => userId);

/**
 * The team as lists show it. It and `sideOf` take the same team of another player and the same
 * record of the player himself, so a replay shows the heroes that the list names.
 */
function teamOf(player: Player, userId: number, time: number): ThroneTargetInfo {
  if (userId !== player.userId) return shownTeamOf(personOf(userId), STRONGEST);
  const heroes = heroesIn(player, ownSide.at(player, time).record);
  return { fightNum: powerOfHeroes(player, heroes), list: heroes.map(shownHero) };
}
function sideOf(player: Player, userId: number, camp: Camp, time: number): Side {
  if (userId !== player.userId) return { userId, fighters: oneOfThreeInFight(personOf(userId), STRONGEST, camp) };
  const { record } = ownSide.at(player, time);
  return { userId, fighters: withLead(player, ownFighters(player, heroesIn(player, record)), camp, record) };
}

interface Fight {
  one: number;
  other: number;
  /** 0: not fought yet. */
  winner: number;
  /** When it is over. */
  end: number;
}
/**
 * Fights in the order of the pairs. Sides follow the arguments, not the drawn match: `one` is
 * always left. `fightWinners` names guilds, so its result is turned into user ids: if guild 1001
 * meets 1009 and the second fight goes to 1009, the right fighter of that pair is its winner.
 */
function fightsBetween(player: Player, one: number, other: number): Fight[] {
  // A match can be found in the stages that are over and in the next one; two guilds that meet in
  // neither are refused.
  const { match, isOver, end } = matchBetween(player, one, other, player.now) ?? refuse('这两个公会没有交战');
  const pairs = pairsBetween(one, other, (id) => fightersOf(player, id, end));
  const powerOf = (userId: number) => teamOf(player, userId, end).fightNum;
  const winners = fightWinners(
    { one, other, winner: match.winner },
    pairs.map(([left, right]) => [powerOf(left), powerOf(right)]),
  );
  return pairs.map(([left, right], i) => ({
    one: left,
    other: right,
    winner: isOver ? (winners[i] === one ? left : right) : 0,
    end,
  }));
}

/**
 * The ids count from 1, and a replay is asked for by that same number.
 */
const asRecord = (player: Player, { one, other, winner, end }: Fight, i: number): YanWuVideoTeamInfo => {
  const [left, right] = [teamOf(player, one, end), teamOf(player, other, end)];
  return {
    id: i + 1,
    leftUserId: one,
    leftUserName: faceOf(player, one).name,
    leftFightNum: left.fightNum,
    leftList: left.list,
    win: winner,
    rightUserId: other,
    rightUserName: faceOf(player, other).name,
    rightFightNum: right.fightNum,
    rightList: right.list,
  };
};

// Guilds that have no match are refused by `fightsBetween`, so `win` is 0 just for a match that
// isn't over. The team counts can exceed the number of fights: 4 fighters against 6 make 3 fights,
// as an even count drops by one.
answer(MATCH, ({ school1, school2 }, player) => {
  const [left, right] = [sectOf(player, school1), sectOf(player, school2)];
  const found = matchBetween(player, school1, school2, player.now);
  return {
    video: {
      leftSchool: left.id,
      leftServerId: left.server,
      leftSchoolName: left.name,
      leftTeamNum: fightersOf(player, left.id).length,
      leftIdentification: left.mark,
      leftSchoolLv: left.lv,
      leftColour: left.colour,
      win: found?.isOver ? found.match.winner : 0,
      rightSchool: right.id,
      rightServerId: right.server,
      rightSchoolName: right.name,
      rightTeamNum: fightersOf(player, right.id).length,
      rightIdentification: right.mark,
      rightSchoolLv: right.lv,
      rightColour: right.colour,
      list: fightsBetween(player, school1, school2).map((fight, i) => asRecord(player, fight, i)),
    },
  };
});

answer(REPLAY, ({ school1, school2, number }, player) => {
  const fight = fightsBetween(player, school1, school2)[number - 1];
  // Refuses both a number outside the list, which finds no fight, and a fight whose winner is
  // still 0.
  if (!fight?.winner) refuse('这场战斗还没有录像');
  const { one, other, winner, end } = fight;
  // The winner is handed in, so the staged battle has to agree with the list. Left is camp 0,
  // right is camp 1.
  const record = stagedBetween(sideOf(player, one, 0, end), sideOf(player, other, 1, end), winner, number);
  return record ? { playback: { ...fightNames(faceOf(player, one), faceOf(player, other), winner), ...record } } : {};
});
