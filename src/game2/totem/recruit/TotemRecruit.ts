/*
 * Shows the prize board of one pool and animates each draw. A tap asks the service for a draw; the
 * reply comes back as `TOTEMRECRUIT_RECR` and starts the frame, and when the frame stops, the
 * prize is shown and the board refreshes after a short rest. `#pool` says which pool is on view,
 * and a refresh reads its numbers from the service anew. While the frame runs, taps that would
 * draw or change the pool are refused, and other messages do not refresh the board.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { EventData, Received } from '../../../core/Message.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../../core/registry.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { time } from '../../../core/timeFormats.ts';
import { family } from '../../../engine/family.ts';
import type { Touch } from '../../../engine/Node.ts';
import { showAward } from '../../../game/common/AwardStrip.ts';
import { showCost } from '../../../game/common/cost.ts';
import { countdown } from '../../../game/common/countdown.ts';
import { EarlyTap } from '../../../game/common/EarlyTap.ts';
import type { Prize } from '../../../game/common/prize.ts';
import { PrizeRun } from '../../../game/common/prizeRun.ts';
import { ONE, paymentFor, TEN } from '../../../game/recruit/draw/prices.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { cellOf, getArrByType, getHot, getStep, type Pool, pool } from './pools.ts';
import { drawOf } from './TotemRecruitService.ts';

const grounds: Record<Pool, string> = { 1: 'Totem/Totem19.png', 2: 'Totem/Totem63.png' };
/** Ms before a step of the frame: the last ones are slow. */
const pace = { fast: 25, slow: 300, slowSteps: 3 } as const;
/** Ms for which the frame rests on the prize after a run. */
const REST = 300;

const recruit = () => getInstance2('TotemRecruitService');

/** Sixteen prizes, and a frame that runs round them to what was won. */
export class TotemRecruit extends sceneView('Game2/Totem/TotemRecruit') {
  /**
   * Fields are set up in order, and `#run` takes `#prizes`, so this one must come first.
   */
  readonly #prizes = family(this, 'x_prize');
  readonly #run = new PrizeRun(this.x_select, this.#prizes);
  #pool: Pool = pool.high;
  /** Only the server knows whether a draw is free. */
  readonly #tap = new EarlyTap(this, () => recruit().told);

