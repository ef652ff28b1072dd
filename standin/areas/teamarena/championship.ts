/** The championship on Wednesdays and Saturdays: stages, replays, ranking, and the bets on one match of each stage. */
import type { Camp } from '../../../src/game/battle/core/vocabulary.ts';
import { HeroDmblCMD } from '../../../src/game/common/HeroDmblCMD.ts';
import { lineupString, readSeats } from '../../../src/game/lineup/record.ts';
import { oddsIn, payoutOf } from '../../../src/game2/teamarena/championship/odds.ts';
import {
  endOn,
  GROUP_STAGE,
  partAt,
  STAGES,
  stageAt,
  startOn,
} from '../../../src/game2/teamarena/championship/schedule.ts';
import {
  answer,
  atLogin,
  book,
  entrants,
  onTime,
  otherOf,
  type Player,
  part,
  refuse,
  rowsOf,
  setting,
} from '../../area.ts';
import { arenaToday, ownTeam } from '../arena/arena.ts';
import { looksOf, teamInFight } from '../arena/gear.ts';
import { type Side, stagedBetween } from '../battle/fights.ts';
import { betChat, betLevels, betTasks, supporters, tasksOfType } from '../common/bets.ts';
import { faceOf } from '../common/faces.ts';
import { fightNames } from '../common/fightNames.ts';
import { ownFighters } from '../hero/own.ts';
import { guardLineUps } from '../hero/rebirth.ts';
import { heroOf } from '../hero/roster.ts';
import { saveTalismans } from '../lead/actor.ts';
import { withLead } from '../lead/fielded.ts';
import { lineups } from '../lineup/lineups.ts';
import { cardOf } from '../social/friends.ts';
import { mailAward, sendMail } from '../social/mail.ts';
import { did, TaskDataMsg } from '../task/deeds.ts';
import {
  entrantsOf,
  foughtBy,
  groupsOf,
  isDay,
  lastDay,
  lengths,
  nextDay,
  offeredMatch,
  opensAt,
  rankingOf,
  shownDay,
  stagesOf,
} from './championshipDay.ts';
import { counted } from './championshipRows.ts';

/**
 * Tells the client about a championship whose matches and winners come from `stagesOf`, and keeps
 * the player's bets on it. The results of a day can be read at any time, so `foughtBy` decides how
 * many stages may be told, replayed or paid. During the evening `onTime` pushes the start of each
 * stage, the match offered for bets, and the result, all at offsets from the schedule. A bet is
 * stored in `championship`, raises the experience for bet levels, and is settled by `payBets` at
 * the end of a stage or at the next login.
 */
const GET_MSG = 201801;
const BETS = 201802;
const REPLAY = 201803;
const PLAYER = 201804;
const CANDIDATES = 201805;
const SAVE_TALISMANS = 201806;
const BET = 201808;
const RANKING = 201809;
const CLAIM_LEVEL = 201810;
const CLAIM_TASK = 201811;

const CHAT_TYPE = 6;
const SECOND = 1000;
/**
 * `placed` is added at once and `right` when the bet is settled, so a right bet brings 30 in all.
 */
const BET_EXP = { placed: 10, right: 20 } as const;
const { ZHENGBASAI, HEROFJZBS } = HeroDmblCMD;

/**
 * A player has at most one for each day and stage, which BET enforces. Bets stay in the list after
 * their championship, so readers have to compare `day` as well.
 */
interface Bet {
  /** The midnight with which the championship's day began. */
  day: number;
  /**
   * Counts from 1, while the array from `stagesOf` counts from 0.
   */
  stage: number;
  /**
   * The user id of the player who is expected to win.
   */
  on: number;
  /**
   * Means settled, not won: a lost bet is marked too.
   */
  isPaid: boolean;
}
export const championship = part('championship', () => ({
  /** Whether enough players take part. A test may deny it in its `prepare`. */
  hasEntrants: true,
  bets: [] as Bet[],
  hasHeard: false,
  /** The best place that the player ever had. */
  best: 0,
}));

