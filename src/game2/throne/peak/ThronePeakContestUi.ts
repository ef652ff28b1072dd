/*
 * Draws the player's duel, or a countdown if he doesn't take part. Two independent paths keep it
 * current: events redraw the duelists and the red dot, while the timer redraws the season's state,
 * which changes by the clock without any message. The page keeps no duel data itself and reads it
 * from the services at each redraw.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, getInstance2, registerView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { activityTime } from '../../../core/timeFormats.ts';
import type { Touch } from '../../../engine/Node.ts';
import { showDuelists } from '../../../game/common/duelists.ts';
import { winnerSide } from '../../../game/common/facingTeams.ts';
import { showSkeleton } from '../../../game/common/showSkeleton.ts';
import { showTimeBox } from '../../../game/common/timeBox.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { duelistOf } from '../bets/duelists.ts';
import { showOwnDuels } from './popUps.ts';
import { peakTeams } from './TPDmblService.ts';

const EMBLEM = 'image/PVPInlet/wangzuodianfengsai.sk';

/**
 * These look the service up at each call, so loading the module doesn't require that the services
 * are registered yet.
 */
const season = () => getInstance2('ThronePeakService');
const duels = () => getInstance2('ThronePeakContestService');
const bets = () => getInstance2('ThronePeakCaiService');

/** The player's duel of the day, or why he has none. */
export class ThronePeakContestUi extends sceneView('Game2/ThronePeak/ThronePeakContestUi') {
  override init(): void {
    // Makes a replay started from here lead back to this page.
    season().setOpenType('duel');
    showTimeBox(this.timeBox, () => season().getTopTimeLab());
    this.x_fightRecord.label = T.WZDFS_LAB6;
    this.x_tiaoZhengBtn.label = T.WZDFS_LAB7;
    // Neither of these calls the other, so both are needed for a complete first picture.
    this.refresh();
    this.upDate();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.WZDFS_CONTEST_RUSH);
    this.addMessage(MsgCMD.WZDFS_RUSHEMENYMYPOWER);
    this.addMessage(MsgCMD.WZDFS_CAITASK_REDPOINT);
    this.addMessage(MsgCMD.WZJINGCAI_AWARD_MSG);
    TimeUtil.addTimer(this);
  }
  override recvMsg(...[event]: Received): void {
    // The two betting events change nothing but the red dot. An event added in `addViewHandler`
    // also ends up in that branch unless it is named here.
    if (event === MsgCMD.WZDFS_CONTEST_RUSH || event === MsgCMD.WZDFS_RUSHEMENYMYPOWER) this.refresh();
    else this.x_awardRed.visible = bets().getRedPoint();
  }

  refresh(): void {
    const { leftInfo, rightInfo, win } = duels().duel;
    // A missing side passes 0 as its id, and `win` is 0 too as long as the duel is undecided.
    showDuelists(this.duelists, {
      left: duelistOf(leftInfo),
      right: duelistOf(rightInfo),
      winner: winnerSide(win, leftInfo?.userId ?? 0, rightInfo?.userId ?? 0),
    });
    // Details compare two players, so the button needs both.
    this.x_xiangQing.visible = Boolean(leftInfo && rightInfo);
    this.x_awardRed.visible = bets().getRedPoint();
  }
  upDate(): void {
    const { stage, end } = season().getContestStage();
    const takesPart = stage === 'entrant';
    this.x_contestSp.visible = takesPart;
    this.x_openImg.visible = this.x_dbBox.visible = !takesPart;
    // An entrant has no countdown; the labels below keep their old text, but their boxes are
    // hidden.
    if (takesPart) return;
    showSkeleton(this.x_dbBox, EMBLEM);
    this.x_openLab.text = stage === 'closed' ? T.ZANWEIKAIQI : T.WZDFS_LAB15;
    // `end` is 0 when a season is over and no next start is known. Both texts are then blank,
    // since subtracting the current time from 0 would give a huge negative rest. With a start
    // 60000 ms ahead, the stage is closed and the countdown shows that minute.
    this.x_openTimeLab.text = end ? `${stage === 'closed' ? T.KAIQIDAOJISHI : T.WZDFS_LAB16}:` : '';
    this.x_openTime.text = end ? activityTime(end - TimeUtil.now()) : '';
  }

  override touchTapHandler({ target }: Touch): void {
    const views = getInstance('ViewControl');
    if (target === this.x_xiangQing) duels().jingCaiXiangQing();
    else if (target === this.x_awardBtn) bets().showAwards('ranks');
    else if (target === this.x_tiaoZhengBtn) views.addPanel('HeroDmblControl', peakTeams);
    else if (target === this.x_fightRecord) showOwnDuels();
  }
}
registerView('ThronePeakContestUi', ThronePeakContestUi);
