/**
 * The guild battle. What others do follows from the clock, so that it is the same whenever the player comes in: the
 * guilds meet in turn, and their members attack from noon on.
 */
import { weekday } from '../../../src/core/calendar.ts';
import { RUIN } from '../../../src/game/guild/battle/feats.ts';
import { gradeAt } from '../../../src/game/guild/battle/grades.ts';
import { ATTACKS_A_DAY, battleHours, openDay, phaseAt } from '../../../src/game/guild/battle/schedule.ts';
import {
  answer,
  atLogin,
  book,
  crowd,
  DAY,
  daily,
  grant,
  HOUR,
  MINUTE,
  onTime,
  otherOf,
  type Player,
  part,
  refuse,
  rowsOf,
  setting,
  startOfDay,
  textEntries,
} from '../../area.ts';
import { powerOfPlayer } from '../arena/arena.ts';
import { looksOf, teamInFight } from '../arena/gear.ts';
import { role } from '../player/role.ts';
import { cardOf } from '../social/friends.ts';
import { type GuildOnServer, guildState, guildsOf, membersOf } from './guilds.ts';

const AWARD = { won: '13:1:60#2:1:8000', lost: '13:1:20#2:1:2000' };
const SEASON_DAYS = 28;

/** What a test may set. */
export const guildBattle = part('guildBattle', () => ({
  /** The player's guild meets nobody. */
  hasBye: false,
}));

interface Attack {
  time: number;
  by: number;
  isOnUs: boolean;
  /** The attacked city, and how many stars of it are at stake. */
  rank: number;
  star: number;
  isWin: boolean;
}
const today = daily('guildBattleToday', () => ({
  attacks: [] as Attack[],
  fight: undefined as { rank: number; star: number } | undefined,
}));

// ---- guilds and their members

const guildIdOf = (player: Player): number => guildState(player).id;

interface Member {
  userId: number;
  name: string;
  power: number;
  server: number;
  fashion: number;
  sexId: number;
}
/** Each holds a city: the strongest the first. */
function defendersOf(player: Player, guildId: number): Member[] {
  const { server, userId } = player;
  const { petName: name, dressFashion: fashion, sexId } = role(player);
  const own = { userId, name, power: Math.round(powerOfPlayer(player)), server, fashion, sexId };
  const isOwn = guildId === guildIdOf(player);
  const others = isOwn
    ? membersOf(player)
    : crowd.filter(({ guild, isForeign }) => guild?.id === guildId && !isForeign);
  return [...others.map((it) => ({ ...it, server })), ...(isOwn ? [own] : [])].sort((a, b) => b.power - a.power);
}
const cityText = ({ userId, name, power, server, fashion, sexId }: Member, i: number): string =>
  [i + 1, userId, name, power, server, fashion, sexId].join(':');

const guildWith = (player: Player, id: number): GuildOnServer =>
  guildsOf(player).find((guild) => guild.id === id) ?? refuse('没有这个公会');
const pointsOf = (id: number): number => 9800 - 1100 * ((5 * id) % 6);

/** Guilds of other servers, which the player's only meets in the ranking. */
const STRANGERS =
  '青云门 天机阁 万花谷 昆仑墟 藏剑山庄 飞雪堂 沧浪亭 摘星楼 紫霞洞 白鹿书院 雁门 落英居 苍梧 碧水宫'.split(' ');

function guildRanking(player: Player) {
  const own = guildsOf(player).map(({ id, name, fightNum }) => ({
    id,
    serverId: player.server,
    name,
    rankNum: pointsOf(id),
    fightNum,
  }));
  const strangers = STRANGERS.map((name, i) => ({
    id: 0,
    serverId: player.server + 1 + (i % 3),
    name,
    rankNum: 11_500 - 780 * i,
    fightNum: 9_800_000 - 640_000 * i,
  }));
  return [...own, ...strangers].sort((a, b) => b.rankNum - a.rankNum).map((row, i) => ({ ...row, rank: i + 1 }));
}
const ownRank = (player: Player): number => guildRanking(player).find(({ id }) => id === guildIdOf(player))?.rank ?? 0;

