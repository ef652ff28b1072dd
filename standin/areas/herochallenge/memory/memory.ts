/** Hero memory: a ladder of past levels, and the dream chapters with their ranking by damage. */

import { HeroDmblCMD } from '../../../../src/game/common/HeroDmblCMD.ts';
import { refilled } from '../../../../src/game/herochallenge/memory/refilled.ts';
import { lineupString, swichPastFormation } from '../../../../src/game/lineup/record.ts';
import { ActivityCMD } from '../../../../src/ui/activity/ActivityCMD.ts';
import {
  answer,
  atLogin,
  book,
  DAY,
  grant,
  HOUR,
  ofCrowd,
  type Player,
  refuse,
  rowOf,
  rowsOf,
  setting,
  startOfDay,
  textEntries,
} from '../../../area.ts';
import { HERO_MEMORY } from '../../activity/ids.ts';
import { announced } from '../../activity/listing.ts';
import { atEndOf, isRunning, ofRun, openRun } from '../../activity/runs.ts';
import { powerOfPlayer } from '../../arena/arena.ts';
import { type Fighter, type Reported, stagedBetween, warReportOf } from '../../battle/fights.ts';
import { npcFighters } from '../../battle/foes.ts';
import { hasLevelFor } from '../../city/features.ts';
import { claim } from '../../common/deals.ts';
import { ranking } from '../../common/ranking.ts';
import { heroesIn, ownFighters } from '../../hero/own.ts';
import { guardLineUps } from '../../hero/rebirth.ts';
import { saveTalismans } from '../../lead/actor.ts';
import { withLead } from '../../lead/fielded.ts';
import { lineups, mainLineup, noLineup, saveLineup } from '../../lineup/lineups.ts';
import { role } from '../../player/role.ts';
import { mailAward } from '../../social/mail.ts';
import { did, TaskDataMsg } from '../../task/deeds.ts';

const SAVE_TALISMANS = 33530;
const SAVE_LINEUP = 33531;
const GET_DREAM_FIGHT_MSG = 33533;
const GET_DREAM_FIGHT = 33534;
const DREAM_RECORDS = 33535;
const REPLAY = 33536;
const SWEEP = 33537;
const PAST_STATE = 33538;
const CLAIM_PAST = 33539;
const GET_PAST_FIGHT = 33540;
const PAST_RECORDS = 33541;
const REPORT = 33542;
const GET_PAST_GET_SAVEMSG = 33543;
const SET_PAST_SAVE_MSG = 33544;
const GET_RANK_MSG = 33900;
const CLAIM_DREAM = 33901;

/**
 * The line-up's key. Saving the team, saving talismans and both sides of the dream fight use it,
 * so they all speak of the same line-up.
 */
const KEY = HeroDmblCMD.HEROFJMJLJ;
const KEPT_RECORDS = 20;
/**
 * Takes the place of a user id for the computer's side, both among the fighters and as the
 * `winner` of a fight the player lost.
 */
const ENEMY = -1;

export const { rows, pictures } = announced([
  {
    id: HERO_MEMORY,
    type: ActivityCMD.HEROMEMORY,
    name: '英雄回忆',
    word: '回忆',
    sign: 'lotus:pink',
    daysAgo: 3,
    days: 14,
  },
]);

/**
 * `winner` is a user id or `ENEMY`, and `team` lists heroId:place pairs joined by '#'.
 */
interface PastRecord {
  winner: number;
  passId: number;
  team: string;
  time: number;
  war: string;
}
/**
 * `time` doubles as the key by which the client asks for a record. The player's side is kept with
 * it, because his heroes may have changed by the time he watches the replay.
 */
interface DreamRecord extends Reported {
  time: number;
  passId: number;
  isWon: boolean;
  war: string;
}

/**
 * `memory` clones this and `NO_DREAM` for each player. The arrays and objects inside are changed
 * in place, so without the clone players would share claims, teams and records.
 */
const NO_PAST = {
  cleared: 0,
  claimed: [] as number[],
  teams: {} as Record<number, string>,
  records: [] as PastRecord[],
};
const NO_DREAM = {
  cleared: 0,
  wish: 0,
  harm: 0,
  claimed: [] as number[],
  records: [] as DreamRecord[],
  /** The player's side in the present fight. */
  own: [] as Fighter[],
};

