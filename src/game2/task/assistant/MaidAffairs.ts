import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { Table } from '../../../core/Table.ts';
import { affairOf, type Choice } from '../../../game/task/assistant/affairs.ts';
import { MaidShops } from './MaidShops.ts';
import { type AffairRecord, isMultiChoice, isTransShow, optionOf, recordOf } from './records.ts';
import { joinAwards } from './totals.ts';

const isShown = ({ config }: AffairRecord): boolean =>
  isTransShow(config.taskOn) && affairOf(config.type)?.isOffered?.() !== false;

/** The layer of `LittleMaidService` that lists the affairs and keeps what the player has chosen. */
export class MaidAffairs extends MaidShops {
  /** Today's results by type of affair. */
  protected readonly transOkData = new Map<number, string>();
  #records: AffairRecord[] = [];

  /** Lists the affairs anew. Open ones keep their options and ticks. */
  initTrans(): void {
    const before = new Map(this.#records.filter((it) => !it.isOK).map((it) => [it.config.id, it]));
    this.#records = Table.getAll('maidTaskConfig')
      .filter(({ type }) => affairOf(type))
      .map((row) => {
        const result = this.transOkData.get(row.type);
        return (result === undefined && before.get(row.id)) || recordOf(row, result);
      });
  }

  /** One record for each affair, those that aren't done yet first. */
  getTransactionArr(): AffairRecord[] {
    const shown = this.#records.filter((it) => it.isChose && (it.isOK || isShown(it)));
    return shown
      .filter((it) => it === shown.find(({ config }) => config.type === it.config.type))
      .sort((a, b) => Number(a.isOK) - Number(b.isOK));
  }
  getTransNum(): { ok: number; totle: number } {
    const shown = this.getTransactionArr();
    return { ok: shown.filter((it) => it.isOK).length, totle: shown.length };
  }
  /** The options of an affair that are offered to this player. */
  optionsOf(type: number): AffairRecord[] {
    return this.#records.filter((it) => it.config.type === type && isShown(it));
  }
  get #open(): AffairRecord[] {
    return this.getTransactionArr().filter((it) => !it.isOK);
  }
  protected get ticked(): AffairRecord[] {
    return this.#open.filter((it) => it.isSelect);
  }

  /** Chooses an option, or takes it back if another one is left: an affair always has one. */
  chooseOption(option: AffairRecord): void {
    const { type } = option.config;
    if (option.isOK) return;
    const others = this.optionsOf(type).filter((it) => it !== option);
    if (!isMultiChoice(type)) for (const other of others) other.isChose = false;
    option.isChose = !option.isChose || !others.some((it) => it.isChose);
    Message.send(MsgCMD.MAID_TRANS_SEL);
  }
  tickAffair({ config, isSelect }: AffairRecord): void {
    this.#tick(config.type, !isSelect);
    Message.send(MsgCMD.MAID_TRANS_SEL);
  }
  isOneKeyTrans(): boolean {
    return this.#open.length > 0 && this.#open.every((it) => it.isSelect);
  }
  oneKeyTrans(): void {
    const isSelect = !this.isOneKeyTrans();
    for (const { config } of this.#open) this.#tick(config.type, isSelect);
    Message.send(MsgCMD.MAID_TRANS_ONEKEYSEL);
  }
  #tick(type: number, isSelect: boolean): void {
    for (const record of this.#records) if (record.config.type === type && !record.isOK) record.isSelect = isSelect;
  }

  protected choiceOf({ config }: AffairRecord): Choice {
    const chosen = this.optionsOf(config.type).filter((it) => it.isChose);
    return { option: optionOf(config), options: chosen.map((it) => optionOf(it.config)), taskOn: config.taskOn };
  }
  protected pricesOf(record: AffairRecord): string[] {
    return affairOf(record.config.type)?.prices?.(this.choiceOf(record)) ?? [];
  }
  getTransCost(record: AffairRecord): string {
    return joinAwards(this.pricesOf(record));
  }
  getTransCostAll(): string {
    return joinAwards(this.ticked.map((it) => this.getTransCost(it)));
  }
  /** Marks an affair as done, with all its options. */
  protected markDone(type: number): void {
    for (const record of this.#records) if (record.config.type === type) record.isOK = true;
  }
}
