/*
 * Keeps the player's talismans and fragments, sends the requests to raise or compose them and
 * spreads the results. A request goes out only after a local check, which tells the player what is
 * wrong; the reply then books the cost and informs screens and hero power. Lists from the server
 * replace what is held, while single additions change one entry. Screens listen for `TALISMAN_MSG`
 * when the holdings change, and for `TALISMAN_UP` with 1 after a raise or -1 after composing. The
 * service also keeps the gallery's selection, so it outlives the screen.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import type { Replies, Requests } from '../../../schema/types.ts';
import { Sound } from '../../../ui/Sound.ts';
import { MaterilDataManager, SILENT } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { FragmentBag } from '../../common/fragments.ts';
import type { GallerySelection } from '../../common/gallery/entry.ts';
import { type Attributes, addProperty, noAttributes } from '../../hero/power/attributes.ts';
import { refreshRedDots } from '../../hero/redDots.ts';
import { TalismanDebrisInfoModel } from './TalismanDebrisInfoModel.ts';
import { newTalisman, TalismanInfoModel } from './TalismanInfoModel.ts';
import { TALISMAN_FEATURE, TalismanConfig, type TalismanRow } from './tables.ts';

declare module '../../../core/Message.ts' {
  // Declares what the message carries, so that the compiler checks the number at senders and
  // listeners.
  interface EventData {
    TALISMAN_MSG: number | undefined;
  }
}

/** The number that names the talismans in `initPower`. */
const TALISMAN_POWER = 5;

const isOpen = (isTip = false): boolean => getInstance('OpenService').isCanOpen(TALISMAN_FEATURE, isTip);

/** The player's talismans and their fragments. */
export class TalismanService implements GallerySelection {
  readonly TALISMAN_LV = 30202;
  readonly STARUP = 30204;
  readonly TALEN_LV = 30205;
  readonly SUIPIAN_COM = 30207;

  talismanArr: TalismanInfoModel[] = [];
  readonly #fragments = new FragmentBag((id, num) => new TalismanDebrisInfoModel(id, num));

  sel_id = 0;
  isView = 0;
  selX = 0;
  cardSelX = 0;

  // ---- what the player has

  get talismanDeArr(): readonly TalismanDebrisInfoModel[] {
    return this.#fragments.all;
  }
  getById(id: number): TalismanInfoModel | undefined {
    return this.talismanArr.find((it) => it.talisman_id === id);
  }
  getDebrisById(id: number): TalismanDebrisInfoModel | undefined {
    return this.#fragments.get(id);
  }
  /** The fragments that the bag lists. */
  getPackShow(): TalismanDebrisInfoModel[] {
    return this.talismanDeArr.filter((it) => it.num > 0);
  }

  /** Opens the talismans on the pages of one. */
  show(id: number): void {
    // The gallery on the panel takes its selection from this service, so it has to be set before
    // the panel is added.
    Object.assign(this, { sel_id: id, isView: 1 });
    getInstance('ViewControl').addPanel('TalismanControl');
  }

