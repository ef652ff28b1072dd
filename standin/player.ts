/** The player's own record. */
import { LOGIN } from '../src/core/frame.ts';
import { currenciesOf } from './bag.ts';
import { answer } from './server/areas.ts';
import { part } from './server/players.ts';
import { serverOf } from './servers.ts';

export const role = part('role', () => ({
  petName: '云游仙友',
  sexId: 1,
  userLv: 1,
  dressHeadFrame: 1,
  dressBubble: 1,
  renameNum: 0,
  userAddTime: Date.now(),
  /** When the player last came in, in ms; 0: never. */
  lastLogin: 0,
}));

answer(LOGIN, (_request, player) => {
  const { lastLogin, ...userModel } = role(player);
  role(player).lastLogin = Date.now();
  return {
    userId: 100_000 + player.server,
    isNew: lastLogin === 0 ? 1 : 0,
    server_open_time: serverOf(player.server)?.open_time ?? 0,
    userModel: { ...userModel, serverId: player.server },
    currency: currenciesOf(player),
  };
});
