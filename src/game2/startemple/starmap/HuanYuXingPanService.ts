/*
 * Keeps the player's star map entries, pieces, weekly conversions and conversion choice in one
 * state object. getMsg fills it after the login; later the reply handlers write each result into
 * the state first and then send a message on which views redraw. Which piece is worn isn't stored
 * with the piece but in `placeEquip` of its map, as pairs of site and piece id. Suits and
 * attribute totals are worked out from the state on each call, so they need no upkeep.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn, ParseData, ParseData1 } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, getInstance2, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { MaterilDataManager } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { itemType } from '../../../game/bag/items/itemType.ts';
import { startOfWeek } from '../../../game/common/phases.ts';
import { setFunByName } from '../../../login/second/PublicGame2Fun.ts';
import type { MapLongLongInfo, Replies, Requests, UserTurntableInfo } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { addViewMsg, ViewCMD } from '../../../ui/viewIds.ts';
import { noTotals, type StarTotals } from './attributes.ts';
import type { HuanYuXingPan } from './HuanYuXingPan.ts';
import { pieceItem, STAR_MAP_FEATURE, sortVoid, sortVoid1, XingChenEquipInfo } from './pieces.ts';
import { activeSuits, type SuitRow, suitsToShow } from './suits.ts';
import { addMap, addSuits } from './totals.ts';

/**
 * Types the payload of this message: the piece that has grown, or undefined if no piece with its
 * id is found.
 */
declare module '../../../core/Message.ts' {
  interface EventData {
    ZWSD_EQUIP_UPLV: XingChenEquipInfo | undefined;
  }
}

const views = () => getInstance('ViewControl');

/** The three star maps and their pieces. Where a map or a site can be named, 0 means any. */
export class HuanYuXingPanService extends BaseControl<HuanYuXingPan> {
  readonly WEAR = 33874;
  readonly DOWN = 33875;
  readonly PROPCONVERT = 33879;

