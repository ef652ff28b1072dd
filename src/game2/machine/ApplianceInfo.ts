import { idsIn, ParseData, ParseData1 } from '../../core/parse.ts';
import { getInstance, getInstance2 } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import type { Row } from '../../schema/types.ts';
import { type ApplianceEquipInfo, machinePower, POSITIONS, type Strength } from './parts.ts';

const machines = () => getInstance2('ApplianceService');

/** Six positions, as the server writes them: ids joined by ":", 0 for an empty one. */
export const NOTHING = POSITIONS.map(() => 0).join(':');

/** What the machine screen shows in its row of talents: one of the two, or neither. */
export interface TalentEntry {
  talent: number;
  skill: number;
}

const ofType = (talentIds: readonly number[], type: number): number[] =>
  talentIds.filter((id) => Table.get('talentConfig', id)?.type === type);
/** Whom the talents of machines make stronger. */
const talentType = { own: 6, allLaunched: 7 } as const;

/** A machine, whether or not the player has launched it. */
export class ApplianceInfo {
  readonly config: Readonly<Row<'applianceConfig'>>;
  /** Part ids by position; 0: empty. */
  #parts = POSITIONS.map(() => 0);
  #heroes = POSITIONS.map(() => 0);

  constructor(config: Readonly<Row<'applianceConfig'>>) {
    this.config = config;
  }
  get id(): number {
    return this.config.id;
  }
  /** 0: it has none. */
  getSkillId(): number {
    return this.config.skillId;
  }

  // ---- parts

  setEquip(partIds: readonly number[]): void {
    this.#parts = POSITIONS.map((position) => partIds[position - 1] ?? 0);
  }
  /** What it wears, with a part put into a position; 0 takes one off. */
  getEquipStr(position = 0, partId = 0): string {
    return this.#parts.map((id, i) => (i === position - 1 ? partId : id)).join(':');
  }
  getPart(position: number): ApplianceEquipInfo | undefined {
    return machines().getEquipInfo(this.#parts[position - 1] ?? 0);
  }
  #wornParts(): ApplianceEquipInfo[] {
    return POSITIONS.flatMap((position) => this.getPart(position) ?? []);
  }
  isEquipWearing(position: number, partId: number): boolean {
    return this.#parts[position - 1] === partId;
  }
  getWearNumById(partId: number): number {
    return this.#parts.filter((id) => id === partId).length;
  }
  getEquipTypeQuality(position: number): number {
    return this.getPart(position)?.getQuailty() ?? 0;
  }
  /** The lowest quality that a position takes; 0: any. */
  getEquipQuailty(position: number): number {
    const pairs = ParseData(this.config.equipType);
    return pairs.find(([quality, it]) => quality && it === position)?.[0] ?? 0;
  }

  // ---- launching

  /** Its parts are good enough for a launch. */
  isActivate(): boolean {
    return POSITIONS.every((position) => {
      const part = this.getPart(position);
      return part !== undefined && part.getQuailty() >= this.getEquipQuailty(position);
    });
  }
  getOkActivate(): boolean {
    return !this.getActivateStage() && this.isActivate();
  }
  /** It is launched. */
  getActivateStage(): boolean {
    return machines().getSlotByApplianceId(this.id) > 0;
  }

  // ---- garrison

  get heroes(): readonly number[] {
    return this.#heroes;
  }
  /** Only a launched machine has a garrison. */
  setHero(garrison: string): void {
    if (!garrison) return;
    if (garrison !== NOTHING && !this.getActivateStage()) {
      console.warn('该器械还未启动');
      return;
    }
    const heroIds = idsIn(garrison);
    this.#heroes = this.#heroes.map((heroId, i) => heroIds[i] ?? heroId);
  }
  getHeroStr(): string {
    return this.#heroes.join(':');
  }
  isDefendHero(heroId: number): boolean {
    return this.#heroes.includes(heroId);
  }

  // ---- talents and attributes

  /** Its talents, then its skill. */
  getTalentandSkillArr(): TalentEntry[] {
    const talents = this.getTalentArr().map((talent) => ({ talent, skill: 0 }));
    return [...talents, { talent: 0, skill: this.config.skillId }];
  }
  getTalentArr(): number[] {
    return ParseData1(this.config.talentId).filter(Boolean);
  }
  /** Its talents that make all launched machines stronger. */
  getWholeTalent(): number[] {
    return ofType(this.getTalentArr(), talentType.allLaunched);
  }
  /** The talents that count for it. They raise what its parts give. */
  #activeTalents(): number[] {
    if (!this.getActivateStage()) return [];
    const core = getInstance2('ApplianceNucleusService').getAppNucleTalent();
    return [
      ...ofType([...this.getTalentArr(), ...core], talentType.own),
      ...machines().getAllTalentAppl(),
      ...ofType(core, talentType.allLaunched),
    ];
  }
  /** With its parts and talents. */
  getAllAttShow(): Strength & { power: number } {
    const rows = this.#wornParts().flatMap((part) => part.getConfig() ?? []);
    const talents = this.#activeTalents().flatMap((id) => Table.get('talentConfig', id) ?? []);
    const total = (key: keyof Strength): number => {
      const ofParts = rows.reduce((sum, row) => sum + row[key], 0);
      const percent = talents.reduce((sum, row) => sum + row[`${key}Percent`], 100);
      return this.config[key] + (ofParts * percent) / 100;
    };
    const strength = { hp: total('hp'), atk: total('atk'), def: total('def') };
    return { ...strength, power: machinePower(strength) };
  }

  // ---- red dots

  getRedPoint(): boolean {
    if (this.getActivateStage()) return this.enterHeroRed();
    if (this.getOkActivate()) return machines().getCanUseSlotNum().num > 0;
    return this.wearEquipRed();
  }
  /** A hero could join the garrison. */
  enterHeroRed(): boolean {
    if (!this.getActivateStage() || !this.#heroes.includes(0)) return false;
    const most = getInstance2('ApplianceNucleusService').getHeroDefendNum();
    const heroes = getInstance('HeroService').getAllHeroData();
    return heroes.some(({ heroId }) => machines().getheroApplCount(heroId) < most);
  }
  /** All empty positions could be filled. */
  wearEquipRed(): boolean {
    if (this.getActivateStage() || this.getOkActivate()) return false;
    return POSITIONS.every((position) => this.getPart(position) || this.wearEquipRedByType(position));
  }
  wearEquipRedByType(position: number): boolean {
    return (
      !this.#parts[position - 1] && machines().getEquipByQandT(this.getEquipQuailty(position), position).length > 0
    );
  }
}