// ---- days and pairings

const hourOf = (day: number, hour: number): number => day + hour * HOUR;
const isBattleDay = (day: number): boolean => openDay.includes(weekday(day));
/** The battle that is fought, or comes next. */
const dayAhead = (now: number): number =>
  [0, 1, 2, 3].map((days) => startOfDay(now + days * DAY)).find(isBattleDay) ?? startOfDay(now);
/** Those that are over, the last first. */
const daysPast = (now: number, count: number): number[] =>
  Array.from({ length: 3 * count + 3 }, (_, days) => startOfDay(now - days * DAY))
    .filter((day) => isBattleDay(day) && hourOf(day, battleHours.to) <= now)
    .slice(0, count);
/** Counts the battles. */
const numberOf = (day: number): number =>
  3 * Math.floor((Math.round(day / DAY) + 3) / 7) + openDay.indexOf(weekday(day));

/** Whoever meets it has a bye. */
const NOBODY = 0;

function pairingsOn(player: Player, day: number): [number, number][] {
  const ids = guildsOf(player)
    .map(({ id }) => id)
    .sort((a, b) => a - b);
  const [first = NOBODY, ...others] = ids.length % 2 ? [...ids, NOBODY] : ids;
  const turn = numberOf(day) % others.length;
  const circle = [first, ...others.slice(turn), ...others.slice(0, turn)];
  const pairs = circle.slice(0, circle.length / 2).map((id, i): [number, number] => [id, circle.at(-1 - i)!]);
  const staysHome = guildBattle(player).hasBye && day === dayAhead(player.now) ? guildIdOf(player) : NOBODY;
  return pairs.filter((pair) => !pair.includes(NOBODY) && !pair.includes(staysHome));
}
function opponentOn(player: Player, day: number): number | undefined {
  const own = guildIdOf(player);
  return pairingsOn(player, day)
    .find((pair) => pair.includes(own))
    ?.find((id) => id !== own);
}

// ---- the course of a battle

const AT_ONCE = 10;
/** When the others come, in minutes after noon. */
const LATER = [1, 2, 3, 4, 5, 6, 7, 8].map((turn) => 47 * turn);

/** The first come at noon, so that there is a battle to be seen from the first minute on. They leave the last city alone. */
function othersAttacks(player: Player, day: number, sides: Record<'us' | 'them', Member[]>): Attack[] {
  const us = sides.us.filter(({ userId }) => userId !== player.userId);
  const attacked = Math.max(1, Math.min(sides.us.length, sides.them.length) - 1);
  return Array.from({ length: AT_ONCE + LATER.length }, (_, i) => {
    const isOnUs = i % 2 === 1;
    const star = 1 + ((i >> 1) % RUIN);
    const attackers = isOnUs ? sides.them : us;
    return {
      time: hourOf(day, battleHours.from) + (LATER[i - AT_ONCE] ?? 0) * MINUTE,
      // A guild may have nobody but the player.
      by: attackers[(3 * i) % attackers.length]?.userId ?? 0,
      isOnUs,
      rank: 1 + ((i >> 1) % attacked),
      star,
      // There is a ruin from the beginning, and now one side wins the day, now the other.
      isWin: star === RUIN || (3 * i + numberOf(day)) % 4 !== 0,
    };
  });
}

