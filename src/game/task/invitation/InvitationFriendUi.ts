/*
 * Shows the invitation panel, with one page for each group of awards. Opening it picks the tabs on
 * offer, writes the fixed texts, places the daily markers and then draws the chosen page. Claims
 * and shares go to the service, and its message leads back to `showInit`, which redraws the dots
 * and the page. The panel itself keeps only the chosen tab and the daily markers, which are made
 * once and filled again at each redraw.
 */
import { MsgCMD } from '../../../core/events.ts';
import { ParseData1 } from '../../../core/parse.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { textSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { alltime_day } from '../../../core/timeFormats.ts';
import { family } from '../../../engine/family.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { TabRow } from '../../common/choice.ts';
import { countdown } from '../../common/countdown.ts';
import { moneyWords } from '../../common/packs.ts';
import { HeroConfig } from '../../hero/HeroConfig.ts';
import { fillBar } from '../progressBar.ts';
import { showTier } from '../tier.ts';
import {
  InvitationFriendDayUi,
  InvitationFriendList,
  InvitationFriendLvList,
  InvitationFriendLvUpList,
  InvitationFriendMonthList,
} from './cells.ts';

/**
 * The values are positions counted from 1. They must match the order of the `x_tabImg` and `x_box`
 * nodes, since `showInit` compares them with the index plus 1.
 */
const tab = { first: 1, daily: 2, monthly: 3, levels: 4 } as const;
type Tab = (typeof tab)[keyof typeof tab];

/**
 * Used both to place the markers and to fill the bar; the two agree only while they share this
 * length.
 */
const SHARE_BAR = 504;
const MONTH_BAR = 568;
const HALF_TIER = 53;

const invitations = () => getInstance('InvitationFriendService');

/** Inviting friends. The game offers only the daily tab; opened with `true`, it has all four. */
export class InvitationFriendUi extends smallPanel('InvitationFriend/InvitationFriend')<boolean | undefined> {
  readonly #tabs = new TabRow(family(this, 'x_tabImg'), Object.values(tab), { onChange: () => this.showInit() });
  #dayTiers: InvitationFriendDayUi[] = [];