/**
 * The start belongs to the championship and the end doesn't.
 */
const isRunning = (player: Player, time: number): boolean =>
  championship(player).hasEntrants && isDay(time) && time >= startOn(time) && time < endOn(time, lengths());

// ---- the state of the championship

const fightId = (stage: number, match: number): number => 100 * stage + match + 1;
const entry = (key: number, value: string) => ({ key: String(key), value });

/**
 * Writes "one:other:id" for each match. The id holds both numbers: the first match of stage 2 is
 * 201, and REPLAY takes it apart again, which works for up to 99 matches in a stage. `stage` must
 * lie between 1 and STAGES.
 */
function fightsIn(player: Player, day: number, stage: number): string {
  const matches = stagesOf(player, day)[stage - 1]!;
  return matches.map(({ one, other }, i) => `${one}:${other}:${fightId(stage, i)}`).join('#');
}
/**
 * The winners in the order of the matches. It doesn't look at the clock, so callers must ask for
 * fought stages only.
 */
const winnersIn = (player: Player, day: number, stage: number): string =>
  stagesOf(player, day)
    [stage - 1]!.map(({ winner }) => winner)
    .join(':');
const groupEntries = (player: Player, day: number) =>
  groupsOf(stagesOf(player, day)).map((members, i) => entry(i + 1, members.join(':')));

const betIn = (player: Player, day: number, stage: number): Bet | undefined =>
  championship(player).bets.find((bet) => bet.day === day && bet.stage === stage);
/**
 * Day and stage are part of the key, so each offered match has supporters of its own. The player's
 * bet, if he has one, is passed along to be counted in.
 */
function supportersIn(player: Player, day: number, stage: number) {
  const { one, other } = offeredMatch(player, day, stage);
  return supporters(player, `championship ${day} ${stage}`, [one, other], betIn(player, day, stage)?.on);
}
/**
 * The supporters are ids joined by colons, so "12:15:18" counts as 3. Without the check an empty
 * text would count as 1, because splitting it gives one empty piece.
 */
const countsIn = (player: Player, day: number, stage: number): string =>
  supportersIn(player, day, stage)
    .map(({ key, value }) => `${key}:${value ? value.split(':').length : 0}`)
    .join('#');

function finalRanking(player: Player, day: number): string {
  const records = rankingOf(player, day).slice(0, 3);
  return records
    .map((userId, i) => {
      const { name, sexId, fashion, frameId, level, power, mountId, mountStage, server } = faceOf(player, userId);
      return [i + 1, name, sexId, fashion, frameId, level, power, userId, mountId, mountStage, 0, server].join(':');
    })
    .join('#');
}

function bestPlace(player: Player): number {
  const state = championship(player);
  // `indexOf` gives -1 for a player who isn't ranked, which makes the place 0.
  const place = rankingOf(player, lastDay(player.now)).indexOf(player.userId) + 1;
  // A place of 0 changes nothing, and a `best` of 0 means that he has none yet. After an 8 a 5 is
  // kept, and a later 12 leaves it at 5.
  if (place && (!state.best || place < state.best)) state.best = place;
  return state.best;
}

