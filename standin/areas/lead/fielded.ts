/** The player's own side in a fight, with his lead. */
import { type Camp, LEAD_IDS } from '../../../src/game/battle/core/vocabulary.ts';
import { skillsIn } from '../../../src/game/lead/actor/talismanSet.ts';
import { type LineupRecord, ownMachine, ownTalismans, SUPPORT_SLOT } from '../../../src/game/lineup/record.ts';
import { type Player, rowOf } from '../../area.ts';
import { clientOf } from '../../twin/index.ts';
import type { Fighter } from '../battle/fights.ts';
import { mainLineup } from '../lineup/lineups.ts';
import { canFight } from '../machine/machines.ts';
import { mainTalismans } from './actor.ts';

/**
 * Adds the lead to the player's heroes, with his mount, and with the talismans and the machine of the line-up. Only the
 * record of a fight needs him: otherwise the client adds him by itself.
 */
export function withLead(
  player: Player,
  heroes: readonly Fighter[],
  camp: Camp,
  lineup: LineupRecord = mainLineup(player),
): Fighter[] {
  const machineId = ownMachine(lineup) ?? mainLineup(player).dressAppliance;
  const machine = canFight(player, machineId) ? [rowOf('applianceConfig', machineId)!.skillId] : [];
  const cast = new Set([...skillsIn(ownTalismans(lineup) ?? mainTalismans(player).set), ...machine]);
  const autofight = [...cast].join('#');
  const { lead, mountSkills, supportSkills } = clientOf(player).companyOf();
  const allSkill = [...mountSkills, ...cast].join('#');
  const supported = heroes.map((hero) =>
    hero.positionAtt === SUPPORT_SLOT ? { ...hero, allSkill: [hero.allSkill, ...supportSkills].join('#') } : hero,
  );
  return [...supported, { ...lead, id: LEAD_IDS[camp], allSkill, autofight }];
}
