/** The members of the guild by their combat power. */
import { answer, type Player, rowsOf } from '../../area.ts';
import { faceOf } from '../common/faces.ts';
import { realm } from '../lead/realm.ts';
import { guildState, memberList } from './guilds.ts';

/**
 * Sorts the guild's members by `fightNum`, strongest first, joins each with his face data and
 * picks out the asking player's own place. Without a guild the list is empty, and own place and
 * power are 0.
 */
const GUILD_RANK = 31727;

/**
 * The realm of others is estimated from their level: level 30 gives 1 + 3 = 4, capped at the
 * number of realm rows.
 */
const realmOf = (player: Player, userId: number, level: number): number =>
  userId === player.userId
    ? realm(player).lv
    : Math.min(1 + Math.floor(level / 9), rowsOf('leadingRealmConfig').length);

answer(GUILD_RANK, (_, player) => {
  const members = guildState(player).id ? memberList(player).sort((a, b) => b.fightNum - a.fightNum) : [];
  const userRankMsg = members.map(({ userId, fightNum: rankData, duty }, i) => {
    const { level, power: _power, server: serverId, ...face } = faceOf(player, userId);
    return { ...face, rank: i + 1, rankData, serverId, duty, realm: realmOf(player, userId, level), mountSkinId: 0 };
  });
  const own = userRankMsg.find(({ userId }) => userId === player.userId);
  return { userRank: own?.rank ?? 0, rankData: own?.rankData ?? 0, userRankMsg };
});
