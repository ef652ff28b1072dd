/** The city war: its map, attacks, garrisons, income and awards, and the defence soul. */
import { allA } from '../../../../src/game/battle/core/FightNpcInfo.ts';
import type { FactionBossInfo } from '../../../../src/schema/types.ts';
import {
  answer,
  atFirst,
  atLogin,
  book,
  daily,
  grant,
  held,
  inLogin,
  itemType,
  joined,
  MINUTE,
  otherOf,
  type Player,
  part,
  pay,
  refuse,
  rowOf,
  rowsOf,
  setting,
  times,
} from '../../../area.ts';
import { powerOfPlayer } from '../../arena/arena.ts';
import { teamInFight } from '../../arena/gear.ts';
import type { Fighter } from '../../battle/fights.ts';
import { drawGroups } from '../../common/awardGroups.ts';
import { claim } from '../../common/deals.ts';
import { faceOf } from '../../common/faces.ts';
import { ranking } from '../../common/ranking.ts';
import { role } from '../../player/role.ts';
import { cardOf } from '../../social/friends.ts';
import { personOf } from '../../social/people.ts';
import { did, TaskDataMsg } from '../../task/deeds.ts';
import { unlockedBeasts } from '../beasts.ts';
import { guildState, guildsOf, membersOf } from '../guilds.ts';
import { onGuildJoined } from '../hall.ts';
import {
  beastOf,
  cityOf,
  cityRecord,
  defendersOf,
  GUARDS,
  garrison,
  guardsOf,
  heldCities,
  isSafe,
  setCity,
  siegeOf,
  stateRecord,
  strengthOf,
} from './cities.ts';
import { cityId } from './rows.ts';

/**
 * Answers the client's city war requests and pushes the results. An attack takes two requests:
 * FIGHT_CITY checks it, picks the opponents and stores it in own(player).fight, then FIGHT_MSG
 * charges for it, pays the award and lets attackOn either extend the siege or call capture.
 * Owners, guards and sieges are read and written through cities.ts, while the player's score,
 * claims, captures, soul level and income clock are kept here. That clock, collectedAt, starts
 * with a capture or with the first report that finds a city held, and income turns the time since
 * then into an award.
 */
const STATE_MSG = 33310;
const CITY_LIST = 33311;
const CITY_DETAIL = 33312;
const FIGHT_CITY = 33313;
const FIGHT_MSG = 33314;
const GARRISON_CITY = 33315;
const CITYTEAM_MSG = 33316;
const GET_ICOME = 33317;
const SYNC = 33318;
const FEATS_AWARD = 33319;
const BUY = 33320;
const GARRISON_DOGZ = 33321;
const DOGZ_MSG = 33322;
const REPORTS = 33323;
const FIGHT_LIST = 33324;
const CITY_AWARD = 33325;
const LEVEL_UP = 33326;
const RANKING = 33327;
const PLAYER = 33328;

/**
 * Awards and costs are strings of id:type:count, joined by '#'. ORDER is one such item with count
 * 1, so times(ORDER, n) stands for n orders. The 34 of MERIT is written out again in the pattern
 * that FIGHT_MSG uses, so the two must change together.
 */
const [ORDER_ID, MERIT] = [98, 34];
const ORDER = `${ORDER_ID}:${itemType.prop}:1`;
/**
 * What an attack is aimed at, as the client sends it in type. The value chosen in FIGHT_CITY is
 * stored and decides in attackOn how the damage is counted.
 */
const kind = { guards: 1, player: 2, beast: 3 } as const;

/**
 * feats is a running score that nothing here lowers, apart from the merit items that are granted.
 * earned keeps a city once it is taken, even if the guild loses it later. collectedAt is the
 * moment from which income counts, and 0 means that the clock stands still. taken has the newest
 * capture first.
 */
const own = part('cityWar', ({ isVeteran, now }) => ({
  feats: isVeteran ? 680 : 0,
  claimedFeats: isVeteran ? [1] : ([] as number[]),
  earned: isVeteran ? [cityId(8, 0), cityId(8, 3)] : ([] as number[]),
  claimedCities: isVeteran ? [cityId(8, 0)] : ([] as number[]),
  collectedAt: isVeteran ? now - 75 * MINUTE : 0,
  taken: [] as { cityId: number; by: number; from: number; time: number }[],
  soul: isVeteran ? 4 : 0,
  /** The attack that the player has begun. */
  fight: undefined as { cityId: number; type: number; isOccupy: number } | undefined,
}));
/**
 * Both numbers count upwards from 0: free attacks used and orders bought. They are compared with
 * the settings free_orders and orders_max, so the client is told what is used, not what is left.
 */
