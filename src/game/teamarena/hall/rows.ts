/** The rows of the hall, with buttons that ask a player or team, or answer. */
import { getInstance } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { alltime_space } from '../../../core/timeFormats.ts';
import type { Button } from '../../../engine/Button.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';
import { powerWords } from '../../common/powerWords.ts';
import { nameWithServer } from '../../common/rankRow.ts';
import { inPlaces, showMemberHead } from '../../common/teamMember.ts';
import { type HallPlayer, type HallTeam, operation, reply, side, use } from './TeamArenaHallService.ts';

const hall = () => getInstance('TeamArenaHallService');

/**
 * The part that both kinds of row have in common, so that showButtons can take either.
 */
interface Buttons {
  x_ask: Button;
  x_yes: Button;
  x_no: Button;
}

/**
 * Shows either the ask button or the yes and no buttons, depending on the mark that the service
 * put on the entry. Each button is set to visible or hidden explicitly, so a row that is bound
 * again with another type doesn't keep the old buttons.
 */
function showButtons(row: Buttons, type: number, ask: () => void, answer: (type: number) => void): void {
  row.x_ask.visible = type === use.ask;
  row.x_yes.visible = type === use.answer;
  row.x_no.visible = type === use.answer;
  onTap(row.x_ask, ask);
  onTap(row.x_yes, () => answer(reply.agree));
  onTap(row.x_no, () => answer(reply.refuse));
}

export class TeamArenaHallList1 extends sceneItem('TeamArena/TeamArenaHallList1')<HallPlayer> {
  override dataChange(player: HallPlayer): void {
    const { userId, fashion, sex, frameId, fightNum, lv, logInTime, type } = player;
    const head = getInstance('LeadActorService').getHeadImage(fashion, sex);
    this.x_head.initHead(head, frameId, true, this, () => getInstance('FriendService').targetUser(userId));
    this.x_name.text = nameWithServer(player);
    this.x_lv.text = lv + T.JI;
    this.x_power.text = powerWords(fightNum);
    // A logInTime of 0 or less means online, the same rule by which byLogin sorts. Otherwise it is
    // a moment in the past, and its distance from now is shown.
    this.x_online.text = logInTime > 0 ? alltime_space(TimeUtil.now() - logInTime) : T.FRIEND_ONLINE;
    this.x_online.color = logInTime > 0 ? '#75664f' : '#16702d';
    const invite = () => hall().hallOperation(operation.invite, userId);
    // The row checks nothing itself. The service decides when tapped, and tells the player if he
    // has no team, isn't its captain or the team is full.
    showButtons(this, type, invite, (answer) => hall().hallTeamOperation(answer, side.player, userId));
  }
}

export class TeamArenaHallList2 extends sceneItem('TeamArena/TeamArenaHallList2')<HallTeam> {
  override dataChange({ teamId, name, integral, fightNum, userList, type }: HallTeam): void {
    this.x_name.text = name;
    this.x_points.text = `${T.JIFEN}:${integral}`;
    this.x_power.text = powerWords(fightNum);
    for (const [i, member] of inPlaces(userList).entries()) {
      // There are three heads, so an entry at index 3 or above finds none and is skipped.
      const head = [this.member1, this.member2, this.member3][i];
      if (head) showMemberHead(head, member);
    }
    const apply = () => hall().hallOperation(operation.apply, teamId);
    // Here the id is a team's, and side.team has to go with it, because the service can't tell a
    // team's id from a player's. It refuses the answer while the player has a team.
    showButtons(this, type, apply, (answer) => hall().hallTeamOperation(answer, side.team, teamId));
  }
}
