/** The answer to a look at a player. It isn't beside `cardOf`, because it needs the arena, which imports that. */
import { answer } from '../../area.ts';
import { powerOfPlayer } from '../arena/arena.ts';
import { cardOf } from './friends.ts';

const FRIEND_GET_TARGET_MSG = 21202;

answer(FRIEND_GET_TARGET_MSG, ({ targetUserId }, player) => {
  const card = cardOf(player, targetUserId);
  const isOwn = targetUserId === player.userId;
  return { msg: isOwn ? { ...card, user: { ...card.user, fightNum: powerOfPlayer(player) } } : card };
});
