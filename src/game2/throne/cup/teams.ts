/** Teams of the team cup on its screens. */
import { getInstance } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Button } from '../../../engine/Button.ts';
import type { Image } from '../../../engine/Image.ts';
import type { Label } from '../../../engine/Label.ts';
import { MARK } from '../../../game/common/facingTeams.ts';
import { lookAtPlayer } from '../../../game/common/lookAtPlayer.ts';
import type { Side } from '../../../game/common/TeamGrid.ts';
import { type MemberNodes, NOBODY, PLACE, showMember } from '../../../game/common/teamMember.ts';
import type { TeamArenaRankInfo } from '../../../schema/types.ts';

/** A view whose scene has `cupTeams`. */
interface CupTeamsView extends Record<`${Side}${1 | 2 | 3}`, MemberNodes> {
  teams: Record<`${Side}${'Dan' | 'Mark'}`, Image> &
    Record<`${Side}${'Name' | 'Grade'}`, Label> & {
      /** Only on the page with the bets. */
      [Bet in `${Side}Bet`]?: Button;
    };
}

interface Match {
  left: TeamArenaRankInfo | undefined;
  right: TeamArenaRankInfo | undefined;
  /** The winning team; "": not decided. */
  win: string;
}

/** The members in the order in which they fight. `NOBODY` stands for a free place. */
const teamWZChange = (team: TeamArenaRankInfo | undefined) =>
  [1, 2, 3].map((place) => team?.list1.find(({ number }) => number === place) ?? NOBODY);

export function showCupTeams(view: CupTeamsView, { win, ...match }: Match): void {
  for (const side of ['left', 'right'] as const) {
    const team = match[side];
    const dan = team && getInstance('TeamArenaService').getDuanWeiByJiFen(team.integral);
    view.teams[`${side}Name`].text = team?.teamName ?? T.XUWEIYIDAI;
    view.teams[`${side}Grade`].text = team ? `${dan?.name ?? ''} ${T.JIFEN}${team.integral}` : '';
    view.teams[`${side}Dan`].skin = dan?.icon ?? '';
    view.teams[`${side}Mark`].visible = team !== undefined && win !== '';
    view.teams[`${side}Mark`].skin = MARK[win === team?.teamId ? 'won' : 'lost'];
    for (const [i, member] of teamWZChange(team).entries()) {
      const nodes = [view[`${side}1`], view[`${side}2`], view[`${side}3`]][i]!;
      showMember(nodes, member, lookAtPlayer);
      // The usual picture of a free place invites players to join the team, which they can't do here.
      nodes.nobody.skin = PLACE.secret;
    }
  }
}

const EMBLEMS = 24;
/** The picture of a team's emblem. It follows from the team's id, so it is always the same. */
export function emblemOf(teamId: string): string {
  const sum = [...teamId].reduce((hash, letter) => (31 * hash + letter.charCodeAt(0)) % 9973, 7);
  return `TeamZhengBaiSai/emblem${(sum % EMBLEMS) + 1}.png`;
}
