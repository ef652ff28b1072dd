/** Members of teams in lists. */
import type { TeamArenaMemberInfo } from '../../../schema/types.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';
import { type Face, type Member, showFighter, showMember, showMemberHead } from '../../common/teamMember.ts';

/** A member's head alone. */
export class TeamArenaHead extends sceneItem('TeamArena/TeamArenaHead')<Face> {
  override dataChange(member: Face): void {
    showMemberHead(this.member, member);
  }
}

/** A member with name and power. */
export class TeamArenaHead2 extends sceneItem('TeamArena/TeamArenaHead2')<Member> {
  override dataChange(member: Member): void {
    showMember(this.member, member);
  }
}

/** A member of the player's team in a match. */
export class TeamArenaMatchItemL extends sceneItem('TeamArena/TeamArenaMatchItemL')<TeamArenaMemberInfo> {
  override dataChange(member: TeamArenaMemberInfo): void {
    showFighter(this.member, member);
  }
}

/** A member of the opposing team, whose name and power may be secret. */
export class TeamArenaMatchItemR extends sceneItem('TeamArena/TeamArenaMatchItemR')<{
  member: TeamArenaMemberInfo;
  isSecret: boolean;
}> {
  override dataChange({ member, isSecret }: { member: TeamArenaMemberInfo; isSecret: boolean }): void {
    showFighter(this.member, member, isSecret);
  }
}
