/** The guild battle: its season, the player's attacks, the rankings and logs. */
import { RUIN } from '../../../src/game/guild/battle/feats.ts';
import { ATTACKS_A_DAY, battleHours, phaseAt } from '../../../src/game/guild/battle/schedule.ts';
import {
  answer,
  atLogin,
  book,
  DAY,
  grant,
  HOUR,
  MINUTE,
  onTime,
  otherOf,
  type Player,
  refuse,
  rowsOf,
  setting,
  startOfDay,
} from '../../area.ts';
import { midnightAfter } from '../../server/clock.ts';
import { looksOf, teamInFight } from '../arena/gear.ts';
import { pageOf } from '../common/ranking.ts';
import { cardOf } from '../social/friends.ts';
import { everyNight, mailAward } from '../social/mail.ts';
import { attacksOn, courseNow, courseOf, LATER_ATTACKS, ownAttacks, winnerOn } from './battleCourse.ts';
import {
  cityText,
  dayAhead,
  daysPast,
  guildIdOf,
  guildWith,
  hourOf,
  isBattleDay,
  type Member,
  opponentOn,
  pairingsOn,
  seasonStart,
} from './battleGuilds.ts';
import { daysOfSeason, guildRanking, ownGrade, ownRank } from './battleStandings.ts';
import { guildsOf } from './guilds.ts';

/**
 * Answers the client's requests about the guild battle, and sends the messages and mails that fall
 * due by the clock. Most answers start from courseNow or courseOf, which work out the day's
 * cities, stars and log anew for a given moment. The one state written here is ownAttacks: a fight
 * plan stores the begun fight there, and the report that must follow turns it into an attack.
 * Rankings and past matches come from the standings, which are worked out for a point in time too.
 */
const GET_SEASON = 21601;
const CITY_TEAM_MSG = 21604;
const CITY_FIGHT_PLAN = 21605;
const REPORT_FIGHT = 21606;
const GET_RANK_MSG = 21607;
const GET_LOG = 21608;
const GET_MATCHES = 21609;

const AWARD = { won: '13:1:60#2:1:8000', lost: '13:1:20#2:1:2000' };
/**
 * Must stay four weeks, because seasonStart counts the weeks of a season modulo 4.
 */
const SEASON_DAYS = 28;

// ---- the season

const byesOf = (player: Player): number[] => {
  // pairingsOn leaves out the pairs that have nobody on one side, so a guild found in no pair has
  // a bye. Of five guilds, four are paired and the fifth is returned here.
  const paired = pairingsOn(player, dayAhead(player.now)).flat();
  return guildsOf(player).flatMap(({ id }) => (paired.includes(id) ? [] : id));
};
const numbers = (map: ReadonlyMap<number, number>) => [...map].map(([key, value]) => ({ key: String(key), value }));

atLogin(1000249, (player) => ({
  isJoin: Number(guildIdOf(player) > 0),
  byeAssociation: byesOf(player),
  actCount: attacksOn(player).length,
}));

answer(GET_SEASON, (_, player) => {
  // Guild id 0 means no guild, so it falls through to the refusal.
  const own = guildIdOf(player) || refuse('你还没有加入公会');
  const [all, { enemy, sides, taken, ruins }] = [guildsOf(player), courseNow(player)];
  // The last nine days of battle, whatever their season. Days with a bye drop out here, so they
  // count neither as joined nor as won.
  const past = daysPast(player.now, 9).filter((day) => opponentOn(player, day));
  const wins = past.map((day) => winnerOn(player, day) === own);
  let inARow = 0;
  // The days run from the last to the first, which does not matter for the longest streak. Won,
  // won, lost, won gives 1, 2, 0, 1, and so a streak of 2. The 0 given to Math.max below covers a
  // player without past battles.
  const streaks = wins.map((isWon) => {
    inARow = isWon ? inARow + 1 : 0;
    return inARow;
  });
  const beginTime = seasonStart(player.now);
  // Only guilds of this server go into gradingIntegral, as the strangers in the ranking all have
  // id 0. The count of actRodioCount starts at 4 and grows with each win over a ruined city, up to
  // the setting's 30.
  return {
    opponentMap: pairingsOn(player, dayAhead(player.now)).map(([key, value]) => ({ key: `${key}`, value: `${value}` })),
    guardStarMap: numbers(taken.byUs),
    opponentGuardStarMap: numbers(taken.byThem),
    assShowMsg: all.map(({ id, name, lv, card, fightNum }) => ({
      key: String(id),
      value: [id, name, player.server, lv, card.identification, fightNum].join(':'),
    })),
    myGuardList: sides.us.map(cityText),
    opponentGuardList: enemy ? sides.them.map(cityText) : [],
    gradingIntegral: guildRanking(player).flatMap(({ id, rankNum: value }) => (id ? { key: String(id), value } : [])),
    beginTime,
    endTime: midnightAfter(beginTime, SEASON_DAYS) - 1,
    isJoin: 1,
    evenWinNum: Math.max(0, ...streaks),
    winNum: wins.filter(Boolean).length,
    joinNum: past.length,
    actRodioCount: Math.min(ruins + 4, Number(setting('faction_attack_max'))),
    myRank: ownRank(player),
    associationBest: sides.us[0]?.name ?? '',
  };
});

