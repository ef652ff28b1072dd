import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { numberSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies, Row, TreasureBoxInfo } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { checkCost } from '../../common/cost.ts';
import { Told } from '../../common/Told.ts';
import { type ChestKind, chestKind, kindOf, speedCost } from './kinds.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    TREASURE_JIESUO: number;
  }
}

const FEATURE = 42;
const INFO = 31050;
const UNLOCK = 31051;
const SPEED_UP = 31052;
const OPEN = 31053;
const tip = { tooFew: 21, noSelection: 210, noEarlyOpening: 211, unlocking: 212 } as const;

export type ChestRow = Readonly<Row<'treasureConfig'>>;

/** Up to four chests. One at a time is unlocked, which takes its time, and then opened. */
export class TreasureService extends BaseControl {
  readonly told = new Told(() => this.getMsg());
  readonly #state = playerData(() => ({
    boxList: [] as readonly TreasureBoxInfo[],
    /** 0 while the first early opening is still free. */
    first: 0,
    /** Early openings used today. */
    count: 0,
    /** The selected chest; 0 for none. */
    id: 0,
  }));

  constructor() {
    super('TreasureUi', FEATURE);
    TimeUtil.pushZeroPointFunction(() => {
      if (this.told.isKnown) this.getMsg();
    }, this);
  }
  get boxList(): readonly TreasureBoxInfo[] {
    return this.#state.boxList;
  }
  get id(): number {
    return this.#state.id;
  }
  /** Chests light no red dot. */
  override redHandler(): boolean {
    return false;
  }

  // ---- what the server says

  getMsg(): void {
    SocketControl.fetch(INFO, this.getMsgCall, this);
  }
  getMsgCall({ boxList, first, count }: Replies[typeof INFO]): void {
    this.told.renew();
    Object.assign(this.#state, { boxList, first, count });
    // While a chest is being unlocked, no other can be selected.
    this.#state.id = this.getByBox()?.id ?? this.#state.id;
    Message.send(MsgCMD.TREASURE_MSG);
  }

  // ---- the chests

  getByIdData(id: number): TreasureBoxInfo | undefined {
    return this.boxList.find((it) => it.id === id);
  }
  getIndexData(index: number): number {
    return this.boxList[index]?.id ?? 0;
  }
  /** The chest that is being unlocked, or waits to be opened after that. */
  getByBox(): TreasureBoxInfo | undefined {
    return this.boxList.find(({ state }) => state > 0);
  }
  getBoxType(box: TreasureBoxInfo): ChestKind {
    return kindOf(box.state, TimeUtil.now(), this.#state.first === 0);
  }
  getConfig({ boxQuality }: TreasureBoxInfo): ChestRow | null {
    return Table.findByObj('treasureConfig', { qualityTreasure: boxQuality });
  }
  /** Early openings that are left today. Ours: the setting with those of a day. */
  getCount(): number {
    return numberSetting('treasure_speed_num') - this.#state.count;
  }
  getSpeedCost({ state }: TreasureBoxInfo, { costTimeTreasure }: ChestRow): string {
    return speedCost(costTimeTreasure, state - TimeUtil.now());
  }

  /** The selected chest. If there is none, the player is told what to do first. */
  selected(): TreasureBoxInfo | undefined {
    const box = this.getByIdData(this.id);
    if (!this.boxList.length) TipsControl.show(T.HUODEIBAOXIANG);
    else if (!box) TipsControl.showById(tip.noSelection);
    return box;
  }
  setBox(index: number): void {
    if (this.getByBox()) TipsControl.showById(tip.unlocking);
    else if (this.getIndexData(index) !== this.id) {
      this.#state.id = this.getIndexData(index);
      Message.send(MsgCMD.TREASURE_MSG);
    }
  }

  // ---- unlocking and opening

  /** Whether a request to open a chest is still unanswered. */
  get isAsking(): boolean {
    return [OPEN, SPEED_UP].some((command) => SocketControl.isWaiting(command));
  }
  tapBtn(): void {
    const box = this.selected();
    if (!box) return;
    const kind = this.getBoxType(box);
    if (kind === chestKind.locked) this.unlock(box.id);
    else if (kind === chestKind.unlocked) this.openBox(box.id);
    else this.speedUnlock(box.id);
  }
  /** Whether an early opening may be asked for; otherwise the player is told what is in the way. */
  isAdd(boxId: number): boolean {
    if (this.getCount() <= 0) {
      TipsControl.showById(tip.noEarlyOpening);
      return false;
    }
    const box = this.getByIdData(boxId);
    const row = box && this.getConfig(box);
    if (!row) return false;
    return this.#state.first === 0 || checkCost(this.getSpeedCost(box, row), { tip: tip.tooFew });
  }

  unlock(boxId: number): void {
    SocketControl.send(UNLOCK, { boxId }, this.unlockCall, this);
  }
  unlockCall({ boxList }: Replies[typeof UNLOCK], { boxId }: { boxId: number }): void {
    this.#state.boxList = boxList;
    Message.send(
      MsgCMD.TREASURE_JIESUO,
      boxList.findIndex(({ id }) => id === boxId),
    );
  }
  speedUnlock(boxId: number): void {
    if (this.isAdd(boxId)) SocketControl.send(SPEED_UP, { boxId }, this.speedUnlockCall, this);
  }
  speedUnlockCall({ boxList, first, count, cost, award }: Replies[typeof SPEED_UP]): void {
    Object.assign(this.#state, { boxList, count, id: 0, ...(first && { first }) });
    MaterilDataManager.sub(cost, USEIngotMsg.TREASURE_SUB);
    MaterilDataManager.add(award, USEIngotMsg.TREASURE_ADD);
    Message.send(MsgCMD.TREASURE_MSG);
  }
  openBox(boxId: number): void {
    SocketControl.send(OPEN, { boxId }, this.openBoxCall, this);
  }
  openBoxCall({ boxList, award }: Replies[typeof OPEN]): void {
    Object.assign(this.#state, { boxList, id: 0 });
    MaterilDataManager.add(award, USEIngotMsg.TREASURE_ADD);
    Message.send(MsgCMD.TREASURE_MSG);
  }
}
register('TreasureService', TreasureService);
