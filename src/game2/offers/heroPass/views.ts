/*
 * Draws the hero pass page with its two tabs, the cells of both lists, and the panel in which
 * levels are bought. The views hold no pass data of their own: a redraw asks
 * YingJieWarMakesService again, and taps are handed back to it. On the page all redraws go through
 * recvMsg, which init calls last, the tab row calls on a change, and the messages named in
 * addViewHandler bring about. The season's pictures and the time left are set in init alone, so a
 * redraw leaves them as they are.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../../core/registry.ts';
import { numberSetting } from '../../../core/settings.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import { showTimeLeft } from '../../../game/activity/page.ts';
import { targetOf } from '../../../game/activity/tallies.ts';
import { offerCount } from '../../../game/common/buyDialogs.ts';
import { TabRow } from '../../../game/common/choice.ts';
import { showClaim } from '../../../game/common/claimRow.ts';
import { joinAwards, type Pass } from '../../../game/common/pass.ts';
import { showPassPage } from '../../../game/common/passPage.ts';
import { type ShownPassRow, showPassRow } from '../../../game/common/passRow.ts';
import { fillBar } from '../../../game/task/progressBar.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { sceneView, smallPanel } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { YingJieTaskItemBaseItem, YingJieWarMakesItemBaseItem } from '../../cells.ts';
import type { PassTask } from './PassTasks.ts';
import { getHeroBgandName, getMakesSkin } from './season.ts';
import type { HeroPassRow } from './YingJieWarMakesService.ts';

const FULL_BAR = 300;
/**
 * The values double as the tab row's choices, taken in this order, so the words given to showWords
 * in init must keep the same order.
 */
const tab = { levels: 1, tasks: 2 } as const;

const pass = () => getInstance2('YingJieWarMakesService');

class YingJieWarMakesItem extends YingJieWarMakesItemBaseItem<ShownPassRow<HeroPassRow>> {
  override dataChange(shown: ShownPassRow<HeroPassRow>): void {
    showPassRow(this.pass, shown);
  }
}

class YingJieTaskItem extends YingJieTaskItemBaseItem<PassTask> {
  override dataChange(task: PassTask): void {
    const { tasks } = pass();
    // One call serves both buttons, so it is left to tasks.claim what happens to a task that isn't
    // finished yet. A task whose skip is 0 gets no way to go.
    const claim = () => tasks.claim(task);
    showClaim(this.claim, {
      title: task.text,
      award: task.award,
      progress: [tasks.progressOf(task), targetOf(task.conditionNum)],
      state: tasks.stateOf(task),
      claim,
      go: task.skip > 0 ? claim : undefined,
    });
  }
}

/** The page of the hero pass: its levels, and the tasks that bring its experience. */
export class YingJieWarMakesUi extends sceneView('Game2/YingJieWarMakes/YingJieWarMakes') {
  /**
   * Built together with the view, before init runs. The arrow puts off the call of recvMsg until
   * the player changes the tab.
   */
  readonly #tabs = new TabRow(family(this, 'x_tab'), Object.values(tab), { onChange: () => this.recvMsg() });

