/*
 * Keeps the children's equipment and fragments, sends the requests that change them and applies
 * the replies. Who wears a piece isn't stored here: a piece asks `ZiNvService` through
 * `dressHero`, so replies about wearing are handed to that service first. Changes then end in a
 * refresh of the red dots and a `PACK_UPDATA` message, and star and wearing replies add a message
 * of their own for the open panels. The order matters, because power, red dots and panels are
 * worked out from the data as it stands at that moment.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn, ParseData4 } from '../../../core/parse.ts';
import { getInstance, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Node } from '../../../engine/Node.ts';
import { MaterilDataManager, SILENT, silentForAssistant } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { PropParsingTools } from '../../../game/bag/items/PropParsingTools.ts';
import { canPay, checkCost } from '../../../game/common/cost.ts';
import { FragmentBag } from '../../../game/common/fragments.ts';
import { bonusesOf } from '../../../game/equip/power.ts';
import type { Bonus } from '../../../game/hero/power/attributes.ts';
import { refreshRedDots } from '../../../game/hero/redDots.ts';
import type { ChildPiece, DressedChild } from '../../../login/second/facade/growth.ts';
import { setFunByName } from '../../../login/second/PublicGame2Fun.ts';
import type { Replies, Requests, UserChildrenInfo } from '../../../schema/types.ts';
import { Sound } from '../../../ui/Sound.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { bestFirst, type PieceRow, pieceItem, SLOTS, ZiNvEquipDsModel, ZiNvEquipInfoModel } from './records.ts';
import { showSlots } from './slots.ts';
import { suitsInForce } from './suits.ts';

/**
 * Values of `worn` in `getZiNvEquipArr`. The third, 2 for worn pieces, is what remains when
 * neither of these matches.
 */
const [ALL, FREE] = [0, 1] as const;
const ONE_KIND = 1;

/**
 * The methods that the constructor publishes by name under `PublicGame2Fun`. Renaming one of them
 * means changing its entry here and its callers there.
 */
const facadeNames = [
  'getAllZiNvEquipDsRed',
  'getZiNvEquipArr',
  'getZiNvEquipById',
  'getZiNvEquipDressRed',
  'getZiNvEquipDsNumById',
  'getZiNvEquipIntro',
  'getZiNvEquipNumById',
  'getZiNvEquipUpStarRed',
  'getZiNvSuitAtt',
  'getZinvEquipDressHasRed',
  'refreshZiNvEquipOne',
  'setZiNvEquipDsByIdAndNum',
  'ziNvEquipCompose',
] as const;

const children = () => getInstance('ZiNvService');

/** The children's equipment and its fragments. Only the children's slots tell who wears a piece. */
export class ZiNvEquipService {
  readonly CHILDREN_EQUIP_DEBRIS_COMPOUND = 31115;
  readonly CHILDREN_EQUIP_STAR_UP = 31117;
  readonly CHILDREN_EQUIP_DRESS = 31118;
  readonly CHILDREN_EQUIP_ONE_KEY_DRESS = 31119;
  readonly CHILDREN_EQUIP_UNDRESS = 31120;
  readonly CHILDREN_EQUIP_ONE_KEY_UNDRESS = 31121;

  /**
   * Replaced by a new array at a login and after a star, so a reference kept from before goes
   * stale. The pieces in it are the same objects as long as they are held.
   */
  ziNvEquipArr: ZiNvEquipInfoModel[] = [];
  readonly #fragments = new FragmentBag((id, num) => new ZiNvEquipDsModel(id, num));

  constructor() {
    for (const name of facadeNames) setFunByName('PublicGame2Fun', name, this);
  }

  // ---- pieces