/** Everything that has happened on a battle's day, up to a moment of it. */
function courseOf(player: Player, day: number, until: number) {
  const [own, enemy] = [guildIdOf(player), opponentOn(player, day) ?? 0];
  const sides = { us: defendersOf(player, own), them: defendersOf(player, enemy) };
  const taken = { byUs: new Map<number, number>(), byThem: new Map<number, number>() };
  const ownAttacks = day === startOfDay(player.now) ? today(player).attacks : [];
  const attacks = enemy ? [...othersAttacks(player, day, sides), ...ownAttacks] : [];
  let ruins = 0;
  const log = attacks
    .filter(({ time }) => time <= until)
    .sort((a, b) => a.time - b.time)
    .flatMap(({ time: addTime, by: actUid, isOnUs, rank, star, isWin }) => {
      const stars = isOnUs ? taken.byThem : taken.byUs;
      const [attackers, cities] = isOnUs ? [sides.them, sides.us] : [sides.us, sides.them];
      const [attacker, defender, before] = [
        attackers.find(({ userId }) => userId === actUid),
        cities[rank - 1],
        stars.get(rank) ?? 0,
      ];
      if (!attacker || !defender || (star <= before && before < RUIN)) return [];
      if (isWin) stars.set(rank, Math.max(before, star));
      if (isWin && before === RUIN && !isOnUs) ruins++;
      return {
        actUid,
        defUid: defender.userId,
        actName: attacker.name,
        defName: defender.name,
        addFeats: isWin ? (before === RUIN ? 20 : 60 * star) : 15,
        star: [...stars.values()].reduce((sum, it) => sum + it, 0),
        isWin: Number(isWin),
        actAid: isOnUs ? enemy : own,
        defAid: isOnUs ? own : enemy,
        rank,
        rankStar: stars.get(rank) ?? 0,
        addTime,
      };
    });
  return { own, enemy, sides, taken, log, ruins };
}
const courseNow = (player: Player) => courseOf(player, dayAhead(player.now), player.now);
const sumOf = (stars: ReadonlyMap<number, number>): number => [...stars.values()].reduce((sum, it) => sum + it, 0);

function winnerOf({ own, enemy, taken }: ReturnType<typeof courseOf>): number {
  return sumOf(taken.byUs) >= sumOf(taken.byThem) ? own : enemy;
}

onTime(
  200500,
  (day, player) =>
    isBattleDay(day) && guildIdOf(player)
      ? LATER.map((minutes) => hourOf(day, battleHours.from) + minutes * MINUTE)
      : [],
  (player, time) => {
    const log = courseOf(player, startOfDay(time), time).log.findLast(({ addTime }) => addTime === time);
    return log ? { log } : {};
  },
);
onTime(
  200502,
  (day, player) => (isBattleDay(day) && guildIdOf(player) ? [hourOf(day, battleHours.to)] : []),
  (player, time) => ({ winAid: winnerOf(courseOf(player, startOfDay(time), time)) }),
);

// ---- the season

const byesOf = (player: Player): number[] => {
  const paired = pairingsOn(player, dayAhead(player.now)).flat();
  return guildsOf(player).flatMap(({ id }) => (paired.includes(id) ? [] : id));
};
const numbers = (map: ReadonlyMap<number, number>) => [...map].map(([key, value]) => ({ key: String(key), value }));

atLogin(1000249, (player) => ({
  isJoin: Number(guildIdOf(player) > 0),
  byeAssociation: byesOf(player),
  actCount: today(player).attacks.length,
}));

answer(21601, (_, player) => {
  const own = guildIdOf(player) || refuse('你还没有加入公会');
  const [all, { enemy, sides, taken, ruins }] = [guildsOf(player), courseNow(player)];
  const past = daysPast(player.now, 9).filter((day) => opponentOn(player, day));
  const wins = past.filter((day) => winnerOf(courseOf(player, day, day + DAY)) === own).length;
  // Two hours more, for the days on which the clocks are changed.
  const daysAgo = (count: number) => startOfDay(startOfDay(player.now) - count * DAY + 2 * HOUR);
  const monday = weekday(player.now) - 1;
  const beginTime = daysAgo(monday + 7 * ((numberOf(daysAgo(monday)) / 3) % 4));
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
    gradingIntegral: all.map(({ id }) => ({ key: String(id), value: pointsOf(id) })),
    beginTime,
    endTime: beginTime + SEASON_DAYS * DAY,
    isJoin: 1,
    evenWinNum: 3,
    winNum: wins,
    joinNum: past.length,
    actRodioCount: Math.min(ruins + 4, Number(setting('faction_attack_max'))),
    myRank: ownRank(player),
    associationBest: sides.us[0]?.name ?? '',
  };
});

