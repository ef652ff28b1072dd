/** The wave event: runs from wave to wave, backers, awards and the ranking. */
import { fightOut } from '../../../src/game/battle/core/course.ts';
import type { CarriedMana } from '../../../src/game/battle/core/setup.ts';
import { carriedMana, carriedTeam } from '../../../src/game/common/carried.ts';
import { HeroDmblCMD } from '../../../src/game/common/HeroDmblCMD.ts';
import { SUPPORT_SLOT } from '../../../src/game/lineup/record.ts';
import type { DeployInfo, XjmzzzModelInfo } from '../../../src/schema/types.ts';
import {
  answer,
  book,
  crowd,
  DAY,
  daily,
  grant,
  MINUTE,
  ofCrowd,
  type Player,
  pay,
  refuse,
  rowOf,
  rowsOf,
  setting,
  startOfDay,
} from '../../area.ts';
import { WAVES } from '../activity/ids.ts';
import { atEndOf, isRunning, ofRun, openRun } from '../activity/runs.ts';
import { powerOfPlayer } from '../arena/arena.ts';
import { type Fighter, setupOf } from '../battle/fights.ts';
import { npcFighters } from '../battle/foes.ts';
import { claim } from '../common/deals.ts';
import { ranking } from '../common/ranking.ts';
import { heroesIn, ownFighters } from '../hero/own.ts';
import { checkedSet } from '../lead/actor.ts';
import { withLead } from '../lead/fielded.ts';
import { checkedTeam, machineGoesTo, noLineup } from '../lineup/lineups.ts';
import { withBuff } from '../purgatory/team.ts';
import { friends } from '../social/friends.ts';
import { mailAward } from '../social/mail.ts';
import { personOf, serverOfOther } from '../social/people.ts';
import { ownLine } from '../social/talk.ts';
import { WAVES as LAST_WAVE } from './waveRows.ts';

/**
 * Commands of the requests answered below; each has one handler in this module.
 */
const XJMZ_F_APPLY = 210000;
const XJMZ_G_MSG = 210001;
const GET_RANKS = 210002;
const GET_LISTS = 210003;
const XJMZ_F_CLSQ = 210004;
const XJMZ_BUY_ZZ = 210005;
const XJMZ_YQ_AWARD = 210006;
const GET_DAY_AWARD = 210007;
const XJMZ_GET_BS_AWARD = 210008;
const SAVE_TALISMANS = 210009;
const SAVE = 210010;
const REPORT = 210011;
const START = 210012;

/**
 * Pushed to the player when a backer joins through addBacker.
 */
const BACKER = 1000373;
/**
 * OVER is both the state without a run and the answer after a defeat. ALL_CLEARED is only ever
 * answered, never stored as the wave.
 */
const [OVER, ALL_CLEARED] = [0, -1];
/**
 * Stands in `backers` for a bought backer in place of a user id. It may occur more than once.
 */
const BOUGHT = -1;
const help = { friend: 1, allFriends: 2, world: 3, guild: 4 } as const;
/**
 * Strings, because the applications go out as key and value pairs of text. A numeric type from a
 * request has to be converted before it is compared with these.
 */
const answered = { open: '0', accepted: '1', refused: '2' } as const;

/** The veteran has claimed one of the awards that he has reached. */
export const event = ofRun(WAVES, ({ isVeteran }) => ({
  won: isVeteran ? 33 : 0,
  best: isVeteran ? 9 : 0,
  claimed: isVeteran ? [1] : ([] as number[]),
  lineup: undefined as DeployInfo | undefined,
  /** The wave to fight; 0: no run is open. */
  wave: OVER,
  /** The run's team as the last wave has left it, and its mana. */
  team: [] as Fighter[],
  mana: undefined as CarriedMana | undefined,
}));

/**
 * What counts for one day only. The first and third friends, if there are any, have asked the
 * player for help. A player who is midway has already asked his last two friends and has both as
 * backers; `backers` is a copy, so that a later push to one list leaves the other alone.
 */
