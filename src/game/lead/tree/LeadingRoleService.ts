/*
 * Keeps the player's progress through the methods and the activated completion bonuses, and
 * carries the requests that change them. A request is sent only after the checks on this side; its
 * reply handler changes the progress, takes off the cost, drops the kept totals through
 * #bonusesChanged and then sends the message that lets open views draw again. getMsgCall replaces
 * the whole progress with the server's, and upDate ends comprehensions by the clock, without a
 * request.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn, ParseData1 } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies, Requests, Row } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { canPay, checkCost } from '../../common/cost.ts';
import { type Bonuses, type BonusLine, linesOf, sumBonuses } from '../bonuses.ts';
import { leadFeature } from '../features.ts';
import { refreshLeadRed } from '../refresh.ts';
import { TIP } from '../tips.ts';
import { type Condition, conditionKind, NO_LINK } from './conditions.ts';
import type { TalentRow } from './formulas.ts';
import { LeadingRoleInfo, methodState } from './LeadingRoleInfo.ts';
import { inWords } from './numberWords.ts';

/**
 * The message carries the id of the completion bonus that was just activated.
 */
declare module '../../../core/Message.ts' {
  interface EventData {
    LEADINGROLE_OVER_ACTIVATION: number;
  }
}

export type CompletionRow = Readonly<Row<'xinfaMaxConfig'>>;
/**
 * LeadingRoleOverAddBigItem uses these numbers as indexes into T.LEADINGROLE_1, so they must keep
 * matching the order of that list.
 */
export const completionState = { activated: 1, claimable: 2, ahead: 3 } as const;

/**
 * Goes to the server with the request. The reply is handled alike for both: the method moves up to
 * its next level.
 */
export const practiceType = { practice: 1, breakthrough: 2 } as const;
const TREE_POWER = 13;

export const talentsOf = ({ addition }: CompletionRow): TalentRow[] =>
  ParseData1(addition).flatMap((id) => Table.get('talentConfig', id) ?? []);

const mayPay = (cost: string): boolean => checkCost(cost, { tip: TIP.tooFewMaterials });

/** The tree of cultivation: methods that are comprehended and then practised, and bonuses for completing them. */
export class LeadingRoleService extends BaseControl {
  readonly GET_ICON_ACTIVATION = 33161;
  readonly GET_ICON_XIULIAN = 33162;
  readonly GET_OVER_ACTIVATION = 33163;

