/** The player's own side in a fight, with his lead. */
import { groupsIn } from '../../../src/game/battle/core/Rulebook.ts';
import { type Camp, LEAD_IDS } from '../../../src/game/battle/core/vocabulary.ts';
import { skillsIn } from '../../../src/game/lead/actor/talismanSet.ts';
import { type LineupRecord, ownMachine, ownTalismans, SUPPORT_SLOT } from '../../../src/game/lineup/record.ts';
import { type Player, rowOf, setting } from '../../area.ts';
import type { Fighter } from '../battle/fights.ts';
import { mountSkills } from '../collection/stable.ts';
import { support } from '../collection/support.ts';
import { mainLineup } from '../lineup/lineups.ts';
import { canFight } from '../machine/machines.ts';
import { mainTalismans } from './actor.ts';
import { leadAttributes } from './gains.ts';

/** What a support hero has on top of his own. */
const supportSkills = (player: Player): number[] =>
  [1, 2, 3].flatMap((slot) => {
    const tiers = groupsIn(setting(`hero_support_skill${slot}`));
    return tiers.findLast(([lv = 0]) => lv <= support(player).lv)?.[1] ?? [];
  });

/** The lead has his mount, and the talismans and the machine of the line-up. The client adds him by itself where no record is played. */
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
  const allSkill = [...mountSkills(player), ...cast].join('#');
  const supported = heroes.map((hero) =>
    hero.positionAtt === SUPPORT_SLOT
      ? { ...hero, allSkill: [hero.allSkill, ...supportSkills(player)].join('#') }
      : hero,
  );
  return [...supported, { ...leadAttributes(player), id: LEAD_IDS[camp], allSkill, autofight }];
}
