import { digitalConversion } from '../../../core/numberFormats.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { HeroConfig } from '../HeroConfig.ts';
import { TOP } from '../limits.ts';
import { type AttributeColumn, getLeftAttLab, getRightAttLab } from '../power/attributeColumns.ts';
import { type AttributeKey, getPercenByName } from '../power/attributes.ts';
import { SkillConfig } from '../SkillConfig.ts';
import type { SoarRow, WorldRow } from './HeroState.ts';
import { HeroSteps } from './HeroSteps.ts';

/** What a growth step did to a skill. */
export const skillChange = { none: -1, unlocked: 1, raised: 2 } as const;

/** Health, attack and defence, a line for each. */
export interface Comparison {
  nowAtt: string;
  nextAtt: string;
}
/** The same of two breakthroughs, with their level caps. */
export interface BreakStage extends Comparison {
  now: string;
  next: string;
}
/** The two columns of a success pop-up, and what it says below them. */
export interface GrowthResult {
  oldAtt: string;
  newAtt: string;
  skillText: string;
}
export type RouteGains = Record<'nowHp' | 'addHp' | 'nowAtk' | 'addAtk' | 'nowDef' | 'addDef', string>;
export interface RouteLine {
  id: 1;
  icon: string;
  iconValue: number;
  iconName: string;
  words: string;
  /** "%" or nothing. */
  danWei: string;
}

type Basics = Readonly<Record<'hp' | 'atk' | 'def', number>>;
const lines = (...values: (string | number)[]): string => values.join('\n');
const basicLines = ({ hp, atk, def }: Basics): string => lines(hp, atk, def);
const ZEROS = lines(0, 0, 0);

const SOAR_LIST = 4;
const routeLineKeys: readonly AttributeKey[] = [
  'hp',
  'atk',
  'sp',
  'crit',
  'critiDamage',
  'damage',
  'def',
  'dodge',
  'effectDodge',
  'effectHit',
  'hit',
  'icrit',
  'mitigation',
  'pvpDamage',
  'pvpMitigation',
  'trueDamage',
];

function routeGains(row: SoarRow | WorldRow | null, next: Basics | null): RouteGains {
  const now = (key: keyof Basics) => (row ? `${T[key]}${digitalConversion(row[key])}` : '0');
  const add = (key: keyof Basics) => {
    if (!row) return '';
    return ` (${next && row.nextId !== TOP ? `+${digitalConversion(next[key] - row[key])}` : T.MAX_LV})`;
  };
  return {
    nowHp: now('hp'),
    addHp: add('hp'),
    nowAtk: now('atk'),
    addAtk: add('atk'),
    nowDef: now('def'),
    addDef: add('def'),
  };
}

/** The layer of `HeroInfo` that puts his strength and his growth into words. */
export class HeroReports extends HeroSteps {
  /** Like his attributes, 0 until it is computed. */
  power = 0;
  // Before the last growth step.
  oldPower = 0;
  old_hp = 0;
  old_atk = 0;
  old_def = 0;

  getPower(): number {
    return this.power;
  }
  setOldPower(power: number): void {
    this.oldPower = power;
  }
  /** His power as the font of powers needs it. */
  getPowerStr(): string {
    return `z${digitalConversion(this.power, true)}`;
  }
  /** Before his power is computed anew: keeps what success pop-ups show as the old values. */
  setShowAtt(): void {
    this.setOldPower(this.power);
    this.old_hp = this.hp;
    this.old_atk = this.atk;
    this.old_def = this.def;
  }
  getLeftAttLab(): AttributeColumn {
    return getLeftAttLab(this);
  }
  getRightAttLab(): AttributeColumn {
    return getRightAttLab(this);
  }

