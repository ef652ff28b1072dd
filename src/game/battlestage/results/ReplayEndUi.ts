/*
 * Closes a watched replay by showing both sides with head, name and a mark for winner or loser.
 * The sides are looked up by their place on the screen, and the winner is found by comparing user
 * ids. After a background fight a countdown closes the view by itself.
 */
import { getInstance, registerView } from '../../../core/registry.ts';
import type { Touch } from '../../../engine/Node.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { faceOf } from '../hud/faceOf.ts';
import { closeByItself, endBackground } from './closing.ts';
import { linesOf, openStatistics } from './parts.ts';

interface EndedReplay {
  fightType: number;
  isQieChu: boolean;
  /** 0: a draw. */
  winnerId: number;
}

/** The end of a replay for somebody who only looked on. */
export class ReplayEndUi extends smallPanel('Win/ReplayEnd', { isPlay: false })<EndedReplay> {
  override initData({ fightType, isQieChu, winnerId }: EndedReplay): void {
    const roster = getInstance('FightControl').getFightService(fightType).heroManager;
    for (const side of [0, 1] as const) {
      const { userId } = roster.getUserOn(side);
      const { icon, name } = faceOf(roster, side);
      this[`x_head${side}`].initHead(icon);
      this[`x_name${side}`].text = name;
      // In a draw both marks are hidden; the image set below is then not seen.
      this[`x_mark${side}`].visible = winnerId !== 0;
      // The side whose user id equals winnerId gets image 23, the other one 22.
      this[`x_mark${side}`].skin = `Arena/img_arena_${userId === winnerId ? 23 : 22}.png`;
    }
    // linesOf takes a whole fight outcome, so the fields that a replay lacks are filled with
    // neutral values.
    this.x_lines.text = linesOf({ fightType, isQieChu, isWin: false, award: '', data: undefined });
    if (isQieChu) closeByItself(this, fightType, this.x_title, this.x_autoLab);
  }

  override touchTapHandler({ target }: Touch): void {
    if (target === this.hitInfoBtn) openStatistics(this.data.fightType);
    if (target === this.btn) this.cost();
  }

  /**
   * Closes the view first, then tells the fight control that this fight type's result is done
   * with.
   */
  override cost(): void {
    this.costView();
    getInstance('FightControl').removeWinHandler(this.data.fightType);
  }
  override removeViewHandler(): void {
    endBackground(this.data.fightType);
  }
}
registerView('ReplayEndUi', ReplayEndUi);
