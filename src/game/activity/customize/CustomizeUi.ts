/*
 * Shows the custom recruit's featured hero, prizes, costs and progress, and passes taps on to
 * `CustomizeService`. What stays the same during a run is set once in `init`; count and costs are
 * redrawn in full on each message, whichever it was. The service keeps the state, and the page
 * owns only the hero's animation.
 */
import { MsgCMD } from '../../../core/events.ts';
import { ObjectPool } from '../../../core/ObjectPool.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { time } from '../../../core/timeFormats.ts';
import type { Touch } from '../../../engine/Node.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { type DB, DBCMD, DBManager } from '../../../ui/widgets/DB.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { showCost } from '../../common/cost.ts';
import { countdown } from '../../common/countdown.ts';
import { HeroConfig } from '../../hero/HeroConfig.ts';
import { showCurrencies, showTimeLeft } from '../page.ts';
import { recruitKind } from './CustomizeService.ts';

const INGOTS = '1:1:1';

const draw = () => getInstance('CustomizeService');

/** The page of the custom recruit. */
export class CustomizeUi extends sceneView('Customize/Customize') {
  /**
   * Taken from `DBManager` and handed back to the pool when replaced or when the page goes.
   */
  #hero: DB | undefined;

  override init(): void {
    this.x_timeLab.text = `${T.HUODONGSHIJIAN}:`;
    this.x_ylLab.text = T.JIANGLIYVLANK;
    this.x_oneBtn.label = T.ZHAOHUANYICI;
    this.x_tenBtn.label = T.ZHAOHUANSHICI;
    this.x_list.show(draw().getShowArr());
    showTimeLeft(this.x_time, this.activityId);
    showCurrencies(this.activityId, [INGOTS, draw().getCost()]);
    this.#showHero();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.YINGXIONGXIADING);
    this.addMessage(MsgCMD.ACTIVITY_STATE);
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
    // Comes after the subscriptions, because `getMsg` sends YINGXIONGXIADING, and that message
    // fills in the count and costs, which `init` leaves out.
    draw().getMsg();
  }
  override recvMsg(): void {
    this.#showCount();
    this.#showCosts();
  }
  override removeViewHandler(): void {
    this.#removeHero();
  }

  #showHero(): void {
    const hero = HeroConfig.getByHeroId(draw().getShowHeroId());
    this.x_djLab.text = hero ? T.DINGZHITX + hero.name + T.DINGZHITX1 : '';
    this.#removeHero();
    if (!hero) return;
    this.#hero = this.x_heroBox.addChild(DBManager.createDragonByName(hero.imageAction));
    this.#hero.play(DBCMD.STAND1);
  }
  #removeHero(): void {
    ObjectPool.push(this.#hero);
    // Forgotten once pooled, so that a second call can't put the same animation into the pool
    // twice.
    this.#hero = undefined;
  }

  #showCount(): void {
    const [count, target] = [Math.max(0, draw().getRecuitNum()), Math.max(0, draw().getTargetNum())];
    // A target of 0 counts as 1 to avoid dividing by zero, and the bar stops at full: 120 of 100
    // gives 1, though the text still reads 120/100.
    this.x_luckyProgressT.scaleX = Math.min(1, count / Math.max(1, target));
    this.x_fntRunTime.rushFntHBox(this.x_fnt2, `${count}/${target}`, FntCMD.PROP_WHITE);
  }

  #showCosts(): void {
    const isFree = draw().isFree();
    showCost(this.onePrice, isFree ? undefined : draw().getCost());
    showCost(this.tenPrice, draw().getCost(), { times: 10 });
    // Ours: the dot also shows when the free draw's time has come since the last draw, because a tap is free then.
    this.x_redImg.visible = isFree;
    this.x_freeBox.visible = !isFree;
    this.x_txLab.text = T.HOUMIANFEI;
    // When the time is up, `getMsg` sends the message that brings `recvMsg` back here, and the
    // single draw turns free without a reply from the server.
    countdown(this.x_syTime, draw().getFreeTime(), { format: time, onEnd: () => draw().getMsg() });
  }

  override touchTapHandler({ target }: Touch): void {
    // Other targets are dropped first, so that `hasEnded` is asked only for a tap on one of the
    // three buttons.
    if (target !== this.x_oneBtn && target !== this.x_tenBtn && target !== this.x_ruleBtn) return;
    if (draw().hasEnded()) return;
    if (target === this.x_ruleBtn) getInstance('ViewControl').addSmallPanel(makeView('CustomizeTip'));
    else draw().recruit(target === this.x_tenBtn ? recruitKind.ten : recruitKind.one, false);
  }
}
registerView('CustomizeUi', CustomizeUi);
