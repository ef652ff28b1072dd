/*
 * Holds the player's totems, fragments and counters, and answers what they give, what they can
 * still become and how the main list shows them. Server data and gains elsewhere in the game
 * change the state through the callbacks and the functions registered by name. Activation, levels
 * and stars follow one path: a local check, a request, then a callback that books the cost,
 * updates the totem and only afterwards refreshes power, dots and views. Attributes and red dots
 * are computed from the state on each call, while the scroll marks are stored and depend on the
 * last list that was built.
 */
import { MsgCMD } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { playerData } from '../../core/playerData.ts';
import { getInstance, getInstance2, makeView, register } from '../../core/registry.ts';
import { SocketControl } from '../../core/SocketControl.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { MaterilDataManager, SILENT } from '../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../game/bag/gains/USEIngotMsg.ts';
import { itemType } from '../../game/bag/items/itemType.ts';
import { SelfOpenId } from '../../game/city/SelfOpenId.ts';
import { canPay, checkCost } from '../../game/common/cost.ts';
import { FragmentBag } from '../../game/common/fragments.ts';
import { isTopRow } from '../../game/common/rowChain.ts';
import { addProperty, getInitPercentage } from '../../game/hero/power/attributes.ts';
import { refreshRedDots } from '../../game/hero/redDots.ts';
import { setFunByName } from '../../login/second/PublicGame2Fun.ts';
import type { Replies, Requests, Totem } from '../../schema/types.ts';
import { BaseControl } from '../../ui/BaseControl.ts';
import { Sound } from '../../ui/Sound.ts';
import { TipsControl } from '../../ui/TipsControl.ts';
import { addViewMsg, ViewCMD } from '../../ui/viewIds.ts';
import { getAttHe, getAttInfo, type TotemAttribute } from './attributes.ts';
import {
  ALL,
  BLANK,
  bestFirst,
  type CollectionRow,
  isSuitComplete,
  previewOf,
  ROW_HEIGHT,
  rowsByQuality,
  type SuitRow,
  suitGroups,
  type TalentPreview,
  totemsOf,
} from './collection.ts';
import { gainOf, type ReportDetail, stepsOf } from './counters.ts';
import { TotemDebris } from './TotemDebris.ts';
import { TotemInfo, type TotemShare, talentRow, totemRow } from './TotemInfo.ts';

/**
 * These numbers also index the Replies and Requests types, so each one fixes the shape of its
 * callback's arguments.
 */
const HECHENG = 200565;
const UPLV = 200566;
const UPSTAR = 200567;

/** The number that names the totems in `initPower`. */
const TOTEM_POWER = 15;
/** What the success pop-up celebrates. */
export const success = { activated: 1, star: 2 } as const;
/** What the tip shows. */
export const tipOf = { totem: 1, fragment: 2, atlas: 3 } as const;

/**
 * The star and lv totals are sums over all owned totems, not maxima.
 */
interface AttributeOverview {
  totleInfo: { totle: number; star: number; lv: number };
  jiChuAtt: TotemAttribute[];
  eWai: TotemAttribute[];
}

