/*
 * Keeps which fashions the player owns, and handles unlocking, wearing and taking apart. The owned
 * ones are leases that can end, while the worn id is kept in `LeadActorService`; `fashionId` is
 * just the one that the screen looks at. Server replies change the leases or the worn id first,
 * and after that the power, the red dots and the screens are told. Changes to the worn fashion go
 * through `#wornChanged`, which falls back to the first fashion if the worn one may no longer be
 * worn.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies, Requests, Row } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { MaterilDataManager, SILENT } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { canPay, checkCost, costItems, costWords } from '../../common/cost.ts';
import { ask } from '../../common/Question.ts';
import { asBonusRow, type BonusLine, type LeadBonus, leadKeys, linesOf, sumOf } from '../bonuses.ts';
import { leadFeature } from '../features.ts';
import { type FashionRow, FIRST_FASHION } from '../LeadFashionConfig.ts';
import { Leases } from '../Leases.ts';
import { refreshLeadRed } from '../refresh.ts';
import { TIP } from '../tips.ts';

/**
 * Both events carry a whole row and not an id, so a sender must have found the row first.
 */
declare module '../../../core/Message.ts' {
  interface EventData {
    FASHION_RSH: FashionRow;
    FASHION_SEL: FashionRow;
  }
}

type PropRow = Readonly<Row<'propsConfig'>>;

const LEAD_POWER = 3;
const WATCH_SECONDS = 60;

const rowOf = (id: number): FashionRow | null => getInstance('LeadFashionConfig').getMsgById(id);
/** The thing that unlocks a fashion; undefined if the fashion is free. */
const priceOf = (row: FashionRow) => costItems(row.unlockCost)[0];

/**
 * `asBonusRow` drops `atkPercent`, so it gets a line of its own. It borrows the icon and name of
 * the lead's attack, and its unit is replaced by "%".
 */
function linesOfFashion(bonus: LeadBonus): BonusLine[] {
  const { atkPercent = 0 } = bonus;
  const percent = linesOf({ leadingAtk: atkPercent }).map((line) => ({ ...line, danWei: '%' }));
  return [...linesOf(asBonusRow(bonus)), ...percent];
}

/** The lead's fashions. All owned ones add their attributes. The worn one decides how he looks. */
export class FashionService {
  readonly PROP_USE_PROP = 20802;
  readonly PROTAGONIST_CHANGE_FASHION = 30304;
  readonly FENJIEPROP = 20806;

  /** The fashion that the screen shows. */
  fashionId = FIRST_FASHION;
  #owned = new Leases();

  constructor() {
    TimeUtil.addTimer(this, WATCH_SECONDS);
  }

