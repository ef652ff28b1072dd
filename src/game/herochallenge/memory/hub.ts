/** The hub of hero memory, and the daily invitation to it. */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { sceneView, smallPanel } from '../../../ui/views/scenes.ts';
import { showTimeLeft } from '../../activity/page.ts';

const memory = () => getInstance('HeroMemoryService');

export class HeroMemoryOpen extends sceneView('HeroMemory/HeroMemoryOpen') {
  override init(): void {
    showTimeLeft(this.x_time2, memory().memoryId);
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.HEROMEMORY_GETMSG);
  }
  /**
   * Called from `init` and again on each HEROMEMORY_GETMSG, so numbers and red dots follow fights
   * that end while the hub is open.
   */
  override recvMsg(): void {
    const { pastPass, dreamChallengeNum } = memory().state;
    const levels = Table.getAll('pastLevelConfig');
    // `pastPass` is the id of a level and not a count. The levels up to that id are counted in the
    // table, so the figure holds even if the ids should have gaps.
    const cleared = levels.filter(({ id }) => id <= pastPass).length;
    this.x_status1.text = fillIn(T.MEMORY_PAST_STATUS, [cleared, levels.length]);
    this.x_status2.text = fillIn(T.MEMORY_DREAM_STATUS, [dreamChallengeNum]);
    this.x_red1.visible = memory().getPastWithShadowRed();
    this.x_red2.visible = memory().getDreamRed();
  }
  override touchTapHandler({ target }: Touch): void {
    const views = getInstance('ViewControl');
    // Panels are opened by the names under which their controls are registered.
    if (target === this.x_PastShadowBtn) views.addPanel('PastWithShadowControl');
    else if (target === this.x_dreamRobBtn) views.addPanel('DreamWithRobControl');
  }
}
registerView('HeroMemoryOpen', HeroMemoryOpen);

export class HeroMemory extends smallPanel('HeroMemory/HeroMemory') {
  override initData(): void {
    showTimeLeft(this.x_time2, memory().memoryId);
  }
  override touchTapHandler({ target }: Touch): void {
    if (target !== this.x_goTo) return;
    // Comes before the check, so it also happens when the activity is over.
    this.cost();
    // `hasEnded` tells the player by itself that the activity is over, so no other branch is
    // needed. Called without a name, `open` leads to the hub.
    if (!memory().hasEnded()) memory().open();
  }
}
registerView('HeroMemory', HeroMemory);
