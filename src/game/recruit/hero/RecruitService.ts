import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn, ParseData1 } from '../../../core/parse.ts';
import { getInstance, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { numberSetting, textSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies, Requests } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { itemType } from '../../bag/items/itemType.ts';
import { PropParsingTools } from '../../bag/items/PropParsingTools.ts';
import { revealPrize } from '../../common/prize.ts';
import { Told } from '../../common/Told.ts';
import { GuideCMD, trigger } from '../../guide/GuideCMD.ts';
import { HeroConfig } from '../../hero/HeroConfig.ts';
import { settleDraw } from '../draw/awards.ts';
import { announceDraw } from '../draw/news.ts';
import { checkPoints, type PointsPrice, payDraw, pointsHindrance } from '../draw/pay.ts';
import { type Batch, isDue, ONE, paymentFor, TEN } from '../draw/prices.ts';
import {
  costType,
  kinds,
  kindWords,
  type RecruitKind,
  type RecruitTab,
  recruitKind,
  TIP_DRAW_PENDING,
} from './kinds.ts';
import type { RecruitUI } from './RecruitUI.ts';

const RECRUIT_MSG = 31000;
const RECRUIT = 31001;
const RECRUIT_HIGHER = 31018;
export const RECRUITAWARD_MSG = 888998;
const FEATURE = 1;
const NEWSWORTHY_QUALITIES = [4, 5];

type Kind = Exclude<RecruitKind, typeof recruitKind.race>;
type Draw = Requests[typeof RECRUIT] & { type: Kind };

/** The ordinary, friendship, senior and points recruits. */
export class RecruitService {
  /** When the next single draw is free, in ms; 0: now. */
  ordinary_time = 0;
  advanced_time = 0;
  recruitIntegral = 0;
  /** Fragments that senior draws have brought. */
  specialNum = 0;
  /** 1 once ten senior draws have been paid in ingots. */
  isFrist = 0;
  loginTip = true;
  readonly told = new Told(() => this.getMsg());
  /** False while the server hasn't answered a draw. */
  isTaskTouch = true;

  constructor() {
    TimeUtil.pushZeroPointFunction(this.getMsg, this);
  }

  getMsg(): void {
    SocketControl.fetch(RECRUIT_MSG, this.getMsgCall, this);
  }
  getMsgCall(info: Replies[typeof RECRUIT_MSG]): void {
    this.told.renew();
    this.isFrist ||= info.advancedFirstSign;
    this.#take(info);
    this.#releaseGuide();
  }
  /** Ends the guide's recruit if it was made but its reply was lost: it can't be skipped, and no ticket is left. */
  #releaseGuide(): void {
    const { means } = paymentFor(kinds[recruitKind.senior].name, ONE, this.isFree(recruitKind.senior));
    if (means === 'ingots') getInstance('PlotGuideService').changeTriggerByCMD(GuideCMD.GUID1007, trigger.guideOver);
  }
  #take(state: Omit<Replies[typeof RECRUIT_MSG], 'advancedFirstSign'>): void {
    this.ordinary_time = state.ordinaryTime;
    this.advanced_time = state.advancedTime;
    this.specialNum = state.specialNum;
    this.recruitIntegral = state.recruitIntegral;
    Message.send(MsgCMD.RECRUIT_MSG);
  }

  /** The race tab is offered when it has a pool. */
  getAllTypeArr(): RecruitTab[] {
    return Table.getAll('heroRecruitRaceConfig').length ? [1, 2, 3, 4] : [1, 3, 4];
  }
  /** Undefined for kinds that are never free. */
  getFreeTime(kind: RecruitKind): number | undefined {
    if (kind === recruitKind.senior) return this.advanced_time;
    return kind === recruitKind.ordinary ? this.ordinary_time : undefined;
  }
  isFree(kind: RecruitKind): boolean {
    const freeTime = this.getFreeTime(kind);
    return freeTime !== undefined && isDue(freeTime);
  }
  getPointsPrice(): PointsPrice {
    return { points: numberSetting('integral_recruit'), vip: numberSetting('integral_recruit_vip') };
  }

  /** What the operator promises for the first ten senior draws in ingots; nothing once they are made. */
  getFirstTenWords(): string {
    // Ours: the setting.
    return this.told.isKnown && !this.isFrist ? textSetting('advanced_recruit_first_text') : '';
  }

  // ---- red dots

  integralRed(): boolean {
    return !pointsHindrance(this.recruitIntegral, this.getPointsPrice());
  }
  ordinaryRed(): boolean {
    return this.isFree(recruitKind.ordinary);
  }
  seniorRed(): boolean {
    return this.isFree(recruitKind.senior) || this.getHigherNum() > 0;
  }
  /** The red dot on the tab of a kind. */
  kindRed(kind: RecruitKind): boolean {
    if (kind === recruitKind.race) return getInstance('RaceRecruitService').integralRed();
    return kind === recruitKind.senior ? this.seniorRed() : this.isFree(kind);
  }
  allRed(): boolean {
    if (!this.told.isKnown || !getInstance('OpenService').isCanOpen(FEATURE)) return false;
    return this.ordinaryRed() || this.seniorRed() || this.integralRed();
  }

  // ---- drawing

  /** `isAgain`: the draw is repeated from the result screen. Points buy single draws only. */
  recruit(type: Kind, recruitType: Batch, isAgain: boolean): void {
    if (!this.isTaskTouch) TipsControl.showById(TIP_DRAW_PENDING);
    else if (type !== recruitKind.points) {
      const purchase = { draw: kinds[type].name, batch: recruitType, isFree: () => this.isFree(type), payer: this };
      payDraw(purchase, (means) => this.#send({ type, recruitType, costType: costType[means], isAgain }));
    } else if (checkPoints(this.recruitIntegral, this.getPointsPrice())) {
      this.#send({ type, recruitType: ONE, costType: costType.item, isAgain });
    }
  }
  #send(draw: Draw): void {
    this.isTaskTouch = false;
    SocketControl.send(RECRUIT, draw, (reply) => this.recruitCall(reply, draw), this, this.sbCall);
  }
  recruitCall(reply: Replies[typeof RECRUIT], draw: Draw): void {
    const { type, recruitType, isAgain } = draw;
    const { cost, award } = reply;
    this.isTaskTouch = true;
    settleDraw(cost, award);
    if (recruitType === TEN && draw.costType === costType.ingots) this.isFrist = 1;
    this.#take(reply);

    const screen = recruitType === TEN ? 'RecruitTenUI' : 'RecruitOneUI';
    revealPrize(
      () => getInstance('ViewControl').addSmallPanel(makeView(screen, { type, award }), -1, false, true),
      (prize) => isAgain && Message.send(MsgCMD.RECRUIT_OK, { type, award, prize }),
    );
    const guide = getInstance('PlotGuideService');
    if (guide.getGuidIndex() === GuideCMD.GUID1007) guide.changeTrigger(trigger.guideOver, false, true);
  }
  sbCall(reason: string): void {
    this.isTaskTouch = true;
    TipsControl.show(reason, true);
  }

  /** Whether a drawn hero is presented in a pop-up of his own. `type` is the item type in which he came. */
  getIsHeroTip(type: number, quality: number): boolean {
    return ParseData1(textSetting(type === itemType.hero ? 'recruit_show_noget' : 'recruit_show_get')).includes(
      quality,
    );
  }

  // ---- fragments

  /** How often the fragments' award can be claimed. */
  getHigherNum(): number {
    const needed = numberSetting('recruit_special_num');
    return needed > 0 ? Math.floor(this.specialNum / needed) : 0;
  }
  getHigherAward(): void {
    const num = this.getHigherNum();
    if (num) SocketControl.send(RECRUIT_HIGHER, { num }, this.getHigherAwardCall, this);
    else new PropParsingTools(textSetting('recruit_special_award')).addTip();
  }
  getHigherAwardCall({ award, specialNum }: Replies[typeof RECRUIT_HIGHER]): void {
    this.specialNum = specialNum;
    MaterilDataManager.add(award, USEIngotMsg.RECRUIT_ADD);
    Message.send(MsgCMD.RECRUIT_MSG);
  }

  /** Somebody has recruited notable heroes. */
  luckNotice({ model }: Replies[typeof RECRUITAWARD_MSG]): void {
    if (!model) return;
    const heroes = idsIn(model.award).flatMap((id) => HeroConfig.getByHeroId(id) ?? []);
    const notable = heroes.filter(({ quality }) => NEWSWORTHY_QUALITIES.includes(quality));
    announceDraw(model.name, kindWords(model.type), T.GENERAL, notable);
  }
}
register('RecruitService', RecruitService);

/** Opens the recruit screen: `addPanel('RecruitControl', tab?)`. */
export class RecruitControl extends BaseControl<RecruitUI> {
  constructor() {
    super('RecruitUI', FEATURE);
  }
  override redHandler(): boolean {
    return getInstance('RecruitService').allRed();
  }
}
register('RecruitControl', RecruitControl);
