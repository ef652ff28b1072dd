/*
 * Keeps the state of the tower pass, which consists of two tracks with a pass each. Callers use
 * the track in force through `pass`; it is worked out from the first track's claims at each access
 * and not stored. Marks arrive from the server on loading or claiming, and each arrival refreshes
 * the red dot and tells the views. The high track is requested only after the first is finished.
 */
import { MsgCMD } from '../../../core/events.ts';
import { FreshnessOf } from '../../../core/Freshness.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { numberSetting, textSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import type { Replies, Requests, Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { openPage } from '../../city/places.ts';
import { OrderType } from '../../common/orders.ts';
import { Pass, type PassRowState } from '../../common/pass.ts';

const FEATURE = 248;
const GET_MSG = 21711;
const GET_H_MSG = 21712;
const GET_AWARD = 21714;
/** The version of the rows and settings that are in use. */
const VERSION = 2;

export type TowerPassRow = Readonly<Row<'permitBabelConfig'>>;

/** The two tracks, by the `type` in a claim. Both cost the same. */
const tracks = {
  1: { table: 'permitBabelConfig', orderType: OrderType.towerPass, awardSetting: `permit_babel_award${VERSION}` },
  2: {
    table: 'permitBabelHighConfig',
    orderType: OrderType.highTowerPass,
    awardSetting: `permit_babel_award_high${VERSION}`,
  },
} as const;
type Track = keyof typeof tracks;
const isTrack = (type: number): type is Track => type in tracks;

/** The order of the list: rows with something to claim first, finished ones last. */
const listOrder: Record<PassRowState, number> = { claimable: 0, needsPass: 0, unreached: 1, finished: 2 };

/**
 * The pass that pays for floors of the main tower. Once all advanced awards of its first track are claimed, the high
 * track takes its place.
 */
export class HeavenWarTokenService extends BaseControl {
  /**
   * Kept per track, since the two are loaded by separate requests.
   */
  readonly #told = new FreshnessOf<Track>();
  readonly #state = playerData(() => ({ 1: this.#newPass(1), 2: this.#newPass(2) }));

  constructor() {
    super('HeavenWarToken', FEATURE);
  }
  #newPass(type: Track): Pass<TowerPassRow> {
    return new Pass<TowerPassRow>({
      rows: () => Table.findArrByObj(tracks[type].table, { version: VERSION }),
      threshold: ({ levelId }) => levelId,
      progress: () => getInstance('TowerService').cleared,
      // Bought is read from the count of orders, so no flag here has to be kept in step with a
      // payment.
      isBought: () => getInstance('Pay').getGiftBuyNum(tracks[type].orderType) > 0,
      told: this.#told.of(type),
      // Claims one row per request: only the first of the list is sent, and the list must not be
      // empty. The type goes along so that the reply can be matched to its track.
      request: ([row]) => SocketControl.send(GET_AWARD, { type, awardId: row!.id }, this.drawAwardCall, this),
    });
  }

  get #track(): Track {
    return this.#isFirstFinished() ? 2 : 1;
  }
  #isFirstFinished(): boolean {
    const first = this.#state[1];
    const rows = first.rules.rows();
    // `every` is true for an empty list, so without the length check a table with no rows of this
    // version would count as finished and switch to the high track.
    return rows.length > 0 && rows.every((row) => first.claimedOf(row).advanced);
  }
  /** The track in force. */
  get pass(): Pass<TowerPassRow> {
    return this.#state[this.#track];
  }
  getObjNowArr(): TowerPassRow[] {
    const { pass } = this;
    // Sorts a copy, because sort changes its array in place. Rows of equal rank keep their table
    // order: finished, unreached, claimable (2, 1, 0) comes out as claimable, unreached, finished.
    return [...pass.rules.rows()].sort((a, b) => listOrder[pass.stateOf(a)] - listOrder[pass.stateOf(b)]);
  }

  // ---- the server's state

  /** Called whenever the player may have cleared a floor of the tower. */
  doGetMsg(): void {
    // Progress comes from TowerService, so a pass that is known needs only a redraw and no
    // request.
    if (this.pass.isKnown) this.#changed();
    else if (this.isCanOpen()) this.getMsg();
  }
  getMsg(): void {
    SocketControl.fetch(GET_MSG, this.getMsgCall, this);
  }
  getMsgCall(reply: Replies[typeof GET_MSG]): void {
    this.#load(1, reply);
    // Checked after the load, because the answer depends on the marks just stored.
    if (this.#isFirstFinished()) this.doGetHighMsg();
  }
  doGetHighMsg(): void {
    SocketControl.fetch(GET_H_MSG, this.getHighMsgCall, this);
  }
  getHighMsgCall(reply: Replies[typeof GET_H_MSG]): void {
    this.#load(2, reply);
  }
  #load(type: Track, { commonAward, advancedAward }: Replies[typeof GET_MSG]): void {
    this.#told.of(type).renew();
    // This reply replaces all marks of the track, whereas a claim's reply adds to them.
    this.#state[type].replaceMarks(idsIn(commonAward), idsIn(advancedAward));
    this.#changed();
  }
  #changed(): void {
    this.#refreshRed();
    Message.send(MsgCMD.HeavenWar_GET);
  }
  #refreshRed(): void {
    getInstance('ActivityControl').refreshRed(ActivityCMD.HEAVENWARTOKEN);
  }

  drawAwardCall(reply: Replies[typeof GET_AWARD], { type }: Requests[typeof GET_AWARD]): void {
    // Takes the type from the request, so the marks go to the track that was claimed from, even if
    // the other is in force by now.
    if (!isTrack(type)) return;
    // Read before the marks are added: comparing before and after lets only the claim that
    // completes the first track fetch the high one.
    const wasFinished = this.#isFirstFinished();
    this.#state[type].addMarks(idsIn(reply.commonAward), idsIn(reply.advancedAward));
    MaterilDataManager.add(reply.award, USEIngotMsg.HeavenWarToken);
    this.#changed();
    if (!wasFinished && this.#isFirstFinished()) this.doGetHighMsg();
  }

  override redHandler(): boolean {
    return this.isCanOpen() && this.pass.hasRed();
  }

  // ---- opening and buying

  open(): void {
    openPage(ActivityCMD.HEAVENWARTOKEN, 'HeavenWarTokenService');
  }
  /** What the purchase brings at once. */
  get publicAward(): string {
    return textSetting(tracks[this.#track].awardSetting);
  }
  get topUpId(): number {
    return numberSetting(`permit_babel_top_up${VERSION}`);
  }
  buy(): void {
    // An order is placed only while the track in force is unbought; its order type decides which
    // track is paid for.
    if (!this.pass.rules.isBought()) getInstance('Pay').recharge(0, tracks[this.#track].orderType, this.topUpId);
  }
  buyOkHandler(): void {
    this.#refreshRed();
    Message.send(MsgCMD.HeavenWar_BUY);
  }
}
register('HeavenWarTokenService', HeavenWarTokenService);