  readonly #state = playerData(() => ({
    methods: undefined as LeadingRoleInfo[] | undefined,
    /** The ids of the activated completion bonuses. */
    overhasGetArr: new Set<number>(),
    /** The sum of the methods' bonuses. Kept, because every hero asks for it whenever his power is computed. */
    totals: undefined as Bonuses | undefined,
  }));

  constructor() {
    super('LeadingRoleUi', leadFeature.tree);
    TimeUtil.addTimer(this);
  }

  getMsgCall({ xinFaList, record }: Replies[1000292]): void {
    // The reply is taken as the full state: the set is replaced, and methods missing from
    // xinFaList stay at level 0 and inactive after the reset.
    Object.assign(this.#state, { totals: undefined, overhasGetArr: new Set(idsIn(record)) });
    // The same objects are used again, because an open tree shows them.
    for (const method of this.roleInfoArr) Object.assign(method, { nowLv: 0, isActive: false, readEnd: 0 });
    for (const { xinfaId, xinfaLv, xinfaTime } of xinFaList) {
      const method = this.getRoleArrById(xinfaId);
      if (!method) continue;
      method.nowLv = xinfaLv;
      begin(method, xinfaTime);
    }
    this.refreshInfo();
    getInstance('PowerUtil').initPower(TREE_POWER);
  }
  /** Called when something has changed on which conditions of methods depend. */
  refreshInfo(): void {
    Message.send(MsgCMD.LEADINGROLE_GET_MSG);
    refreshLeadRed();
  }

  get roleInfoArr(): readonly LeadingRoleInfo[] {
    // Built on first use, then kept. A level row belongs to the method whose id equals the row's
    // stage; the stage in the method's own config is another number, by which LeadingRoleUi
    // groups.
    this.#state.methods ??= Table.getAll('xinfaConfig').map(
      (row) => new LeadingRoleInfo(row, Table.findArrByObj('xinfaAddConfig', { stage: row.id })),
    );
    return this.#state.methods;
  }
  getRoleArrById(id: number): LeadingRoleInfo | undefined {
    return this.roleInfoArr.find((method) => method.id === id);
  }

  /** Opens the tiers of a comprehended method. For another one, opens the pop-up with its conditions and bonuses. */
  openMethod(id: number): void {
    const views = getInstance('ViewControl');
    if (this.getRoleArrById(id)?.isActive) views.addPanel('LeadingRoleBuildControl', id);
    else views.addSmallPanel(makeView('LeadingRoleSmall', id));
  }
  skipToView({ type, skip_Id }: Condition): void {
    if (skip_Id === NO_LINK) return;
    // This comes first, because openMethod may add a new small panel, which must not be the one
    // removed.
    getInstance('ViewControl').removeSmallPanel();
    if (type === conditionKind.method) this.openMethod(skip_Id);
    else getInstance('PackService').jumpView(skip_Id);
  }

  // ---- comprehension

  getIconActivation(xinFaId: number): void {
    // A method that is active or being comprehended gets no second request. The price is checked
    // before the conditions, so a player who can't pay isn't told which conditions are unmet.
    const method = this.getRoleArrById(xinFaId);
    if (!method) return;
    if (method.isActive || method.readEnd) {
      TipsControl.show(T.LEADINGROLE_15);
      return;
    }
    if (!mayPay(method.config.cost)) return;
    const unmet = method.activationlist.filter(({ isGet }) => !isGet);
    for (const { intro } of unmet) TipsControl.show(intro);
    if (!unmet.length) SocketControl.send(this.GET_ICON_ACTIVATION, { xinFaId }, this.getIconActivationCall, this);
  }
  getIconActivationCall({ cost, xinfa }: Replies[33161], { xinFaId }: Requests[33161]): void {
    const method = this.getRoleArrById(xinFaId);
    if (!method) return;
    // Without xinfa in the reply the end is 0, and the method becomes active at once.
    begin(method, xinfa?.xinfaTime ?? 0);
    if (method.isActive) TipsControl.show(method.config.name + T.JIHUOCHENGGONG);
    MaterilDataManager.sub(cost || method.config.cost, USEIngotMsg.LEADING_ROLE);
    this.#bonusesChanged();
    Message.send(MsgCMD.LEADINGROLE_ICON_ACTIVATION);
  }
  /**
   * A comprehension is over as soon as now reaches readEnd. begin then sets readEnd to 0, so the
   * method is announced once and skipped afterwards. Methods that haven't been built yet aren't
   * built for this.
   */
  upDate(now: number): void {
    for (const method of this.#state.methods ?? []) {
      if (!method.readEnd || method.readEnd > now) continue;
      begin(method, 0);
      TipsControl.show(method.config.name + T.JIHUOCHENGGONG);
      this.#bonusesChanged();
      Message.send(MsgCMD.LEADINGROLE_TIME_OVER);
    }
  }

  // ---- practice

  getIconXiuLian(lv: number, xinFaId: number, type: number = practiceType.practice): void {
    // Levels are taken one at a time. If the method is at level 4 and its next is 5, a request for
    // 5 is sent if the price can be paid, 6 only shows a tip, and 4 or lower does nothing. The
    // price stands in the row of the present level, not of the next.
    const method = this.getRoleArrById(xinFaId);
    const row = method?.getDataByLv();
    if (!method?.isActive || !row) return;
    if (!method.next) TipsControl.show(T.LEADINGROLE_20);
    else if (lv > method.next.lv) TipsControl.show(T.LEADINGROLE_18);
    else if (lv === method.next.lv && mayPay(row.cost))
      SocketControl.send(this.GET_ICON_XIULIAN, { xinFaId, type }, this.getIconXiuLianCall, this);
  }
  getIconXiuLianCall({ cost }: Replies[33162], { xinFaId }: Requests[33162]): void {
    const method = this.getRoleArrById(xinFaId);
    if (!method) return;
    // Must be read before nowLv rises, or the fallback would be the price of the following level.
    const price = cost || method.getDataByLv()?.cost;
    method.nowLv = method.next?.lv ?? method.nowLv;
    MaterilDataManager.sub(price, USEIngotMsg.LEADING_ROLE);
    this.#bonusesChanged();
    Message.send(MsgCMD.LEADINGROLE_ICON_XIULIAN);
  }

  // ---- completion bonuses

  /** How many methods are practised to their last level. */
  get hasOver(): number {
    return this.roleInfoArr.filter(({ isAlltryOver }) => isAlltryOver).length;
  }
  getOverState({ id, num, cost }: CompletionRow): number {
    // Activated wins over the rest. A bonus whose count is reached but whose price can't be paid
    // is still ahead, not claimable.
    if (this.#state.overhasGetArr.has(id)) return completionState.activated;
    return this.hasOver >= num && canPay(cost) ? completionState.claimable : completionState.ahead;
  }
  getOverActivation(completenessId: number): void {
    const row = Table.get('xinfaMaxConfig', completenessId);
    if (row && mayPay(row.cost))
      SocketControl.send(this.GET_OVER_ACTIVATION, { completenessId }, this.getOverActivationCall, this);
  }
  getOverActivationCall({ cost, record }: Replies[33163], { completenessId }: Requests[33163]): void {
    // The requested id is added even if the record lacks it; the set absorbs duplicates.
    for (const id of [...idsIn(record), completenessId]) this.#state.overhasGetArr.add(id);
    TipsControl.show(T.JIHUOCHENGGONG);
    MaterilDataManager.sub(cost, USEIngotMsg.LEADING_ROLE);
    this.#bonusesChanged();
    Message.send(MsgCMD.LEADINGROLE_OVER_ACTIVATION, completenessId);
  }
  /** The talents of the activated completion bonuses. */
  getOverTalents(): TalentRow[] {
    return Table.getAll('xinfaMaxConfig')
      .filter(({ id }) => this.#state.overhasGetArr.has(id))
      .flatMap(talentsOf);
  }

  // ---- attributes

  /** The totals of all comprehended methods. */
  getAllAttributeArr(): Bonuses {
    // The filter matters, because allAttribute also gives bonuses for a method that isn't
    // comprehended.
    this.#state.totals ??= sumBonuses(this.roleInfoArr.filter((it) => it.isActive).map((it) => it.allAttribute));
    return this.#state.totals;
  }
  getAllAttribute(): BonusLine[] {
    return linesOf(this.getAllAttributeArr());
  }
  #bonusesChanged(): void {
    // Has to happen before the power is refreshed, which would otherwise count with the old sum.
    // Call this after the progress has changed, not before.
    this.#state.totals = undefined;
    refreshLeadRed();
    getInstance('PowerUtil').refreshPower();
  }

  // ---- red dots

  getUpdateRed(method: LeadingRoleInfo): boolean {
    if (!method.isActive) return method.isActivation !== methodState.locked;
    // As in getIconXiuLian, the present level's row holds the price of the step to the next.
    return method.next !== undefined && canPay(method.getDataByLv()?.cost);
  }
  getOverRed(): boolean {
    return Table.getAll('xinfaMaxConfig').some((row) => this.getOverState(row) === completionState.claimable);
  }
  getRed(): boolean {
    return this.isCanOpen() && (this.roleInfoArr.some((method) => this.getUpdateRed(method)) || this.getOverRed());
  }
  override redHandler(): boolean {
    return this.getRed();
  }

  /** A number in words. */
  getStage(number = -1): string {
    return inWords(number, T.LEADINGROLE_2);
  }
}
register('LeadingRoleService', LeadingRoleService);

/** A method whose comprehension takes no time, or has ended, is active at once. */
function begin(method: LeadingRoleInfo, end: number): void {
  // With times above 0, an end of 5000 at a clock of 4000 is kept, and the method stays inactive.
  // At a clock of 5000 or later, or with times at 0, readEnd becomes 0 and the method active. So
  // the two fields never both say yes.
  method.readEnd = method.config.times > 0 && end > TimeUtil.now() ? end : 0;
  method.isActive = method.readEnd === 0;
}