/** The veteran stands before a level with two stories, and two victories before the end of the dream. */
export const memory = ofRun(HERO_MEMORY, (player) => ({
  past: player.isVeteran
    ? { ...structuredClone(NO_PAST), cleared: 7, claimed: [1], records: earlierFights(player) }
    : structuredClone(NO_PAST),
  dream: player.isVeteran
    ? { ...structuredClone(NO_DREAM), cleared: 5, wish: 4, harm: 1_960_000, claimed: [1] }
    : structuredClone(NO_DREAM),
  challenges: Number(setting('dream_war_num')),
  day: startOfDay(player.now),
}));

const enemyOf = (npc: string) => npcFighters(npc, (id) => rowOf('pastDreamNpcConfig', id) as never);

const heroIdOf = (pastId: number) => rowOf('pastHeroesConfig', pastId)!.heroId!;
/**
 * `playerHeroes` lists row ids of `pastHeroesConfig`, while teams name heroes by `heroId`, so the
 * ids are translated first.
 */
const lentIn = (passId: number): number[] =>
  rowOf('pastLevelConfig', passId)!.playerHeroes!.split('#').map(Number).map(heroIdOf);

/** The player's team in a past level, which lends him the heroes. */
const lentFighters = (passId: number, team: string): Fighter[] =>
  npcFighters(team, (heroId) => {
    // The search stays within the level's own rows, since a team gives only the `heroId` and not
    // which row is meant. A hero whom the level doesn't lend yields undefined.
    const ids = rowOf('pastLevelConfig', passId)!.playerHeroes!.split('#').map(Number);
    const row = ids.map((id) => rowOf('pastHeroesConfig', id)!).find((it) => it.heroId === heroId);
    return row && ({ ...row, isBoss: 0, ratio: 1 } as never);
  });

/** The veteran's earlier fights. They have no report (`war`) yet: it is made up when the client asks for it. */
function earlierFights({ userId, now }: Player): PastRecord[] {
  const places = [2, 4, 6, 7, 9];
  const fight = (passId: number, isWon: boolean, ago: number): PastRecord => ({
    passId,
    winner: isWon ? userId : ENEMY,
    team: lentIn(passId)
      .slice(0, places.length)
      .map((heroId, i) => `${heroId}:${places[i]}`)
      .join('#'),
    time: now - ago,
    war: '',
  });
  // Newest first, the order in which later fights are put in front of them.
  return [fight(7, true, 3 * HOUR), fight(7, false, 4 * HOUR), fight(6, true, DAY)];
}

/** The player's state, with the new challenges of each midnight since the last call. */
function stateOf(player: Player) {
  const state = memory(player);
  // One turn for each midnight passed, so three days away bring three refills and a second call on
  // the same day brings none. A day and a half from midnight is about noon of the next day, which
  // `startOfDay` takes back to its midnight even when a clock change makes a day an hour shorter
  // or longer.
  for (; state.day < startOfDay(player.now); state.day = startOfDay(state.day + 1.5 * DAY)) {
    state.challenges = refilled(
      state.challenges,
      Number(setting('dream_war_num')),
      Number(setting('dream_war_num_max')),
    );
  }
  return state;
}

const pastState = (player: Player) => {
  const { cleared, claimed } = stateOf(player).past;
  return { pastPass: cleared, awardRecord: claimed.join('#'), activityId: HERO_MEMORY };
};
// Goes through `stateOf`, so the challenges of the days since the last visit are already counted
// in what the client gets.
atLogin(33532, (player) => {
  const { dream, challenges } = stateOf(player);
  return {
    ...pastState(player),
    passRecord: dream.cleared,
    dreamChallengeNum: challenges,
    wishLv: dream.wish,
    deployModel: lineups(player)[KEY] ?? noLineup(),
    harm: dream.harm,
    record: dream.claimed.join('#'),
  };
});
answer(PAST_STATE, ({ activityNum }, player) => openRun(player, activityNum) && pastState(player));

// ---- the past chapters

