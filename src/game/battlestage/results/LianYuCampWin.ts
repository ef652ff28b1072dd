/*
 * Shows the award, level and rank after a camp trial fight and offers the next floor or the way
 * back. Buttons and countdown all leave through one private close method, which is given the step
 * to take afterwards. If the view is removed in some other way, it ends the background fight
 * instead.
 */
import { deploy } from '../../../core/deploy.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { type CampResult, goToNextFloor, hasNextFloor, leaveRun, takeDefaultChoice } from './campTrial.ts';
import { closingSeconds, countSeconds, endBackground, showClosing } from './closing.ts';
import { addDb, DEFEAT, RESULT_SEEN, VICTORY } from './parts.ts';

interface Opening {
  award: string;
  result: CampResult | undefined;
  fightType: number;
  isQieChu: boolean;
}

const DEFAULT_SECONDS = 3;

/** The result of a fight in the camp trial: how far the player has come, and whether he goes on. */
export class LianYuCampWin extends smallPanel('Win/LianYuCampWin', { isPlay: false })<Opening> {
  /**
   * Tells removeViewHandler that a choice has been made here, so that endBackground is not called
   * as well.
   */
  #isClosed = false;

  constructor(award: string, result: CampResult | undefined, fightType: number, isQieChu: boolean) {
    super({ award, result, fightType, isQieChu });
  }

  override initData({ award, result, fightType, isQieChu }: Opening): void {
    const rank = result?.rankNumber ?? 0;
    deploy.setBiType(RESULT_SEEN);
    // Decides only which animation plays: a won fight whose result has isNeedOpenWin set still
    // gets the defeat one.
    const isWin = getInstance('FightControl').getFightService(fightType).isWin() && !result?.isNeedOpenWin;
    addDb(isWin ? VICTORY : DEFEAT, this);
    this.x_list.show(award, { merge: true });
    this.x_noAward.visible = !award;
    this.x_level2.text = result?.readLevelTxt;
    // Rank 12 becomes the number between two texts, rank 0 a text of its own; without a result
    // nothing is set.
    this.x_rank2.text = result && (rank > 0 ? `${T.DI}${rank}${T.MING}` : T.ZANWEISHANGBANG);
    this.x_nextBtn.visible = hasNextFloor(result);
    this.x_returnBtn.visible = !hasNextFloor(result);
    if (!isQieChu) return;
    const goOn = () => this.#close(() => takeDefaultChoice(result));
    // Where closingSeconds gives 0, the countdown takes 3 seconds. At its end the default choice
    // is taken, not the one behind a button.
    countSeconds(this, closingSeconds() || DEFAULT_SECONDS, showClosing(this.x_autoLab), goOn);
  }

  override touchTapHandler({ target }: Touch): void {
    const { fightType, isQieChu } = this.data;
    if (target === this.x_nextBtn) this.#close(goToNextFloor);
    if (target === this.x_okBtn || target === this.x_returnBtn) this.cost();
    // Follows the cost call above, so the view is closed and the run left before the jump.
    if (target === this.x_returnBtn && isQieChu) getInstance('FightControl').winJump(fightType);
  }

  override cost(): void {
    this.#close(leaveRun);
  }
  /**
   * The flag must be set before costView, since removal reads it; the next step runs once the view
   * is closed.
   */
  #close(then: () => void): void {
    this.#isClosed = true;
    this.costView();
    then();
  }
  override removeViewHandler(): void {
    if (!this.#isClosed) endBackground(this.data.fightType);
  }
}
registerView('LianYuCampWin', LianYuCampWin);
