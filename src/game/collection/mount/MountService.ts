/*
 * Keeps the player's mounts and fragments in step with the server and announces their changes. A
 * growth request first passes the model's own check, which shows the tip if it fails; the reply
 * then goes through `#grown`, which books the cost, updates the model and only then sends messages
 * and refreshes power and red dots. Lists that arrive whole replace the old ones. Which mount is
 * ridden isn't stored here but with the lead actor, and the models ask this service for it. The
 * red dots use the same checks as the requests, without tips.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import type { Replies, Requests } from '../../../schema/types.ts';
import { Sound } from '../../../ui/Sound.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { refreshGuide } from '../../../ui/tools/guide.ts';
import { MaterilDataManager, SILENT } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { FragmentBag } from '../../common/fragments.ts';
import { type GallerySelection, newSelection } from '../../common/gallery/entry.ts';
import { getBloodConfig } from './bloods.ts';
import { MountDebrisInfoModel } from './MountDebrisInfoModel.ts';
import { MountInfoModel, newMount } from './MountInfoModel.ts';
import { hxTypes, MOUNT_FEATURE, type MountRow } from './tables.ts';

/**
 * Tells the compiler what each of these messages carries. `MOUNT_BLOOD` passes on the whole
 * request, so listeners learn both the mount and the blood.
 */
declare module '../../../core/Message.ts' {
  interface EventData {
    MOUNT_INFO: boolean | undefined;
    MOUNT_LVUP: number;
    MOUNT_BLOOD: Requests[30906];
  }
}

/** The number that names the mounts in `initPower`. */
const MOUNT_POWER = 7;
const NOTHING_TO_COMPOSE = 17;

const isOpen = (isTip = false): boolean => getInstance('OpenService').isCanOpen(MOUNT_FEATURE, isTip);

/** The player's mounts and their fragments. */
export class MountService {
  readonly MOUNT_INFOMSG = 30901;
  readonly MOUNT_SPMSG = 30902;
  readonly SP_COMPOUND = 30903;
  readonly MOUNT_LV = 30904;
  readonly MOUNT_STAR = 30905;
  readonly MOUNT_BLOOD = 30906;
  readonly MOUNT_HX = 30907;
  readonly MOUNT_HXLV = 30908;
  readonly MOUNT_RIDE = 30909;

  /** Every list from the server makes new records: keep ids, not records. */
  mountArr: MountInfoModel[] = [];
  readonly #fragments = new FragmentBag((id, num) => new MountDebrisInfoModel(id, num));
  /** The screen opens with the pages of a mount, not with the cards of all. */
  readonly selection: GallerySelection = { ...newSelection(), isView: 1 };

  // ---- what the player has

  get mountDeArr(): readonly MountDebrisInfoModel[] {
    return this.#fragments.all;
  }
  /** 0: the player is on foot. */
  get ride_id(): number {
    return getInstance('LeadActorService').mount_Id;
  }
  getById(mountId: number): MountInfoModel | undefined {
    return this.mountArr.find((it) => it.mountId === mountId);
  }
  getDebrisById(id: number): MountDebrisInfoModel | undefined {
    return this.#fragments.get(id);
  }
  getMountRideId(): MountInfoModel | undefined {
    return this.getById(this.ride_id);
  }

  /** Opens the screen at one mount. */
  show(mountId: number): void {
    // Set before the panel is added, so that the screen finds the mount selected.
    Object.assign(this.selection, { sel_id: mountId, isView: 1 });
    getInstance('ViewControl').addPanel('MountControl');
  }

