import { MsgCMD } from '../../../core/events.ts';
import { Freshness } from '../../../core/Freshness.ts';
import { Message } from '../../../core/Message.ts';
import { register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import type { BackAssociationInfo, IdNumLongInfo, Replies } from '../../../schema/types.ts';
import { guildLevel } from './levels.ts';

const GUILD_LIST = 31702;

/** The guilds of the server, for players without one. */
export class GuildListService {
  associationList: readonly BackAssociationInfo[] = [];
  /** How many members each guild has, by its id. */
  schoolCountMap: readonly IdNumLongInfo[] = [];
  /** How many applications the player can still make today. */
  checkNum = 0;
  readonly told = new Freshness();
  readonly applied = new Set<number>();

  constructor() {
    TimeUtil.pushZeroPointFunction(this.forgetApplications, this);
  }
  /** Called on a new day, and when the player has got a guild. */
  forgetApplications(): void {
    this.applied.clear();
  }

  getMsg(): void {
    SocketControl.fetch(GUILD_LIST, this.getMsgCall, this);
  }
  getMsgCall({ associationList, schoolCountMap, checkNum }: Replies[typeof GUILD_LIST]): void {
    this.told.renew();
    Object.assign(this, { associationList, schoolCountMap, checkNum });
    Message.send(MsgCMD.GUILD_LIST);
  }
  hasApplied(id: number, checkNum: number): void {
    this.applied.add(id);
    this.checkNum = checkNum;
    Message.send(MsgCMD.GUILD_LIST);
  }

  countOf(id: number): number {
    return this.schoolCountMap.find((it) => it.id === id)?.num ?? 0;
  }
  isFull({ id, lv }: BackAssociationInfo): boolean {
    return this.countOf(id) >= guildLevel(lv).maxpeople;
  }
}
register('GuildListService', GuildListService);