  /**
   * The lists in here are replaced, not changed in place: a change builds a new array or object
   * and assigns it.
   */
  readonly #state = playerData(() => ({
    hyxpIndex: 1,
    destiny: [] as readonly UserTurntableInfo[],
    xingChenEquipArr: [] as readonly XingChenEquipInfo[],
    conversions: { week: 0, count: 0 },
    /** The kind of piece to give up, the one that is marked while the player chooses, and what he wants for it. */
    propCost: '',
    varCost: '',
    propAward: '',
  }));

  constructor() {
    super('HuanYuXingPan', STAR_MAP_FEATURE);
    addViewMsg(ViewCMD.ZWSDHYXP, this);
    setFunByName('PublicGame2Fun', 'getXcEquipNumById', this);
    setFunByName('PublicGame2Fun', 'addZwSdTips', this);
  }

  /** Called after the login. */
  getMsg(equipMap: readonly MapLongLongInfo[], destiny: readonly UserTurntableInfo[], weekNum: number): void {
    const xingChenEquipArr = equipMap.map((entry) => new XingChenEquipInfo(entry));
    Object.assign(this.#state, { destiny, xingChenEquipArr });
    // The setter stamps the count with the current week, so it must not be written into the state
    // directly.
    this.weekNum = weekNum;
    // The levels of the sites come from `placeLv` of the same entries but live on in
    // HyXpRefineService. Later refinings are written there, so `placeLv` in `destiny` stays as the
    // login gave it.
    getInstance2('HyXpRefineService').msgInit(destiny);
    getInstance('PowerUtil').initPower(STAR_MAP_FEATURE);
  }
  /** Pieces were gained. Those that the login has already told of aren't added a second time. */
  addEquipCall({ equipMap }: Replies[1100143]): void {
    for (const entry of equipMap) this.addXingChenEquip(entry);
    Message.send(MsgCMD.HYXPBATTLECHANGE);
  }
  addXingChenEquip(entry: MapLongLongInfo): void {
    // Removing the id first makes this an add or a replace, so an id never occurs twice through
    // it. Adding id 7 to the ids 7, 9 gives 9, 7: the replaced piece moves to the end.
    this.subXingChenEquip(entry.key);
    this.#state.xingChenEquipArr = [...this.xingChenEquipArr, new XingChenEquipInfo(entry)];
  }
  subXingChenEquip(id: number): void {
    this.#state.xingChenEquipArr = this.xingChenEquipArr.filter((piece) => piece.id !== id);
  }

  /** The map that the player looks at, 1 to 3. */
  get hyxpIndex(): number {
    return this.#state.hyxpIndex;
  }
  chooseMap(map: number): void {
    this.#state.hyxpIndex = map;
    // The number of a map serves as the type of a temple too, so a change of map also moves the
    // temple service.
    getInstance2('ShenDianCopyService').copyType = map;
    getInstance2('ZwSdUpLvService').initData();
  }
  get destiny(): readonly UserTurntableInfo[] {
    return this.#state.destiny;
  }
  /**
   * Gives undefined for a map without an entry, which callers have to expect.
   */
  getMap(map = this.hyxpIndex): UserTurntableInfo | undefined {
    return this.destiny.findLast(({ id }) => id === map);
  }
  #changeMap(map: number, change: Partial<UserTurntableInfo>): void {
    // The login may leave out a map that the player has never used.
    const unused = { id: map, lv: 0, exp: 0, placeEquip: '', placeLv: '' };
    const maps = this.getMap(map) ? this.destiny : [...this.destiny, unused];
    // A blank entry added above passes through the same merge, so a first change to a map needs no
    // special case. Fields that `change` doesn't name keep their values.
    this.#state.destiny = maps.map((it) => (it.id === map ? { ...it, ...change } : it));
  }

  // ---- pieces

  get xingChenEquipArr(): readonly XingChenEquipInfo[] {
    return this.#state.xingChenEquipArr;
  }
  getXcEquipNumById(equipId: number): number {
    return this.xingChenEquipArr.filter((piece) => piece.equipId === equipId).length;
  }
  /** By site, the piece that is worn there. */
  wornSites(map: number): ReadonlyMap<number, number> {
    // The pairs [1, 501] and [2, 502] become a lookup from site 1 to piece 501 and from site 2 to
    // piece 502. The second number is the id of a single piece, not of its kind.
    return new Map(ParseData(this.getMap(map)?.placeEquip).map(([site = 0, id = 0]) => [site, id]));
  }
  isWear(site: number, id: number, map = 0): boolean {
    // Here a map of 0 falls back to the map on view, since the sites of one definite map have to
    // be looked up.
    return this.wornSites(map || this.hyxpIndex).get(site) === id;
  }
  isWorn({ siteId, id, type }: XingChenEquipInfo): boolean {
    // Passes the piece's own map, so the answer doesn't depend on which map is on view.
    return this.isWear(siteId, id, type);
  }
  /** The pieces that fit a site: the worn one first, then the best. */
  getBattleArr({ siteId, type }: { siteId: number; type: number }): XingChenEquipInfo[] {
    const fitting = this.#ofMap(type).filter((piece) => !siteId || piece.siteId === siteId);
    const isWorn = (piece: XingChenEquipInfo) => this.isWorn(piece);
    // Only the pieces that aren't worn are sorted; a worn one stays in front even if a better one
    // is at hand.
    return [...fitting.filter(isWorn), ...fitting.filter((piece) => !isWorn(piece)).sort(sortVoid)];
  }
  getXingChenEquipBySiteId(site: number, map = this.hyxpIndex): XingChenEquipInfo | undefined {
    return this.#ofMap(map).find(
      (piece) => (!site || piece.siteId === site) && this.isWear(site, piece.id, piece.type),
    );
  }
  getXingChenEquipArrByType(map: number): XingChenEquipInfo[] {
    return this.#ofMap(map).sort(sortVoid);
  }
  getXingChenEquipArrByType1(map: number): XingChenEquipInfo[] {
    return this.#ofMap(map).sort(sortVoid1);
  }
  /**
   * Conversion draws on this list, which keeps worn pieces from being offered or given up.
   */
  getNotWearEquip(map: number): XingChenEquipInfo[] {
    return this.#ofMap(map).filter((piece) => !this.isWorn(piece));
  }
  #ofMap(map: number): XingChenEquipInfo[] {
    // filter returns a new array even when 0 lets every piece through, so callers may sort the
    // result in place without reordering the state.
    return this.xingChenEquipArr.filter(({ type }) => !map || type === map);
  }

  // ---- wearing

  /** For a site of the map on view, shows the worn piece, or those that could be worn, or else a kind that fits. */
  touchEquip(site: number): void {
    // The fields are named like the columns of zwsdEquipConfig, so the same object serves the
    // panel and the table search below.
    const place = { siteId: site, type: this.hyxpIndex };
    const worn = this.getXingChenEquipBySiteId(site);
    if (worn) views().addSmallPanel(makeView('ZwSdNuTips', worn));
    else if (this.getBattleArr(place).length) views().addSmallPanel(makeView('XingChenBattlePanel', place));
    else {
      const row = Table.findByObj('zwsdEquipConfig', place);
      if (row) this.addZwSdTips(row.id);
    }
  }
  /** Shows the tip of a kind of piece. */
  addZwSdTips(equipId: number): void {
    views().addSmallPanel(makeView('ZwSdTips', equipId));
  }
  wear(suitId: number, equipId: number): void {
    SocketControl.send(this.WEAR, { type: this.hyxpIndex, suitId, equipId }, this.wearCall, this);
  }
  down(suitId: number): void {
    SocketControl.send(this.DOWN, { type: this.hyxpIndex, suitId }, this.wearCall, this);
  }
  /**
   * Serves both wearing and taking off, because the reply brings the whole record of the map's
   * sites. The map comes from the request, so a change of tab before the reply arrives does no
   * harm.
   */
  wearCall({ equipRecord }: Replies[33874], { type }: Pick<Requests[33874], 'type'>): void {
    this.#changeMap(type, { placeEquip: equipRecord });
    getInstance('PowerUtil').refreshPower();
    Message.send(MsgCMD.HYXPBATTLECHANGE);
  }

  // ---- growing

  /** A map was strengthened with items and pieces. */
  lvUp({ lv, exp }: Replies[33876], { type, optionalCost }: Requests[33876]): void {
    this.#changeMap(type, { lv, exp });
    // An entry of the kind `itemType.prop` is passed over; for any other kind the id is that of a
    // used piece, which leaves the list.
    for (const [id = 0, kind] of ParseData(optionalCost)) if (kind !== itemType.prop) this.subXingChenEquip(id);
    Message.send(MsgCMD.ZWSD_LUNPAN_UPLV);
  }
  /** A piece has reached its next tier. */
  equipUpLv({ equip, cost, costEquip }: Replies[33878], { equipId: id }: Requests[33878]): void {
    MaterilDataManager.sub(cost, USEIngotMsg.HUANYUXINGPANCONVERT);
    // Without a piece in the reply only the cost is booked: no piece changes, and neither message
    // nor tip follows.
    if (!equip) return;
    for (const used of costEquip) this.subXingChenEquip(used);
    // The piece keeps its id, and `placeEquip` names pieces by id, so a worn piece stays worn
    // after it has grown.
    this.addXingChenEquip({ key: id, value: equip });
    // The piece is looked up again because the line above put a new object in the place of the old
    // one.
    Message.send(
      MsgCMD.ZWSD_EQUIP_UPLV,
      this.xingChenEquipArr.find((piece) => piece.id === id),
    );
    getInstance('PowerUtil').refreshPower();
    TipsControl.show(T.SHENGJIECHENGGONG);
  }

  // ---- suits and attributes

  #suitRows(map: number): readonly SuitRow[] {
    return Table.findArrByObj('zwsdEquipSuitConfig', { type: map });
  }
  #wornOn({ placeEquip }: UserTurntableInfo): XingChenEquipInfo[] {
    // Takes the piece ids out of the pairs. The result follows the order of the piece list, not
    // that of the sites.
    const ids = ParseData(placeEquip).map(([, id]) => id);
    return this.xingChenEquipArr.filter(({ id }) => ids.includes(id));
  }
  /** The active suits of a map. */
  getAllJieji(entry: UserTurntableInfo | undefined): SuitRow[] {
    // Each worn piece gives one tier, repeats included: three pieces of tier 2 and one of tier 4
    // give 2, 2, 2 and 4 in some order. A map without an entry has no suits.
    const tiers = entry ? this.#wornOn(entry).map(({ classLv }) => classLv) : [];
    return entry ? activeSuits(this.#suitRows(entry.id), tiers) : [];
  }
  isActivationTzSx(num: number, classLv: number, map: number): boolean {
    // Both numbers have to match in the same active row.
    return this.getAllJieji(this.getMap(map)).some((suit) => suit.num === num && suit.classLv === classLv);
  }
  getSuitArr(map: number): SuitRow[] {
    return suitsToShow(this.#suitRows(map), this.getAllJieji(this.getMap(map)));
  }
  /** What one map adds to all heroes. */
  sxData(map: number): StarTotals {
    // A map without an entry leaves the list empty, and the totals stay as noTotals gives them.
    return this.#totalsOf(this.destiny.filter(({ id }) => id === map));
  }
  /** What all maps add to all heroes. */
  getZwSdAtt(): StarTotals {
    return this.#totalsOf(this.destiny);
  }
  #totalsOf(maps: readonly UserTurntableInfo[]): StarTotals {
    const totals = noTotals();
    for (const entry of maps) {
      const level = Table.findArrByObj('zwsdLvConfig', { type: entry.id, lv: entry.lv })[0];
      // A map without a row for its level adds neither level nor pieces here, though its suits are
      // still counted below. Pieces without a config are left out.
      if (level)
        addMap(
          totals,
          level,
          this.#wornOn(entry).flatMap(({ config }) => config ?? []),
        );
    }
    // The suits follow in a loop of their own, so addSuits gets totals that already hold the
    // levels and pieces of all the maps passed in.
    for (const entry of maps) addSuits(totals, this.getAllJieji(entry));
    return totals;
  }

  // ---- conversion

  /** Conversions made this week. */
  get weekNum(): number {
    const { week, count } = this.#state.conversions;
    // A count from another week reads as 0, so nothing has to reset it when the week turns: 4
    // conversions stored last week count as none now.
    return week === startOfWeek(TimeUtil.now()) ? count : 0;
  }
  set weekNum(count: number) {
    this.#state.conversions = { week: startOfWeek(TimeUtil.now()), count };
  }
  get propCost(): string {
    return this.#state.propCost;
  }
  set propCost(item: string) {
    this.#state.propCost = item;
  }
  get varCost(): string {
    return this.#state.varCost;
  }
  set varCost(item: string) {
    this.#state.varCost = item;
  }
  get propAward(): string {
    return this.#state.propAward;
  }
  set propAward(item: string) {
    this.#state.propAward = item;
  }
  converInit(): void {
    // Clears the whole choice at once, so no award stays behind that belongs to an earlier cost.
    Object.assign(this.#state, { propCost: '', varCost: '', propAward: '' });
  }

  /** The pieces that may be given up, as an award's text with one entry for each piece. */
  getConverArr(map: number): string {
    const allowed = ParseData1(Table.get('zwsdCompoundConfig', map)?.cost);
    // The table names kinds of pieces, so the comparison uses `equipId`, not the id of the single
    // piece.
    const pieces = this.getNotWearEquip(map).filter(({ equipId }) => allowed.includes(equipId));
    return pieces.map(({ equipId }) => pieceItem(equipId)).join('#');
  }
  /** The pieces of the chosen kind. */
  get convertible(): XingChenEquipInfo[] {
    const [equipId] = ParseData1(this.propCost, ':');
    return this.getNotWearEquip(this.hyxpIndex).filter((piece) => piece.equipId === equipId);
  }
  propConvert(selectNum: number, map = this.hyxpIndex): void {
    // Takes the first pieces of the chosen kind in list order and turns them into their own ids,
    // since the request names single pieces.
    const costEquipId = this.convertible.slice(0, selectNum).map(({ id }) => id);
    const fields = { propId: map, costEquipId: costEquipId.join('#'), selectNum };
    // With no piece to give up, nothing is sent.
    if (costEquipId.length) SocketControl.send(this.PROPCONVERT, fields, this.propConvertCall, this);
  }
  propConvertCall({ award }: Replies[33879], { selectNum, costEquipId }: Requests[33879]): void {
    MaterilDataManager.add(award, USEIngotMsg.HUANYUXINGPANCONVERT);
    // Reads through the getter and writes through the setter, so a new week starts from 0: after 4
    // conversions last week, 2 now give 2, not 6.
    this.weekNum += selectNum;
    // The ids come from the request, so exactly the pieces that were sent leave the list, even if
    // the player has chosen another kind since.
    for (const id of idsIn(costEquipId)) this.subXingChenEquip(id);
    Message.send(MsgCMD.ZWSD_CONVER);
  }
}
register('HuanYuXingPanService', HuanYuXingPanService);
