import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { TeamArenaMatchItemL, TeamArenaMatchItemR } from '../team/cells.ts';

const match = () => getInstance('TeamArenaService').match;
/** The type of the request that asks for the drawn match again. */
const AGAIN = 2;

/** The two teams of the match that was drawn. */
export class TeamArenaMatch extends smallPanel('TeamArena/TeamArenaMatch') {
  override initData(): void {
    this.#show();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.TEAMARENA_AGAINP);
    this.addMessage(MsgCMD.TEAMARENA_SWITCHPLACE);
    this.addMessage(MsgCMD.TEAMARENA_MSG);
    this.addMessage(MsgCMD.TEAMARENA_DISTEAM);
  }
  override recvMsg(): void {
    // The match is gone if a team mate has fought it, or the player is in no team any more.
    if (match().tempFightMyTeam) this.#show();
    else this.cost();
  }

  #show(): void {
    const pair = match().tempFightMyTeam;
    if (!pair) return;
    const { myTeam, enemyTeam } = pair;
    this.x_name1.text = myTeam.teamName;
    this.x_name2.text = enemyTeam.teamName;
    this.x_points1.text = `${T.JIFEN}:${myTeam.integral}`;
    this.x_points2.text = `${T.JIFEN}:${enemyTeam.integral}`;
    const enemies = enemyTeam.teamMember.map((member) => ({ member, isSecret: match().isConcealed(member.userId) }));
    EuiUtil.setListData(this.x_own, TeamArenaMatchItemL, myTeam.teamMember);
    EuiUtil.setListData(this.x_enemies, TeamArenaMatchItemR, enemies);
  }

  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_start) match().startFight();
    else if (target === this.x_lineups) match().showLineups();
    else if (target === this.x_refresh) match().fight(AGAIN);
    else if (target === this.x_swap1) match().switchPlace(1);
    else if (target === this.x_swap2) match().switchPlace(2);
  }
}
registerView('TeamArenaMatch', TeamArenaMatch);
