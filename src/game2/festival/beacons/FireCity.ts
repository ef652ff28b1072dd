/*
 * Builds the event's entry page: what a city may yield, how many cities are taken, the action
 * points, the hourly output and a clock. The numbers come from FireCityService whenever the page
 * draws, and the page holds no copy of them. The opening draws once by calling the message handler
 * itself; later draws follow the messages registered for the page. The clock runs apart from these
 * draws and goes through two phases, first the siege and then the days that remain.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, getInstance2, registerView } from '../../../core/registry.ts';
import { textSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { showCurrencies } from '../../../game/activity/page.ts';
import { countdown } from '../../../game/common/countdown.ts';
import { showRules } from '../../../game/lead/showLead.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { closingDays, material, points } from './settings.ts';

const cities = () => getInstance2('FireCityService');

/** The page of the beacon cities, from which the player goes to their map. */
export class FireCity extends sceneView('Game2/FireCity/FireCity') {
  override init(): void {
    showCurrencies(this.activityId, ['1:1:1', '2:1:1', material()]);
    this.x_awards.show(textSetting('activity_city_show'));
    onTap(this.x_goBtn, () => getInstance('ViewControl').addPanel('FireCityMajorControl'));
    onTap(this.x_ruleBtn, () => showRules(fillIn(T.FIRECITY_RULES, [closingDays()])));
    this.#showTime();
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(
      MsgCMD.FIRECITY_GETMSG,
      MsgCMD.FIRECITY_TIMERUSH,
      MsgCMD.FIRECITY_INCOME_SUCCESS,
      MsgCMD.FIRECITY_SOCKETREFRESH,
    );
  }
  /**
   * Also called directly by init, so it must work without any message. It redraws the four values
   * in full and doesn't look at which message came.
   */
  override recvMsg(): void {
    const all = Table.getAll('activityCityConfig').length;
    this.x_progress.text = `${cities().getHasFightOver().size}/${all}`;
    this.x_points.text = `${cities().getActionPower()}/${points.most()}`;
    this.x_output.text = cities().getBuildOutShow();
    this.x_red.visible = cities().redHandler();
  }
  /** Shows the time until the siege ends, and after that until the event ends. */
  #showTime(): void {
    // Read once per call, so the label and the end time below belong to the same phase.
    const isOn = cities().getIsInActivity();
    this.x_timeTip.text = isOn ? T.FIRECITY_FIGHTING : T.FIRECITY_LEFT;
    // The event may be ended early.
    const left = () => (isOn ? cities().lastAttack() : cities().getOverTime()) - TimeUtil.now();
    // While the siege runs, its end calls this method again, now with isOn false. Spreading false
    // then adds no onEnd, so the second countdown is the last one.
    countdown(this.x_time, left, { ended: T.huodongyijieshu, ...(isOn && { onEnd: () => this.#showTime() }) });
  }
}
registerView('FireCity', FireCity);
