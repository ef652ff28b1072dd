/*
 * Draws the page of the claw machine and moves its claw, while the service holds the state and
 * talks to the server. A tap on a play button leads to `#play`, which sets `#isPlaying`, lowers
 * and raises the claw, and only then calls `recruit`. The event that ends the request, whether it
 * was answered or refused, sends the claw home through `#goHome`, and `#isPlaying` is cleared on
 * arrival. Every event that the page listens to also redraws prices, counts and bars from the
 * service in `#refresh`.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../../core/registry.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { time } from '../../../core/timeFormats.ts';
import type { Node } from '../../../engine/Node.ts';
import { showCurrencies, showTimeLeft } from '../../../game/activity/page.ts';
import { previewAward } from '../../../game/common/AwardPreview.ts';
import { showCost } from '../../../game/common/cost.ts';
import { countdown } from '../../../game/common/countdown.ts';
import { showCountAward } from '../../../game/recruit/summon/cells.ts';
import type { CountAward } from '../../../game/recruit/summon/countAwards.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, sceneView } from '../../../ui/views/scenes.ts';
import { countBar } from './countBar.ts';
import { playCost } from './LuckBabyMachineService.ts';

/** The x at which the claw goes down, another one for each play. */
const DROPS = [60, 250, 150, 340] as const;
/**
 * How far below its home the claw goes, in px.
 */
const DEPTH = 130;
/** Degrees by which the claw's halves are turned outwards. */
const [OPEN, SHUT] = [26, -4];
/** The claw's motions, in ms. */
const duration = { across: 500, down: 400, grip: 333, up: 400, home: 700, half: 200 } as const;

const claw = () => getInstance2('LuckBabyMachineService');

class LuckBabyMachineItem extends sceneItem('Game2/LuckBabyMachine/LuckBabyMachineItem')<CountAward> {
  override dataChange(step: CountAward): void {
    // The tap is passed on in any state, since `getAward` itself sends a claim only if the award
    // is claimable.
    showCountAward(this, step, () => claw().getAward(step.id));
  }
}

/** The claw machine. The server is asked for a play only once the claw has gripped something. */
export class LuckBabyMachine extends sceneView('Game2/LuckBabyMachine/LuckBabyMachine') {
  /**
   * The width in the layout stands for full luck. It has to be kept, because `#refresh` overwrites
   * the width with a part of it.
   */
  readonly #fullLuck = this.x_luckyProgressT.width;
  readonly #home = { x: this.x_gouBox.x, y: this.x_gouBox.y };
  /**
   * Set from the start of a play until the claw is home again or the page goes. Meanwhile `#play`
   * ignores taps, so two motions can't run into each other.
   */
  #isPlaying = false;

  override init(): void {
    showTimeLeft(this.x_time, this.activityId);
    showCurrencies(this.activityId, [playCost()]);
    onTap(this.x_oneBtn, () => this.#play(1));
    onTap(this.x_tenBtn, () => this.#play(10));
    onTap(this.x_awardDetail, () => getInstance('ViewControl').addSmallPanel(makeView('LuckBabyMachineDetail')));
    onTap(this.x_awardRecord, () => getInstance('ViewControl').addSmallPanel(makeView('LuckBabyMachineRecord')));
    onTap(this.x_awardTips, () =>
      previewAward({ title: T.LUCKBABYMACHINE1, note: T.LUCKBABYMACHINE2, award: claw().getGrandPrizes() }),
    );
    this.#refresh();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.LUCKBABYMACHINE_RECRUIT);
    this.addMessage(MsgCMD.LUCKBABYMACHINE_GETMSG);
    this.addMessage(MsgCMD.LUCKBABYMACHINE_GETAWARD);
    this.addMessage(MsgCMD.ACTIVITY_STATE);
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
  }
  /** Puts the claw back, because another window may have covered the page while the claw moved. */
  override removeViewHandler(): void {
    // If the motion is cut short, its last step can't clear the flag, and the buttons would stay
    // dead.
    this.#isPlaying = false;
    this.x_zhuaDan.visible = false;
    Object.assign(this.x_gouBox, this.#home);
  }
  override recvMsg(...[event]: Received): void {
    // Only the end of a request moves the claw. The other events may come in the middle of a play
    // and must not send it home early.
    if (event === MsgCMD.LUCKBABYMACHINE_RECRUIT) this.#goHome();
    this.#refresh();
  }

  #refresh(): void {
    const isFree = claw().isCanFree();
    const [luck, most] = [claw().getLuckyValue(), claw().getMostLuck()];
    const awards = claw().getCountAwards();
    const plays = claw().getRecruitNum();
    showCost(this.onePrice, isFree ? undefined : playCost(), { held: true });
    showCost(this.tenPrice, playCost(), { times: 10, held: true });
    this.x_red.visible = isFree;
    this.x_freeBox.visible = !isFree;
    countdown(this.x_free1, claw().getFreeTime(), { format: time });
    this.x_luckyLab.text = `${luck}/${most}`;
    // With a full width of 300, a luck of 30 out of 60 gives 150. Luck above the limit doesn't
    // stretch the bar, and a limit of 0 leaves it empty instead of dividing by zero.
    this.x_luckyProgressT.width = most ? this.#fullLuck * Math.min(1, luck / most) : 0;
    this.x_countLab.text = fillIn(T.LUCKBABYMACHINE_COUNT, [plays]);
    this.x_countProgressT.width = countBar(
      awards.map(({ num }) => num),
      plays,
    );
    EuiUtil.setListData(this.x_countList, LuckBabyMachineItem, awards);
  }

  #play(count: 1 | 10): void {
    // The flag is checked first, so a tap during the motion doesn't bring up the message about a
    // cost that can't be paid.
    if (this.#isPlaying || !claw().isCanRecruit(count)) return;
    this.#isPlaying = true;
    // The number of plays so far picks the place: after 6 plays, 6 % 4 is 2, and the claw goes
    // down at 150.
    const x = DROPS[claw().getRecruitNum() % DROPS.length]!;
    this.#turnHalves(OPEN);
    // The steps run one after another, so the request goes out after 500 + 400 + 333 + 400 = 1633
    // ms, when the claw is up again. The wait of 333 ms is longer than the 200 ms in which the
    // halves close, so they are shut before the claw rises.
    TweenManager.get<Node>(this.x_gouBox)
      .to({ x }, duration.across)
      .to({ y: this.#home.y + DEPTH }, duration.down)
      .call(this.#grip, this)
      .wait(duration.grip)
      .to({ y: this.#home.y }, duration.up)
      .call(() => claw().recruit(count));
  }
  #grip(): void {
    this.x_zhuaDan.visible = true;
    this.#turnHalves(SHUT);
  }
  /**
   * The halves get opposite angles and so mirror each other: OPEN turns the left one to 26 and the
   * right one to -26.
   */
  #turnHalves(degrees: number): void {
    TweenManager.get<Node>(this.x_gouLeft).to({ rotation: degrees }, duration.half);
    TweenManager.get<Node>(this.x_gouRight).to({ rotation: -degrees }, duration.half);
  }
  /** Moves the claw back to its place. Until it is there, the buttons do nothing. */
  #goHome(): void {
    this.x_zhuaDan.visible = false;
    TweenManager.get<Node>(this.x_gouBox)
      .to(this.#home, duration.home)
      .call(() => {
        this.#isPlaying = false;
      });
  }
}
registerView('LuckBabyMachine', LuckBabyMachine);
