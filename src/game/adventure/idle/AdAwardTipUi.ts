/*
 * Shows the player what an idle claim or a quick idle has just brought, together with the current
 * rates, the VIP bonus and the level progress. `initData` receives the finished award and only
 * displays it; nothing is granted here. It fills the texts and lists first, then lets the
 * experience bar grow, and ends with the sound and the celebration around the frame. Taps do no
 * more than open and close the rules bubble. The view is registered by name, so that others can
 * open it without importing the class.
 */
import { digitalConversion } from '../../../core/numberFormats.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { time } from '../../../core/timeFormats.ts';
import { family } from '../../../engine/family.ts';
import type { Touch } from '../../../engine/Node.ts';
import { Sound } from '../../../ui/Sound.ts';
import { celebrate } from '../../../ui/tools/celebrate.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { getExpWidth } from '../../player/settings/getExpWidth.ts';
import { QUICK_MINUTES } from './income.ts';
import { idleRules, showRates, showVipBonus } from './rates.ts';

export interface Income {
  award: string;
  /** How long the income has gathered. */
  timeStr: string;
  /** The income comes from a quick idle. */
  isKuaiSu?: boolean;
}

/**
 * Width of the experience bar when full.
 */
const EXP_BAR = 384;

/** What a claim or a quick idle has brought. */
export class AdAwardTipUi extends smallPanel('Adventure/AdAwardTip')<Income> {
  /**
   * The scene's first child is taken as the frame, so the order of children in the scene matters.
   */
  readonly #frame = this.getChildAt(0)!;

  override initData({ award, timeStr, isKuaiSu }: Income): void {
    if (isKuaiSu) this.x_lab.text = T.KUAISUGUAJI;
    // A quick idle is worth a fixed span, so `timeStr` is ignored for it and the minutes are
    // turned into milliseconds.
    this.x_lab1.text = isKuaiSu ? time(QUICK_MINUTES * 60_000) : timeStr;
    this.x_list.show(award, { merge: true });
    this.x_tanLab.text = idleRules();
    this.x_tan.isToggle = true;
    showVipBonus(this.x_lab3, this.x_lab4);
    showRates(family(this, 'x_icon'), family(this, 'x_awardLab'));
    this.#showLevel();
    Sound.playEffect(Sound.GET_AWARD);
    celebrate(this, this.#frame, { x: this.width / 2, y: this.#frame.y + 10 });
  }

  override touchTapHandler({ target }: Touch): void {
    // A tap on the button toggles the bubble, and a tap anywhere else closes it.
    this.x_tanImg.visible = target === this.x_tan && !this.x_tanImg.visible;
  }

  #showLevel(): void {
    const player = getInstance('UserDataModel');
    // Without data this falls back to 0 of 1, which keeps the division below from being 0 / 0.
    const { exp = 0, exp1 = 1 } = getExpWidth() ?? {};
    const isTop = player.userLv >= player.getMaxLv();
    this.x_head.initHead(player.getMyHead(), player.dressHeadFrame);
    this.x_lvLab.text = String(player.userLv);
    this.x_expLab.text = isTop ? T.MAX_LEVEL : `${digitalConversion(exp)}/${digitalConversion(exp1)}`;
    // The bar is emptied first so that it visibly grows from the left.
    this.x_prog.width = 0;
    // Experience beyond the need is capped at a full bar: 25 of 100 gives 96, and 150 of 100 gives
    // 384.
    TweenManager.get(this.x_prog).to({ width: EXP_BAR * Math.min(1, exp / exp1) }, 500);
  }
}
registerView('AdAwardTipUi', AdAwardTipUi);
