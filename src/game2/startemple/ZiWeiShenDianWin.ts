/*
 * Shows the outcome of a temple floor or of a boss run in one pop-up, and leaves the fight when it
 * is closed. The two kinds of result are told apart by their fields, and the texts are chosen
 * accordingly. Both buttons end in #close and differ only in the flag that they hand to
 * FightControl.
 */
import { getInstance, registerView } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { closeByItself, endBackground } from '../../game/battlestage/results/closing.ts';
import { addDb, VICTORY } from '../../game/battlestage/results/parts.ts';
import { fillIn } from '../../ui/TipsControl.ts';
import { celebrate } from '../../ui/tools/celebrate.ts';
import { onTap } from '../../ui/tools/onTap.ts';
import { smallPanel } from '../../ui/views/scenes.ts';
import type { RunResult } from './boss/WjSdBossService.ts';
import type { FloorResult } from './floors/ShenDianCopyService.ts';
import { gradePicture } from './temples.ts';

type Result = FloorResult | RunResult;

interface Shown {
  result: Result;
  fightType: number;
  isQieChu: boolean;
  /** The pop-up was opened from the day's chests, so there is no fight to leave. */
  isPast: boolean;
}

/** How a floor was cleared, or how far a run against a boss has led. */
export class ZiWeiShenDianWin extends smallPanel('Game2/ZiWeiShenDian/ZiWeiShenDianWin', { isPlay: false })<Shown> {
  constructor(result: Result, fightType: number, isQieChu = false, isPast = false) {
    super({ result, fightType, isQieChu, isPast });
  }

  override initData({ result, fightType, isQieChu, isPast }: Shown): void {
    // Only floor results carry a score; a RunResult has just skillNum and award. A score added to
    // RunResult would make boss runs show as floors.
    const isFloor = 'score' in result;
    celebrate(this, this.x_paper, { x: 360, y: this.x_mcBox0.y + this.x_mcBox0.height / 2 });
    addDb(VICTORY, this);
    this.x_name.text = isFloor ? result.name : T.ZWSD_BOSS_FIGHT;
    // A floor with score 0 counts as ungraded: the grade stays hidden and no picture is looked up
    // for it.
    this.x_graded.visible = isFloor && result.score > 0;
    if (isFloor && result.score) this.x_grade.skin = gradePicture(result.score);
    this.x_rounds.text = isFloor ? fillIn(T.ZWSD_ROUNDS, [result.fightBout]) : fillIn(T.ZWSD_LEVEL, [result.skillNum]);
    this.x_list.show(result.award, { merge: true });
    // The award is an empty string when, for example, a boss run stops without the server having
    // charged an attempt.
    this.x_noAward.visible = !result.award;
    this.x_back.visible = isQieChu;
    onTap(this.btn, () => this.cost());
    onTap(this.x_back, () => this.#close(true));
    // The timer is for fights that were switched away from; a result from the day's chests stays
    // until the player closes it.
    if (isQieChu && !isPast) closeByItself(this, fightType, this.x_title, this.x_autoLab);
  }

  override cost(): void {
    this.#close(false);
  }
  #close(isBackWF: boolean): void {
    const { fightType, isPast } = this.data;
    this.costView();
    if (!isPast) getInstance('FightControl').removeWinHandler(fightType, true, isBackWF);
  }
  /**
   * This hangs on the removal and not on #close, so it doesn't depend on which way the pop-up went
   * away.
   */
  override removeViewHandler(): void {
    if (!this.data.isPast) endBackground(this.data.fightType);
  }
}
registerView('ZiWeiShenDianWin', ZiWeiShenDianWin);