  override init(): void {
    this.#showPool();
  }
  override addViewHandler(): void {
    const { TOTEMRECRUIT_MSG, TOTEMRECRUIT_RECR, GOOD_NUM_REFRESH } = MsgCMD;
    // Listening comes before the request below, so that its reply finds the board subscribed and
    // refreshes it.
    this.addMessage(TOTEMRECRUIT_MSG, TOTEMRECRUIT_RECR, GOOD_NUM_REFRESH);
    if (!recruit().told.isFresh) recruit().getMsg();
  }
  /**
   * A refresh that is skipped here during a run is made up for by `#stopped`.
   */
  override recvMsg(...[event, data]: Received): void {
    if (event === MsgCMD.TOTEMRECRUIT_RECR) this.#runTo(data);
    else if (!this.#run.isRunning) this.#refresh();
  }
  override touchTapHandler({ target }: Touch): void {
    const views = getInstance('ViewControl');
    // Judged on every tap: one on the opener or inside the box leaves it open, one anywhere else
    // closes it, even if it also draws or changes the pool.
    this.x_nextBox.visible = target === this.x_nextLook || this.x_nextBox.contains(target);
    if (target === this.x_btn1) this.#choose(pool.low);
    else if (target === this.x_btn2) this.#choose(pool.high);
    else if (target === this.x_oneBtn) this.#draw(1);
    else if (target === this.x_tenBtn) this.#draw(10);
    else if (target === this.x_look) views.addSmallPanel(makeView('TotemAward', this.#pool));
    else if (target === this.x_h3lab4) views.addSmallPanel(makeView('TotemRecruitRecords', this.#pool));
  }

  /**
   * Also tells the player why nothing happens, so it belongs only in answers to a tap.
   */
  #mayAct(): boolean {
    if (this.#run.isRunning) TipsControl.show(T.TOTEM24);
    return !this.#run.isRunning;
  }
  #choose(chosen: Pool): void {
    if (!this.#mayAct() || chosen === this.#pool) return;
    this.#pool = chosen;
    this.#showPool();
  }
  #draw(count: 1 | 10): void {
    // The tap may be carried out later, once the free times are known. If another pool is on view
    // by then, the draw is dropped.
    const chosen = this.#pool;
    if (this.#mayAct()) this.#tap.take(() => chosen === this.#pool && recruit().recruit(chosen, count));
  }

  #showPool(): void {
    this.x_bg.skin = grounds[this.#pool];
    paintButton(this.x_btn1, this.#pool === pool.low ? 'yellow' : 'blue');
    paintButton(this.x_btn2, this.#pool === pool.high ? 'yellow' : 'blue');
    this.#run.startAt(0);
    this.#refresh();
  }
  /** Shows the hot prizes, which change every few days. */
  #showHot(): void {
    const hot = this.#pool === pool.high ? getHot() : undefined;
    this.x_hotBox.visible = hot !== undefined;
    this.x_plainBox.visible = !hot;
    if (hot) {
      this.x_lab1.text = hot.period;
      this.x_list.show(hot.hot.award);
      this.x_nextList.show(hot.next.award);
    }
  }
  #refresh(): void {
    this.#showHot();
    const [type, draw] = [this.#pool, drawOf[this.#pool]];
    const isFree = recruit().isFree(type);
    for (const { award, isShow } of getArrByType(type)) {
      // `isShow` counts from 1, the icons from 0. A row whose cell lies outside the board finds no
      // icon and is skipped.
      const icon = this.#prizes[isShow - 1];
      if (icon) showAward(icon, award);
    }
    const [luck, fullLuck] = [recruit().getLuckyValue(type), recruit().fullLuck];
    this.x_hlab2.text = fullLuck ? `${luck}/${fullLuck}` : String(luck);
    this.x_hlab3.visible = fullLuck > 0;
    this.x_h2lab2.text = fillIn(T.TOTEM_DRAWN, [recruit().getGoldCount(type)]);
    this.x_goldBox.visible = type === pool.high;
    showCost(this.onePrice, paymentFor(draw, ONE, isFree).cost, { held: true });
    showCost(this.tenPrice, paymentFor(draw, TEN, isFree).cost, { held: true });
    this.x_oneBtn.label = isFree ? T.MIANFEI1 : T.TOTEM22;
    this.x_timeBox.visible = type === pool.high && !isFree;
    // When the countdown of the high pool ends, its draw has become free, so the refresh changes
    // label, price and red dots.
    countdown(this.x_time, recruit().getFreeTimeByType(type), { format: time, onEnd: () => this.#refresh() });
    this.x_chalRed.visible = isFree;
    this.x_red3.visible = recruit().isFree(pool.high);
    this.#run.idle();
  }

  /** The player may have changed the pool before the reply came. */
  #runTo({ award, type, prize }: EventData['TOTEMRECRUIT_RECR']): void {
    prize.playOn(this);
    // This switch must precede the lines below: `#showPool` puts the frame back to its start, and
    // cell and steps depend on the pool and the place shown.
    if (type !== this.#pool) {
      this.#pool = type;
      this.#showPool();
    }
    const cell = cellOf(award, this.#pool);
    const steps = getStep(cell, this.#run.next);
    // Cell 5 is place 4 for the run. With `next` at 0 the way there takes 16 + 5 + 16 = 37 steps:
    // the first without delay, 2 to 34 after 25 ms each, 35 to 37 after 300 ms each.
    this.#run.run({
      to: cell - 1,
      least: steps,
      pace: (step) => (step === 1 ? 0 : step > steps - pace.slowSteps ? pace.slow : pace.fast),
      ended: () => this.#stopped(prize),
    });
  }
  #stopped(prize: Prize): void {
    prize.show();
    TweenManager.get(this.x_bg)
      .wait(REST)
      .call(() => this.#refresh());
  }
}
registerView('TotemRecruit', TotemRecruit);