  override initData(hasAllTabs = false): void {
    // The tab has to be chosen and the markers made before `showInit` at the end, which reads
    // both.
    this.#offerTabs(hasAllTabs);
    this.#showWords();
    this.#placeDayTiers();
    const format = (left: number): string => alltime_day(left, false);
    countdown(this.x_timeLab1, () => TimeUtil.getTimeToZeroPoint(), { format });
    countdown(this.x_monthTimeLab, () => invitations().monthEndTime - TimeUtil.now(), { format });
    // All four are ways to do the same thing: copy the invitation and count a share.
    for (const it of [this.x_yqBtn, this.x_addImg2, this.x_addImg3, this.x_addImg4]) {
      onTap(it, () => invitations().dayAward());
    }
    onTap(this.x_btn1, () => invitations().fristBuy());
    onTap(this.x_tipBtn, () =>
      getInstance('ViewControl').addSmallPanel(makeView('PublicExplainPanel', T.YAOQINGHAOYOU)),
    );
    this.showInit();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.INVITATION_FRIEND);
    // Asked for only after the panel listens, so the message that follows the reply redraws it
    // with fresh data.
    invitations().getMsg();
  }
  override recvMsg(): void {
    this.showInit();
  }

  #offerTabs(hasAll: boolean): void {
    this.#tabs.chosen = hasAll ? tab.first : tab.daily;
    this.x_tipBtn.visible = hasAll;
    if (hasAll) return;
    // With one tab on offer, the others are hidden and the daily one moves to the place of the
    // first, which would otherwise stay empty.
    for (const it of family(this, 'x_tabImg')) it.visible = it === this.x_tabImg2;
    this.x_tabImg2.x = this.x_tabImg1.x;
  }
  #showWords(): void {
    const level = invitations().invite_friend_lv_norm;
    this.#tabs.showWords([T.SHOUCIYAOQING, T.MEIRIYAOQING, T.MEIYUEYAOQING, T.HAOYOUSHENGJI]);
    for (const it of [this.x_qwyqLab, this.x_yueLab1, this.x_tallyLab1]) it.text = T.QIANWANGYAOQING;
    // The level comes from the settings, so the text names the same limit that `isQualified`
    // checks.
    this.x_yqwzcLab.text = T.YAOQINGHAOYOU1 + level + T.YAOQINGHAOYOU2;
    this.x_mryqLab1.text = T.YAOQINGWENBEN1;
    this.x_mryqLab2.text = T.YAOQINGWENBEN2;
    this.x_yLab1.text = T.YAOQINGHAOYOU3 + level + T.YAOQINGHAOYOU4;
    this.x_yueLab3.text = T.MEILUNJIANGLI + T.DABIAO + T.HAOYOUYICU;
    this.x_tallyLab.text = T.YAOQINGWENBEN;
    this.X_tallyLab2.text = T.YAOQINGHAOYOUWENBEN;
  }
  /** Places each daily award on the bar, at the number of shares that it takes. */
  #placeDayTiers(): void {
    this.#dayTiers = invitations()
      .getDayTiers()
      .map(({ num }) => {
        const marker = this.x_dayAwardBox.addChild(new InvitationFriendDayUi());
        // If the highest tier takes 10 shares, the one for 5 lands at 5 / 10 * 504 - 53 = 199. The
        // subtraction moves the marker to the left of its point on the bar.
        marker.pos((num / invitations().getDayMax()) * SHARE_BAR - HALF_TIER, 0);
        return marker;
      });
  }

  showInit(): void {
    // The dots of all four pages are worked out on each redraw, but only the chosen page is drawn.
    // The `Record` type makes the compiler ask for an entry when a tab is added.
    const pages: Record<Tab, { isRed: boolean; show(): void }> = {
      [tab.first]: { isRed: invitations().fristRed(), show: () => this.initShow1() },
      [tab.daily]: { isRed: invitations().getDayRed(), show: () => this.initShow2() },
      [tab.monthly]: { isRed: invitations().monthRed(), show: () => this.initShow3() },
      [tab.levels]: { isRed: invitations().lvUpRed(), show: () => this.initShow4() },
    };
    this.#tabs.showDots((it) => pages[it].isRed);
    for (const [i, box] of family(this, 'x_box').entries()) box.visible = i + 1 === this.#tabs.chosen;
    pages[this.#tabs.chosen].show();
  }

  initShow1(): void {
    const state = invitations().fristFriendBtn();
    // A claimed award gets the buying label here too, but the next line hides the button in that
    // case.
    this.x_btn1.label =
      state === 'claimable' ? T.LINGQU : fillIn(T.INVITATION_BUY, [moneyWords(invitations().topUpId)]);
    this.x_btn1.visible = state !== 'claimed';
    this.x_firstDone.visible = state === 'claimed';
    showTier(this.tier, {
      award: textSetting('share_friend_award'),
      words: fillIn(T.INVITATION_TIMES, [1]),
      state: invitations().getFristAwardType(),
      claim: () => invitations().fristIntion(),
    });
    // The setting is split at colons and its first number is the hero's id. If it is empty the id
    // is 0.
    const [heroId = 0] = ParseData1(textSetting('invite_friend_award'), ':');
    const hero = HeroConfig.getByHeroId(heroId);
    // Without a known hero the icon and the name stay as they are; the button and the share award
    // above are already drawn.
    if (!hero) return;
    this.x_heroIcon.skin = hero.circleIcon;
    this.x_heroName.text = hero.name;
    onTap(this.x_heroIcon, () =>
      getInstance('ViewControl').addSmallPanel(makeView('HeroTips', { heroId, isConfig: true })),
    );
  }

  initShow2(): void {
    const shares = invitations().dayShareNum;
    this.x_todayLab.text = fillIn(T.INVITATION_TODAY, [shares]);
    fillBar(this.x_prog2, SHARE_BAR, shares, invitations().getDayMax());
    // Markers and tiers are paired by index, which works because both come from `getDayTiers` in
    // the same order.
    for (const [i, tier] of invitations().getDayTiers().entries()) this.#dayTiers[i]?.show(tier);
  }

  initShow3(): void {
    const rounds = invitations().getMaxRound();
    // When all tiers are claimed there is no next one, and the last round stays on show.
    const round = invitations().getRoundNum()?.phases ?? rounds;
    const tiers = Table.findArrByObj('inviteFriendMonthConfig', { phases: round });
    // Claimable tiers count as well as claimed ones: with 2 claimed and 1 claimable out of 5, the
    // bar is filled for 3 of 5.
    const reached = tiers.filter((tier) => invitations().monthTierState(tier) !== 'unreached');
    fillBar(this.x_proImg3, MONTH_BAR, reached.length, tiers.length);
    this.x_yLab2.text = `${T.YAOQINGHAOYOU5}${round}${T.LUN}(${round}/${rounds})`;
    this.x_list3.setData(tiers, InvitationFriendMonthList);
    // This list includes friends who are not qualified yet; their badge shows the difference.
    this.x_friendList.setData(invitations().getMonthFreindArr(), InvitationFriendList);
  }

  initShow4(): void {
    this.x_awardList.setData(Table.getAll('inviteFriendLvConfig'), InvitationFriendLvList);
    this.x_lvUpList.setData(invitations().friendArr, InvitationFriendLvUpList);
  }
}
registerView('InvitationFriendUi', InvitationFriendUi);
