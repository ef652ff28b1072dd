/** The other players, as chat and friend lists tell of them. */
import type { ChitchatInfo, FriendCommonInfo, UserFriendInfo } from '../../../src/schema/types.ts';
import { crowd, HOUR, type Other, otherOf, type Player, refuse } from '../../area.ts';

/**
 * A player whose name and words are full of what coloured texts take for markup. He is away, so he doesn't speak in the
 * guild's channel: its last line shows in the city, where his name would pass for a fault of the game.
 */
export const trickster: Other = { ...crowd[40]!, userId: 299_001, name: '程序员#ff0000:<br/>', awayFor: 3 * HOUR };

export const people: readonly Other[] = [...crowd, trickster];
export const personOf = (userId: number): Other =>
  (userId === trickster.userId ? trickster : otherOf(userId)) ?? refuse('没有这位玩家');
export const named = (name: string): Other => people.find((it) => it.name === name) ?? trickster;

export const serverOfOther = (player: Player, { serversOn }: Other): number => player.server + serversOn;
const lastSeen = (player: Player, { awayFor }: Other): number => awayFor && player.now - awayFor;

export const asStranger = (player: Player, other: Other): Omit<FriendCommonInfo, 'regionId'> => ({
  userId: other.userId,
  petName: other.name,
  serverId: serverOfOther(player, other),
  fightNum: other.power,
  fashion: other.fashion,
  sexId: other.sexId,
  frameId: other.headFrame,
  lastActiveTime: lastSeen(player, other),
  addTime: player.now,
});

export const asFriend = (player: Player, other: Other): Omit<UserFriendInfo, 'friendRegionId'> => ({
  friendUserId: other.userId,
  friendName: other.name,
  friendServerId: serverOfOther(player, other),
  friendFashion: other.fashion,
  friendSexId: other.sexId,
  frameId: other.headFrame,
  friendVip: other.vip,
  friendFightNum: other.power,
  friendLv: other.level,
  friendLastActiveTime: lastSeen(player, other),
});

export const saying = (player: Player, other: Other, text: string, isShare = 0): ChitchatInfo => ({
  userId: other.userId,
  name: other.name,
  serverId: serverOfOther(player, other),
  vip: other.vip,
  fashion: other.fashion,
  sex: other.sexId,
  frameId: other.headFrame,
  text,
  isShare,
  newWord: 0,
  targetUserId: 0,
  time: String(player.now),
  isXJMZZhuZhen: 0,
});

/** A conversation around a player: `speak` is called every `pause` ms until he has left. Each login begins it anew. */
export function conversation(pause: number, speak: (player: Player, turn: number) => void): (player: Player) => void {
  const timers = new WeakMap<Player, NodeJS.Timeout>();
  return (player) => {
    clearInterval(timers.get(player));
    let turn = 0;
    const timer = setInterval(() => {
      if (player.connections.size > 0) speak(player, turn++);
      else clearInterval(timer);
    }, pause);
    timers.set(player, timer.unref());
  };
}
