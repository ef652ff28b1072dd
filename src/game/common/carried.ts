/** What a team takes from one fight into the next: plain functions for modes that fight several in a row. */

import { ParseData } from '../../core/parse.ts';
import type { CarriedMana, Fighter } from '../battle/core/setup.ts';

/**
 * The team with the hit points and places that the last fight has left it. The fallen stay away. `hpInfo` is that of
 * the finished fight's `heroManager`: "heroId:position:hp" joined by "#".
 */
export function carriedTeam<F extends Partial<Fighter>>(team: readonly F[], hpInfo: string): F[] {
  const units = new Map(
    ParseData(hpInfo).map(([heroId = 0, positionAtt = 0, nowHp = 0]) => [heroId, { positionAtt, nowHp }]),
  );
  return team.flatMap((fighter) => {
    const unit = units.get(fighter.heroId ?? 0);
    // The lead is one of the fighters, but isn't a unit with hit points.
    if (!unit) return [fighter];
    return unit.nowHp > 0 ? [{ ...fighter, ...unit }] : [];
  });
}

/** The mana of a lead at the end of a fight, for `mana` of the next one. */
export const carriedMana = (lead: { power: number; actionNum: number; addPowerNum: number }): CarriedMana => ({
  power: lead.power,
  progressBar: lead.actionNum,
  addPowerNum: lead.addPowerNum,
});
