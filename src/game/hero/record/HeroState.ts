import { idsIn } from '../../../core/parse.ts';
import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { warnOnce } from '../../../engine/report.ts';
import type { Row, HeroInfo as ServerHero } from '../../../schema/types.ts';
import { isClaimed } from '../../activity/tallies.ts';
import { type BreakRow, HeroConfig, type HeroRow, type SkinRow, type StarRow } from '../HeroConfig.ts';
import { getIsSatr, heroMaxStar } from '../limits.ts';
import { AttributeRecord } from '../power/attributes.ts';

export const equipSlots = ['equip1', 'equip2', 'equip3', 'equip4', 'equip5', 'equip6'] as const;
/** Counts the changes of what heroes wear. Whoever keeps something that follows from it compares the count. */
export const dressing = { changes: 0 };
export const soulSlots = ['soul1', 'soul2', 'soul3', 'soul4', 'soul5', 'soul6', 'soul7', 'soul8'] as const;

/** What the server tells of a hero; other players' heroes often come with a few fields only. */
export type HeroData = Readonly<Partial<ServerHero>>;
export type SoarRow = Readonly<Row<'apotheosisLvConfig'>>;
export type WorldRow = Readonly<Row<'apotheosisStarConfig'>>;
export type HalfImmortalRow = Readonly<Row<'apotheosisHalfConfig'>>;

/** How far each of the two ascensions has come: taken, and with its skill slot open. */
const ascension = { attained: 1, withSkill: 2 } as const;

/** The first layer of `HeroInfo`: what the server has told of a hero, and the design rows that this names. */
export class HeroState extends AttributeRecord {
  heroId = 0;
  userId = 0;
  isMy = false;
  heroConfig: HeroRow | null = null;
  heroLv = 0;
  heroBreak = 0;
  heroStar = 0;
  /** The stage of the star level. */
  star_num = 0;
  /** His rank among the heroes with his `heroId` on the server; 0: none. */
  heroRank = 0;
  /** His own level and breakthrough, for when he leaves the god-of-war hall; -1: not saved. */
  saveHeroLv = -1;
  saveHeroBreak = -1;
  /** One level for each skill slot, joined by "#". */
  protected _heroSkill = '';

  /** His position in the main line-up; 0: he isn't in it. */
  position = 0;
  go_into_battle = 0;

  // What he wears; 0: nothing.
  skinId = 0;
  artifact = 0;
  equip1 = 0;
  equip2 = 0;
  equip3 = 0;
  equip4 = 0;
  equip5 = 0;
  equip6 = 0;
  soul1 = 0;
  soul2 = 0;
  soul3 = 0;
  soul4 = 0;
  soul5 = 0;
  soul6 = 0;
  soul7 = 0;
  soul8 = 0;
  /** The level of his exclusive artifact plus 1; 0: it isn't active. */
  belongEquip = 0;

  /** Soar level and world level. */
  apotheosisLv = 0;
  apotheosisStar = 0;
  /** Claimed ascension tasks, joined by "#". */
  apotheosisTask = '';
  godActivation = 0;
  godBXActivation = 0;
  /** The talents chosen with the two ascensions. */
  apotheosisSkill = 0;
  apotheosisBXSkill = 0;

  intimacyExp = 0;
  /** gift:count pairs. */
  intimacyGiftMax = '';

  initData({ heroSkill, ...fields }: HeroData): void {
    Object.assign(this, fields);
    dressing.changes++;
    this._heroSkill = heroSkill ?? this._heroSkill;
    const { user_id: userId } = getInstance('UserDataModel');
    this.userId ||= userId;
    this.isMy = this.userId === userId;
    this.heroConfig = HeroConfig.getByHeroId(this.heroId);
    this.setStarLv(this.heroStar);
  }
  /** The hero stays where he stands in the line-up. */
  rebornData({ position, go_into_battle, ...hero }: HeroData): void {
    this.initData(hero);
    this.saveHeroLv = this.saveHeroBreak = -1;
  }

  // ---- who he is

  getName(): string {
    return this.heroConfig?.name ?? '';
  }
  getQuality(): number {
    return this.heroConfig?.quality ?? 0;
  }
  getRace(): number {
    return this.heroConfig?.race ?? 1;
  }
  getClasses(): number {
    return this.heroConfig?.classes ?? 1;
  }
  getHeroType(): string {
    return this.heroConfig?.heroType ?? '';
  }
  getRank(): number {
    return this.heroRank;
  }

  // ---- level, breakthrough and stars

