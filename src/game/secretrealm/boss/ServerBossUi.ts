/*
 * Shows today's boss between the one before and the one after him, with the time left, and leads
 * to the fight scene, the ranking, the shop and the rules. All it draws comes from
 * ServerBossService. It is drawn once on opening and again whenever the service reports a change
 * in the state of the hunt.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, makeView, register, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { time } from '../../../core/timeFormats.ts';
import type { Touch } from '../../../engine/Node.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { countdown } from '../../common/countdown.ts';
import { GuideCMD, trigger } from '../../guide/GuideCMD.ts';
import { showRules } from '../../lead/showLead.ts';
import { openHuntShop } from './ServerBossShopService.ts';

const FEATURE = 11;

const bosses = () => getInstance('ServerBossService');

/** The hall of the cross-server boss, from which the hunt begins. */
export class ServerBossUi extends sceneView('ServerBoss/ServerBoss') {
  override init(): void {
    // Draws what the service holds already, without waiting for a message.
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.SERVERBOSS_MSG);
  }
  override recvMsg(): void {
    // The neighbours wrap round: with bosses 1 to 5 and boss 1 today, this gives 1, 5 and 2.
    const [today, before, after] = bosses().getShowBossArr();
    this.x_boss.setInfo(0, 0, 0, 0, 0, 1, 0, today?.action);
    this.x_bossName.text = today?.name ?? '';
    this.x_img1.skin = before?.image ?? '';
    this.x_imgName1.text = before?.name ?? '';
    this.x_img2.skin = after?.image ?? '';
    this.x_imgName2.text = after?.name ?? '';
    this.x_red.visible = bosses().getRed();
    countdown(this.x_timeLab, bosses().time, { format: time });
  }

  override touchTapHandler({ target }: Touch): void {
    const views = getInstance('ViewControl');
    if (target === this.x_explain) showRules(T.SERVERBOSS_RULES);
    else if (target === this.x_rankAward) views.addSmallPanel(makeView('ServerBossRankUI'));
    else if (target === this.x_shop) openHuntShop();
    else if (target === this.x_enter) {
      views.addPanel('ServerBossFightControl');
      getInstance('PlotGuideService').changeTriggerByCMD(GuideCMD.GUID1025, trigger.guideOver);
    }
  }
}
registerView('ServerBossUi', ServerBossUi);

export class ServerBossControl extends BaseControl<ServerBossUi> {
  constructor() {
    super('ServerBossUi', FEATURE);
  }
  /**
   * Uses the same condition as `x_red` in the view, so both marks agree: the feature is open, the
   * hunt is still on and an attack is left.
   */
  override redHandler(): boolean {
    return bosses().getRed();
  }
}
register('ServerBossControl', ServerBossControl);
