import { MsgCMD } from '../../../core/events.ts';
import { Freshness } from '../../../core/Freshness.ts';
import { Message, type Received } from '../../../core/Message.ts';
import { getInstance, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { context, within } from '../../../engine/background.ts';
import { timer } from '../../../engine/timer.ts';
import { canPay } from '../../../game/common/cost.ts';
import { whileHere } from '../../../game/common/whileHere.ts';
import { type Affair, affairOf, type Choice } from '../../../game/task/assistant/affairs.ts';
import { setFunByName } from '../../../login/second/PublicGame2Fun.ts';
import type { Replies } from '../../../schema/types.ts';
import { LoadUtil } from '../../../ui/LoadUtil.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaidAffairs } from './MaidAffairs.ts';
import { PAUSE } from './MaidShops.ts';
import { type AffairRecord, resultOf } from './records.ts';
import { checkTotal, joinAwards } from './totals.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    MAID_TRANS_OK: AffairRecord;
  }
}

const REPORT = 33040;
const RESULTS = 33041;

export const maidTab = { affairs: 1, shops: 2 } as const;
export type MaidTab = (typeof maidTab)[keyof typeof maidTab];

/** An affair of the run. */
interface Job {
  readonly record: AffairRecord;
  readonly choice: Choice;
  /** What the player has agreed to pay for the steps to come that aren't free. */
  readonly prices: string[];
  /** Its steps; undefined until it is its turn, and while nobody knows. */
  needNum?: number;
  /** Steps that were begun, and those that the feature has reported. */
  begun: number;
  reported: number;
}

/** The player may have done the same by hand meanwhile: then less is left, or the next costs more than he has seen. */
function hasNextStep(job: Job, affair: Affair): boolean {
  if (affair.told?.().isKnown === false) return false;
  const left = affair.steps(job.choice);
  job.needNum ??= left;
  if (!left || job.begun === job.needNum) return false;
  const prices = affair.prices?.(job.choice) ?? [];
  return left > prices.length || (prices[0] === job.prices.shift() && canPay(prices[0]));
}

/** The daily assistant. It does the ticked affairs one after the other, step by step, with all pop-ups switched off. */
export class LittleMaidService extends MaidAffairs {
  maidType: MaidTab = maidTab.affairs;
  readonly #resultsTold = new Freshness();
  /** What the run has yet to do; the first is under way. */
  #jobs: Job[] = [];
  #finished: AffairRecord[] = [];
  /** So many of them were done before a midnight: they don't count for the new day. */
  #outdated = 0;
  /** Shows the first result of the run. */
  #openResults: (results: readonly AffairRecord[]) => void = () => {};

  constructor() {
    super();
    setFunByName('PublicGame2Fun', 'isMaidRun', this);
    TimeUtil.pushZeroPointFunction(this.#newDay, this);
  }

  get isRunning(): boolean {
    return this.#jobs.length > 0;
  }
  /** What happens now is its doing, and shows nothing. The answer to a request of the player is his, also during a run. */
  isMaidRun(): boolean {
    return this.isRunning && (!context().answered || context().sender === this);
  }

  // ---- opening

  /** Opens the panel. It lists the affairs once the server has told which are done today. */
  getTransMsg(): void {
    if (!this.#resultsTold.isFresh)
      SocketControl.send(RESULTS, {}, this.getTransOkMsgCall, this, this.#listWithoutResults);
    else if (!this.isRunning) this.initTrans();
    getInstance('ViewControl').addSmallPanel(makeView('LittleMaidUi'));
  }
  /** None while the server is asked what is done already. */
  override getTransactionArr(): AffairRecord[] {
    return this.isRunning || !SocketControl.isWaiting(RESULTS) ? super.getTransactionArr() : [];
  }
  getTransOkMsgCall({ affairMap }: Replies[typeof RESULTS]): void {
    for (const { key, value } of affairMap) this.transOkData.set(Number(key), value);
    this.#resultsTold.renew();
    if (!this.isRunning) this.#relist();
  }
  #listWithoutResults(reason: string): void {
    TipsControl.show(reason, true);
    if (!this.isRunning) this.#relist();
  }
  #newDay(): void {
    this.transOkData.clear();
    this.#outdated = this.#finished.length;
    this.#relist();
  }
  #relist(): void {
    this.initTrans();
    Message.send(MsgCMD.MAID_TRANS_ALLOK);
  }

  // ---- the run

  transRun(): void {
    if (this.isRunning) return;
    const { ok, totle } = this.getTransNum();
    if (!this.ticked.length) TipsControl.show(ok && ok === totle ? T.LITTLEMAID7 : T.LITTLEMAID4);
    else if (checkTotal(this.getTransCostAll(), T.LITTLEMAID3)) {
      this.#jobs = this.ticked.map((record) => ({
        record,
        choice: this.choiceOf(record),
        prices: this.pricesOf(record),
        begun: 0,
        reported: 0,
      }));
      this.#finished = [];
      this.#outdated = 0;
      this.#openResults = whileHere((results) =>
        getInstance('ViewControl').addSmallPanel(makeView('LittleMaidComplete', results)),
      );
      Message.add(MsgCMD.MAID_TRANS_JKOK, this);
      this.#load();
      this.#run();
    }
  }
  /** What was told any sooner may be out of date when it is the affair's turn. */
  #load(): void {
    const [job] = this.#jobs;
    if (job) within({ sender: this }, () => affairOf(job.record.config.type)?.told?.().ask());
  }
  #run(): void {
    timer.once(PAUSE, this, this.#run);
    this.#goOn();
  }

  recvMsg(...[event, step]: Received): void {
    const [job] = this.#jobs;
    if (event !== MsgCMD.MAID_TRANS_JKOK || step.type !== job?.record.config.type || !this.isMaidRun()) return;
    job.record.award = joinAwards([job.record.award, step.award]);
    job.reported++;
  }

  /** Once the player waits for nothing the last step is over, whether it was reported, refused or never sent. */
  #goOn(): void {
    const [job] = this.#jobs;
    if (!job || LoadUtil.isWaiting) return;
    const affair = affairOf(job.record.config.type);
    const goesOn = job.reported === job.begun && SocketControl.isCanSendMsg();
    if (affair && goesOn && hasNextStep(job, affair)) {
      job.begun++;
      within({ sender: this }, () => affair.step(job.choice));
    } else this.#finish(job);
  }
  /** An affair of which no step succeeded stays open. */
  #finish({ record, needNum, reported }: Job): void {
    this.#jobs.shift();
    if (reported > 0 || needNum === 0) {
      this.markDone(record.config.type);
      const isFirst = this.#finished.push(record) === 1;
      if (isFirst) this.#openResults([record]);
      Message.send(MsgCMD.MAID_TRANS_OK, record);
    }
    this.#load();
    if (this.isRunning) this.#goOn();
    else this.#endRun();
  }
  #endRun(): void {
    timer.clear(this, this.#run);
    Message.remove(MsgCMD.MAID_TRANS_JKOK, this);
    const results = this.#finished
      .slice(this.#outdated)
      .map((record) => ({ type: record.config.type, award: resultOf(record) }))
      .filter(({ award }) => award);
    for (const { type, award } of results) this.transOkData.set(type, award);
    if (results.length) SocketControl.send(REPORT, { affairMap: JSON.stringify(results) });
    Message.send(MsgCMD.MAID_TRANS_ALLOK);
  }
}
register('LittleMaidService', LittleMaidService);
