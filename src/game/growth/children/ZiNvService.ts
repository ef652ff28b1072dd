/*
 * Composes children from their fragments, raises their level and stars, and sets them back to
 * level 1. An action checks on the client first and then sends a request. Stock, level and stars
 * change only in the callback of the reply, which also gets the request, because the reply doesn't
 * name the child. The callbacks then refresh the player's power and send a message on which open
 * views redraw.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies, Requests } from '../../../schema/types.ts';
import { Sound } from '../../../ui/Sound.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { canPay, checkCost } from '../../common/cost.ts';
import { newSelection } from '../../common/gallery/entry.ts';
import { refreshRedDots } from '../../hero/redDots.ts';
import { CHILDREN_FEATURE, type ChildRow } from './tables.ts';
import { strongestFirst } from './ZiNvBag.ts';
import type { ZiNvInfoModule } from './ZiNvInfoModule.ts';
import { ZiNvLineup } from './ZiNvLineup.ts';

const TOO_FEW = 21;
/**
 * The `type` of a rebirth request: which of the two prices is paid. One of them is 0, so a type
 * must be compared with undefined and not tested for truth.
 */
const paidWith = { fallback: 0, item: 1 } as const;

/** `isTip` is how the child is shown, `next` are the children to compose after it. */
type Composing = Requests[31108] & { isTip: number; next: readonly number[] };

/** The player's children. This layer composes and raises them. */
export class ZiNvService extends ZiNvLineup {
  readonly COMPOSE = 31108;
  readonly RISING_STAR = 31109;
  readonly UPGRADE = 31110;
  readonly RECHILD = 31113;

  /**
   * ZiNvUi hands this same object to its gallery, so show() writes into it and doesn't replace it.
   */
  readonly selection = newSelection();

  /** The selected child, if the player owns it. */
  get selected(): ZiNvInfoModule | undefined {
    return this.getZiNvById(this.selection.sel_id);
  }

  /** Opens the children on the pages of one. */
  show(id: number): void {
    // The selection is set before the panel opens, so the panel finds the child when it is built.
    Object.assign(this.selection, { sel_id: id, isView: 1 });
    getInstance('ViewControl').addPanel('ZiNvControl');
  }

  /** All children: first those that can be composed, then the deployed, the other owned, and the missing ones. */
  getAllZiNv(): ChildRow[] {
    const rows = Table.getAll('childrenConfig');
    // toSorted leaves the order of the bag alone; a child without a config row drops out.
    const owned = this.ziNvArr.toSorted(strongestFirst).flatMap(({ config }) => config ?? []);
    // The groups overlap on purpose: a row stands where its first group puts it. With 5 and 6
    // composable, 1 and 2 deployed, and 3 and 4 only owned, the order is 5, 6, 1, 2, 3, 4.
    // `isShow` is asked only in the last group, so it never hides a child that is owned or can be
    // composed.
    const groups = [
      rows.filter(({ id }) => this.compoundRed(id)),
      owned.filter(({ id }) => this.isDeployed(id)),
      owned,
      rows.filter(({ isShow }) => isShow === 1).sort((a, b) => b.quality - a.quality),
    ];
    // The Set drops repeats by identity, so `config` of a child must be the very row object of the
    // table.
    return [...new Set(groups.flat())];
  }

  // ---- composing

  /** `isTip` -1 shows no pop-up of the new child. */
  compose(childrenId: number, isTip: number, next: readonly number[] = []): void {
    // This also guards the later children of a chain: one that can't be composed when its turn
    // comes ends the chain.
    if (!this.compoundRed(childrenId)) return;
    SocketControl.send<31108, Composing>(this.COMPOSE, { childrenId, isTip, next }, this.composeCall, this);
  }
  /** Composes all that can be. A request names one child, so they are composed one after the other. */
  oneKeyCompose(): void {
    // With 5 and 6 composable, 5 is sent now and [6] travels along as `next`. With none, `first`
    // is undefined and nothing is sent.
    const [first, ...next] = this.fragments.composable.map(({ id }) => id);
    if (first) this.compose(first, 1, next);
  }
  composeCall({ cost, award }: Replies[31108], { isTip, next: [following, ...next] }: Composing): void {
    // The stock is settled before the following child is asked for, since compose() checks the
    // fragments again.
    MaterilDataManager.sub(cost, USEIngotMsg.ZINV_LVSUB);
    MaterilDataManager.add(award, USEIngotMsg.ZINV_COM, isTip);
    Message.send(MsgCMD.RUSH_LEAD_RED);
    getInstance('PowerUtil').refreshPower();
    Message.send(MsgCMD.ZINV_COM);
    if (following) this.compose(following, isTip, next);
  }

