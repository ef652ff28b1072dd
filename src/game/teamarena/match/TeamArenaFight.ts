/*
 * Shows the fights of a drawn match as facing pairs and lets the player swap places or save the
 * order. The pairs belong to the match object in tempZhenRong; this view keeps no copy. Taps only
 * call that object, and incoming messages make the view read the pairs again or close.
 */
import { MsgCMD } from '../../../core/events.ts';
import { digitalConversion } from '../../../core/numberFormats.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import type { Touch } from '../../../engine/Node.ts';
import type { ThroneTargetInfo } from '../../../schema/types.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { type FacingTeam, showFacingTeams } from '../../common/facingTeams.ts';
import { SECRET } from '../../common/teamMember.ts';
import { shownTeam } from '../../lineup/shownTeams.ts';

const match = () => getInstance('TeamArenaService').match;

/** A player's line-up with his name and its power. */
export const namedSide = (name: string, model: ThroneTargetInfo | undefined): FacingTeam => ({
  ...shownTeam(model),
  words: `${name} ${digitalConversion(model?.fightNum ?? 0)}`,
});

/** Shows the line-ups of the three fights before the match. */
export class TeamArenaFight extends smallPanel('TeamArena/TeamArenaFight') {
  override initData(): void {
    this.#show();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.TEAMARENA_SWITCHPLACE, MsgCMD.TEAMARENA_MSG, MsgCMD.TEAMARENA_DISTEAM);
  }
  /**
   * Treats all three messages alike: what counts is whether any pairs are left, not which message
   * came.
   */
  override recvMsg(): void {
    // The match is gone if a team mate has fought it, or the player is in no team any more.
    if (match().tempZhenRong.length) this.#show();
    else this.cost();
  }

  #show(): void {
    for (const [i, nodes] of [this.fight1, this.fight2, this.fight3].entries()) {
      const pair = match().tempZhenRong[i];
      if (!pair) continue;
      const { leftName, leftModel, rightName, rightModel } = pair;
      // The rival is found by index, so teamMember has to be in the same order as tempZhenRong.
      // Without a drawn match or a member at that place, the id falls back to 0.
      const rival = match().tempFightMyTeam?.enemyTeam.teamMember[i]?.userId ?? 0;
      const right = namedSide(rightName, rightModel);
      // For a concealed rival, SECRET replaces the words, which hold both name and power. The rest
      // of what namedSide returned is passed on unchanged.
      showFacingTeams(nodes, {
        left: namedSide(leftName, leftModel),
        right: match().isConcealed(rival) ? { ...right, words: SECRET } : right,
      });
    }
  }

  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_swap1) match().switchPlace1(1);
    else if (target === this.x_swap2) match().switchPlace1(2);
    else if (target === this.x_save) match().saveZR();
  }
}
registerView('TeamArenaFight', TeamArenaFight);