/** The player's totems and their fragments, and the counters with which totems grow. */
export class TotemService extends BaseControl {
  readonly #state = playerData(() => ({
    totems: [] as TotemInfo[],
    fragments: new FragmentBag((id, num) => new TotemDebris(id, num)),
    /** What each counter has reached, by its type; see `counters.ts`. */
    counters: new Map<number, number>(),
    /** Where in the list each quality begins, in pixels. */
    marks: [] as { y: number; quality: number }[],
    type: ALL as number,
    quality: 0,
    isOpenUpViw: false,
  }));

  constructor() {
    super('TotemUi', SelfOpenId.TTZL);
    addViewMsg(ViewCMD.TOTEM, this);
    // The strings are the names of methods of this class, so renaming one of these methods means
    // changing its string too.
    setFunByName('PublicGame2Fun', 'addTotem', this);
    setFunByName('PublicGame2Fun', 'setTotemDebris', this);
    setFunByName('PublicGame2Fun', 'openTotemTips', this);
    setFunByName('PublicGame2Fun', 'openTotemDebrisTips', this);
    setFunByName('PublicGame2Fun', 'getTotemNumById', this);
    setFunByName('PublicGame2Fun', 'getTotemDebrisNumById', this);
    setFunByName('PublicGame2Fun', 'refreshTotem', this);
  }

  // ---- what the player has

  get totemInfo(): readonly TotemInfo[] {
    return this.#state.totems;
  }
  get totemDebris(): readonly TotemDebris[] {
    return this.#state.fragments.all;
  }
  getTotemById(id: number): TotemInfo | undefined {
    // Undefined means that the player doesn't own the totem; much of the code uses this as its
    // ownership test.
    return this.totemInfo.find(({ totemId }) => totemId === id);
  }
  getTotemDebrisById(id: number): TotemDebris | undefined {
    return this.#state.fragments.get(id);
  }
  getTotemNumById(id: number): number {
    // A totem is owned once or not at all, so its count is 0 or 1; addTotem keeps out duplicates.
    return this.getTotemById(id) ? 1 : 0;
  }
  getTotemDebrisNumById(id: number): number {
    return this.getTotemDebrisById(id)?.num ?? 0;
  }

  /**
   * Replaces totems and counters together, and starts the power only then, because a totem's
   * counter bonus depends on both.
   */
  getMsgCall({ totem, typeNum }: Replies[1000380]): void {
    this.#state.totems = totem.map((record) => new TotemInfo(record));
    this.#state.counters = new Map(typeNum.map(({ id, num }) => [id, num]));
    getInstance('PowerUtil').initPower(TOTEM_POWER);
  }
  getMsgDebrisCall({ idNum }: Replies[1000381]): void {
    this.#state.fragments.replace(idNum);
    Message.send(MsgCMD.TOTEMDRADD);
  }
  /** Adds a new totem. If the player has it already, it stays as it is. */
  addTotem(totemId: number): void {
    if (this.getTotemById(totemId)) return;
    // The totem is in the list before power is computed and the message goes out, so whoever
    // reacts can already find it.
    this.#state.totems.push(new TotemInfo({ totemId, totemLv: 0, totemStar: 1 }));
    getInstance('PowerUtil').initPower(TOTEM_POWER);
    Message.send(MsgCMD.TOTEMADD);
  }
  setTotemDebris(id: number, by: number): void {
    this.#state.fragments.change(id, by);
    Message.send(MsgCMD.TOTEMDRADD);
  }
  #setTotemById(id: number, record: Totem | null | undefined): TotemInfo | undefined {
    const totem = this.getTotemById(id);
    // Changes the existing object instead of replacing it, so references held elsewhere see the
    // new values. Without a record the totem stays as it is and is still returned.
    if (totem && record) Object.assign(totem, { totemLv: record.totemLv, totemStar: record.totemStar });
    return totem;
  }

  openTotemTips(id: number): void {
    getInstance('ViewControl').addSmallPanel(makeView('TotemTips', { type: tipOf.totem, id }));
  }
  openTotemDebrisTips(id: number): void {
    getInstance('ViewControl').addSmallPanel(makeView('TotemTips', { type: tipOf.fragment, id }));
  }

  // ---- activation, levels and stars

  heCheng(totemId: number): void {
    if (this.isJiHuoById(totemId)) {
      SocketControl.send(HECHENG, { totem: `${totemId}:${itemType.totem}:1` }, this.heChengCall, this);
    }
  }
  heChengCall({ cost, award }: Replies[typeof HECHENG], request: Requests[typeof HECHENG]): void {
    MaterilDataManager.sub(cost, USEIngotMsg.TOTEMHECHENG_SUB);
    MaterilDataManager.add(award, USEIngotMsg.TOTEMHECHENG_ADD, SILENT);
    // The request reads "id:type:1", and parseInt stops at the first colon. The lookup has to
    // follow the booking of the award, since the totem is celebrated only if it is in the list by
    // then.
    const totem = this.getTotemById(Number.parseInt(request.totem, 10));
    if (award && totem) {
      getInstance('PowerUtil').refreshPower();
      getInstance('ViewControl').addSmallPanel(makeView('TotemSuccess', { type: success.activated, totem }));
    }
    refreshRedDots();
  }

  /**
   * Does nothing for a totem that isn't owned or has no level row. At the top level it shows a
   * hint, and otherwise the request goes out only if the cost check passes. The level itself
   * changes in upLvCall, from the server's record.
   */
  upLv(totemId: number, number = 1): void {
    const totem = this.getTotemById(totemId);
    const row = totem?.getLvConfig();
    if (!totem || !row) return;
    if (isTopRow(row)) TipsControl.show(T.TOTEM7);
    else if (checkCost(totem.getUpLvCost())) SocketControl.send(UPLV, { totemId, number }, this.upLvCall, this);
  }
  upLvCall({ cost, userTotem }: Replies[typeof UPLV], { totemId }: Requests[typeof UPLV]): void {
    // What is subtracted is the cost that the server reports, not the one checked before the
    // request.
    MaterilDataManager.sub(cost, USEIngotMsg.TOTEMUPLV_SUB);
    this.#setTotemById(totemId, userTotem);
    getInstance('PowerUtil').refreshPower();
    refreshRedDots();
    Message.send(MsgCMD.TOTEMUPLV);
    Sound.playEffect('shengji.mp3');
  }

  /**
   * Works as upLv does, with the star's row and cost. The star changes only when upStarCall gets
   * the server's record.
   */
  upStar(totemId: number, number = 1): void {
    const totem = this.getTotemById(totemId);
    const row = totem?.getStarConfig();
    if (!totem || !row) return;
    if (isTopRow(row)) TipsControl.show(T.TOTEM8);
    else if (checkCost(totem.getUpStarCost())) SocketControl.send(UPSTAR, { totemId, number }, this.upStarCall, this);
  }
  upStarCall({ cost, userTotem }: Replies[typeof UPSTAR], { totemId }: Requests[typeof UPSTAR]): void {
    MaterilDataManager.sub(cost, USEIngotMsg.TOTEMSTAR_SUB);
    const totem = this.#setTotemById(totemId, userTotem);
    // The cost is already booked at this point; only the celebration and the refreshes need the
    // totem.
    if (!totem) return;
    getInstance('PowerUtil').refreshPower();
    getInstance('ViewControl').addSmallPanel(makeView('TotemSuccess', { type: success.star, totem }));
    refreshRedDots();
    Message.send(MsgCMD.TOTEMUPSTAR);
  }

  // ---- counters

  getTypeNum(type: number): number {
    return this.#state.counters.get(type) ?? 0;
  }
  /**
   * The rounding down and the cap per totem are applied by TotemInfo.multiple, not here.
   */
  getNumByType(type: number, divisor: number): number {
    return stepsOf(type, this.getTypeNum(type), divisor);
  }
  /** Raises a counter, also if no totem of the player grows with it yet. */
  refreshTotem(type: number, amount: number, detail?: ReportDetail): void {
    // The report is turned into a gain and added to the old value, because setTypeNum expects the
    // new total.
    this.setTypeNum(type, this.getTypeNum(type) + gainOf(type, amount, detail));
  }
  /** Sets a counter. If a totem has grown by a step, the heroes' power is computed anew. */
  setTypeNum(type: number, value: number): void {
    // Must run both before and after the change, hence a function. Since multiple is rounded down
    // and capped, many changes leave the sum alone: a totem capped at 5 still counts 5 when its
    // steps go from 5.2 to 6.1, and the power isn't computed again.
    const steps = () => this.totemInfo.reduce((sum, totem) => sum + totem.multiple, 0);
    const before = steps();
    this.#state.counters.set(type, value);
    if (steps() !== before) getInstance('PowerUtil').refreshPower();
  }
  /** The push for counters that only the server can count. */
  counterCall({ type, num }: Replies[33424]): void {
    // The pushed number is the new total and replaces the old one, unlike the amount in
    // refreshTotem.
    this.setTypeNum(type, num);
  }

  // ---- what totems give

  getTotemAtt(): { attr: TotemShare['attr']; talentIds: number[] } {
    // A totem without a configuration row yields null and drops out here. Talents are handed on as
    // ids and are not part of the summed attributes, except for star talents that grow with a
    // counter.
    const shares = this.totemInfo.flatMap((totem) => totem.getTotemAtt() ?? []);
    return {
      attr: shares.reduce((sum, { attr }) => addProperty(sum, attr), getInitPercentage()),
      talentIds: [
        ...shares.flatMap(({ totemTalentIds }) => totemTalentIds),
        ...this.getJiHuoSuit().map(({ talentId }) => Number.parseInt(talentId, 10) || 0),
      ],
    };
  }

  getSuit(): SuitRow[][] {
    return suitGroups();
  }
  isJiHuoSuit(row: SuitRow): boolean {
    return isSuitComplete(row, (id) => this.getTotemById(id));
  }
  /** The last complete step of each suit. */
  getJiHuoSuit(): SuitRow[] {
    // Steps of a suit don't add up. If the first two of three are complete, only the second is
    // returned and only its talent counts; a suit without a complete step contributes nothing.
    return this.getSuit().flatMap((steps) => steps.findLast((row) => this.isJiHuoSuit(row)) ?? []);
  }

  /** The totems' own attributes together, and apart from them what levels, stars, talents and counters add. */
  getAttAllShow(): AttributeOverview {
    const jiChuAtt: TotemAttribute[] = [];
    const eWai: TotemAttribute[] = [];
    const totleInfo = { totle: this.totemInfo.length, star: 0, lv: 0 };
    for (const totem of this.totemInfo) {
      totleInfo.star += totem.totemStar;
      totleInfo.lv += totem.totemLv;
      const { attr, totemTalentIds } = totem.getEWaiAtt();
      // The return value isn't used: the two arrays themselves gather the sums from one totem to
      // the next.
      getAttHe(jiChuAtt, getAttInfo(totem.getConfig()));
      // Talents that count once come as ids and are added here. A star talent tied to a counter is
      // already inside attr and missing from the ids, so it isn't counted twice.
      getAttHe(eWai, getAttInfo(totemTalentIds.reduce((sum, id) => addProperty(sum, talentRow(id)), attr)));
    }
    return { totleInfo, jiChuAtt, eWai };
  }

  // ---- the main list

  /** Whether the panel for levels or stars is open. Then no second one opens. */
  get isOpenUpViw(): boolean {
    return this.#state.isOpenUpViw;
  }
  /**
   * Stores the flag and nothing more; setting it neither opens nor closes a panel.
   */
  set isOpenUpViw(isOpen: boolean) {
    this.#state.isOpenUpViw = isOpen;
  }
  get currType(): number {
    return this.#state.type;
  }
  set currType(type: number) {
    this.#state.type = type;
  }
  get currQuality(): number {
    return this.#state.quality;
  }
  set currQuality(quality: number) {
    this.#state.quality = quality;
  }

  getTotemType(): { type: number; txt: string }[] {
    // The set keeps the order of insertion, so the entry for all types comes first and each type
    // follows once.
    const types = new Set([ALL, ...totemsOf(ALL).map(({ type }) => type)]);
    return [...types].map((type) => ({ type, txt: T.TOTEM1[type] ?? '' }));
  }
  /** The qualities of a type, the worst first. With `isSet`, also chooses the best one that the player owns. */
  getTotemQuality(isSet = false, type = this.currType): number[] {
    // Sorting happens on a copy, because sort would otherwise reorder the list that totemsOf
    // returns.
    const rows = [...totemsOf(type)].sort((one, other) => one.quality - other.quality);
    const best = rows.findLast(({ id }) => this.getTotemById(id));
    // With owned qualities 2 and 4, the choice becomes 4. If the player owns none of this type,
    // the earlier choice stays, and the returned list is the same either way.
    if (isSet && best) this.currQuality = best.quality;
    return [...new Set(rows.map(({ quality }) => quality))];
  }
  /** The rows of the main list, of two totems each, the best first. A blank row stands before them and after them. */
  getTotemByType(type = this.currType): CollectionRow[] {
    const rows = rowsByQuality([...totemsOf(type)].sort(bestFirst), 2);
    // Marks of an earlier type would give wrong qualities, so each call starts afresh. Fetching
    // the rows therefore also changes what getRecordYandQ answers.
    this.#state.marks = [];
    // Each real row gets a mark, counted without the leading blank row: the first real row lies at
    // 0, the second at one row height. The first slot is read unchecked, so no row may be empty.
    for (const [i, row] of rows.entries()) this.setRecordYandQ(i * ROW_HEIGHT, row[0]!.quality);
    const blank = [BLANK, BLANK] as const;
    return [blank, ...rows, blank];
  }
  /** Remembers that a quality begins at `y` in the list. */
  setRecordYandQ(y: number, quality: number): void {
    // A known position is overwritten, a new one goes to the end. getRecordYandQ relies on the
    // marks being in ascending order, so new positions have to be added from top to bottom.
    const mark = this.#state.marks.find((it) => it.y === y);
    if (mark) mark.quality = quality;
    else this.#state.marks.push({ y, quality });
  }
  getRecordYandQ(y: number): number {
    const { marks } = this.#state;
    // Takes the last mark at or above the position. With rows of quality 6, 6 and 5, one and a
    // half row heights still gives 6. A negative position falls back to the first mark, and
    // without marks the answer is -1.
    return (marks.findLast((mark) => mark.y <= y) ?? marks[0])?.quality ?? -1;
  }
  /** The row before a quality's first owned totem, or with `isTop` the one before the quality's first row. */
  getIndexByQuality(isTop = false, quality = this.currQuality, type = this.currType): number {
    // Blank rows become empty but keep their place, so the indexes still match the list. The call
    // also rebuilds the marks for this type.
    const rows = this.getTotemByType(type).map((row) => row.filter((slot) => slot !== BLANK));
    const first = rows.findIndex((row) => row[0]?.quality === quality);
    if (first < 0) return 0;
    // The leading blank row puts the first match at index 1 or later, so this can't go below 0.
    if (isTop) return first - 1;
    // The search ends at an owned totem or at another quality. The empty rows never end it, as
    // some is false for them.
    const isEnd = (row: (typeof rows)[number]) =>
      row.some((slot) => slot.quality !== quality || this.getTotemById(slot.id));
    // Say quality 5 fills rows 3 to 5. With an owned totem in row 4 the result is 3; with none
    // owned, row 6 of the next quality ends the search and the result is 5. If nothing ends it, -1
    // - 1 is raised to 0.
    return Math.max(0, rows.findIndex((row, i) => i >= first && isEnd(row)) - 1);
  }

  // ---- previews

  /** All star talents of a totem; null if it has none. */
  getStarPreview(id: number): TalentPreview[] | null {
    const [totem, config] = [this.getTotemById(id), totemRow(id)];
    // The cap matters only for totems that grow with a counter; others, and those not owned, pass
    // 0.
    const max = config?.conditionType ? (totem?.getAttMaxByStar() ?? 0) : 0;
    return config ? previewOf(config.starTalent, totem?.totemStar ?? -1, T.XING, max) : null;
  }
  getLvPreview(id: number): TalentPreview[] | null {
    const config = totemRow(id);
    // A totem that isn't owned passes -1, which is below the level 0 of a new one and keeps the
    // two cases apart.
    return config ? previewOf(config.lvTalent, this.getTotemById(id)?.totemLv ?? -1, T.LV) : null;
  }

  // ---- red dots

  isJiHuoById(id: number): boolean {
    return this.getTotemDebrisById(id)?.isJiHuo() ?? false;
  }
  isJiHuoTotemDr(): boolean {
    return this.#state.fragments.composable.length > 0;
  }
  isUpLvTotemById(id: number): boolean {
    // An empty cost means that there is no next level, not that it is free, so it must be ruled
    // out before canPay is asked. A totem that isn't owned gives undefined and ends the same way.
    const cost = this.getTotemById(id)?.getUpLvCost();
    return Boolean(cost) && canPay(cost);
  }
  isUpStarTotemById(id: number): boolean {
    const cost = this.getTotemById(id)?.getUpStarCost();
    return Boolean(cost) && canPay(cost);
  }
  isUpToteom(): boolean {
    return this.totemInfo.some(({ totemId }) => this.isUpLvTotemById(totemId) || this.isUpStarTotemById(totemId));
  }
  /** Whether a totem can be activated, or its level or star raised. */
  hasRed(id: number): boolean {
    // Both upgrade checks are false for a totem that isn't owned, so only activation can light its
    // dot.
    return this.isJiHuoById(id) || this.isUpLvTotemById(id) || this.isUpStarTotemById(id);
  }
  getTotemRed(): boolean {
    // Covers the whole totem screen, unlike hasRed, which looks at a single totem. The first
    // source that is true ends the chain, so the later ones aren't asked.
    return (
      this.isJiHuoTotemDr() ||
      this.isUpToteom() ||
      getInstance2('TotemAmplifyService').getRed() ||
      getInstance2('TTZLService').redHandler()
    );
  }
  override redHandler(): boolean {
    return this.getTotemRed();
  }
}
register('TotemService', TotemService);
