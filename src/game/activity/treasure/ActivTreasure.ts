/*
 * Shows the treasure lottery: the prizes, the bar of points with its awards, the luck meter and
 * the prices of a draw. All amounts are read from ActivTreasureService; the page itself owns only
 * the markers on the bar and the tween of the icon. Taps go to the service or open a panel, and
 * the results come back as messages, which either rebuild the page or refresh what is there.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { showCost } from '../../common/cost.ts';
import { showCurrencies, showTimeLeft } from '../page.ts';
import { ActivTreasureList } from './ActivTreasureList.ts';
import { drawKind } from './ActivTreasureService.ts';

/**
 * Width in pixels of the full bar of points. The markers are placed on the same scale.
 */
const POINT_BAR = 533;
const LUCK_BAR = 548;
/**
 * The two heights between which the icon floats, with times in milliseconds: a full loop takes
 * 1500 + 100 + 1500 + 100 = 3200.
 */
const BOB = { low: 323, high: 283, ms: 1500, rest: 100 } as const;
const INGOTS = '1:1:1';

const lottery = () => getInstance('ActivTreasureService');

/** The page of the treasure lottery. */
export class ActivTreasure extends sceneView('ActivTreasure/ActivTreasure') {
  listArr: ActivTreasureList[] = [];

  override init(): void {
    this.x_timeLab.text = T.HUODONGTIME;
    this.x_lab1.text = T.TREASURE_LAB1;
    this.x_lab2.text = T.TREASURE_LAB2;
    this.x_lab3.text = T.TREASURE_LAB3;
    this.x_lab4.text = T.AWARD_LOOK;
    this.x_lookBtn.text = T.TREASURE_CHANCES;
    this.x_oneBtn.label = T.TREASURE_LAB4;
    this.x_tenBtn.label = T.TREASURE_LAB5;
    showTimeLeft(this.x_time, this.activityId);
    showCurrencies(this.activityId, [INGOTS, lottery().getCostProp().cost]);
    this.#build();
    this.#bob();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.ACTIV_TREA_GETMSG);
    this.addMessage(MsgCMD.ACTIV_TREA_LUCK);
    this.addMessage(MsgCMD.ACTIV_TREA_INT_AWARD);
    this.addMessage(MsgCMD.ACTIV_TREA_TASK);
    this.addMessage(MsgCMD.ACTIV_TREA_TASK_GETMSG);
    this.addMessage(MsgCMD.ACTIVITY_STATE);
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
    lottery().getMsg();
  }
  /**
   * The full state can change the prizes and the awards on the bar, so it rebuilds them. The other
   * messages touch only amounts and claim states, for which the present markers are enough.
   */
  override recvMsg(...[cmd]: Received): void {
    if (cmd === MsgCMD.ACTIV_TREA_GETMSG) this.#build();
    else this.#refresh();
  }
  override removeViewHandler(): void {
    // The tween loops without end, so it must be taken off the icon when the view goes.
    TweenManager.removeByTarget(this.x_icon);
    this.#removeMarkers();
  }

  /**
   * May run many times. The old markers go first, or the new ones would lie on top of them. It
   * ends with a refresh, so callers need none.
   */
  #build(): void {
    const service = lottery();
    this.x_list.show(service.getShowAward());
    this.#removeMarkers();
    for (const row of service.getIntrgralArr()) {
      // State and claim are functions, so a marker asks the service anew at each refresh and keeps
      // no outdated answer.
      const goal = { ...row, state: () => service.stateOfPoints(row), claim: () => service.drawIntAward(row) };
      const marker = this.x_box.addChild(new ActivTreasureList(goal));
      // Centres the marker on its points. With a highest award at 1000, one at 500 has its middle
      // at 500 * 533 / 1000 = 266.5.
      marker.x = (row.num * POINT_BAR) / service.getMaxNum() - marker.width / 2;
      this.listArr.push(marker);
    }
    this.#refresh();
  }
  #removeMarkers(): void {
    // The splice empties the list and hands back what was in it, so no destroyed marker stays
    // behind to be refreshed.
    for (const marker of this.listArr.splice(0)) marker.destroy();
  }

  #refresh(): void {
    const service = lottery();
    const [points, luck, maxLuck] = [service.getIntrgral(), service.getLuckNum(), service.getMaxLuck()];
    const { oneCost, tenCost } = service.getCostProp();
    this.x_integral.text = String(points);
    this.x_prog.width = POINT_BAR * Math.min(1, points / service.getMaxNum());
    // The inner limit avoids a division by zero when the maximum is 0, the outer one keeps the bar
    // within its frame. Luck 30 of 120 gives 548 * 0.25 = 137.
    this.x_luckPro.width = LUCK_BAR * Math.min(1, luck / Math.max(1, maxLuck));
    this.x_fntRunTime.rushFntHBox(this.x_luckBox, `${luck}/${maxLuck}`, FntCMD.PROP_WHITE);
    showCost(this.onePrice, oneCost, { held: true });
    showCost(this.tenPrice, tenCost, { held: true });
    this.x_taskRed.visible = service.getTaskRed();
    for (const marker of this.listArr) marker.refresh();
  }

  #bob(): void {
    TweenManager.removeByTarget(this.x_icon);
    this.x_icon.y = BOB.low;
    TweenManager.get(this.x_icon, { loop: true })
      .to({ y: BOB.high }, BOB.ms)
      .wait(BOB.rest)
      .to({ y: BOB.low }, BOB.ms)
      .wait(BOB.rest);
  }

  override touchTapHandler({ target }: Touch): void {
    const views = getInstance('ViewControl');
    if (target === this.x_oneBtn) lottery().luckDraw(drawKind.one);
    else if (target === this.x_tenBtn) lottery().luckDraw(drawKind.ten);
    else if (target === this.x_recordBtn) lottery().getRecord();
    else if (target === this.x_taskBtn) views.addSmallPanel(makeView('ActivTreaTask', lottery()));
    else if (target === this.x_lookBtn) views.addSmallPanel(makeView('ActivTreaLook'));
    else if (target === this.x_explainBtn) views.addSmallPanel(makeView('PublicExplainPanel', rules()));
  }
}
registerView('ActivTreasure', ActivTreasure);

/**
 * Joined only when the button is tapped, by which time this constant exists although it stands
 * below the class.
 */
const rules = (): string => T.TREASURE_LAB8 + T.TREASURE_LAB9 + T.TREASURE_LAB10 + T.TREASURE_LAB11 + T.TREASURE_LAB12;
