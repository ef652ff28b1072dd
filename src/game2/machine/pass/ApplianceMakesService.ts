import { MsgCMD } from '../../../core/events.ts';
import { Freshness } from '../../../core/Freshness.ts';
import { type EventId, Message } from '../../../core/Message.ts';
import { idsIn } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { numberSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { MaterilDataManager } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { OrderType } from '../../../game/common/orders.ts';
import { joinAwards, Pass } from '../../../game/common/pass.ts';
import type { Replies, Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { MACHINES } from '../ApplianceService.ts';

export type MakesRow = Readonly<Row<'activityWarmakesQxConfig'>>;

const STATE = 200553;
const CLAIM = 200554;
const RESET = 200555;

/** Ours: the setting that names the price of the pass. */
const PRICE = 'warmakes_qx_topup';
/** How many rows stay in sight above the first one with an award. */
const ROWS_ABOVE = 2;

/** The pass of the machines. Each day brings it one step further, and after the last one it begins anew. */
export class ApplianceMakesService extends BaseControl {
  readonly #told = new Freshness();
  readonly #state = playerData(() => ({ isHave: false, addPlan: 0, pass: this.#newPass() }));

  constructor() {
    super('ApplianceMakesUi', MACHINES);
    TimeUtil.pushZeroPointFunction(this.fetchIfOpen, this);
  }
  #newPass(): Pass<MakesRow> {
    return new Pass<MakesRow>({
      rows: () => Table.getAll('activityWarmakesQxConfig'),
      threshold: ({ day }) => day,
      progress: () => this.addPlan,
      isBought: () => this.#state.isHave,
      told: this.#told,
      request: ([row]) => SocketControl.send(CLAIM, { awardId: row!.id }, this.receiveAwardCall, this),
    });
  }

  get pass(): Pass<MakesRow> {
    return this.#state.pass;
  }
  /** The day of the pass, from 1. */
  get addPlan(): number {
    return this.#state.addPlan;
  }

  // ---- the server's state

  fetchIfOpen(): void {
    if (this.isCanOpen()) this.getMsg();
  }
  getMsg(): void {
    SocketControl.fetch(STATE, this.getMsgCall, this);
  }
  getMsgCall(reply: Replies[typeof STATE]): void {
    this.#take(reply);
    this.#changed(MsgCMD.TYWARMAK_MSG);
  }
  /** Takes the push that the pass has begun anew. */
  resetBack({ addPlan }: Replies[1000374]): void {
    if (!addPlan) return;
    this.#take({ addPlan, isHave: false, commonAward: '', advancedAward: '' });
    this.#changed(MsgCMD.TYWARMAK_MSG);
  }
  #take({ isHave, addPlan, commonAward, advancedAward }: Replies[typeof RESET]): void {
    this.#told.renew();
    Object.assign(this.#state, { isHave, addPlan });
    this.pass.replaceMarks(idsIn(commonAward), idsIn(advancedAward));
  }
  #changed(...events: EventId[]): void {
    for (const event of events) Message.send(event);
    getInstance('ActivityControl').refreshRed(this.activityId || ActivityCMD.APPLIANCE_MAKES);
    getInstance('PanelControl').refreshRed();
  }

  // ---- awards

  getWarMakes(): MakesRow[] {
    return this.pass.finishedLast();
  }
  /** The index to which the list scrolls: near the first row with an unclaimed award, reached or not. */
  goto(): number {
    const hasAward = (row: MakesRow): boolean => {
      const { common, advanced } = this.pass.claimedOf(row);
      return !common || (this.#state.isHave && !advanced);
    };
    return Math.max(0, this.getWarMakes().findIndex(hasAward) - ROWS_ABOVE);
  }
  receiveAwardCall(reply: Replies[typeof CLAIM]): void {
    this.#take(reply);
    MaterilDataManager.add(reply.award, USEIngotMsg.DAILYWAR_ADD);
    this.#changed(MsgCMD.TYWARMAK_RSH, MsgCMD.APPLIANCE_YCRED);
  }
  redAll(): boolean {
    return this.pass.hasRed();
  }
  override redHandler(): boolean {
    return this.isCanOpen() && this.redAll();
  }

  // ---- beginning anew

  /** Whether all common awards are claimed. */
  isAcEnd(): boolean {
    const rows = this.pass.rules.rows();
    return rows.length > 0 && rows.every((row) => this.pass.claimedOf(row).common);
  }
  /**
   * Whether the player may begin the pass anew, because no award is left to claim. Ours: the client works this out from
   * the rows, so it doesn't need the server's `isReset`.
   */
  mayReset(): boolean {
    return this.isAcEnd() && !this.pass.hasRed();
  }
  resetByQx(): void {
    if (this.mayReset()) SocketControl.send(RESET, null, this.resetCall, this);
  }
  resetCall(reply: Replies[typeof RESET]): void {
    this.#take(reply);
    this.#changed(MsgCMD.TYWARMAK_RSH);
  }

  // ---- buying

  /** All awards of the rows that are reached, which the purchase of the pass would bring. */
  getAwardofBuyView(): string {
    const reached = this.pass.rules.rows().filter((row) => this.pass.isReached(row));
    return joinAwards(reached.flatMap(({ award, superAward }) => [award, superAward]));
  }
  get topUpId(): number {
    return numberSetting(PRICE);
  }
  buy(): void {
    if (!this.#state.isHave) getInstance('Pay').recharge(0, OrderType.machinePass, this.topUpId);
  }
  buyOkHandlerByQX(): void {
    this.#state.isHave = true;
    this.#changed(MsgCMD.TYWARMAK_RSH, MsgCMD.WARMAKBUY_RSH);
  }
}
register('ApplianceMakesService', ApplianceMakesService);
