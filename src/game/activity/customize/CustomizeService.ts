import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { ParseData } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import type { Replies, Requests, Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import type { BaseSmallPanel } from '../../../ui/views/BaseSmallPanel.ts';
import { MaterilDataManager, SILENT } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { canPay, checkCost } from '../../common/cost.ts';
import { ActivityService } from '../ActivityService.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    /** What a draw of the custom recruit has brought; undefined when the wish-hero recruit sends the event. */
    WISHHERO: Pick<Replies[typeof RECUIT], 'award' | 'extraAward'> | undefined;
  }
}

const RECUIT = 33143;
const TIP_TOO_FEW = 21;
const TIP_DRAW_PENDING = 256;
/** The `type` of the prize that is certain once the count is full. */
const GUARANTEED = 2;
const payment = { free: 0, items: 1 } as const;
const USUAL_COST = '81:5:1';
export const recruitKind = { one: 0, ten: 1 } as const;
export type RecruitKind = (typeof recruitKind)[keyof typeof recruitKind];

export type CustomizePrize = Readonly<Row<'activityCmRecruitConfig'>>;

/** The custom recruit: a draw with one featured hero in each run, who is certain after so many draws. */
export class CustomizeService extends ActivityService<Replies[33140]> {
  readonly #draw = playerData(() => ({ isPending: false, result: undefined as BaseSmallPanel | undefined }));

  constructor() {
    super(ActivityCMD.YINGXIONGDINGZHI, 'CustomizeUi', 250);
  }

  /** Asks the server for nothing, because the activity's push brings the state. */
  getMsg(): void {
    this.refreshRed();
    Message.send(MsgCMD.WISHHERO_TASK);
    Message.send(MsgCMD.YINGXIONGXIADING);
    Message.send(MsgCMD.WISHHERO_SELECT);
  }

  /** When the next single draw is free, in ms; 0 if one is free now. */
  getFreeTime(activityId = this.activityId): number {
    return this.stateOf(activityId)?.freeTime ?? 0;
  }
  isFree(activityId = this.activityId): boolean {
    return this.getFreeTime(activityId) <= TimeUtil.now();
  }
  /** The cost of one draw. */
  getCost(): string {
    return getInstance('GameConfigControl').getVal('activity_cm_cost') || USUAL_COST;
  }
  /** The draws that count towards the guaranteed hero. */
  getRecuitNum(): number {
    return this.stateOf()?.customizeCount ?? 0;
  }
  getTargetNum(): number {
    return this.#ofVersion('activity_cm_num_show');
  }
  /** The hero on the page. */
  getShowHeroId(): number {
    return this.#ofVersion('activity_cm_show');
  }
  /** The value for this run's version, from a setting that lists "value:version". */
  #ofVersion(setting: string): number {
    const pairs = ParseData(getInstance('GameConfigControl').getVal(setting));
    return pairs.findLast(([, version]) => version === this.getVersion())?.[0] ?? 0;
  }

  override redHandler(activityId = this.activityId): boolean {
    return this.stateOf(activityId) !== null && (this.isFree(activityId) || canPay(this.getCost()));
  }

  // ---- prizes

  /** The guaranteed hero; 0 when the run has none. */
  getHeroId(activityId = this.activityId): number {
    const prize = this.rowsOf('activityCmRecruitConfig', activityId).findLast(({ type }) => type === GUARANTEED);
    return ParseData(prize?.award)[0]?.[0] ?? 0;
  }
  /** The prizes of the page as one award, the guaranteed one first. */
  getShowArr(activityId = this.activityId): string {
    const shown = this.rowsOf('activityCmRecruitConfig', activityId).filter(({ isShow }) => isShow > 0);
    return shown
      .sort((one, other) => other.type - one.type)
      .map(({ award }) => award)
      .join('#');
  }
  /** The prizes whose chance the rules tell. */
  getShowArr1(): CustomizePrize[] {
    return this.rowsOf('activityCmRecruitConfig').filter(({ showRecruit }) => showRecruit > 0);
  }

  // ---- drawing

  /** `isAgain`: the draw is repeated from the pop-up that shows the last result. */
  recruit(recruitType: RecruitKind, isAgain: boolean): void {
    if (this.#draw.isPending) {
      TipsControl.showById(TIP_DRAW_PENDING);
      return;
    }
    const recruitNum = recruitType === recruitKind.ten ? 10 : 1;
    const type = recruitNum === 1 && this.isFree() ? payment.free : payment.items;
    if (type === payment.items && !checkCost(this.getCost(), { times: recruitNum, tip: TIP_TOO_FEW })) return;
    this.#draw.isPending = true;
    const request = { activityNum: this.activityId ?? 0, recruitNum, recruitType, isAgain, type };
    SocketControl.send(RECUIT, request, this.recruitCall, this, this.sbCall);
  }
  recruitCall(reply: Replies[typeof RECUIT], { activityNum, isAgain, recruitType }: Requests[typeof RECUIT]): void {
    const { award, extraAward, cost, freeTime, customizeCount } = reply;
    this.#draw.isPending = false;
    MaterilDataManager.add(award, USEIngotMsg.WISH_HERO, SILENT);
    MaterilDataManager.sub(cost, USEIngotMsg.WISH_HERO);
    MaterilDataManager.add(extraAward, USEIngotMsg.WISH_HERO, SILENT);
    this.setState(activityNum, { freeTime, customizeCount });
    Message.send(MsgCMD.WISHHERO, reply);
    Message.send(MsgCMD.WISHHERO_TASK);
    Message.send(MsgCMD.YINGXIONGXIADING);
    // If the pop-up with the last result is still open, it shows this one itself.
    if (isAgain && this.#draw.result?.parent) return;
    this.#draw.result = makeView('WishHeroAwardUi', {
      award,
      extraAward,
      recruitType: recruitType as RecruitKind,
      type: 2,
    });
    getInstance('ViewControl').addSmallPanel(this.#draw.result);
  }
  sbCall(reason: string): void {
    this.#draw.isPending = false;
    TipsControl.show(reason, true);
  }
}
register('CustomizeService', CustomizeService);