export const today = daily('waveEvent', (player) => {
  const [first, , second] = friends(player).friend;
  const applications: Record<number, string> = {};
  for (const id of [first, second]) if (id) applications[id] = answered.open;
  const asked = player.isMidway ? friends(player).friend.slice(-2) : [];
  return {
    best: 0,
    hasDayAward: true,
    /** User ids. */
    backers: [...asked],
    isBackerAwardClaimed: false,
    accepted: 0,
    asked,
    applications,
    /** When the player has last called for help in a channel, by the kind of the call. */
    calls: {} as Record<number, number>,
  };
});

function backerOf(player: Player, userId: number): XjmzzzModelInfo {
  // Nobody stands behind a bought backer, so personOf must not be asked for one.
  if (userId === BOUGHT) return { userId, name: '', lv: 0, serverId: 0, sexId: 0, frameId: 0, fashionId: 0 };
  const other = personOf(userId);
  const { name, level: lv, sexId, headFrame: frameId, fashion: fashionId } = other;
  return { userId, name, lv, serverId: serverOfOther(player, other), sexId, frameId, fashionId };
}
/**
 * Bought backers count like all others. At 3 needed, two friends and one BOUGHT are enough.
 */
const isComplete = (player: Player): boolean =>
  today(player).backers.length >= Number(setting('activity_xjmz_backers'));
/** How often a friend has helped today: the first of the list as often as he may, all others never. */
const timesBacked = (player: Player, userId: number): number => (friends(player).friend.indexOf(userId) === 0 ? 3 : 0);

/**
 * At level 60 the score is 30 plus a draw between 0 and 20. Below level 40 the first part is
 * negative, hence the floor at 0.
 */
const scoreOf = ofCrowd('waves', ({ level }, random) =>
  Math.max(0, Math.floor((level - 40) * 1.5 + random.between(0, 20))),
);
/**
 * The player's own score is the number of waves won over all runs, not the highest wave.
 */
const ranks = (player: Player) => ranking(player, event(player).won, scoreOf, true);
// Both ends of a band belong to it: rank 15 falls into 11 to 20 and brings 200 ingots. A rank
// beyond the last band finds no row, and the award is then undefined.
mailAward('仙界迷踪排名', atEndOf(WAVES), (player) => {
  const { rank } = ranks(player).own;
  return [rowsOf('activityXjmzRankConfig').find(({ min, max }) => min <= rank && rank <= max)?.award, rank];
});

// Reads `lineup` straight from the state instead of through lineupOf, which would create one.
// Until something has set up a line-up, `deployModel` is left out of the answer.
answer(XJMZ_G_MSG, ({ activityNum }, player) => {
  openRun(player, activityNum);
  const { won, best, claimed, lineup } = event(player);
  const day = today(player);
  return {
    iscangetdayaward: day.hasDayAward,
    bsawrdmsg: claimed.join('#'),
    bsnum: won,
    zzmsg: day.backers.map((id) => backerOf(player, id)),
    iscangetzzaward: day.isBackerAwardClaimed,
    tyZzNum: day.accepted,
    todayMaxNum: day.best,
    allMaxNum: best,
    ...(lineup && { deployModel: lineup }),
  };
});

// ---- the line-up

const lineupOf = (player: Player): DeployInfo => {
  // Creates the line-up on first use and returns the stored object itself, not a copy. The handler
  // for talismans relies on this when it writes into the result.
  const state = event(player);
  state.lineup ??= noLineup();
  return state.lineup;
};
answer(SAVE, ({ activityNum, ...team }, player) => {
  openRun(player, activityNum);
  // The new line-up is assigned only once checkedTeam has returned, with the former one given to
  // it for comparison or reuse.
  event(player).lineup = checkedTeam(player, team, event(player).lineup);
  return { deployModel: lineupOf(player) };
});
answer(SAVE_TALISMANS, ({ activityNum, saveTalisman }, player) => {
  openRun(player, activityNum);
  // Replaces the talismans alone; the formation stays as saved.
  lineupOf(player).saveTalisman = checkedSet(player, saveTalisman);
  return { deployModel: lineupOf(player) };
});
machineGoesTo(HeroDmblCMD.XIANJIEMIZONG, lineupOf);

