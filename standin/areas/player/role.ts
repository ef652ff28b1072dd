/** The player's own record, and the login that brings it. */
import { LOGIN } from '../../../src/core/frame.ts';
import { answer, book, itemKind, itemType, type Player, part } from '../../area.ts';
import { loginShares } from '../../server/areas.ts';
import { experienceFor, levelAt } from './levels.ts';

/** The veteran's level is above the one at which the last feature opens. */
const VETERAN = { userLv: 80, userExp: (experienceFor(80) + experienceFor(81)) / 2, vipLv: 5 };
const BEGINNER = { userLv: 1, userExp: 0, vipLv: 0 };

export const role = part('role', (player) => ({
  petName: '云游仙友',
  sexId: 1,
  ...(player.isVeteran ? VETERAN : BEGINNER),
  dressFashion: 1,
  dressHeadFrame: 1,
  dressBubble: 1,
  renameNum: 0,
  userAddTime: player.isVeteran ? player.serverOpenTime : player.now,
  /** When the player last logged in, in ms; 0: never. */
  lastLogin: 0,
}));

type LevelListener = (player: Player, level: number) => void;
const levelListeners: LevelListener[] = [];

/** `listener` is called for each level that a player reaches by experience. */
export function onLevelUp(listener: LevelListener): void {
  levelListeners.push(listener);
}

itemKind(itemType.exp, {
  ids: [1],
  count: (player) => role(player).userExp,
  add(player, _id, num) {
    const known = role(player);
    known.userExp += num;
    while (known.userLv < levelAt(known.userExp)) {
      known.userLv++;
      for (const listener of levelListeners) listener(player, known.userLv);
    }
  },
});

book('role', (player) => {
  const { petName, sexId, userLv } = role(player);
  return { petName, sexId, userLv };
});

answer(LOGIN, (_request, player) => {
  const shares = loginShares(player);
  const { lastLogin, ...userModel } = role(player);
  role(player).lastLogin = player.now;
  return {
    ...shares,
    userId: player.userId,
    isNew: lastLogin === 0 && userModel.userLv === 1 ? 1 : 0,
    server_open_time: player.serverOpenTime,
    userModel: { ...userModel, serverId: player.server, ...shares.userModel },
  };
});