  /** Compares his breakthrough with the next one; with offset -1, the one before with his own. */
  getBreakData(offset = 0): BreakStage {
    const row = this.getBreakLvData(offset);
    if (!row) return { now: '0', next: '0', nowAtt: ZEROS, nextAtt: ZEROS };
    const next = row.nextId === TOP ? null : this.getBreakLvData(offset + 1);
    const nowAtt = basicLines(row);
    if (!next) return { now: T.MAX_LV, next: T.MAX_LV, nowAtt, nextAtt: nowAtt };
    return { now: String(row.heroLv), next: String(next.heroLv), nowAtt, nextAtt: basicLines(next) };
  }
  getBreakLvMax(offset = 0): BreakStage {
    return this.getBreakData(offset);
  }
  /** What a level brings, before his last star and now. */
  getAttGrowUp(): Comparison {
    const before = HeroConfig.getLvDataById(this.heroId, this.heroStar - 1);
    const now = HeroConfig.getLvDataById(this.heroId, this.heroStar);
    return before && now ? { nowAtt: basicLines(before), nextAtt: basicLines(now) } : { nowAtt: ZEROS, nextAtt: ZEROS };
  }
  /** His attributes before the last growth step and now. */
  getStarUpData(): Comparison {
    return {
      nowAtt: lines(...[this.old_hp, this.old_atk, this.old_def].map(Math.floor)),
      nextAtt: lines(...[this.hp, this.atk, this.def].map(Math.floor)),
    };
  }

  getBreakSuccessData(change: number, skillId: number, lv: number): GrowthResult {
    const { now, next, nowAtt, nextAtt } = this.getBreakData(-1);
    return this.#result({ nowAtt: lines(now, nowAtt), nextAtt: lines(next, nextAtt) }, change, skillId, lv);
  }
  /** Compares his whole attributes, because a star mostly leaves alone what a level brings. */
  getStarSuccessData(change: number, skillId: number, lv: number): GrowthResult {
    return this.#result(this.getStarUpData(), change, skillId, lv);
  }
  getTalentSuccessData(): GrowthResult {
    const talent = this.getTalentConfig();
    return { ...this.#result(this.getAttGrowUp()), skillText: talent ? `${T.UNLOCK_TALENT}[${talent.name}]` : '' };
  }
  #result({ nowAtt, nextAtt }: Comparison, change: number = skillChange.none, skillId = 0, lv = 0): GrowthResult {
    const raisedAt = (level: number): string[] => {
      const skill = change === skillChange.raised ? SkillConfig.getBySkillIdAndLv(skillId, level) : null;
      return skill ? [`[${skill.name}] Lv.${skill.lv}`] : [];
    };
    const unlocked = change === skillChange.unlocked ? SkillConfig.getBySkillIdAndLv(skillId, lv) : null;
    return {
      oldAtt: lines(Math.floor(this.oldPower), nowAtt, ...raisedAt(lv - 1)),
      newAtt: lines(Math.floor(this.power), nextAtt, ...raisedAt(lv)),
      skillText: unlocked ? `${T.UNLOCK_SKILL}[${unlocked.name}]` : '',
    };
  }

  getDengXianSoarAttShow(): RouteGains {
    return routeGains(this.getSoarConfig(), this.getSoarConfig(1));
  }
  getDengXianWorldAttShow(): RouteGains {
    return routeGains(this.getWorldConfig(), this.getWorldConfig(1));
  }
  /** All that a route adds; `kind` 4 is the soar route, any other the world route. */
  getDengXianAllAtt(kind: number): RouteLine[] {
    const row = kind === SOAR_LIST ? this.getSoarConfig() : this.getWorldConfig();
    if (!row) return [];
    return routeLineKeys
      .filter((key) => row[key] > 0)
      .map((key) => ({
        id: 1,
        icon: `PublicImage/attIcon/img_icon_${key}.png`,
        iconValue: row[key],
        iconName: `${T[`${key}_txt`]}:`,
        words: '',
        danWei: getPercenByName(key) ? '%' : '',
      }));
  }
}
