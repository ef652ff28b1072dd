/*
 * Keeps what the server tells about each run of the jigsaw and derives from it which pieces are
 * lit, which prizes can be claimed and whether the red dot shows. Requests carry the number of
 * their run, and the replies are stored under that number, so a late reply can't land in another
 * run. Each reply changes the state first and sends its message afterwards, because listeners read
 * the state at once. Lighting waits until the board is known.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies, Requests, Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { isClaimed, withClaim } from '../../activity/tallies.ts';
import { DrawTaskService, type TaskState } from '../../activity/tasks/DrawTaskService.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { PropParsingTools } from '../../bag/items/PropParsingTools.ts';
import { type ClaimState, claimState } from '../../common/claimState.ts';
import { canPay } from '../../common/cost.ts';
import { EarlyTap } from '../../common/EarlyTap.ts';

const FEATURE = 245;
const BOARD = 33114;
const LIGHT = 33115;
const CLAIM = 33116;
const CHOOSE = 33117;
const TASKS = 33121;
const CLAIM_TASK = 33122;
const prizeKind = { fixed: 1, grand: 2 } as const;

export type Piece = Readonly<Row<'activityPintuConfig'>>;
export type BoardPrize = Readonly<Row<'activityPintuAddConfig'>>;
type State = Replies[typeof BOARD] & TaskState;
type About = { activityNum: number };

/** The coins that light pieces. */
export const jigsawCoins = (): string =>
  Table.getAll('activityPintuConfig')
    .map(({ cost }) => cost)
    .join('#');

/** A picture whose pieces are lit for coins. Lit pieces bring prizes, the last of which the player chooses himself. */
export class LeXiangPinTuService extends DrawTaskService<State> {
  readonly taskTitle = T.LEXIANGPINTU_TASKS;
  protected readonly taskTable = 'activityPintuTaskConfig';
  /**
   * Holds a tap on a piece until the board has been fetched. Before that, a piece lit long ago
   * could pass for unlit and be asked for again.
   */
  readonly #tap = new EarlyTap(this, () => ({ isKnown: this.toldOf().isKnown, ask: () => this.getMsg() }));

  constructor() {
    super(ActivityCMD.LEXIANGPINTU, 'LeXiangPinTu', FEATURE);
    // Listening starts with the service and not with the page, so runs are fetched even if the
    // page is never opened.
    Message.add(MsgCMD.ACTIVITY_RUNS, this);
  }

  // ---- what the server says

  /** The server has announced its runs. A locked jigsaw's state is fetched, too, because it counts the coins. */
  recvMsg(): void {
    this.fetchEach(BOARD, this.msgCall, this.runningIds());
  }
  getMsg(): void {
    if (this.activityId) SocketControl.fetch(BOARD, this.msgCall, this, { activityNum: this.activityId });
  }
  /**
   * Stores the fields of the board alone; the counts and awards of tasks come in through
   * tasksCall.
   */
  msgCall(reply: Replies[typeof BOARD], { activityNum }: About): void {
    const { optionalAward, pintuRecord, pintuAwardRecord, pintuNum } = reply;
    this.toldOf(activityNum).renew();
    this.setState(activityNum, { optionalAward, pintuRecord, pintuAwardRecord, pintuNum });
    Message.send(MsgCMD.GOOD_NUM_REFRESH, -1);
    Message.send(MsgCMD.LEXINAGPINTU_REFRESH);
  }

  // ---- the picture

