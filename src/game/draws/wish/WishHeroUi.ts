/*
 * Shows the page of the wish-hero recruit and plays the effect of a draw. Buttons hand the draw to
 * the service, which credits the award and sends START_WISHHERO_TWEEN with the prize. The page
 * then bursts the pearls, plays the light and at last lets the prize show itself. `#isDrawing` is
 * set for that time: it holds off taps and keeps the old number of draws on the page. Other
 * messages refresh the wish, the task and, outside an effect, the number and the costs.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { ObjectPool } from '../../../core/ObjectPool.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { Node, Point } from '../../../engine/Node.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintEnough } from '../../../ui/tools/paintEnough.ts';
import type { BaseSmallPanel } from '../../../ui/views/BaseSmallPanel.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { DBCMD, DBManager } from '../../../ui/widgets/DB.ts';
import { showCurrencies, showTimeLeft } from '../../activity/page.ts';
import type { PublicIconUi } from '../../bag/icon/PublicIconUi.ts';
import { PropParsingTools } from '../../bag/items/PropParsingTools.ts';
import { showAward } from '../../common/AwardStrip.ts';
import { showCost } from '../../common/cost.ts';
import type { Prize } from '../../common/prize.ts';
import { wishBatch } from './WishHeroService.ts';

const INGOTS = '1:1:1';
const TIP_DRAW_PENDING = 256;
/** Which way each pearl floats. */
const WAYS = [
  [1, 1],
  [-1, 1],
  [1, -1],
  [-1, -1],
  [1, 0],
  [-1, 0],
] as const;
/**
 * Out and back take 1000 ms each, so a pearl repeats its way every 2 seconds.
 */
const FLOAT = { distance: 10, ms: 1000 } as const;
/**
 * Pearl i waits i * 120 ms, then flies out and in for 300 ms each. The first arrives after 600 ms,
 * the sixth after 600 + 600 = 1200 ms.
 */
const BURST = { distance: 50, ms: 300, apart: 120 } as const;

const wishes = () => getInstance('WishHeroService');
const openPopUp = (popUp: BaseSmallPanel) => getInstance('ViewControl').addSmallPanel(popUp);

/** A hero among six pearls with prizes, the wish, and the next award for drawing. */
export class WishHeroUi extends sceneView('WishHero/WishHero') {
  readonly #pearls: readonly Node[] = family(this, 'x_qiu');
  /**
   * Read before any tween moves the pearls. Later their positions can't serve as homes, because a
   * burst leaves them in the middle.
   */
  readonly #homes: readonly Point[] = this.#pearls.map(({ x, y }) => ({ x, y }));
  #isDrawing = false;