export const cityWarToday = daily('cityWarToday', () => ({ free: 0, bought: 0 }));
atFirst((player) => void (player.isVeteran && grant(player, `${times(ORDER, 2)}#${MERIT}:1:1600`)));
inLogin((player) => ({ userModel: { soulMilitaryLv: own(player).soul } }));

// ---- what the player is told

function income(player: Player): string {
  const { collectedAt } = own(player);
  // Cities do not add up: the one with the highest revenue pays for all. The amount compared is
  // the count of the first item, so '2:1:500#34:1:3' counts as 500, and of two equal cities the
  // earlier one stays. Without cities the result is the empty string.
  const revenues = heldCities(player).map((id) => rowOf('cityConfig', id)!.cityRevenue!);
  const amount = (revenue: string) => Number(revenue.split(':')[2]!.split('#')[0]);
  const best = revenues.reduce((one, other) => (amount(other) > amount(one) ? other : one), revenues[0] ?? '');
  // The setting is in seconds and caps the time that can pile up. Whole minutes count, so 75
  // minutes pay 75 times the revenue if the cap allows it, and 59 seconds pay nothing. A clock at
  // 0 must give no income, or the whole time since 1970 would be paid up to the cap.
  const minutes = Math.floor(Math.min(player.now - collectedAt, Number(setting('city_revenue_max')) * 1000) / MINUTE);
  return best && collectedAt && minutes > 0 ? times(best, minutes) : '';
}
function userAttackCity(player: Player) {
  const state = own(player);
  // Telling the player also starts the clock: if his guild holds a city and no clock runs, it
  // begins now. A running clock is left alone, and the income read in the next line is then empty
  // for a fresh one.
  if (heldCities(player).length) state.collectedAt ||= player.now;
  return { lastActiveTime: player.now, lastGetAwardTime: state.collectedAt || -1, idleAward: income(player) };
}
const common = (player: Player) => {
  const { feats: featsNum, claimedFeats } = own(player);
  return {
    featsNum,
    awardMsg: claimedFeats.join('#'),
    freeCount: cityWarToday(player).free,
    userAttackCity: userAttackCity(player),
  };
};
/**
 * The login message wraps each id in an object with the field arrays, whereas STATE_MSG sends the
 * same lists as plain numbers.
 */
const atBeginning = (player: Player) => {
  const wrapped = (ids: readonly number[]) => ids.map((arrays) => ({ arrays }));
  const { earned, claimedCities } = own(player);
  return {
    ...common(player),
    occupyAward: wrapped(claimedCities),
    occupyCity: wrapped(earned),
    thisCitySet: wrapped(heldCities(player)),
    defendCityId: garrison(player).city,
    bossMap: unlockedBeasts(player).map(({ bossId }) => ({
      key: String(bossId),
      value: String(cityOfBeast(player, bossId)),
    })),
  };
};
atLogin(1000307, atBeginning);
// A new guild brings other cities, so the old post and the old income clock are dropped. This has
// to come before atBeginning, which restarts the clock at once if the new guild holds a city.
// Score, earned cities and claims stay with the player.
onGuildJoined.push((player) => {
  garrison(player).city = 0;
  own(player).collectedAt = 0;
  player.pushAfter(1000307, atBeginning(player));
});

answer(STATE_MSG, (_, player) => {
  const { earned, claimedCities } = own(player);
  return {
    ...common(player),
    resultMap: rowsOf('stateConfig').flatMap(({ id, openingTime }) =>
      openingTime === 1 ? (stateRecord(player, id!) ?? []) : [],
    ),
    thisCitySet: heldCities(player),
    occupyCity: earned,
    occupyAward: claimedCities,
    buyCount: cityWarToday(player).bought,
  };
});

