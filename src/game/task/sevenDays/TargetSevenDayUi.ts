/*
 * Shows the activity as a page with a score bar, a list of days, and tabs for the targets and
 * gifts of the chosen day. The choice of the day lives in `TargetSevenDayService`, where the day
 * cells change it; the page hears of that by message. Any message it listens to redraws the score
 * and then the day, while a change of tab redraws just the day.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { showTimeLeft } from '../../activity/page.ts';
import { TabRow } from '../../common/choice.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { fillBar } from '../progressBar.ts';
import {
  TargetSevenDayAwardList,
  TargetSevenDayGiftList,
  TargetSevenDayList,
  TargetSevenDayTaskList,
} from './cells.ts';
import { TARGET_TABS } from './TargetSevenDayService.ts';

const GIFT_TAB = 4;
/**
 * The numbers must run from 1 without a gap, in the order of the tab nodes, because `#showTabs`
 * takes the node at index i for tab i + 1.
 */
const TABS: readonly number[] = [...TARGET_TABS, GIFT_TAB];
const DAYS_IN_SIGHT = 7;
const FULL_BAR = 515;
const HALF_AWARD = 45;

const targets = () => getInstance('TargetSevenDayService');

/** The page of the seven-day targets. */
export class TargetSevenDayUi extends sceneView('TargetSevenDay/TargetSevenDay') {
  readonly #tabs = new TabRow(family(this, 'x_tab'), TABS, { onChange: () => this.dayInit() });
  /**
   * The places are noted before `#showTabs` moves any tab; read later, they would already be
   * shifted.
   */
  readonly #tabPlaces: readonly number[] = family(this, 'x_tab').map(({ x }) => x);
  #awards: TargetSevenDayAwardList[] = [];
  /** The day that was shown when another window covered this one. */
  #leftDay = 0;

  override init(): void {
    // Brings back the day after a cover window has closed. If nothing was noted, the day stays 0
    // and `getMsg` picks one.
    targets().sel_day ||= this.#leftDay;
    this.x_timeLab.text = `${T.HUODONGSHIJIAN}:`;
    showTimeLeft(this.x_time, this.activityId);
    onTap(this.x_tipBtn, () =>
      getInstance('ViewControl').addSmallPanel(makeView('PublicExplainPanel', T.TARGET_SEVEN1)),
    );
    this.#placeAwards();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.TARGET_SEVEN_MSG);
    this.addMessage(MsgCMD.TARGET_SEVEN_AWARD);
    this.addMessage(MsgCMD.TARGET_SEVEN_DAYTAB);
    this.addMessage(MsgCMD.TARGET_SEVEN_DAYUPDATA);
    this.addMessage(MsgCMD.ACTIVITY_STATE);
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
    // Runs after the messages are registered, so that the one it sends reaches this page, and
    // before `#listDays`, which needs a chosen day. `getMsg1` then asks the server for newer
    // numbers.
    targets().getMsg();
    targets().getMsg1();
    this.#listDays();
    getInstance('LeadRealmService').setTaskSpeed(TaskDataMsg.QIRIMUBIAO, 1);
  }
  override recvMsg(): void {
    const score = targets().getComple();
    this.x_scoreFnt.rushFntHBox(this.x_scoreBox, score, FntCMD.DISCOUNT);
    fillBar(this.x_scoreBar, FULL_BAR, score, targets().getMaxNum());
    for (const [i, row] of targets().getScoreAwards().entries()) this.#awards[i]?.show(row);
    this.dayInit();
  }
  override removeViewHandler(): void {
    // The day must be noted before it is cleared, or 0 would be kept.
    this.#leftDay = targets().sel_day;
    targets().sel_day = 0;
  }

  /** The awards stand evenly along the bar, whatever their thresholds. */
  #placeAwards(): void {
    // Removes the items of an earlier call, which would otherwise stay beneath the new ones.
    for (const item of this.#awards) item.destroy();
    this.#awards = targets()
      .getScoreAwards()
      .map((_, i, all) => {
        const item = this.x_awardBox.addChild(new TargetSevenDayAwardList());
        // With 5 awards the step is 515 / 5 = 103, which puts them at 58, 161, 264, 367 and 470.
        item.pos((FULL_BAR / all.length) * (i + 1) - HALF_AWARD, 0);
        return item;
      });
  }
  #listDays(): void {
    const days = Array.from({ length: targets().getMaxDay() }, (_, i) => i + 1);
    // A day beyond the first seven is brought into view: day 9 has index 8.
    if (targets().sel_day > DAYS_IN_SIGHT) this.x_dayList.nowDataIndex = targets().sel_day - 1;
    this.x_dayList.setData(days, TargetSevenDayList);
  }

  dayInit(): void {
    const day = targets().sel_day;
    // Must come before the chosen tab is read, since it moves the choice if the day lacks that
    // tab.
    this.#showTabs(day);
    const tab = this.#tabs.chosen;
    this.x_taskList.visible = tab !== GIFT_TAB;
    this.x_giftList.visible = tab === GIFT_TAB;
    if (tab === GIFT_TAB) this.x_giftList.setData(targets().getDayGiftShow(day), TargetSevenDayGiftList);
    else this.x_taskList.setData(targets().getByDay(day, tab), TargetSevenDayTaskList);
  }
  /** A day may have fewer than three tabs of targets. */
  #showTabs(day: number): void {
    const words = TABS.map((tab) => (tab === GIFT_TAB ? T.LIBAO : targets().getTabText(day, tab)));
    const shown = TABS.filter((_, i) => words[i]);
    if (!shown.includes(this.#tabs.chosen)) this.#tabs.chosen = shown[0] ?? GIFT_TAB;
    this.#tabs.showWords(words);
    this.#tabs.showDots((tab) => (tab === GIFT_TAB ? targets().getGiftRed(day) : targets().dayTypeRed(day, tab)));
    for (const [i, tab] of family(this, 'x_tab').entries()) {
      // Closes the gaps. If tab 2 has no words, `shown` is 1, 3, 4: tab 3 takes the second place
      // and tab 4 the third. Hidden tab 2 has no place and gets x = 0.
      Object.assign(tab, { visible: shown.includes(i + 1), x: this.#tabPlaces[shown.indexOf(i + 1)] ?? 0 });
    }
  }
}
registerView('TargetSevenDayUi', TargetSevenDayUi);
