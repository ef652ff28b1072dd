import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { ParseData3 } from '../../../core/parse.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { numberSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { AssociationMemberInfo, BackAssociationInfo, Replies, Requests, Row } from '../../../schema/types.ts';
import { CITY } from '../../../ui/mainViews.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager, silentForAssistant } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { canPay, checkCost } from '../../common/cost.ts';
import { HeroDmblCMD } from '../../common/HeroDmblCMD.ts';
import { channel } from '../../social/chat/channels.ts';
import { affairType } from '../../task/assistant/affairs.ts';
import { targetType } from '../../task/sevenDays/targets.ts';
import { type BuildLine, buildLines } from './buildLog.ts';
import { checkWords } from './checkWords.ts';
import { duty, isManager, rankOfDuty } from './duty.ts';
import { type GuildLevel, guildLevel } from './levels.ts';
import { isOnline } from './memberRow.ts';
import { isMember } from './membership.ts';
import { type GuildSettings, PLAIN_SETTINGS } from './settings.ts';

const GUILD_MSG = 31706;
const GUILD_BUILD_MSG = 31707;
const GUILD_BUILD = 31708;
const GUILD_RECRUIT_MSG = 31709;
const GUILD_RECRUIT = 31710;
const GUILD_APPLY = 31711;
const GUILD_AGREE = 31713;
const GUILD_IGNORE = 31714;
const GUILD_MANAGE = 31715;
const GUILD_OUT = 31716;
const GUILD_SET = 31717;
const ALL_NAME_BIAOSHI = 31730;

/** The `type` of a request about a member, and of one about an applicant. */
export const manage = { appoint: 1, remove: 2 } as const;
export const answerTo = { agree: 1, refuse: 2 } as const;

export type BuildRow = Readonly<Row<'associationBuildConfig'>>;

/** What the server tells of the player's guild. Only the reply to a request has the members. */
type GuildState = Replies[1000238] & Partial<Pick<Replies[typeof GUILD_MSG], 'associationMember'>>;

/**
 * The guild's windows, which close in this order when the player is removed. `GuildBattleControl` is the last, because
 * closing it resets what the battle's other windows have noted as they closed.
 */
const WINDOWS = [
  'GuildkControl',
  'GuildHallControl',
  'GuildAffairControl',
  'GuildBattleShopControl',
  'GuildDogzControl',
  'GuildBossControl',
  'GuildBattleFightControl',
  'GuildBattleOpenControl',
  'GuildBattleControl',
] as const;
/** The boards for line-ups. They close, too, if they show one that only members of a guild need. */
const BOARDS = ['HeroDmblControl', 'AdChallengeControl'] as const;
const LINEUPS: readonly (number | undefined)[] = [
  HeroDmblCMD.QXZLATTACK,
  HeroDmblCMD.MPGFZATTACK,
  HeroDmblCMD.MPSLATTACK,
  HeroDmblCMD.MENGPAIYANWU,
];

const ownId = (): number => getInstance('UserDataModel').user_id;

/** The player's guild: its card, its members and his own post, builds, applications, recruiting and settings. */
export class GuildHallService {
  /** The guild's card; none without a guild, and until the server has told it. */
  guildmsg: BackAssociationInfo | undefined;
  /** Combat power of all members together. */
  associationFightNum = 0;
  memberNum = 0;
  /** The player's post; unset until the server has told of a guild. */
  duty: number | undefined;
  /** The members: first those who are online, then the others, each group in the order of their posts. */
  MemberArr: readonly AssociationMemberInfo[] = [];
  /** Today's builds, which bring the guild experience, and how many of them are the player's. */
  log: readonly BuildLine[] = [];
  num = 0;
  /** How many invitations the player has sent today, and whom the server proposes to invite. */
  recruitNum = 0;
  recommendList: readonly AssociationMemberInfo[] = [];
  readonly invited = new Set<number>();
  applyArr: readonly AssociationMemberInfo[] = [];
  /** Names and marks of all guilds. */
  schoolNameArr: readonly string[] = [];
  identificationArr: readonly string[] = [];

