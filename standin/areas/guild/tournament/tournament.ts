/** The sect tournament of three days: its brackets and rankings, the guild's teams, and the bets. */
import { HeroDmblCMD } from '../../../../src/game/common/HeroDmblCMD.ts';
import { GROUP_STAGES, isBetting, stageBegins, stageEnds } from '../../../../src/game2/guild/tournament/schedule.ts';
import {
  answer,
  atLogin,
  DAY,
  grant,
  onTime,
  type Player,
  part,
  Random,
  refuse,
  rowsOf,
  setting,
} from '../../../area.ts';
import { faceOf } from '../../common/faces.ts';
import { checkWords } from '../../common/typed.ts';
import { checkedSet } from '../../lead/actor.ts';
import { checkedTeam, machineGoesTo } from '../../lineup/lineups.ts';
import { cardOf } from '../../social/friends.ts';
import { mailAward } from '../../social/mail.ts';
import { guildState } from '../guilds.ts';
import {
  bracketAt,
  endOf,
  offeredIn,
  offeredStage,
  phaseOf,
  rankMapAt,
  stagesBy,
  standingsAt,
  startAt,
  tournament,
} from './course.ts';
import { ownOrder, sectsIn, teams, ZONES } from './guilds.ts';
import { fightersOf, isReady, lineup, ownHeroes, ownSide, ownTeamPower, sectOf } from './matches.ts';

/**
 * Connects the tournament to the game's requests and timed messages. Brackets, rankings and offers
 * aren't stored here but asked of the course for a given time, so a reply and a timed message for
 * the same moment agree. What the player changes is kept in parts: his line-up, the order and
 * hiding of the guild's teams, his bets and his chat lines. Each change to the teams first calls
 * `ownSide.keep`, so that matches can be shown with the side as it was. Offers, support and bets
 * all start from `offerAt`, which names one match per stage.
 */
const INFO = 33801;
const TEAMS = 33804;
const SAVE = 33805;
const ADJUST = 33806;
const OFFER = 33807;
const BET = 33808;
const BETS = 33809;
const BRACKET = 33810;
const TALISMANS = 33814;
const LINE = 33815;
const RANKING = 33817;

const OWN_ZONE = ZONES[0];
const BEST = 8;
const MOST_HIDDEN = 3;
/** Ms after a stage's beginning until its match is offered for bets: players first see who has won the last one. */
const NEXT_MATCH = 5000;

const entry = (key: number, value: string | number) => ({ key: String(key), value: String(value) });

// ---- the tournament's times, zones and rankings

function infoAt(player: Player, time: number) {
  const start = startAt(player, time);
  // A guild that isn't found gives -1 + 1 = 0. Places beyond the eighth are sent as 0 too: 5 stays
  // 5, but 12 becomes 0.
  const place = standingsAt(player, OWN_ZONE, time).findIndex(({ id }) => id === guildState(player).id) + 1;
  return {
    timeMap: [entry(1, start), entry(2, endOf(start))],
    rankMap: rankMapAt(player, OWN_ZONE, time),
    transMap: ZONES.flatMap((zone) => sectsIn(player, zone).map(({ id }) => entry(id, zone))),
    rank: place > BEST ? 0 : place,
    number: tournament(player).guilds,
  };
}
atLogin(INFO, (player) => infoAt(player, player.now));
answer(RANKING, ({ areaId }, player) => ({ rankMap: rankMapAt(player, areaId, player.now) }));
answer(BRACKET, ({ areaId: zone, type }, player) => ({
  resultMap: bracketAt(player, { zone, isFinal: type === 2, time: player.now }),
}));

/** Those times of a day that lie `offsets` after a tournament's beginning. Only members of a guild have any. */
const moments =
  (offsets: readonly number[], late = 0) =>
  (day: number, player: Player): number[] => {
    // With fewer than eight guilds there are no brackets and no stages to announce.
    if (!guildState(player).id || tournament(player).guilds < BEST) return [];
    // Asks for the last millisecond of the day, so that a tournament which begins during this day
    // is found from its first moment on.
    const start = startAt(player, day + DAY - 1);
    // On a day without a new beginning both starts are the same. Dropping the double keeps each
    // moment from being listed twice.
    return [start, startAt(player, day)]
      .filter((it, i, all) => all.indexOf(it) === i)
      .flatMap((it) => offsets.map((offset) => it + offset + late))
      .filter((time) => time >= day && time < day + DAY);
  };
const [groupEnds, finalEnds] = [stageEnds.slice(0, GROUP_STAGES), stageEnds.slice(GROUP_STAGES)];
/** How many seats of a bracket were filled before the last stage. */
const seatsBefore = (fought: number): number => [8, 12, 14][(fought - 1) % GROUP_STAGES]!;