// ---- attacks

answer(CITY_TEAM_MSG, ({ rank, type }, player) => {
  const { sides } = courseNow(player);
  // Ranks count from 1, with the strongest defender first. A rank beyond the list finds nobody and
  // is refused.
  const { userId } = (type ? sides.them : sides.us)[rank - 1] ?? refuse('没有这座城池');
  const other = otherOf(userId);
  const { hero, equip, heroAtt } = cardOf(player, userId);
  // When otherOf finds nobody for this id, both mount values fall back to 0.
  const { mountId = 0, mountStage: mountHxStage = 0 } = other ? looksOf(other) : {};
  return { hero, equip, heroAtt, mount: { mountId, mountHxStage } };
});

answer(CITY_FIGHT_PLAN, ({ rank, actStar: star }, player) => {
  const { sides, taken } = courseNow(player);
  const before = taken.byUs.get(rank) ?? 0;
  const other = otherOf(sides.them[rank - 1]?.userId ?? 0) ?? refuse('没有这座城池');
  if (phaseAt(player.now) !== 'open') refuse('公会战尚未开启');
  if (attacksOn(player).length >= ATTACKS_A_DAY) refuse('今日进攻次数已用完');
  // A city must be attacked for more stars than it has already yielded, until it is a ruin; then
  // every strength is open again. With 2 stars taken, 1 and 2 are refused. courseOf applies the
  // same rule when it replays the attacks, so the two must agree.
  if (star <= before && before < RUIN) refuse('该城池已被攻占，请选择更高难度');
  // Beginning a fight uses up no attack; the report does. A new plan replaces one that was never
  // reported.
  ownAttacks(player).fight = { rank, star };
  const strength = Number(setting(`faction_feats${star}`)) / 100;
  const opponentTeamList = teamInFight(other, 1).map((it) => {
    // Rounded up, so a small value never sinks to 0: at 60 percent, 1001 hp become 601. nowHp is
    // set too, so that the weakened fighter starts at full health.
    const [hp, atk] = [Math.ceil((it.hp ?? 0) * strength), Math.ceil((it.atk ?? 0) * strength)];
    return { ...it, hp, nowHp: hp, atk };
  });
  return { opponentTeamList };
});

answer(REPORT_FIGHT, ({ winUserId }, player) => {
  const { attacks, fight } = ownAttacks(player);
  const { rank, star } = fight ?? refuse('战斗已结束');
  const isWin = winUserId === player.userId;
  // Cleared at once, so that a second report of the same fight is refused.
  ownAttacks(player).fight = undefined;
  // Must be counted before the attack is added, since the comparison below tells from the
  // difference whether this attack won over a ruin.
  const ruins = courseNow(player).ruins;
  // The guild is stored with the attack because courseOf counts only those made for the present
  // guild. A report after closing time is stored as well, but it lies past the end of the course
  // and brings no award.
  attacks.push({ time: player.now, guild: guildIdOf(player), by: player.userId, isOnUs: false, rank, star, isWin });
  if (phaseAt(player.now) !== 'open') return { timeOut: '公会战已结束' };
  const course = courseNow(player);
  const log = course.log.findLast(({ actUid }) => actUid === player.userId);
  if (log) player.pushAfter(200500, { log });
  if (course.ruins > ruins) player.pushAfter(200503, { actRodioCount: course.ruins + 4 });
  return { award: grant(player, isWin ? AWARD.won : AWARD.lost), actStar: star, actCount: attacksOn(player).length };
});

// ---- rankings and logs

const featsOf = (members: readonly Member[], { log, won }: ReturnType<typeof courseOf>) =>
  members
    .map(({ userId, name: niceName }) => {
      // The log holds both sides, so the deeds are picked by attacker. Members without any stay in
      // the list with 0 feats, and equal feats keep the order by strength, as the sort is stable.
      const deeds = log.filter(({ actUid }) => actUid === userId);
      const rankNum = deeds.reduce((sum, { addFeats }) => sum + addFeats, 0);
      return { userId, niceName, rankNum, star: won.get(userId) ?? 0 };
    })
    .sort((a, b) => b.rankNum - a.rankNum)
    .map((row, i) => ({ ...row, rank: i + 1 }));

answer(GET_RANK_MSG, ({ type, pageNum }, player) => {
  if (type === 2) {
    const rows = guildRanking(player).map(({ id: _, ...row }) => row);
    return { myRank: ownRank(player), assRank: pageOf(player, rows, pageNum) };
  }
  const course = courseNow(player);
  const { us, them } = course.sides;
  // Always looked up on the player's own side, even when the page shows the enemy's. Without feats
  // his rank is given as -1, although featsOf has numbered him.
  const own = featsOf(us, course).find(({ userId }) => userId === player.userId);
  return {
    myRank: own?.rankNum ? own.rank : -1,
    featsNum: own?.rankNum ?? 0,
    star: own?.star ?? 0,
    rank: pageOf(player, featsOf(type ? them : us, course), pageNum),
  };
});

