import type { Row } from '../../../schema/types.ts';
import type { Skill } from './vocabulary.ts';

/** The attributes that buffs may change. `crit` to `dodge` are percent points. */
export const allA = [
  'atk',
  'def',
  'sp',
  'crit',
  'critiDamage',
  'icrit',
  'effectHit',
  'effectDodge',
  'hit',
  'dodge',
  'trueDamage',
  'damage',
  'mitigation',
] as const;
export type Attribute = (typeof allA)[number];
/** `hp` is the maximum. */
export type Attributes = Record<Attribute | 'hp', number>;
/** In percent. They count only where players fight each other. */
export type PvpAttributes = Record<'pvpDamage' | 'pvpMitigation', number>;

export interface UnitLook {
  name: string;
  quality: number;
  /** 1 tank, 2 damage, 3 support, 4 healer, 5 assassin; 0: none. */
  classes: number;
  icon: string;
  circleIcon: string;
  halfImage: string;
  /** The skeleton. */
  action: string;
}

export interface UnitSkills {
  /** What it can cast. */
  skills: readonly Skill[];
  /** What the player is shown. */
  showSkill: readonly Skill[];
  /** The order in which automatic play tries its skills. */
  autofight: readonly number[];
  /** The column of a skill that `autofight` names. */
  skillVal: 'id' | 'skillId';
}

/** The attribute record: what a unit fights with and how it looks. A unit works on a copy of its own. */
export interface FightNpcInfo extends Attributes, PvpAttributes, UnitLook, UnitSkills {
  /** Hit points carried over from an earlier fight; undefined: full. With 0 the unit stays out. */
  nowHp: number | undefined;
  /** Of a summon, the id of its summon row. */
  heroId: number;
  /** The hero whose look it has. */
  heroConfigId: number;
  /** The id of the NPC row that it was made from; 0: none. */
  npcId: number;
  lv: number;
  skin: Readonly<Row<'heroSkinConfig'>> | null;
  /** Scale of the figure. */
  ratio: number;
  /** The relic that the turn-order bar shows; "": none. */
  shengWuIcon: string;
  isBoss: boolean;
  isSummon: boolean;
  /** Rounds before a summon may act. */
  summonActionCd: number;
  /** Rounds that a summon stays; -1: for good. */
  summonNum: number;
}

/** A record with these attributes, and otherwise what is given or the defaults. */
export function attributeRecord(
  from: Readonly<Partial<Attributes & PvpAttributes>>,
  given: Partial<FightNpcInfo> = {},
): FightNpcInfo {
  return {
    hp: Math.floor(from.hp || 0),
    atk: Math.floor(from.atk || 0),
    def: Math.floor(from.def || 0),
    sp: from.sp || 0,
    crit: from.crit || 0,
    critiDamage: from.critiDamage || 0,
    icrit: from.icrit || 0,
    effectHit: from.effectHit || 0,
    effectDodge: from.effectDodge || 0,
    hit: from.hit || 0,
    dodge: from.dodge || 0,
    trueDamage: from.trueDamage || 0,
    damage: from.damage || 0,
    mitigation: from.mitigation || 0,
    pvpDamage: from.pvpDamage || 0,
    pvpMitigation: from.pvpMitigation || 0,
    name: '',
    quality: 0,
    classes: 0,
    icon: '',
    circleIcon: '',
    halfImage: '',
    action: '',
    skills: [],
    showSkill: [],
    autofight: [],
    skillVal: 'id',
    nowHp: undefined,
    heroId: 0,
    heroConfigId: 0,
    npcId: 0,
    lv: 1,
    skin: null,
    ratio: 1,
    shengWuIcon: '',
    isBoss: false,
    isSummon: false,
    summonActionCd: 0,
    summonNum: -1,
    ...given,
  };
}