// Each city of the state lands in exactly one of the two lists: guarded ones list their guards as
// id:position:hp joined by '#', the others give their city record.
answer(CITY_LIST, ({ stateId }, player) => {
  const ids = rowsOf('cityConfig').flatMap(({ id, stateBelongs }) => (stateBelongs === stateId ? id! : []));
  const isGuarded = (id: number) => cityOf(player, id).guild === GUARDS;
  return {
    occupyList: ids.filter((id) => !isGuarded(id)).map((id) => cityRecord(player, id)),
    npcHpList: ids.filter(isGuarded).map((id) => ({
      stateId,
      cityId: id,
      npcMsg: guardsOf(player, id)
        .map(({ id: npc, positionAtt, nowHp }) => `${npc}:${positionAtt}:${nowHp}`)
        .join('#'),
    })),
  };
});

answer(CITY_DETAIL, ({ cityId: id }, player) => {
  const maxHp = strengthOf(player, id);
  // Without a siege nothing is lost and the city shows its full strength.
  const nowHp = maxHp - (siegeOf(player, cityOf(player, id))?.lost ?? 0);
  if (cityOf(player, id).guild === GUARDS) return { enemyCity: { isNpc: 0, maxHp, nowHp } };
  // Only the first defender is shown. A city without defenders or without a beast simply lacks
  // those fields, as spreading undefined adds nothing.
  const [first] = defendersOf(player, id);
  const person = first && memberCard(player, first);
  return { enemyCity: { isNpc: 1, maxHp, nowHp, ...person, ...beastOf(player, id) } };
});

// ---- garrisons

function memberCard(player: Player, userId: number) {
  const { name: petName, server: serverId, ...face } = faceOf(player, userId);
  return { petName, serverId, ...face };
}
const teamOf = (player: Player, userId: number, cityId: number) => ({
  ...memberCard(player, userId),
  cityId,
  backTeamList: [],
});
/** All members of the player's guild, with the city that each of them guards. */
function members(player: Player) {
  // A member is matched to the first held city whose defenders include him, and gets city 0 if
  // there is none. The player himself comes first.
  const cities = heldCities(player);
  return [player.userId, ...membersOf(player).map(({ userId }) => userId)].map((userId) =>
    teamOf(player, userId, cities.find((id) => defendersOf(player, id).includes(userId)) ?? 0),
  );
}
answer(CITYTEAM_MSG, ({ cityId: id }, player) => {
  // For a city of his own guild the player sees all members, also those who stand elsewhere or
  // nowhere. For any other city he sees just its defenders.
  const isOwn = cityOf(player, id).guild === guildState(player).id;
  return {
    isFight: 0,
    teamList: isOwn ? members(player) : defendersOf(player, id).map((it) => teamOf(player, it, id)),
  };
});
/**
 * Guards both kinds of garrison change: the city must belong to the player's guild and must not be
 * under siege, since defenders and beasts count in the fight that is going on.
 */
function mustHold(player: Player, id: number): void {
  if (!heldCities(player).includes(id)) refuse('只能驻守本公会的城池');
  if (siegeOf(player, cityOf(player, id))) refuse('城池交战中');
}
answer(GARRISON_CITY, ({ cityId: id, typeTwo }, player) => {
  mustHold(player, id);
  // The player has a single post, so a new city replaces the old one. Any typeTwo other than 1
  // withdraws him.
  garrison(player).city = typeTwo === 1 ? id : 0;
  return {};
});

/**
 * The link is stored at the city, not at the beast, so finding a beast means searching the held
 * cities; 0 means that it guards none.
 */
function cityOfBeast(player: Player, bossId: number): number {
  return heldCities(player).find((id) => cityOf(player, id).beast === bossId) ?? 0;
}
answer(DOGZ_MSG, (_, player) => ({
  list: unlockedBeasts(player).map((beast) => ({ ...beast, city: cityOfBeast(player, beast.bossId), isFight: 0 })),
}));
answer(GARRISON_DOGZ, ({ cityId: id, type, bossId }, player) => {
  mustHold(player, id);
  if (type === 1 && cityOf(player, id).beast) refuse('每座城池只能驻守一只神兽');
  // The beast is taken off its former city first, so that it cannot guard two at once. With a type
  // other than 1 this removal is the whole job, wherever the beast stands.
  const before = cityOfBeast(player, bossId);
  if (before) cityOf(player, before).beast = 0;
  if (type === 1) cityOf(player, id).beast = bossId;
  return {};
});

