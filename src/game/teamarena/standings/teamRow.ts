/** Draws a `teamRow`: a team in the ranking. */
import { getInstance } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Image } from '../../../engine/Image.ts';
import type { Label } from '../../../engine/Label.ts';
import { showPlace } from '../../common/rankRow.ts';
import { inPlaces, type Member, type MemberNodes, showMember } from '../../common/teamMember.ts';

/** The nodes of a view or cell whose scene has a `teamRow`. */
interface TeamRowView {
  team: { medal: Image; place: Label; dan: Image; danName: Label; name: Label; points: Label };
  member1: MemberNodes;
  member2: MemberNodes;
  member3: MemberNodes;
}
interface RankedTeam {
  /** The team's rank; 0 or less for none. */
  rank: number;
  teamName: string;
  integral: number;
  members: readonly Member[];
}

/** A tap on a head shows the player, unless `look` does something else. */
export function showTeamRow(
  view: TeamRowView,
  { rank, teamName, integral, members }: RankedTeam,
  look?: (userId: number) => void,
): void {
  const { team } = view;
  const dan = getInstance('TeamArenaService').getDuanWeiByJiFen(integral);
  showPlace(team, rank, rank > 0 ? String(rank) : T.NO_RANK);
  team.name.text = teamName;
  team.points.text = `${T.JIFEN}:${integral}`;
  team.dan.skin = dan?.icon ?? '';
  team.danName.text = dan?.name ?? '';
  for (const [i, member] of inPlaces(members).entries()) {
    const nodes = [view.member1, view.member2, view.member3][i];
    if (nodes) showMember(nodes, member, look);
  }
}
