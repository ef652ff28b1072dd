import { digitalConversion } from '../../core/numberFormats.ts';
import { getInstance } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import type { Image } from '../../engine/Image.ts';
import type { Label } from '../../engine/Label.ts';
import type { Node } from '../../engine/Node.ts';
import type { TeamArenaMemberInfo } from '../../schema/types.ts';
import type { HeadUi } from '../player/HeadUi.ts';
import { CAPTAIN, TEAM_SIZE } from './playerTeam.ts';
import { nameWithServer } from './rankRow.ts';
import { shownPower } from './shownPower.ts';

export interface MemberHeadNodes {
  captain: Image;
  head: HeadUi;
  /** In place of the head where the team has nobody. */
  nobody: Image;
}
export interface MemberNodes extends MemberHeadNodes {
  name: Label;
  powerRow: Node;
  powerWord: Label;
  power: Label;
}

export type Face = Pick<TeamArenaMemberInfo, 'userId' | 'duty' | 'fashion' | 'sex' | 'frameId'>;
export type Member = Face & Pick<TeamArenaMemberInfo, 'name' | 'serverId' | 'fightNum'>;

/** A free place. */
export const NOBODY: Member = {
  userId: 0,
  duty: 0,
  fashion: 0,
  sex: 0,
  frameId: 0,
  name: '',
  serverId: 0,
  fightNum: 0,
};

/** A team has three places, also while some of them are free. */
export const inPlaces = <Given extends Face>(members: readonly Given[]): (Given | Member)[] => [
  ...members,
  ...Array<Member>(Math.max(0, TEAM_SIZE - members.length)).fill(NOBODY),
];
/** Pictures in place of a head: nobody is there yet, or the player is kept secret. */
export const PLACE = { free: 'TeamArena/member_add.png', secret: 'Ldlt/ldlt_21.png' } as const;
/** In place of a name and a power that are kept secret. */
export const SECRET = '???';

type Look = (userId: number) => void;
const lookAtCard: Look = (userId) => getInstance('FriendService').targetUser(userId);

/** Draws a `memberHead`. A tap on the head shows the player, unless `look` does something else. */
export function showMemberHead({ captain, head, nobody }: MemberHeadNodes, member: Face, look = lookAtCard): void {
  const { userId, duty, fashion, sex, frameId } = member;
  const isTaken = userId !== 0;
  captain.visible = isTaken && duty === CAPTAIN;
  head.visible = isTaken;
  nobody.visible = !isTaken;
  nobody.skin = PLACE.free;
  if (!isTaken) return;
  const picture = getInstance('LeadActorService').getHeadImage(fashion, sex);
  head.initHead(picture, frameId, true, head, () => look(userId));
}

/** Draws the heads of a past match's team, whose places may have been free. */
export function showTeamHeads(
  heads: readonly MemberHeadNodes[],
  players: readonly Omit<Face, 'duty'>[],
  captain: number,
  look?: Look,
): void {
  for (const [i, nodes] of heads.entries()) {
    const player = players[i];
    showMemberHead(nodes, player ? { ...player, duty: player.userId === captain ? CAPTAIN : 0 } : NOBODY, look);
  }
}

/**
 * Draws a `memberCard` or a `memberLine`.
 *
 *     showMember(this.member, member);
 */
export function showMember(nodes: MemberNodes, member: Member, look?: Look): void {
  showMemberHead(nodes, member, look);
  const isTaken = member.userId !== 0;
  nodes.name.visible = isTaken;
  nodes.powerRow.visible = isTaken;
  nodes.name.text = nameWithServer(member);
  nodes.powerWord.text = `${T.ZHANLI}:`;
  nodes.power.text = digitalConversion(shownPower(member.userId, member.fightNum));
}

/** A `memberLine` of a match, with the name but not its server. With `isSecret`, nothing of the player shows. */
export function showFighter(nodes: MemberNodes, member: Member, isSecret = false): void {
  showMember(nodes, member);
  nodes.name.text = isSecret ? SECRET : member.name;
  if (!isSecret) return;
  nodes.captain.visible = false;
  nodes.head.visible = false;
  nodes.nobody.visible = true;
  nodes.nobody.skin = PLACE.secret;
  nodes.power.text = SECRET;
}