  /** He sits in the god-of-war hall, and has its level and breakthrough. */
  get isInHall(): boolean {
    return this.isMy && getInstance('GodOfWarService').getIsCao(this.heroId);
  }
  /** With `isShown` false his own level, also in the hall. */
  getLv(isShown = true): number {
    return isShown && this.isInHall ? getInstance('GodOfWarService').getLv() : this.heroLv;
  }
  setLv(lv: number): void {
    this.heroLv = lv;
  }
  getBreakLv(): number {
    return this.isInHall ? getInstance('GodOfWarService').getTpLv() : this.heroBreak;
  }
  /** His own breakthrough, also in the hall. */
  getHeroBreak(): number {
    return this.heroBreak;
  }
  setBreakLv(lv: number): void {
    this.heroBreak = lv;
  }
  get breakConfig(): BreakRow | null {
    return this.getBreakLvData();
  }
  getBreakLvData(offset = 0): BreakRow | null {
    return HeroConfig.getBreakRow(this.heroId, this.heroBreak + offset);
  }
  /** The row that counts for his attributes. */
  getBreakConfig(): BreakRow | null {
    return HeroConfig.getBreakRow(this.heroId, this.getBreakLv());
  }

  getStarLv(): number {
    return this.heroStar;
  }
  /** The stars that pictures and screens show. */
  getSatrNum(): number {
    return Math.min(this.heroStar, heroMaxStar);
  }
  setStarLv(starLv: number): void {
    this.heroStar = starLv;
    const row = this.getStarDataByStarLv();
    if (row || !getIsSatr(this.getQuality())) this.star_num = row?.starNum ?? 0;
    else warnOnce(`Hero ${this.heroId} has no star level ${starLv}`);
  }
  /** The row so many star levels on; with `isAbsolute` the row of that star level. */
  getStarDataByStarLv(offset = 0, isAbsolute = false): StarRow | null {
    return HeroConfig.getStarDataByStarLv(this.heroId, isAbsolute ? offset : this.heroStar + offset);
  }

  // ---- the main line-up

  getPosition(): number {
    return this.position;
  }
  setPosition(position: number): void {
    this.position = position;
  }
  getIsBattle(): boolean {
    return this.go_into_battle === 1;
  }
  setIsBattle(mark: 0 | 1): void {
    this.go_into_battle = mark;
  }
  /** 1 for a deployed hero, whom hero lists put first; otherwise 0. */
  getBattleStage(): number {
    return this.go_into_battle;
  }

  // ---- what he wears

  get skinConfig(): SkinRow | null {
    return Table.get('heroSkinConfig', this.skinId);
  }
  getSkinId(): number {
    return this.skinId;
  }
  setSkinId(skinId: number): void {
    this.skinId = skinId;
  }

  changeEquip(hero: HeroData): void {
    for (const slot of equipSlots) this[slot] = hero[slot] ?? 0;
    dressing.changes++;
  }
  getDressEquipId(): number[] {
    return equipSlots.map((slot) => this[slot]).filter(Boolean);
  }
  getEquipNum(): number {
    return this.getDressEquipId().length;
  }
  getIsDressEquip(): boolean {
    return (this.equip1 || this.equip2 || this.equip3 || this.equip4 || this.equip5 || this.equip6) !== 0;
  }
  /** The rows of `equipSuitConfig` for which he wears enough pieces. */
  get equipSuitArr(): number[] {
    const equipment = getInstance('EquipService');
    const suits = this.getDressEquipId().flatMap((id) => Number(equipment.getById(id)?.suitId) || []);
    return [...new Set(suits)].flatMap((suitId) => {
      const worn = suits.filter((it) => it === suitId).length;
      return Table.findArrByObj('equipSuitConfig', { suitId }).flatMap(({ id, num }) => (num <= worn ? id : []));
    });
  }

  upSoulData(hero: HeroData): void {
    for (const slot of soulSlots) this[slot] = hero[slot] ?? 0;
    dressing.changes++;
  }
  getDressSoul(): number[] {
    return soulSlots.map((slot) => this[slot]).filter(Boolean);
  }
  getIsDressSoul(): boolean {
    const { soul1, soul2, soul3, soul4, soul5, soul6, soul7, soul8 } = this;
    return (soul1 || soul2 || soul3 || soul4 || soul5 || soul6 || soul7 || soul8) !== 0;
  }

  /** The relic that he wears; 0: none. */
  getArtifact(): number {
    return this.artifact;
  }
  setArtifact(relicId: number): void {
    this.artifact = relicId;
  }