// ---- attacks

function beastInFight({ bossId, bossLv }: FactionBossInfo): Fighter {
  // The beast's row is found by its id and current level. Attributes that the row lacks become 0,
  // and the fields written after the spread win over equal names in it. Its hp is twelve times the
  // row's, so 1000 becomes 12000, and it starts unhurt.
  const row = rowsOf('factionBossLvConfig').find(({ factionId, lv }) => factionId === bossId && lv === bossLv)!;
  const attributes = Object.fromEntries(allA.map((key) => [key, row[key] ?? 0]));
  const hp = 12 * row.hp!;
  return { ...attributes, id: bossId, heroId: bossId, positionAtt: 5, heroLv: row.lv!, lv: row.lv!, hp, nowHp: hp };
}

answer(FIGHT_CITY, ({ cityId: id, type }, player) => {
  const city = cityOf(player, id);
  if (!guildState(player).id) refuse('你还没有公会');
  if (city.guild === guildState(player).id || isSafe(player, city)) refuse('城池已被攻占');
  // An order is merely looked for here; FIGHT_MSG takes it. A player who has neither a free attack
  // nor an order is stopped before the battle.
  const isFree = cityWarToday(player).free < Number(setting('free_orders'));
  if (!isFree && !held(player, ORDER_ID, itemType.prop)) refuse('军令不足');
  const [defender] = defendersOf(player, id);
  // 1 means that a member was to be fought but nobody defends the city. The opponents are then an
  // empty list, and FIGHT_MSG counts the attack as won whatever winner is reported.
  const isOccupy = Number(type === kind.player && !defender);
  const fightHero =
    type === kind.guards
      ? guardsOf(player, id)
      : type === kind.beast
        ? [beastInFight(beastOf(player, id) ?? refuse('神兽已被击败'))]
        : defender
          ? teamInFight(personOf(defender), 1)
          : [];
  // A newer attack replaces one that was begun but not settled.
  own(player).fight = { cityId: id, type, isOccupy };
  return { fightHero, isOccupy };
});

