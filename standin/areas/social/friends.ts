/*
 * Answers the requests about friends, applications, the black list and the daily love points, and
 * builds the card that shows a player in full. Lasting lists of user ids are kept in `friends`,
 * and the gifts of the day in `love`. People are looked up by id when a reply is built, so the
 * lists hold no copies of their data. The gift requests first ask `mayGiveTo` or `mayTakeFrom`,
 * which join the friend list with the day's gifts, and then record the ids and grant the points.
 */
import {
  answer,
  atLogin,
  book,
  crowd,
  daily,
  grant,
  type Player,
  part,
  type Rows,
  refuse,
  setting,
  times,
} from '../../area.ts';
import { divisionOfOther, gearOf } from '../arena/gear.ts';
import { piecesOf } from '../equip/pieces.ts';
import { guildOf } from '../guild/guilds.ts';
import { attributesOf, formationOf } from '../hero/others.ts';
import { heroOf } from '../hero/roster.ts';
import { mainLineup } from '../lineup/lineups.ts';
import { role } from '../player/role.ts';
import { did, TaskDataMsg } from '../task/deeds.ts';
import { asFriend, asStranger, people, personOf, serverOfOther, trickster } from './people.ts';

const FRIEND_FLUSH_USER = 21201;
const FRIEND_ADD_BLACK = 21203;
const FRIEND_DEL_FRIEND = 21204;
const FRIEND_AGREE_FRIEND_APPLY = 21205;
const FRIEND_REFUSE_FRIEND_APPLY = 21206;
const FRIEND_ONE_KEY_APPLY = 21207;
const FRIEND_GET_FRIEND_MSG = 21209;
const FRIEND_GET_BLACK_MSG = 21210;
const FRIEND_FRIEND_GET_LOVE = 21212;
const FRIEND_FRIEND_GIVE_LOVE = 21213;
const FRIEND_FRIEND_GIVE_AND_GET_LOVE = 21214;
const FRIEND_FRIEND_FIND_BY_NAME = 21215;

/**
 * Granted to the player for a gift he gives as well as for one he takes. `friend_props` below
 * names the same item without the amount.
 */
export const LOVE = '6:1:2';
const RECOMMENDED = 5;

const tips = {
  121: '没有可以赠送或领取的友情点',
  122: '暂时没有好友申请',
  124: '已加入黑名单',
  127: '黑名单已满',
  128: '好友数量已达上限',
  129: '已删除好友',
  130: '已移出黑名单',
  131: '请输入玩家名称或ID',
  132: '没有可以申请的玩家',
  150: '好友申请已发送',
  151: '不能添加自己为好友',
  198: '今日赠送次数已达上限',
  199: '今日收取次数已达上限',
};
/**
 * Sent to the client as text and read back through `setting`, hence the `Number` around each
 * limit.
 */
const settings = { friend_list_max: 30, blacklist_list_max: 20, friend_give_num: 30, friend_get_num: 20 };

export const rows: Rows = {
  tipsConfig: Object.entries(tips).map(([id, text]) => ({ id: Number(id), text })),
  gameConfig: Object.entries({ ...settings, friend_props: '6:1' }).map(([name, value]) => ({
    name,
    value: `${value}`,
  })),
};

/**
 * The places are indexes in `crowd`, which must be long enough for the highest one used; a missing
 * place throws.
 */
const idsAt = (...places: number[]): number[] => places.map((place) => crowd[place]!.userId);
/**
 * '12#34' gives [12, 34]. An empty text gives [0], not an empty list.
 */
const idsIn = (text: string): number[] => text.split('#').map(Number);
/**
 * Gives a new array and leaves both arguments as they are.
 */
const without = (ids: readonly number[], gone: readonly number[]): number[] => ids.filter((id) => !gone.includes(id));

/** Friends, applications to the player and by him, and his black list: all user ids. */
export const friends = part('friends', ({ isVeteran }) => ({
  friend: isVeteran ? idsAt(0, 1, 3, 4, 7, 9, 12, 15) : [],
  beApply: isVeteran ? [...idsAt(2, 10, 21), trickster.userId] : idsAt(55, 58),
  apply: [] as number[],
  black: isVeteran ? idsAt(53) : [],
}));
/** Two of three friends have given love points each day. */
const love = daily('love', (player) => ({
  offered: friends(player).friend.filter((id) => id % 3 !== 0),
  given: [] as number[],
  taken: [] as number[],
}));

export const isBlocked = (player: Player, userId: number): boolean => friends(player).black.includes(userId);
/**
 * False from the 30th friend on, with the limit set above.
 */