  getExclusiveArtifact(): Readonly<Row<'belongEquipConfig'>> | null {
    return Table.findArrByObj('belongEquipConfig', { heroId: this.heroId })[0] ?? null;
  }
  getExclusiveArtifactNowLvInfo(): Readonly<Row<'belongEquipLvConfig'>> | null {
    const artifact = this.belongEquip ? this.getExclusiveArtifact() : null;
    return (
      artifact && Table.findByObj('belongEquipLvConfig', { lv: this.getBelongEquipLv(), quality: artifact.quality })
    );
  }
  getExclusiveArtifactNextLvInfo(): Readonly<Row<'belongEquipLvConfig'>> | null {
    const nextId = this.getExclusiveArtifactNowLvInfo()?.nextId ?? 0;
    return nextId > 0 ? Table.get('belongEquipLvConfig', nextId) : null;
  }
  /** Level of the exclusive artifact; -1: it isn't active. */
  getBelongEquipLv(): number {
    return this.belongEquip - 1;
  }

  // ---- ascension: "BX" is the first step, to half-immortal, and "DX" or "DengXian" the second, to immortal

  get apothType(): number {
    return this.heroConfig?.apotheosisStarType ?? 0;
  }
  getApothType(): number {
    return this.apothType;
  }
  getBxConfig(): HalfImmortalRow | null {
    return Table.findArrByObj('apotheosisHalfConfig', { apothType: this.apothType })[0] ?? null;
  }
  getBXDengXian(): boolean {
    return this.godBXActivation >= ascension.attained;
  }
  getIsDengXian(): boolean {
    return this.godActivation >= ascension.attained;
  }
  setBXActivation(state: number): void {
    this.godBXActivation = state;
  }
  setActivation(state: number): void {
    this.godActivation = state;
  }
  /** Whether the skill slot is open. */
  getBxDengXianSkill(): boolean {
    return this.godBXActivation === ascension.withSkill;
  }
  getDengXianSkill(): boolean {
    return this.godActivation === ascension.withSkill;
  }
  getBXDXSkillId(): number {
    return this.apotheosisBXSkill;
  }
  getDXSkillId(): number {
    return this.apotheosisSkill;
  }
  setBXDXSkillId(talentId: number): void {
    this.apotheosisBXSkill = talentId;
  }
  setDXSkillId(talentId: number): void {
    this.apotheosisSkill = talentId;
  }
  getIsBXDXSkill(): boolean {
    return this.apotheosisBXSkill > 0;
  }
  getIsDXSkill(): boolean {
    return this.apotheosisSkill > 0;
  }

  get claimedTasks(): number[] {
    return idsIn(this.apotheosisTask).filter(Boolean);
  }
  getDXTaskById(taskId: number): boolean {
    return isClaimed(this.apotheosisTask, taskId);
  }
  setDengXianTask(taskId: number): void {
    this.apotheosisTask = [...new Set([...this.claimedTasks, taskId])].join('#');
  }

  getSoarLv(): number {
    return this.apotheosisLv;
  }
  /** Raises his soar level by one. */
  setSoarLv(): void {
    this.apotheosisLv++;
  }
  getSoarConfig(offset = 0): SoarRow | null {
    return this.getSoarConfigByLv(this.apotheosisLv + offset);
  }
  getSoarConfigByLv(lv: number): SoarRow | null {
    return Table.findArrByObj('apotheosisLvConfig', { lv, apothType: this.apothType })[0] ?? null;
  }

  getWorldLv(): number {
    return this.apotheosisStar;
  }
  /** Raises his world level by one. */
  setWorldLv(): void {
    this.apotheosisStar++;
  }
  resWorldLv(): void {
    this.apotheosisStar = 0;
  }
  getWorldConfig(offset = 0): WorldRow | null {
    const lv = this.apotheosisStar + offset;
    return Table.findArrByObj('apotheosisStarConfig', { lv, apothType: this.apothType })[0] ?? null;
  }
  /** The chart of the world route that he has reached. */
  getWorldClass(): number {
    return this.getWorldConfig()?.classLv ?? 1;
  }

  /** Whether a rebirth has to undo his ascension first. */
  getRebornXian(): boolean {
    return this.getBXDengXian() || this.getIsDengXian();
  }
  /** Undoes his ascension. Claimed tasks stay claimed. */
  rebornBanXian(): void {
    this.godBXActivation = this.godActivation = 0;
    this.apotheosisBXSkill = this.apotheosisSkill = 0;
    this.apotheosisLv = this.apotheosisStar = 0;
  }

  // ---- taking him back

  /** Something was spent on him that a rebirth returns. */
  getIsRemove(): boolean {
    return this.heroLv > 1 || this.heroBreak > 0 || this.heroStar > 0 || this.belongEquip > 0;
  }
  /** He is untrained enough to be turned into shards. */
  getIsTransform(): boolean {
    return !this.isInHall && !this.getIsRemove() && !this.getIsDressSoul();
  }
}
