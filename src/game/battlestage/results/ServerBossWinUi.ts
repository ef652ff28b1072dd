/*
 * Shows the damage done to a boss, the heroes who fought, the award and, if the mode sent one, the
 * ranking. The view is first filled from the fight itself, and the mode's data then adds to it or
 * replaces parts. The buttons for closing and for going back share one close method, which differs
 * only in the flag it passes to the fight control.
 */
import { digitalConversion } from '../../../core/numberFormats.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { celebrate } from '../../../ui/tools/celebrate.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { type FightOutcome, fightTypeOf } from '../../battle/fightTypes.ts';
import { closeByItself, endBackground } from './closing.ts';
import { addDb, damageOf, fightHeroSort, heroesOf, openStatistics, showHeroes, VICTORY } from './parts.ts';

/** What a mode with a ranking hands to `openWin`. */
export interface BossResult {
  /** 0: not ranked. */
  rank: number;
  /**
   * Signed: below 0 and above 0 pick different images, and 0 means no change.
   */
  changeRank: number;
  /** How much damage is missing to the rank above. */
  harm: number;
  /** The damage of this fight. */
  userBossHpHarm: number;
}

/** The result of a fight for damage against a boss. */
export class ServerBossWinUi extends smallPanel('Win/ServerBossWin', { isPlay: false })<FightOutcome> {
  override initData({ fightType, isQieChu, award, data }: FightOutcome): void {
    const heroes = heroesOf(fightType);
    celebrate(this, this.x_paper, { x: 360, y: this.x_mcBox0.y + this.x_mcBox0.height / 2 });
    addDb(VICTORY, this);
    // For this one fight type the heroes are sorted; the others keep the order that heroesOf
    // gives.
    showHeroes(
      this.heroSp,
      this.aceImg,
      fightType === FightCMD.HEROMEMORY_DREAMWITHROB ? heroes.sort(fightHeroSort) : heroes,
    );
    this.x_list.show(award, { merge: true });
    this.x_noAward.visible = !award;
    // A first value, summed over the heroes. It has to come before the mode's data, whose own
    // damage figure overwrites this label.
    this.x_lab5.text = digitalConversion(damageOf(heroes));
    // The ranking button appears only for fight types that define how to open one.
    this.x_lab2.visible = fightTypeOf(fightType).openRanking !== undefined;
    if (data) this.#serverBossRefresh(data as BossResult);
    this.x_back.visible = isQieChu;
    if (isQieChu) closeByItself(this, fightType, this.x_title, this.x_autoLab);
  }

  #serverBossRefresh({ rank, changeRank, harm, userBossHpHarm }: BossResult): void {
    this.x_box.visible = true;
    this.x_lab1.text = rank ? digitalConversion(rank) : T.NO_RANK;
    // The number is shown without its sign, as the image tells the direction: -3 gives 3 with
    // image 16, and 3 gives 3 with image 18. At 0 both are hidden.
    this.x_lab3.text = digitalConversion(Math.abs(changeRank));
    this.x_img0.skin = `Arena/img_arena_${changeRank < 0 ? 16 : 18}.png`;
    for (const part of [this.x_lab3, this.x_img0]) part.visible = changeRank !== 0;
    this.x_lab5.text = digitalConversion(userBossHpHarm);
    this.x_lab7.text = digitalConversion(harm);
    // With no damage missing to the rank above, the box is hidden.
    this.x_box1.visible = harm > 0;
  }

  override touchTapHandler({ target }: Touch): void {
    const { fightType } = this.data;
    if (target === this.hitInfoBtn) openStatistics(fightType);
    else if (target === this.x_lab2) fightTypeOf(fightType).openRanking?.();
    else if (target === this.x_back) this.#close(true);
    else if (target === this.btn) this.cost();
  }

  override cost(): void {
    this.#close(false);
  }
  /**
   * isBackWF is true for the back button and false for an ordinary close; it is handed on after
   * the view has closed.
   */
  #close(isBackWF: boolean): void {
    this.costView();
    getInstance('FightControl').removeWinHandler(this.data.fightType, this.data.isWin, isBackWF);
  }
  override removeViewHandler(): void {
    endBackground(this.data.fightType);
  }
}
registerView('ServerBossWinUi', ServerBossWinUi);
