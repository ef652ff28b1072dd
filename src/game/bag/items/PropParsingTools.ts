import { getInstance, makeView } from '../../../core/registry.ts';
import { openItemTip } from '../tips/openItemTip.ts';
import { nextElement, numbers, readElement } from './element.ts';
import { heldCount } from './holdings.ts';
import type { ItemLook } from './ItemLooks.ts';
import { itemType } from './itemType.ts';

/** How an icon shows counts. */
export const numStyle = { amount: 0, heldOfAmount: 1, none: 2, held: 3, heldOfAmountInLine: 4 } as const;
export type NumStyle = (typeof numStyle)[keyof typeof numStyle];

/** A hero that comes back from a rebirth has this as its last number. */
const KEEPS_LEVEL = -1;
type Hook = (record: PropParsingTools) => void;

/**
 * One element of an award or a cost: the thing, how many, and all that is shown of it. These records don't come from
 * the object pool: making one costs less than keeping account of who has to give it back.
 */
export class PropParsingTools {
  static made = 0;
  static initCall: Hook | undefined;
  static addTipCall: Hook | undefined;

  id = 0;
  type = 0;
  num = 0;
  /** Chance in hundredths of a percent. A shard with its own id here stands for the whole hero. */
  odds = 0;
  /** How many the player has. */
  myNum = 0;
  /** A second list of sources, like `source`. */
  source_text = '0';
  checkpoint_source = '0';
  /** Looked up when the thing is shown, because most records are only counted. */
  #look: ItemLook | undefined;

  /** The record's place in the pop-up that shows what was gained. */
  index = 0;
  equipId = 0;
  equipLv = 0;
  equip_refine = 0;
  equipAtt = 0;
  affectionImg = '';
  price = 0;
  /** 1: an owned hero, shown with its level. */
  heroReborn = 0;

  numStyle: NumStyle = numStyle.amount;
  chance = '';
  /** 1: the icon says that the thing comes by chance. */
  chance_id = 0;
  /** 0: the name stands on a light ground; 1: on a dark one. */
  txColor = 0;
  star = 0;
  /** By how much the amount was multiplied. The icon says so if it is above 1. */
  times = 1;
  isActivity = false;
  /** A grand prize, which says so among the things that were gained. */
  isGrand = false;
  /** Handed on to the tips of relics and war souls, which don't use it. */
  isGet = 0;
  readonly code = ++PropParsingTools.made;

  /** `start` is where the element begins in a longer string. */
  constructor(element = '', start = 0) {
    if (!element) return;
    readElement(element, start);
    this.id = numbers[0];
    this.type = numbers[1];
    this.num = numbers[2];
    this.odds = numbers[3];
    this.heroReborn = numbers[5] === KEEPS_LEVEL ? 1 : 0;
    this.refreshMynum();
    PropParsingTools.initCall?.(this);
  }

  static setInitCallBack(hook: Hook | undefined): void {
    PropParsingTools.initCall = hook;
  }
  static setaddTipCallBack(hook: Hook | undefined): void {
    PropParsingTools.addTipCall = hook;
  }

  /** Looks up again how many the player has. */
  refreshMynum(): void {
    this.myNum = heldCount(this.id, this.type);
  }

  get #shown(): ItemLook {
    this.#look ??= getInstance('ItemLooks').of(this.id, this.isWholeHero ? itemType.hero : this.type);
    return this.#look;
  }
  get name(): string {
    return this.#shown.name;
  }
  get quality(): number {
    return this.#shown.quality;
  }
  get icon(): string {
    return this.#shown.icon;
  }
  get smallIcon(): string {
    return this.#shown.smallIcon;
  }
  get debrisImg(): string {
    return this.#shown.debrisImg;
  }
  get info(): string {
    return this.#shown.info;
  }
  get info1(): string {
    return this.#shown.info1;
  }
  get source(): string {
    return this.#shown.source;
  }
  get prop_num(): string {
    return String(this.num || 0);
  }
  /** Elements of shards can stand for the hero himself. */
  get isWholeHero(): boolean {
    return this.type === itemType.heroShard && this.odds === this.id;
  }
  getStr(): string {
    return `${this.id}:${this.type}:${this.num}`;
  }
  /** Whether the player has as many as are asked for. */
  isCanAdd(): boolean {
    return this.myNum >= this.num;
  }

  /** Rows of `gainWayConfig`, each once. */
  getSource(): number[] {
    const lists = [this.source, this.source_text].filter((list) => list && list !== '0');
    return [...new Set(lists.flatMap((list) => list.split('#').map(Number)))];
  }
  /** Shows where the thing comes from. */
  addSource(): void {
    if (this.source === '0') {
      this.addTip();
      return;
    }
    getInstance('ViewControl').addSmallPanel(makeView('PackSourceUI', { id: this.id, type: this.type }));
    getInstance('OpenService').guidErrorNum();
  }
  addTip(): void {
    (PropParsingTools.addTipCall ?? openItemTip)(this);
  }

  /** One record for each element, in the order of the string. */
  static PropParsingNotGroup(text: string | undefined, ...settings: Partial<Settings>): PropParsingTools[] {
    return settle(parse(text, false), settings);
  }
  /** Elements of the same thing become one record with their sum. */
  static PropParsing(text: string | undefined, ...settings: Partial<Settings>): PropParsingTools[] {
    return settle(parse(text, true), settings);
  }
  /** Highest quality first. */
  static sort(records: PropParsingTools[]): PropParsingTools[] {
    return records.sort(PropParsingTools.sortHandler);
  }
  static sortHandler(this: void, one: PropParsingTools, other: PropParsingTools): number {
    return other.quality - one.quality;
  }
}

function parse(text: string | undefined, isGrouped: boolean): PropParsingTools[] {
  const records: PropParsingTools[] = [];
  if (!text || text === '0') return records;
  for (let start = 0; start > -1; start = nextElement(text, start)) {
    const record = new PropParsingTools(text, start);
    const same = isGrouped ? records.find((it) => it.id === record.id && it.type === record.type) : undefined;
    if (same) same.num += record.num;
    else if (record.type !== itemType.hidden) records.push(record);
  }
  return records;
}
/** How the records of a list are shown, and how many of them at most; -1: all. */
type Settings = [style: NumStyle, chance_id: number, times: number, txColor: number, maxNum: number, isGet: number];

function settle(records: PropParsingTools[], settings: Partial<Settings>): PropParsingTools[] {
  if (!settings.length) return records;
  const [style = numStyle.amount, chance_id = 0, times = 1, txColor = 0, maxNum = -1, isGet = 0] = settings;
  for (const record of records) Object.assign(record, { numStyle: style, chance_id, times, txColor, isGet });
  return maxNum === -1 ? records : records.slice(0, maxNum);
}
