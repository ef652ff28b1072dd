/*
 * Draws the throne war's main screen from the values that WangZuoWarService keeps, and turns taps
 * into calls of services or the opening of other views. `init` asks for the season and at once
 * draws what is stored already; the reply sends WANGZUO_MSG, on which `refresh` draws the values
 * again. The other messages redraw just the tries or the red dots. `upDate` writes the time left.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { activityTime } from '../../../core/timeFormats.ts';
import { family } from '../../../engine/family.ts';
import type { Touch } from '../../../engine/Node.ts';
import { openPage } from '../../../game/city/places.ts';
import { EarlyTap } from '../../../game/common/EarlyTap.ts';
import { ownLooks, showFigure } from '../../../game/common/podium.ts';
import { showRules } from '../../../game/lead/showLead.ts';
import { ownHeads } from '../../../game/lineup/shownTeams.ts';
import { shopGroup } from '../../../game/shop/hub/shops.ts';
import { THRONE_SHOP } from '../../../game/throne/WangZuoWarShopService.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { progressOf } from '../grades.ts';
import { TEAM_SIZES } from '../teams.ts';
import { warTeams } from './WZDmblService.ts';

const BAR = 248;
const NOBODY = 'PublicImage/img_prop_default.png';
/** Where the throne war's shop is in the hub of the shops. */
const SHOP = { type: shopGroup.contests, selectId: THRONE_SHOP };

const war = () => getInstance2('WangZuoWarService');
const pass = () => getInstance('WangZuoOrderService');

const rules = (): string => {
  // The empty string at the end puts a blank line between the first five texts and the last five.
  const lines = [T.WANGZUO0, T.WANGZUO1, T.WANGZUO2, T.WANGZUO3, T.WANGZUO4, ''];
  return [...lines, T.WANGZUO5, T.WANGZUO6, T.WANGZUO7, T.WANGZUO8, T.WANGZUO9].join('\n');
};

/** The season of the throne war: the player's grade, his teams and his tries. */
export class WangZuoWar extends sceneView('Game2/WangZuoWar/WangZuoWar') {
  /**
   * The season counts as known while a series is running, even if `told` has no answer yet.
   */
  readonly #tap = new EarlyTap(this, () => ({
    isKnown: war().told.isKnown || war().fights.series.isRunning,
    ask: () => war().getMsg(),
  }));

  override init(): void {
    // `enter` and not `getMsg`: it also notes that the reply may lead a player without ready teams
    // to his line-ups, which `getMsg` alone doesn't do.
    war().enter();
    this.x_orderBtn.visible = pass().isCanOpen();
    showFigure(this.x_user, ownLooks());
    this.refresh();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.WANGZUO_MSG);
    this.addMessage(MsgCMD.WANGZUO_BUY_NUM);
    this.addMessage(MsgCMD.WZDW_AWARDREC);
    this.addMessage(MsgCMD.DAILYWAR_MSG);
    this.addMessage(MsgCMD.DAILYWAR_RSH);
    TimeUtil.addTimer(this);
  }
  override recvMsg(...[event]: Received): void {
    if (event === MsgCMD.WANGZUO_MSG) this.refresh();
    else if (event === MsgCMD.WANGZUO_BUY_NUM) this.numRefresh();
    else this.awardRedresh();
  }

  refresh(): void {
    const progress = progressOf(war().throneIntegral);
    this.x_points.text = war().throneIntegral;
    this.x_gradeName.text = progress?.grade.name ?? T.NO_RANK;
    this.x_grade.skin = progress?.grade.icon ?? '';
    // Without progress the defaults give 0/1, so the division below is valid and the bar is empty.
    const { have = 0, need = 1, isHighest = false } = progress ?? {};
    this.x_progress.text = `${have}/${need}`;
    // With `have` 30 and `need` 120 the share is 0.25, and 0.25 of 248 is a width of 62. The share
    // is capped at 1, and the highest grade fills the bar whatever its numbers are.
    this.x_bar.width = isHighest ? BAR : Math.min(1, have / need) * BAR;
    this.#showTeams();
    this.numRefresh();
    this.awardRedresh();
    this.upDate();
  }
  #showTeams(): void {
    const heroes = getInstance2('WZDmblService').set.records.flatMap((record, i) => {
      const heads = ownHeads(record);
      // A team fills exactly its size, with NOBODY in the free places. That keeps the flat list
      // aligned: the teams take the indices 0 to 1, 2 to 4 and 5 to 9, however few heroes they
      // have.
      return Array.from({ length: TEAM_SIZES[i]! }, (_, place) => heads[place]?.icon ?? NOBODY);
    });
    // Needs the `x_hero` images in the same order as the list, and no more of them than its ten
    // places, as an index past the end would set undefined.
    for (const [i, head] of family(this, 'x_hero').entries()) head.skin = heroes[i]!;
  }
  numRefresh(): void {
    this.x_num.text = `${war().frequency}/${war().triesADay}`;
    this.x_buyNum.text = war().buysLeft;
  }
  awardRedresh(): void {
    this.x_awardRed.visible = war().getRed();
    this.x_orderRed.visible = pass().allRed();
  }
  upDate(): void {
    // This is 0 until the season is known, and the text is then left alone. Once the end has
    // passed, the time shown stays at 0 instead of turning negative.
    const { endTime } = war();
    if (endTime) this.x_time.text = activityTime(Math.max(0, endTime - TimeUtil.now()));
  }

  override touchTapHandler({ target }: Touch): void {
    const views = getInstance('ViewControl');
    if (target === this.x_fightBtn) this.#tap.take(() => war().fights.challenge());
    else if (target === this.x_dmblBtn) views.addPanel('HeroDmblControl', warTeams);
    else if (target === this.x_addBtn) this.#tap.take(() => war().addBuyLingPanel());
    else if (target === this.x_awardBtn) views.addSmallPanel(makeView('WZWAward'));
    else if (target === this.x_rankBtn) views.addSmallPanel(makeView('WZWRank'));
    else if (target === this.x_zhanBaoBtn) views.addSmallPanel(makeView('WZWZhanBao'));
    else if (target === this.x_shopBtn) views.addPanel('ArenaShopControl', SHOP);
    else if (target === this.x_orderBtn) openPage(ActivityCMD.WANGZUOORDER, 'WangZuoOrderService');
    else if (target === this.x_explainBtn) showRules(rules());
  }
}
registerView('WangZuoWar', WangZuoWar);
