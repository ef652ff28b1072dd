/*
 * Keeps the player's titles with their ends, unlocks and wears them through the server, and
 * supplies their bonuses and red dots. Requests carry the data that the reply handlers need, and
 * state changes only when the reply is in. Afterwards TITLE_MSG tells the views whether marks or
 * the whole list must be redrawn. The id of the worn title is kept in LeadActorService, so it is
 * checked against the active titles here before it counts.
 */
import { DAY } from '../../../core/calendar.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { ParseData3 } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies, Requests, Row } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { canPay, checkCost } from '../../common/cost.ts';
import { type BonusLine, linesOf, sumBonuses } from '../bonuses.ts';
import { leadFeature } from '../features.ts';
import { Leases } from '../Leases.ts';
import { refreshLeadRed } from '../refresh.ts';
import { TIP } from '../tips.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    TITLE_MSG: (typeof titleChange)[keyof typeof titleChange];
  }
}

export type TitleRow = Readonly<Row<'leadingTitleConfig'>>;

/** `marks`: another title is chosen, worn or unlocked. `list`: a title has ended, or the server has told all anew. */
export const titleChange = { marks: -1, list: 1 } as const;

const TITLES_POWER = 8;
const WATCH_SECONDS = 60;

const rowOf = (id: number): TitleRow | null => Table.get('leadingTitleConfig', id);
/**
 * A title with time 7 ends seven days from now. A time of 0, or a missing row, gives 0, which
 * means no end.
 */
const endFromNow = (id: number): number => {
  const days = rowOf(id)?.time;
  return days ? TimeUtil.now() + days * DAY : 0;
};

/** The player's titles. All active ones add their attributes. The worn one shows above the lead's head. */
export class LeadingTitleService extends BaseControl {
  readonly TITLE_MSG = 33096;
  readonly TITLE_INTO = 33097;
  readonly TITLE_DRESS = 33098;

  readonly #state = playerData(() => ({ titles: new Leases(), selected: 0 }));

  constructor() {
    super('LeadingTitleUi', leadFeature.titles);
    TimeUtil.addTimer(this, WATCH_SECONDS);
  }

  getMsg(): void {
    SocketControl.fetch(this.TITLE_MSG, this.getMsgCall, this);
  }
  /**
   * Replaces the whole set, so a title that the server leaves out stops being active.
   */
  getMsgCall({ titleMsg }: Replies[1000229]): void {
    this.#state.titles = new Leases(titleMsg);
    getInstance('PowerUtil').initPower(TITLES_POWER);
    Message.send(MsgCMD.TITLE_MSG, titleChange.list);
    refreshLeadRed();
  }
  upDate(): void {
    // Power, list and dots are worked out again only if a title has really ended; this runs
    // repeatedly and mostly has nothing to do.
    if (!this.#state.titles.dropEnded()) return;
    getInstance('PowerUtil').refreshPower();
    Message.send(MsgCMD.TITLE_MSG, titleChange.list);
    refreshLeadRed();
  }

  /** The title that is chosen in the list. */
  get title_id(): number {
    return this.#state.selected;
  }
  select(id: number): void {
    // Choosing the same title again sends no message, which spares the list and the panel a
    // redraw.
    if (id === this.title_id) return;
    this.#state.selected = id;
    Message.send(MsgCMD.TITLE_MSG, titleChange.marks);
  }

  /** An active title and its end, where 0 or less is never; undefined if the title isn't active. */
  getTitleData(id: number): { title_id: number; end_time: number } | undefined {
    const end = this.#state.titles.endOf(id);
    return end === undefined ? undefined : { title_id: id, end_time: end };
  }
  /** The title that is worn; 0: none, or it has ended. */
  getTitleId(): number {
    const id = getInstance('LeadActorService').title_id;
    // The stored id may outlast its title, so an ended one is reported as 0 although title_id
    // still names it.
    return this.#state.titles.has(id) ? id : 0;
  }
  /** The picture of any title. */
  getTitleImg(id: number): string {
    return rowOf(id)?.icon ?? '';
  }
  /** All titles: the active ones first, then those that can be unlocked. */
  getShow(): TitleRow[] {
    // Active titles are group 0, affordable ones 1, the rest 2, and ids decide within a group. If
    // 2 is active and 3 can be paid for, titles 1, 2, 3 are shown as 2, 3, 1.
    const groupOf = (row: TitleRow) => (this.getTitleData(row.id) ? 0 : this.getIdRed(row) ? 1 : 2);
    // Sorts a copy, because sort works in place and would reorder the table's own list.
    return [...Table.getAll('leadingTitleConfig')].sort((a, b) => groupOf(a) - groupOf(b) || a.id - b.id);
  }

  getActiveRows(): TitleRow[] {
    // An id without a row in the table is left out instead of adding an undefined entry to the
    // sums.
    return this.#state.titles.ids.flatMap((id) => rowOf(id) ?? []);
  }
  getAllAtt(): { showArr: BonusLine[] } {
    return { showArr: linesOf(sumBonuses(this.getActiveRows())) };
  }

  /**
   * Sends the cost along with the id, so that the reply handler takes off exactly what was checked
   * here.
   */
  titleInto(titleId: number): void {
    const row = rowOf(titleId);
    if (this.getTitleData(titleId)) TipsControl.show(T.YIJIESUO);
    else if (row && checkCost(row.cost, { tip: TIP.tooFew }))
      SocketControl.send(this.TITLE_INTO, { titleId, cost: row.cost }, this.titleIntoCall, this);
  }
  titleIntoCall(_reply: object, { titleId, cost }: Requests[33097]): void {
    // Must be read before addTitle. If title_id still names this same title from an ended term,
    // adding it would make it look worn already, and the request to wear it would be skipped.
    const isWearing = this.getTitleId() > 0;
    MaterilDataManager.sub(cost, USEIngotMsg.LEADINGTITLE_COST);
    this.addTitle(titleId);
    // A new title is put on by itself only when none is worn; otherwise the player's choice stays.
    if (!isWearing) this.dress(titleId);
    Message.send(MsgCMD.TITLE_MSG, titleChange.marks);
  }
  addTitle(id: number, endTime = endFromNow(id)): void {
    // An active title keeps its end: adding it again neither extends nor shortens it.
    if (this.getTitleData(id)) return;
    this.#state.titles.add(id, endTime);
    refreshLeadRed();
    getInstance('PowerUtil').refreshPower();
  }

  dress(titleId: number): void {
    SocketControl.send(this.TITLE_DRESS, { titleId }, this.dressCall, this);
  }
  dressCall(_reply: object, { titleId }: Requests[33098]): void {
    // The id is held in two places, which must change together, since getTitleId reads only the
    // one in LeadActorService.
    getInstance('LeadActorService').title_id = titleId;
    getInstance('UserDataModel').dressTitle = titleId;
    Message.send(MsgCMD.TITLE_MSG, titleChange.marks);
    Message.send(MsgCMD.USERNAME_CHANGE);
    getInstance('AdManager').changePlayer();
  }

  getIdRed({ id, cost }: TitleRow): boolean {
    // Looks at the first item of the cost only. An active title has no dot, whatever the player
    // holds.
    return !this.getTitleData(id) && canPay(ParseData3(cost)[0]);
  }
  allRed(): boolean {
    // A closed feature shows no dot, even if a title could be paid for.
    return this.isCanOpen() && Table.getAll('leadingTitleConfig').some((row) => this.getIdRed(row));
  }
  override redHandler(): boolean {
    return this.allRed();
  }
}
register('LeadingTitleService', LeadingTitleService);
