/** Anybody in a contest, the player himself too, and the teams of three in which others compete. */
import type { TeamArenaMemberInfo } from '../../../src/schema/types.ts';
import { entrants, type Other, type Player } from '../../area.ts';
import { powerOfPlayer } from '../arena/arena.ts';
import { looksOf } from '../arena/gear.ts';
import { find, stable } from '../collection/stable.ts';
import { wardrobe } from '../lead/looks.ts';
import { role } from '../player/role.ts';
import { personOf, serverOfOther } from '../social/people.ts';

/** What records of contests tell of a player, each under names of its own. */
export function faceOf(player: Player, userId: number) {
  if (userId === player.userId) {
    const { petName: name, sexId, dressFashion: fashion, dressHeadFrame: frameId, userLv: level } = role(player);
    const mountId = stable(player).ridden;
    const looks = { mountId, mountStage: find(player, mountId)?.mountHxStage ?? 0, title: wardrobe(player).wornTitle };
    return {
      userId,
      name,
      sexId,
      fashion,
      frameId,
      level,
      power: powerOfPlayer(player),
      server: player.server,
      ...looks,
    };
  }
  const other = personOf(userId);
  const { name, sexId, fashion, headFrame: frameId, level, power } = other;
  return {
    userId,
    name,
    sexId,
    fashion,
    frameId,
    level,
    power,
    server: serverOfOther(player, other),
    ...looksOf(other),
  };
}

export interface Trio {
  id: string;
  name: string;
  /** The first is the captain. */
  members: readonly Other[];
}

const [FIRST, LAST] = ['凌云 踏雪 听涛 醉月 问剑 逐风 揽星 惊鸿', '三侠 同盟 小队 旧友'].map((it) => it.split(' '));

/** The veteran's team-mates. They are strong, so that he comes far in the contests of teams. */
export const mates = entrants.slice(10, 12);
const others = entrants.filter((it) => !mates.includes(it));

/** 32 teams, the strongest first. */
export const trios: readonly Trio[] = Array.from({ length: 32 }, (_, i) => ({
  id: `trio${i + 1}`,
  name: `${FIRST![i % 8]}${LAST![Math.floor(i / 8)]}`,
  members: others.slice(3 * i, 3 * i + 3),
}));
export const trioOf = (id: string): Trio | undefined => trios.find((it) => it.id === id);

/** The members of any team, the captain first. */
export const teamMembers = (player: Player, userIds: readonly number[]): TeamArenaMemberInfo[] =>
  userIds.map((userId, i) => {
    const { sexId: sex, power: fightNum, server: serverId, level: _, ...face } = faceOf(player, userId);
    return { ...face, sex, fightNum, serverId, duty: i === 0 ? 1 : 0, number: i + 1, buyNum: 0, mountSkinId: 0 };
  });
