/** The star temple: its floors, its endless bosses, and who was there first. */
import { weekday } from '../../../src/core/calendar.ts';
import { groupsIn } from '../../../src/game/battle/core/Rulebook.ts';
import { carriedTeam } from '../../../src/game/common/carried.ts';
import { HeroDmblCMD } from '../../../src/game/common/HeroDmblCMD.ts';
import {
  BOSSES,
  gradeOfRounds,
  groupsFor,
  isDayOf,
  isOpenFloor,
  TEMPLES,
} from '../../../src/game2/startemple/rules.ts';
import type { DeployInfo, FirstPassInfo, RankGeneralInfo } from '../../../src/schema/types.ts';
import {
  answer,
  atFirst,
  atLogin,
  book,
  crowd,
  DAY,
  daily,
  grant,
  joined,
  type Player,
  part,
  Random,
  refuse,
  rowOf,
  rowsOf,
  setting,
  textEntries,
} from '../../area.ts';
import { type Fighter, playFight, stagedBetween } from '../battle/fights.ts';
import { npcFighters } from '../battle/foes.ts';
import { drawGroups } from '../common/awardGroups.ts';
import { claim } from '../common/deals.ts';
import { faceOf } from '../common/faces.ts';
import { ranking } from '../common/ranking.ts';
import { teamFor } from '../herochallenge/clears.ts';
import { checkedSet } from '../lead/actor.ts';
import { withLead } from '../lead/fielded.ts';
import { checkedTeam, machineGoesTo, noLineup } from '../lineup/lineups.ts';
import { withBuff } from '../purgatory/team.ts';
import { fightersIn } from '../tower/ladder.ts';
import { attempts, checkAttempt, spendAttempt } from './attempts.ts';
import { floorId, LEVELS, levelId, TICKET } from './rows.ts';
import { starMapLogin } from './starmap/maps.ts';

/**
 * The numbers of the messages that are answered below. Those for floors come first, and those with
 * `BOSS_` or `FIGHT` and a noun belong to the endless bosses.
 */
const GET_MSG = 33860;
const TONGBU = 33861;
const FIGHT = 33862;
const RECORDS = 33863;
const REPLAY = 33864;
const FIRSTS = 33865;
const GET_PASSERS = 33866;
const CLAIM = 33867;
const SPEEDFIGHT = 33868;
const SAVE_FABAO = 33870;
const SAVE_MSG = 33871;
const BOXMSG = 33872;
const BOSS_TONGBU = 33881;
const BOSS_FIGHT = 33882;
const FIGHTRECORD = 33883;
const FIGHTPLAYBACK = 33884;
const BOSS_SPEEDFIGHT = 33885;

/**
 * A run against a boss that is still going on. `team` carries the health left from the level
 * before, and `awards` collects what was won, which the player gets only when the run ends.
 */
interface Run {
  type: number;
  costType: number;
  level: number;
  team: Fighter[];
  awards: string[];
}

/**
 * `fight` and `run` link two messages: the one that starts a fight fills them, the one that
 * reports its end reads them. `team` is shared by floors and bosses.
 */
export const starTemple = part('starTemple', ({ isVeteran }) => ({
  /** The grades of the cleared floors, by floor. */
  grades: (isVeteran ? { 101: 1, 102: 2, 103: 2, 104: 4, 201: 3 } : {}) as Record<number, number>,
  /** By boss, the level at which the last run has ended. */
  levels: (isVeteran ? { 4: 5, 5: 3, 6: 4 } : {}) as Record<number, number>,
  /** Ids of first-clear awards. */
  claimed: isVeteran ? [1] : ([] as number[]),
  team: noLineup() as DeployInfo,
  fight: null as { passId: number; costType: number } | null,
  run: null as Run | null,
}));
/** By floor: rounds, grade and award, joined by ",". */
const today = daily('starTempleToday', () => ({ chests: {} as Record<number, string> }));

atFirst((player) => {
  if (player.isVeteran) grant(player, `${TICKET}:5:4`);
});