  override init(): void {
    this.x_timeLab.text = T.ACTIVITY_TIME;
    this.x_oneBtn.label = T.ZHAOMUYICI;
    this.x_tenBtn.label = T.ZHAOMUSHICI;
    showTimeLeft(this.x_time, this.activityId);
    showCurrencies(this.activityId, [INGOTS, wishes().getCost()]);
    for (const node of [this.x_add, this.x_reImg]) onTap(node, () => this.#chooseWish());
    onTap(this.x_taskBox, () => this.#openTasks());
    onTap(this.x_oneBtn, () => this.#whenFree(() => wishes().recruit(wishBatch.one)));
    onTap(this.x_tenBtn, () => this.#whenFree(() => wishes().recruit(wishBatch.ten)));
    this.#showPrizes();
    this.#showHero();
    this.#float();
  }
  override addViewHandler(): void {
    const { WISHHERO, WISHHERO_TASK, WISHHERO_SELECT, START_WISHHERO_TWEEN, GOOD_NUM_REFRESH } = MsgCMD;
    this.addMessage(WISHHERO, WISHHERO_TASK, WISHHERO_SELECT, START_WISHHERO_TWEEN, GOOD_NUM_REFRESH);
    this.addMessage(MsgCMD.ACTIVITY_STATE);
    // The service sends its messages from within this call, without a request, so the page has to
    // be listening already.
    wishes().getMsg();
  }
  override recvMsg(...[cmd, data]: Received): void {
    if (cmd === MsgCMD.START_WISHHERO_TWEEN) this.#burst(data);
    else {
      this.refreshSelect();
      this.refreshTask();
      // While the effect of a draw plays, the page still shows the old number.
      if (!this.#isDrawing) this.refreshNum();
    }
  }
  override removeViewHandler(): void {
    // If the page goes during the effect, the light's handler can't be relied on to clear this,
    // and taps would stay blocked.
    this.#isDrawing = false;
  }

  // ---- what it says

  refreshSelect(): void {
    const wish = wishes().getSelectInfo();
    this.x_add.visible = wish === undefined;
    this.x_heroIcon.visible = wish !== undefined;
    this.x_reImg.label = wish ? T.WISH_CHANGE : T.WISH_CHOOSE;
    // Without a wish the icon is hidden and keeps its old content; `x_add` takes its place.
    if (wish) this.#show(this.x_heroIcon, wish.award, () => this.#chooseWish());
  }
  refreshNum(): void {
    this.x_num.text = wishes().getDrawsLeft();
    showCost(this.onePrice, wishes().getCost());
    showCost(this.tenPrice, wishes().getCost(), { times: 10 });
  }
  refreshTask(): void {
    const { info, canAward, str1, str2 } = wishes().getNextInfo();
    // Without tasks in the run, there is nothing to show and the box stays as it is.
    if (!info) return;
    showAward(this.x_taskIcon, info.award);
    this.x_taskRed.visible = canAward;
    this.x_taskLab.text = str1;
    // Once all awards are claimed, the progress would say nothing new, so it is hidden.
    this.x_taskNum.visible = str1 !== T.JIANGLIYILINGWAN;
    this.x_taskNum.text = `(${str2})`;
    paintEnough(this.x_taskNum, canAward);
  }
  #showPrizes(): void {
    const prizes = wishes().getShowArr();
    for (const [i, icon] of family(this, 'x_icon').entries()) {
      const prize = prizes[i];
      // Icons beyond the number of prizes are hidden.
      icon.visible = prize !== undefined;
      if (prize) this.#show(icon, prize.award);
    }
  }
  /** Shows an icon. Without `act`, a tap on it opens the thing's tip. */
  #show(icon: PublicIconUi, award: string, act?: () => void): void {
    const record = new PropParsingTools(award);
    // The tip goes through `#whenFree` as well, so a tap during the effect brings the notice
    // instead. An `act` that is passed in has to see to that itself, as `#chooseWish` does.
    icon.initProp(record, { tap: act ?? (() => this.#whenFree(() => record.addTip())) });
  }
  #showHero(): void {
    const hero = wishes().getShownHero();
    if (!hero) return;
    this.x_dbBox.addChild(DBManager.createDragonByName(hero.imageAction)).play(DBCMD.STAND1);
  }

  #chooseWish(): void {
    this.#whenFree(() => openPopUp(makeView('WishHeroSelectUi')));
  }
  #openTasks(): void {
    this.#whenFree(() => openPopUp(makeView('WishHeroTaskUi')));
  }
  /**
   * The lock for whatever a tap on this page starts: during the effect it shows a notice, and
   * after the run has ended `act` isn't called.
   */
  #whenFree(act: () => void): void {
    if (this.#isDrawing) TipsControl.showById(TIP_DRAW_PENDING);
    else if (!wishes().hasEnded(this.activityId)) act();
  }

  // ---- the pearls

  #stopPearls(): void {
    // The floating tweens loop without end. Left running, they would pull at the pearls while the
    // burst moves them.
    for (const pearl of this.#pearls) TweenManager.removeByTarget(pearl);
  }
  #float(): void {
    this.#stopPearls();
    for (const [i, pearl] of this.#pearls.entries()) {
      const home = this.#homes[i]!;
      // `WAYS` has six entries, so there may be no more than six pearls.
      const [dx, dy] = WAYS[i]!;
      // After a burst the pearls are invisible and in the middle, so place and visibility are both
      // restored before they float again.
      Object.assign(pearl, home, { visible: true });
      TweenManager.get(pearl, { loop: true })
        .to({ x: home.x + dx * FLOAT.distance, y: home.y + dy * FLOAT.distance }, FLOAT.ms)
        .to(home, FLOAT.ms);
    }
  }
  /** The pearls fly apart, and one after the other into the middle, where the first sets off the light. */
  #burst(prize: Prize): void {
    prize.playOn(this);
    this.#isDrawing = true;
    this.#stopPearls();
    // The pearls fly to the place of the box that will hold the light.
    const { x, y } = this.x_effect;
    for (const [i, pearl] of this.#pearls.entries()) {
      const [dx, dy] = WAYS[i]!;
      // The way out starts from wherever floating left the pearl, not from its home, so it doesn't
      // jump.
      TweenManager.get(pearl)
        .wait(i * BURST.apart)
        .to({ x: pearl.x + dx * BURST.distance, y: pearl.y + dy * BURST.distance }, BURST.ms)
        .to({ x, y }, BURST.ms)
        .call(() => {
          pearl.visible = false;
          // The light starts with the first arrival, after 600 ms, while the other pearls are
          // still on their way.
          if (i === 0) this.#shine(prize);
        });
    }
  }
  #shine(prize: Prize): void {
    const light = this.x_effect.addChild(DBManager.createDragonByName('WishHero/xinyuanzhaomu.sk'));
    // Set before `play`, so that the end of the animation finds its handler.
    light.setCompleteHandler(() => {
      ObjectPool.push(light);
      // Has to come before `prize.show()`: opening the result sends WISHHERO, and `recvMsg` renews
      // the number of draws only when no effect is running.
      this.#isDrawing = false;
      this.#float();
      prize.show();
    });
    // Played once, not in a loop, because its end is what shows the prize.
    light.play(DBCMD.STAND, false);
  }
}
registerView('WishHeroUi', WishHeroUi);
