/*
 * Gives one award for each milestone of login days and tracks which ones are claimed. The server's
 * message fills the state, midnight moves the day on, and a claim marks its own day. Each of these
 * changes refreshes the red dot first and then sends an event, on which the open page draws its
 * rows from the service again.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message, type Received } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, register, registerView } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies, Requests, Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { MillionIngotsIteamBaseItem } from '../../../ui/cells.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { ActivityListPage } from '../../activity/ActivityListPage.ts';
import { isClaimed, withClaim } from '../../activity/tallies.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { showClaim } from '../../common/claimRow.ts';
import { type ClaimState, claimableFirst, claimState } from '../../common/claimState.ts';
import { showStrip } from '../strip.ts';

type Milestone = Readonly<Row<'millionIngotsConfig'>>;

const CLAIM = 31321;

/** Ingots for days with a login. The activity stays until the last milestone is claimed. */
export class MillionIngotsService extends BaseControl {
  /**
   * Day 0 until the server's message arrives, which keeps the activity closed.
   */
  readonly #state = playerData(() => ({ day: 0, claimed: '' }));

  constructor() {
    super('MillionIngotsView');
    TimeUtil.pushZeroPointFunction(this.pushZeroPointFunction, this);
  }

  getMsgCall(state: Replies[31320]): void {
    Object.assign(this.#state, state);
    getInstance('ActivityControl').refreshRed(ActivityCMD.BAIWANYUANBAO);
    Message.send(MsgCMD.MILLIONINGOTSGETMSG);
  }
  pushZeroPointFunction(): void {
    // A player who is online at midnight gets the next day without a server message: day 3 becomes
    // 4, and the milestone of day 4 turns claimable. Day 0 must stay 0, or players without the
    // activity would get it. Passing a copy through `getMsgCall` keeps the claims and refreshes
    // both the dot and the page.
    if (this.getDay() > 0) this.getMsgCall({ ...this.#state, day: this.getDay() + 1 });
  }

  /** How many days with a login count so far; 0: the player doesn't have this activity. */
  getDay(): number {
    return this.#state.day;
  }
  stateOf({ day }: Milestone): ClaimState {
    return claimState(this.getDay() >= day, isClaimed(this.#state.claimed, day));
  }
  getItemArr(): Milestone[] {
    return claimableFirst(Table.getAll('millionIngotsConfig'), (row) => this.stateOf(row));
  }
  override setOpenFun(): boolean {
    // Claimable and future milestones both keep the activity open; with day 0 it is closed
    // whatever the table holds.
    return this.getDay() > 0 && Table.getAll('millionIngotsConfig').some((row) => this.stateOf(row) !== 'claimed');
  }
  override redHandler(): boolean {
    return Table.getAll('millionIngotsConfig').some((row) => this.stateOf(row) === 'claimable');
  }

  drawAward({ day }: Milestone): void {
    SocketControl.send(CLAIM, { day }, this.drawAwardCall, this);
  }
  drawAwardCall({ award }: Replies[typeof CLAIM], { day }: Requests[typeof CLAIM]): void {
    // The claimed day is taken from the request. It has to be recorded before the dot and the page
    // are refreshed, since both work from `stateOf`.
    this.#state.claimed = withClaim(this.#state.claimed, day);
    MaterilDataManager.add(award, USEIngotMsg.DAY_GIFT);
    getInstance('ActivityControl').refreshRed(ActivityCMD.BAIWANYUANBAO);
    Message.send(MsgCMD.MILLIONINGOTSSUCCESS, day);
  }
}
register('MillionIngotsService', MillionIngotsService);

class MillionIngotsIteam extends MillionIngotsIteamBaseItem<Milestone> {
  override dataChange(row: Milestone): void {
    const service = getInstance('MillionIngotsService');
    showClaim(this.claim, {
      title: fillIn(T.MILLION_DAYS, [row.day]),
      award: row.award,
      progress: [service.getDay(), row.day],
      state: service.stateOf(row),
      words: T.LINGQU,
      claim: () => service.drawAward(row),
    });
  }
}

export class MillionIngotsView extends ActivityListPage {
  #milestones: readonly Milestone[] = [];

  override init(): void {
    showStrip('MillionIngots/title.png');
    this.x_bg.skin = 'MillionIngots/Poster2.jpg';
    this.x_timeLab.text = T.BAIWANYUANBAO;
    this.x_time.text = '';
    this.recvMsg(MsgCMD.MILLIONINGOTSGETMSG);
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.MILLIONINGOTSGETMSG);
    this.addMessage(MsgCMD.MILLIONINGOTSSUCCESS);
  }
  /** A claim doesn't change the order of the rows. */
  override recvMsg(...[cmd]: Partial<Received>): void {
    // Opening the page and a state message both sort the milestones anew. After a claim the old
    // array is used again, and `dataChange` reads the new state of each row from the service.
    if (cmd !== MsgCMD.MILLIONINGOTSSUCCESS) this.#milestones = getInstance('MillionIngotsService').getItemArr();
    this.showRows(this.#milestones, MillionIngotsIteam);
  }
}
registerView('MillionIngotsView', MillionIngotsView);