/**
 * The lookup that `npcFighters` is given to turn the `npc` of a row into fighters.
 */
const npcRow = (id: number) => rowOf('zwsdNpcConfig', id) as never;
const floorOf = (id: number) => rowOf('zwsdCheckpointConfig', id) ?? refuse('没有这一关');
/**
 * Gives nothing for a level beyond the table, so callers stay within 1 to `LEVELS`.
 */
const levelOf = (type: number, level: number) => rowOf('zwsdBossAwardConfig', levelId(type, level));
/**
 * Types above 3 are bosses and have a table of their own. An unknown id gives an empty string
 * instead of a refusal.
 */
const npcOf = (type: number, passId: number): string =>
  (type > 3 ? rowOf('zwsdBossAwardConfig', passId) : rowOf('zwsdCheckpointConfig', passId))?.npc ?? '';

// ---- who was there first

/** How many floors of each temple the other players have cleared. */
const CLEARED = { 1: 14, 2: 8, 3: 0 } as const;
/**
 * Bosses and unknown types count as 0.
 */
const clearedBy = (type: number): number => CLEARED[type as keyof typeof CLEARED] ?? 0;
const PASSERS = 5;

function passersOf(player: Player, type: number, passId: number): FirstPassInfo[] {
  // Floor 207 gives 7, and level 403 gives 3.
  const number = passId % 100;
  // For a boss the saved level is the one where the run ended, so those below it are beaten: 5
  // means that 1 to 4 are. A floor counts as cleared once it has a grade.
  const isOwn = type > 3 ? (starTemple(player).levels[type] ?? 0) > number : passId in starTemple(player).grades;
  // In a temple everybody in the crowd shares one number of floors, so a floor has either its
  // first five players or none. For a boss each one's own power decides.
  const others = crowd
    .filter(({ power }) => (type > 3 ? scoreOf(power, type) : clearedBy(type)) >= number)
    .slice(0, PASSERS);
  // The player comes last and with the present time. On floor 3 the first of the others lies 27
  // days back, and each one after him 3,900,000 later than the one before.
  return [...others.map(({ userId }) => userId), ...(isOwn ? [player.userId] : [])].map((userId, i) => {
    const { server: serverId, name, sexId, fashion, frameId } = faceOf(player, userId);
    // The higher a floor lies, the later it was cleared.
    const addTime = player.now - (userId === player.userId ? 0 : DAY * (30 - number) - i * 3_900_000);
    return { userId, serverId, passId, addTime, name, sexId, type, fashion, frameId };
  });
}
const firstsOf = (type: number) => rowsOf('zwsdFirstConfig').filter((row) => row.type === type);
/**
 * It takes just one player who has cleared the floor or level, and that needn't be the player
 * himself.
 */
const isClaimable = (
  player: Player,
  { id, type, checkpointId }: { id: number; type?: number; checkpointId?: number },
) => !starTemple(player).claimed.includes(id) && passersOf(player, type!, checkpointId!).length > 0;

answer(FIRSTS, ({ type }, player) => {
  const rows = firstsOf(type);
  // Each award shows the first one who got there. Where nobody has, `slice` yields nothing and the
  // award has no entry.
  return {
    first: rows.flatMap(({ checkpointId }) => passersOf(player, type, checkpointId!).slice(0, 1)),
    awardRecord: rows
      .filter(({ id }) => starTemple(player).claimed.includes(id))
      .map(({ id }) => id)
      .join('#'),
  };
});
answer(GET_PASSERS, ({ type, passId }, player) => ({ first: passersOf(player, type, passId) }));
answer(CLAIM, ({ awardId }, player) => {
  const row = rowOf('zwsdFirstConfig', awardId) ?? refuse('奖励不存在');
  // Worked out anew from the same list that is shown, so an award can't be had before somebody has
  // reached it.
  const isReached = passersOf(player, row.type!, row.checkpointId!).length > 0;
  return { award: claim(player, starTemple(player).claimed, row as { id: number; award: string }, isReached) };
});