answer(FIGHT_MSG, ({ winUserId, costType }, player) => {
  // The stored attack decides city and kind, not the second request. It is cleared below once the
  // cost is settled, so a repeated message finds nothing and cannot pay the award twice. If the
  // free attack is refused, it is still there and can be settled with an order.
  const { cityId: id, type, isOccupy } = own(player).fight ?? refuse('战斗已结束');
  const cost = costType === 1 ? '' : pay(player, ORDER);
  if (costType === 1 && cityWarToday(player).free >= Number(setting('free_orders'))) refuse('免费次数已用完');
  if (costType === 1) cityWarToday(player).free++;
  own(player).fight = undefined;
  const isWin = isOccupy === 1 || winUserId === player.userId;
  const { attackAward, randomAward } = rowOf('cityConfig', id)!;
  // Reads the count of item 34 out of the award, for example 20 from '2:1:500#34:1:20'. The start
  // of the string or a '#' must come before it, so that an id such as 134 does not match. An award
  // without that item adds 0.
  const merit = Number(/(?:^|#)34:1:(\d+)/.exec(attackAward!)?.[1] ?? 0);
  own(player).feats += isWin ? merit : 0;
  did(player, TaskDataMsg.GONGCHENGNUM);
  const result = attackOn(player, id, type, isWin);
  return {
    cost,
    attackAward: isWin ? grant(player, joined([attackAward!, drawGroups(player, String(randomAward))])) : '',
    freeCount: cityWarToday(player).free,
    ...result,
  };
});

/** Settles an attack. A victory beats all guards, but only one member or beast. A defeat still wounds guards. */
function attackOn(player: Player, id: number, type: number, isWin: boolean) {
  const city = cityOf(player, id);
  const startHp = strengthOf(player, id);
  const before = siegeOf(player, city)?.lost ?? 0;
  // Beating the guards takes the full strength at once. Each defeat by them takes a fifth, but
  // leaves at least 1: of strength 10, defeats in one siege leave 2, 4, 6, 8 and then 9 lost.
  // Against members and beasts each victory adds 1 and a defeat nothing, so a city of strength 3
  // falls at the third victory.
  const subHp =
    type === kind.guards ? (isWin ? startHp : Math.min(startHp - 1, before + startHp / 5)) : before + Number(isWin);
  const lost = Math.floor(subHp);
  const attackSuccess = isWin && lost >= startHp;
  if (attackSuccess) capture(player, id);
  else {
    // The siege keeps the total lost so far, which the next attack reads as before, and its time
    // moves on with every attack. The returned subHp is this total too, not the damage of one
    // attack.
    setCity(player, id, { ...city, siege: { start: startHp, lost, time: player.now } });
    const guild = guildsOf(player).find((it) => it.id === guildState(player).id)!;
    const { stateBelongs } = rowOf('cityConfig', id)!;
    const strength = [startHp, lost].map((it) => it.toFixed(1));
    const text = [stateBelongs, id, role(player).petName, ...strength, guild.name, guild.id].join(':');
    player.pushAfter(200510, { text });
  }
  return { attackSuccess, startHp, subHp: lost };
}

function capture(player: Player, id: number): void {
  const [mine, { now }] = [own(player), player];
  const { id: guild } = guildState(player);
  // The former owner has to be read before setCity overwrites the city. The same now goes into
  // taken and since, by which reports recognises a capture that it has already listed.
  mine.taken.unshift({ cityId: id, by: guild, from: cityOf(player, id).guild, time: now });
  // The city is replaced as a whole, so the siege and the beast of the former owner vanish with
  // it.
  setCity(player, id, { guild, since: now, teams: 0, beast: 0 });
  mine.collectedAt ||= now;
  if (!mine.earned.includes(id)) mine.earned.push(id);
  const { stateBelongs, isMainCity } = rowOf('cityConfig', id)!;
  // The state's record goes along only if its main city has fallen.
  const state = isMainCity ? stateRecord(player, stateBelongs!) : undefined;
  player.pushAfter(200511, {
    userName: role(player).petName,
    city: cityRecord(player, id),
    ...(state && { state }),
  });
}

// ---- orders, income, awards

answer(BUY, ({ buyNum }, player) => {
  const { bought } = cityWarToday(player);
  if (buyNum < 1 || bought + buyNum > Number(setting('orders_max'))) refuse('今日购买次数已达上限');
  const [id, type, first] = setting('orders_cost').split(':').map(Number);
  // The price rises with every order bought today, also within one purchase. If the first costs 10
  // and each further one 5 more, then after 2 bought, the next 2 cost 20 and 25, together 45.
  const prices = Array.from({ length: buyNum }, (_, i) => first! + Number(setting('orders_cost_add')) * (bought + i));
  const cost = pay(player, `${id}:${type}:${prices.reduce((sum, price) => sum + price, 0)}`);
  cityWarToday(player).bought += buyNum;
  return { cost, award: grant(player, times(ORDER, buyNum)), buyCount: cityWarToday(player).bought };
});

answer(SYNC, (_, player) => ({ idleAward: income(player) }));
answer(GET_ICOME, (_, player) => {
  // The income has to be worked out before the clock is reset. Seconds beyond the last whole
  // minute are lost with the reset.
  const award = income(player) || refuse('暂无收益');
  own(player).collectedAt = player.now;
  return { award: grant(player, award) };
});

answer(FEATS_AWARD, ({ id }, player) => {
  const { claimedFeats, feats } = own(player);
  const row = rowOf('exploitConfig', id);
  // claim runs before the list is joined, so awardMsg shows the list as claim leaves it.
  return { award: claim(player, claimedFeats, row, feats >= (row?.num ?? 0)), awardMsg: claimedFeats.join('#') };
});
answer(CITY_AWARD, ({ cityId: id }, player) => {
  const { claimedCities, earned } = own(player);
  return { award: claim(player, claimedCities, rowOf('cityConfig', id), earned.includes(id)) };
});

answer(LEVEL_UP, ({ id }, player) => {
  const state = own(player);
  // The client names the row of the level that it believes to be current, and that row holds the
  // price of the next step. A repeated or outdated request no longer matches and is refused before
  // anything is paid; so is the last level, whose nextId is -1.
  const row = rowOf('soulMilitaryConfig', id);
  if (row?.lv !== state.soul || row.nextId === -1) refuse('军魂等级已变化');
  const cost = pay(player, row.cost);
  state.soul++;
  return { lv: state.soul, cost };
});

// ---- news

/** Who has taken each city, and all that the player has taken. */
function reports(player: Player) {
  const guilds = guildsOf(player);
  const nameOf = (id: number) => guilds.find((it) => it.id === id)?.name ?? '';
  const { petName } = role(player);
  // The guild was stored at the capture, so an old report keeps the guild that the player had
  // then.
  const mine = own(player).taken.map((it) => ({ ...it, userId: player.userId, name: petName }));
  const others = rowsOf('cityConfig').flatMap(({ id: cityId }) => {
    const { guild: by, since: time } = cityOf(player, cityId);
    // Cities held by the guards have no capture to tell of, and the player's own captures are
    // listed already.
    if (by === GUARDS || mine.some((it) => it.cityId === cityId && it.time === time)) return [];
    // Before, another guild or the guards held it.
    const before = cityId % 7;
    // The former owner is derived from the city's id, so it stays the same at each request: city
    // 15 gives 15 % 7 = 1, and the guards if guild 1 is the holder itself.
    return { cityId, from: before === by ? GUARDS : before, time, by, ...memberOf(by, cityId) };
  });
  return [...mine, ...others]
    .sort((a, b) => b.time - a.time)
    .map((it) => ({
      stateId: rowOf('cityConfig', it.cityId)!.stateBelongs!,
      cityId: it.cityId,
      userId: it.userId,
      userName: it.name,
      userSchoolId: it.by,
      userSchoolName: nameOf(it.by),
      opponentSchoolId: it.from,
      opponentSchoolName: nameOf(it.from),
      time: it.time,
    }));
}
function memberOf(guild: number, index: number): { userId: number; name: string } {
  const all = Array.from({ length: 60 }, (_, i) => otherOf(200_001 + i)).filter((it) => it?.guild?.id === guild);
  // The city's id picks the member, so a report keeps its name while the list stays the same:
  // index 15 with 4 members gives 3, the fourth. Math.max avoids a remainder by 0 when nobody is
  // found, and the defaults then apply.
  const { userId = 0, name = '云游仙友' } = all[index % Math.max(1, all.length)] ?? {};
  return { userId, name };
}
answer(REPORTS, ({ type }, player) => {
  const { id } = guildState(player);
  // Type 3 shows the player's own captures, type 1 everything, and any other type what his guild
  // has won or lost.
  const shown = reports(player).filter(({ userId, userSchoolId, opponentSchoolId }) =>
    type === 3 ? userId === player.userId : type === 1 || [userSchoolId, opponentSchoolId].includes(id),
  );
  return { synthesize: shown.map((value, i) => ({ key: String(i), value })) };
});

answer(FIGHT_LIST, ({ type }, player) => ({
  teamList: type === 1 ? members(player) : [],
  cityModelList:
    type === 2
      ? heldCities(player).map((id) => {
          const { occupyTime, warStarTime, starTroop, subTroop } = cityRecord(player, id);
          return { cityId: id, teamNum: defendersOf(player, id).length, occupyTime, warStarTime, starTroop, subTroop };
        })
      : [],
}));

answer(RANKING, ({ pageNum }, player) => {
  // The others have no stored score, so it is derived from their combat power: 300,000 gives 100.
  const { page, own: self } = ranking(player, own(player).feats, ({ power }) => Math.round(power / 3000));
  return {
    userRank: self.rank,
    userRankMsg: page(pageNum).map(({ other, score: rankData, ...row }) => {
      return { ...row, rankData, fightNum: other?.power ?? powerOfPlayer(player) };
    }),
  };
});
answer(PLAYER, ({ targetUserId }, player) => ({ rankTargetUser: cardOf(player, targetUserId) }));

book('cityWar', (player) => {
  const { claimedFeats, earned, claimedCities, soul } = own(player);
  // Copies before sorting, because sort works in place and would reorder the list it is given.
  const sorted = (ids: readonly number[]) => [...ids].sort((a, b) => a - b);
  return [
    sorted(heldCities(player)),
    claimedFeats,
    earned.length,
    claimedCities,
    garrison(player).city,
    soul,
    cityWarToday(player).free,
  ];
});
