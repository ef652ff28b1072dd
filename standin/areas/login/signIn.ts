/** The login service: sign-in, the list of game servers, notices, and the way into a server. */

import { refuse, service } from '../../area.ts';
import type { World } from '../../server/world.ts';
import { groups, noticesAt, serverOf, serverRecord, servers, UPKEEP } from '../../servers.ts';
import { role } from '../player/role.ts';

/**
 * Tickets are given and checked for a purpose. The sign-in ticket is exchanged for a session
 * ticket, which the server list and the entry then ask for.
 */
const SIGN_IN = 'sign-in';
const SESSION = 'session';

/** The servers on which the player has been, the latest first. */
function visited({ players }: World) {
  // A server counts only if the player has a role there with a login after 0. The presence of the
  // role is tested first, so role() is not called for the other servers.
  return servers
    .filter(({ id }) => players.on(id).has('role'))
    .map((server) => ({ server, ...role(players.on(server.id)) }))
    .filter(({ lastLogin }) => lastLogin > 0)
    .sort((one, other) => other.lastLogin - one.lastLogin);
}

function checkSession({ tickets }: World, session: string | undefined): void {
  if (!tickets.isGood(session, SESSION)) refuse('登录已失效，请重新登录');
}

/** What a phone's shell gets from its channel: open id, platform id and service token. */
service('/channel/sign-in', (_fields, { tickets }) => ({ token: `player#1#${tickets.give(SIGN_IN)}` }));

service('/login/user/login', ({ openid, token }, world) => {
  if (!world.tickets.isGood(token, SIGN_IN)) refuse('登录已失效，请重新登录');
  // For a player who has been nowhere, last is undefined: the proposed server takes its place,
  // newUser is 1 and the privacy agreement counts as not given.
  const [last] = visited(world);
  return {
    jsessionId: world.tickets.give(SESSION),
    openId: openid,
    serverModel: serverRecord(last?.server ?? serverOf(world.proposedServer)!, world),
    newUser: last ? 0 : 1,
    isPrivacyAgreement: last !== undefined,
  };
});

service('/login/server/list', ({ jsessionId }, world) => {
  checkSession(world, jsessionId);
  const roles = visited(world);
  // This group goes in front and is left out for a new player. Its servers appear again in their
  // usual groups.
  const recent = { name: '最近登录', servers: roles.map(({ server }) => server) };
  return {
    groups: (roles.length > 0 ? [recent, ...groups] : groups).map((group) => ({
      name: group.name,
      servers: group.servers.map((server) => serverRecord(server, world)),
    })),
    roles: roles.map(({ server, petName, userLv }) => ({ id: server.id, petName, level: userLv })),
  };
});

service('/login/notice/list', (_fields, { clock }) => ({ notices: noticesAt(clock.now) }));

service('/login/server/enter', ({ serverId, jsessionId }, world, host) => {
  checkSession(world, jsessionId);
  const server = serverOf(Number(serverId)) ?? refuse('该服务器不存在');
  if (server.state === UPKEEP) refuse('服务器维护中，请稍后再来');
  // The purpose of this ticket names the server, so each server has a ticket of its own. It is
  // given only after the session, the id and the upkeep state have been checked.
  return { loginToken: world.tickets.give(`server ${server.id}`), server_adress: `${host}/game/${server.id}` };
});