// ---- the state

const gradesOf = (player: Player) => textEntries(starTemple(player).grades);

atLogin(1000101, (player) => {
  const { team, levels } = starTemple(player);
  const { basics, privileged } = attempts(player);
  // The temples and bosses with an award that can be claimed right now, by type.
  const news = [...TEMPLES, ...BOSSES].filter((type) => firstsOf(type).some((row) => isClaimable(player, row)));
  return {
    templeMap: gradesOf(player),
    deployModel: team,
    redDot: news.join('#'),
    basicsNumber: basics,
    privilegeNumber: privileged,
    maxMap: textEntries(levels),
    ...starMapLogin(player),
  };
});

const generalOf = (player: Player, userId: number): Partial<RankGeneralInfo> => {
  const { name, server: serverId, fashion, sexId, frameId, power: fightNum } = faceOf(player, userId);
  return { userId, name, serverId, fashion, sexId, frameId, fightNum };
};

answer(GET_MSG, ({ templeId }, player) => {
  // If it is 0, as for temple 3, the spread below adds nothing and the reply has no `record`.
  const cleared = clearedBy(templeId);
  const leader = { ...generalOf(player, crowd[0]!.userId), rank: floorId(templeId, cleared), rankData: cleared };
  return { templeMap: gradesOf(player), ...(cleared && { record: leader as RankGeneralInfo }) };
});

// ---- the line-up

answer(SAVE_MSG, (team, player) => {
  // The saved team goes in as well as the new one, and the reply shows what `checkedTeam` made of
  // the two.
  starTemple(player).team = checkedTeam(player, team, starTemple(player).team);
  return { deployModel: starTemple(player).team };
});
answer(SAVE_FABAO, ({ saveTalisman }, player) => {
  starTemple(player).team.saveTalisman = checkedSet(player, saveTalisman);
  // The reply holds an empty line-up with just the talismans, while the saved team keeps its
  // heroes.
  return { deployModel: { ...noLineup(), saveTalisman } };
});
// The team is read on each call, because saving a line-up puts a new object in its place.
machineGoesTo(HeroDmblCMD.ZIWEISHENDIANTTACK, (player) => starTemple(player).team);

// ---- floors

/** The talent that all heroes have in a temple. It follows from the highest floor that anybody has cleared there. */
const blessingOf = (temple: number): number =>
  groupsIn(setting('zwsd_talent_id')).findLast(([floors = 0]) => floors <= clearedBy(temple))?.[1] ?? 0;

answer(TONGBU, ({ passId, costType }, player) => {
  const floor = floorOf(passId);
  // Compares the grade of the floor before with `openCondition`, such as `103:2`.
  if (!isOpenFloor(floor.openCondition!, gradesOf(player))) refuse('该关卡尚未开启');
  // Only checked here. The attempt is spent when a win is reported, so a lost or abandoned fight
  // on a floor costs none.
  checkAttempt(player, costType);
  const userFightHero = fightersIn(player, starTemple(player).team).map((it) => withBuff(it, blessingOf(floor.type!)));
  // The report of the result names neither floor nor cost, so both are kept until then. Starting
  // another fight replaces them.
  starTemple(player).fight = { passId, costType };
  return { userFightHero, npcFightHero: npcFighters(floor.npc!, npcRow) };
});
answer(FIGHT, ({ winUserId, fightBout }, player) => {
  const state = starTemple(player);
  const { passId, costType } = state.fight ?? refuse('没有进行中的战斗');
  // Cleared before anything else, so one fight can't be settled twice, and a loss ends it too.
  state.fight = null;
  if (winUserId !== player.userId) return {};
  // Comes before the award is granted, so if the attempt is refused nothing is given.
  const { cost, number } = spendAttempt(player, costType);
  const grade = gradeOfRounds(fightBout);
  const award = grant(player, drawGroups(player, groupsFor(floorOf(passId) as never, grade)));
  state.grades[passId] = grade;
  // Keeps the award as it was granted, since drawing again could give another one. `join()`
  // without an argument puts commas between the three.
  today(player).chests[passId] = [fightBout, grade, award].join();
  return { score: String(grade), award, cost, number };
});
answer(SPEEDFIGHT, ({ passId, costType }, player) => {
  // The saved grade stands in for a fight, so the same groups are drawn as for a win with that
  // grade. A floor without a grade can't be skipped.
  const grade = starTemple(player).grades[passId] ?? refuse('尚未通关这一关');
  const { cost, number } = spendAttempt(player, costType);
  return { cost, number, award: grant(player, drawGroups(player, groupsFor(floorOf(passId) as never, grade))) };
});
answer(BOXMSG, (_, player) => ({ boxMap: textEntries(today(player).chests) }));