/**
 * Refuses a team that lacks the heroes the current day asks for. The day counts from the start of
 * the run of the event, whose first day is 1.
 */
function checkCondition(player: Player, team: ReturnType<typeof heroesIn>): void {
  const { startTime } = openRun(player, WAVES);
  // Rounding absorbs a difference between two midnights that is not a whole number of days, as
  // after a change of the clocks.
  const day = Math.round((startOfDay(player.now) - startOfDay(startTime)) / DAY) + 1;
  // The latest condition that has begun: day 8 has no row of its own, so it takes that of day 7,
  // '1:3'. An empty condition parses to race 0 with a count of 0, which any team meets.
  const condition = rowsOf('activityXjmzDayConfig').findLast((row) => row.day! <= day)?.condition ?? '';
  // All pairs must hold. '3:2#1:1' wants two heroes of race 3 and one of race 1; the race is the
  // hundreds of the hero's id, so hero 305 is of race 3.
  for (const pair of condition.split('#')) {
    const [race, count = 0] = pair.split(':').map(Number);
    if (team.filter(({ heroId }) => Math.floor(heroId / 100) === race).length < count) refuse('阵容未满足今日要求');
  }
}

// ---- runs

answer(START, ({ activityNum, passId }, player) => {
  openRun(player, activityNum);
  const state = event(player);
  const team = heroesIn(player, lineupOf(player));
  // A hero in the support slot alone makes no team.
  if (!team.some(({ position }) => position !== SUPPORT_SLOT)) refuse('请先布置阵容');
  // The first wave begins a new run, whatever has become of the last one.
  if (passId === 1) {
    // Checked at the first wave only. Later waves go on with `state.team`, so changing the heroes
    // in the line-up midway does not change the run's fighters.
    checkCondition(player, team);
    // The buff is fixed here for the whole run. Backers who complete the number later help from
    // the next first wave on.
    const buff = isComplete(player) ? Number(setting('activity_xjmz_backer_buff')) : 0;
    state.team = ownFighters(player, team).map((fighter) => withBuff(fighter, buff));
    // Without this the new run would begin with the mana of the last one.
    state.mana = undefined;
  } else if (passId !== state.wave) refuse('无法挑战此波');
  // For wave 1 this opens the run; for a later wave it is the value already held.
  state.wave = passId;
  // On the first wave there is no mana to carry, and LastFightPowerUtil is left out.
  const { team: userFightHero, mana } = state;
  return { userFightHero, ...(mana && { LastFightPowerUtil: { userId: player.userId, ...mana } }) };
});

/** What a wave has left of the team. */
function leftAfter(player: Player, passId: number, seed: number, fightMap: string) {
  // Fights the wave again from the stored team and mana with the reported seed and map, and reads
  // the survivors off the result. It must therefore run before `state.team` and `state.mana` are
  // overwritten.
  const { team, mana } = event(player);
  const { npc } = rowsOf('activityXjmzLevelConfig').find(({ lv }) => lv === passId)!;
  const foes = npcFighters(npc!, (id) => rowOf('activityXjmzNpcConfig', id) as never);
  const setup = setupOf(withLead(player, team, 0, lineupOf(player)), foes, seed, fightMap);
  // Only the player's lead gets the carried mana; the foes' lead stays as setupOf made it.
  const { heroManager } = fightOut({ ...setup, leads: [{ ...setup.leads[0], mana }, setup.leads[1]] });
  const left = carriedTeam(team, heroManager.hpInfo[0]);
  // Should the replay leave nobody, the team that entered the wave is kept, so that a run that
  // goes on still has fighters.
  return { team: left.length ? left : team, mana: carriedMana(heroManager.getUserByCamp(0)) };
}

