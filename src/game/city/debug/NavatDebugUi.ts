/*
 * Runs the developers' panel and turns its taps and drags into actions. A press on the knob starts
 * a drag, each move sets `deploy.scale` and redraws the slider, and the release refits the game.
 * The buttons fold the panel, compare powers, list recent changes or open an activity by the id
 * typed in. The journal and the list of activities share one label, so each replaces the other.
 */
import { clamp } from '../../../core/clamp.ts';
import { deploy } from '../../../core/deploy.ts';
import { journal } from '../../../core/journal.ts';
import { getInstance, register } from '../../../core/registry.ts';
import type { Label } from '../../../engine/Label.ts';
import type { Touch } from '../../../engine/Node.ts';
import { Main } from '../../../login/Main.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { diagnose, testPower } from './reports.ts';

const SLIDER = { from: 140, length: 494 } as const;

/** Tools for developers, above the game. Only a build with `isDebug` has them. */
export class NavatDebugUi extends sceneView('NavigationBar/DebugUi', false) {
  /** The slider's knob is held. */
  isDown = false;

  constructor() {
    super();
    this.mouseThrough = true;
    this.isMainPanel = false;
    this.activityInput.text = '1';
    // Set anew at each press, so a drag that begins beside the knob moves nothing.
    this.on('press', ({ target }) => Object.assign(this, { isDown: target === this.barPoint }));
    this.on('move', this.#drag, this);
    this.on('release', this.#letGo, this);
  }

  override init(): void {
    this.#showFit();
  }

  override touchTapHandler({ target }: Touch): void {
    const activities = getInstance('ActivityControl');
    if (target === this.debugBtn) this.#toggle();
    else if (target === this.powerBtn) testPower();
    else if (target === this.x_journalBtn) this.activityDebugLabel.text = journal.latest().join('\n');
    else if (target === this.activityDebugBtn) activities.openByAcitvityId(Number(this.activityInput.text));
    else if (target === this.x_activityShowbtn) {
      // The flag alone changes nothing on the screen, so the icons in the top bar are told to show
      // their ids right after.
      activities.testActivityId = !activities.testActivityId;
      getInstance('NavigationBarUi').topUi.activityNode.showActivityId();
    }
  }

  #toggle(): void {
    this.debugBox.visible = !this.debugBox.visible;
    if (this.debugBox.visible) this.refreshActivity(this.activityDebugLabel);
  }

  /**
   * `diagnose` gives undefined for an activity without a problem, and the empty list in its place
   * drops it from the text.
   */
  refreshActivity(label: Label): void {
    const lines = getInstance('AllActivityService').activityArr.flatMap((run) => diagnose(run) ?? []);
    label.text = lines.map((line) => `${line}\n`).join('');
  }

  /**
   * Works in the panel's own coordinates: a local x of 387 gives (387 - 140) / 494 = 0.5, and an x
   * left of 140 is clamped to 0.
   */
  #drag({ stageX, stageY }: Touch): void {
    if (!this.isDown) return;
    const { x } = this.globalToLocal({ x: stageX, y: stageY });
    deploy.scale = clamp((x - SLIDER.from) / SLIDER.length, 0, 1);
    this.#showFit();
  }
  /**
   * Refits once at the end of a drag, not at each move. The check of `isDown` comes first, since
   * releases after other presses arrive here too.
   */
  #letGo(): void {
    if (this.isDown) Main.refreshSize();
    this.isDown = false;
  }
  #showFit(): void {
    this.barPoint.x = SLIDER.from + deploy.scale * SLIDER.length;
    this.barImg.scaleX = deploy.scale;
  }
}
register('NavatDebugUi', NavatDebugUi);