// ---- endless bosses

function checkDay(player: Player, type: number): void {
  if (!isDayOf(type, weekday(player.now))) refuse('今日未开启');
}
answer(BOSS_TONGBU, ({ type, costType }, player) => {
  checkDay(player, type);
  checkAttempt(player, costType);
  const team = fightersIn(player, starTemple(player).team);
  // Each run starts at level 1, whatever was reached before, and replaces one that wasn't
  // finished. No blessing is added, unlike on the floors.
  starTemple(player).run = { type, costType, level: 1, team, awards: [] };
  return { userFightHero: team, npcFightHero: npcFighters(npcOf(type, levelId(type, 1)), npcRow) };
});
// Reports one level of a run. A win below the last level leads on to the next one; a loss, or a
// win at level 20, ends the run. Someone who beats levels 1 and 2 and falls at 3 gets two awards,
// has 3 saved, and pays one attempt.
answer(BOSS_FIGHT, ({ winUserId, randomSeed, fightMap }, player) => {
  const state = starTemple(player);
  const { run } = state;
  if (!run) return refuse('没有进行中的战斗');
  const { type, level, team, awards, costType } = run;
  const isWon = winUserId === player.userId;
  // Drawn at once but only stored. This has to come before `run.level` goes up, or it would draw
  // from the next level.
  if (isWon) awards.push(drawGroups(player, levelOf(type, level)!.award!));
  if (isWon && level < LEVELS) {
    // The fight is played again here from its seed and moves, because the message tells who won
    // but not the health that is left.
    const own = withLead(player, team, 0, state.team);
    const foes = npcFighters(levelOf(type, level)!.npc!, npcRow);
    // Side 0 is the player's. The heroes go on with what they have left instead of starting fresh.
    run.team = carriedTeam(team, playFight(own, foes, randomSeed, fightMap).heroManager.hpInfo[0]);
    run.level++;
    return { userFightHero: run.team, npcLv: run.level };
  }
  // From here on the run is over, so a repeated report finds none and is refused.
  state.run = null;
  state.levels[type] = level;
  const spent = spendAttempt(player, costType);
  // Falling at level 1 leaves no awards, and then nothing is granted.
  return { ...spent, costType, award: awards.length ? grant(player, joined(awards)) : '' };
});
answer(BOSS_SPEEDFIGHT, ({ type, costType }, player) => {
  checkDay(player, type);
  const level = starTemple(player).levels[type] ?? refuse('请先挑战一次首领');
  const spent = spendAttempt(player, costType);
  // The level where the last run ended isn't counted as beaten: 5 gives the awards of levels 1 to
  // 4. At least the first level is given, even if the run ended there.
  const beaten = Array.from({ length: Math.max(level - 1, 1) }, (_, i) => levelOf(type, i + 1)!.award!);
  return { ...spent, costType, award: grant(player, drawGroups(player, beaten.join('#'))) };
});

const RANKED = 100;
/**
 * Doubling the power adds three levels, and each later boss takes one off. A power of 640,000 is
 * 16 times 40,000, which gives 12 for type 4 and 10 for type 6. Weak players end at 0 instead of
 * below it.
 */
