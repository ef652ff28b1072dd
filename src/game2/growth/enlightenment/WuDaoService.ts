/*
 * Keeps the player's level of enlightenment and the awards already claimed, and handles the two
 * requests that change them. Login fills the state through `getMsgCall`; later `upLvCall` and
 * `awardCall` apply the replies locally: they book the cost or gain, change the state, then send a
 * message and refresh the lead's red dots. The present level selects the table row that tells the
 * price, the need and the attributes, while `ladder.ts` finds the row that follows.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { MaterilDataManager } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { type ClaimState, claimableFirst, claimState } from '../../../game/common/claimState.ts';
import { canPay, checkCost } from '../../../game/common/cost.ts';
import { refreshLeadRed } from '../../../game/lead/refresh.ts';
import { setFunByName } from '../../../login/second/PublicGame2Fun.ts';
import type { Replies, Requests, Row, UserModel } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { attributesOf, isBreakthrough, nextOf, type Step, unmetNeed, type WuDaoAttributes } from './ladder.ts';

export type AwardRow = Readonly<Row<'wudaoAwardConfig'>>;

const FEATURE = 70;
const TOO_FEW = 21;
/** The number that names enlightenment in `initPower`. */
const WUDAO_POWER = 19;

/** Enlightenment: levels that strengthen the lead character, with awards on the way. */
export class WuDaoService extends BaseControl {
  readonly WUDAOSHENGJI = 200519;
  readonly WUDAOAWARD = 200520;

  readonly #state = playerData(() => ({ lv: 0, claimed: new Set<number>(), isWelcomed: false }));

  constructor() {
    super('WuDaoUi', FEATURE);
    // Others ask `PublicGame2Fun` for this red dot, so the string has to match the name of the
    // method below.
    setFunByName('PublicGame2Fun', 'wuDaoRedPoint', this);
  }

  getMsgCall({ wdLv, wdAwardMsg }: UserModel): void {
    // Replaces only these two fields; `isWelcomed` keeps its value.
    Object.assign(this.#state, { lv: wdLv, claimed: new Set(idsIn(wdAwardMsg)) });
    getInstance('PowerUtil').initPower(WUDAO_POWER);
  }
  get wdLv(): number {
    return this.#state.lv;
  }
  get wdAwardMsg(): string {
    return [...this.#state.claimed].join('#');
  }
  getConfigByLv(): Step | null {
    return Table.findByObj('wudaoConfig', { lv: this.wdLv });
  }
  getWuDaoPowerInfo(): WuDaoAttributes {
    return attributesOf(this.getConfigByLv());
  }

  /** Whether to show the welcome: once after each start of the game, until the player has taken a step. */
  get needsWelcome(): boolean {
    return this.wdLv === 0 && !this.#state.isWelcomed;
  }
  setWelcomed(): void {
    this.#state.isWelcomed = true;
  }

  // ---- steps

  canStep(): boolean {
    // Cost and need stand in the row of the present level: they are the price of leaving it, not
    // of having reached it.
    const row = this.getConfigByLv();
    return row !== null && nextOf(row) !== null && canPay(row.cost) && !unmetNeed(row.need);
  }
  upLv(): void {
    const row = this.getConfigByLv();
    // At the end of the ladder the player gets a tip. An unmet need only stops the request here;
    // the screen shows its words.
    if (!row || !nextOf(row)) TipsControl.show(T.MAX_LV);
    else if (checkCost(row.cost, { tip: TOO_FEW }) && !unmetNeed(row.need))
      SocketControl.send(this.WUDAOSHENGJI, null, this.upLvCall, this);
  }
  /** Takes a step. The reply names no cost, so it comes from the table. */
  upLvCall(): void {
    // Both rows are read before `lv` rises; read afterwards, they would name the cost and the
    // target of the following step.
    const row = this.getConfigByLv();
    const next = nextOf(row);
    if (!row || !next) return;
    MaterilDataManager.sub(row.cost, USEIngotMsg.WUDAO_UPLV_SUB);
    this.#state.lv++;
    // The attributes shared with the lead depend on `lv`, so the power is refreshed only after the
    // increase.
    getInstance('PowerUtil').refreshPower();
    const views = getInstance('ViewControl');
    // The step into a new grade can be a breakthrough as well, as from level 24, so the grade is
    // compared first. An ordinary step opens no panel.
    if (next.gradeLv !== row.gradeLv) views.addSmallPanel(makeView('WuDaoSuccessPanel2'));
    else if (isBreakthrough(next)) views.addSmallPanel(makeView('WuDaoSuccessPanel1'));
    Message.send(MsgCMD.WUDAOUPLVSUCCESS);
    refreshLeadRed();
  }

  // ---- awards

  stateOf({ id, needLv }: AwardRow): ClaimState {
    return claimState(this.wdLv >= needLv, this.#state.claimed.has(id));
  }
  getAwardConfig(): AwardRow[] {
    return claimableFirst(Table.getAll('wudaoAwardConfig'), (row) => this.stateOf(row));
  }
  drawAward(row: AwardRow): void {
    // Rows not yet reached or already claimed send nothing. The request carries the award so that
    // `awardCall` can fall back on it when the reply names none.
    if (this.stateOf(row) === 'claimable')
      SocketControl.send(this.WUDAOAWARD, { id: row.id, award: row.award }, this.awardCall, this);
  }
  awardCall(reply: Replies[200520], request: Requests[200520]): void {
    MaterilDataManager.add(reply.award || request.award, USEIngotMsg.WUDAO_AWARD_ADD);
    this.#state.claimed.add(request.id);
    // Sent after the id is in the set, because the open views read the states again on this
    // message.
    Message.send(MsgCMD.WUDAODRAWSUCCESS);
    refreshLeadRed();
  }

  // ---- red dots

  getAwardRedPoint(): boolean {
    return Table.getAll('wudaoAwardConfig').some((row) => this.stateOf(row) === 'claimable');
  }
  override redHandler(): boolean {
    return this.isCanOpen() && (this.canStep() || this.getAwardRedPoint());
  }
  wuDaoRedPoint(): boolean {
    return this.redHandler();
  }
}
register('WuDaoService', WuDaoService);