function stateOf(player: Player) {
  const { now } = player;
  const runs = isRunning(player, now);
  const day = shownDay(now);
  const fought = foughtBy(day, now);
  // The day has come and the start has passed, but there are too few players. This gives state 1;
  // a running championship gives 2 and everything else 0.
  const isShort = !championship(player).hasEntrants && isDay(now) && now >= startOn(now);
  // Of a championship that is over, only the knockout is told.
  const first = runs ? 1 : GROUP_STAGE;
  // The stages from `first` to `last`, or none if `last` comes before `first`. Fights are listed
  // one stage beyond the fought ones, up to STAGES, so the client knows who meets next; winners
  // and supporters stop at the fought ones.
  const stages = (last: number) => Array.from({ length: Math.max(last - first + 1, 0) }, (_, i) => first + i);
  const deployModel = lineups(player)[ZHENGBASAI];
  // `tasks` is declared further down. That works because this function first runs after the module
  // has loaded.
  const { counts, claimed } = tasks.state(player);
  return {
    serverState: runs ? 2 : Number(isShort),
    seasonTime: nextDay(now),
    users: (runs ? entrantsOf(player) : rankingOf(player, day)).map((userId) => {
      const {
        name,
        sexId,
        fashion,
        frameId,
        level: userLv,
        power: fightNum,
        server: serverId,
      } = faceOf(player, userId);
      return { userId, name, sexId, fashion, frameId, userLv, fightNum, serverId };
    }),
    battleFightMap: stages(Math.min(fought + 1, STAGES)).map((stage) => entry(stage, fightsIn(player, day, stage))),
    battleWinUserMap: stages(fought).map((stage) => entry(stage, winnersIn(player, day, stage))),
    guessUserNumMap: stages(fought).map((stage) => entry(stage, countsIn(player, day, stage))),
    outGroupMap: fought >= GROUP_STAGE - 1 ? groupEntries(player, day) : [],
    threeRank: finalRanking(player, lastDay(now)),
    maxRank: bestPlace(player),
    userGuessRecord: championship(player)
      .bets.filter((bet) => runs && bet.day === day)
      .map(({ stage, on }) => `${stage}:${on}:0`)
      .join('#'),
    guessExp: levelOf(player).exp,
    guessLvAward: levelOf(player).claimed.join('#'),
    guessTaskCount: Object.entries(counts).map(([key, value]) => ({ key, value })),
    guessTaskGet: claimed.join('#'),
    ...(deployModel && { deployModel }),
  };
}
atLogin(1100000, (player) => {
  // Bets that were decided while the player was away are settled first, so that the experience in
  // the state includes them.
  payBets(player, player.now);
  return { state: stateOf(player) };
});
answer(GET_MSG, (_, player) => ({ state: stateOf(player) }));

// ---- the evening of a championship

const eachStage = Array.from({ length: STAGES }, (_, i) => i + 1);
/** The times that lie so many ms after the beginning of each stage. */
const inStages = (offset: () => number) => (day: number, player: Player) =>
  championship(player).hasEntrants && isDay(day) ? eachStage.map((stage) => opensAt(day, stage) + offset()) : [];
const stageOf = (time: number): number => stageAt(time, lengths());

// `inStages` gives one time for each stage, and none on other days or without entrants. The offset
// is a function, so the lengths are read when the times are asked for. The extra second puts the
// push clearly inside the new stage.
onTime(
  1100002,
  inStages(() => SECOND),
  (player, time) => {
    const [day, raceNum] = [shownDay(time), stageOf(time)];
    // Two stages after GROUP_STAGE the push also carries the faces of all who are still in. At
    // other stages this list is empty.
    const lastEight = raceNum === GROUP_STAGE + 2 ? stagesOf(player, day)[raceNum - 1]! : [];
    return {
      raceNum,
      battleFight: fightsIn(player, day, raceNum),
      battleFightMap: lastEight
        .flatMap(({ one, other }) => [one, other])
        .map((userId, i) => {
          const { name, sexId, fashion, frameId, level, power, server } = faceOf(player, userId);
          return entry(i + 1, [name, sexId, fashion, frameId, level, power, server].join(':'));
        }),
    };
  },
);
// Comes when the preparation is over, and shows the two players of the match on which bets are
// taken.
onTime(
  1100003,
  inStages(() => lengths().prepare + SECOND),
  (player, time) => {
    const raceNum = stageOf(time);
    const { one, other } = offeredMatch(player, shownDay(time), raceNum);
    const [guessMsg1, guessMsg2] = [one, other].map((userId) => {
      const { name, sexId, fashion, frameId, level, power, mountId, mountStage, title, server } = faceOf(
        player,
        userId,
      );
      return [userId, name, sexId, fashion, frameId, level, power, mountId, mountStage, 0, title, server].join(':');
    });
    return { raceNum, guessMsg1: guessMsg1!, guessMsg2: guessMsg2! };
  },
);
onTime(
  1100005,
  inStages(() => Object.values(lengths()).reduce((sum, it) => sum + it, 0)),
  (player, time) => {
    const day = shownDay(time);
    // The number of fought stages names the stage that has just ended, whereas the clock may
    // already belong to the next one.
    const raceNum = foughtBy(day, time);
    // The stage now counts as fought, so a right bet on it is paid before the result is told.
    payBets(player, time);
    return {
      raceNum,
      battleWinUser: winnersIn(player, day, raceNum),
      guessUserNum: countsIn(player, day, raceNum),
      outGroupMap: raceNum >= GROUP_STAGE - 1 ? groupEntries(player, day) : [],
    };
  },
);
/**
 * The seconds keep what follows the end in order: the ranking after one, the new state after two,
 * the mail after three.
 */
