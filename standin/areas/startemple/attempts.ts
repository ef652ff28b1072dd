/** The attempts of the star temple: so many a day, more with the privilege, and tickets when both are used up. */
import { refilled } from '../../../src/game2/startemple/rules.ts';
import { DAY, HOUR, type Player, part, pay, refuse, setting, startOfDay } from '../../area.ts';
import { hasPrivilege, whenPrivileged } from '../shop/privileges.ts';

const PRIVILEGE = 6;

const state = part('starTempleAttempts', (player) => ({
  basics: player.isVeteran ? 2 : 0,
  privileged: player.isVeteran ? 1 : 0,
  since: startOfDay(player.now),
}));

const perDay = (name: 'zwsd_atk_num' | 'zwsd_privilege_num'): number => Number(setting(name));

/** The player's attempts, with what each midnight since the last call has brought. */
export function attempts(player: Player) {
  const it = state(player);
  while (it.since < startOfDay(player.now)) {
    it.since = startOfDay(it.since + DAY + HOUR);
    it.basics = refilled(it.basics, perDay('zwsd_atk_num'));
    if (hasPrivilege(player, PRIVILEGE, it.since)) addPrivileged(it);
  }
  return it;
}
function addPrivileged(it: ReturnType<typeof state>): void {
  it.privileged = refilled(it.privileged, perDay('zwsd_privilege_num'));
}
whenPrivileged(PRIVILEGE, (player) => addPrivileged(attempts(player)));

const kinds = { 1: 'basics', 2: 'privileged' } as const;
const isPool = (kind: number): kind is keyof typeof kinds => kind in kinds;

/** Refuses an attempt that the player doesn't have. */
export function checkAttempt(player: Player, kind: number): void {
  if (isPool(kind) && attempts(player)[kinds[kind]] < 1) refuse('挑战次数不足');
  if (!isPool(kind) && kind !== 3) refuse('挑战次数不足');
}
/** Takes an attempt. Returns what is left in its pool, and the ticket that it has cost. */
export function spendAttempt(player: Player, kind: number): { number: number; cost: string } {
  checkAttempt(player, kind);
  if (!isPool(kind)) return { number: 0, cost: pay(player, setting('zwsd_atk_award')) };
  attempts(player)[kinds[kind]]--;
  return { number: attempts(player)[kinds[kind]], cost: '' };
}
