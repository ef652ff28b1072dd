import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type {
  AssociationWarLogInfo,
  AssociationWarWinLogInfo,
  RankAssociationWarInfo,
  RankAssociationWarUserInfo,
  Replies,
  Requests,
} from '../../../schema/types.ts';
import { RankPages } from '../../common/RankPages.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    BATTLE_GET_RECORD: { type: number; log: readonly AssociationWarLogInfo[] };
    BATTLE_FIGHT_RECORD: readonly AssociationWarWinLogInfo[];
  }
}

const GET_RANK_MSG = 21607;
const GET_LOG = 21608;
const GET_MATCHES = 21609;

/** The rankings: the members of the player's and the enemy's guild by their feats, and the guilds by their points. */
export const ranked = { ownMembers: 0, enemyMembers: 1, guilds: 2 } as const;
type Members = typeof ranked.ownMembers | typeof ranked.enemyMembers;
/** Which attacks a log lists. */
export const logKind = { own: 0, all: 1 } as const;

interface Standing {
  rank: number;
  /** The player's feats. */
  rankNum: number;
  star: number;
}
const NO_STANDING: Standing = { rank: -1, rankNum: 0, star: 0 };

const noMembers = (): Record<Members, RankPages<RankAssociationWarUserInfo>> => ({
  [ranked.ownMembers]: new RankPages(),
  [ranked.enemyMembers]: new RankPages(),
});

const battle = () => getInstance('GuildBattleService');
const ownGuildId = (): number => getInstance('UserDataModel').association;

/** The rankings of the guild battle, as far as they have been read, and its logs. */
export class GuildBattleRecords {
  /** The rankings whose first page is there. */
  readonly #read = new Set<number>();
  #members = noMembers();
  #guilds = new RankPages<RankAssociationWarInfo>();
  #standing = NO_STANDING;
  #guildRank = 0;

  /** Forgets all rankings when a pop-up opens that shows them, because they may have changed. */
  initPageNum(): void {
    this.#read.clear();
    this.#members = noMembers();
    this.#guilds = new RankPages();
    this.#standing = NO_STANDING;
    this.#guildRank = 0;
  }
  /** Whether a ranking's first page is there. */
  isRead(type: number): boolean {
    return this.#read.has(type);
  }

  /** Asks for a page of the members' feats. A guild with a bye has no battle, and so no feats. */
  getFeatsMsg(type: Members, pageNum: number): void {
    if (battle().getMyAssIsNull()) {
      this.#read.add(type);
      Message.send(MsgCMD.BATTLE_FEATS_GETMSG);
    } else SocketControl.sendChoice(GET_RANK_MSG, { type, pageNum }, this.featsMsgCall, this);
  }
  featsMsgCall(reply: Replies[typeof GET_RANK_MSG], { type, pageNum }: Requests[typeof GET_RANK_MSG]): void {
    const side = type === ranked.ownMembers ? type : ranked.enemyMembers;
    this.#read.add(type);
    this.#members[side] = this.#members[side].with(pageNum, reply.rank);
    this.#standing = { rank: reply.myRank, rankNum: reply.featsNum, star: reply.star };
    Message.send(MsgCMD.BATTLE_FEATS_GETMSG);
  }
  membersOf(type: Members): RankPages<RankAssociationWarUserInfo> {
    return this.#members[type];
  }
  /** The player's own place in his guild. */
  get standing(): Readonly<Standing> {
    return this.#standing;
  }

  getRankMsg(pageNum: number): void {
    SocketControl.send(GET_RANK_MSG, { type: ranked.guilds, pageNum }, this.rankMsgCall, this);
  }
  rankMsgCall(reply: Replies[typeof GET_RANK_MSG], { pageNum }: Requests[typeof GET_RANK_MSG]): void {
    this.#guilds = this.#guilds.with(pageNum, reply.assRank);
    this.#guildRank = reply.myRank;
    Message.send(MsgCMD.BATTLE_RANK_GETMSG);
  }
  getBattleRank(): RankPages<RankAssociationWarInfo> {
    return this.#guilds;
  }
  /** The player's own guild, as the ranking of guilds shows it. */
  getMyAssMsg(): Omit<RankAssociationWarInfo, 'grading'> {
    const [guild, hall] = [battle().getGuildInfo(ownGuildId()), getInstance('GuildHallService')];
    return {
      rank: this.#guildRank,
      name: guild?.name ?? hall.name,
      serverId: guild?.service ?? getInstance('UserDataModel').serverId,
      fightNum: guild?.fightNum ?? hall.associationFightNum,
      rankNum: battle().getGuildIntegral(ownGuildId()),
    };
  }

  getRecordMsg(type: number): void {
    SocketControl.sendChoice(
      GET_LOG,
      { type },
      ({ log }) => Message.send(MsgCMD.BATTLE_GET_RECORD, { type, log }),
      this,
    );
  }
  getFightRecord(): void {
    SocketControl.send(GET_MATCHES, {}, ({ log }) => Message.send(MsgCMD.BATTLE_FIGHT_RECORD, log), this);
  }
}
register('GuildBattleRecords', GuildBattleRecords);

/** The name of the grade that so many points make. */
export const gradeName = (integral: number): string => battle().getLvConfig(integral)?.name ?? T.GUILDBATTLE_NO_GRADE;
