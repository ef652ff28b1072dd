/*
 * Fetches the guild's ranking and keeps the last reply for readers. `getMsg` returns before the
 * rows are there, so whoever calls it has to wait for `GUILD_RANK` and then read `userRankMsg`.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import type { AssociationMemberRankInfo, Replies } from '../../../schema/types.ts';

const GUILD_RANK = 31727;

/** The members of the guild by their combat power. */
export class GuildRankService {
  userRankMsg: readonly AssociationMemberRankInfo[] = [];

  getMsg(): void {
    SocketControl.fetch(GUILD_RANK, this.getMsgCall, this);
  }
  getMsgCall({ userRankMsg }: Replies[typeof GUILD_RANK]): void {
    // Stored before the event is sent, because the event carries no rows and its listeners read
    // this field.
    this.userRankMsg = userRankMsg;
    Message.send(MsgCMD.GUILD_RANK);
  }
}
register('GuildRankService', GuildRankService);