// Ends a wave: a win leads to the next one, while a defeat, a quit or the win of the last wave
// closes the run. After wave 12 is won the answer is 13, after wave 30 it is -1, and after a
// defeat 0.
answer(REPORT, ({ activityNum, passId, isQuit, winUserId, randomSeed, fightMap }, player) => {
  openRun(player, activityNum);
  const state = event(player);
  // A quit may come with any wave, since it just closes the run. A result must belong to the wave
  // that is open, so a second report of the same win is refused.
  if (!isQuit && (!state.wave || state.wave !== passId)) refuse('无法挑战此波');
  const isWon = !isQuit && winUserId === player.userId;
  const isLast = passId === LAST_WAVE;
  state.wave = isWon && !isLast ? passId + 1 : OVER;
  // Only needed if the run goes on. After its end the old team stays in the state unused until
  // wave 1 replaces it.
  if (state.wave) Object.assign(state, leftAfter(player, passId, randomSeed, fightMap));
  if (isWon) {
    // `won` grows with each win, even of a wave won before, and drives awards and ranking. The two
    // `best` values only keep the highest wave.
    state.won += 1;
    state.best = Math.max(state.best, passId);
    today(player).best = Math.max(today(player).best, passId);
  }
  // The rank is taken after `won` has been raised, so it already includes this win.
  return { pass: isWon && isLast ? ALL_CLEARED : state.wave, userRank: ranks(player).own.rank };
});

// ---- awards and ranks

answer(GET_DAY_AWARD, ({ activityNum }, player) => {
  openRun(player, activityNum);
  if (!today(player).hasDayAward) refuse('今日奖励已领取');
  // Cleared before the grant, so the award can be had once a day.
  today(player).hasDayAward = false;
  return { award: grant(player, setting('activity_xjmz_day_award')) };
});
answer(XJMZ_GET_BS_AWARD, ({ activityNum, awardId }, player) => {
  openRun(player, activityNum);
  // An award is reached once `won` is at least its `num`: 33 wins reach the first three, at 5, 15
  // and 30.
  const { won, claimed } = event(player);
  const row = rowOf('activityXjmzAwardConfig', awardId) as { id: number; num: number; award: string } | undefined;
  return { award: claim(player, claimed, row, won >= (row?.num ?? 0)) };
});
answer(GET_RANKS, ({ pageNum }, player) => {
  // The row without an `other` is the player's own, and its power has to be worked out from the
  // player.
  const { own, page } = ranks(player);
  return {
    userRankMsg: page(pageNum).map(({ score: rankData, other, ...row }) => ({
      ...row,
      rankData,
      fightNum: other?.power ?? powerOfPlayer(player),
    })),
    userRank: own.rank,
  };
});

// ---- backers

function addBacker(player: Player, userId: number): void {
  // Does nothing if the number is complete or the helper is already there, so callers may offer
  // one friend after another without checking. Only a real addition is pushed to the player.
  const { backers } = today(player);
  if (isComplete(player) || backers.includes(userId)) return;
  backers.push(userId);
  player.pushAfter(BACKER, { zzmsg: backerOf(player, userId) });
}
/** Calls for help in a channel. A player who is no friend reads it and helps. */
function callForHelp(player: Player, type: number): void {
  // The world and the guild each have their own minute. A kind that has not been called yet counts
  // as called at time 0 and passes.
  const last = today(player).calls[type] ?? 0;
  if (player.now - last < MINUTE) refuse('求助过于频繁，请稍后再试');
  today(player).calls[type] = player.now;
  const model = { ...ownLine(player, '仙界迷踪求助阵，有劳各位仙友！'), isXJMZZhuZhen: 1 };
  player.pushAfter(type === help.world ? 1000320 : 200210, { model });
  // One call brings at most one helper: the first of the crowd who is online, of the player's own
  // server, no friend and not yet a backer. If nobody fits, the call still counts for the minute.
  const reader = crowd.find(
    ({ userId, awayFor, isForeign }) =>
      !awayFor && !isForeign && !friends(player).friend.includes(userId) && !today(player).backers.includes(userId),
  );
  if (reader) addBacker(player, reader.userId);
}

