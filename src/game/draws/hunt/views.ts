/*
 * Draws the pages of both hunts and passes taps on to their services. HuntView does the shared
 * work, and its two subclasses add the scene, the service and the answer to a tap during a run.
 * Messages from the service come in through recvMsg, which redraws a part of the page or starts
 * the frame. When the frame stops, the board, the news and the prize are shown, so the result
 * stays hidden until then.
 */
import type { Scenes } from '../../../../generated/scenes/fields.ts';
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { time } from '../../../core/timeFormats.ts';
import { family } from '../../../engine/family.ts';
import type { Node } from '../../../engine/Node.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { BaseView } from '../../../ui/views/BaseView.ts';
import { showCurrencies } from '../../activity/page.ts';
import { ActivTreasureList } from '../../activity/treasure/ActivTreasureList.ts';
import { showAward } from '../../common/AwardStrip.ts';
import { costItems, showCost } from '../../common/cost.ts';
import { EarlyTap } from '../../common/EarlyTap.ts';
import { PrizeRun, showWins } from '../../common/prizeRun.ts';
import type { SceneWith } from '../../common/scenesWith.ts';
import type { Find, TreasureHunt } from './TreasureHunt.ts';
import { HUNT_COIN, openHuntShop } from './XunBaoShopService.ts';

const POINT_BAR = 558;
const LUCK_BAR = 269;
const MOST_AWARDS = 5;
const TIP_RUNNING = 256;
/** Ms by which each prize of a new board takes longer to unfold than the one before. */
const UNFOLD_STEP = 50;

type Nodes = Scenes['XunBao/XunBao'];
/** The scenes of both hunts have the same nodes. */
const HuntScene = BaseView as new (scene: SceneWith<Nodes>) => BaseView & Nodes;

/** The page of a hunt. The frame runs to the place that the server has hit; the reply has credited the award. */
abstract class HuntView extends HuntScene {
  /**
   * Both families are read at place minus one, so their order has to follow the numbers in the
   * node names.
   */
  readonly #prizes = family(this, 'x_award');
  readonly #stamps = family(this, 'x_awardGet');
  readonly #run = new PrizeRun(this.x_select, this.#prizes);
  #awards: ActivTreasureList[] = [];
  /** Only the server knows whether a new board is free. */
  readonly #tap = new EarlyTap(this, () => this.hunt.told);

  protected abstract get hunt(): TreasureHunt;
  /** Answers taps while the frame still runs. */
  protected abstract sayBusy(): void;