  constructor() {
    TimeUtil.pushZeroPointFunction(this.#dayBegins, this);
  }

  get name(): string {
    return this.guildmsg?.name ?? '';
  }
  get identification(): string {
    return this.guildmsg?.identification ?? '';
  }
  get lv(): number {
    return this.guildmsg?.lv ?? 0;
  }
  get exp(): number {
    return this.guildmsg?.exp ?? 0;
  }
  /** The badge's colour, from 1 to 4. */
  getColour(): number {
    return this.guildmsg?.colour || 1;
  }
  /** What the guild's level allows, and the experience that belongs to it. */
  get level(): GuildLevel {
    return guildLevel(this.lv);
  }

  // ---- joining and leaving

  /** Called with the state of the player's guild after a login, and when a guild has taken him in. */
  guildCame(state: Replies[1000238]): void {
    if (!state.association) this.#forget();
    const player = getInstance('UserDataModel');
    const isNew = state.association !== undefined && state.association.id !== player.association;
    if (state.association) player.association = state.association.id;
    this.getMsgCall(state);
    if (!isNew) return;
    getInstance('GuildListService').forgetApplications();
    getInstance('LeadRealmService').setTaskSpeed(TaskDataMsg.ADDGUILD, 1);
    this.getMsg();
    // Only for a new guild: at a login, the server tells of the guild battle by itself.
    getInstance('GuildBattleService').getMsg();
    getInstance('GuildBattleBoxes').getBoxMsg();
    TipsControl.show(fillIn(T.GUILD_JOINED, [this.name]));
  }

  getout(): void {
    SocketControl.send(GUILD_OUT, {}, this.outCall, this);
  }
  outCall(): void {
    this.#forget();
    getInstance('ViewControl').setMainView(CITY);
    getInstance('ViewControl').addPanel('GuildListControl');
  }
  /** A member was removed: the player himself, or another one. */
  handleKick({ userId }: Replies[888981]): void {
    if (userId === ownId()) this.#removed(T.GUILD_KICKED);
    else this.#showMembers(this.MemberArr.filter((it) => it.userId !== userId));
  }
  /** The player is no longer in the guild, though nobody has removed him. */
  exitGuild(): void {
    this.#removed(T.GUILD_LEFT);
  }
  #removed(words: string): void {
    if (!isMember()) return;
    this.#closeWindows();
    this.#forget();
    TipsControl.show(words);
  }
  /** Some windows lead elsewhere themselves at `KICK_SHOW_LIST`. Pop-ups close only if the window below them does. */
  #closeWindows(): void {
    const [views, panels] = [getInstance('ViewControl'), getInstance('PanelControl')];
    const shown = panels.selectControl;
    getInstance('UserDataModel').association = 0;
    Message.send(MsgCMD.KICK_SHOW_LIST);
    for (const window of WINDOWS) views.removePanel(window);
    for (const board of BOARDS) if (LINEUPS.includes(getInstance(board).view?.data?.key)) views.removePanel(board);
    if (panels.selectControl !== shown) views.removeSmallPanel();
  }
  /** Forgets the guild, so that nothing of it, such as posts and applications, shows in the next one. */
  #forget(): void {
    getInstance('UserDataModel').association = 0;
    this.guildmsg = undefined;
    this.duty = undefined;
    this.associationFightNum = 0;
    this.memberNum = 0;
    this.MemberArr = [];
    this.log = [];
    this.applyArr = [];
    // The chat of a guild is for its members only.
    getInstance('ChatService').clearScreen(channel.guild);
    getInstance('GuildBattleService').setGetMsg(false);
    Message.send(MsgCMD.GUILD_BATTLE_RED);
    Message.send(MsgCMD.GUILD_MSGALL);
  }

  #dayBegins(): void {
    this.log = [];
    this.num = 0;
    this.recruitNum = 0;
    this.invited.clear();
    Message.send(MsgCMD.GUILD_BUILDALL_MSG);
    Message.send(MsgCMD.GUILD_REC_MSG);
  }

  // ---- the guild and its members

  getMsg(): void {
    SocketControl.fetch(GUILD_MSG, this.getMsgCall, this);
  }
  getMsgCall(state: GuildState): void {
    const { association, associationFightNum, schoolMemberNum, associationMember, factionBoss } = state;
    this.memberNum = schoolMemberNum;
    this.guildmsg = association;
    if (!association) return;
    this.associationFightNum = associationFightNum;
    this.duty ??= duty.member;
    if (associationMember) this.memberCall({ associationMember });
    else Message.send(MsgCMD.GUILD_MSGALL);
    getInstance('GuildDogzService').setMsg(factionBoss);
  }
  memberCall({ associationMember }: Pick<Replies[1000301], 'associationMember'>): void {
    this.duty = associationMember.find(({ userId }) => userId === ownId())?.duty ?? this.duty;
    const byDuty = associationMember.toSorted(
      (a, b) => rankOfDuty(a.duty) - rankOfDuty(b.duty) || b.fightNum - a.fightNum,
    );
    this.MemberArr = [...byDuty.filter(isOnline), ...byDuty.filter((it) => !isOnline(it))];
    // Another manager may have taken in some of the applicants.
    const members = new Set(associationMember.map(({ userId }) => userId));
    this.applyCall({ applyList: this.applyArr.filter(({ userId }) => !members.has(userId)) });
    Message.send(MsgCMD.GUILD_MSGALL);
  }
  #showMembers(associationMember: AssociationMemberInfo[]): void {
    this.memberNum = associationMember.length;
    this.memberCall({ associationMember });
  }

  /** Gives a member another post, or removes him. */
  getmanage(type: number, targetUserId: number, post = 0): void {
    SocketControl.send(GUILD_MANAGE, { type, targetUserId, duty: post }, this.manageCall, this);
  }
  manageCall({ associationMember }: Replies[typeof GUILD_MANAGE]): void {
    this.#showMembers(associationMember);
  }

  // ---- builds

  /** The player's next build; none when he has done all of today's. */
  get nextBuild(): BuildRow | null {
    return Table.find('associationBuildConfig', 'buildNum', this.num + 1);
  }
  getBuildMsg(): void {
    SocketControl.fetch(GUILD_BUILD_MSG, this.getBuildMsgCall, this);
  }
  getBuildMsgCall({ log, num }: Replies[1000295]): void {
    this.log = buildLines(log);
    this.num = num;
    Message.send(MsgCMD.GUILD_BUILDALL_MSG);
  }
  build(): void {
    const next = this.nextBuild;
    if (!isMember(true)) return;
    if (!next) TipsControl.show(T.GUILD_NO_MORE_BUILDS);
    else if (checkCost(next.cost)) SocketControl.send(GUILD_BUILD, {}, this.buildCall, this);
  }
  buildCall({ award, cost, num }: Replies[typeof GUILD_BUILD]): void {
    this.num = num;
    MaterilDataManager.add(award, USEIngotMsg.GUILD_AWARD, silentForAssistant());
    MaterilDataManager.sub(cost, USEIngotMsg.GUILD_AWARD);
    this.getMsg();
    this.getBuildMsg();
    getInstance('TaskDataManger').isSucceed(TaskDataMsg.GANGS_MAKE, 1);
    getInstance('TargetSevenDayService').setTaskMsg(targetType.guildDonation, 1);
    Message.send(MsgCMD.MAID_TRANS_JKOK, { award, type: affairType.guildHall });
  }

  // ---- recruiting

  getRecruitMsg(): void {
    SocketControl.fetch(GUILD_RECRUIT_MSG, this.recruitMsgCall, this);
  }
  recruitMsgCall({ recruitNum, recommendList }: Replies[typeof GUILD_RECRUIT_MSG]): void {
    this.recruitNum = recruitNum;
    this.recommendList = recommendList;
    Message.send(MsgCMD.GUILD_REC_MSG);
  }
  getre(targetUserId: number): void {
    if (this.recruitNum >= numberSetting('association_recruit_num')) TipsControl.show(T.JINRIZHAOMUYIDASHANGXIAN);
    else SocketControl.send(GUILD_RECRUIT, { targetUserId }, this.recruitCall, this);
  }
  recruitCall({ recruitNum }: Replies[typeof GUILD_RECRUIT], { targetUserId }: Requests[typeof GUILD_RECRUIT]): void {
    this.recruitNum = recruitNum;
    this.invited.add(targetUserId);
    Message.send(MsgCMD.GUILD_RECRUIT);
  }

  // ---- applications

  getApplyMsg(): void {
    SocketControl.send(GUILD_APPLY, {}, this.applyCall, this);
  }
  applyCall({ applyList }: Replies[1000296]): void {
    this.applyArr = applyList;
    Message.send(MsgCMD.GUILD_APPLY);
  }
  /** `type` is one of `answerTo`. */
  answerApplicant(targetUserId: number, type: number): void {
    SocketControl.send(GUILD_AGREE, { targetUserId, type }, this.answerCall, this, this.answerRefused);
  }
  /** The server has refused. Another manager may have answered the applicant, so all are asked for again. */
  answerRefused(reason: string): void {
    TipsControl.show(reason, true);
    this.getApplyMsg();
  }
  answerCall(_reply: object, { targetUserId, type }: Requests[typeof GUILD_AGREE]): void {
    this.applyCall({ applyList: this.applyArr.filter((it) => it.userId !== targetUserId) });
    if (type === answerTo.agree) this.getMsg();
  }
  ignoreApplicants(): void {
    SocketControl.send(GUILD_IGNORE, {}, () => this.applyCall({ applyList: [] }), this);
  }

  // ---- settings

  getNames(): void {
    SocketControl.send(ALL_NAME_BIAOSHI, {}, this.namesCall, this);
  }
  namesCall({ schoolName, identification }: Replies[typeof ALL_NAME_BIAOSHI]): void {
    this.schoolNameArr = ParseData3(schoolName);
    this.identificationArr = ParseData3(identification);
  }

  /** Changes settings of the guild. A new name or mark is checked for banned words first. */
  getset(info: GuildSettings | undefined): void {
    if (!info) return;
    const { name, identification, type } = info;
    const words = [name, identification].flatMap((it) => it || []);
    if (name && this.schoolNameArr.includes(name)) TipsControl.show(T.GUILDHALL0);
    else if (identification && identification === this.identification) TipsControl.show(T.GUILDHALL1);
    else if (words.length || type === PLAIN_SETTINGS) checkWords(words, () => this.#sendSettings(info));
  }
  #sendSettings(info: GuildSettings): void {
    SocketControl.send(GUILD_SET, info, this.setCall, this);
  }
  setCall({ cost, association }: Replies[typeof GUILD_SET], { name }: GuildSettings): void {
    if (!association) return;
    MaterilDataManager.sub(cost, USEIngotMsg.GUILD_COST);
    if (name) this.schoolNameArr = [...this.schoolNameArr, name];
    TipsControl.show(`${T.XIUGAICHENGGONG}！`);
    this.guildmsg = association;
    Message.send(MsgCMD.GUILD_MSGALL);
  }

  // ---- red dots

  /** Whether today's free build is still to be done. */
  getGuildRed(): boolean {
    const next = this.nextBuild;
    return isMember() && next !== null && !next.cost.includes(':') && canPay(next.cost);
  }
  /** The red dot of the management button, which leads to the applications. */
  getGuanliRed(): boolean {
    return this.getShenQingRed();
  }
  getShenQingRed(): boolean {
    return isMember() && isManager(this.duty) && this.applyArr.length > 0;
  }
}
register('GuildHallService', GuildHallService);