function openLevel(player: Player, activityNum: number, passId: number) {
  const { startTime } = openRun(player, activityNum);
  const level = rowOf('pastLevelConfig', passId) ?? refuse('没有这一关');
  const chapter = rowOf('pastChapterConfig', level.chapterId)!;
  // Cleared levels stay open, and so does the one after them: with 7 cleared, 8 is the highest
  // allowed.
  if (passId > stateOf(player).past.cleared + 1) refuse('请先通关上一关');
  // `unlockTime` counts days from 1. A chapter with 1 opens with the activity, one with 3 opens
  // two days later.
  if (player.now < startTime + (chapter.unlockTime! - 1) * DAY) refuse('章节尚未开启');
  return level;
}

answer(GET_PAST_GET_SAVEMSG, ({ activityNum }, player) => {
  openRun(player, activityNum);
  return { pastDeployMap: textEntries(stateOf(player).past.teams) };
});
answer(SET_PAST_SAVE_MSG, ({ activityNum, passId, pastDeployModel }, player) => {
  openLevel(player, activityNum, passId);
  // The formation is the part after the '@'. Once converted it holds heroId:place pairs, of which
  // only the ids matter here.
  const heroIds = swichPastFormation(pastDeployModel.split('@')[1])
    .split('#')
    .map((pair) => Number(pair.split(':')[0]));
  if (heroIds.some((id) => !lentIn(passId).includes(id))) refuse('没有这名英雄');
  // Kept just as the client sent it, since `GET_PAST_GET_SAVEMSG` hands the same text back.
  stateOf(player).past.teams[passId] = pastDeployModel;
  return {};
});

answer(GET_PAST_FIGHT, ({ activityNum, passId, winner, team, war }, player) => {
  const level = openLevel(player, activityNum, passId);
  const { past } = stateOf(player);
  // Recorded before the winner is looked at, so defeats show up in the list as well. The oldest
  // record beyond `KEPT_RECORDS` drops out.
  past.records = [{ winner, passId, team, war, time: player.now }, ...past.records].slice(0, KEPT_RECORDS);
  if (winner !== player.userId) return { award: '' };
  did(player, TaskDataMsg.WANGRIZHIYING);
  // The award is for the first victory only, though the deed above counts every one. Leaving here
  // also keeps `cleared` from falling: winning level 3 again with 7 cleared must not set it back
  // to 3.
  if (passId <= past.cleared) return { award: '' };
  past.cleared = passId;
  return { award: grant(player, level.award!) };
});
/**
 * Stages a fight between the recorded team and the level's foes that ends with the recorded
 * winner. The level's id goes where `REPLAY` passes the seed.
 */
function madeUpReport({ userId }: Player, { passId, team, winner }: PastRecord): string {
  const own = { userId, fighters: lentFighters(passId, team) };
  const foes = { userId: ENEMY, fighters: enemyOf(rowOf('pastLevelConfig', passId)!.npcTeam!) };
  return warReportOf(stagedBetween(own, foes, winner, passId));
}
// A report made up here isn't stored; the record keeps its empty `war`, and the next request makes
// it up again.
answer(PAST_RECORDS, (_, player) => ({
  msg: stateOf(player).past.records.map((record) => ({ ...record, war: record.war || madeUpReport(player, record) })),
}));
answer(CLAIM_PAST, ({ awardId, activityNum }, player) => {
  openRun(player, activityNum);
  const { past } = stateOf(player);
  const chapter = rowOf('pastChapterConfig', awardId);
  // A chapter counts as done once its last level is cleared. `findLast` needs the table in
  // ascending order of levels. A chapter without levels gives Infinity, which no progress reaches.
  const last = rowsOf('pastLevelConfig').findLast(({ chapterId }) => chapterId === awardId)?.id ?? Infinity;
  const row = chapter && { id: awardId, award: chapter.chapterAward! };
  return { award: claim(player, past.claimed, row, past.cleared >= last) };
});

// ---- the dream chapters

answer(SAVE_LINEUP, ({ activityNum, ...team }, player) => {
  openRun(player, activityNum);
  return { deployModel: saveLineup(player, KEY, team) };
});
answer(SAVE_TALISMANS, ({ saveTalisman }, player) => saveTalismans(player, KEY, saveTalisman));
guardLineUps((player) => {
  // Only a line-up saved for the dream counts. `ownSide` falls back on the main one, but that
  // isn't given here.
  const lineup = lineups(player)[KEY];
  return lineup ? { [KEY]: lineupString(lineup) } : {};
});

