import { idsIn, ParseData, ParseData1 } from '../../core/parse.ts';
import { getInstance, getInstance2 } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import type { Row } from '../../schema/types.ts';
import { type ApplianceEquipInfo, machinePower, POSITIONS, type Strength } from './parts.ts';

const machines = () => getInstance2('ApplianceService');

/** Six empty positions in the server's form: ids joined by ":", 0 for an empty one. */
export const NOTHING = POSITIONS.map(() => 0).join(':');

/** An entry in the screen's row of talents: a talent, a skill, or neither (0). */
export interface TalentEntry {
  talent: number;
  skill: number;
}

const ofType = (talentIds: readonly number[], type: number): number[] =>
  talentIds.filter((id) => Table.get('talentConfig', id)?.type === type);
/** The types of talents: those that strengthen their own machine, and those for all launched machines. */
const talentType = { own: 6, allLaunched: 7 } as const;

/** A machine, whether or not the player has launched it. */
export class ApplianceInfo {
  readonly config: Readonly<Row<'applianceConfig'>>;
  /** The ids of the parts by position, and below those of the garrison's heroes; 0 for an empty position. */
  #parts = POSITIONS.map(() => 0);
  #heroes = POSITIONS.map(() => 0);

  constructor(config: Readonly<Row<'applianceConfig'>>) {
    this.config = config;
  }
  get id(): number {
    return this.config.id;
  }
  /** The machine's skill; 0 if it has none. */
  getSkillId(): number {
    return this.config.skillId;
  }

  // ---- parts

  setEquip(partIds: readonly number[]): void {
    this.#parts = POSITIONS.map((position) => partIds[position - 1] ?? 0);
  }
  /** The machine's parts in the server's form. With `position`, as they are with `partId` there; 0 takes a part off. */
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
  /** The lowest quality that a position takes; 0 for any. */
  getEquipQuailty(position: number): number {
    const pairs = ParseData(this.config.equipType);
    return pairs.find(([quality, it]) => quality && it === position)?.[0] ?? 0;
  }

  // ---- launching

  /** Whether the machine has all parts for a launch, and in the right quality. */
  isActivate(): boolean {
    return POSITIONS.every((position) => {
      const part = this.getPart(position);
      return part !== undefined && part.getQuailty() >= this.getEquipQuailty(position);
    });
  }
  getOkActivate(): boolean {
    return !this.getActivateStage() && this.isActivate();
  }
  /** Whether the machine is launched. */
  getActivateStage(): boolean {
    return machines().getSlotByApplianceId(this.id) > 0;
  }

  // ---- garrison

  /** The garrison by position; 0 also for a hero whom the player no longer has. */
  get heroes(): readonly number[] {
    return this.#heroes.map((heroId) => (getInstance('HeroService').getHeroDataById1(heroId) ? heroId : 0));
  }
  /** Sets the garrison, which only a launched machine can have. */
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

  /** The machine's talents, and then its skill. */
  getTalentandSkillArr(): TalentEntry[] {
    const talents = this.getTalentArr().map((talent) => ({ talent, skill: 0 }));
    return [...talents, { talent: 0, skill: this.config.skillId }];
  }
  getTalentArr(): number[] {
    return ParseData1(this.config.talentId).filter(Boolean);
  }
  /** The machine's talents that strengthen all launched machines. */
  getWholeTalent(): number[] {
    return ofType(this.getTalentArr(), talentType.allLaunched);
  }
  /** All talents that strengthen this machine. They raise the attributes of its parts. */
  #activeTalents(): number[] {
    if (!this.getActivateStage()) return [];
    const core = getInstance2('ApplianceNucleusService').getAppNucleTalent();
    return [
      ...ofType([...this.getTalentArr(), ...core], talentType.own),
      ...machines().getAllTalentAppl(),
      ...ofType(core, talentType.allLaunched),
    ];
  }
  /** The machine's attributes and power, with its parts and talents. */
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
  /** Whether the garrison has room and a hero could join it. */
  enterHeroRed(): boolean {
    if (!this.getActivateStage() || !this.heroes.includes(0)) return false;
    const most = getInstance2('ApplianceNucleusService').getHeroDefendNum();
    const heroes = getInstance('HeroService').getAllHeroData();
    return heroes.some(({ heroId }) => machines().getheroApplCount(heroId) < most);
  }
  /** Whether there are spare parts for all empty positions. */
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
