import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, getInstance2, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { MaterilDataManager } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { refreshRedDots } from '../../../game/hero/redDots.ts';
import type { Replies, Requests, Row } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { PartChoice, partsText } from '../PartChoice.ts';
import { type ApplianceEquipInfo, bestFirst, NO_STRENGTH, type Strength } from '../parts.ts';

export type RecycleRow = Readonly<Row<'applianceRecycleConfig'>>;

const RECYCLE = 34003;
const TIP = { full: 309, nothingPlanned: 310, noneLeft: 311 } as const;

/** The most parts that one request can recycle. */
const MOST = 120;
/** How many parts the first tap on the one-click button adds. The second adds twice as many, and so on. */
const FIRST_STEP = 8;
/** Parts of this quality or a better one are offered only if the player has switched that on. */
const HELD_BACK = 4;

/** The level that recycling the chosen parts reaches, or else the next one, and how far the player is from it. */
export interface Preview {
  /** The level; undefined if the player has the highest one. */
  next: RecycleRow | undefined;
  /** Experience since the present level: now, after recycling the chosen parts, and at the previewed level. */
  now: number;
  soon: number;
  full: number;
}

const rows = () => Table.getAll('applianceRecycleConfig');

/** Spare parts are recycled for experience. Its levels strengthen every hero. */
export class ApplianceRecoverService {
  readonly plan = new PartChoice();
  /** All experience that was ever gained by recycling. */
  equipReExp = 0;
  #holdsBack = true;
  #step = 1;
  /** Whether parts were recycled since the pop-up opened. */
  #hasRecycled = false;
  /** The parts in the last request; empty once the pop-up has closed. */
  #requested: PartChoice['parts'] = [];

  getMsgCall(exp: number): void {
    this.equipReExp = exp;
  }

  // ---- levels

  getConfigByExp(exp: number): RecycleRow | undefined {
    return rows().findLast((row) => row.exp <= exp) ?? rows()[0];
  }
  getNowConfig(): RecycleRow | undefined {
    return this.getConfigByExp(this.equipReExp);
  }
  getEquipReLv(): number {
    return this.getNowConfig()?.lv ?? 0;
  }
  /** The attributes that every hero gets. */
  getApplianceReAtt(): Strength {
    return this.getNowConfig() ?? NO_STRENGTH;
  }
  getNextConfig(): Preview {
    const gain = this.plan.parts.reduce((sum, [part, count]) => sum + count * (part.getConfig()?.exp ?? 0), 0);
    const after = this.equipReExp + gain;
    const present = this.getNowConfig();
    const reached = this.getConfigByExp(after);
    const next = reached === present ? rows().find(({ exp }) => exp > (present?.exp ?? 0)) : reached;
    if (!present || !next) {
      // At the highest level, the bar stays full.
      const full = (present?.exp ?? 0) - (rows().at(-2)?.exp ?? 0);
      return { next, now: full, soon: full, full };
    }
    const since = (exp: number) => Math.max(0, exp - present.exp);
    return { next, now: since(this.equipReExp), soon: since(after), full: since(next.exp) };
  }

  // ---- the choice of parts

  getLimitQuality(): boolean {
    return this.#holdsBack;
  }
  setLimitQuality(): void {
    this.#holdsBack = !this.#holdsBack;
    this.removePlanReData();
  }
  /** The parts on offer, the least valuable first. */
  getReList(): ApplianceEquipInfo[] {
    return getInstance2('ApplianceService')
      .stock.spare.filter((part) => !this.#holdsBack || part.getQuailty() < HELD_BACK)
      .sort((a, b) => bestFirst(b, a));
  }
  setPlanReData(part: ApplianceEquipInfo, by: number): void {
    if (by > 0 && this.plan.total >= MOST) TipsControl.showById(TIP.full);
    else {
      this.plan.change(part, by);
      Message.send(MsgCMD.APPLIANCEEQUIPREPROPRUSH);
    }
  }
  handleAutoData(): void {
    const parts = this.getReList();
    const room = Math.min(this.#step * FIRST_STEP, MOST - this.plan.total);
    if (room <= 0) TipsControl.showById(TIP.full);
    else if (parts.length) {
      this.#step++;
      if (!this.plan.fill(parts, room)) TipsControl.showById(TIP.noneLeft);
      Message.send(MsgCMD.APPLIANCEEQUIPREPROPRUSH);
    }
  }
  removePlanReData(isClosing = false): void {
    this.plan.clear();
    this.#requested = [];
    this.#step = 1;
    if (!isClosing || !this.#hasRecycled) return;
    this.#hasRecycled = false;
    Message.send(MsgCMD.APPLIANCEEQUIPBACKRUSH);
  }

  // ---- recycling

  equipRecover(): void {
    const requested = this.plan.parts;
    if (!requested.length) {
      TipsControl.showById(TIP.nothingPlanned);
      return;
    }
    this.removePlanReData();
    this.#requested = requested;
    Message.send(MsgCMD.APPLIANCEEQUIPREPROPRUSH);
    SocketControl.send(RECYCLE, { recycleMsg: partsText(requested) }, this.equipReCall, this, this.equipReErr);
  }
  /** The request has failed: its parts are chosen again, unless the player has chosen others or closed the pop-up. */
  equipReErr(reason: string): void {
    TipsControl.show(reason, true);
    if (!this.plan.total) for (const [part, count] of this.#requested) this.plan.change(part, count);
    Message.send(MsgCMD.APPLIANCEEQUIPREPROPRUSH);
  }
  equipReCall({ cost, applianceRecycleExp }: Replies[typeof RECYCLE], { recycleMsg }: Requests[typeof RECYCLE]): void {
    const oldLv = this.getEquipReLv();
    // If the reply came after a time-out, its parts have been chosen again meanwhile.
    if (partsText(this.plan.parts) === recycleMsg) this.removePlanReData();
    this.#hasRecycled = true;
    MaterilDataManager.sub(cost, USEIngotMsg.APPLIANCEEQUIPREMOVESUB);
    this.getMsgCall(applianceRecycleExp);
    Message.send(MsgCMD.APPLIANCEEQUIPRESUCCESS);
    getInstance('PowerUtil').refreshPower();
    refreshRedDots();
    const nowLv = this.getEquipReLv();
    if (nowLv !== oldLv) getInstance('ViewControl').addSmallPanel(makeView('ApplianceNuReLvPanel', { oldLv, nowLv }));
  }
}
register('ApplianceRecoverService', ApplianceRecoverService);