/** The player's line-up, strengthened by the blessing. */
function ownSide(player: Player) {
  const lineup = lineups(player)[KEY] ?? mainLineup(player);
  // Without a row for the present `wish`, the defaults below add nothing and multiply by 1.
  const blessing = rowsOf('dreamBlessConfig').find(({ lv }) => lv === stateOf(player).dream.wish);
  return ownFighters(player, heroesIn(player, lineup)).map((hero) => {
    // Only the hero named by the blessing gets the percentage, and it applies after the flat
    // bonus. With 1000 health, a bonus of 200 and 25 percent, he has 1200 * 1.25 = 1500. Despite
    // the field's name the same share also raises his attack.
    const share = hero.heroId === blessing?.certainHero ? 1 + (blessing?.certainHpPercent ?? 0) / 100 : 1;
    const hp = Math.ceil((hero.hp + (blessing?.hp ?? 0)) * share);
    return { ...hero, hp, nowHp: hp, atk: Math.ceil((hero.atk + (blessing?.atk ?? 0)) * share) };
  });
}

/**
 * Checks whether a chapter may be fought, but uses nothing up. The request before a fight, the one
 * with its result and the sweep all pass through here; the last two then call `spendChallenge`.
 */
function openDream(player: Player, activityNum: number, passId: number) {
  openRun(player, activityNum);
  const { past, dream, challenges } = stateOf(player);
  const chapter = rowOf('dreamChapterConfig', passId) ?? refuse('没有这一章');
  if (passId > dream.cleared + 1) refuse('请先通过上一章');
  if (chapter.unlockPast! > past.cleared) refuse('请先通关往日之影');
  if (!challenges) refuse('剩余挑战次数不足');
  return chapter;
}
/** Uses up a challenge, which also raises the blessing. */
function spendChallenge(player: Player): void {
  const state = stateOf(player);
  state.challenges--;
  // The blessing rises whether the fight was won, lost or swept, and stops at the last level that
  // has a row.
  if (rowsOf('dreamBlessConfig').some(({ lv }) => lv === state.dream.wish + 1)) state.dream.wish++;
}

answer(GET_DREAM_FIGHT_MSG, ({ passId, activityNum }, player) => {
  openDream(player, activityNum, passId);
  const fightHero = ownSide(player);
  // Remembered until the result arrives, when `GET_DREAM_FIGHT` copies it into the record for the
  // replay. The client gets the heroes alone, without what `withLead` adds.
  stateOf(player).dream.own = withLead(player, fightHero, 0, lineups(player)[KEY]);
  return { fightHero };
});

const harmOf = ofCrowd('dreamHarm', ({ power }, random) => power * random.between(10, 60));
const standings = (player: Player) => ranking(player, stateOf(player).dream.harm, harmOf, true);
mailAward('英雄回忆伤害排名', atEndOf(HERO_MEMORY), (player) => {
  // The rank is looked up in ranges that include both ends. A rank outside all of them leaves the
  // award undefined.
  const { rank } = standings(player).own;
  return [rowsOf('dreamFinalRank').find(({ min, max }) => min <= rank && rank <= max)?.award, rank];
});

