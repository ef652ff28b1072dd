/*
 * Runs the hero pass: levels reached by experience, awards in two tiers, the sale of levels and of
 * the advanced tier, and the tasks. Everything is kept in the state of a season, which replies
 * change through `setState` before a message tells the pages to repaint. `passOf` derives the
 * claims from that state, and `getInfoByExp` derives the level, so neither is stored a second
 * time. Handlers of replies take the season from their request, because the page may show another
 * one by then.
 */
import { HOUR } from '../../../core/calendar.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn, ParseData } from '../../../core/parse.ts';
import { getInstance, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { numberSetting, textSetting } from '../../../core/settings.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { ActivityService } from '../../../game/activity/ActivityService.ts';
import { runToChange } from '../../../game/activity/stateItems.ts';
import { MaterilDataManager } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { itemType } from '../../../game/bag/items/itemType.ts';
import { OrderType } from '../../../game/common/orders.ts';
import { joinAwards, Pass } from '../../../game/common/pass.ts';
import { amountIn } from '../../../game/offers/pointsPass/track.ts';
import { setFunByName } from '../../../login/second/PublicGame2Fun.ts';
import type { Replies, Requests, Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { PassTasks } from './PassTasks.ts';
import { getHeroBgandName, getMakesSkin } from './season.ts';

const AWARD = 22003;
const BUY_EXP = 22004;

type State = Replies[22001];
export type HeroPassRow = Readonly<Row<'activityOutstandingConfig'>>;
/** The server doesn't get `activityNum`. The handler of the reply needs it to find the right season. */
type ExpRequest = Requests[typeof BUY_EXP] & { activityNum: number };

/**
 * Empty lists are dropped, so that no stray ":" gets in: "1:2" and "3" give "1:2:3", and an empty
 * list and "3" give "3".
 */
const joinIds = (...lists: string[]): string => lists.filter(Boolean).join(':');

/** The hero pass: a season for each hero, with levels, and tasks that bring its experience. */
export class YingJieWarMakesService extends ActivityService<State> {
  readonly tasks = new PassTasks(this);

  constructor() {
    super(ActivityCMD.YINGJIEWARMAKES, 'YingJieWarMakesUi');
    setFunByName('PublicGame2Fun', 'firstYJTask', this);
    TimeUtil.pushZeroPointFunction(this.zeroRefresh, this);
  }

  /** Writes into the state of a season. */
  change(activityId: number, fields: Partial<State>): void {
    this.setState(activityId, fields);
  }
  getMsg(): void {
    Message.send(MsgCMD.YJWARMAK_MSG);
  }
  /** At midnight, the day's limit on purchases of experience begins anew. */
  zeroRefresh(): void {
    // Resets each open season, but sends the message just once, and not at all if none is open.
    const open = this.openIds();
    for (const activityId of open) this.setState(activityId, { buyExpCount: 0 });
    if (open.length) this.getMsg();
  }
  firstYJTask(): void {
    this.tasks.countMemory();
  }

  // ---- levels

  passOf(activityId = this.activityId): Pass<HeroPassRow> {
    // Makes a new `Pass` on each call. Its claim marks are read from the records at that moment,
    // so ask for a fresh one after a claim instead of keeping an old one.
    const state = this.stateOf(activityId);
    const rows = this.rowsOf('activityOutstandingConfig', activityId);
    const pass = new Pass<HeroPassRow>({
      rows: () => rows,
      threshold: ({ exp }) => exp,
      progress: () => state?.exp ?? 0,
      isBought: () => state?.isBuy === 1,
      request: (claimed) => {
        // The ids go out as one string, such as "3:4". `recMakesAwardCall` gets it back with the
        // request and appends it to the records as it is.
        const ids = claimed.map(({ id }) => id).join(':');
        SocketControl.send(AWARD, { activityNum: activityId ?? 0, ids }, this.recMakesAwardCall, this);
      },
    });
    pass.replaceMarks(idsIn(state?.awardRecord), idsIn(state?.supAwardRecord));
    return pass;
  }
  /** The index to which the list scrolls: just before the first award to claim, or else the next one to reach. */
  gotoMakes(pass = this.passOf()): number {
    const rows = pass.rules.rows();
    const waiting = rows.findIndex((row) => pass.stateOf(row) === 'claimable');
    // With nothing to claim, this finds the first row whose advanced award is not claimed yet.
    const next = waiting < 0 ? rows.findIndex((row) => !pass.claimedOf(row).advanced) : waiting;
    // A first claimable row at index 5 gives 4. Index 0 and a search without a result (-1) both
    // give 0.
    return Math.max(0, next - 1);
  }
  recMakesAwardCall({ award }: Replies[typeof AWARD], { activityNum, ids }: Requests[typeof AWARD]): void {
    MaterilDataManager.add(award, USEIngotMsg.YINGJIE_ADD);
    const state = this.stateOf(activityNum);
    // The award is already in the bag at this point; without a state, just the marks are left out.
    if (!state) return;
    const { awardRecord, supAwardRecord, isBuy } = state;
    this.setState(activityNum, {
      awardRecord: joinIds(awardRecord, ids),
      supAwardRecord: isBuy ? joinIds(supAwardRecord, ids) : supAwardRecord,
    });
    Message.send(MsgCMD.YJWARMAK_REC);
  }

  /** The highest level that the experience reaches, or the first one if it reaches none. */
  getInfoByExp(exp = this.exp): HeroPassRow | undefined {
    // The rows must ascend by `exp`. With thresholds of 0, 100 and 250, an experience of 120 gives
    // the second row. An empty table gives undefined.
    const rows = this.rowsOf('activityOutstandingConfig');
    return rows.findLast((row) => row.exp <= exp) ?? rows[0];
  }
  /** Experience since the current level, and how much the next one takes. On the last level, the bar stays full. */
  getLevelBar(): [have: number, need: number] {
    const rows = this.rowsOf('activityOutstandingConfig');
    const index = rows.findLastIndex((row) => row.exp <= this.exp);
    // The last level has no next row, so its bar spans the step that led to it.
    const isLast = index === rows.length - 1;
    const from = rows[isLast ? index - 1 : Math.max(index, 0)]?.exp ?? 0;
    const to = rows[isLast ? index : Math.max(index, 0) + 1]?.exp ?? 0;
    // With thresholds of 0, 100 and 250, an experience of 120 gives [20, 150]. On the last level,
    // 300 gives [200, 150], so `have` can be greater than `need`.
    return [this.exp - from, to - from];
  }

  // ---- experience, which the bag counts as a thing, but which belongs to one season

  get exp(): number {
    // Takes the season of the page, or else the first open one, so that the experience can also be
    // read while no page is shown.
    return this.stateOf(this.activityId ?? this.openIds()[0])?.exp ?? 0;
  }
  /** The experience that the player holds; 0 once the season has ended, even while its page is still open. */
  get heldExp(): number {
    return this.openIds().length ? this.exp : 0;
  }
  setYJExp(by: number): void {
    // The bag doesn't say which season it means, so the run to change is looked up by the type of
    // activity. Without one the amount is not stored, but the message is still sent.
    const activityId = runToChange(this.activityType);
    if (activityId) this.setState(activityId, { exp: (this.stateOf(activityId)?.exp ?? 0) + by });
    Message.send(MsgCMD.YJWARMAK_RSH);
  }

  /** In the last hours of a season, levels are sold without a limit. */
  isInfiniteBuyExp(): boolean {
    // With a setting of 48, the limit falls away two days before the end.
    return this.getOverTime() - TimeUtil.now() <= numberSetting('outstanding_exp_purchase') * HOUR;
  }
  /**
   * Counts levels, not points of experience. With a daily limit of 10, 7 bought today, and level
   * 48 of 50, it gives min(3, 2) = 2. In the last hours only the 2 levels left matter.
   */
  getCanExpNum(): number {
    const last = this.rowsOf('activityOutstandingConfig').at(-1)?.lv ?? 0;
    const levelsLeft = Math.max(0, last - (this.getInfoByExp()?.lv ?? 0));
    const today = numberSetting('outstanding_exp_day') - (this.stateOf()?.buyExpCount ?? 0);
    return this.isInfiniteBuyExp() ? levelsLeft : Math.min(Math.max(0, today), levelsLeft);
  }
  jiFenView(): void {
    const last = this.rowsOf('activityOutstandingConfig').at(-1);
    const current = this.getInfoByExp();
    const isSoldOut =
      !this.isInfiniteBuyExp() && (this.stateOf()?.buyExpCount ?? 0) >= numberSetting('outstanding_exp_day');
    if (this.hasEnded()) return;
    // The daily limit is checked before the last level, so a player to whom both apply is told
    // about the limit. If the table has no rows, `current` is undefined and the tip for the last
    // level is shown.
    if (isSoldOut) TipsControl.show(T.YINGJIE_5);
    else if (!current || current.lv === last?.lv) TipsControl.show(T.YINGJIE_10);
    else {
      const popUp = makeView('YingJieBuyExp', {
        costProp: textSetting('outstanding_exp_price'),
        lv: current.lv,
        canNum: this.getCanExpNum(),
        fun: (count) => this.#buyExp(count),
      });
      getInstance('ViewControl').addSmallPanel(popUp);
    }
  }
  #buyExp(num: number): void {
    const request = { num, activityNum: this.activityId ?? 0 };
    SocketControl.send<typeof BUY_EXP, ExpRequest>(BUY_EXP, request, this.buyExpCall, this);
  }
  buyExpCall({ award, cost }: Replies[typeof BUY_EXP], { num, activityNum }: ExpRequest): void {
    // The reply is not asked how many were bought: the number comes from the request and is added
    // to the day's count, which `getCanExpNum` takes off the limit. Purchases in the last hours
    // are counted too.
    this.setState(activityNum, { buyExpCount: (this.stateOf(activityNum)?.buyExpCount ?? 0) + num });
    MaterilDataManager.add(award, USEIngotMsg.YINGJIE_ADD);
    MaterilDataManager.sub(cost, USEIngotMsg.YINGJIE_BUYEXP_SUB);
  }

  // ---- the advanced tier

  get #offer(): string {
    return textSetting('outstanding_super_pay');
  }
  getAwardofBuyView(): string {
    // The offer is a list of awards, and this is the experience of the pass in it. If there is
    // none, the offer is shown as it stands.
    const bonus = amountIn(this.#offer, itemType.heroPass);
    return bonus ? joinAwards([this.#offer, this.passOf().awardOnBuying(bonus)]) : this.#offer;
  }
  /** All awards of the season, without the experience that comes with the advanced tier. */
  getAllAwardofView(): string {
    // Both tests must match for an entry to be dropped: one of the same type with another id
    // stays. The remaining entries are put together with ":" again, because `joinAwards` takes
    // strings.
    const own = ParseData(this.#offer).filter(([id, type]) => id !== 1 || type !== itemType.heroPass);
    const rows = this.rowsOf('activityOutstandingConfig').flatMap(({ award, superAward }) => [award, superAward]);
    return joinAwards([...own.map((element) => element.join(':')), ...rows]);
  }
  warMakesBuyView(): void {
    const bonus = amountIn(this.#offer, itemType.heroPass);
    // Compares the level with and without the bonus. With thresholds of 0, 100 and 250 for levels
    // 1 to 3, an experience of 120 and a bonus of 150 reach 270, which is one level more. If the
    // bonus reaches no further level, the text names the experience instead.
    const levels = (this.getInfoByExp(this.exp + bonus)?.lv ?? 0) - (this.getInfoByExp()?.lv ?? 0);
    const gain = levels > 0 ? `${T.YINGJIEWARMAKES2}${levels}${T.JI}` : `${T.HUODE}${bonus}${T.EXP}`;
    const popUp = makeView('WarMakesBuy', {
      titleImg: getMakesSkin('offer', this.getVersion()),
      txt: T.UNLOCK + (getHeroBgandName(this.getVersion())?.name ?? '') + T.YINGJIEWARMAKES1 + gain,
      price: 'outstanding_super_topup',
      // These are functions and not values, so the pop-up gets the state of the moment when it
      // calls them, for instance after the purchase.
      award: () => this.getAwardofBuyView(),
      award2: () => this.getAllAwardofView(),
      fun: () => this.#buyMakes(),
      isBought: () => this.passOf().rules.isBought(),
    });
    getInstance('ViewControl').addSmallPanel(popUp);
  }
  #buyMakes(): void {
    // Asks the state again, since the tier may have been bought after the pop-up was opened.
    const isBought = this.stateOf()?.isBuy === 1;
    const topUpId = numberSetting('outstanding_super_topup');
    if (!isBought) getInstance('Pay').recharge(0, OrderType.heroPass, topUpId, this.activityId);
  }
  buyOkHandlerByYJ(activityId: number): void {
    // From here on `passOf` counts the season as bought, and later claims are also recorded for
    // the advanced tier.
    this.setState(activityId, { isBuy: 1 });
    Message.send(MsgCMD.YJWARMAK_RSH);
    Message.send(MsgCMD.WARMAKBUY_RSH);
  }

  override redHandler(activityId = this.activityId): boolean {
    // The season is handed on to both parts, so that a season other than the one on the page can
    // be asked about.
    return this.passOf(activityId).hasRed() || this.tasks.hasRed(activityId);
  }
}
register('YingJieWarMakesService', YingJieWarMakesService);
