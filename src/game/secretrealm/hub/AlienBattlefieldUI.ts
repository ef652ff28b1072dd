/*
 * Shows one door, to the cross-server boss, grey and with its condition in words while the feature
 * is locked. `init` also calls `recvMsg`, so the red dot is right before the first event comes.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import type { Touch } from '../../../engine/Node.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { openTrial } from './trials.ts';

/**
 * Must be the feature of the `serverBoss` door in `trials.ts`, which `openTrial` checks again on a
 * tap.
 */
const FEATURE = 11;

/** A screen like the trial hub, with the door to the cross-server boss alone. */
export class AlienBattlefieldUI extends sceneView('AlienBattlefield/AlienBattlefield') {
  override init(): void {
    const features = getInstance('OpenService');
    this.x_serverBossBtn.gray = !features.isCanOpen(FEATURE, false);
    this.x_openLab1.text = features.isCanOpenText(FEATURE);
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.SERVERBOSS_MSG);
  }
  override recvMsg(): void {
    this.x_serverBossRed.visible = getInstance('ServerBossService').getRed();
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_serverBossBtn) openTrial('serverBoss');
  }
}
registerView('AlienBattlefieldUI', AlienBattlefieldUI);