// Type 1 shows the whole battle, any other type only the entries in which the player attacks or
// defends. The course runs forward in time, so it is reversed to put the latest first.
answer(GET_LOG, ({ type }, player) => ({
  log: courseNow(player)
    .log.filter(({ actUid, defUid }) => type === 1 || [actUid, defUid].includes(player.userId))
    .reverse(),
}));

/**
 * Needs the id of a guild on this server: the strangers share id 0 and cannot be told apart.
 */
const standing = (ranking: ReturnType<typeof guildRanking>, guild: number) => ranking.find(({ id }) => id === guild)!;
answer(GET_MATCHES, (_, player) => {
  const log = daysPast(player.now, 6).flatMap((day) => {
    const [own, enemy] = [guildIdOf(player), opponentOn(player, day)];
    if (!enemy) return [];
    const addTime = hourOf(day, battleHours.to);
    // A battle counts as over from its closing hour on, so one millisecond earlier leaves out just
    // this one. A winner with 9800 points before has 9900 after, and the two ranks show what the
    // battle changed.
    const [before, after] = [guildRanking(player, addTime - 1), guildRanking(player, addTime)];
    const [us, them] = [guildWith(player, own), guildWith(player, enemy)];
    return {
      aid: own,
      name: us.name,
      sid: player.server,
      iconName: us.card.identification,
      fightNum: us.fightNum,
      integral: standing(after, own).rankNum,
      rank: standing(after, own).rank,
      oldRank: standing(before, own).rank,
      oAid: enemy,
      oName: them.name,
      oSid: player.server,
      oIconName: them.card.identification,
      oFightNum: them.fightNum,
      oIntegral: standing(after, enemy).rankNum,
      oRank: standing(after, enemy).rank,
      oOldRank: standing(before, enemy).rank,
      winAid: winnerOn(player, day),
      addTime,
    };
  });
  return { log };
});

// ---- what comes by itself

onTime(
  200500,
  (day, player) =>
    isBattleDay(day) && guildIdOf(player)
      ? LATER_ATTACKS.map((minutes) => hourOf(day, battleHours.from) + minutes * MINUTE)
      : [],
  (player, time) => {
    // The course is cut off at this very moment, so its last entry is the attack just made. There
    // is none if courseOf dropped the attack, for instance because the city had already yielded
    // those stars.
    const log = courseOf(player, startOfDay(time), time).log.findLast(({ addTime }) => addTime === time);
    return log ? { log } : {};
  },
);
/**
 * Exactly the closing hour, at which daysPast already counts the battle as over.
 */
const atTheEnd = (day: number, player: Player): number[] =>
  isBattleDay(day) && guildIdOf(player) ? [hourOf(day, battleHours.to)] : [];
onTime(200502, atTheEnd, (player, time) => ({ winAid: winnerOn(player, startOfDay(time)) }));

mailAward('公会战功勋排名', atTheEnd, (player) => {
  const course = courseOf(player, startOfDay(player.now), player.now);
  const own = featsOf(course.sides.us, course).find(({ userId }) => userId === player.userId);
  // The bands of the guild's tier. A negative max leaves the last band open: rank 5 falls into 4
  // to 6, rank 12 into 11 and beyond.
  const bands = rowsOf('factionAwardConfig').filter(({ gradingType }) => gradingType === ownGrade(player)?.lv);
  return own?.rankNum
    ? [bands.find(({ min, max }) => min <= own.rank && (own.rank <= max || max < 0))?.award, own.rank]
    : undefined;
});
// The first battle of a season brings a guild back into its grade, and a later one perhaps into a higher one.
mailAward('公会战段位首达', atTheEnd, (player) => {
  // The latest battle comes first, so the rest are the grades held earlier this season. After 5
  // and 6, reaching danLv 7 is rewarded; falling back and reaching 7 again is not. With no earlier
  // battle, every holds for the empty list.
  const [now, ...before] = daysOfSeason(player.now).map((day) => ownGrade(player, hourOf(day, battleHours.to)));
  return before.every((it) => it!.danLv < now!.danLv) ? [now!.awardFirst, now!.name] : undefined;
});
// Due on the last day of a season, when the next day already belongs to a new one. The two extra
// hours reach that next day even if this one has 25 hours.
mailAward(
  '公会战赛季段位',
  (day, player) => (guildIdOf(player) && seasonStart(day + DAY + 2 * HOUR) > day ? everyNight(day) : []),
  (player) => [ownGrade(player)?.award, ownGrade(player)?.name],
);

// Counts the attacks reported today, not one that has merely begun.
book('guildAttacks', (player) => attacksOn(player).length);
