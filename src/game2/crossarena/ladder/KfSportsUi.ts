/*
 * Draws the ladder as a scrolling list of steps, with the player's rank, power and challenge
 * counts around it. Opening the view subscribes to the service's messages and asks for the rivals;
 * `recvMsg` then redraws from the service's present state, since the messages it handles are used
 * as signals and not for their contents. Between redraws the view remembers just the ranks it
 * showed last, which decide whether the list may keep its scroll position. Taps are handed to the
 * service or open another panel.
 */
import { clamp } from '../../../core/clamp.ts';
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { digitalConversion } from '../../../core/numberFormats.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { isRefill } from '../../../engine/isRefill.ts';
import type { Touch } from '../../../engine/Node.ts';
import { showFigure } from '../../../game/common/podium.ts';
import { showPlace } from '../../../game/common/rankRow.ts';
import { openCrossShop } from '../../../game/crossarena/DroiyanShopService.ts';
import { showRules } from '../../../game/lead/showLead.ts';
import { paintEnough } from '../../../ui/tools/paintEnough.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, sceneView } from '../../../ui/views/scenes.ts';
import { ladderDefence } from './lineups.ts';
import { type KfSportsInfoModel, npcOfRank } from './rivals.ts';

/** The height of a rival's step in the list, in pixels. */
const STEP = 250;

const ladder = () => getInstance2('KfSportsService');

class KfSportsList extends sceneItem('Game2/KfSports/KfSportsList')<KfSportsInfoModel> {
  override dataChange(rival: KfSportsInfoModel): void {
    const { rank, userId, name, fightingCapacity } = rival;
    const isOwn = userId === getInstance('UserDataModel').user_id;
    // Lower steps are in front, because a player's title reaches up over the stone of the step above.
    this.zOrder = this.y;
    this.parent?.sortChildren();
    showPlace({ medal: this.x_medal, place: this.x_rank }, rank, rank > 0 ? String(rank) : T.KFS_NO_RANK);
    // The computer has user id 0 and no looks of its own, so its picture comes from the table row
    // for this rank. The spread makes a copy, which leaves the service's rival unchanged.
    showFigure(this.x_figure, userId ? rival : { ...rival, action: npcOfRank(rank)?.image });
    this.x_name.text = name;
    this.x_power.text = digitalConversion(fightingCapacity);
    this.x_own.visible = isOwn;
    // Without the button on his own step, the player can't choose himself as a rival.
    this.x_btn.visible = !isOwn;
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_btn) ladder().chooseRival(this.data);
  }
}

/** The ladder: a step for each rival whom the player may challenge, and his own. */
export class KfSportsUi extends sceneView('Game2/KfSports/KfSports') {
  /** Empty until the rivals have come. */
  #shownRanks: readonly number[] = [];

  /** The rivals aren't shown yet: `addViewHandler` asks for them. */
  override init(): void {
    this.#showState();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.KFSPORTS_MSG);
    this.addMessage(MsgCMD.KFSPORTS_BUYCOUNT);
    this.addMessage(MsgCMD.RUSH_PLAYER_POWER);
    this.addMessage(MsgCMD.KFSPORTS_NEWS);
    TimeUtil.addTimer(this);
    // Comes after the subscriptions, so that the answer finds the view listening.
    ladder().getMsg(true);
  }
  override recvMsg(...[event]: Received): void {
    if (event === MsgCMD.KFSPORTS_BUYCOUNT) {
      // A purchase changes no rank, so the list and its scroll position are left alone.
      this.#showCounts();
      return;
    }
    this.#showState();
    // News or a change of power may come before the rivals do. Until `KFSPORTS_MSG` has filled the
    // list once, such messages update the texts around it and leave the list empty.
    if (event === MsgCMD.KFSPORTS_MSG || this.#shownRanks.length) this.#showRivals();
  }
  upDate(): void {
    this.x_hfLab2.text = ladder().getTimeNum();
  }

  #showState(): void {
    // Rank 0 means that he has none, and `||` turns it into words.
    this.x_rankLab.text = ladder().getRank(getInstance('UserDataModel').user_id) || T.KFS_NO_RANK;
    this.x_zlNunLab.text = digitalConversion(getInstance('PowerUtil').getPlayerPower());
    this.x_chatCheck1.visible = ladder().isTgFight;
    this.x_warRed.visible = ladder().hasNews;
    this.#showCounts();
    // Fills in the time at once instead of leaving it blank until the timer's first call.
    this.upDate();
  }
  #showCounts(): void {
    const { surplusCount, cross_arena_num_max: most } = ladder();
    this.x_countLab2.text = `${surplusCount}/${most}`;
    paintEnough(this.x_countLab2, surplusCount > 0);
    this.x_buyNumLab.text = ladder().getBuyNum();
    paintEnough(this.x_buyNumLab, ladder().getBuyNum() > 0);
  }
  /** Scrolls so that the player's own step is at the bottom, unless most ranks are the same as before. */
  #showRivals(): void {
    const { vScrollBar, height } = this.x_list;
    // Read before the list gets its new data, which could move the bar.
    const at = vScrollBar.value;
    const rivals = ladder().getShowArr();
    const ranks = rivals.map(({ rank }) => rank);
    const stays = isRefill(this.#shownRanks, ranks);
    this.#shownRanks = ranks;
    EuiUtil.setListData(this.x_list, KfSportsList, rivals);
    // If `getMyPos()` is 8 and the list is 900 pixels high, the target is 250 × 8 − 900 = 1100,
    // which puts the lower edge of the eighth step at the bottom. At position 2 the result, −400,
    // is raised to 0.
    vScrollBar.value = stays ? at : clamp(STEP * ladder().getMyPos() - height, 0, vScrollBar.max);
  }

  override touchTapHandler({ target }: Touch): void {
    const views = getInstance('ViewControl');
    if (target === this.x_fightShopBtn) openCrossShop();
    else if (target === this.x_rankBtn) views.addSmallPanel(makeView('KfSportsRankUi'));
    else if (target === this.x_warBtn) views.addSmallPanel(makeView('KfSportsWarPanel'));
    else if (target === this.x_fsBtn) views.addPanel('HeroDmblControl', ladderDefence);
    else if (target === this.x_addBtn) ladder().buy();
    else if (target === this.x_upBtn) ladder().getMsg();
    else if (target === this.x_fightBtn) ladder().onekeyFight();
    else if (target === this.x_tipBtn) showRules(T.KUAFUSMTX1 + T.KUAFUSMTX2 + T.KUAFUSMTX3 + T.KUAFUSMTX4);
    else if (target === this.x_chatBg1) {
      ladder().switchSkip();
      // Read back from the service instead of being flipped here, because `switchSkip` can refuse,
      // for example when the player's level is too low.
      this.x_chatCheck1.visible = ladder().isTgFight;
    }
  }
}
registerView('KfSportsUi', KfSportsUi);