const atTheEnd = (seconds: number) => (day: number, player: Player) =>
  championship(player).hasEntrants && isDay(day) ? [endOn(day, lengths()) + seconds * SECOND] : [];
onTime(1100008, atTheEnd(1), (player, time) => ({ rankMsg: finalRanking(player, shownDay(time)) }));
mailAward('争霸赛排名', atTheEnd(3), (player) => {
  // A player outside the ranking has place 0, which fits no row whose range starts at 1 or later.
  const place = rankingOf(player, shownDay(player.now)).indexOf(player.userId) + 1;
  return [rowsOf('zhengbaRankConfig').find(({ start, end }) => start <= place && place <= end)?.award, place];
});
// With entrants this tells state 0 two seconds after the end. Without them it tells state 1 at the
// time when the championship would have started.
onTime(
  1100001,
  (day, player) => (championship(player).hasEntrants ? atTheEnd(2)(day, player) : isDay(day) ? [startOn(day)] : []),
  (player, time) => ({ serverState: Number(!championship(player).hasEntrants), seasonTime: nextDay(time) }),
);

// ---- players and replays

function fighterOf(player: Player, userId: number, camp: Camp): Side {
  // Other entrants bring their own team. An id that `otherOf` doesn't know is taken to be the
  // player, who fights with the team and lead of his line-up for ZHENGBASAI.
  const other = otherOf(userId);
  if (other) return { userId, fighters: teamInFight(other, camp) };
  const heroes = ownFighters(player, ownTeam(player, ZHENGBASAI));
  return { userId, fighters: withLead(player, heroes, camp, lineups(player)[ZHENGBASAI]) };
}
answer(REPLAY, ({ id }, player) => {
  const day = shownDay(player.now);
  const stage = Math.floor(id / 100);
  // 201 becomes stage 2 and index 0. An id that fits no stage or match gives undefined and is
  // refused below, as is a stage that hasn't been fought yet.
  const match = stagesOf(player, day)[stage - 1]?.[(id % 100) - 1];
  if (!match || foughtBy(day, player.now) < stage) refuse('这场战斗还没有录像');
  const { one, other, winner } = match;
  // The winner is handed in and not taken from the fight, because the result is already settled
  // and the replay has to agree with it.
  const record = stagedBetween(fighterOf(player, one, 0), fighterOf(player, other, 1), winner, id);
  return record ? { fightMsg: { ...fightNames(faceOf(player, one), faceOf(player, other), winner), ...record } } : {};
});

