/*
 * Draws the realm's screen from the state that `LeadRealmService` holds, and plays the
 * breakthrough. Messages drive it: most lead to a redraw, while the one for a successful
 * breakthrough starts the animation. When that ends, the service announces the new realm to the
 * game and the pop-up opens. In between, the visible `x_tuPoImg` marks that the animation is
 * running and holds redraws back.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { ObjectPool } from '../../../core/ObjectPool.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { timer } from '../../../engine/timer.ts';
import { Sound } from '../../../ui/Sound.ts';
import { spin } from '../../../ui/tools/motion.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { DBCMD, DBManager } from '../../../ui/widgets/DB.ts';
import { costItems, showCost } from '../../common/cost.ts';
import { GuideCMD, trigger } from '../../guide/GuideCMD.ts';
import { leadFeature } from '../features.ts';
import { showRules } from '../showLead.ts';
import { LeadRealmAward1, LeadRealmTask } from './cells.ts';
import { showPassBlocks } from './passBlocks.ts';
import { showPath } from './showPath.ts';

const BREAKTHROUGH = 'image/leading/jingjietupo.sk';
/** Ms after which the breakthrough ends, even if its animation never loads. */
const LONGEST_ANIMATION = 4000;

/** The realm's picture with its steps, the awards, the tasks, and the breakthrough. */
export class LeadRealm extends sceneView('LeadRealm/LeadRealm') {
  override init(): void {
    this.x_tuPoImg.visible = false;
    spin(this.x_quan, -800);
    spin(this.x_breakBtnBg, -3000);
    this.x_breakBtn.scale = 1;
    // One round takes two seconds, down to 0.9 and back to 1, where the next round begins without
    // a jump.
    TweenManager.get(this.x_breakBtn, { loop: true }).to({ scale: 0.9 }, 1000).to({ scale: 1 }, 1000);
    for (const lesson of [GuideCMD.GUID10110, GuideCMD.GUID10111])
      getInstance('PlotGuideService').changeTriggerByCMD(lesson, trigger.guideOver);
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.LEAD_REALM_MSG);
    this.addMessage(MsgCMD.LEAD_REALM_RUSH_TASK);
    this.addMessage(MsgCMD.RUSH_REALM_RED);
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
    this.addMessage(MsgCMD.LEADREALTUPOSUCCESSPLAY);
    // Must come after the registrations: it sends `LEAD_REALM_MSG` with true, and that message
    // fills the screen for the first time, awards included.
    getInstance('LeadRealmService').getMsg();
  }
  override removeViewHandler(): void {
    // If the player leaves during the animation, the new realm is announced here. Without a
    // pending breakthrough the call does nothing.
    getInstance('LeadRealmService').upDateTask();
  }
  /**
   * The service already holds the new level while the animation plays, so a redraw on any other
   * message would reveal the new realm too early.
   */
  override recvMsg(...[cmd, isFromServer]: Received): void {
    if (cmd === MsgCMD.LEADREALTUPOSUCCESSPLAY) this.#playImmortal();
    else if (cmd === MsgCMD.LEAD_REALM_MSG || !this.x_tuPoImg.visible) this.#refresh();
    // After a breakthrough the message carries false, so the list of awards keeps its scroll
    // position. Its cells redraw themselves on `REALM_BREAK_SUCCESS`.
    if (cmd === MsgCMD.LEAD_REALM_MSG && isFromServer) this.#showAwards();
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_explain) showRules(T.LEAD_REALM1);
    else if (target === this.x_breakBtn) getInstance('LeadRealmService').realmBreak();
    else if (target === this.x_attBtn) getInstance('ViewControl').addSmallPanel(makeView('LeadRealmAttPanel'));
    else if (target === this.x_order1 || target === this.x_order2) getInstance('JingJieOrderService').jjOrderJump();
  }

  #refresh(): void {
    const realm = getInstance('LeadRealmService');
    // In the last realm only the second is undefined: picture and path are still drawn, while the
    // cost is left out and the empty list of tasks says that this is the highest realm.
    const [row, rowToLeave] = [realm.getConfig(), realm.getRowToLeave()];
    if (!row) return;
    this.x_img.skin = row.image;
    this.x_name.skin = row.nameImage;
    showPath(this, row);
    this.x_taskBaseList.emptyText = rowToLeave ? T.REALM_NO_TASKS : T.REALM_HIGHEST;
    EuiUtil.setListData(this.x_taskBaseList, LeadRealmTask, realm.getTaskData());
    this.x_costBox.visible = costItems(rowToLeave?.cost).length > 0;
    showCost(this.price, rowToLeave?.cost, { held: true });
    this.#showBreak(realm.getBreakRedPoint());
    this.#showPass();
  }
  #showBreak(isPossible: boolean): void {
    for (const it of [this.x_breakBtn, this.x_breakBtnBg, this.x_red]) it.visible = isPossible;
  }
  #showAwards(): void {
    const realm = getInstance('LeadRealmService');
    EuiUtil.setListData(this.x_awardBaseList, LeadRealmAward1, realm.getAwardData());
    // The position is an index into the rows set just before. With awards for realms 1, 2 and 3,
    // realm 3 reached and only the first claimed, it is 1.
    this.x_awardBaseList.scrollTo(realm.getAwardPos());
  }
  #showPass(): void {
    // Called even while the pass is closed, because the call itself hides the two blocks.
    if (!showPassBlocks(this, getInstance('OpenService').isCanOpen(leadFeature.realmPass, false))) return;
    const pass = getInstance('JingJieOrderService');
    this.x_orderRed1.visible = pass.jjOrderRed();
    this.x_orderRed2.visible = pass.jjOrderRed1();
  }

  #playImmortal(): void {
    // The button goes away at once, though the service also ignores a second breakthrough until
    // the first one is announced.
    this.#showBreak(false);
    this.x_tuPoImg.visible = true;
    const animation = this.x_tuPoBox.addChild(DBManager.createDragonByName(BREAKTHROUGH));
    // Not at once: the animation is still running its handler, and `#animationEnded` gives it back to the pool.
    animation.setCompleteHandler(() => timer.once(0, this, this.#animationEnded), this);
    timer.once(LONGEST_ANIMATION, this, this.#animationEnded);
    animation.play(DBCMD.STAND, false);
    Sound.playEffect('tupo.mp3');
  }
  #animationEnded(): void {
    ObjectPool.pushArr([...this.x_tuPoBox.children]);
    // Hidden before the announcement, so that the messages which follow from it can redraw the
    // screen again. The pop-up comes last and shows the realm just reached.
    this.x_tuPoImg.visible = false;
    getInstance('LeadRealmService').upDateTask();
    getInstance('ViewControl').addSmallPanel(makeView('LeadRealmBreakPanel'));
  }
}
registerView('LeadRealm', LeadRealm);