const hasRoom = (player: Player): boolean => friends(player).friend.length < Number(setting('friend_list_max'));
const strangers = (player: Player, ids: readonly number[]) => ids.map((id) => asStranger(player, personOf(id)));
const friendList = (player: Player) => friends(player).friend.map((id) => asFriend(player, personOf(id)));

book('friends', (player) => {
  // `friend` is sorted into a copy, so the stored order stays.
  const { friend, beApply, black } = friends(player);
  return { friend: friend.toSorted(), beApply, black };
});

// The three sets at the end tell the client who has offered points today, who has been given some,
// and whose have been taken.
atLogin(200300, (player) => {
  const { apply, beApply, black } = friends(player);
  const { offered, given, taken } = love(player);
  return {
    apply,
    beApply: strangers(player, beApply),
    black: strangers(player, black),
    friend: friendList(player),
    friendBeGiveLoveSet: offered,
    friendGiveLoveSet: given,
    friendGetLoveSet: taken,
  };
});
answer(FRIEND_GET_FRIEND_MSG, (_request, player) => ({ friendList: friendList(player) }));
answer(FRIEND_GET_BLACK_MSG, (_request, player) => ({ blackList: strangers(player, friends(player).black) }));

answer(FRIEND_FLUSH_USER, (_request, player) => {
  // People on any of the four lists are left out, so the blocked and those already asked aren't
  // recommended.
  const known = Object.values(friends(player)).flat();
  const unknown = crowd.map(({ userId }) => userId).filter((id) => !known.includes(id));
  // The start is drawn so that five in a row still fit. With fewer than five unknown people it is
  // 0, and the list is shorter.
  const first = player.random.between(0, Math.max(0, unknown.length - RECOMMENDED));
  return { list: strangers(player, unknown.slice(first, first + RECOMMENDED)) };
});
answer(FRIEND_FRIEND_FIND_BY_NAME, ({ name }, player) => {
  // The text must match a whole name or a whole id; parts of a name find nobody.
  const found = people.find((it) => it.name === name || String(it.userId) === name);
  return { msg: asStranger(player, found ?? refuse('没有找到这位玩家')) };
});

/**
 * Takes the id out before adding it, so nobody is listed twice, and drops his application. It
 * doesn't look for room: callers must test `hasRoom` first.
 */
function befriend(player: Player, id: number): void {
  const state = friends(player);
  state.friend = [...without(state.friend, [id]), id];
  state.beApply = without(state.beApply, [id]);
}

// Players who are online accept at once, and give love points.
answer(FRIEND_ONE_KEY_APPLY, ({ targetUserId }, player) => {
  for (const other of idsIn(targetUserId).map(personOf)) {
    const { userId } = other;
    if (isBlocked(player, userId)) continue;
    // Someone who is away, or for whom there is no room, stays an open application. Room is tested
    // anew for each person, since each new friend takes a place.
    if (other.awayFor || !hasRoom(player)) {
      friends(player).apply.push(userId);
      continue;
    }
    befriend(player, userId);
    // Without this the new friend's points couldn't be taken today, because `offered` was filled
    // from the friends of an earlier moment.
    love(player).offered.push(userId);
    player.pushAfter(200301, { model: asFriend(player, other) });
    player.pushAfter(200305, { userId });
  }
  // Counts the people asked, including those blocked or still waiting.
  did(player, TaskDataMsg.ADD_FRIEND, idsIn(targetUserId).length);
  return {};
});
answer(FRIEND_AGREE_FRIEND_APPLY, ({ targetUserId }, player) => {
  const failUserId: number[] = [];
  for (const id of idsIn(targetUserId)) {
    // An id needs room and a real application. With 29 friends and two valid ids, the first is
    // accepted and the second is reported as failed. Failed ids keep their applications, and the
    // trickster's fails each time.
    if (hasRoom(player) && friends(player).beApply.includes(id) && id !== trickster.userId) befriend(player, id);
    else failUserId.push(id);
  }
  return { failUserId };
});
answer(FRIEND_REFUSE_FRIEND_APPLY, ({ targetUserId }, player) => {
  friends(player).beApply = without(friends(player).beApply, idsIn(targetUserId));
  return {};
});
answer(FRIEND_DEL_FRIEND, ({ targetUserId }, player) => {
  // The day's gifts aren't touched, but the gift checks start from the friend list, so a former
  // friend drops out of them.
  friends(player).friend = without(friends(player).friend, [targetUserId]);
  return {};
});
answer(FRIEND_ADD_BLACK, ({ targetUserId, type }, player) => {
  const state = friends(player);
  // Kept as a list of one, so that it fits both `without` and the spread below.
  const id = [personOf(targetUserId).userId];
  state.beApply = without(state.beApply, id);
  // Type 0 blocks and any other type unblocks. The id is removed first in both cases, so blocking
  // twice leaves one entry.
  state.black = [...without(state.black, id), ...(type === 0 ? id : [])];
  if (type === 0) state.friend = without(state.friend, id);
  return {};
});

