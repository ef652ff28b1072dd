/** Where the player stands on the road, and the income that gathers there. */
import { elementsOf, HOUR, itemType, joined, MINUTE, type Player, part, rowOf, rowsOf, setting } from '../../area.ts';
import { role } from '../player/role.ts';
import { LAST } from './curve.ts';

export const ALL_CLEARED = -1;

/** Kinds of a VIP's privileges. */
const [MORE_MINUTES, MORE_PERCENT] = [3, 4];
/** Ms by which a minute may count too early, because the client asks in its last second. */
const EARLY = 2000;

export const adventure = part('adventure', (player) => ({
  /** The checkpoint to take next. */
  checkpoint: player.isVeteran ? 43 : 1,
  /** When the income was last claimed. The beginner finds a little, for the tutorial. */
  since: player.now - (player.isVeteran ? 3 * HOUR + 20 * MINUTE : 5 * MINUTE),
  banked: '',
  bankedMinutes: 0,
}));

export function clearedCheckpoints(player: Player): number {
  const { checkpoint } = adventure(player);
  return checkpoint === ALL_CLEARED ? LAST : checkpoint - 1;
}

const privilege = (player: Player, kind: number): number =>
  rowsOf('vipAuthorityConfig').find(({ lv, type }) => lv === role(player).vipLv && type === kind)?.num ?? 0;

/** The idle income of so many minutes at the player's checkpoint. A VIP gets more experience and copper. */
export function incomeFor(player: Player, minutes: number): string {
  const row = rowOf('checkpointConfig', Math.min(clearedCheckpoints(player) + 1, LAST));
  const raised = 1 + privilege(player, MORE_PERCENT) / 100;
  return joined(
    elementsOf(row?.idleAward ?? '').map(({ id, type, num }) => {
      const isRaised = type === itemType.exp || (type === itemType.currency && id === 2);
      return `${id}:${type}:${Math.floor(num * minutes * (isRaised ? raised : 1))}`;
    }),
  );
}

/** Adds the income of the whole minutes that have passed. Returns all that waits to be claimed. */
export function bank(player: Player): string {
  const state = adventure(player);
  const most = Number(setting('rapid_combat_time')) + privilege(player, MORE_MINUTES);
  const minutes = Math.min(Math.floor((player.now - state.since + EARLY) / MINUTE), most);
  if (minutes > state.bankedMinutes) {
    state.banked = joined([state.banked, incomeFor(player, minutes - state.bankedMinutes)]);
    state.bankedMinutes = minutes;
  }
  return state.banked;
}
