import type { FriendBlackInfo, FriendCommonInfo, UserFriendInfo } from '../../../schema/types.ts';

/** A friend. */
export type FriendInfoModel = UserFriendInfo & { friend_user_id: number; friend_server_id: number };
/** Somebody who applies, is blocked, recommended or found. */
export type Stranger = FriendCommonInfo | FriendBlackInfo;

export const friendRow = (record: UserFriendInfo): FriendInfoModel => ({
  ...record,
  friend_user_id: record.friendUserId,
  friend_server_id: record.friendServerId,
});

const powerSort = (a: UserFriendInfo, b: UserFriendInfo): number => b.friendFightNum - a.friendFightNum;
const timeSort = (a: UserFriendInfo, b: UserFriendInfo): number => b.friendLastActiveTime - a.friendLastActiveTime;

/** Those online first, the strongest on top; then the others, who left last on top. */
export const inDisplayOrder = (friends: readonly FriendInfoModel[]): FriendInfoModel[] => [
  ...friends.filter((it) => it.friendLastActiveTime === 0).sort(powerSort),
  ...friends.filter((it) => it.friendLastActiveTime !== 0).sort(timeSort),
];