const scoreOf = (power: number, type: number): number =>
  Math.max(0, Math.round(Math.log2(power / 40_000) * 3) - type + 4);
answer(FIGHTRECORD, ({ type }, player) => {
  // The player is ranked by his saved level, the others by the level worked out from their power.
  const { rows } = ranking(player, starTemple(player).levels[type] ?? 0, ({ power }) => scoreOf(power, type));
  return {
    rankList: rows.slice(0, RANKED).map(({ userId, rank, score }) => ({
      ...generalOf(player, userId),
      rank,
      rankData: score,
    })),
  };
});

// ---- recorded fights

/** The computer's side of a record. */
const FOES = -1;
/**
 * Stages a fight that ends with the wanted winner. It may find none; the empty result is then
 * passed on, and callers leave the record out.
 */
function recordOf(player: Player, userId: number, npc: string, isToWin: boolean, seed: number) {
  const { name: niceName, sexId, fashion } = faceOf(player, userId);
  const ours = { userId, fighters: teamFor(player, userId) };
  const record = stagedBetween(
    ours,
    { userId: FOES, fighters: npcFighters(npc, npcRow) },
    isToWin ? userId : FOES,
    seed,
  );
  return (
    record && { ...record, userId, niceName, sexId, fashion, rideMount: '', beUserId: FOES, beNiceName: '神殿守卫' }
  );
}

/** The fights of the player himself aren't kept. */
answer(FIGHTPLAYBACK, ({ type, targetUserId }, player) => {
  if (targetUserId === player.userId) return { videos: [] };
  const levels = [1, 2, 3];
  return {
    videos: levels.flatMap((level) => {
      // The first two levels are shown as won and the third as lost, as a run ends with a defeat.
      // The level also serves as the seed.
      const value = recordOf(player, targetUserId, levelOf(type, level)!.npc!, level < levels.length, level);
      return value ? [{ key: String(level), value }] : [];
    }),
  };
});

/** The lowest power is about the least that wins on that floor. The fewest rounds are those of the strongest players. */
function holderOf(templeId: number, floor: number, type: number): number {
  // For type 1 the place in the crowd falls as floors rise: in temple 1 floor 1 goes to place 20
  // and floor 14 to place 7. For the others the seed is made of temple and floor, so the list and
  // the replay name the same player.
  const place = type === 1 ? 22 - templeId - floor : new Random(`${templeId} ${floor}`).between(0, 6);
  return crowd[place]!.userId;
}
answer(RECORDS, ({ templeId, type }, player) => ({
  fightRecord: Array.from({ length: clearedBy(templeId) }, (_, i) => {
    // One entry for each cleared floor. Type 1 shows the holder's power, the other the rounds,
    // which rise by one every three floors: 2 on floor 1 and 6 on floor 14.
    const holder = generalOf(player, holderOf(templeId, i + 1, type));
    return {
      ...holder,
      rank: floorId(templeId, i + 1),
      rankData: type === 1 ? holder.fightNum! : 2 + Math.floor(i / 3),
    };
  }),
}));
/** The types 1 and 2 are the records, and from 3 on come the first clears in their order. */
answer(REPLAY, ({ templeId, passId, type }, player) => {
  // Type 3 is the first entry of `passersOf`, type 4 the second, and so on. A place beyond the end
  // gives no id, and so a reply without a replay.
  const userId =
    type < 3 ? holderOf(templeId, passId % 100, type) : passersOf(player, templeId, passId)[type - 3]?.userId;
  // Always staged as a win, since each of these players has cleared the floor. Its id is the seed.
  const replay = userId ? recordOf(player, userId, npcOf(templeId, passId), true, passId) : undefined;
  return replay ? { replay } : {};
});

// Leaves out `fight` and `run`, which matter only while a fight is going on.
book('starTemple', (player) => {
  const { grades, levels, team } = starTemple(player);
  const { basics, privileged } = attempts(player);
  return { attempts: [basics, privileged], grades, levels, team: team.formationMsg };
});