answer(XJMZ_F_APPLY, ({ activityNum, targetUserId, type }, player) => {
  openRun(player, activityNum);
  const { asked } = today(player);
  const { friend } = friends(player);
  if (isComplete(player)) refuse('助阵者已到齐');
  if (type === help.world || type === help.guild) {
    callForHelp(player, type);
    return {};
  }
  // Asking all friends takes the whole list, so the friendship check below matters only for a
  // single target.
  const targets = type === help.friend ? [targetUserId] : friend;
  if (!targets.every((id) => friend.includes(id))) refuse('对方不是你的好友');
  // A single friend who can't be asked is refused aloud; when all are asked, those already asked
  // are just skipped.
  if (type === help.friend && (asked.includes(targetUserId) || timesBacked(player, targetUserId)))
    refuse('无法向他求助');
  // The filter makes its own list before the loop starts, so `asked` may grow inside it. With four
  // willing friends online and no backer yet, the first three join and the fourth is only marked
  // as asked.
  for (const id of targets.filter((it) => !asked.includes(it))) {
    asked.push(id);
    // Friends who are online help at once.
    if (!personOf(id).awayFor && !timesBacked(player, id)) addBacker(player, id);
  }
  return {};
});
answer(GET_LISTS, ({ activityNum }, player) => {
  openRun(player, activityNum);
  // Ids and counts leave as text, also in the pairs.
  const { asked, applications } = today(player);
  return {
    apFriendMsg: asked.map(String),
    beApplymsg: Object.entries(applications).map(([key, value]) => ({ key, value })),
    fsyNum: friends(player).friend.map((id) => ({ key: String(id), value: String(timesBacked(player, id)) })),
  };
});
answer(XJMZ_F_CLSQ, ({ activityNum, targetUserIds, type }, player) => {
  openRun(player, activityNum);
  const day = today(player);
  const id = personOf(Number(targetUserIds)).userId;
  // An id without an entry counts as open, so answering it is allowed and creates the entry. Once
  // accepted or refused, an entry is final for the day.
  if ((day.applications[id] ?? answered.open) !== answered.open) refuse('已处理过该求助');
  if (day.accepted >= Number(setting('activity_xjmz_backing_limit'))) refuse('今日助阵次数已用完');
  day.applications[id] = String(type);
  // Only accepting uses up one of the day's helps.
  if (String(type) === answered.accepted) day.accepted += 1;
  return {};
});
answer(XJMZ_BUY_ZZ, ({ activityNum }, player) => {
  openRun(player, activityNum);
  if (isComplete(player)) refuse('助阵者已到齐');
  // Payment comes before the backer is added, so a payment that throws adds none.
  pay(player, setting('activity_xjmz_backer_cost'));
  // Not through addBacker, whose check for duplicates would drop a second BOUGHT. No push is sent
  // either.
  today(player).backers.push(BOUGHT);
  return {};
});
answer(XJMZ_YQ_AWARD, ({ activityNum }, player) => {
  openRun(player, activityNum);
  // One award a day, and only with the full number of backers.
  if (today(player).isBackerAwardClaimed || !isComplete(player)) refuse('无法领取此奖励');
  today(player).isBackerAwardClaimed = true;
  return { award: grant(player, setting('activity_xjmz_backer_award')) };
});

book('waves', (player) => {
  // Tested first, so that the event's state is not touched for a player without it.
  if (!player.isVeteran || !isRunning(player, WAVES)) return [];
  const { won, best, claimed, lineup } = event(player);
  const day = today(player);
  return [
    { won, best, claimed, lineup: lineup?.formationMsg ?? '' },
    { best: day.best, hasDayAward: day.hasDayAward, isBackerAwardClaimed: day.isBackerAwardClaimed },
    { backers: day.backers, accepted: day.accepted, asked: day.asked.length },
  ];
});
