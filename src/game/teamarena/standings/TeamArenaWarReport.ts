/*
 * Lists the team's past matches and, in a second panel, the fights of one match with a replay for
 * each. Both panels load the same scene and fill it differently. The report service links them:
 * the list asks it for reports and redraws on TEAMARENA_WARMSG, a tap on a row hands it the report
 * to open, and the second panel reads the score back from it.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { alltime } from '../../../core/timeFormats.ts';
import type { TeamArenaAdjustInfo, TeamArenaReportInfo } from '../../../schema/types.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintEnough } from '../../../ui/tools/paintEnough.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { MARK, showFacingTeams } from '../../common/facingTeams.ts';
import { showTeamHeads } from '../../common/teamMember.ts';
import { namedSide } from '../match/TeamArenaFight.ts';

const reports = () => getInstance('TeamArenaWarReportService');

class TeamArenaWarReportItem2 extends sceneItem('TeamArena/TeamArenaWarReportItem2')<TeamArenaReportInfo> {
  override dataChange(report: TeamArenaReportInfo): void {
    const { list1, list2, captain, captain2, teamName, teamName2, winNum1, winNum2, integral, time } = report;
    // Only a lead counts as a win: 2:1 shows the mark for a victory, an equal score would show the
    // one for a defeat.
    const isWon = winNum1 > winNum2;
    this.x_name1.text = teamName;
    this.x_name2.text = teamName2;
    showTeamHeads([this.side1_1, this.side1_2, this.side1_3], list1, captain);
    showTeamHeads([this.side2_1, this.side2_2, this.side2_3], list2, captain2);
    this.x_result.skin = MARK[isWon ? 'won' : 'lost'];
    this.x_score.text = `${winNum1}:${winNum2}`;
    // A negative number brings its own minus sign, so only the plus is added: 12 gives "+12", -8
    // stays "-8", and 0 gives "+0".
    this.x_points.text = `${T.JIFEN}${integral < 0 ? '' : '+'}${integral}`;
    paintEnough(this.x_points, integral >= 0);
    this.x_time.text = alltime(time, false, 4);
    onTap(this.x_look, () => reports().open(report));
  }
}

/** The past matches of the player's team. */
export class TeamArenaWarReport extends smallPanel('TeamArena/TeamArenaWarReport') {
  override initData(): void {
    // The list has no single score to show, so the shared scene's score is hidden and the box
    // moves to the top.
    this.x_score.visible = false;
    this.x_reportBox.top = 0;
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.TEAMARENA_WARMSG);
    reports().getWarReport();
  }
  override recvMsg(): void {
    EuiUtil.setListData(this.x_reports, TeamArenaWarReportItem2, reports().reports);
  }
}
registerView('TeamArenaWarReport', TeamArenaWarReport);

interface FoughtPair extends TeamArenaAdjustInfo {
  /** The number of the fight, from 1. */
  fight: number;
}
class TeamArenaWarReportItem extends sceneItem('TeamArena/TeamArenaWarReportItem')<FoughtPair> {
  override dataChange({ fight, leftName, leftModel, rightName, rightModel, win }: FoughtPair): void {
    const isWon = reports().isOwn(fight, win);
    this.x_title.text = fillIn(T.TEAMARENA_FIGHT_NO, [fight]);
    showFacingTeams(this.teams, {
      left: namedSide(leftName, leftModel),
      right: namedSide(rightName, rightModel),
      winner: isWon ? 'left' : 'right',
      replay: () => reports().replay(fight),
    });
  }
}

/** The fights of one match. */
export class TeamArenaWarReport2 extends smallPanel('TeamArena/TeamArenaWarReport')<readonly TeamArenaAdjustInfo[]> {
  override initData(fights: readonly TeamArenaAdjustInfo[]): void {
    // The fights come as the view's data, but the score comes from the service. Without a report
    // there, the panel stays unfilled, fights included.
    const report = reports().getWarReportByTime();
    if (!report) return;
    this.x_bifen1.text = report.winNum1;
    this.x_bifen2.text = report.winNum2;
    // Numbers follow the array's position, so the fights must arrive in their order: index 0
    // becomes fight 1. The title, the winner and the replay all depend on that number.
    EuiUtil.setListData(
      this.x_reports,
      TeamArenaWarReportItem,
      fights.map((it, i) => ({ ...it, fight: i + 1 })),
    );
  }
}
registerView('TeamArenaWarReport2', TeamArenaWarReport2);
