/*
 * Shows the day's match of the player's team, with buttons for the line-up, the order of the
 * members and past matches. The view asks the server for the match and redraws the teams when a
 * message arrives, while a timer keeps the buttons in step with the season's stage. Taps are
 * handed to the services, which hold all the match data.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import type { Touch } from '../../../engine/Node.ts';
import { showTimeBox } from '../../../game/common/timeBox.ts';
import { untilTold } from '../../../game/common/untilTold.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { DBCMD, DBManager } from '../../../ui/widgets/DB.ts';
import { stage } from './season.ts';
import { showCupTeams } from './teams.ts';

const EMBLEM = 'image/PVPInlet/zuduizhengbasai.sk';

const cup = () => getInstance2('TeamZBService');
const own = () => getInstance2('TeamZBbiSaiService');

/** The day's match of the player's team. */
export class TeamZBbiSai extends sceneView('Game2/TeamZhengBaiSai/TeamZBbiSai') {
  override init(): void {
    getInstance2('TeamZBsaiChengService').setOpenType('match');
    showTimeBox(this.timeBox, () => cup().getTimeBox());
    const emblem = DBManager.createDragonByName(EMBLEM);
    this.x_dbBox.addChild(emblem);
    emblem.play(DBCMD.STAND);
    untilTold(() => own().told.isKnown, this.teams);
    // Draws what the service already holds, without waiting for a message.
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.TEAMZBS_MSG, MsgCMD.RUSH_PLAYER_POWER);
    TimeUtil.addTimer(this);
    own().getMsg();
  }
  override recvMsg(): void {
    const { userTeamModel: left, teamModel: right, win } = own().match;
    showCupTeams(this, { left, right, win });
    // Without a team of his own, the player has no members to reorder.
    for (const swap of [this.x_swap1, this.x_swap2]) swap.visible = left !== undefined;
    // Paints the buttons at once, so they needn't wait for the next tick of the timer.
    this.upDate();
  }
  /** The clock decides when members may change places, and when the line-up may be changed. */
  upDate(): void {
    const now = cup().getState();
    // The same two stages in which `mayChangeLineup` refuses. Grey is only a colour: a tap still
    // reaches `openLineup`, which tells the player why it can't be done.
    paintButton(this.x_lineupBtn, now === stage.betting || now === stage.match ? 'grey' : 'yellow');
    for (const swap of [this.x_swap1, this.x_swap2]) swap.alpha = own().mayOrder() ? 1 : 0.5;
  }

  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_lineupBtn) cup().openLineup();
    else if (target === this.x_swap1) own().getTzSx(1, 2);
    else if (target === this.x_swap2) own().getTzSx(2, 3);
    else if (target === this.x_recordBtn)
      getInstance('ViewControl').addSmallPanel(makeView('TeamZBZhanBao', 'matches'));
  }
}
registerView('TeamZBbiSai', TeamZBbiSai);