  getMsg(): void {
    SocketControl.fetch(this.MOUNT_INFOMSG, this.getMsgCall, this);
  }
  getMsgCall({ mount }: Replies[1000208]): void {
    this.mountArr = mount
      .map((it) => new MountInfoModel(it))
      .sort((a, b) => Number(b.isRidden) - Number(a.isRidden) || b.power - a.power);
    Message.send(MsgCMD.MOUNT_INFO);
    this.#listChanged();
  }
  addMount(mountId: number): void {
    // A mount already owned is left untouched, along with its level and stars, and nothing is
    // announced.
    if (this.getById(mountId)) return;
    // Goes to the end, without sorting; the `true` sent below asks the screen to keep that order.
    this.mountArr.push(newMount(mountId));
    Message.send(MsgCMD.PACK_UPDATA);
    Message.send(MsgCMD.MOUNT_INFO, true);
    Message.send(MsgCMD.MOUNT_LVUP, mountId);
    this.#listChanged();
  }
  /**
   * For changes in which mounts are owned; growth of a single mount goes through `#grown` instead.
   */
  #listChanged(): void {
    getInstance('PowerUtil').initPower(MOUNT_POWER);
    getInstance('PanelControl').refreshRed();
    getInstance('TaskDataManger').isSucceed(TaskDataMsg.ZUOQISHULIANG, 1);
  }

  getMountSpMsg(): void {
    SocketControl.fetch(this.MOUNT_SPMSG, this.spMsgCall, this);
  }
  spMsgCall({ idNum }: Replies[30902]): void {
    // The reply holds the full stock, not a difference.
    this.#fragments.replace(idNum);
    Message.send(MsgCMD.MOUNT_INFO);
    Message.send(MsgCMD.PACK_UPDATA);
  }
  /**
   * `by` is a difference, not the new amount. No message is sent, so announcing the change is left
   * to the caller.
   */
  setDebrisByIdAndNum(id: number, by: number): void {
    this.#fragments.change(id, by);
  }

  /** Called when the mounts' skins have changed. With `quietly`, the player doesn't see how that changes his power. */
  refreshPower({ quietly = false } = {}): void {
    // Each model's sum contains the bonus of the skins, so all are summed anew before the total
    // power is worked out.
    for (const it of this.mountArr) it.refreshPower();
    if (quietly) getInstance('PowerUtil').initPower(MOUNT_POWER);
    else getInstance('PowerUtil').refreshPower();
  }

  // ---- composing and riding

  comIds(): string {
    // Ids 3, 7 and 12 give "3:7:12", and no ids give "", which `compound` takes as nothing to do.
    return this.#fragments.composable.map(({ id }) => id).join(':');
  }
  /** Makes the mounts with these ids from their fragments, or with `isOne` all for which there are enough. */
  compound(ids: string, isOne = false): void {
    if (!isOpen(true)) return;
    // With `isOne` the ids passed in are ignored.
    const mountId = isOne ? this.comIds() : ids;
    if (mountId) {
      SocketControl.send(this.SP_COMPOUND, { mountId }, this.compoundCall, this);
      return;
    }
    TipsControl.showById(NOTHING_TO_COMPOSE);
    getInstance('OpenService').guidErrorNum();
  }
  compoundCall({ cost, award }: Replies[30903]): void {
    // The fragments are booked off before the award is booked in; power and red dots follow once
    // both are done.
    MaterilDataManager.sub(cost, USEIngotMsg.MOUNT_DEBRIS_SUB);
    MaterilDataManager.add(award, USEIngotMsg.MOUNT_DEBRIS_ADD, SILENT);
    getInstance('PowerUtil').refreshPower();
    refreshGuide();
    getInstance('PanelControl').refreshRed();
  }

  /** 0 dismounts. */
  ride(mountId: number): void {
    SocketControl.send(this.MOUNT_RIDE, { mountId }, this.rideCall, this);
  }
  rideCall(_reply: unknown, { mountId }: Requests[30909]): void {
    // The id comes from the request, since the reply isn't used. It has to be set before the rest,
    // because `ride_id` and each model's `isRidden` read it.
    getInstance('LeadActorService').mount_Id = mountId;
    getInstance('AdManager').changePlayer();
    Message.send(MsgCMD.MOUNT_MSG_RIDE);
    getInstance('PanelControl').refreshRed();
  }

  // ---- growing

  upLv(info: MountInfoModel, num = 1): void {
    // `isLv(true)` shows the player why not, so a refusal needs no further word here.
    if (num > 0 && info.isLv(true))
      SocketControl.send(this.MOUNT_LV, { mountId: info.mountId, num }, this.upLvCall, this);
  }
  upLvCall(reply: Replies[30904], { mountId }: Requests[30904]): void {
    this.#grown(mountId, reply);
    // Sent in addition to the messages of `#grown`; the `true` keeps the list from being sorted
    // anew while the player is levelling.
    Message.send(MsgCMD.MOUNT_INFO, true);
  }
  upStar(info: MountInfoModel): void {
    if (info.isStar(true)) SocketControl.send(this.MOUNT_STAR, { mountId: info.mountId }, this.upStarCall, this);
  }
  upStarCall(reply: Replies[30905], { mountId }: Requests[30905]): void {
    // Stars are paid for in fragments, so the cost is booked under another reason than the
    // default.
    this.#grown(mountId, reply, USEIngotMsg.MOUNT_DEBRIS_SUB);
  }
  upBlood(mountId: number, bloodId: number): void {
    if (this.getById(mountId)?.isBlood(bloodId, true))
      SocketControl.send(this.MOUNT_BLOOD, { mountId, bloodId }, this.upBloodCall, this);
  }
  upBloodCall(reply: Replies[30906], request: Requests[30906]): void {
    this.#grown(request.mountId, reply);
    Message.send(MsgCMD.MOUNT_BLOOD, request);
  }
  upHXLv(info: MountInfoModel, type: number): void {
    if (info.isUpHXLv(true, type))
      SocketControl.send(this.MOUNT_HXLV, { mountId: info.mountId, type }, this.upHXLvCall, this);
  }
  upHXLvCall(reply: Replies[30908], { mountId }: Requests[30908]): void {
    this.#grown(mountId, reply);
  }
  upHX(info: MountInfoModel): void {
    if (info.isUpHX(true)) SocketControl.send(this.MOUNT_HX, { mountId: info.mountId }, this.upHXCall, this);
  }
  upHXCall(reply: Replies[30907], { mountId }: Requests[30907]): void {
    // The empty cost keeps `#grown` from booking anything off.
    this.#grown(mountId, { ...reply, cost: '' });
    // A new stage changes the mount's look, which matters on the player's figure only while he
    // rides it. The model must have its new stage by then, so this follows `#grown`.
    if (mountId === this.ride_id) getInstance('AdManager').changePlayer();
  }
  /**
   * The common end of each growth. The model is updated in place before the message goes out, so
   * listeners that look the mount up read the new values. A reply without `userMount` leaves the
   * model as it was, but the messages are still sent.
   */
  #grown(mountId: number, { cost, userMount }: Replies[30904], reason = USEIngotMsg.MOUNT_UPLV_SUB): void {
    if (cost) MaterilDataManager.sub(cost, reason);
    if (userMount) this.getById(mountId)?.init(userMount);
    Message.send(MsgCMD.MOUNT_LVUP, mountId);
    getInstance('PowerUtil').refreshPower();
    getInstance('PanelControl').refreshRed();
    Sound.playEffect('shengji.mp3');
  }

  // ---- red dots

  allRed(): boolean {
    // While the feature is closed there is no dot at all, and no tip either.
    if (!isOpen()) return false;
    return (
      this.rideRed() ||
      this.mountArr.some(({ mountId }) => this.mountRed(mountId)) ||
      this.getComRed() ||
      getInstance('MountSkinService').redHandler()
    );
  }
  /** Whether the player owns a mount but doesn't ride. */
  rideRed(): boolean {
    // A ridden id that isn't among the owned mounts counts as not riding.
    return this.mountArr.length > 0 && !this.getMountRideId();
  }
  mountRed(mountId: number): boolean {
    const info = this.getById(mountId);
    // Without `isTip` the checks stay silent, which matters because red dots are refreshed after
    // nearly each change.
    return info !== undefined && (info.isLv() || info.isStar() || this.upBloodRed(mountId) || this.upHxRed(mountId));
  }
  upBloodRed(mountId: number): boolean {
    const info = this.getById(mountId);
    // One blood that can be raised is enough; closed ones and those at their top don't count.
    return info !== undefined && getBloodConfig(mountId).some(({ id }) => info.isBlood(id));
  }
  upHxRed(mountId: number): boolean {
    const info = this.getById(mountId);
    // Covers both steps of a transformation: raising one of its types, and moving on to the next
    // stage.
    return info !== undefined && (hxTypes.some((type) => info.isUpHXLv(false, type)) || info.isUpHX());
  }
  comRed(mountId: number): boolean {
    // No fragments of this mount means no dot.
    return this.getDebrisById(mountId)?.isCanCompound() ?? false;
  }
  getComRed(): boolean {
    return this.#fragments.composable.length > 0;
  }

  /** The ridden mount, those that can be composed, the other owned ones, the rest; each by quality. */
  getShow(): MountRow[] {
    // `toSorted` leaves the table's own list alone, and the filters below keep this order within
    // each group.
    const rows = Table.getAll('mountConfig').toSorted((a, b) => b.quality - a.quality);
    const groups = [
      rows.filter(({ id }) => this.getById(id)?.isRidden),
      rows.filter(({ id }) => this.comRed(id)),
      rows.filter(({ id }) => this.getById(id)),
      rows,
    ];
    // The groups overlap on purpose. A set keeps the first place of each row, so a ridden mount,
    // which is also in the third and fourth group, appears once at the front.
    return [...new Set(groups.flat())];
  }
}
register('MountService', MountService);
