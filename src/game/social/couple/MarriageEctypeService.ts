import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { swichParm } from '../../../core/parse.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { acrossLogins } from '../../../engine/background.ts';
import type { BackFightHeroInfo, MapStringInfo, Replies, Row } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager, SILENT } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import type { FightReport } from '../../battle/fightTypes.ts';
import { HeroInfo } from '../../hero/HeroInfo.ts';
import { playerView } from '../friend/FriendService.ts';
import { CoupleTries } from './CoupleTries.ts';
import type { MarriageEctypeUi } from './MarriageEctypeUi.ts';

const ME_SAODANG = 31033;
const ME_MSG = 31035;
const ME_HUAN = 31036;
const ME_FIGHT1 = 31037;
const ME_FIGHT = 31038;

const FEATURE = 40;

export type Stage = Readonly<Row<'yinyuanConfig'>>;
/** The number of a stage's round, and the place, in the couple's order, of the spouse who fights it. */
export type Round = 1 | 2;

const partner = () => getInstance('MarriageService').getModel();
const fights = () => getInstance('FightControl');

/** The couple dungeon. One spouse fights first; when he loses, the other meets the enemies that are left. */
export class MarriageEctypeService extends CoupleTries {
  /** The stage that is to be fought next. */
  customsPass = 1;
  /** The round of the running challenge; 0: none. */
  fightType: Round | 0 = 0;
  /** Place and user id of each spouse. */
  #place: readonly MapStringInfo[] = [];
  #parentHeroList: HeroInfo[] = [];
  /** The enemies of the second round, with the hit points that they have kept. */
  #npcTeamList: readonly BackFightHeroInfo[] = [];

  loginCall({ freeCount, buyCount, consumeCount, customsPass }: Replies[1000305]): void {
    Object.assign(this, { freeCount, buyCount, consumeCount, customsPass: customsPass || 1 });
  }
  getMsg(): void {
    SocketControl.fetch(ME_MSG, this.getMsgCall, this);
  }
  getMsgCall({ customsPass, heroList, placeMap }: Replies[typeof ME_MSG]): void {
    this.customsPass = customsPass || 1;
    this.#place = placeMap;
    const [friends, partnerId] = [getInstance('FriendService'), partner()?.userId ?? 0];
    this.#parentHeroList = heroList
      .filter(({ heroId }) => heroId)
      .map((it) => new HeroInfo({ ...it, userId: partnerId }));
    if (partnerId && !friends.getByIdData(partnerId)) friends.targetUser(partnerId, playerView.fetchOnly);
    Message.send(MsgCMD.ME_MSG);
  }

  // ---- stages

  /** The row of a stage, or that of the last stage if there are no further ones. */
  getSuoYin1(stage = this.customsPass): Stage | undefined {
    return Table.find('yinyuanConfig', 'yinyuanId', stage) ?? Table.getAll('yinyuanConfig').at(-1);
  }
  get isAllCleared(): boolean {
    return this.customsPass > (this.getSuoYin1()?.yinyuanId ?? 0);
  }
  /** The award of a sweep, which is that of the highest cleared stage; "" if none is cleared. */
  getSaoDangAward(): string {
    return this.customsPass > 1 ? (this.getSuoYin1(this.customsPass - 1)?.awardSaodang ?? '') : '';
  }

  saoDang(): void {
    // The last try is kept for a running challenge, because that counts as a try only at its end.
    if (this.fightType && this.freeLeft + this.boughtLeft === 1) TipsControl.show(T.TRY_KEPT);
    else if (this.isMarried(true) && this.checkTry(T.ME2)) SocketControl.send(ME_SAODANG, {}, this.saoDangCall, this);
  }
  saoDangCall({ award, freeCount, consumeCount }: Replies[typeof ME_SAODANG]): void {
    Object.assign(this, { freeCount, consumeCount });
    MaterilDataManager.add(award, USEIngotMsg.ME_SAODANG);
    Message.send(MsgCMD.ME_SAODANG);
  }

  // ---- the couple's order

