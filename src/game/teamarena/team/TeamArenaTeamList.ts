/*
 * Draws one place of the team list, either taken by a member or free, and offers the taps that
 * suit it. Whether it's taken, is the player's own or can be cleared by the captain is worked out
 * anew whenever the data changes. Changes to the team itself go through `TeamArenaService`.
 */
import { getInstance, makeView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';
import { CAPTAIN } from '../../common/playerTeam.ts';
import { showFigure } from '../../common/podium.ts';
import { ask } from '../../common/Question.ts';
import { nameWithServer } from '../../common/rankRow.ts';
import { shownPowerWords } from '../../common/shownPower.ts';
import type { TeamMember } from './model.ts';

const team = () => getInstance('TeamArenaService');

/** A member of the team, shown as a figure. A tap on a free place opens the hall. */
export class TeamArenaTeamList extends sceneItem('TeamArena/TeamArenaTeamList')<TeamMember> {
  override dataChange(member: TeamMember): void {
    const { userId, duty, sex: sexId, fashion, mountId: mount, mountStage: mountHxStage } = member;
    // A free place is an entry too, recognised by a `userId` that isn't above 0.
    const isTaken = userId > 0;
    const isOwn = userId === getInstance('UserDataModel').user_id;
    this.x_vacant.visible = !isTaken;
    this.x_captain.visible = isTaken && duty === CAPTAIN;
    // Only the captain sees this button, and not on his own figure, since he can't move himself
    // out.
    this.x_moveOut.visible = isTaken && !isOwn && team().isCaptain();
    this.x_name.text = isTaken ? nameWithServer(member) : T.TEAMARENA_FREE;
    this.x_power.text = isTaken ? shownPowerWords(member) : '';
    // The figure has to be cleared on a free place, or one drawn earlier in this cell would
    // remain.
    if (isTaken)
      showFigure(this.x_user, {
        sexId,
        fashion,
        mount,
        mountHxStage,
        mountSkinId: member.mountSkinId,
        title: member.title,
      });
    else this.x_user.clear();
    onTap(this.x_moveOut, () => this.#moveOut());
    onTap(this.x_area, () => {
      if (!isTaken) getInstance('ViewControl').addSmallPanel(makeView('TeamArenaHall'));
      else if (!isOwn) getInstance('FriendService').targetUser(userId);
    });
  }
  #moveOut(): void {
    // The id is taken before the question is asked, so a yes concerns the member named in it even
    // if the cell has been given other data meanwhile.
    const { userId, name } = this.data;
    ask({ text: fillIn(T.TEAMARENA_ASK_MOVE_OUT, [name]), yes: () => team().moveoutPlayer(userId) });
  }
}