  /** Forgets all pieces and fragments at a login, because its pushes bring them anew. */
  forgetPieces(): void {
    // Both must be emptied, because the handlers below merge. A piece or kind of fragment that the
    // new login doesn't name would otherwise stay.
    this.ziNvEquipArr = [];
    this.#fragments.replace([]);
  }
  getEquipMsgCall({ userChildrenEquipList }: Replies[31116]): void {
    // Adds or updates the pieces named and leaves the others, so the list needn't be complete.
    for (const record of userChildrenEquipList) this.#take(record);
    // Comes after the pieces are in, so that the children's power is worked out with them.
    children().freshGetZiNvEquipMsgPower();
    this.#bagChanged();
  }
  /** Takes new pieces for which no award was sent: "id,equipId,starLv" entries joined by "#". */
  addZiNvEquip(text: string): void {
    // The star in the third place is ignored, because the row of `equipId` already tells it.
    // "12,305,1#13,305,1" gives the ids 12 and 13, both of row 305.
    const records = (ParseData4(text, '#', ',') ?? []).map(([id = 0, equipId = 0]) => ({ id, equipId }));
    for (const record of records) this.#take(record);
    // Each piece is an entry of its own with the number 1, so two of a kind appear twice and
    // aren't summed up.
    const award = records.map(({ equipId }) => pieceItem(equipId)).join('#');
    MaterilDataManager.add(award, USEIngotMsg.ZINVEQUIP_ADD, silentForAssistant());
    this.#bagChanged();
  }
  /**
   * A known id changes its row in place, so a repeated push doubles nothing, and a panel that
   * holds the object sees the new star.
   */
  #take(record: { id: number; equipId: number }): void {
    const held = this.getZiNvEquipById(record.id);
    if (held) held.equipId = record.equipId;
    else this.ziNvEquipArr.push(new ZiNvEquipInfoModel(record));
  }
  #bagChanged(): void {
    refreshRedDots();
    Message.send(MsgCMD.PACK_UPDATA);
  }

  getZiNvEquipById(id: number): ZiNvEquipInfoModel | undefined {
    return this.ziNvEquipArr.find((it) => it.id === id);
  }
  getZiNvEquipNumById(equipId: number): number {
    return this.ziNvEquipArr.filter((it) => it.equipId === equipId).length;
  }
  /** The pieces: all (`worn` 0), only free ones (1), or only worn ones (2). */
  getZiNvEquipArr(worn: 0 | 1 | 2 = ALL, isSorted = false): ZiNvEquipInfoModel[] {
    // For `worn` 1 a piece with `dressHero` 0 passes as true === true. For 2 a piece worn by child
    // 3 passes as false === false.
    const pieces = this.ziNvEquipArr.filter((it) => worn === ALL || (worn === FREE) === !it.dressHero);
    // `filter` has made a new array, so sorting it leaves the order of `ziNvEquipArr` alone.
    return isSorted ? pieces.sort((a, b) => b.starLv - a.starLv || a.type - b.type) : pieces;
  }
  /** The pieces for a slot: free ones first, and among these the best first. */
  getZiNvEquipByType(type: number): ZiNvEquipInfoModel[] {
    // `dressHero` is 0 for a free piece and otherwise the child's id, so free ones sort first and
    // worn ones stand together by child.
    return this.ziNvEquipArr
      .filter((it) => it.type === type)
      .sort((a, b) => a.dressHero - b.dressHero || bestFirst(a, b));
  }
  /**
   * Slots count from 1 and `equipIds` from 0. With [1, 7, 3, 8, 9, 10], slot 4 gives piece 8. A
   * slot with no known piece gives undefined.
   */
  getWorn(child: DressedChild, slot: number): ZiNvEquipInfoModel | undefined {
    return this.getZiNvEquipById(child.equipIds[slot - 1] ?? 0);
  }
  /**
   * Empty slots are left out, so a row's place in the result isn't its slot. Use its `type` for
   * that.
   */
  getWornRows(child: DressedChild): PieceRow[] {
    return SLOTS.flatMap((slot) => this.getWorn(child, slot)?.config ?? []);
  }
  getZiNvSuitAtt(child: DressedChild): Bonus[] {
    return suitsInForce(this.getWornRows(child)).flatMap(({ attributeId }) => bonusesOf(attributeId));
  }

  // ---- fragments

  getEquipDsMsgCall({ idNum }: Replies[31114]): void {
    // A push names only some kinds, and its numbers are totals. Kinds not named are kept, and a
    // named one is replaced, so { id: 3, num: 21 } means 21 in all, not 21 more.
    const others = this.#fragments.all.filter((stack) => !idNum.some(({ id }) => id === stack.id));
    this.#fragments.replace([...others, ...idNum]);
    this.#bagChanged();
  }
  getZiNvEquipDsNumById(id: number): number {
    return this.#fragments.get(id)?.num ?? 0;
  }
  /**
   * `by` is a difference, unlike the totals of a push. No red dot or message follows from here.
   */
  setZiNvEquipDsByIdAndNum(id: number, by: number): void {
    this.#fragments.change(id, by);
  }
  /** Makes pieces out of fragments: `count` of one kind (`mode` 1), or all that can be made (2). */
  ziNvEquipCompose(mode: 1 | 2 = ONE_KIND, isTips = SILENT, id = 0, count = 1): void {
    // For one kind the entry survives only if the whole `count` can be made: 3 asked where 2 are
    // possible sends nothing. For all kinds each gives its full number, as in "3:2#5:1".
    const compoundMsg = this.#fragments.composable
      .filter((it) => mode !== ONE_KIND || (it.id === id && it.makes >= count))
      .map((it) => `${it.id}:${mode === ONE_KIND ? count : it.makes}`)
      .join('#');
    // An empty text means that nothing can be made. The tip then shows only if the caller passes
    // something other than `SILENT`, which is the default.
    if (compoundMsg)
      SocketControl.send(this.CHILDREN_EQUIP_DEBRIS_COMPOUND, { compoundMsg }, this.ziNvEquipComposeCall, this);
    else if (isTips !== SILENT) TipsControl.show(T.SUIPIANBUZU);
  }
  /**
   * The cost goes first, so that the refresh at the end of `addZiNvEquip` already sees the
   * fragments gone.
   */
  ziNvEquipComposeCall({ cost, equipStr }: Replies[31115]): void {
    MaterilDataManager.sub(cost, USEIngotMsg.ZINVEQUIP_SUB);
    this.addZiNvEquip(equipStr);
  }

  // ---- stars

  /** The pieces that the next star of this one can use up. Worn ones aren't among them. */
  getSpareCopies(piece: ZiNvEquipInfoModel): ZiNvEquipInfoModel[] {
    // The piece itself may be of the kind that is needed, so it has to be left out by identity.
    const { equipId } = piece.copiesNeeded;
    return this.ziNvEquipArr.filter((it) => it.equipId === equipId && it !== piece && !it.dressHero);
  }
  /**
   * A piece that needs no copies passes the first test with 0 >= 0. At the last star `nextConfig`
   * is null and the answer is false, whatever the player holds.
   */
  canUpStar(piece: ZiNvEquipInfoModel): boolean {
    const hasCopies = this.getSpareCopies(piece).length >= piece.copiesNeeded.count;
    return piece.nextConfig !== null && hasCopies && canPay(piece.starCost);
  }
  /**
   * Tests the same conditions as `canUpStar`, but one after another, so that the player learns
   * what is lacking. At the last star it does nothing.
   */
  upStar(piece: ZiNvEquipInfoModel): void {
    if (!piece.nextConfig) return;
    const { equipId, count } = piece.copiesNeeded;
    // Takes the first spare copies in the order of the bag. If fewer are left than needed, the
    // shorter list shows it.
    const copies = this.getSpareCopies(piece).slice(0, count);
    if (copies.length < count) {
      new PropParsingTools(pieceItem(equipId)).addSource();
      TipsControl.show(T.SHULIANGBUZU);
    } else if (checkCost(piece.starCost)) {
      const fields = { userChildrenEquipId: piece.id, costIds: copies.map(({ id }) => id).join(':') };
      SocketControl.send(this.CHILDREN_EQUIP_STAR_UP, fields, this.upStarCall, this);
    }
  }
  /**
   * The ids of the copies used up are read back from the request, where `upStar` joined them, for
   * example "5:6". They leave the bag even if the reply brings no piece.
   */
  upStarCall({ childrenEquip, cost }: Replies[31117], { userChildrenEquipId, costIds }: Requests[31117]): void {
    const usedUp = idsIn(costIds);
    this.ziNvEquipArr = this.ziNvEquipArr.filter(({ id }) => !usedUp.includes(id));
    MaterilDataManager.sub(cost, USEIngotMsg.ZINVEQUIP_SUB);
    const piece = this.getZiNvEquipById(userChildrenEquipId);
    if (piece && childrenEquip) {
      // Changes the object that `piece` already refers to, so the panel below gets the new star,
      // and the child's refresh must come after this.
      this.#take(childrenEquip);
      children().getZiNvById(piece.dressHero)?.refresh();
      Sound.playEffect('shengji.mp3');
      getInstance('ViewControl').addSmallPanel(makeView('ZiNvEquipUpStarSuccess', piece), -1, false, true);
    }
    getInstance('PowerUtil').refreshPower();
    this.#bagChanged();
    Message.send(MsgCMD.ZINVEUIP_UPSTAR);
  }

  // ---- wearing

  dressZiNvEquip(piece: ZiNvEquipInfoModel, childrenId: number): void {
    // `targetChildrenId` is the child who wears the piece now, or 0 if it is free.
    const fields = { childrenId, userChildrenEquipId: piece.id, type: piece.type, targetChildrenId: piece.dressHero };
    SocketControl.send(this.CHILDREN_EQUIP_DRESS, fields, this.dressZiNvEquipCall, this, this.dressRefused);
  }
  dressZiNvEquipCall({ updataChildrenList }: Replies[31118]): void {
    this.#wear(updataChildrenList);
    Message.send(MsgCMD.ZINVEUIP_DRESS);
  }
  /** After a refusal, the list from which the player has chosen is drawn anew, because it may be out of date. */
  dressRefused(reason: string): void {
    TipsControl.show(reason, true);
    Message.send(MsgCMD.ZINVEUIP_DRESS);
  }
  /** Puts the best free piece into each slot, unless the one there is as good. */
  oneKeyDressZiNvEquip(child: DressedChild): void {
    // Holds one entry for each slot in order, with undefined where the present piece stays.
    const better = SLOTS.map((slot) => this.getBetter(child, slot));
    // The request names all six slots. Those without a better piece repeat the id they have, so
    // that they keep it.
    const dressMsg = better.map((piece, i) => piece?.id ?? child.equipIds[i]).join('#');
    const fields = { childrenId: child.children_id, dressMsg };
    // If no slot would gain, nothing is sent and a tip says so.
    if (better.some(Boolean))
      SocketControl.send(this.CHILDREN_EQUIP_ONE_KEY_DRESS, fields, this.oneKeyDressZiNvEquipCall, this);
    else TipsControl.show(T.ZINVEQUIP_NONE);
  }
  oneKeyDressZiNvEquipCall({ updataChildren }: Replies[31119]): void {
    this.#wear(updataChildren ? [updataChildren] : []);
    Message.send(MsgCMD.ZINVEUIP_DRESS);
  }
  undressZiNvEquip({ dressHero: childrenId, type, id }: ZiNvEquipInfoModel): void {
    SocketControl.send(this.CHILDREN_EQUIP_UNDRESS, { childrenId, type, id }, this.undressZiNvEquipCall, this);
  }
  oneKeyUndressZiNvEquip({ children_id: childrenId }: DressedChild): void {
    SocketControl.send(this.CHILDREN_EQUIP_ONE_KEY_UNDRESS, { childrenId }, this.undressZiNvEquipCall, this);
  }
  /**
   * Handles the replies to both requests, for one piece and for all of a child's pieces.
   */
  undressZiNvEquipCall({ updataChildren }: Replies[31120]): void {
    this.#wear(updataChildren ? [updataChildren] : []);
    Message.send(MsgCMD.ZINVEUIP_UNDRESS);
  }
  /**
   * The children's slots must change first, because power, red dots and each `dressHero` depend on
   * them.
   */
  #wear(records: readonly UserChildrenInfo[]): void {
    children().dressZinvEquip(records);
    getInstance('PowerUtil').refreshPower();
    this.#bagChanged();
  }

  // ---- red dots

  /** The best free piece for a slot, if it is better than the one there. */
  getBetter(child: DressedChild, slot: number): ZiNvEquipInfoModel | undefined {
    const [best] = this.getZiNvEquipByType(slot);
    const worn = this.getWorn(child, slot);
    // The best piece is a worn one if the slot has no free ones, so that is ruled out. An equal
    // piece compares as 0 and isn't offered: same quality and star means no change.
    return best && !best.dressHero && (!worn || bestFirst(best, worn) < 0) ? best : undefined;
  }
  /**
   * Looks at empty slots only. `getZinvEquipDressHasRed` covers the filled ones, so the two never
   * tell of the same slot.
   */
  getZiNvEquipDressRed(child: DressedChild): boolean {
    return SLOTS.some((slot) => !this.getWorn(child, slot) && this.getBetter(child, slot));
  }
  getZinvEquipDressHasRed(child: DressedChild): boolean {
    return SLOTS.some((slot) => this.getWorn(child, slot) && this.getBetter(child, slot));
  }
  getZiNvEquipUpStarRed(child: DressedChild): boolean {
    return SLOTS.flatMap((slot) => this.getWorn(child, slot) ?? []).some((piece) => this.canUpStar(piece));
  }
  getAllZiNvEquipDsRed(): boolean {
    return this.#fragments.composable.length > 0;
  }

  // ---- for the screens of the first package

  refreshZiNvEquipOne(box: Node, child: DressedChild): void {
    showSlots(box, child);
  }
  getZiNvEquipIntro({ id }: ChildPiece): void {
    // The caller's object is used just for its id, and the piece held here is shown. An unknown id
    // opens nothing.
    const piece = this.getZiNvEquipById(id);
    if (piece) getInstance('ViewControl').addSmallPanel(makeView('ZiNvEquipIntro', piece));
  }
}
register('ZiNvEquipService', ZiNvEquipService);