// ---- attacks

answer(21604, ({ rank, type }, player) => {
  const { sides } = courseNow(player);
  const { userId } = (type ? sides.them : sides.us)[rank - 1] ?? refuse('没有这座城池');
  const other = otherOf(userId);
  const { hero, equip, heroAtt } = cardOf(player, userId);
  const { mountId = 0, mountStage: mountHxStage = 0 } = other ? looksOf(other) : {};
  return { hero, equip, heroAtt, mount: { mountId, mountHxStage } };
});

answer(21605, ({ rank, actStar: star }, player) => {
  const { sides, taken } = courseNow(player);
  const before = taken.byUs.get(rank) ?? 0;
  const other = otherOf(sides.them[rank - 1]?.userId ?? 0) ?? refuse('没有这座城池');
  if (phaseAt(player.now) !== 'open') refuse('公会战尚未开启');
  if (today(player).attacks.length >= ATTACKS_A_DAY) refuse('今日进攻次数已用完');
  if (star <= before && before < RUIN) refuse('该城池已被攻占，请选择更高难度');
  today(player).fight = { rank, star };
  const strength = Number(setting(`faction_feats${star}`)) / 100;
  const opponentTeamList = teamInFight(other, 1).map((it) => {
    const [hp, atk] = [Math.ceil((it.hp ?? 0) * strength), Math.ceil((it.atk ?? 0) * strength)];
    return { ...it, hp, nowHp: hp, atk };
  });
  return { opponentTeamList };
});

answer(21606, ({ winUserId }, player) => {
  const { attacks, fight } = today(player);
  const { rank, star } = fight ?? refuse('战斗已结束');
  const isWin = winUserId === player.userId;
  today(player).fight = undefined;
  const ruins = courseNow(player).ruins;
  attacks.push({ time: player.now, by: player.userId, isOnUs: false, rank, star, isWin });
  if (phaseAt(player.now) !== 'open') return { timeOut: '公会战已结束' };
  const course = courseNow(player);
  const log = course.log.findLast(({ actUid }) => actUid === player.userId);
  if (log) player.pushAfter(200500, { log });
  if (course.ruins > ruins) player.pushAfter(200503, { actRodioCount: course.ruins + 4 });
  return { award: grant(player, isWin ? AWARD.won : AWARD.lost), actStar: star, actCount: attacks.length };
});

// ---- rankings and logs

const pageOf = <Row>(all: readonly Row[], page: number): Row[] => all.slice((page - 1) * 10, page * 10);

answer(21607, ({ type, pageNum }, player) => {
  if (type === 2) {
    const rows = guildRanking(player).map(({ id: _, ...row }) => row);
    return { myRank: ownRank(player), assRank: pageOf(rows, pageNum) };
  }
  const { sides, log } = courseNow(player);
  const feats = (members: readonly Member[]) =>
    members
      .map(({ userId, name: niceName }) => {
        const deeds = log.filter(({ actUid }) => actUid === userId);
        const rankNum = deeds.reduce((sum, { addFeats }) => sum + addFeats, 0);
        const star = deeds.reduce((sum, { isWin, rankStar }) => sum + isWin * rankStar, 0);
        return { userId, niceName, rankNum, star };
      })
      .sort((a, b) => b.rankNum - a.rankNum)
      .map((row, i) => ({ ...row, rank: i + 1 }));
  const own = feats(sides.us).find(({ userId }) => userId === player.userId);
  return {
    myRank: own?.rankNum ? own.rank : -1,
    featsNum: own?.rankNum ?? 0,
    star: own?.star ?? 0,
    rank: pageOf(feats(type ? sides.them : sides.us), pageNum),
  };
});

