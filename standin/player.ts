/** The player's own record. */
import { LOGIN } from '../src/core/frame.ts';
import { currenciesOf } from './bag.ts';
import { answer } from './server/areas.ts';
import { part } from './server/players.ts';
import { serverOf } from './servers.ts';
import { experienceFor } from './tables/levels.ts';

const DAY = 24 * 60 * 60 * 1000;
/** On older servers the player has been about for as long as they exist: level 1 on the first day, 60 after 25. */
function levelOn(server: number): number {
  const days = (Date.now() - (serverOf(server)?.open_time ?? Date.now())) / DAY;
  return 1 + Math.floor(68 * (1 - Math.exp(-Math.floor(days) / 12)));
}
/** Halfway to the next level, but for beginners. */
function experienceOn(server: number): number {
  const level = levelOn(server);
  return level === 1 ? 0 : Math.round((experienceFor(level) + experienceFor(level + 1)) / 2);
}

export const role = part('role', ({ server }) => ({
  petName: '云游仙友',
  sexId: 1,
  userLv: levelOn(server),
  userExp: experienceOn(server),
  vipLv: Math.floor(levelOn(server) / 11),
  dressFashion: 1,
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
    isNew: lastLogin === 0 && userModel.userLv === 1 ? 1 : 0,
    server_open_time: serverOf(player.server)?.open_time ?? 0,
    userModel: { ...userModel, serverId: player.server },
    currency: currenciesOf(player),
  };
});
