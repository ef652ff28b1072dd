import type { FriendBlackInfo, UserFriendInfo } from '../../../schema/types.ts';

export type FriendInfoModel = UserFriendInfo & { friend_user_id: number; friend_server_id: number };
/** What every list knows of a player, friend or not. */
export type ListedPlayer = Omit<FriendBlackInfo, 'addTime'>;

export const asPlayer = (friend: UserFriendInfo): ListedPlayer => ({
  userId: friend.friendUserId,
  petName: friend.friendName,
  serverId: friend.friendServerId,
  fashion: friend.friendFashion,
  sexId: friend.friendSexId,
  frameId: friend.frameId,
  fightNum: friend.friendFightNum,
  lastActiveTime: friend.friendLastActiveTime,
});

export const friendRow = (record: UserFriendInfo): FriendInfoModel => ({
  ...record,
  friend_user_id: record.friendUserId,
  friend_server_id: record.friendServerId,
});

const powerSort = (a: UserFriendInfo, b: UserFriendInfo): number => b.friendFightNum - a.friendFightNum;
const timeSort = (a: UserFriendInfo, b: UserFriendInfo): number => b.friendLastActiveTime - a.friendLastActiveTime;

/** Friends who are online, the strongest first; then the others, beginning with the one who left last. */
export const inDisplayOrder = (friends: readonly FriendInfoModel[]): FriendInfoModel[] => [
  ...friends.filter((it) => it.friendLastActiveTime === 0).sort(powerSort),
  ...friends.filter((it) => it.friendLastActiveTime !== 0).sort(timeSort),
];