answer(21608, ({ type }, player) => ({
  log: courseNow(player)
    .log.filter(({ actUid, defUid }) => type === 1 || [actUid, defUid].includes(player.userId))
    .reverse(),
}));

answer(21609, (_, player) => ({
  log: daysPast(player.now, 6).flatMap((day, i) => {
    const course = courseOf(player, day, day + DAY);
    const { own, enemy } = course;
    if (!enemy) return [];
    const won = winnerOf(course) === own;
    const [us, them] = [guildWith(player, own), guildWith(player, enemy)];
    return {
      aid: own,
      name: us.name,
      sid: player.server,
      iconName: us.card.identification,
      fightNum: us.fightNum,
      integral: pointsOf(own) - 40 * i,
      rank: 7 + i,
      oldRank: won ? 8 + i : 5 + i,
      oAid: enemy,
      oName: them.name,
      oSid: player.server,
      oIconName: them.card.identification,
      oFightNum: them.fightNum,
      oIntegral: pointsOf(enemy) - 35 * i,
      oRank: 9 + i,
      oOldRank: won ? 7 + i : 11 + i,
      winAid: won ? own : enemy,
      addTime: hourOf(day, battleHours.to),
    };
  }),
}));

// ---- chests

interface Chest {
  id: number;
  userId: number;
  name: string;
  award: string;
}
const chests = part('guildChests', () => ({ battle: 0, drawn: [] as Chest[] }));

function awardIn(player: Player, id: number): string {
  const tier = gradeAt(rowsOf('factionGradingLvConfig'), pointsOf(guildIdOf(player)))?.lv;
  const awards = rowsOf('factionBoxAwardConfig').filter(({ gradingType }) => gradingType === tier);
  return awards[(id * 7 + numberOf(chests(player).battle)) % awards.length]!.award;
}

/** Of the last battle, until the next one begins. Every third member never comes for his. */
function chestsOf(player: Player): { members: Member[]; drawn: Chest[] } {
  const state = chests(player);
  const [last] = daysPast(player.now, 1);
  if (!guildIdOf(player) || !last || phaseAt(player.now) === 'open') return { members: [], drawn: [] };
  if (state.battle !== last) Object.assign(state, { battle: last, drawn: [] });
  const members = defendersOf(player, guildIdOf(player));
  for (const [i, { userId, name }] of members.entries()) {
    const isDue = hourOf(last, battleHours.to) + (i + 1) * 90 * MINUTE <= player.now;
    if (!isDue || i % 3 === 2 || userId === player.userId || state.drawn.some((it) => it.userId === userId)) continue;
    const free = members.map((_, at) => at + 1).filter((id) => !state.drawn.some((it) => it.id === id));
    const id = free[(i * 5) % free.length]!;
    state.drawn.push({ id, userId, name, award: awardIn(player, id) });
  }
  return { members, drawn: state.drawn };
}
function chestState(player: Player) {
  const { members, drawn } = chestsOf(player);
  const texts = drawn.map(({ id, userId, name, award }) => [id, [userId, name, award].join('#')]);
  return { getUser: members.map(({ userId }) => userId), getMap: textEntries(Object.fromEntries(texts)) };
}
atLogin(1000250, chestState);
answer(21602, (_, player) => chestState(player));

answer(21603, ({ getId: id }, player) => {
  const { members, drawn } = chestsOf(player);
  if (id < 1 || id > members.length) refuse('没有这个宝箱');
  if (drawn.some((it) => it.userId === player.userId)) refuse('你已经开启过宝箱了');
  if (drawn.some((it) => it.id === id)) refuse('这个宝箱已被开启');
  const award = awardIn(player, id);
  drawn.push({ id, userId: player.userId, name: role(player).petName, award });
  return { award: grant(player, award) };
});

book('guildBattle', (player) => ({
  attacks: today(player).attacks.length,
  hasDrawn: chestsOf(player).drawn.some(({ userId }) => userId === player.userId),
}));
