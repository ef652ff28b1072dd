/** The hall of the team arena, where players find each other. */
import { answer, type Other, type Player, refuse } from '../../area.ts';
import { type Trio, trioOf } from '../common/faces.ts';
import { friends } from '../social/friends.ts';
import { personOf, serverOfOther } from '../social/people.ts';
import {
  captainsTeam,
  cardsOfTrio,
  loners,
  membersOf,
  ownTeam,
  pointsOf,
  refuseLately,
  seasonOf,
  teams,
} from './team.ts';

const [TEAMHALL, TEAMHALL1, TEAMHALL2, TEAMHALL3] = [33614, 33617, 33618, 33619] as const;

/**
 * The size of a full team. It limits both whom a captain may accept and how many of a trio stay
 * when the player joins it.
 */
const MOST = 3;

const playerCard = (player: Player, other: Other) => ({
  name: other.name,
  userId: other.userId,
  fashion: other.fashion,
  sex: other.sexId,
  fightNum: other.power,
  lv: other.level,
  frameId: other.headFrame,
  serverId: serverOfOther(player, other),
  logInTime: other.awayFor && player.now - other.awayFor,
});
const teamCard = (player: Player, trio: Trio) => ({
  teamId: trio.id,
  name: trio.name,
  fightNum: membersOf(trio).reduce((sum, { power }) => sum + power, 0),
  userList: cardsOfTrio(player, trio),
  integral: pointsOf(trio),
});

/**
 * Worked out anew at each request, because a loner whom the captain has accepted must vanish from
 * the list. Without a team nobody is held back.
 */
const free = (player: Player) => loners.filter(({ userId }) => !seasonOf(player).team?.members.includes(userId));
/**
 * Can be fixed once, since the size of these teams depends only on their place in `teams`: the odd
 * places from 9 to 23 have two members.
 */
const incomplete = teams.filter((it) => membersOf(it).length < MOST);
const isFriend = (player: Player, { userId }: Other): boolean => friends(player).friend.includes(userId);

/**
 * One of the two lists is empty: with a team the player sees who applies to it, without one he
 * sees who invites him. Invitations from ids that `trioOf` doesn't find are dropped.
 */
function applications(player: Player) {
  const { team, invitations, applications: ids } = seasonOf(player);
  const asking = team ? [] : invitations.flatMap((id) => trioOf(id) ?? []);
  return {
    playerTeamList: asking.map((it) => teamCard(player, it)),
    teamArenaHallList: team ? ids.map((id) => playerCard(player, personOf(id))) : [],
  };
}

answer(TEAMHALL, ({ type }, player) => {
  if (type === 1)
    return {
      teamArenaHallList: free(player)
        .slice(0, 20)
        .map((it) => playerCard(player, it)),
    };
  return type === 2 ? { playerTeamList: incomplete.map((it) => teamCard(player, it)) } : applications(player);
});
answer(TEAMHALL3, ({ type }, player) => {
  if (type === 1) {
    const idle = free(player).filter((it) => isFriend(player, it));
    return { teamArenaHallList: idle.map((it) => playerCard(player, it)) };
  }
  // One friend among the members is enough, and full teams are listed too.
  const theirs = teams.filter((it) => membersOf(it).some((member) => isFriend(player, member)));
  return { playerTeamList: theirs.map((it) => teamCard(player, it)) };
});

// A player who is invited applies at once, and a team to which the player has applied invites him.
answer(TEAMHALL1, ({ type, soleId }, player) => {
  const state = seasonOf(player);
  // Type 1 needs a team and type 2 needs the lack of one. Any other type empties the list that
  // `applications` would show at the moment. The sets keep a repeated request from adding an id
  // twice.
  if (type === 1) {
    ownTeam(player);
    const { userId } = personOf(Number(soleId));
    state.applications = [...new Set([...state.applications, userId])];
  } else if (type === 2) {
    if (state.team) refuse('你已在队伍中');
    const { id } = trioOf(soleId) ?? refuse('没有这支队伍');
    state.invitations = [...new Set([...state.invitations, id])];
  } else Object.assign(state, state.team ? { applications: [] } : { invitations: [] });
  return {};
});

answer(TEAMHALL2, ({ type, format, soleId }, player) => {
  const state = seasonOf(player);
  refuseLately(player);
  // Format 1 answers a team's invitation, any other format a player's application. Type 1 accepts;
  // other types merely remove the entry.
  if (format === 1) {
    if (state.team) refuse('你已在队伍中');
    const trio = trioOf(soleId) ?? refuse('没有这支队伍');
    state.invitations = state.invitations.filter((id) => id !== trio.id);
    if (type === 1) join(player, trio);
  } else {
    const team = captainsTeam(player);
    const userId = Number(soleId);
    // Checked before the application is removed, so that it is still there once a place in the
    // team is free.
    if (type === 1 && team.members.length >= MOST) refuse('队伍成员已满');
    state.applications = state.applications.filter((id) => id !== userId);
    if (type === 1) team.members.push(userId);
  }
  return applications(player);
});

/**
 * The player takes the last place, so a full trio gives up its third member. The first member is
 * captain, which is why `isOpen` must be true for the player to start matches. The points are
 * copied and from then on change apart from the trio's.
 */
function join(player: Player, trio: Trio): void {
  const members = membersOf(trio)
    .slice(0, MOST - 1)
    .map(({ userId }) => userId);
  seasonOf(player).team = {
    name: trio.name,
    captain: members[0]!,
    members: [...members, player.userId],
    points: pointsOf(trio),
    isOpen: true,
  };
}