/** A player's card with the team of his defence, and with his mount. */
function cardInContest(player: Player, userId: number) {
  const card = cardOf(player, userId);
  const other = otherOf(userId);
  if (other) {
    const { mountId, mountStage: mountHxStage } = looksOf(other);
    return { ...card, rideMount: { mountId, mountHxStage } };
  }
  // Without a saved line-up the player's ordinary card is shown.
  const { formationMsg } = lineups(player)[ZHENGBASAI] ?? {};
  if (!formationMsg) return card;
  return { ...card, formationMsg, hero: readSeats(formationMsg).map(([, heroId]) => heroOf(player, heroId)) };
}
answer(PLAYER, ({ targetUserId }, player) => ({
  userMap: cardInContest(player, targetUserId),
  selfUserMap: cardInContest(player, player.userId),
}));
answer(SAVE_TALISMANS, ({ saveTalisman }, player) => saveTalismans(player, ZHENGBASAI, saveTalisman));
// Hands over the line-up of the defence under the key HEROFJZBS, or nothing if the player has
// none.
guardLineUps((player) => {
  const defence = lineups(player)[ZHENGBASAI];
  return defence ? { [HEROFJZBS]: lineupString(defence) } : {};
});

// `steps` looks at the stages from GROUP_STAGE on. A player with two wins there has 3 steps, which
// are multiplied by the setting to give `num`. The ranking is that of `lastDay`, also while a new
// championship runs.
answer(RANKING, (_, player) => {
  const day = lastDay(player.now);
  const stages = stagesOf(player, day);
  // One for coming into the knockout, and one for each match won there: the points follow the places.
  const steps = (userId: number) =>
    1 +
    stages
      .slice(GROUP_STAGE - 1)
      .flat()
      .filter(({ winner }) => winner === userId).length;
  return {
    rank: rankingOf(player, day).map((userId, i) => {
      const { name: niceName, sexId, fashion, frameId, power: fightNum, server: serverId } = faceOf(player, userId);
      // The likes of the day are shared with the arena, so a like given there shows here too.
      const isLiked = arenaToday(player).liked.includes(userId);
      // `beLike` falls by 17 with each place and rises by one with the player's own like: second
      // place, liked, has 640 - 17 + 1 = 624.
      return {
        userId,
        rank: i + 1,
        niceName,
        sexId,
        fashion,
        frameId,
        fightNum,
        serverId,
        num: steps(userId) * Number(setting('zhegnba_win_integral')),
        beLike: 640 - 17 * i + Number(isLiked),
      };
    }),
  };
});

// ---- bets

const levels = betLevels('championship', () => rowsOf('zhengbaRankGuessConfig'));
function levelOf(player: Player) {
  const state = levels.state(player);
  // Gives the veteran 70 the first time his experience is looked at, while it is still 0. Reading
  // `levels.state` directly would miss this, so the code goes through `levelOf`.
  if (player.isVeteran) state.exp ||= 70;
  return state;
}
const tasks = betTasks('championship', tasksOfType(8));

answer(BETS, (_, player) => {
  if (!isRunning(player, player.now)) return {};
  const day = shownDay(player.now);
  const stage = stageOf(player.now);
  // If the stage is 0, the match of the first stage is offered, while the key in the reply keeps
  // the 0.
  const { one, other } = offeredMatch(player, day, Math.max(stage, 1));
  return { guessMap: [entry(stage, `${one}:${other}`)], guessUserMap: supportersIn(player, day, Math.max(stage, 1)) };
});
answer(CANDIDATES, ({ fightRaceNum }, player) => {
  // The range is checked before the match is looked up. Stages still to come are allowed, since
  // this only shows the candidates.
  if (!isRunning(player, player.now) || fightRaceNum < 1 || fightRaceNum > STAGES) refuse('当前没有可竞猜的比赛');
  const { one, other } = offeredMatch(player, shownDay(player.now), fightRaceNum);
  return { guess1: cardInContest(player, one), guess2: cardInContest(player, other) };
});
answer(BET, ({ targetUserId }, player) => {
  if (!isRunning(player, player.now) || partAt(player.now, lengths())?.part !== 'bets') refuse('当前不在竞猜阶段');
  const [day, stage] = [shownDay(player.now), stageOf(player.now)];
  // One bet for each stage; it can't be changed or raised afterwards.
  if (betIn(player, day, stage)) refuse('你已经竞猜过这场比赛');
  const { one, other } = offeredMatch(player, day, stage);
  if (targetUserId !== one && targetUserId !== other) refuse('该选手不在竞猜名单中');
  // Stored before the reply is made, so that the supporters sent back include this bet.
  championship(player).bets.push({ day, stage, on: targetUserId, isPaid: false });
  levelOf(player).exp += BET_EXP.placed;
  // The bet counts twice: for the tasks of the championship's bets, and as a general deed for
  // tasks elsewhere.
  tasks.did(player, counted.bet);
  did(player, TaskDataMsg.ZHENGBASAI);
  return { guessExp: levelOf(player).exp, guessUserMap: supportersIn(player, day, stage) };
});