  /** Only makes the bag redraw. Nothing is fetched, because the server pushes all changes. */
  getMsg(): void {
    Message.send(MsgCMD.PACK_UPDATA);
  }
  msgCall({ userTalisman }: Replies[1000253]): void {
    // Makes new models, so one obtained earlier no longer belongs to the list. Each constructor
    // computes the power, which is why the sort can use it at once; the strongest comes first.
    this.talismanArr = userTalisman.map((it) => new TalismanInfoModel(it)).sort((a, b) => b.power - a.power);
    getInstance('PowerUtil').initPower(TALISMAN_POWER);
    this.#listChanged();
  }
  addTalisman(talismanId: number): void {
    // A talisman that is already held must not be replaced, or its level would fall back to 1.
    if (this.getById(talismanId)) return;
    this.talismanArr.push(newTalisman(talismanId));
    getInstance('PowerUtil').initPower(TALISMAN_POWER);
    this.#listChanged();
  }
  #listChanged(): void {
    // With 0 the talisman screen refreshes its gallery with `false`; it would pass `true` for a 1.
    Message.send(MsgCMD.TALISMAN_MSG, 0);
    Message.send(MsgCMD.PACK_UPDATA);
    refreshRedDots();
    getInstance('TaskDataManger').isSucceed(TaskDataMsg.TALISMAN, 1);
  }

  getSpMsgCall({ idNum }: Replies[30206]): void {
    this.#fragments.replace(idNum);
    Message.send(MsgCMD.TALISMAN_MSG, 0);
    Message.send(MsgCMD.PACK_UPDATA);
    refreshRedDots();
  }
  /**
   * `by` is the difference, not the new total. No message is sent from here, unlike after a full
   * list.
   */
  setDebrisByIdAndNum(id: number, by: number): void {
    this.#fragments.change(id, by);
  }

  // ---- raising

  upLv(info: TalismanInfoModel, num = 1): void {
    // `isLv` looks at one step only. For a larger `num` the caller has to choose a number that the
    // player can pay.
    if (info.isLv(true))
      SocketControl.send(this.TALISMAN_LV, { talismanId: info.talisman_id, num }, this.upLvCall, this);
  }
  upLvCall(reply: Replies[30202], { talismanId, num }: Requests[30202]): void {
    this.#improved(talismanId, reply);
    // The number of levels is taken from the request, which is handed back along with the reply.
    getInstance('TaskDataManger').isSucceed(TaskDataMsg.FABAOQIANGHUA, num);
  }
  upStar(info: TalismanInfoModel): void {
    if (info.isStar(true)) SocketControl.send(this.STARUP, { talismanId: info.talisman_id }, this.upStarCall, this);
  }
  upStarCall(reply: Replies[30204], { talismanId }: Requests[30204]): void {
    this.#improved(talismanId, reply);
    // More stars can change the skill that the talisman lends to the lead character, so the lead's
    // service gets the reply if it carries `dressTalisman`.
    if (reply.dressTalisman) getInstance('LeadActorService').getMsgCall(reply);
  }
  upTalen(info: TalismanInfoModel): void {
    if (info.isTalen(true)) SocketControl.send(this.TALEN_LV, { talismanId: info.talisman_id }, this.upTalenCall, this);
  }
  upTalenCall(reply: Replies[30205], { talismanId }: Requests[30205]): void {
    this.#improved(talismanId, reply);
  }
  /**
   * Shared by the three kinds of raise. The cost is booked and the model updated before the
   * message goes out, because listeners read both while they redraw. Without `userTalisman` the
   * model stays as it was, but the cost still counts.
   */
  #improved(id: number, { cost, userTalisman }: Replies[30202]): void {
    MaterilDataManager.sub(cost, USEIngotMsg.TALISMAN_LVSUB);
    if (userTalisman) this.getById(id)?.init(userTalisman);
    Message.send(MsgCMD.TALISMAN_UP, 1);
    getInstance('PowerUtil').refreshPower();
    refreshRedDots();
    Sound.playEffect('shengji.mp3');
  }

  // ---- composing

  comIds(): string {
    // Ids 3 and 8 give "3:8". With nothing to compose the result is "", and `compound` then sends
    // no request.
    return this.#fragments.composable.map(({ id }) => id).join(':');
  }
  /** Composes the talismans with these ids, or with `isOne` all that can be composed. */
  compound(ids: string, isOne = false): void {
    if (!isOpen(true)) return;
    const talismanDebrisId = isOne ? this.comIds() : ids;
    if (talismanDebrisId) SocketControl.send(this.SUIPIAN_COM, { talismanDebrisId, isOne }, this.compoundCall, this);
  }
  compoundCall({ cost, award }: Replies[30207], { isOne }: Requests[30207]): void {
    MaterilDataManager.sub(cost, USEIngotMsg.TALISMAN_LVSUB);
    MaterilDataManager.add(award, USEIngotMsg.TALISMAN_COM, isOne ? 1 : SILENT);
    Message.send(MsgCMD.RUSH_LEAD_RED);
    // The talisman screen answers -1 by playing its entrance. The gains are added above, so that
    // it finds them when it refreshes.
    Message.send(MsgCMD.TALISMAN_UP, -1);
    getInstance('PowerUtil').refreshPower();
  }

  // ---- red dots

  talismanRed(info: TalismanInfoModel | undefined): boolean {
    // The checks run without `isTip`, so working out a dot shows the player no message.
    return info !== undefined && (info.isLv() || info.isStar() || info.isTalen());
  }
  comRed(id: number): boolean {
    return this.getDebrisById(id)?.isCanCompound() ?? false;
  }
  getComRed(): boolean {
    return isOpen() && this.#fragments.composable.length > 0;
  }
  allRed(): boolean {
    return this.getComRed() || (isOpen() && this.talismanArr.some((it) => this.talismanRed(it)));
  }

  // ---- for screens and other features

  /** All talismans: worn ones first, then those that can be composed, then other owned ones, then by fragments. */
  getShow(): TalismanRow[] {
    const dressed = getInstance('LeadActorService').getDressTalisman();
    const held = (id: number) => this.getDebrisById(id)?.num ?? 0;
    // Sorts a copy, as `sort` would otherwise reorder the table's own array. Filters keep this
    // order, so each group starts with the highest quality; in the last group quality decides only
    // between equal numbers of fragments.
    const rows = [...TalismanConfig.getAllArr()].sort((a, b) => b.quality - a.quality);
    const groups = [
      rows.filter(({ id }) => dressed.includes(id)),
      rows.filter(({ id }) => this.comRed(id)),
      rows.filter(({ id }) => this.getById(id)),
      rows.filter(({ id, isShow }) => isShow || held(id) > 0).sort((a, b) => held(b.id) - held(a.id)),
    ];
    // A talisman can be in several groups, and the set keeps its first place. One that is worn is
    // also owned, yet it appears once, among the worn ones.
    return [...new Set(groups.flat())];
  }
  getAllProperty(): Attributes {
    // Each talisman must hold its full attributes before the sum, since `initAtt` sets only the
    // main four.
    for (const it of this.talismanArr) it.refreshPower();
    return this.talismanArr.reduce((sum, it) => addProperty(sum, it), noAttributes());
  }
  /** How many talismans have a level, counted up to `count`. */
  getTaskMsg(lv: number, count: number): number {
    // With a `count` of 3, five talismans at the level still give 3.
    return Math.min(count, this.talismanArr.filter((it) => it.talisman_lv >= lv).length);
  }
}
register('TalismanService', TalismanService);
