import { deploy } from '../../../core/deploy.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { getSDK } from '../../../login/channel/getSDK.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { celebrate } from '../../../ui/tools/celebrate.ts';
import { lowerPlate } from '../../../ui/tools/cutOut.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { type FightOutcome, type FightType, fightTypeOf } from '../../battle/fightTypes.ts';
import { closingSeconds, countSeconds, endBackground, showClosing } from './closing.ts';
import { experienceOf, gainedExp } from './experience.ts';
import {
  addDb,
  fightHeroSort,
  heroesOf,
  linesOf,
  openStatistics,
  RESULT_SEEN,
  showHeroes,
  titleOf,
  VICTORY,
} from './parts.ts';

/** Pixels between the lines of a mode and the awards. */
const GAP = 12;
const EXP_BAR = { full: 412, least: 14, ms: 400 } as const;
/** Seconds until a mode that fights on and on starts its next fight. */
const NEXT_IN = 2;
const TIP_NEXT_IN_BACKGROUND = 1013;
/** Checkpoints at which something happens as the pop-up closes. */
const Checkpoint = { reported: 2, firstCharge: 6 } as const;
const FIRST_WIN_REPORT = 16;

/** The result of a won fight: awards, experience, who fought, and the way on. */
export class WinUi extends smallPanel('Win/Win', { isName: false, isPlay: false })<FightOutcome> {
  /** Whether the pop-up leads on to the next fight of its mode. */
  #isNext = false;
  /** Whether the player or the countdown has closed the pop-up. */
  #isClosed = false;
  /** Set while a countdown runs, after which the next fight begins by itself. */
  #stopCountdown: (() => void) | undefined;

  constructor(award: string, fightType: number, isQieChu: boolean, data?: unknown) {
    super({ award, fightType, isQieChu, data, isWin: true });
  }

  get #row(): FightType {
    return fightTypeOf(this.data.fightType);
  }

  override initData(outcome: FightOutcome): void {
    const { award, fightType } = outcome;
    deploy.setBiType(RESULT_SEEN);
    // Before the celebration, whose rays lie under the paper and don't grow with it.
    this.#showLines(linesOf(outcome), award);
    celebrate(this, this.x_paper, { x: 360, y: this.x_mcBox0.y + this.x_mcBox0.height / 2 });
    addDb(VICTORY, this);
    showHeroes(this.heroSp, this.aceImg, heroesOf(fightType).sort(fightHeroSort));
    this.x_list.show(award, { merge: true });
    this.x_noAward.visible = !award;
    this.#showExperience(gainedExp(award));
    this.#refresh(outcome);
    Message.send(MsgCMD.MAOXIAN_AUTO_SWITCH);
  }

  /** Lines of the mode stand above the awards, or in their place if there are none. */
  #showLines(lines: string, award: string): void {
    this.x_lines.text = award ? lines : '';
    lowerPlate(this, this.x_lines, this.x_lines.height - (this.x_lines.text ? this.x_lines.textHeight + GAP : 0));
    if (award || !lines) return;
    this.x_get.text = T.FIGHT_OUTCOME;
    Object.assign(this.x_noAward, { text: lines, color: '#2f3534', bold: true, fontSize: 20 });
  }

  /** The highlight runs ahead, and the bar follows. */
  #showExperience(gained: number): void {
    const player = getInstance('UserDataModel');
    const next = player.userLv < player.getMaxLv() ? player.getLvConfig(1)?.exp : undefined;
    const { from, to, text } = experienceOf(
      { userExp: player.userExp, start: player.getLvConfig()?.exp ?? 0, next },
      gained,
    );
    const widthOf = (share: number) => Math.max(share * EXP_BAR.full, EXP_BAR.least);
    this.lvLabel.text = player.userLv;
    for (const [i, bar] of [this.x_progEffect, this.x_prog].entries()) {
      Object.assign(bar, { width: widthOf(from), visible: to > 0 });
      TweenManager.get(bar)
        .wait(i * EXP_BAR.ms)
        .to({ width: widthOf(to) }, EXP_BAR.ms);
    }
    this.x_fntRunTime.rushFntHBox(this.x_lvBox, text, FntCMD.PROP_WHITE);
  }

  /** After a fight in the background the pop-up goes on to the next fight by itself, or closes. */
  #refresh({ fightType, isQieChu }: FightOutcome): void {
    const { nextFight, hasNextFight, wayBack, isContinuous } = this.#row;
    this.#isNext = nextFight !== undefined && (hasNextFight?.() ?? true);
    this.nextBtn.visible = this.#isNext || (isQieChu && wayBack !== undefined);
    this.nextBtn.label = this.#isNext ? T.FIGHT_NEXT : T.FANHUIWANFA;
    this.x_title.text = isQieChu ? titleOf(fightType) : '';
    if (!isQieChu) return;
    if (this.#isNext && isContinuous?.()) {
      const show = (left: number) => Object.assign(this.x_autoLab, { text: `${T.ZODONGTIAOZHAN}(${left}s)` });
      this.#stopCountdown = countSeconds(this, NEXT_IN, show, () => this.#nextCall());
    } else this.#countToClosing();
  }
  #countToClosing(): void {
    countSeconds(this, closingSeconds(), showClosing(this.x_autoLab), () => this.#close());
  }
  /** The player wants to look at the result. */
  #stay(): void {
    if (!this.#stopCountdown) return;
    this.#stopCountdown();
    this.#stopCountdown = undefined;
    this.#countToClosing();
  }

  override touchTapHandler({ target }: Touch): void {
    if (target === this.btn) this.cost();
    else if (target === this.nextBtn && this.#isNext) this.#nextCall(true);
    else if (target === this.nextBtn) this.#close(true);
    else this.#stay();
    if (target === this.hitInfoBtn) openStatistics(this.data.fightType);
  }

  /** The player dismisses it. */
  override cost(): void {
    if (this.data.isQieChu) this.#row.resumeContinuous?.();
    this.#close();
  }

  /** The next fight takes over the screen, or goes on in the background. If there is none, the player is led back. */
  #nextCall(isTip = false): void {
    const { fightType, isQieChu } = this.data;
    this.#leave();
    if (!this.#row.nextFight?.()) {
      handBack(fightType, false);
      return;
    }
    if (isTip && isQieChu) TipsControl.showById(TIP_NEXT_IN_BACKGROUND);
  }
  #close(isBackWF = false): void {
    this.#leave();
    handBack(this.data.fightType, isBackWF);
  }
  #leave(): void {
    this.#isClosed = true;
    this.costView();
  }

  override removeViewHandler(): void {
    if (getInstance('AdService').level === Checkpoint.reported) getSDK().sourceReport(FIRST_WIN_REPORT);
    if (this.#isClosed) return;
    endBackground(this.data.fightType);
    if (this.data.isQieChu) this.#row.resumeContinuous?.();
  }
}
registerView('WinUi', WinUi);

function handBack(fightType: number, isBackWF: boolean): void {
  getInstance('FightControl').removeWinHandler(fightType, true, isBackWF);
  const gift = getInstance('FirstChargeService');
  if (getInstance('AdService').level !== Checkpoint.firstCharge || !gift.isCanOpen(false)) return;
  gift.isFrist = true;
  gift.getMsg(true);
}
