/*
 * Sends the two requests that bring a player into a guild, joining and founding, and handles their
 * replies. Both are first checked against what the client already knows, so a hopeless attempt
 * ends in a tip and not in a request. The reply to joining updates `GuildListService`, while the
 * reply to founding takes off the price and hands the new guild to `GuildHallService`.
 */
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { textSetting } from '../../../core/settings.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { BackAssociationInfo, Replies, Requests } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { getNameLength } from '../../../ui/tools/typedText.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { checkCost } from '../../common/cost.ts';
import { checkWords } from './checkWords.ts';

const GUILD_JOIN = 31703;
const GUILD_FOUND = 31705;

/** Ours: the setting. */
export const foundingCost = (): string => textSetting('association_found_cost');

/** How a player comes to a guild: he applies to one, or founds his own. */
export class GuildService {
  /**
   * The checks form one chain, so the player sees only the first reason that applies. Power equal
   * to the required number is enough: 500 passes for a guild that asks for 500, and 499 doesn't.
   */
  applyJoin(guild: BackAssociationInfo): void {
    const list = getInstance('GuildListService');
    if (list.applied.has(guild.id)) TipsControl.show(T.GUILD_APPLIED_ALREADY);
    else if (list.checkNum <= 0) TipsControl.show(T.GUILD_NO_MORE_APPLICATIONS);
    else if (getInstance('PowerUtil').getPlayerPower() < guild.fightNum) TipsControl.show(T.GUILD_TOO_WEAK);
    else SocketControl.send(GUILD_JOIN, { id: guild.id }, this.joinCall, this);
  }
  /** The application has arrived. If nobody has to approve it, a push tells of the player's new guild. */
  joinCall({ checkNum }: Replies[typeof GUILD_JOIN], { id }: Requests[typeof GUILD_JOIN]): void {
    // The id comes from the request that belongs to this reply. If the list has been replaced
    // since and the guild is gone from it, the tip is left out, but the application still counts.
    const list = getInstance('GuildListService');
    if (list.associationList.find((it) => it.id === id)?.audit) TipsControl.show(T.GUILD_APPLICATION_SENT);
    list.hasApplied(id, checkNum);
  }

  found(name: string, identification: string, colour: number): void {
    // Knows only the guilds of the last fetched list, and only an exact match counts as taken.
    const isTaken = getInstance('GuildListService').associationList.some((it) => it.name === name);
    if (!identification) TipsControl.show(T.GUILD_NEEDS_MARK);
    else if (isTaken) TipsControl.show(T.GUILDHALL0);
    else if (getNameLength(name, true) && checkCost(foundingCost())) {
      // The request goes out from the callback, so nothing is sent before the words have been
      // checked.
      checkWords([name, identification], () =>
        SocketControl.send(GUILD_FOUND, { name, identification, colour }, this.foundCall, this),
      );
    }
  }
  foundCall({ cost, association, factionBoss }: Replies[typeof GUILD_FOUND]): void {
    // The amount comes from the reply, not from the setting that was checked before sending.
    MaterilDataManager.sub(cost, USEIngotMsg.GUILD_COST);
    if (!association) return;
    // The founder is the only member at first, so the guild's power is his own and its count is 1.
    const associationFightNum = getInstance('PowerUtil').getPlayerPower();
    getInstance('GuildHallService').guildCame({ association, factionBoss, associationFightNum, schoolMemberNum: 1 });
  }
}
register('GuildService', GuildService);