// Sends just the seats the last stage has filled. After the second stage `from` is 12, so seats 13
// and 14 go out; they keep those keys, as the bracket is numbered before it is cut.
onTime(1000346, moments(groupEnds), (player, time) => ({
  resultMap: bracketAt(player, { zone: OWN_ZONE, isFinal: false, time, from: seatsBefore(stagesBy(player, time)) }),
}));
// The final's bracket works alike: after the sixth stage `from` is 14, and the one seat left is
// the tournament's winner.
onTime(1000347, moments(finalEnds), (player, time) => ({
  resultMap: bracketAt(player, { zone: OWN_ZONE, isFinal: true, time, from: seatsBefore(stagesBy(player, time)) }),
  rankMap: rankMapAt(player, OWN_ZONE, time),
}));
onTime(1000345, moments(stageBegins, NEXT_MATCH), (player, time) => ({ schoolList: schoolsAt(player, time) }));
onTime(1000349, moments(stageBegins, NEXT_MATCH), (player) => ({ supportMap: supportOf(player) }));
onTime(1000348, moments([0]), (player) => ({ number: tournament(player).guilds }));
onTime(INFO, moments([0]), infoAt);
onTime(1000351, moments([3 * DAY]), () => ({}));
/** By the guild's place, for leaders, deputies and all others. */
mailAward('公会演武排名', moments([3 * DAY]), (player) => {
  const { id, duty } = guildState(player);
  // The mail must not come before the last stage is over, since `standingsAt` would still answer
  // with the places of the week before.
  const place = standingsAt(player, OWN_ZONE, player.now).findIndex((sect) => sect.id === id) + 1;
  // Duties above 3 share the third type, the award for all others. Place 12 with duty 5 gets the
  // row of type 3 for places 9 to 16; place 0 fits no range and has no award.
  const awards = rowsOf('factionyanwuRankConfig').filter(({ type }) => type === Math.min(duty, 3));
  return [awards.find(({ min, max }) => min <= place && place <= max)?.award, place];
});

// ---- the guild's teams, and the player's

answer(TEAMS, (_, player) => {
  const { hidden } = teams(player);
  return {
    teamList: ownOrder(player, isReady(player)).map((userId, i) => {
      const { name: petName, server: serverId, sexId, fashion, title, frameId, power } = faceOf(player, userId);
      const isOwn = userId === player.userId;
      return {
        number: i + 1,
        serverId,
        userId,
        petName,
        sexId,
        fashion,
        title,
        frameId,
        fightNum: isOwn ? ownTeamPower(player) : power,
        teamList: isOwn ? ownHeroes(player) : cardOf(player, userId).hero,
        state: Number(hidden.includes(userId)),
      };
    }),
    deployModel: lineup(player).record,
  };
});
answer(ADJUST, ({ type, adjust1, adjust2, conceal }, player) => {
  // The same order as the team list shows, so the positions in the request, counted from 1, point
  // at the same teams.
  const order = ownOrder(player, isReady(player));
  const memberAt = (number: number) => order[number - 1] ?? refuse('没有这支队伍');
  const state = teams(player);
  // Has to come before the order or the hidden teams change; afterwards the former side could no
  // longer be read from them.
  ownSide.keep(player);
  if (type === 1) {
    const [one, other] = [memberAt(adjust1), memberAt(adjust2)];
    // Swaps two teams: positions 1 and 3 turn 7, 8, 9 into 9, 8, 7. The full order is stored, so
    // members who weren't named in it before now have a fixed place.
    state.order = order.with(adjust1 - 1, other).with(adjust2 - 1, one);
    return {};
  }
  const member = memberAt(conceal);
  const isHidden = state.hidden.includes(member);
  // The limit counts when a team is to be hidden. Showing one again works with three hidden as
  // well.
  if (!isHidden && state.hidden.length >= MOST_HIDDEN) refuse('最多隐藏三支队伍');
  state.hidden = isHidden ? state.hidden.filter((it) => it !== member) : [...state.hidden, member];
  return {};
});

answer(SAVE, (team, player) => {
  const own = lineup(player);
  ownSide.keep(player);
  // The new team is checked against the record it replaces, and the reply carries the checked
  // record rather than the team as sent.
  own.record = checkedTeam(player, team, own.record);
  return { deployModel: own.record };
});
answer(TALISMANS, ({ saveTalisman }, player) => {
  const { record } = lineup(player);
  ownSide.keep(player);
  record.saveTalisman = checkedSet(player, saveTalisman);
  return { deployModel: record };
});
machineGoesTo(HeroDmblCMD.MENGPAIYANWU, (player) => lineup(player).record);

// ---- the bets