  /**
   * The leases must be replaced before `#wornChanged`, which asks them whether the worn fashion
   * may stay on.
   */
  getMsgCall({ fashionMsg }: Replies[1000312]): void {
    this.#owned = new Leases(fashionMsg);
    this.#wornChanged();
    getInstance('PowerUtil').initPower(LEAD_POWER);
  }
  upDate(): void {
    // Unless a lease has ended there is nothing to tell. If one has, it may be the worn fashion,
    // and its attributes are lost in either case.
    if (!this.#owned.dropEnded()) return;
    this.#wornChanged();
    getInstance('PowerUtil').refreshPower();
  }

  get currFashionId(): number {
    return getInstance('LeadActorService').fashionId;
  }
  getFashionConfig(): FashionRow | null {
    return rowOf(this.currFashionId);
  }
  /**
   * The first fashion counts as owned without a lease, so there is something to fall back to.
   */
  isHave(id: number): boolean {
    return id === FIRST_FASHION || this.#owned.has(id);
  }
  /** A fashion without a price needs no unlocking. */
  isWearable(row: FashionRow): boolean {
    return this.isHave(row.id) || !priceOf(row);
  }
  /** The place to which the list scrolls when it opens, so that the worn fashion is in sight. */
  getSuoYin(): number {
    // `place` counts from 1, and is 0 if the worn fashion isn't listed, which scrolls to the
    // start. Of 10 fashions, the 5th gives 5 - 3 = 2, so two rows stand before it in sight. The
    // last gives 10 - 2 = 8, with one row before it.
    const rows = getInstance('LeadFashionConfig').getArr();
    const place = rows.findIndex(({ id }) => id === this.currFashionId) + 1;
    return place <= 3 ? 0 : place - (place === rows.length ? 2 : 3);
  }

  // ---- attributes

  getFashionAtt(): LeadBonus {
    // This asks `isHave` and not `isWearable`: a free fashion without a lease can be worn, but
    // adds nothing, unless it is the first.
    const owned = getInstance('LeadFashionConfig')
      .getArr()
      .filter(({ id }) => this.isHave(id));
    // `atkPercent` isn't among `leadKeys`, so it has to be named here to be summed.
    return sumOf([...leadKeys, 'atkPercent'], owned);
  }
  showAtt(id: number): BonusLine[] {
    // An id without a row is shown as a fashion without bonuses.
    return linesOfFashion(rowOf(id) ?? {});
  }
  getAllAtt(): BonusLine[] {
    return linesOfFashion(this.getFashionAtt());
  }

  // ---- unlocking and wearing

  select(row: FashionRow): void {
    this.fashionId = row.id;
    Message.send(MsgCMD.FASHION_SEL, row);
  }

  propCompose(row: FashionRow): void {
    const price = priceOf(row);
    // A free fashion has no price and nothing to unlock, so no request is sent for it.
    if (!price || !checkCost(row.unlockCost, { tip: TIP.tooFew })) return;
    const fields = { propId: price.id, propNum: price.num, optionalAward: String(row.id) };
    SocketControl.send(this.PROP_USE_PROP, fields, (reply) => this.propComposeCall(reply, row), this);
  }
  propComposeCall({ cost, award }: Replies[20802], row: FashionRow): void {
    // The lease comes first, because the attributes and the red dot are worked out from it. The
    // worn fashion stays as it is: unlocking doesn't put the new one on.
    this.#owned.add(row.id, 0);
    MaterilDataManager.sub(cost, USEIngotMsg.FASHION_SY);
    MaterilDataManager.add(award, USEIngotMsg.FASHION_SY, SILENT);
    getInstance('PowerUtil').refreshPower();
    Message.send(MsgCMD.FASHION_RSH, row);
    refreshLeadRed();
  }

  inFashion(fashionId: number): void {
    SocketControl.send(this.PROTAGONIST_CHANGE_FASHION, { fashionId }, this.inFashionCall, this);
  }
  /**
   * The new id is taken from the request that was sent, as the reply isn't read. Nothing changes
   * on the client until that reply is here.
   */
  inFashionCall(_reply: object, { fashionId }: Requests[30304]): void {
    getInstance('LeadActorService').fashionId = fashionId;
    this.#wornChanged();
  }
  /**
   * Brings everything that depends on the worn fashion into line, after the worn id or the leases
   * have changed. It also moves the screen's selection back to the worn fashion.
   */
  #wornChanged(): void {
    const worn = this.getFashionConfig();
    if (!worn || !this.isWearable(worn)) getInstance('LeadActorService').fashionId = FIRST_FASHION;
    this.fashionId = this.currFashionId;
    getInstance('UserDataModel').dressFashion = this.currFashionId;
    // Read again, because the fallback above may have changed the worn id.
    const row = this.getFashionConfig();
    if (row) Message.send(MsgCMD.FASHION_RSH, row);
    Message.send(MsgCMD.USERNAME_CHANGE);
    getInstance('AdManager').changePlayer();
  }

  // ---- props of fashions and skins that the player has already

  isResolveProp({ resolve }: PropRow, count: number): boolean {
    return count > 0 && costItems(resolve).length > 0;
  }
  /** Takes props apart, but asks first, because that can't be undone. */
  resolveProp(propId: number, propNum: number, { name, resolve }: PropRow): void {
    ask({
      text: fillIn(T.FASHION_RESOLVE, [propNum, name, costWords(resolve, propNum)]),
      yes: () => SocketControl.send(this.FENJIEPROP, { propId, propNum }, this.resolvePropCall, this),
    });
  }
  resolvePropCall({ cost, award }: Replies[20806]): void {
    MaterilDataManager.sub(cost, USEIngotMsg.FASHION_SY);
    MaterilDataManager.add(award, USEIngotMsg.FASHION_SY);
  }

  // ---- red dots

  redOne(id: number): boolean {
    const row = rowOf(id);
    // A fashion that isn't wearable has a price, so the dot means that it can be unlocked right
    // now.
    return row !== null && !this.isWearable(row) && canPay(row.unlockCost);
  }
  setRed(): boolean {
    const rows = getInstance('LeadFashionConfig').getArr();
    // `redOne` doesn't ask whether the feature is open, so that is checked here.
    return getInstance('FashionControl').isCanOpen() && rows.some(({ id }) => this.redOne(id));
  }
}
register('FashionService', FashionService);

export class FashionControl extends BaseControl {
  constructor() {
    super('FashionUi', leadFeature.fashions);
  }
  /**
   * `setRed` in turn asks this control whether the feature can be opened.
   */
  override redHandler(): boolean {
    return getInstance('FashionService').setRed();
  }
}
register('FashionControl', FashionControl);
