/** The leads of a fight: how they look, and what the player's own fights with. */
import { getInstance } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import { attributeRecord } from './core/FightNpcInfo.ts';
import { groupsIn, type Rulebook } from './core/Rulebook.ts';
import type { LeadLook, LeadSetup } from './core/setup.ts';
import type { Skill } from './core/vocabulary.ts';

/** A player as a mode knows him. */
export interface PlayerCard {
  /** Below 0: played by the computer. */
  userId: number;
  name?: string;
  /** 0: female. */
  sexId?: number;
  fashion?: number;
  /** The mount's id and form, and its skin; 0: none. */
  mount?: number;
  mountHxStage?: number;
  mountSkinId?: number;
}

/** The player's own lead in one kind of fight. */
export interface OwnLead {
  card: PlayerCard;
  atk: number;
  sp: number;
  talismanDamage: number;
  talismanMitigation: number;
  talismanCrit: number;
  talismanIcrit: number;
  talismanCritiDamage: number;
  talismanEffectHit: number;
  /** What the ridden mount does. */
  mountSkill: Skill | null;
  /** Rows of `skillConfig`: the talisman skills of the line-up, in the order of their slots. */
  talismanSkills: readonly number[];
}

/** The skills of the line-up's machine, while it is launched. */
function machineSkills(fightType: number): number[] {
  const machineId = getInstance('FightDmblService').getDressAppliance(fightType);
  if (!getInstance('PublicGame2Fun').getAppBattleById(machineId)) return [];
  return [Table.get('applianceConfig', machineId)?.skillId ?? 0];
}

export function ownLead(book: Rulebook, fightType: number): LeadSetup {
  const lead = getInstance('LeadActorService').getFightLead(fightType);
  const { atk, sp, talismanDamage: damage, talismanCrit: crit } = lead;
  const { talismanMitigation: mitigation, talismanIcrit: icrit } = lead;
  const { talismanCritiDamage: critiDamage, talismanEffectHit: effectHit } = lead;
  // The rotation would never get past a skill that it lists twice.
  const autofight = [...new Set([...lead.talismanSkills, ...machineSkills(fightType)])];
  return withCard(lead.card, {
    data: attributeRecord(
      { atk, sp, damage, mitigation, crit, icrit, critiDamage, effectHit },
      { autofight, skills: lead.mountSkill ? [lead.mountSkill] : [] },
    ),
    publicSkill: book.rows('skillConfig', autofight),
  });
}

/** Gives a lead the name and the look of a player. */
export function withCard(card: PlayerCard, lead: LeadSetup): LeadSetup {
  const look = lookOf(card);
  const head = look.sexId === 0 ? look.fashionConfig?.girlCircleIcon : look.fashionConfig?.manCircleIcon;
  const shown = { name: card.name ?? '', action: look.actionRes, circleIcon: head ?? '', icon: head ?? '' };
  return { ...lead, userId: card.userId, look, data: { ...(lead.data ?? attributeRecord({})), ...shown } };
}

function lookOf({
  fashion = 0,
  sexId = 1,
  mount: mountId = 0,
  mountHxStage = 0,
  mountSkinId = 0,
}: PlayerCard): LeadLook {
  const fashionConfig = Table.get('leadingActorFashionConfig', fashion);
  const skin = mountSkinId > 0 ? Table.get('mountSkinConfig', mountSkinId) : null;
  const form = !skin && mountId ? Table.findByObj('mountHxConfig', { mountId, hxId: mountHxStage }) : null;
  return {
    fashionConfig,
    sexId,
    actionRes: (sexId === 0 ? fashionConfig?.girlAction : fashionConfig?.manAction) ?? '',
    mountRes: (skin ?? form)?.action ?? '',
    mount: mountId ? { mountId, mountHxStage } : null,
    mountSkin: mountSkinId,
  };
}

/** The skill of a support slot, 1 to 3, at a support level: the highest reached, or else the first, still locked. */
export function getSupportSkill(slot: number, supportLv: number): { skill: Skill | null; isUnlock: boolean } {
  const pairs = groupsIn(getInstance('GameConfigControl').getVal(`hero_support_skill${slot}`));
  const [lv = 0, id] = pairs.findLast((pair) => pair.length >= 2 && pair[0]! <= supportLv) ?? pairs[0] ?? [];
  if (id === undefined) return { skill: null, isUnlock: false };
  return { skill: Table.get('skillConfig', id), isUnlock: lv <= supportLv };
}

export const getSupportSkills = (supportLv: number): Skill[] =>
  [1, 2, 3]
    .map((slot) => getSupportSkill(slot, supportLv))
    .flatMap(({ skill, isUnlock }) => (skill && isUnlock ? [skill] : []));