  /** The pieces, in the order of their places in the picture. */
  getPieces(): Piece[] {
    // toSorted returns a new array, so the one from rowsOf keeps its order.
    return this.rowsOf('activityPintuConfig').toSorted((one, other) => one.location - other.location);
  }
  isLit(id: number, activityId = this.activityId): boolean {
    return isClaimed(this.stateOf(activityId)?.pintuRecord, id);
  }
  /**
   * Counts rows of the table and not entries of the record, so an id without a row in this run
   * adds nothing.
   */
  getLitNum(activityId = this.activityId): number {
    return this.rowsOf('activityPintuConfig', activityId).filter(({ id }) => this.isLit(id, activityId)).length;
  }
  dianLiang(piece: Piece): void {
    this.#tap.take(() => this.#light(piece));
  }
  /**
   * Checks again when the request is about to go out, because the tap may have waited and the
   * piece may be lit or the activity over by then. Who can't pay gets a tip and no request.
   */
  #light({ id, cost }: Piece): void {
    if (this.isLit(id) || this.hasEnded()) return;
    if (!canPay(cost)) new PropParsingTools(cost).addTip();
    else SocketControl.send(LIGHT, { pintuId: id, activityNum: this.activityId ?? 0 }, this.dianLiangCall, this);
  }
  /**
   * Credits and charges what the reply names, not the price in the table. The piece comes from the
   * request, since the reply doesn't repeat it.
   */
  dianLiangCall({ award, cost }: Replies[typeof LIGHT], { pintuId, activityNum }: Requests[typeof LIGHT]): void {
    MaterilDataManager.add(award, USEIngotMsg.LEXIANGPINTU_ADD);
    MaterilDataManager.sub(cost, USEIngotMsg.LEXIANGPINTU_SUB);
    this.setState(activityNum, { pintuRecord: withClaim(this.stateOf(activityNum)?.pintuRecord, pintuId) });
    Message.send(MsgCMD.LEXINAGPINTU_REFRESH);
  }

  // ---- its prizes

  getAddArr(type: number = prizeKind.fixed, activityId = this.activityId): BoardPrize[] {
    return this.rowsOf('activityPintuAddConfig', activityId).filter((row) => row.type === type);
  }
  getGrandPrizes(): BoardPrize[] {
    return this.getAddArr(prizeKind.grand);
  }
  /** The grand prize that the player has chosen. */
  getConfigById(activityId = this.activityId): BoardPrize | undefined {
    // No choice and text that isn't a number both become 0, for which no prize is expected, so the
    // result is undefined.
    const chosen = Number(this.stateOf(activityId)?.optionalAward) || 0;
    return this.getAddArr(prizeKind.grand, activityId).find(({ id }) => id === chosen);
  }
  /**
   * Reaching the number exactly is enough: with 6 pieces lit, a prize for 6 counts as reached.
   * Claimed prizes are looked up in the values of the record; its keys are ignored.
   */
  stateOfPrize({ id, choose }: BoardPrize, activityId = this.activityId): ClaimState {
    const claimed = this.stateOf(activityId)?.pintuAwardRecord ?? [];
    const isTaken = claimed.some(({ value }) => isClaimed(value, id));
    return claimState(this.getLitNum(activityId) >= choose, isTaken);
  }
  getAddRed(activityId = this.activityId): boolean {
    const grand = this.getConfigById(activityId);
    // Of the grand prizes only the chosen one counts. The rest are mere options and would light
    // the dot for something that can't be claimed.
    const prizes = [...this.getAddArr(prizeKind.fixed, activityId), ...(grand ? [grand] : [])];
    return prizes.some((row) => this.stateOfPrize(row, activityId) === 'claimable');
  }
  /** Only prizes light the activity's red dot. Tasks that can be claimed have one on the page. */
  override redHandler(activityId = this.activityId): boolean {
    return this.getAddRed(activityId);
  }

  drawPrize(row: BoardPrize): void {
    // Drops taps on prizes that are out of reach or already claimed, so the goal may pass on any
    // tap.
    if (this.stateOfPrize(row) !== 'claimable') return;
    SocketControl.send(CLAIM, { awardId: row.id, activityNum: this.activityId ?? 0 }, this.addAwardCall, this);
  }
  addAwardCall({ award }: Replies[typeof CLAIM], { awardId, activityNum }: Requests[typeof CLAIM]): void {
    MaterilDataManager.add(award, USEIngotMsg.LEXIANGPINTU_ADD);
    const claimed = this.stateOf(activityNum)?.pintuAwardRecord ?? [];
    // The id goes into the value as well, because stateOfPrize reads it there. Without it the
    // prize would stay claimable until the next fetch.
    const entry = { key: String(awardId), value: String(awardId) };
    this.setState(activityNum, { pintuAwardRecord: [...claimed, entry] });
    Message.send(MsgCMD.LEXINAGPINTU_REFRESH);
  }

  /** Chooses the grand prize, which can be changed until it is claimed. */
  saveAward(awardId: number): void {
    const grand = this.getConfigById();
    // Choosing the same prize again, or any after the claim, ends here without a request.
    if (grand?.id === awardId || (grand && this.stateOfPrize(grand) === 'claimed')) return;
    SocketControl.send(CHOOSE, { awardId, activityNum: this.activityId ?? 0 }, this.saveCall, this);
  }
  /**
   * Takes the choice from the reply, so the page shows what the server has stored.
   */
  saveCall({ optionalAward }: Replies[typeof CHOOSE], { activityNum }: Requests[typeof CHOOSE]): void {
    this.setState(activityNum, { optionalAward });
    Message.send(MsgCMD.LEXINAGPINTU_REFRESH);
  }

  // ---- its tasks

  taskGetMsg(): void {
    if (this.activityId) SocketControl.fetch(TASKS, this.tasksCall, this, { activityNum: this.activityId });
  }
  /** Called after each order for money, because a task may count what is paid. */
  askAfterOrder(): void {
    // Asks for each running jigsaw, not just the current one, as an order may count in any of
    // them.
    this.fetchEach(TASKS, this.tasksCall, this.runningIds());
  }
  tasksCall({ taskMap, taskAward }: Replies[typeof TASKS], { activityNum }: About): void {
    // Brings the counts into the form of the shared task state: id 3 with num 2 becomes key '3'
    // with value 2.
    const counts = taskMap.map(({ id, num }) => ({ key: String(id), value: num }));
    this.setState(activityNum, { taskMap: counts, taskAward });
    Message.send(MsgCMD.ACTIV_TREA_TASK_GETMSG);
  }
  protected claimTask(awardId: number): void {
    SocketControl.send(CLAIM_TASK, { awardId, activityNum: this.activityId ?? 0 }, this.taskCall, this);
  }
  /**
   * The reply holds the new record of claimed tasks, which replaces the old one, so nothing is
   * added by hand as it is for pieces and prizes.
   */
  taskCall({ taskAward, award }: Replies[typeof CLAIM_TASK], { activityNum }: Requests[typeof CLAIM_TASK]): void {
    MaterilDataManager.add(award, USEIngotMsg.ACTIV_TREA_TASK_ADD);
    this.setState(activityNum, { taskAward });
    Message.send(MsgCMD.ACTIV_TREA_TASK);
  }
}
register('LeXiangPinTuService', LeXiangPinTuService);