/** The player gets the winnings of his right bets by mail. */
function payBets(player: Player, time: number): void {
  for (const bet of championship(player).bets) {
    const { day, stage, on } = bet;
    // Leaves bets that are settled and those whose stage isn't decided yet; the latter are looked
    // at again on the next call.
    if (bet.isPaid || foughtBy(day, time) < stage) continue;
    // Set before the winner is compared, so that a lost bet is settled as well and a right one is
    // mailed a single time.
    bet.isPaid = true;
    if (offeredMatch(player, day, stage).winner !== on) continue;
    const [id, type, num] = setting('zhengba_invest').split(':').map(Number);
    // The setting is "id:type:count". The count is the stake, and the odds follow from the
    // supporters of both sides, the player among them.
    const won = payoutOf(num!, oddsIn(countsIn(player, day, stage), on));
    sendMail(player, {
      title: '争霸竞猜奖励',
      message: '恭喜你在争霸赛中猜中了胜者，奖励随信附上。',
      reward: `${id}:${type}:${won}`,
    });
    levelOf(player).exp += BET_EXP.right;
    player.push(1100007, { guessExp: levelOf(player).exp });
  }
}

answer(CLAIM_LEVEL, ({ lv }, player) => {
  // Called for its effect: it gives the veteran his starting experience before the claim reads it.
  levelOf(player);
  return { award: levels.claim(player, lv) };
});
answer(CLAIM_TASK, ({ taskId }, player) => {
  tasks.claim(player, taskId);
  return {};
});

const lineOf = (text: string, serverId: number, name: string): string =>
  JSON.stringify({ text: `true:${serverId}:${name}:${text}` });
betChat(CHAT_TYPE, {
  say: (player, text) => player.pushAfter(1100009, { text }),
  spoke: (player) => tasks.did(player, counted.chat),
  lineOf,
  // The text starts with three fields of its own, so the words begin at the fourth. Joining with
  // colons restores those inside the words: "true:5:Name:a:b" gives "a:b".
  wordsOf: (line) => JSON.parse(line).text.split(':').slice(3).join(':'),
});
/** On his first login the player finds a line in the chat. It is told only once, because his device keeps it. */
atLogin(1100009, (player) => {
  if (championship(player).hasHeard) return {};
  championship(player).hasHeard = true;
  const { name, serversOn } = player.random.pick(entrants);
  // The speaker is a random entrant, and his server is counted from the player's own.
  return { text: lineOf('今晚谁能问鼎？', player.server + serversOn, name) };
});

// `bets` adds up all counts of the bet tasks, which grow with placed bets and with lines said in
// the chat.
book('championship', (player) => ({
  tasks: tasks.state(player).claimed.length,
  level: levelOf(player).exp,
  levels: levelOf(player).claimed.length,
  bets: Object.values(tasks.state(player).counts).reduce((sum, it) => sum + it, 0),
}));
