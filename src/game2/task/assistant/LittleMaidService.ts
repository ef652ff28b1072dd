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

/** An affair in the assistant's run. */
interface Job {
  readonly record: AffairRecord;
  readonly choice: Choice;
  /** The prices that the player has agreed to, of the coming steps that aren't free. */
  readonly prices: string[];
  /** How many steps the affair needs; undefined until its turn has come and the feature's state is known. */
  needNum?: number;
  /** How many steps were begun, and how many the feature has reported as done. */
  begun: number;
  reported: number;
}

/**
 * Whether the assistant may do another step. The player may have done some by hand meanwhile: then fewer are left, or
 * the next one costs more than he has agreed to.
 */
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
  /** The affairs that are still to be done. The first one is being done. */
  #jobs: Job[] = [];
  #finished: AffairRecord[] = [];
  /** How many of the finished affairs were done before midnight, and so don't count for the new day. */
  #outdated = 0;
  /** Opens the pop-up with the run's results, when the first affair is done. */
  #openResults: (results: readonly AffairRecord[]) => void = () => {};

  constructor() {
    super();
    setFunByName('PublicGame2Fun', 'isMaidRun', this);
    TimeUtil.pushZeroPointFunction(this.#newDay, this);
  }

  get isRunning(): boolean {
    return this.#jobs.length > 0;
  }
  /** Whether the assistant has caused what happens now. If so, it shows no pop-ups; the player's own requests do. */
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
  /** The affairs to list; none while the server is still asked which are done today. */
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
  /** Asks for the state that the next affair needs. Not earlier, because it might be out of date by then. */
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

  /** Begins the next step once no reply is awaited. Then the last one is over, even if it was refused or never sent. */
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
  /** Ends an affair. It counts as done only if a step has succeeded, or none was needed. */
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
