/*
 * Shows one tier of the two-week gift at a time, with two tabs to switch between them. A tier that
 * is bought shows its list of days; otherwise the page shows what it offers, with the price. Which
 * tier is shown is kept in ActivityWeekDoubleService, so the lines of the list and the preview
 * follow the same choice. New claims and purchases come in as messages: SHUANGZHOU_AWARD touches
 * only the tabs, the others redraw the whole tier.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { moneyWords } from '../../common/packs.ts';
import { untilTold } from '../../common/untilTold.ts';
import { showTimeLeft } from '../page.ts';
import { ActivityWeekDoubleList } from './ActivityWeekDoubleList.ts';
import { awardType, LUXURY, SUPREME, type Tier } from './ActivityWeekDoubleService.ts';

/** Pixels from one line of the list to the next. */
const LINE_STEP = 217;
const tabLook = {
  chosen: { skin: 'Mail/img_mail_4.png', color: '#794025' },
  other: { skin: 'Mail/img_mail_1.png', color: '#4f3b33' },
} as const;

const gift = () => getInstance('ActivityWeekDoubleService');

/** The page of the two-week gift: a tier that is bought shows its days, another one what it would bring. */
export class ActivityWeekDouble extends sceneView('ActivityWeekDouble/ActivityWeekDouble') {
  /** Once the claims are known, the luxury tier scrolls to the first line with something to claim, and only once. */
  #scrolls: 'later' | 'now' | 'never' = 'later';

  override init(): void {
    const isTold = () => getInstance('AllActivityService').isTold(this.activityId ?? 0);
    // If the claims are known already, the first drawing may scroll. Otherwise that waits for the
    // message that follows the reply.
    this.#scrolls = isTold() ? 'now' : 'later';
    this.x_timeLab.text = `${T.HUODONGSHIJIAN}:`;
    this.x_txLab0.text = T.CHAKANQUANBUJIANGLI;
    this.x_txLab1.text = T.XIANZAIGOUMAI;
    this.x_txLab3.text = T.LEVEL_FUND3;
    this.x_tabLab2.text = T.HAOHUALIBAO;
    this.x_tabLab3.text = T.ZHIZUNLIBAO;
    showTimeLeft(this.x_timeLab1, this.activityId);
    untilTold(isTold, this.x_awardList);
    this.#showTier();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.SHUANGZHOU_BOX);
    this.addMessage(MsgCMD.SHUANGZHOU_AWARD);
    this.addMessage(MsgCMD.ACTIVITY_STATE);
    gift().getMsg();
  }
  override recvMsg(...[cmd]: Received): void {
    // After a claim the lines redraw themselves on this same message, so only the tabs and their
    // red dots are left to do. Rebuilding the list isn't needed.
    if (cmd === MsgCMD.SHUANGZHOU_AWARD) {
      this.#showTabs();
      return;
    }
    // Moves on from `later` only, so a list that has scrolled once stays where the player leaves
    // it.
    if (this.#scrolls === 'later') this.#scrolls = 'now';
    this.#showTier();
  }

  #showTier(): void {
    const tier = gift().index;
    const isBought = gift().isBought(tier);
    this.x_awardList.visible = isBought;
    this.x_buyBox.visible = !isBought;
    if (isBought) this.#showDays(tier);
    else this.#showOffer(tier);
    this.#showTabs();
  }
  #showTabs(): void {
    const tabs = [
      [LUXURY, this.x_tabImg2, this.x_tabLab2, this.x_redImg2],
      [SUPREME, this.x_tabImg3, this.x_tabLab3, this.x_redImg3],
    ] as const;
    for (const [tier, picture, words, dot] of tabs) {
      // Exactly one tab gets the look of the chosen one, as both are compared with the one tier in
      // the service.
      const { skin, color } = tabLook[tier === gift().index ? 'chosen' : 'other'];
      picture.skin = skin;
      words.color = color;
      dot.visible = gift().hasClaimable(tier);
    }
  }
  #showDays(tier: Tier): void {
    EuiUtil.setListData(this.x_awardList, ActivityWeekDoubleList, gift().getLineArr(tier));
    // While the supreme tier is shown, `now` isn't used up, so the luxury tier can still scroll
    // when its tab is opened.
    if (tier !== LUXURY || this.#scrolls !== 'now') return;
    this.#scrolls = 'never';
    this.x_awardList.scrollBar.value = LINE_STEP * Math.max(0, gift().getIsLine(tier) - 1);
  }
  #showOffer(tier: Tier): void {
    const service = gift();
    this.x_list1.show(service.getAwardShow(tier, awardType.choice), { merge: true });
    this.x_list2.show(service.getAwardShow(tier, awardType.plain), { merge: true });
    // Stops at the tier's last day: with 14 days, day 5 shows 5 and day 16 shows 14.
    this.x_txLab2.text = Math.min(service.getDay(), service.getMaxDay(tier)) + T.RI;
    this.x_payLab.text = moneyWords(service.getTopUpId(tier));
  }

  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_tabImg2) this.#choose(LUXURY);
    else if (target === this.x_tabImg3) this.#choose(SUPREME);
    else if (target === this.x_oneKeyBtn) gift().buy(gift().index);
    else if (target === this.x_txLab0) getInstance('ViewControl').addSmallPanel(makeView('ActivityWeekDoublePreview'));
  }
  /**
   * Setting the index sends SHUANGZHOU_AWARD, which redraws just the tabs of this page, so the
   * body of the tier has to be drawn here.
   */
  #choose(tier: Tier): void {
    gift().index = tier;
    this.#showTier();
  }
}
registerView('ActivityWeekDouble', ActivityWeekDouble);