  override init(): void {
    const { hunt } = this;
    showCurrencies(this.activityId, [hunt.onceCost, HUNT_COIN]);
    this.x_btn1.label = T.XUNBAO_ONCE;
    // The number on the button comes from the price: a cost of 15 compasses gives a label for 15
    // hunts, and a cost without items gives 0.
    this.x_btn15.label = fillIn(T.XUNBAO_MANY, [costItems(hunt.manyCost)[0]?.num ?? 0]);
    onTap(this.x_btn1, () => hunt.xunBao('once'));
    onTap(this.x_btn15, () => hunt.xunBao('many'));
    onTap(this.x_refreshBtn, () => this.#tap.take(() => hunt.refresh()));
    onTap(this.x_shopBtn, openHuntShop);
    onTap(this.x_blocker, () => this.sayBusy());
    onTap(this.x_ruleBtn, () => explain(T.XUNBAO_RULES, T.XUNBAO0, T.XUNBAO1, T.XUNBAO2));
    onTap(this.x_luckBtn, () => explain(T.XINGYUNZHISHUOMING, T.XUNBAO3, T.XUNBAO4, T.XUNBAO5));
    // The page may have been covered in the middle of a run. Unless the blocker, half-unfolded
    // prizes and the frame are put back here, it would come back unable to take a tap.
    this.x_blocker.visible = false;
    for (const prize of this.#prizes) prize.squeeze = 1;
    // Has to precede #showAll, which refreshes the awards built here.
    this.#buildAwards();
    this.#showAll();
    this.#run.idle();
  }
  /**
   * Listens before it asks, so that the answer to getMsg finds the page ready. Item counts are
   * listened to because the prices show what is held.
   */
  override addViewHandler(): void {
    const { XUNBAO_MSG, XUNBAO_REFRESH, XUNBAO_BRGIN, XUNBAO_INTEGRAL, GOOD_NUM_REFRESH } = MsgCMD;
    this.addMessage(XUNBAO_MSG, XUNBAO_REFRESH, XUNBAO_BRGIN, XUNBAO_INTEGRAL, GOOD_NUM_REFRESH);
    TimeUtil.addTimer(this);
    this.hunt.getMsg();
  }
  /**
   * The last branch serves both XUNBAO_INTEGRAL and GOOD_NUM_REFRESH, which change numbers but
   * leave the prizes as they are.
   */
  override recvMsg(...[cmd, data]: Received): void {
    if (cmd === MsgCMD.XUNBAO_MSG) this.#showAll();
    else if (cmd === MsgCMD.XUNBAO_REFRESH) this.#dealBoard();
    else if (cmd === MsgCMD.XUNBAO_BRGIN) this.#start(data);
    else this.#showPoints();
  }

  /** Called once a second. */
  upDate(): void {
    // Zero means that a refresh is free now: the countdown gives way to x_lab3.
    const { freeIn } = this.hunt;
    this.x_freeBox.visible = freeIn > 0;
    this.x_timeBox.visible = freeIn > 0;
    this.x_lab3.visible = freeIn === 0;
    this.x_lab5.text = time(freeIn);
  }

  #showAll(): void {
    this.#showPoints();
    this.#showBoard();
    this.#showNews();
    this.upDate();
  }

  /**
   * Removes the goals of an earlier set-up first, since init can run again on the same page.
   */
  #buildAwards(): void {
    const { hunt } = this;
    for (const award of this.#awards) award.destroy();
    this.#awards = hunt
      .getIntegralArr()
      .slice(0, MOST_AWARDS)
      .map((row) => {
        const { num, award } = row;
        const claim = () => hunt.integralAward(row.id);
        const goal = new ActivTreasureList({ num, award, state: () => hunt.stateOfAward(row), claim });
        // Sets the middle of the goal, not its left edge, on its share of the bar: an award at
        // half the highest number is centred at 279 of 558.
        goal.x = (num / hunt.getIntegralMax()) * POINT_BAR - goal.width / 2;
        return this.x_pointBox.addChild(goal);
      });
  }
  #showPoints(): void {
    const { hunt } = this;
    this.x_integral.text = String(hunt.integral);
    this.x_prog.width = POINT_BAR * Math.min(1, hunt.integral / hunt.getIntegralMax());
    this.x_lucky.text = `${hunt.lucky_value}/${hunt.fullLuck}`;
    // The divisor is at least 1, because 0 of 0 would give a width of NaN. With 50 of 100 the bar
    // is 134.5 wide, and a value above the limit still fills it just once.
    this.x_moveProg.width = LUCK_BAR * Math.min(1, hunt.lucky_value / Math.max(1, hunt.fullLuck));
    for (const award of this.#awards) award.refresh();
    showCost(this.onePrice, hunt.onceCost, { held: true });
    showCost(this.manyPrice, hunt.manyCost, { held: true });
    showCost(this.refreshPrice, hunt.refreshCost, { held: true });
  }

  #showBoard(): void {
    for (const { place, award, isTaken } of this.hunt.board) {
      // Places count from 1 and the arrays from 0. A place without a node is passed over.
      const [prize, stamp] = [this.#prizes[place - 1], this.#stamps[place - 1]];
      if (prize && award) showAward(prize, award);
      if (stamp) stamp.visible = isTaken;
    }
  }
  #dealBoard(): void {
    this.#showBoard();
    this.upDate();
    this.#showPoints();
    for (const [i, prize] of this.#prizes.entries()) {
      // An unfolding that still runs is dropped first; otherwise two tweens would pull at the same
      // prize. Then prizes grow from 0 to 1 in 50, 100, 150 ms and so on.
      TweenManager.removeByTarget(prize);
      prize.squeeze = 0;
      TweenManager.get<Node>(prize).to({ squeeze: 1 }, UNFOLD_STEP * (i + 1));
    }
  }
  #showNews(): void {
    showWins(this.x_list, this.hunt.getListArr());
  }

  #start(find: Find): void {
    // Both hunts report through the same message, so a page ignores finds of the other kind.
    if (find.kind !== this.hunt.kind) return;
    find.prize.playOn(this);
    // Points and prices may change at once, but the board is left alone until #stop, since a new
    // stamp would give away where the frame is going.
    this.#showPoints();
    const to = find.location - 1;
    // Without a node for the place there is nothing to run to, so the find is shown immediately
    // and the award still appears.
    if (!this.#prizes[to]) {
      this.#stop(find);
      return;
    }
    this.x_blocker.visible = true;
    this.#run.run({ to, ended: () => this.#stop(find) });
  }
  /**
   * Takes the blocker away before anything is shown, and marks the hit place only now that the
   * frame rests.
   */
  #stop({ prize }: Find): void {
    this.x_blocker.visible = false;
    this.#run.idle();
    this.#showBoard();
    this.#showNews();
    // First, so that the pop-up with the award lies above the offer of a new board.
    this.hunt.refreshTip();
    prize.show();
  }
}

export class XunBao extends HuntView {
  constructor() {
    super('XunBao/XunBao');
  }
  protected override get hunt(): TreasureHunt {
    return getInstance('XunBaoService');
  }
  protected override sayBusy(): void {
    TipsControl.showById(TIP_RUNNING);
  }
}
registerView('XunBao', XunBao);

export class XunBaoHigh extends HuntView {
  constructor() {
    super('XunBao/XunBaoHigh');
  }
  protected override get hunt(): TreasureHunt {
    return getInstance('XunBaoHighService');
  }
  protected override sayBusy(): void {
    TipsControl.show(T.XUNBAOZHONG);
  }
}
registerView('XunBaoHigh', XunBaoHigh);

/**
 * Puts a blank line between the title and each rule.
 */
function explain(title: string, ...rules: string[]): void {
  getInstance('ViewControl').addSmallPanel(makeView('PublicExplainPanel', [`${title}：`, ...rules].join('\n\n')));
}
