import { getInstance } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import type { UserArtifactInfo } from '../../schema/types.ts';
import { heldCount } from '../bag/items/holdings.ts';
import { itemType } from '../bag/items/itemType.ts';
import { canPay } from '../common/cost.ts';
import { isTopRow } from '../common/rowChain.ts';
import type { HeroInfo } from '../hero/HeroInfo.ts';
import { type MainAttributes, mainKeys } from '../hero/power/attributes.ts';
import { type AttributeTexts, forEachAttribute, sumOf, trainedTexts } from './attributes.ts';
import {
  type ClassRow,
  classesOf,
  expCost,
  expOfItem,
  type LevelRow,
  levelsOf,
  materialIds,
  type RelicRow,
  type SkillRow,
  type StarRow,
  type StarSkill,
  starSkillsOf,
  starsOf,
  type TalentRow,
} from './tables.ts';
import { classCaption, classTalentsOf, multipliersAmong, talentIdsOf } from './talents.ts';

const NO_ATTRIBUTES = forEachAttribute(() => 0);

/** The rows of a relic's next level, star or class. */
interface Steps {
  level?: LevelRow | null;
  star?: StarRow | null;
  stage?: ClassRow | null;
}

/** One relic. Its `id` is the one in the bag; `artifactId` names its kind. */
export class ArtifactInfo implements UserArtifactInfo, MainAttributes {
  id = 0;
  artifactId = 0;
  artifactLv = 0;
  artifactStar = 0;
  /** Gathered in all, not since the last level. */
  artifactExp = 0;
  artifactStage = 0;
  isLock = 0;

  hp = 0;
  atk = 0;
  def = 0;
  sp = 0;
  /** The least experience of its level. */
  lvNeedExp = 0;

  /** False for one that somebody has shared. */
  readonly isMy: boolean;
  #skill: StarSkill | undefined;

  constructor(data: UserArtifactInfo, isMy = true) {
    this.isMy = isMy;
    this.setArtifactData(data);
  }