/**
 * The friends not yet given points today, or nobody once the limit is reached. The list may be
 * longer than what is left of the limit, so a caller that gives to many must cut it.
 */
function mayGiveTo(player: Player): number[] {
  const { given } = love(player);
  return given.length < Number(setting('friend_give_num')) ? without(friends(player).friend, given) : [];
}
/**
 * Leaves those who are still friends, have offered points today and haven't had them taken; nobody
 * once the limit is reached.
 */
function mayTakeFrom(player: Player): number[] {
  const { offered, taken } = love(player);
  const waiting = without(friends(player).friend, taken).filter((id) => offered.includes(id));
  return taken.length < Number(setting('friend_get_num')) ? waiting : [];
}

answer(FRIEND_FRIEND_GIVE_LOVE, ({ targetUserId }, player) => {
  // This one test covers friendship, a repeated gift and the daily limit.
  if (!mayGiveTo(player).includes(Number(targetUserId))) refuse('今日已经赠送过了');
  love(player).given.push(Number(targetUserId));
  did(player, TaskDataMsg.FRIEND_SEND, 1);
  return { award: grant(player, LOVE) };
});
answer(FRIEND_FRIEND_GET_LOVE, ({ targetUserId }, player) => {
  if (!mayTakeFrom(player).includes(Number(targetUserId))) refuse('没有可以领取的友情点');
  love(player).taken.push(Number(targetUserId));
  return { award: grant(player, LOVE) };
});
answer(FRIEND_FRIEND_GIVE_AND_GET_LOVE, (_request, player) => {
  const { given, taken } = love(player);
  // With 28 given of 30 and five friends left, two are served.
  const giving = mayGiveTo(player).slice(0, Number(setting('friend_give_num')) - given.length);
  const taking = mayTakeFrom(player).slice(0, Number(setting('friend_get_num')) - taken.length);
  // A sum of 0 is falsy and leads to the refusal, before anything is recorded.
  const count = giving.length + taking.length || refuse('没有可以赠送或领取的友情点');
  given.push(...giving);
  taken.push(...taking);
  // Only gifts given count for the task, while the award covers both: three given and two taken
  // bring five times `LOVE`.
  did(player, TaskDataMsg.FRIEND_SEND, giving.length);
  return { award: grant(player, times(LOVE, count)), addFriendGiveLoveSet: giving, addFriendGetLoveSet: taking };
});

const attributes = (heroes: readonly Parameters<typeof attributesOf>[0][]) =>
  heroes.map((hero) => {
    const { hp, atk, def, sp } = attributesOf(hero);
    return { key: String(hero.heroId), value: { hp, atk, def, sp } };
  });

function ownCard(player: Player) {
  const {
    petName,
    sexId,
    userLv: userLevel,
    vipLv: vip,
    dressHeadFrame: frameId,
    dressFashion: fashion,
  } = role(player);
  const { formationMsg } = mainLineup(player);
  // Seats are parted by '#', and the second field of each, after the first ':', is the hero id.
  const hero = formationMsg.split('#').map((seat) => heroOf(player, Number(seat.split(':')[1])));
  const inGuild = guildFields(player, player.userId);
  const user = { userId: player.userId, serverId: player.server, petName, sexId, userLevel, vip, ...inGuild };
  return { user, frameId, fashion, formationMsg, hero, equip: piecesOf(player), heroAtt: attributes(hero) };
}

const guildFields = (player: Player, userId: number) => {
  const guild = guildOf(player, userId);
  // Someone without a guild gets id 0 and an empty name.
  return { association: guild?.id ?? 0, associationName: guild?.name ?? '' };
};

/** A player in full, as `RankTargetUserInfo`. */
export function cardOf(player: Player, userId: number) {
  // The player's own card comes from his live role, lineup and pieces; the others' cards are made
  // from their entries as people.
  if (userId === player.userId) return ownCard(player);
  const other = personOf(userId);
  const { name: petName, sexId, level: userLevel, vip, power: fightNum } = other;
  const inGuild = guildFields(player, userId);
  const user = { userId, serverId: serverOfOther(player, other), petName, sexId, userLevel, vip, fightNum, ...inGuild };
  return {
    user: { ...user, rankingDw: divisionOfOther(other) },
    frameId: other.headFrame,
    fashion: other.fashion,
    formationMsg: formationOf(other),
    ...gearOf(other),
  };
}