  override init(): void {
    this.#tabs.showWords([T.DENGJIJIANGLI, T.ZHANLINGRENWU]);
    this.#showSeason();
    showTimeLeft(this.x_syTime, this.activityId);
    onTap(this.x_btn2, () => pass().jiFenView());
    onTap(this.x_explain, () => this.#explain());
    this.recvMsg();
  }
  override addViewHandler(): void {
    const { YJWARMAK_MSG, YJWARMAK_RSH, YJWARMAK_REC, ACTIVITY_STATE } = MsgCMD;
    this.addMessage(YJWARMAK_MSG, YJWARMAK_RSH, YJWARMAK_REC, ACTIVITY_STATE);
  }

  get #season(): number {
    return pass().getVersion();
  }
  /**
   * For a season that the setting doesn't name, the ground is emptied and the hero and front
   * pictures stay as the scene has them. The two title pictures don't depend on that setting, so
   * they are set before the return.
   */
  #showSeason(): void {
    const look = getHeroBgandName(this.#season);
    this.x_bg.skin = look?.ground ?? '';
    this.x_title.skin = getMakesSkin('name', this.#season);
    getInstance('NavStuffBarControl').setStuffData(getMakesSkin('title', this.#season), ['1:1:1', '2:1:1']);
    if (!look) return;
    this.x_hero.skin = look.hero;
    this.x_front.skin = look.front;
  }
  #explain(): void {
    const name = getHeroBgandName(this.#season)?.name ?? '';
    const rules = `1.${name}${T.YINGJIE_1}${numberSetting('outstanding_exp_purchase')}${T.YINGJIE_2}`;
    getInstance('ViewControl').addSmallPanel(makeView('PublicExplainPanel', rules));
  }

  override recvMsg(): void {
    const levels = pass().passOf();
    const isLevels = this.#tabs.chosen === tab.levels;
    // Both dots are asked for on each redraw, whichever tab is open, so that a claim on one tab
    // can't leave a stale dot on the other.
    this.#tabs.showDots((it) => (it === tab.levels ? levels.hasRed() : pass().tasks.hasRed()));
    this.#showLevel();
    showPassPage(this.page, {
      pass: levels,
      opensAt: () => pass().gotoMakes(levels),
      cell: YingJieWarMakesItem,
      heading: T.PASS_LEVELS,
      titleOf: ({ lv }) => fillIn(T.PASS_LEVEL, [lv]),
      award: pass().getAllAwardofView(),
      offer: () => pass().warMakesBuyView(),
      claimsAll: true,
      // The same text answers a tap on the last award's button while that award can't be claimed
      // yet.
      unreached: () => TipsControl.show(T.YINGJIE_6),
      keepsFoot: true,
    });
    const name = getHeroBgandName(this.#season)?.name ?? '';
    this.page.common.text = name + T.WARMAKES;
    this.page.advanced.text = T.CHUANSHUO + name + T.WARMAKES;
    this.#showLastAward(levels, isLevels);
    this.x_levelHead.visible = this.page.list.visible = isLevels;
    // Has to follow showPassPage, whose work it overrides on the tasks tab. On the levels tab both
    // nodes stay as showPassPage left them, which is why nothing here turns them on.
    if (!isLevels) this.page.all.visible = this.page.box.visible = false;
    this.x_taskList.visible = !isLevels;
    this.x_taskList.setData(pass().tasks.getTask(), YingJieTaskItem);
  }
  /** Shows the last level's award above the list, once the advanced tier is bought, so that it can be claimed there. */
  #showLastAward(levels: Pass<HeroPassRow>, isLevels: boolean): void {
    // With no levels at all this is undefined: the box is then hidden and the rest is skipped.
    const last = levels.rules.rows().at(-1);
    this.x_lastBox.visible = isLevels && levels.rules.isBought() && last !== undefined;
    if (!last) return;
    const state = levels.stateOf(last);
    this.x_lastAward.show(joinAwards([last.award, last.superAward]), { merge: true });
    this.x_receive.label = state === 'finished' ? T.YILINGQU : T.LINGQU;
    paintButton(this.x_receive, state === 'claimable' ? 'yellow' : 'grey');
    // Bound anew on each redraw, because the handler keeps the state and the level it was created
    // with. An old handler would go on claiming after the award was taken.
    onTap(this.x_receive, () => {
      if (state === 'claimable') levels.claim(last);
      else TipsControl.show(state === 'finished' ? T.YINGJIE_7 : T.YINGJIE_6);
    });
  }
  #showLevel(): void {
    const [have, need] = pass().getLevelBar();
    // Shows level 0 as long as the service finds no level for the player's experience.
    this.x_lvFntRun.rushFntHBox(this.x_lvFnt, pass().getInfoByExp()?.lv ?? 0, FntCMD.DISCOUNT);
    this.x_barLab.text = `${have}/${need}`;
    fillBar(this.x_bar, FULL_BAR, have, need);
  }
}
registerView('YingJieWarMakesUi', YingJieWarMakesUi);

interface LevelPurchase {
  /** The price of one level. */
  costProp: string;
  lv: number;
  /**
   * Shown as the number of levels left and also handed to offerCount with the price.
   */
  canNum: number;
  fun(count: number): void;
}

/** Lets the player choose how many levels he buys. */
export class YingJieBuyExp extends smallPanel('Game2/YingJieWarMakes/YingJieBuyExp')<LevelPurchase> {
  /**
   * The panel does no buying itself. Whoever opens it supplies the numbers and, in fun, what is to
   * happen with the chosen count.
   */
  override initData({ costProp, lv, canNum, fun }: LevelPurchase): void {
    this.x_title.text = T.GOUMAIDENGJI;
    this.x_now.text = fillIn(T.YINGJIE_NOW, [lv]);
    this.x_left.text = fillIn(T.YINGJIE_LEFT, [canNum]);
    offerCount(this, costProp, canNum, fun);
  }
}
registerView('YingJieBuyExp', YingJieBuyExp);
