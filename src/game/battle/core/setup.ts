/** All that a fight is given at its start. It reads nothing else later, and changes none of this. */
import type { BackFightHeroInfo, Row } from '../../../schema/types.ts';
import { initEnemy, initNpc } from './builders.ts';
import { attributeRecord, type FightNpcInfo } from './FightNpcInfo.ts';
import { numbersIn, type Rulebook } from './Rulebook.ts';
import { type Camp, LEAD_IDS, type Skill } from './vocabulary.ts';

export interface UnitSetup {
  camp: Camp;
  position: number;
  data: Readonly<FightNpcInfo>;
  /** Replaces the hit points once the unit is made. With 0 it lies dead on the field; a `nowHp` of 0 keeps it out. */
  hp?: number;
}

/** Mana that a camp takes from one fight into the next. */
export interface CarriedMana {
  power: number;
  progressBar: number;
  addPowerNum: number;
}

export interface LeadLook {
  /** Without one the lead has no figure. */
  fashionConfig: Readonly<Row<'leadingActorFashionConfig'>> | null;
  /** 0: female. */
  sexId: number;
  /** Skeletons; "": none. */
  actionRes: string;
  mountRes: string;
  mount: { mountId: number; mountHxStage: number } | null;
  mountSkin: number;
}

export const NO_LOOK: LeadLook = {
  fashionConfig: null,
  sexId: 0,
  actionRes: '',
  mountRes: '',
  mount: null,
  mountSkin: 0,
};

/** A camp without a lead has an empty one, which still holds its mana. */
export interface LeadSetup {
  userId?: number;
  look?: LeadLook;
  data?: Readonly<FightNpcInfo>;
  /** The talisman skills; they come after the skills of `data`. */
  publicSkill?: readonly Skill[];
  mana?: CarriedMana | undefined;
}

/** Skill row ids by round, then by cast key. */
export type Choices = Map<number, Map<number, number>>;

export interface FightSetup {
  book: Rulebook;
  seed: number;
  /** Camp 0 first. Of two equally fast units the earlier acts first. */
  units: readonly UnitSetup[];
  leads: readonly [LeadSetup, LeadSetup];
  maxRound: number;
  /** Who stands on the left of the screen; camp 0 unless said. The fight runs the same. */
  leftCamp?: Camp;
  /** What camp 0's support hero gets on top of its own skills. */
  supportSkills?: readonly Skill[];
  /** The picks of a recorded fight. */
  choices?: Choices;
  /** The tutorial's helper, who joins camp 0 at the start of a round. */
  guideSummon?: { round: number; npcId: number } | undefined;
}

export type Fighter = Readonly<BackFightHeroInfo>;

/** Whether a fighter is the lead of either camp: a line-up may have been recorded on the other side. */
const isLead = ({ id }: Fighter): boolean => LEAD_IDS.some((leadId) => leadId === id);

/** The units of a line-up as the server sends it. Its lead is among the fighters, and makes no unit. */
export function unitsOfFighters(
  book: Rulebook,
  camp: Camp,
  fighters: readonly Fighter[],
  areNpcs = false,
): UnitSetup[] {
  return fighters
    .filter((fighter) => !isLead(fighter))
    .map((fighter) => ({
      camp,
      position: fighter.positionAtt,
      data: areNpcs || isNpc(fighter) ? initNpc(book, fighter) : initEnemy(book, fighter),
    }));
}

/** Records of fights against the computer hold its units in the shape of NPC rows. */
const isNpc = ({ allSkill, skillId }: Fighter): boolean => !numbersIn(allSkill).length && numbersIn(skillId).length > 0;

/** What the lead of a server's line-up fights with. */
export function leadOfFighters(book: Rulebook, fighters: readonly Fighter[]): LeadSetup {
  const lead = fighters.find(isLead);
  if (!lead) return {};
  return {
    data: attributeRecord(lead, { lv: lead.heroLv, autofight: numbersIn(lead.autofight) }),
    publicSkill: book.skillsIn(lead.allSkill),
  };
}
