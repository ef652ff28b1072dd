/*
 * Puts the player beside the opponent who was found, and draws their three teams facing each
 * other. The values come from shared services: the opponent, his teams and the jump flag from the
 * war's `fights`, the player's teams from the team set. The panel keeps no copy of them, so the
 * message about a changed season simply runs `initData` again. Taps start the fight, open the
 * line-ups or flip the flag.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, getInstance2, registerView } from '../../../core/registry.ts';
import type { Touch } from '../../../engine/Node.ts';
import { showFacingTeams } from '../../../game/common/facingTeams.ts';
import { nameWithServer } from '../../../game/common/rankRow.ts';
import { shownOwnTeam, shownTeam } from '../../../game/lineup/shownTeams.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { gradeOf } from '../grades.ts';
import { matchTeams } from './WZDmblService.ts';

const war = () => getInstance2('WangZuoWarService');
const fights = () => war().fights;

/** The opponent who was found, with his teams against the player's. */
export class WZWChallenge extends smallPanel('Game2/WangZuoWar/WZWChallenge') {
  override initData(): void {
    const player = getInstance('UserDataModel');
    this.x_head1.initHead(player.getMyHead(), player.dressHeadFrame);
    this.x_name1.text = nameWithServer({ serverId: player.serverId, name: player.petName });
    this.x_grade1.text = gradeOf(war().throneIntegral)?.name ?? '';
    const opponent = fights().throneModel;
    if (opponent) {
      const head = getInstance('LeadActorService').getHeadImage(opponent.fashion, opponent.sexId);
      const look = () => getInstance('FriendService').targetUser(opponent.userId);
      this.x_head2.initHead(head, opponent.frameId, true, this, look);
      this.x_name2.text = nameWithServer(opponent);
      this.x_grade2.text = gradeOf(opponent.integral)?.name ?? '';
    }
    this.x_jump.visible = fights().isJump;
    // Teams count from 1 in the fields and in the team set, but `targetTeamArr` counts from 0:
    // team 3 faces the entry at index 2.
    for (const team of [1, 2, 3] as const) {
      showFacingTeams(this[`team${team}`], {
        left: shownOwnTeam(getInstance2('WZDmblService').set.recordOf(team)),
        right: shownTeam(fights().targetTeamArr[team - 1]),
      });
    }
  }

  override addViewHandler(): void {
    this.addMessage(MsgCMD.WANGZUO_MSG);
  }
  override recvMsg(): void {
    this.initData();
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_fightBtn) {
      // `cost` runs only after `startFigtht` has reported success; otherwise the tap does nothing
      // more here.
      if (fights().startFigtht()) this.cost();
    } else if (target === this.x_dmblBtn) getInstance('ViewControl').addPanel('AdChallengeControl', matchTeams);
    else if (target === this.x_jumpBox) {
      // The flag lives in `fights`, so `initData` finds the choice again when it redraws the
      // panel.
      fights().isJump = !fights().isJump;
      this.x_jump.visible = fights().isJump;
    }
  }
}
registerView('WZWChallenge', WZWChallenge);
