/** The answer to a look at a player. It isn't beside `cardOf`, because it needs the arena, which imports that. */
import { answer, type Player } from '../../area.ts';
import { powerOfPlayer } from '../arena/arena.ts';
import { divisionOf } from '../arena/league.ts';
import { talismans } from '../growth/talismans.ts';
import { mainTalismans } from '../lead/actor.ts';
import { wardrobe } from '../lead/looks.ts';
import { cardOf } from './friends.ts';

const FRIEND_GET_TARGET_MSG = 21202;

function ownCard(player: Player) {
  const card = cardOf(player, player.userId);
  return {
    ...card,
    user: { ...card.user, fightNum: powerOfPlayer(player), rankingDw: divisionOf(player) },
    title: wardrobe(player).wornTitle,
    saveTalisman: mainTalismans(player).set,
    talisman: talismans(player).owned,
  };
}

answer(FRIEND_GET_TARGET_MSG, ({ targetUserId }, player) => ({
  msg: targetUserId === player.userId ? ownCard(player) : cardOf(player, targetUserId),
}));