interface Bet {
  /** When its tournament began. */
  start: number;
  /**
   * Counted from 1, through the group stages and the final ones.
   */
  stage: number;
  /**
   * The id of the guild that was backed.
   */
  on: number;
}
/**
 * A veteran starts with two bets on the tournament before the current one, so his list isn't
 * empty. The one on stage 6 backs the winner and is therefore won.
 */
const bets = part('sectBets', (player) => {
  const last = startAt(player, player.now) - 7 * DAY;
  const on = (stage: number) => offeredIn(player, last, stage);
  const made: Bet[] = player.isVeteran
    ? [
        { start: last, stage: 5, on: on(5).one },
        { start: last, stage: 6, on: on(6).winner },
      ]
    : [];
  return { made, lines: ['稳了稳了', '这一场有悬念', '凌霄阁冲鸭', '求一个三比零', '押对面的举手'] };
});

/**
 * Undefined while no stage has been offered yet, or when the tournament is too small. Callers then
 * reply with empty lists and zeros, or refuse the bet.
 */
const offerAt = (player: Player, time: number) => {
  const stage = offeredStage(player, time);
  const start = startAt(player, time);
  return stage ? { start, stage, match: offeredIn(player, start, stage) } : undefined;
};
function schoolsAt(player: Player, time: number) {
  const match = offerAt(player, time)?.match;
  return (match ? [match.one, match.other] : []).map((id) => {
    const { name: schoolName, mark: identification, power: fightNum, colour, server: serverId } = sectOf(player, id);
    const number = fightersOf(player, id).length;
    return { schoolName, identification, fightNum, number, colour, schoolId: id, serverId };
  });
}
/**
 * As each stage offers one match, start and stage are enough to tell a bet. The check against
 * betting twice relies on this.
 */
const betOn = (player: Player, start: number, stage: number): Bet | undefined =>
  bets(player).made.find((it) => it.start === start && it.stage === stage);

function supportOf(player: Player) {
  const offer = offerAt(player, player.now);
  if (!offer) return [];
  const { start, stage, match } = offer;
  // Seeded by tournament and stage, so the numbers stay the same however often they are asked for.
  // The player's bet adds one to its guild: 120 becomes 121.
  const random = new Random(`support ${start} ${stage}`);
  const backed = betOn(player, start, stage)?.on;
  return [match.one, match.other].map((id) => entry(id, random.between(40, 400) + Number(id === backed)));
}

answer(OFFER, (_, player) => {
  const offer = offerAt(player, player.now);
  // Between two stages the last match is still on offer, now with its winner.
  const isOver = offer && stagesBy(player, player.now) >= offer.stage;
  return {
    schoolList: schoolsAt(player, player.now),
    win: isOver ? offer.match.winner : 0,
    supportMap: supportOf(player),
    record: offer ? (betOn(player, offer.start, offer.stage)?.on ?? 0) : 0,
    chatMsg: bets(player).lines,
  };
});
answer(BET, ({ schoolId }, player) => {
  const offer = offerAt(player, player.now);
  if (!offer || !isBetting(phaseOf(player, player.now))) refuse('当前不在竞猜时间内');
  const { start, stage, match } = offer;
  if (betOn(player, start, stage)) refuse('本场已经竞猜过了');
  if (schoolId !== match.one && schoolId !== match.other) refuse('该公会不在竞猜名单中');
  bets(player).made.push({ start, stage, on: schoolId });
  // Comes after the bet is stored, so the support sent already counts it.
  player.pushAfter(1000349, { supportMap: supportOf(player) });
  // The award is granted at once and doesn't depend on how the match ends.
  return { record: schoolId, award: grant(player, setting('yanwu_invest')) };
});
answer(BETS, (_, player) => ({
  guessinglList: bets(player)
    .made.toReversed()
    .map(({ start, stage, on }) => {
      const { one, other, winner } = offeredIn(player, start, stage);
      // Bets from an earlier tournament are over in any case; the stage is compared just for the
      // current one. Without the first test, an old bet on stage 6 would look open again each
      // week.
      const isOver = start < startAt(player, player.now) || stagesBy(player, player.now) >= stage;
      const textOf = (id: number) => {
        const { name, mark, lv, server, colour } = sectOf(player, id);
        return [name, mark, `${lv}级`, server, colour].join(':');
      };
      return {
        schoolData1: textOf(one),
        schoolData2: textOf(other),
        scheduleNum: stage,
        count: 1,
        backed: on === one ? 1 : 2,
        winner: isOver ? (winner === one ? 1 : 2) : 0,
      };
    }),
}));
// The line is stored after its words have been checked, and comes back with the next reply about
// the offer.
answer(LINE, ({ text }, player) => {
  checkWords(text);
  bets(player).lines.push(text);
  return {};
});
