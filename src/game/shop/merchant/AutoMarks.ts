import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { ParseData } from '../../../core/parse.ts';
import { Table } from '../../../core/Table.ts';
import { readStored, store } from '../../../engine/storage.ts';
import type { Row } from '../../../schema/types.ts';
import { COPPER, currencyOf, INGOT } from './autoBuying.ts';

/** Which of the merchant's goods a player wants bought after each refresh. The device keeps it. */
export class AutoMarks {
  readonly #key: string;
  readonly #marks: Map<number, boolean>;
  #isAuto: boolean;
  #isTongBiAuto: boolean;

  constructor(userId: number) {
    this.#key = `${userId}MysteryStore`;
    this.#marks = new Map(ParseData(readStored(this.#key)).map(([id = 0, auto]) => [id, auto === 1]));
    this.#isAuto = readStored(`${this.#key}Auto`) === '1';
    this.#isTongBiAuto = readStored(`${this.#key}TB`) === '1';
  }

  /** Whether the automatic purchase is switched on. */
  get isAuto(): boolean {
    return this.#isAuto;
  }
  setViewAuto(isOn: boolean): void {
    this.#isAuto = isOn;
    store(`${this.#key}Auto`, isOn ? '1' : '0');
  }

  /** The goods that can be ticked. */
  getAutoArr(): Readonly<Row<'storeMysticalConfig'>>[] {
    return Table.getAll('storeMysticalConfig').filter(({ cost }) => [INGOT, COPPER].includes(currencyOf(cost)));
  }
  isAutoVoid(id: number): boolean {
    return this.#marks.get(id) ?? false;
  }
  setAuto(isTicked: boolean, id: number): void {
    this.#marks.set(id, isTicked);
  }

  /** Whether the box for all goods that cost copper is ticked. */
  get isTongBiAuto(): boolean {
    return this.#isTongBiAuto;
  }
  setTBAuto(isTicked: boolean): void {
    this.#isTongBiAuto = isTicked;
    for (const { id, cost } of this.getAutoArr()) {
      if (currencyOf(cost) === COPPER) this.setAuto(isTicked, id);
    }
    store(`${this.#key}TB`, isTicked ? '1' : '0');
    Message.send(MsgCMD.MYSTERY_STORE_TBAUTO);
  }

  /** Saves the ticks. If there are any, the automatic purchase is switched on. */
  saveAuto(): void {
    store(this.#key, [...this.#marks].map(([id, isTicked]) => `${id}:${Number(isTicked)}`).join('#'));
    if (![...this.#marks.values()].includes(true)) return;
    this.setViewAuto(true);
    Message.send(MsgCMD.MYSTERYSTORE_AUTO);
  }
}