answer(GET_DREAM_FIGHT, ({ activityNum, passId, winUserId, randomSeed: seed, fightMap, war, fightHarm }, player) => {
  const chapter = openDream(player, activityNum, passId);
  const { dream } = stateOf(player);
  // Must be read before the harm is added, or there would be no change to report. Going from 12 to
  // 9 gives a `changeRank` of 3; a rank of 0 before the fight counts as no change.
  const before = standings(player).own.rank;
  const isWon = winUserId === player.userId;
  // Settled before `cleared` is raised below; afterwards the comparison would be false and the
  // first award lost.
  const isFirst = isWon && passId > dream.cleared;
  spendChallenge(player);
  dream.harm += fightHarm;
  const record = { time: player.now, passId, isWon, war, own: dream.own, seed, fightMap };
  dream.records = [record, ...dream.records].slice(0, KEPT_RECORDS);
  if (isFirst) dream.cleared = passId;
  if (isWon) did(player, TaskDataMsg.MENGJINGLIJIE);
  const { rank } = standings(player).own;
  // Any fight but a first victory pays `fastWarAward`. The challenges are read again because
  // `spendChallenge` has lowered them since.
  return {
    thisHarm: fightHarm,
    addHarm: fightHarm,
    rank,
    changeRank: before ? before - rank : 0,
    harmChange: fightHarm,
    award: grant(player, isFirst ? chapter.firstWarAward! : chapter.fastWarAward!),
    dreamChallengeNum: stateOf(player).challenges,
    wishLv: dream.wish,
    passRecord: dream.cleared,
  };
});
answer(SWEEP, ({ activityNum, passId }, player) => {
  const chapter = openDream(player, activityNum, passId);
  // Stricter than `openDream`, which also admits the next chapter: a sweep needs one already
  // cleared. It adds no harm and leaves no record, so the ranking stays as it was.
  if (passId > stateOf(player).dream.cleared) refuse('请先通关这一章');
  spendChallenge(player);
  // Taken only now, because `challenges` is a plain number and an earlier copy would miss the one
  // just spent.
  const { dream, challenges } = stateOf(player);
  return { award: grant(player, chapter.fastWarAward!), wishLv: dream.wish, dreamChallengeNum: challenges };
});

/**
 * Records pushed out by newer ones can't be found any more, so their replay and report are
 * refused.
 */
const dreamRecord = (player: Player, time: number): DreamRecord =>
  stateOf(player).dream.records.find((it) => it.time === time) ?? refuse('战报已过期');
answer(DREAM_RECORDS, (_, player) => ({
  msg: stateOf(player).dream.records.map(({ time, passId }) => ({ key: String(time), value: String(passId) })),
}));
answer(REPORT, ({ time }, player) => ({ dreamCombatData: dreamRecord(player, time).war }));
answer(REPLAY, ({ time }, player) => {
  const { passId, isWon, own: fighters, seed, fightMap } = dreamRecord(player, time);
  const { userId } = player;
  const { sexId, dressFashion: fashion, petName: niceName } = role(player);
  const foes = { userId: ENEMY, fighters: enemyOf(rowOf('dreamChapterConfig', passId)!.npcTeam!) };
  // The foes come from the chapter's table again, but the player's side, seed and `fightMap` come
  // from the record, and the winner is the one noted then.
  const record = stagedBetween({ userId, fighters }, foes, isWon ? userId : ENEMY, seed, fightMap);
  return { ...(record && { msg: { ...record, userId, sexId, fashion, niceName, rideMount: '' } }) };
});

answer(GET_RANK_MSG, ({ pageNum }, player) => {
  const { own, page } = standings(player);
  // Rows without `other` are filled with the player's own power and level.
  return {
    userRank: own.rank,
    rankIntegral: own.score,
    userRankMsg: page(pageNum).map(({ score: rankData, other, ...row }) => ({
      ...row,
      rankData,
      mountId: 0,
      mountStage: 0,
      title: 0,
      fightNum: other?.power ?? powerOfPlayer(player),
      userLv: other?.level ?? role(player).userLv,
    })),
  };
});
answer(CLAIM_DREAM, ({ awardId, activityNum }, player) => {
  openRun(player, activityNum);
  const { dream } = stateOf(player);
  const row = rowOf('dreamFinalAwardConfig', awardId);
  // An unknown `awardId` leaves `row` undefined, and the Infinity then makes the condition false
  // whatever the harm. The list of claims is read after this call so that it can include the new
  // one.
  const award = claim(
    player,
    dream.claimed,
    row as { id: number; award: string },
    dream.harm >= (row?.damage ?? Infinity),
  );
  return { award, record: dream.claimed.join('#') };
});

/** The feature that opens hero memory. Before that, the client doesn't know the state, so it can't be compared. */
const FEATURE = 256;
// `stateOf` brings the challenges up to date before they are listed. A newcomer, a run that isn't
// on or a level too low for the feature gives an empty list.
book('heroMemory', (player) => {
  const { past, dream, challenges } = stateOf(player);
  return player.isVeteran && isRunning(player, HERO_MEMORY) && hasLevelFor(player, FEATURE)
    ? [past.cleared, past.claimed, dream.cleared, dream.wish, dream.harm, dream.claimed, challenges]
    : [];
});