  setArtifactData(data: UserArtifactInfo): void {
    const { id, artifactId, artifactLv, artifactStar, artifactExp, artifactStage, isLock } = data;
    Object.assign(this, { id, artifactId, artifactLv, artifactStar, artifactExp, artifactStage, isLock });
    this.#setSkillId();
    this.#initAtt();
  }
  #setSkillId(): void {
    const skills = starSkillsOf(this.getConfig());
    const skill = skills.find(({ star }) => star === this.artifactStar);
    if (skill) this.#skill = skill;
    else if (skills.length) console.warn(`未获取当前圣物ID${this.artifactId}的技能请检查！！！！`);
  }
  /** While a row is missing, the attributes stay as they were. */
  #initAtt(): void {
    this.lvNeedExp = this.getLvConfig()?.costExp ?? this.lvNeedExp;
    Object.assign(this, this.attributesWith({}));
  }

  // ---- its rows

  getConfig(): RelicRow | null {
    return Table.get('artifactConfig', this.artifactId);
  }
  getLvConfig(above = 0): LevelRow | null {
    return levelsOf(this.getQuailty()).at(this.artifactLv + above);
  }
  getStarConfig(above = 0): StarRow | null {
    return starsOf(this.getQuailty()).at(this.artifactStar + above);
  }
  getClassLvConfig(): ClassRow | null {
    return classesOf(this.getQuailty()).at(this.artifactStage);
  }
  getClassConfigById(id: number): ClassRow | null {
    return Table.get('artifactClassConfig', id);
  }

  // ---- what it is

  getArtifactId(): number {
    return this.id;
  }
  getConfigId(): number {
    return this.artifactId;
  }
  getLv(): number {
    return this.artifactLv;
  }
  getExp(): number {
    return this.artifactExp;
  }
  getStarLv(): number {
    return this.artifactStar;
  }
  getClassLv(): number {
    return this.artifactStage;
  }
  getQuailty(): number {
    return this.getConfig()?.quality ?? 0;
  }
  getMaxExp(): number {
    return levelsOf(this.getQuailty()).top?.costExp ?? 0;
  }
  getMaxStarNum(): number {
    return starsOf(this.getQuailty()).top?.lv ?? 0;
  }
  getIcon(): string {
    return this.getConfig()?.icon ?? '';
  }
  getImage(): string {
    return this.getConfig()?.image ?? '';
  }
  getNameAndLv(withLevel = true): string {
    const name = this.getConfig()?.name ?? '';
    return withLevel && this.artifactLv ? `${name}+${this.artifactLv}` : name;
  }

  // ---- whether it may be used up

  getIsLock(): number {
    return this.isLock;
  }
  setIsLock(isLock: number): void {
    this.isLock = isLock;
  }
  get wearer(): HeroInfo | null {
    return this.isMy ? getInstance('HeroService').getHeroNameByArtifactId(this.id) : null;
  }
  getIsDress(): boolean {
    return this.wearer !== null;
  }
  /** It has been trained. */
  getIsUp(): boolean {
    return this.artifactLv > 0 || this.artifactStar > 0 || this.artifactStage > 0 || this.artifactExp > 0;
  }
  /** The one test for all that destroys or resets a relic: it is in the bag, not locked, and nobody wears it. */
  get isExpendable(): boolean {
    return !this.isLock && !this.getIsDress() && getInstance('ArtifactService').getArtifactInfo(this.id) === this;
  }
  /** It may go into another relic. */
  get isSpare(): boolean {
    return !this.getIsUp() && this.isExpendable;
  }

  // ---- its skill

  get artifact_skill(): number {
    return this.#skill?.skillId ?? 0;
  }
  get skill(): SkillRow | null {
    return Table.get('skillConfig', this.artifact_skill);
  }
  getSkillName(): string {
    return this.skill?.name ?? '';
  }
  getSkillText(): string {
    return this.skill?.text ?? '';
  }
  getSkillIcon(): string {
    return this.getConfig()?.skillIcon ?? '';
  }
  getSkillIdArr(): number[] {
    return starSkillsOf(this.getConfig()).map(({ skillId }) => skillId);
  }

  // ---- attributes, talents and power

  /** Its attributes with other rows in place of its own; nothing when one is missing. */
  attributesWith(steps: Steps): MainAttributes | undefined {
    const { level = this.getLvConfig(), star = this.getStarConfig(), stage = this.getClassLvConfig() } = steps;
    return sumOf(this.getConfig(), level, star, stage);
  }
  /** Unlike a hero's, a relic's power takes the root of its speed, and isn't rounded. */
  getPower(): number {
    const { coefficient } = getInstance('PowerUtil');
    const values = { ...this.#main, sp: Math.sqrt(this.sp) };
    return mainKeys.reduce((sum, key) => sum + values[key] * (coefficient[key] ?? 0), 0);
  }
  get #main(): MainAttributes {
    return forEachAttribute((key) => this[key]);
  }

  get talentIds(): number[] {
    return talentIdsOf(this.getClassLvConfig());
  }
  /** What talents multiply: its attributes without those of the stars. */
  get talent4Power(): MainAttributes {
    return sumOf(this.getConfig(), this.getLvConfig(), this.getClassLvConfig()) ?? NO_ATTRIBUTES;
  }
  getTalent4Power({ multiple }: Pick<TalentRow, 'multiple'>): MainAttributes {
    const base = this.talent4Power;
    return forEachAttribute((key) => base[key] * multiple);
  }
  /** Its attributes with what the talents of its class add to them, as screens show them. */
  get withTalents(): MainAttributes {
    return this.withTalentsAt({}) ?? this.#main;
  }
  /** Like `withTalents`, with other rows in place of its own; nothing when one is missing. */
  withTalentsAt(steps: Steps): MainAttributes | undefined {
    const { level = this.getLvConfig(), stage = this.getClassLvConfig() } = steps;
    const [own, base] = [this.attributesWith(steps), sumOf(this.getConfig(), level, stage)];
    const factor = multipliersAmong(talentIdsOf(stage)).reduce((sum, { multiple }) => sum + multiple, 0);
    return own && base && forEachAttribute((key) => Math.floor(own[key] + base[key] * factor));
  }
  getAttAddData(): AttributeTexts {
    return trainedTexts(this.getConfig(), this.withTalents);
  }
  /** The next talent that a class brings, or the last once it has them all. */
  getClassTalent(): { talentId: number; classStr: string; talentStr: string } {
    const talents = classTalentsOf(this.getQuailty());
    const shown = talents.find(({ classLv }) => classLv > this.artifactStage) ?? talents.at(-1);
    if (!shown) return { talentId: 0, classStr: '', talentStr: '' };
    const { talentId, classLv } = shown;
    return { talentId, classStr: classCaption(classLv), talentStr: Table.get('talentConfig', talentId)?.intro ?? '' };
  }

  // ---- growing

  /** The extra cost of rising so many levels. */
  getUpCosStr(levels: number): string {
    const target = this.getLvConfig(levels);
    return expCost(target ? target.costExp - this.artifactExp : 1);
  }
  getLvRedPoint(): boolean {
    const next = levelsOf(this.getQuailty()).step(this.artifactLv) && this.getLvConfig(1);
    if (!next || getInstance('UserDataModel').userLv < next.leadingLv || !this.getIsDress()) return false;
    return materialIds().some((id) => heldCount(id, itemType.prop) > 0 && canPay(expCost(expOfItem(id))));
  }
  getSatrRedPoint(): boolean {
    const row = this.getStarConfig();
    return row !== null && this.#mayTake(row, row.reinforceLv);
  }
  getClassLvRed(): boolean {
    const row = this.getClassLvConfig();
    return row !== null && this.#mayTake(row, row.needLv) && canPay(row.costProp);
  }
  #mayTake(step: StarRow | ClassRow, needLv: number): boolean {
    if (isTopRow(step) || this.artifactLv < needLv || !this.getIsDress()) return false;
    return getInstance('ArtifactService').hasSpare(this.artifactId, step.cost);
  }
}