  isPartnerAt(place: Round): boolean {
    const isPartnerFirst = this.#place.some(({ key, value }) => key === '1' && value === String(partner()?.userId));
    return isPartnerFirst === (place === 1);
  }
  heroesAt(place: Round): readonly HeroInfo[] {
    return this.isPartnerAt(place) ? this.#parentHeroList : getInstance('HeroService').getBattleHeroInfo(false, false);
  }
  swap(): void {
    if (this.fightType) TipsControl.show(T.ME4);
    else if (this.isMarried(true)) SocketControl.send(ME_HUAN, {}, this.swapCall, this);
  }
  swapCall({ placeMap }: Replies[typeof ME_HUAN]): void {
    this.#place = placeMap;
    Message.send(MsgCMD.ME_CHANGETHEORDER);
  }

  // ---- the challenge

  /** Begins a challenge, or shows the one that runs in the background. */
  fight(): void {
    if (this.fightType) fights().openFight(FightCMD.ME_FIGHT);
    else if (this.isAllCleared) TipsControl.show(T.ME3);
    else if (this.isMarried(true) && this.checkTry(T.TIAOZHANCISHUBUZU)) this.#askRound(1);
  }
  #askRound(type: Round): void {
    this.fightType = type;
    SocketControl.send(ME_FIGHT1, { type }, (reply) => this.fightCall(reply, type), this, this.#failed);
  }
  fightCall({ fightHero, enemyFightHero }: Replies[typeof ME_FIGHT1], round: Round): void {
    const card = partner();
    if (!card || !fightHero.length || !enemyFightHero.length) {
      this.#failed(T.ME5);
      return;
    }
    this.#npcTeamList = round === 2 ? enemyFightHero : [];
    const lead = this.isPartnerAt(round) ? { ...card, mount: card.mountId, mountHxStage: card.mountStage } : null;
    fights().beginArena(FightCMD.ME_FIGHT, enemyFightHero, null, false, fightHero, lead);
  }
  /** The hit points that an enemy has left after the first round; undefined during that round. */
  getNpcHpById(heroId: number): number | undefined {
    if (this.fightType !== 2) return undefined;
    return this.#npcTeamList.find((npc) => npc.heroId === heroId)?.nowHp ?? 0;
  }

  challenge(report: FightReport): void {
    if (this.isMarried(true)) SocketControl.send(ME_FIGHT, report, this.challengeCall, this, this.fightLose);
    else this.fightLose();
  }
  challengeCall({ msg }: Replies[typeof ME_FIGHT]): void {
    const goesOn = this.fightType === 1 && !msg.length && !fights().getFightService(FightCMD.ME_FIGHT).isWin();
    if (!goesOn) this.#finish(swichParm(msg));
    else if (this.isMarried(true)) acrossLogins(() => this.#askRound(2));
    else this.fightLose();
  }
  #finish({ award = '', customsPass, freeCount, customsCount }: Partial<Record<string, string>>): void {
    this.fightType = 0;
    this.customsPass = Number(customsPass ?? this.customsPass);
    this.freeCount = Number(freeCount ?? this.freeCount);
    this.consumeCount = Number(customsCount ?? this.consumeCount);
    MaterilDataManager.add(award, USEIngotMsg.ME_FIGHT, SILENT);
    fights().openWin(FightCMD.ME_FIGHT, award);
    Message.send(MsgCMD.ME_FIGHT);
  }
  /** A round couldn't begin. If it is the second, the challenge is lost. */
  #failed(reason: string): void {
    if (this.fightType === 2) this.fightLose();
    this.fightType = 0;
    TipsControl.show(reason, true);
  }
  fightLose(reason?: string): void {
    this.fightType = 0;
    if (reason) TipsControl.show(reason, true);
    fights().openLose(FightCMD.ME_FIGHT);
  }
}
register('MarriageEctypeService', MarriageEctypeService);

export class MarriageEctypeControl extends BaseControl<MarriageEctypeUi> {
  constructor() {
    super('MarriageEctypeUi', FEATURE);
  }
  override isCanOpen(isTip = false): boolean {
    return super.isCanOpen(isTip) && getInstance('MarriageEctypeService').isMarried(isTip);
  }
}
register('MarriageEctypeControl', MarriageEctypeControl);
