/*
 * Draws one mission and turns a tap on its button into the step that fits its state: accept, speed
 * up or claim. `upDate` works out the state, keeps it in `#state` and redraws what depends on time
 * or price. It runs for new data, after a purchase at the merchant, and on a timer that is held
 * only while the mission runs.
 */
import { clamp } from '../../../core/clamp.ts';
import { MsgCMD } from '../../../core/events.ts';
import { getInstance } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { time } from '../../../core/timeFormats.ts';
import { FrameAnimation } from '../../../engine/FrameAnimation.ts';
import type { Touch } from '../../../engine/Node.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { showCost } from '../../common/cost.ts';
import { type BountyInfo, getFastCost, type MissionState, stateOf } from './missions.ts';

const FULL_BAR = 112;
/** The guide's name for the button of a mission that can begin. */
const GUIDED = 'guide060';
const looks = {
  idle: { words: T.JIEQU, color: 'blue' },
  running: { words: T.JIASU, color: 'green' },
  finished: { words: T.WANCHENG, color: 'yellow' },
} as const;

const bounty = () => getInstance('BountyService');

/** A mission on the board. */
export class BountyListUI extends sceneItem('Bounty/BountyList')<BountyInfo> {
  /** The state that the button shows, which decides what a tap does. */
  #state: MissionState = 'idle';

  override dataChange(mission: BountyInfo): void {
    // Keeps the picture's number within 1 to 6: a quality of 0 takes picture 1, and 8 takes
    // picture 6.
    this.x_qBg.skin = `Bounty/b_quality${clamp(mission.quality, 1, 6)}.png`;
    this.x_name.text = mission.name;
    this.x_awardList.show(mission.award);
    this.x_wanChengLab.text = T.BOUNTY13;
    this.upDate();
    // The row may have shown a running mission before, so its old timer goes first. `upDate` has
    // to run before the check below, which reads the `#state` that it sets.
    TimeUtil.removeTimer(this);
    if (this.#state === 'running') TimeUtil.addTimer(this);
    if (bounty().takeStarted(mission)) this.playMc();
  }
  override addViewHandler(): void {
    // A purchase at the merchant may have changed what the player can pay.
    this.addMessage(MsgCMD.MYSTERYSTORE_BUY);
  }
  override recvMsg(): void {
    this.upDate();
  }

  /** Called once a second while the heroes are away. */
  upDate(): void {
    const { data: mission } = this;
    this.#state = stateOf(mission);
    const isFinished = this.#state === 'finished';
    const isRunning = this.#state === 'running';
    const total = mission.time * 1000;
    const left = isRunning ? mission.endTime - TimeUtil.now() : isFinished ? 0 : total;
    this.x_fntRunTime.rushFntHBox(this.x_timeBox, time(left, true), FntCMD.PROP_WHITE, 'middle', 'center');
    // With 900 of 3600 seconds left, the bar is 0.75 * 112 = 84 wide. An idle mission has all its
    // time left, so the width is 0. A total of 0 is caught to avoid dividing by it.
    this.x_prog1.width = total ? clamp(1 - left / total, 0, 1) * FULL_BAR : 0;
    this.x_couponsBox.visible = this.x_prog0.visible = !isFinished;
    this.x_wanChengLab.visible = isFinished;
    this.x_costBox.visible = !isFinished;
    // While the mission runs, this is the price of finishing it now; before that, the cost of
    // starting it.
    showCost(this.price, isRunning ? getFastCost(mission) : bounty().costOf(mission));
    const { words, color } = looks[this.#state];
    this.x_btn.label = words;
    this.x_btn.name = this.#state === 'idle' && bounty().canStart(mission) ? GUIDED : '';
    paintButton(this.x_btn, color);
    this.x_red.visible = isFinished;
    // Once finished, nothing here changes with time any more, so the row ends its own timer.
    if (isFinished) TimeUtil.removeTimer(this);
  }

  /** Plays an effect when the heroes set out. */
  playMc(): void {
    const film = this.addChild(new FrameAnimation('Bounty/xuanshangrenwu.json'));
    // The effect lies over the row and must not catch taps meant for the button.
    film.mouseEnabled = false;
    film.on('complete', () => film.destroy());
    film.play(0, false);
  }

  override touchTapHandler({ target }: Touch): void {
    if (target !== this.x_btn) return;
    if (this.#state === 'idle') {
      bounty().accept(this.data);
      return;
    }
    if (this.#state === 'running') bounty().fast(this.data);
    else bounty().end(this.data.id);
  }
}