  // ---- raising

  upgrade(child: ZiNvInfoModule, num = 1): void {
    if (child.isUpLv(true))
      SocketControl.send(this.UPGRADE, { childrenId: child.children_id, num }, this.upgradeCallBack, this);
  }
  /**
   * The reply holds only the cost, so the number of levels comes from the request. Without a cost,
   * nothing is raised or paid.
   */
  upgradeCallBack({ cost }: Replies[31110], { childrenId, num }: Requests[31110]): void {
    const child = this.getZiNvById(childrenId);
    if (!cost || !child) return;
    child.lv += num;
    this.#raised(child, cost);
  }
  risingStar(child: ZiNvInfoModule): void {
    if (child.isStar(true))
      SocketControl.send(this.RISING_STAR, { childrenId: child.children_id }, this.risingStarCall, this);
  }
  risingStarCall({ cost }: Replies[31109], { childrenId }: Requests[31109]): void {
    const child = this.getZiNvById(childrenId);
    if (!cost || !child) return;
    child.star++;
    this.#raised(child, cost);
  }
  /**
   * Shared end of both raises. The caller has already changed the level or star, and the cost goes
   * off first, so #changed works with the new state.
   */
  #raised(child: ZiNvInfoModule, cost: string): void {
    MaterilDataManager.sub(cost, USEIngotMsg.ZINV_LVSUB);
    this.#changed(child);
    Sound.playEffect('shengji.mp3');
    Message.send(MsgCMD.ZINV_UP);
  }
  #changed(child: ZiNvInfoModule): void {
    child.refresh();
    getInstance('PowerUtil').refreshPower();
    refreshRedDots();
  }

  // ---- rebirth

  /** The cost of a rebirth. If the child can't be reborn, the player is told why. */
  checkRemake(child: ZiNvInfoModule): { type: number; cost: string } | undefined {
    if (child.lv <= 1) {
      TipsControl.show(T.ZINVLab1);
      return undefined;
    }
    const settings = getInstance('GameConfigControl');
    // The defaults apply when a setting is missing or empty.
    const item = settings.getVal('children_return_props') || '34:5:1:1000';
    const fallback = settings.getVal('children_return') || '1:1:1:1000';
    // The fallback is taken only if the item price can't be paid and the fallback can. If neither
    // can, the check of the item below gives the message.
    if (!canPay(item) && canPay(fallback)) return { type: paidWith.fallback, cost: fallback };
    return checkCost(item, { tip: TOO_FEW }) ? { type: paidWith.item, cost: item } : undefined;
  }
  remake(child: ZiNvInfoModule): void {
    // Worked out again after the question in ZiNvUi, as the stock may have changed while it was
    // open.
    const type = this.checkRemake(child)?.type;
    if (type !== undefined)
      SocketControl.send(this.RECHILD, { childrenId: child.children_id, type }, this.remakeCall, this);
  }
  remakeCall({ cost, award }: Replies[31113], { childrenId }: Requests[31113]): void {
    MaterilDataManager.sub(cost, USEIngotMsg.ZINV_LVSUB);
    MaterilDataManager.add(award, USEIngotMsg.ZINV_REMAKE_ADD);
    const child = this.getZiNvById(childrenId);
    if (child) {
      // Only the level falls; the stars stay.
      child.lv = 1;
      this.#changed(child);
    }
    Message.send(MsgCMD.ZINV_MSG);
  }

  // ---- red dots

  compoundRed(id: number): boolean {
    // Without any fragments of the child there is no entry, which counts as not composable.
    return this.getDebrisById(id)?.isCanCompound() ?? false;
  }
  debrisRedPoint(): boolean {
    return this.fragments.composable.length > 0;
  }
  OneRed(child: ZiNvInfoModule): boolean {
    const equipment = getInstance('PublicGame2Fun');
    return (
      child.isUpLv() ||
      child.isStar() ||
      equipment.getZiNvEquipDressRed(child) ||
      equipment.getZinvEquipDressHasRed(child) ||
      equipment.getZiNvEquipUpStarRed(child)
    );
  }
  allRed(): boolean {
    if (!getInstance('OpenService').isCanOpen(CHILDREN_FEATURE, false)) return false;
    return this.ziNvArr.some((it) => this.OneRed(it)) || this.debrisRedPoint();
  }
}
register('ZiNvService', ZiNvService);
