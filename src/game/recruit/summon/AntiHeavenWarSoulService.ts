/*
 * Keeps the state of the war-soul draw and carries out its requests: loading, drawing, claiming
 * count awards and fetching big wins. The replies write into one `#state`, from which the open
 * window, the red dots and the claimable steps are worked out on demand. Changes to it end in
 * `#changed`, which tells the views and the activity's tab; only the wins have a message of their
 * own. Until a first reply has set the times, the draw counts as closed.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn, swichParm } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import type { Node } from '../../../engine/Node.ts';
import type { Replies, SoulPrizeInfo } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager, SILENT } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { PropParsingTools } from '../../bag/items/PropParsingTools.ts';
import type { Win, Wins } from '../../common/DrawLog.ts';
import type { Odds } from '../../common/odds.ts';
import { Told } from '../../common/Told.ts';
import { getSameArr, groupOdds } from '../draw/odds.ts';
import { checkTickets } from '../draw/pay.ts';
import { type Batch, countOf, isDue, type Means, type Payment, paymentFor } from '../draw/prices.ts';
import { type CountAward, countAwards, isClaimable } from './countAwards.ts';
import { FreeDraw } from './FreeDraw.ts';
import { costType, type Summon, summonKind, summons } from './kinds.ts';
import type { RecruitMountUI } from './RecruitMountUI.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    ANTIHEAVENWARSOULRECORD_AGAIN: Batch;
  }
}

const GET_MSG = 31012;
const GET_AWARD = 31013;
const GET_RECRUIT = 31014;
const GET_RECORD_MSG = 31017;
const TIP_CLOSED = 285;
const REASON = USEIngotMsg.ANTIHEAVENWARSOULRECORD_ADD;

/** The war-soul draw: open for some days again and again, with luck and with awards for the number of draws. */
export class AntiHeavenWarSoulService extends BaseControl<RecruitMountUI> implements Summon {
  readonly #state = playerData(() => ({
    told: new Told(() => this.getMsg()),
    freeTime: 0,
    luck: 0,
    count: 0,
    claimed: [] as number[],
    /** The next opening, and the end of the current or last window. */
    time: { startTime: 0, finishTime: 0 },
    wins: { all: [], own: [] } as Wins,
  }));

  /**
   * Reads the time through a function, so it follows each reply that changes `freeTime`.
   */
  readonly free = new FreeDraw(() => this.free_time);

  constructor() {
    super('RecruitMountUI', summons[summonKind.warSoul].feature);
    TimeUtil.pushZeroPointFunction(this.zeroInit, this);
  }
  override openView(parent: Node): boolean {
    return super.openView(parent, summonKind.warSoul);
  }

  get told(): Told {
    return this.#state.told;
  }
  get free_time(): number {
    return this.#state.freeTime;
  }
  get soulLuckyValue(): number {
    return this.#state.luck;
  }
  get soulRecruitNum(): number {
    return this.#state.count;
  }
  get time(): Readonly<{ startTime: number; finishTime: number }> {
    return this.#state.time;
  }
  get bigAwardMsg(): Wins {
    return this.#state.wins;
  }

  getMsg(): void {
    SocketControl.fetch(GET_MSG, this.msgCall, this);
  }
  msgCall({ msg }: Replies[typeof GET_MSG]): void {
    // An empty reply leaves the state untouched and `told` not renewed.
    if (!msg.length) {
      console.warn('S31012 error,AntiHeavenWarSoulService');
      return;
    }
    const fields = swichParm(msg);
    this.told.renew();
    this.#state.claimed = idsIn(fields.award);
    // Missing times become 0. Two zeros make no window, because `#isInWindow` needs a start that
    // is strictly later than the finish.
    this.#state.time = { startTime: Number(fields.recruitTime ?? 0), finishTime: Number(fields.intervalTime ?? 0) };
    this.#takeCounts(fields);
    this.#changed();
  }
  /**
   * At the change of day the state is fetched again only if it was known before; otherwise the
   * first fetch is left to whoever needs it.
   */
  zeroInit(): void {
    if (this.told.isKnown) this.getMsg();
  }
  /**
   * All three values are replaced together. One that the reply leaves out falls back to 0 and
   * doesn't keep its old value.
   */
  #takeCounts({ soulLuckyValue = '0', soulRecruitNum = '0', freeTime = '0' }: Record<string, string>): void {
    this.#state.luck = Number(soulLuckyValue);
    this.#state.count = Number(soulRecruitNum);
    this.#state.freeTime = Number(freeTime);
  }
  #changed(): void {
    Message.send(MsgCMD.RECRUIT_MSG);
    const activities = getInstance('ActivityControl');
    // The tab's dot is refreshed only while the activity is listed.
    if (activities.allActivity.has(ActivityCMD.NITIANZHANHUN)) activities.refreshRed(ActivityCMD.NITIANZHANHUN);
  }

  // ---- the window

  /** Whether the draw is open: until the current window ends, and again from the next opening on. */
  get isNowOpen(): boolean {
    return this.#isInWindow() || (this.told.isKnown && isDue(this.time.startTime));
  }
  /**
   * The start is that of the next opening, so it lies after the current finish. With a finish of
   * 100 and a start of 500, the time 50 is inside the window and 200 is outside; once 500 is due,
   * `isNowOpen` is true again although this stays false.
   */
  #isInWindow(): boolean {
    const { startTime, finishTime } = this.time;
    return startTime > finishTime && TimeUtil.now() < finishTime;
  }
  /** The activity's tab shows only in a window that the server has told of. */
  override setOpenFun(): boolean {
    return this.isCanOpen() && this.#isInWindow();
  }

  red(): boolean {
    return this.free.isThere;
  }
  /** The city asks for the state, since the activity's icon shows only in a known window. */
  fetchOnce(): void {
    if (!this.told.isFresh && this.isCanOpen()) this.told.prefetch();
  }
  /** False until the state has come. The first call fetches it. */
  override redHandler(): boolean {
    if (!this.isCanOpen()) return false;
    this.fetchOnce();
    // A free draw that has just come due makes the state be fetched again. The answer below still
    // rests on the old state; the reply then refreshes the dot through `#changed`.
    if (this.free.hasCome()) this.getMsg();
    return this.isNowOpen && (this.red() || this.getCountAwards().some(isClaimable));
  }
  getRed(): boolean {
    return this.redHandler();
  }

  // ---- drawing

  #payment(batch: Batch): Payment {
    // `red()` also tells whether a free draw is there, so the same test drives the dot and the
    // price.
    return paymentFor('warSoul', batch, this.red());
  }
  /** Whether the player can draw; if not, he is told why. */
  isGet(batch: Batch): boolean {
    if (!this.isNowOpen) {
      TipsControl.showById(TIP_CLOSED);
      return false;
    }
    // A free draw needs no tickets, so they are checked only for the other means.
    const { means, cost } = this.#payment(batch);
    return means === 'free' || checkTickets(cost);
  }
  recruit(batch: Batch): void {
    if (!this.isGet(batch)) return;
    // The means are fixed before sending and handed on to `recruitCall`. The reply changes
    // `freeTime`, so working them out again there could give a different answer and book the cost
    // wrongly.
    const { means } = this.#payment(batch);
    const request = { recruitNum: countOf(batch), costType: costType[means], recruitType: batch };
    SocketControl.send(GET_RECRUIT, request, (reply) => this.recruitCall(reply, batch, means), this);
  }
  recruitCall({ msg }: Replies[typeof GET_RECRUIT], batch: Batch, means: Means): void {
    if (!msg.length) {
      console.warn('S31014 error,AntiHeavenWarSoulService');
      return;
    }
    const fields = swichParm(msg);
    const { award, cost } = fields;
    this.#takeCounts(fields);
    // Added with SILENT, as the panel opened below shows the same award.
    MaterilDataManager.add(award, REASON, SILENT);
    // A free draw takes nothing from the bag, whatever cost the reply names.
    if (means !== 'free') MaterilDataManager.sub(cost, REASON);
    if (award) {
      getInstance('ViewControl').addSmallPanel(
        makeView('RecruitMountOneUI', { kind: summonKind.warSoul, batch, award }),
      );
    }
    // Comes last, so that listeners find the counts and the goods already booked.
    this.#changed();
  }

  // ---- awards for the number of draws

  getCountAwards(): CountAward[] {
    return countAwards(Table.getAll('soulRecruitAwardConfig'), this.#state.count, this.#state.claimed);
  }
  getAward(awardId: number): void {
    // An id without a step is ignored. A claimable step is requested only while the draw is open;
    // in the other cases the player sees where the award comes from, and also the closed tip if
    // the window is the reason.
    const step = this.getCountAwards().find(({ id }) => id === awardId);
    if (!step) return;
    if (this.isNowOpen && isClaimable(step)) {
      SocketControl.send(GET_AWARD, { awardId }, (reply) => this.getAwardCall(reply, step), this);
      return;
    }
    new PropParsingTools(step.award).addSource();
    if (!this.isNowOpen) TipsControl.showById(TIP_CLOSED);
  }
  /** With the last award the list of claims comes back empty, and the count begins its next round. */
  getAwardCall({ msg }: Replies[typeof GET_AWARD], { award }: CountAward): void {
    if (!msg.length) {
      console.warn('S31013 error,AntiHeavenWarSoulService');
      return;
    }
    const state = this.#state;
    state.claimed = idsIn(swichParm(msg).awardMsg);
    // The count goes down by the number of the last step and never below 0: with a last step at
    // 100, a count of 130 becomes 30. Draws beyond the last step thus carry over into the next
    // round.
    if (!state.claimed.length) state.count = Math.max(0, state.count - (this.getCountAwards().at(-1)?.num ?? 0));
    // The award comes from the step that was asked for, since the reply is read only for its list
    // of claims.
    MaterilDataManager.add(award, REASON);
    this.#changed();
  }

  // ---- odds and big wins

  getShowArr(): Odds[] {
    const rows = Table.getAll('soulRecruitConfig');
    // Rows with a positive type are summed under one picture, so type 3 shows `soulRecruit3.png`.
    // The groups come first in the list, followed by the single prizes with equal ones merged.
    const { groups, singles } = groupOdds(
      rows.map(({ award, tenProbability, type }) => ({ award, num: tenProbability, group: type })),
      (group) => (group > 0 ? `image/PropIcon/soulRecruit${group}.png` : ''),
    );
    return [...groups, ...getSameArr(singles)];
  }

  getBigAwardMsg(): void {
    SocketControl.fetch(GET_RECORD_MSG, this.getBigAwardMsgCall, this);
  }
  getBigAwardMsgCall({ allSoulRecord, oneSoulRecord }: Replies[typeof GET_RECORD_MSG]): void {
    // Both lists are replaced as a whole. `flatMap` drops the records for which `winOf` finds no
    // prize, so no gaps are left. The message goes out afterwards, because the record view reads
    // the wins as soon as it arrives.
    this.#state.wins = { all: allSoulRecord.flatMap(winOf), own: oneSoulRecord.flatMap(winOf) };
    Message.send(MsgCMD.ANTIHEAVENWARSOULRECORD_GETRECORDMSG);
  }
}
register('AntiHeavenWarSoulService', AntiHeavenWarSoulService);

/** A record as a win; an empty list if the table doesn't have the prize. */
function winOf({ name, awardId }: SoulPrizeInfo): Win[] {
  const prize = Table.get('soulRecruitConfig', awardId);
  return prize ? [{ userName: name, award: prize.award }] : [];
}
