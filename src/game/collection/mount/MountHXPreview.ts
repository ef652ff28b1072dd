/*
 * Pages through the stages of one mount and marks each as reached or locked. The panel's data is
 * the mount's id, from which the mount is looked up at each redraw. Taps ask `#show` for the stage
 * before or after, and `#show` alone decides whether that stage exists.
 */
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { Contents } from '../../../ui/Contents.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { paintEnough } from '../../../ui/tools/paintEnough.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { newMount } from './MountInfoModel.ts';
import { bloodRequirements, showRequirements, typeRequirements } from './requirements.ts';
import { formOf } from './tables.ts';

/** The stages of a mount, one at a time, with what it takes to reach each. It opens with the next one. */
export class MountHXPreview extends smallPanel('Mount/MountHXPreview')<number> {
  #stage = 0;

  /**
   * A mount that isn't owned is shown as a newly gained one. That makes a new model at each
   * access, so methods read this once.
   */
  get #info() {
    return getInstance('MountService').getById(this.data) ?? newMount(this.data);
  }

  override initData(mountId: number): void {
    const stage = this.#info.mountHxStage;
    // At the last stage there is no next form, and the current one is shown.
    this.#show(formOf(mountId, stage + 1) ? stage + 1 : stage);
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_leftBtn) this.#show(this.#stage - 1);
    else if (target === this.x_rightBtn) this.#show(this.#stage + 1);
  }

  #show(stage: number): void {
    const info = this.#info;
    const [before, form, after] = [-1, 0, 1].map((by) => formOf(info.mountId, stage + by));
    // Past either end nothing changes, and `#stage` keeps its last valid value.
    if (!form) return;
    const isReached = info.mountHxStage >= stage;
    this.#stage = stage;
    this.x_leftBtn.visible = before !== undefined;
    this.x_rightBtn.visible = after !== undefined;
    this.x_painting.skin = form.painting;
    this.x_name.text = fillIn(T.MOUNT_FORM_STAGE, [stage, form.name]);
    this.x_name.color = Contents.nameColour(form.quality);
    this.x_lock.visible = !isReached;
    this.x_state.text = isReached ? T.MOUNT_FORM_REACHED : T.MOUNT_FORM_LOCKED;
    paintEnough(this.x_state, isReached);
    this.x_effect.text = form.text;
    // A form's row holds what it takes to leave it, so the needs of stage 3 are in the row of
    // stage 2. The first stage has no row before it and therefore asks nothing.
    showRequirements(this.x_needs, [
      ...bloodRequirements(info, before?.bloodNeed ?? ''),
      ...typeRequirements(info, before?.hxNeed ?? ''),
    ]);
  }
}
registerView('MountHXPreview', MountHXPreview);
