import type { MapStringInfo } from '../../../schema/types.ts';

/** Somebody whom the player has invited to the game. */
export interface InvitationFriendInfo {
  /** His account. */
  uniqueId: string;
  userId: number;
  userLv: number;
  name: string;
  sexId: number;
  serverId: number;
}

/** Reads "user:level:name:sex:server"; an entry with fewer pieces is left out. A name may hold colons itself. */
export function readFriend({ key, value }: MapStringInfo): InvitationFriendInfo[] {
  const [userId, userLv, ...rest] = value.split(':');
  if (rest.length < 3) return [];
  const [sexId = 0, serverId = 0] = rest.splice(-2).map(Number);
  return [{ uniqueId: key, userId: Number(userId), userLv: Number(userLv), name: rest.join(':'), sexId, serverId }];
}
