/*
 * Holds the state and the shared steps of a draw that can be free, paid for, or bought with
 * points. A subclass sends the requests and passes the replies back: takeState() for the whole
 * state, showResult() and report() after a paid draw, takePointsDraw() after one for points.
 * Screens learn of a change through RECRUIT_MSG and then read the fields here, so the fields have
 * to be set before that message goes out.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { numberSetting } from '../../../core/settings.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import type { Odds } from '../../common/odds.ts';
import { Told } from '../../common/Told.ts';
import { type PointsPrice, payDraw, pointsHindrance } from '../draw/pay.ts';
import { type Batch, countOf, type Means, ONE, paymentFor } from '../draw/prices.ts';
import { FreeDraw } from './FreeDraw.ts';
import { type CollectibleKind, collectibles, isSummonOpen, type Summon, summons } from './kinds.ts';

export interface DrawState {
  freeTime: number;
  integral: number;
  specialAward: string;
}

/** What the draws of mounts, talismans, relics and children have in common. Each brings its own messages. */
export abstract class CollectibleDraw implements Summon {
  /**
   * 0 means that a draw is free, but it is also the value before the first reply. Check
   * told.isKnown before relying on free.isThere.
   */
  free_time = 0;
  readonly free = new FreeDraw(() => this.free_time);
  integral = 0;
  /** "" until the player has received the special award. */
  specialAward = '';
  loginTip = true;
  protected abstract readonly kind: CollectibleKind;
  readonly told = new Told(() => this.getMsg());

  abstract getMsg(): void;
  abstract getShowArr(): Odds[];
  /** Draws for points. */
  abstract jiFenRecrit(): void;
  protected abstract send(batch: Batch, means: Means): void;

  /** For the assistant: draws without screen, effect or question. Returns false if the draw would cost ingots. */
  drawAtOnce(): boolean {
    // The batch is a single draw, the only size that can be free. Nothing is sent when paymentFor
    // settles on ingots.
    const { means } = paymentFor(summons[this.kind].name, ONE, this.free.isThere);
    if (means !== 'ingots') this.send(ONE, means);
    return means !== 'ingots';
  }

  getPointsPrice(): PointsPrice {
    const { points, vip } = collectibles[this.kind];
    return { points: numberSetting(points), vip: numberSetting(vip) };
  }

  red(): boolean {
    return this.free.isThere;
  }
  integralRed(): boolean {
    return !pointsHindrance(this.integral, this.getPointsPrice());
  }
  /** False until the state has come. The first call fetches it. */
  getRed(): boolean {
    if (!isSummonOpen(this.kind)) return false;
    // Once the state is known, it is fetched again when the time of the next free draw has come.
    // hasCome() is true only once for each such time, so frequent calls don't repeat the request.
    if (!this.told.isKnown) this.told.prefetch();
    else if (this.free.hasCome()) this.getMsg();
    return this.told.isKnown && (this.red() || this.integralRed());
  }

  protected pay(batch: Batch, go: (means: Means) => void): void {
    // isFree is a function, so payDraw reads the state at the moment it asks and not when the
    // button was tapped.
    payDraw({ draw: summons[this.kind].name, batch, isFree: () => this.free.isThere, payer: this }, go);
  }

  protected takeState({ freeTime, integral, specialAward }: DrawState): void {
    this.told.renew();
    this.free_time = freeTime;
    this.integral = integral;
    this.specialAward = specialAward;
    Message.send(MsgCMD.RECRUIT_MSG);
  }

  protected showResult(batch: Batch, award: string): void {
    // An empty award opens no pop-up, nor does any draw made while isMaidRun() holds.
    if (getInstance('PublicGame2Fun').isMaidRun() || !award) return;
    getInstance('ViewControl').addSmallPanel(makeView('RecruitMountOneUI', { kind: this.kind, batch, award }));
  }
  /** Tells the features that count draws. */
  protected report(batch: Batch, award: string): void {
    const { affair, counter } = collectibles[this.kind];
    Message.send(MsgCMD.RECRUIT_MSG);
    // The task counts the draws in the batch, whereas refreshTotem below gets 1 for the whole
    // batch.
    getInstance('TaskDataManger').isSucceed(TaskDataMsg.WUXINGZHAOMU_COUNT, countOf(batch));
    Message.send(MsgCMD.MAID_TRANS_JKOK, { award, type: affair });
    getInstance('PublicGame2Fun').refreshTotem(counter, 1, award);
  }

  protected takePointsDraw({ award, integral }: { award: string; integral: number }): void {
    // The reply's points replace the old ones without a fallback, so a balance of 0 is taken as it
    // is.
    this.integral = integral;
    MaterilDataManager.add(award, USEIngotMsg.RECRUIT_ADD);
    Message.send(MsgCMD.RECRUIT_MSG);
  }
}
