/*
 * Draws one screen from two services: the championship's for stage, podium and countdown, and the
 * arena's for the rank that decides who may enter and for the likes. On opening, the view
 * subscribes to their messages and then asks both for fresh data. An answer arrives through
 * `recvMsg` and redraws the whole screen, while the timer redraws just the countdown in between.
 * The view stores nothing itself, so `refresh` can run again whenever a message comes.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { lookAtPlayer } from '../../../game/common/lookAtPlayer.ts';
import { showPodium } from '../../../game/common/podium.ts';
import { untilTold } from '../../../game/common/untilTold.ts';
import { showRules } from '../../../game/lead/showLead.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { NO_STAGE } from './schedule.ts';
import { ENTRANTS } from './ZhengBaService.ts';

const season = () => getInstance2('ZhengBaService');
const arena = () => getInstance('ArenaService');
const showCard = (userId: number): void => getInstance('FriendService').targetUser(userId);

/** The best three of the last championship, when the next one is, and where the player stands. */
export class ZhengBaUi extends sceneView('ZhengBa/ZhengBa') {
  override init(): void {
    this.x_lab1.text = T.ARENA_LAB1;
    this.x_lab2.text = T.ZHENGBA_LAB;
    this.x_challengeBtn.label = T.ARENA_LAB4;
    untilTold(() => arena().kFRanking.pages.isTold, this.x_zbLab1, this.x_zbLab2);
    this.refresh();
  }
  override addViewHandler(): void {
    this.addMessage(
      MsgCMD.ZHENGBA_MSG,
      MsgCMD.ZHENGBA_AWARD_MSG,
      MsgCMD.ARENA_GET_MSG,
      MsgCMD.ARENA_RANK_MSG,
      MsgCMD.ARENA_ADMIRE,
      MsgCMD.ARENA_MY_BELIKE,
    );
    TimeUtil.addTimer(this);
    season().getMsg();
    arena().getKFRankMsg(1);
  }
  override recvMsg(): void {
    this.refresh();
  }

  refresh(): void {
    const { rank } = arena().kFRanking;
    // Rank 0 stands for no rank and would pass the upper bound, so it needs the first check. With
    // 128 places, ranks 1 to 128 may enter, while 129 and 0 may not.
    const mayEnter = rank > 0 && rank <= ENTRANTS;
    showPodium(
      this,
      season().threeRank.map((it) => ({ ...it, look: () => lookAtPlayer(it.userId, showCard) })),
    );
    this.x_integral.text =
      season().getStageNum() === NO_STAGE
        ? `${T.ZANWEIKAIQI}\n${T.ZANWEISHANGBANG}`
        : `${season().stageName}\n${season().getRankText()}`;
    this.x_worshipNum.text = `${arena().getWorshipNum()}\n${arena().getAdmireLeft()}`;
    this.x_zbLab1.text = mayEnter ? T.KECANJIA : T.BUKECANJIA;
    this.x_zbLab1.color = mayEnter ? '#009b04' : '#b03030';
    // `||` and not `??`, so that rank 0 shows the words for no rank instead of the number.
    this.x_zbLab2.text = fillIn(T.JINJICHANGPAIMING, [rank || T.NO_RANK, ENTRANTS]);
    this.x_ZBSOldRank.text = season().getMaxRank();
    this.x_challengeRed.visible = season().allRed();
    this.#showTime();
  }
  #showTime(): void {
    const { words, left } = season().getStarTimeText();
    this.x_timeLab.text = words;
    // An empty `left` stays empty. Without the check the label would show brackets with no time in
    // them.
    this.x_timeLeft.text = left && `(${T.SHENGYU}${left})`;
  }
  upDate(): void {
    this.#showTime();
    // While the screen is open, its timer also drives the service's own check of whether its data
    // is still current.
    season().keepUpToDate();
  }

  override touchTapHandler({ target }: Touch): void {
    const views = getInstance('ViewControl');
    if (target === this.x_challengeBtn) views.addPanel('ZhengBaMyFightControl');
    else if (target === this.x_signUpTipBtn) showRules(T.ZHENGBAGUIZE);
    else if (target === this.x_zhengbaRank) views.addSmallPanel(makeView('ZhengBaKfRankUi'));
  }
}
registerView('ZhengBaUi', ZhengBaUi);
