/*
 * Shows the jigsaw: its pieces, a bar with fixed prizes above it, and the grand prize with the
 * panel for choosing it. The views hold no progress of their own; they read it from the service
 * and send taps back there. After a reply the service sends a message, and the page redraws itself
 * as a whole, while the panel refills its options.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { time } from '../../../core/timeFormats.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, sceneView } from '../../../ui/views/scenes.ts';
import { showCurrencies, showTimeLeft } from '../../activity/page.ts';
import { ActivTreasureList } from '../../activity/treasure/ActivTreasureList.ts';
import { showCost } from '../../common/cost.ts';
import { PrizeChoice, type PrizeChoosing } from '../../common/PrizeChoice.ts';
import type { BoardPrize, Piece } from './LeXiangPinTuService.ts';

/** How many fixed prizes have a place over the bar. */
const PLACES = 4;
const DIM = 0.1;

const jigsaw = () => getInstance('LeXiangPinTuService');

class LeXiangPinTuItem extends sceneItem('LeXiangPinTu/LeXiangPinTuList')<Piece> {
  /**
   * Each property is set for lit and unlit alike, because an item may be given a new piece, or the
   * same one after it was lit.
   */
  override dataChange(piece: Piece): void {
    const isLit = jigsaw().isLit(piece.id);
    this.x_img.skin = `LeXiangPinTu/lxptImg${piece.location}.png`;
    this.x_img.alpha = isLit ? 1 : DIM;
    this.x_costBox.visible = !isLit;
    showCost({ icon: this.x_smIcon, amount: this.x_costNum }, piece.cost);
    onTap(this.x_ground, isLit ? undefined : () => jigsaw().dianLiang(piece));
  }
}

/** The page of the jigsaw. */
export class LeXiangPinTu extends sceneView('LeXiangPinTu/LeXiangPinTu') {
  /**
   * Read before refensh first changes the width. Taken later, it would be a share of the bar
   * instead of the whole.
   */
  readonly #full = this.x_prog.width;
  #goals: ActivTreasureList[] = [];
  #grand: ActivTreasureList | undefined;

  override init(): void {
    this.x_lab0.text = T.ACTIVITY_TIME;
    this.x_lab2.text = T.LEXIANGPINTU0;
    this.x_lab3.text = T.LEXIANGPINTU1;
    showTimeLeft(this.x_lab1, this.activityId, time(0));
    showCurrencies(this.activityId, [jigsaw().getPieces()[0]?.cost ?? '']);
    onTap(this.x_taskBtn, () => getInstance('ViewControl').addSmallPanel(makeView('ActivTreaTask', jigsaw())));
    onTap(this.x_ruleBtn, () =>
      getInstance('ViewControl').addSmallPanel(makeView('PublicExplainPanel', T.LEXIANGPINTU_RULES)),
    );
    this.refensh();
  }
  /**
   * Messages are subscribed to before the board and the tasks are asked for, so their replies can
   * redraw the page.
   */
  override addViewHandler(): void {
    this.addMessage(MsgCMD.LEXINAGPINTU_REFRESH);
    this.addMessage(MsgCMD.ACTIV_TREA_TASK);
    this.addMessage(MsgCMD.ACTIV_TREA_TASK_GETMSG);
    this.addMessage(MsgCMD.ACTIVITY_STATE);
    jigsaw().getMsg();
    jigsaw().taskGetMsg();
  }
  /**
   * Any of the messages leads to a full redraw, so the command is not looked at.
   */
  override recvMsg(): void {
    this.refensh();
  }

  refensh(): void {
    const pieces = jigsaw().getPieces();
    const prizes = jigsaw().getAddArr().slice(0, PLACES);
    const lit = jigsaw().getLitNum();
    EuiUtil.setListData(this.x_list, LeXiangPinTuItem, pieces);
    this.x_integral.text = `${lit}/${pieces.length}`;
    this.x_prog.width =
      this.#full *
      shareOf(
        lit,
        prizes.map(({ choose }) => choose),
      );
    this.x_taskRed.visible = jigsaw().getTaskRed();
    this.#showPrizes(prizes);
    this.#showGrandPrize();
  }
  #showPrizes(prizes: readonly BoardPrize[]): void {
    // splice(0) empties the list while handing over the old goals, so no destroyed one stays in
    // it.
    for (const goal of this.#goals.splice(0)) goal.destroy();
    for (const [i, row] of prizes.entries()) {
      const goal = this.x_box.addChild(goalOf(row));
      // Goals stand at equal steps: with four prizes their middles are at 25, 50, 75 and 100
      // percent of the box, which is the spacing that shareOf counts with.
      goal.x = ((i + 1) * this.x_box.width) / prizes.length - goal.width / 2;
      this.#goals.push(goal);
    }
  }
  #showGrandPrize(): void {
    const chosen = jigsaw().getConfigById();
    this.#grand?.destroy();
    this.#grand = chosen && this.x_grandBox.addChild(goalOf(chosen));
    this.x_addImg.visible = !chosen;
    const state = chosen && jigsaw().stateOfPrize(chosen);
    const choose = () => getInstance('ViewControl').addSmallPanel(makeView('LeXiangPinTuBuild'));
    this.x_grandBtn.visible = state !== 'claimed';
    // Until the grand prize can be claimed, a tap opens the choice, even if one has been made.
    // Once claimable, the tap claims it, and after that the button is hidden.
    onTap(this.x_grandBtn, chosen && state === 'claimable' ? () => jigsaw().drawPrize(chosen) : choose);
  }
}
registerView('LeXiangPinTu', LeXiangPinTu);

function goalOf(row: BoardPrize): ActivTreasureList {
  const goal = new ActivTreasureList({
    num: row.choose,
    award: row.award,
    // Asked again at each refresh, so the goal doesn't keep the state it was built with.
    state: () => jigsaw().stateOfPrize(row),
    claim: () => jigsaw().drawPrize(row),
  });
  goal.refresh();
  return goal;
}

/** How much of the bar is full. Its goals stand at equal distances, however many pieces they take. */
export function shareOf(count: number, goals: readonly number[]): number {
  // Goals must ascend, because the number reached serves as the index of the next. With goals 4
  // and 10 and 7 pieces lit, one is reached and half the way to the next is done, so the share is
  // (1 + 0.5) / 2 = 0.75. Past the last goal it is 1, and without goals 0.
  const reached = goals.filter((goal) => goal <= count).length;
  const [before, next] = [goals[reached - 1] ?? 0, goals[reached]];
  const part = next === undefined ? 0 : (count - before) / (next - before);
  return goals.length ? (reached + part) / goals.length : 0;
}

/**
 * A function, so that each refill reads the current choice; 0 stands for none.
 */
const grandPrizes = (): PrizeChoosing => ({
  options: jigsaw().getGrandPrizes(),
  chosen: jigsaw().getConfigById()?.id ?? 0,
  choose: (id) => jigsaw().saveAward(id),
});

/** The player chooses the grand prize. */
export class LeXiangPinTuBuild extends PrizeChoice {
  constructor() {
    super('LeXiangPinTu/LeXiangPinTuBuild', grandPrizes());
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.LEXINAGPINTU_REFRESH);
  }
  /**
   * The panel stays open after a choice and marks the new one when the reply has been stored.
   */
  override recvMsg(): void {
    this.refill(grandPrizes());
  }
}
registerView('LeXiangPinTuBuild', LeXiangPinTuBuild);
