/** The fights of a match between two guilds: the first of one against the first of the other, and so on. */
import type { Camp } from '../../../../src/game/battle/core/vocabulary.ts';
import type { DeployInfo, ThroneTargetInfo, YanWuVideoTeamInfo } from '../../../../src/schema/types.ts';
import { answer, type Player, part, Random, refuse } from '../../../area.ts';
import { oneOfThreeInFight, shownHero, shownTeamOf } from '../../arena/gear.ts';
import { type Side, stagedBetween } from '../../battle/fights.ts';
import { faceOf } from '../../common/faces.ts';
import { fightNames } from '../../common/fightNames.ts';
import { heroesIn, ownFighters, powerOfHero } from '../../hero/own.ts';
import { withLead } from '../../lead/fielded.ts';
import { noLineup } from '../../lineup/lineups.ts';
import { personOf } from '../../social/people.ts';
import { matchBetween } from './course.ts';
import { fightersFor, type Sect, sectsIn, ZONES } from './guilds.ts';

const MATCH = 33811;
const REPLAY = 33812;
/** The team with which the others fight here. */
const STRONGEST = 1;
const MOST_FIGHTS = 5;

/** The player's line-up. */
export const lineup = part('sectLineup', (): { record: DeployInfo } => ({
  record: { ...noLineup(), saveTalisman: '' },
}));
export const isReady = (player: Player): boolean => lineup(player).record.formationMsg !== '';
export const ownHeroes = (player: Player) => heroesIn(player, lineup(player).record);
export const ownTeamPower = (player: Player): number =>
  ownHeroes(player).reduce((sum, hero) => sum + powerOfHero(player, hero), 0);

export const sectOf = (player: Player, id: number): Sect =>
  ZONES.flatMap((zone) => sectsIn(player, zone)).find((it) => it.id === id) ?? refuse('没有这个公会');
export const fightersOf = (player: Player, sectId: number): number[] => fightersFor(player, sectId, isReady(player));

function teamOf(player: Player, userId: number): ThroneTargetInfo {
  if (userId !== player.userId) return shownTeamOf(personOf(userId), STRONGEST);
  return { fightNum: ownTeamPower(player), list: ownHeroes(player).map(shownHero) };
}
function sideOf(player: Player, userId: number, camp: Camp): Side {
  if (userId !== player.userId) return { userId, fighters: oneOfThreeInFight(personOf(userId), STRONGEST, camp) };
  return { userId, fighters: withLead(player, ownFighters(player, ownHeroes(player)), camp, lineup(player).record) };
}

interface Fight {
  one: number;
  other: number;
  /** 0: not fought yet. */
  winner: number;
}
/** The guild that wins the match wins most of its fights. */
function fightsBetween(player: Player, one: number, other: number): Fight[] {
  const match = matchBetween(player, one, other, player.now) ?? refuse('这两个公会没有交战');
  // There are fewer people here than guilds have members; in one match, nobody fights for both sides.
  const first = fightersOf(player, Math.min(one, other));
  const second = fightersOf(player, Math.max(one, other)).filter((userId) => !first.includes(userId));
  const [left, right] = one < other ? [first, second] : [second, first];
  const count = Math.min(left.length, right.length, MOST_FIGHTS);
  const seed = `sects ${Math.min(one, other)} ${Math.max(one, other)}`;
  const lost = new Random(seed).some([...Array(count).keys()], Math.floor((count - 1) / 2));
  return left.slice(0, count).map((userId, i) => {
    const isLeft = (match.winner === one) !== lost.includes(i);
    return { one: userId, other: right[i]!, winner: match.isOver ? (isLeft ? userId : right[i]!) : 0 };
  });
}

const asRecord = (player: Player, { one, other, winner }: Fight, i: number): YanWuVideoTeamInfo => {
  const [left, right] = [teamOf(player, one), teamOf(player, other)];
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

answer(MATCH, ({ school1, school2 }, player) => {
  const [left, right] = [sectOf(player, school1), sectOf(player, school2)];
  const match = matchBetween(player, school1, school2, player.now);
  return {
    video: {
      leftSchool: left.id,
      leftServerId: left.server,
      leftSchoolName: left.name,
      leftTeamNum: fightersOf(player, left.id).length,
      leftIdentification: left.mark,
      leftSchoolLv: left.lv,
      leftColour: left.colour,
      win: match?.isOver ? match.winner : 0,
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
  if (!fight?.winner) refuse('这场战斗还没有录像');
  const { one, other, winner } = fight;
  const record = stagedBetween(sideOf(player, one, 0), sideOf(player, other, 1), winner, number);
  return record ? { playback: { ...fightNames(faceOf(player, one), faceOf(player, other), winner), ...record } } : {};
});
