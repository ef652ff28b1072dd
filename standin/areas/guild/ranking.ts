/** The members of the guild by their combat power. */
import { answer } from '../../area.ts';
import { looksOf } from '../arena/gear.ts';
import { personOf } from '../social/people.ts';
import { guildState, memberList } from './guilds.ts';

answer(31727, (_, player) => {
  const members = guildState(player).id ? memberList(player).sort((a, b) => b.fightNum - a.fightNum) : [];
  const userRankMsg = members.map(({ userId, name, sex: sexId, fightNum: rankData, fashion, duty, frameId }, i) => {
    const { mountId = 0, mountStage = 0 } = userId === player.userId ? {} : looksOf(personOf(userId));
    const looks = { fashion, mountId, mountStage, title: 0, frameId, mountSkinId: 0 };
    return {
      userId,
      name,
      rank: i + 1,
      sexId,
      rankData,
      serverId: player.server,
      duty,
      realm: 1 + ((userId + i) % 5),
      ...looks,
    };
  });
  const own = userRankMsg.find(({ userId }) => userId === player.userId);
  return { userRank: own?.rank ?? 0, rankData: own?.rankData ?? 0, userRankMsg };
});
