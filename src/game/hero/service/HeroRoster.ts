import { ParseData } from '../../../core/parse.ts';
import { getInstance } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import type { HeroInfo } from '../HeroInfo.ts';
import { getIsSatr, SUPPORT_POSITION } from '../limits.ts';
import type { LineUp } from '../power/shares.ts';
import { dressing } from '../record/HeroState.ts';
import { TIP } from './tips.ts';

const MAIN_FIGHT = 1;
/** Milliseconds. */
const LEAST_BETWEEN_SWITCHES = 250;

/** What task conditions ask of a hero, by their index. */
const taskTests: Readonly<Record<number, (hero: HeroInfo, value: number) => boolean>> = {
  1: (hero, lv) => hero.getLv() >= lv,
  2: (hero, quality) => hero.getQuality() === quality,
  3: (hero, starLv) => hero.getStarLv() >= starLv,
  4: (hero, quality) => hero.getQuality() >= quality,
};

/** Deployed heroes first, then by quality, stars and level. */
export const heroBattleSort = (one: HeroInfo, other: HeroInfo): number =>
  other.getBattleStage() - one.getBattleStage() ||
  other.getQuality() - one.getQuality() ||
  other.getStarLv() - one.getStarLv() ||
  other.getLv() - one.getLv();

/** The first layer of `HeroService`: the player's heroes, who of them is deployed, and who is selected. */
export class HeroRoster {
  readonly supportPos = SUPPORT_POSITION;
  readonly heroBattleSort = heroBattleSort;
  /** The only heroes whom lists offer during the first steps of the guide. */
  readonly guideHeroArr: readonly number[] = [101, 202, 203];
  readonly noSupFightType: readonly number[] = [
    FightCMD.QIMENDUNJIA,
    FightCMD.ME_FIGHT,
    FightCMD.XIANGONG_FIGHT,
    FightCMD.WANGZUOZHENGBA,
    FightCMD.HEROMEMORY_PAST,
    FightCMD.TXBWFIGHT,
    FightCMD.TEAMZBSRECORD,
  ];

  /** All heroes of the player, in the order in which they came. */
  heroInfo: HeroInfo[] = [];
  /** The hero whom the hero screens show; 0: none yet. */
  selectId = 0;
  /** The filter of the hero list; 0: all classes. */
  selectClass = 0;
  #switchTime = 0;
  #worn = { changes: -1, heroes: 0, equipment: new Set<number>(), souls: new Set<number>() };

  // ---- finding heroes

  getAllHeroData(): readonly HeroInfo[] {
    return this.heroInfo;
  }
  /** Without an id, or with 0, the selected hero. For ids out of data there is `getHeroDataById1`. */
  getHeroDataById(heroId = 0): HeroInfo | null {
    if (heroId) return this.getHeroDataById1(heroId);
    this.selectId ||= this.heroInfo[0]?.heroId ?? 0;
    return this.getHeroDataById1(this.selectId);
  }
  getHeroDataById1(heroId: number): HeroInfo | null {
    return heroId ? this.#find((hero) => hero.heroId === heroId) : null;
  }
  getHaveHeroById(heroId: number): HeroInfo | null {
    return this.getHeroDataById1(heroId);
  }
  #find(test: (hero: HeroInfo) => boolean): HeroInfo | null {
    return this.heroInfo.find(test) ?? null;
  }

  /** Heroes whom lists may offer, in no particular order. */
  getOffered(): readonly HeroInfo[] {
    if (!this.getJudgeLevel()) return this.heroInfo;
    return this.heroInfo.filter(({ heroId }) => this.guideHeroArr.includes(heroId));
  }
  /** 0: all classes. */
  getHeroByClasses(classes: number): HeroInfo[] {
    return this.getOffered()
      .filter((hero) => !classes || hero.getClasses() === classes)
      .sort(heroBattleSort);
  }
  /** 0: all races. */
  getHeroByRace(race: number): HeroInfo[] {
    return this.heroInfo.filter((hero) => !race || hero.getRace() === race).sort(heroBattleSort);
  }
  /** Heroes who can gain stars. */
  getAllHero(): HeroInfo[] {
    return this.heroInfo.filter((hero) => getIsSatr(hero.getQuality()));
  }
  /** Heroes of this quality or a higher one. */
  getInfoByQuailty(quality: number): HeroInfo[] {
    return this.heroInfo.filter((hero) => hero.getQuality() >= quality);
  }
  /** Whether lists are to offer only the guide's heroes. */
  getJudgeLevel(): boolean {
    return getInstance('PlotGuideService').restrictsHeroes();
  }
  getGuideHeroArr(): readonly number[] {
    return this.guideHeroArr;
  }

  /** Counts no further than `most`. */
  getHeroNumByLv(lv: number, most = Infinity): number {
    let count = 0;
    for (const hero of this.heroInfo) {
      if (count >= most) break;
      if (hero.getLv() >= lv) count++;
    }
    return count;
  }
  /** How many heroes meet a task's condition; at most `num`, unless `isAll`. */
  taskMsg(lv: number, num: number, index: number, isAll = false): number {
    const count = this.heroInfo.filter((hero) => taskTests[index]?.(hero, lv)).length;
    return isAll ? count : Math.min(count, num);
  }

  // ---- line-ups

  /** The heroes of the main line-up; the support hero comes last, or with `isSupport` false not at all. */
  getBattleHeroInfo(isSort = false, isSupport = true): HeroInfo[] {
    const deployed = this.heroInfo.filter((hero) => hero.getIsBattle());
    const onGrid = deployed.filter(({ position }) => position !== SUPPORT_POSITION);
    if (isSort) onGrid.sort(heroBattleSort);
    return isSupport ? [...onGrid, ...deployed.filter(({ position }) => position === SUPPORT_POSITION)] : onGrid;
  }
  /** For red dots: it stops at the first deployed hero who passes the test. */
  someDeployed(test: (hero: HeroInfo) => boolean): boolean {
    return this.heroInfo.some((hero) => hero.getIsBattle() && test(hero));
  }
  /** Who fights in a type of fight; without one, the main line-up. */
  getLineUp(fightType?: number): LineUp {
    if (fightType) return { fightType, places: getInstance('FightDmblService').getSide(fightType) };
    const places = this.getBattleHeroInfo().map((info) => ({ info, position: info.position }));
    return { fightType: MAIN_FIGHT, places };
  }
  /** Takes over the main line-up: position:heroId pairs. `isPower` computes the player's power anew. */
  setHeroPosition(formation: string, isPower = false): void {
    if (!this.heroInfo.length) return;
    const pairs = ParseData(formation);
    for (const hero of this.heroInfo) {
      const position = Math.max(this.getPosition(pairs, hero.heroId), 0);
      hero.setPosition(position);
      hero.setIsBattle(position ? 1 : 0);
    }
    if (isPower) getInstance('PowerUtil').refreshPower();
  }
  /** -1: he stands in none of the pairs. */
  getPosition(pairs: readonly (readonly number[])[], heroId: number): number {
    return pairs.find(([, id]) => id === heroId)?.[0] ?? -1;
  }
  getHeroPosition(heroId: number): number {
    return this.getHeroDataById1(heroId)?.position ?? 0;
  }
  getSupportByFightType(fightType: number): boolean {
    return getInstance('PublicGame2Fun').supportIsCanOpen() && !this.noSupFightType.includes(fightType);
  }

  // ---- who wears what

  /** The equipment and the war souls that any hero wears. Kept, because the red dots of each hero ask for them. */
  getWorn(): { readonly equipment: ReadonlySet<number>; readonly souls: ReadonlySet<number> } {
    const { changes } = dressing;
    const heroes = this.heroInfo.length;
    if (this.#worn.changes !== changes || this.#worn.heroes !== heroes) {
      const equipment = new Set(this.heroInfo.flatMap((hero) => hero.getDressEquipId()));
      this.#worn = { changes, heroes, equipment, souls: new Set(this.heroInfo.flatMap((hero) => hero.getDressSoul())) };
    }
    return this.#worn;
  }

  getIsDress(hero: HeroInfo): boolean {
    return hero.getIsDressEquip();
  }
  /** The deployed heroes who wear equipment. */
  getIsEquipHero(): HeroInfo[] {
    return this.getBattleHeroInfo().filter((hero) => hero.getIsDressEquip());
  }
  getEquipIdByHero(equipId: number): HeroInfo | null {
    return this.#find((hero) => hero.getIsDressEquip() && hero.getDressEquipId().includes(equipId));
  }
  getHeroNameByArtifactId(relicId: number): HeroInfo | null {
    return relicId ? this.#find((hero) => hero.artifact === relicId) : null;
  }
  /** The relic that a deployed hero wears; 0: none, -1: he isn't deployed. */
  getIsDressArtifact(heroId: number): number {
    const hero = this.getHeroDataById1(heroId);
    return hero?.getIsBattle() ? hero.artifact : -1;
  }
  getDressArtifactRed(): boolean {
    return this.someDeployed((hero) => hero.artifact > 0);
  }
  /** The id of the hero who wears a war soul, or 0. Looks among `heroIds`, if the player has any of them. */
  getDressIdBySoulId(soulId: number, heroIds: readonly number[] = []): number {
    const listed = heroIds.length ? this.heroInfo.filter(({ heroId }) => heroIds.includes(heroId)) : [];
    const wears = (hero: HeroInfo) => hero.getIsDressSoul() && hero.getDressSoul().includes(soulId);
    return (listed.length ? listed : this.heroInfo).find(wears)?.heroId ?? 0;
  }

  // ---- the selection

  getSelectHeroId(): number {
    return this.selectId;
  }
  setSelectHeroId(heroId: number): void {
    this.selectId = heroId;
  }
  setSelectClass(classes: number): void {
    this.selectClass = classes;
  }
  /** Selects the first hero who can gain stars, if there is one. */
  getSatrHeroId(): boolean {
    return this.#select(this.getHeroByClasses(0).find((hero) => getIsSatr(hero.getQuality())));
  }
  /** Selects the first deployed hero who wears a relic, if there is one. */
  getDressArtifact(): boolean {
    return this.#select(this.getBattleHeroInfo().find((hero) => hero.artifact));
  }
  #select(hero: HeroInfo | undefined): boolean {
    if (hero) this.selectId = hero.heroId;
    return hero !== undefined;
  }

  /**
   * Selects the hero before or after `heroId`, among all, the deployed, those who can gain stars, or those who wear
   * equipment. Returns the selected id; 0 if the tap came too soon after the last.
   */
  getSwitchData(heroId: number, isNext: boolean, isBattle = false, isUpSatr = false, isEquip = false): number {
    if (Math.abs(TimeUtil.now() - this.#switchTime) <= LEAST_BETWEEN_SWITCHES) {
      TipsControl.showById(TIP.tooFast);
      return 0;
    }
    this.#switchTime = TimeUtil.now();
    const heroes = this.#switchable(isBattle, isUpSatr, isEquip).sort(heroBattleSort);
    const index = heroes.findIndex((hero) => hero.heroId === heroId);
    if (index >= 0) this.#select(heroes.at((index + (isNext ? 1 : -1)) % heroes.length));
    getInstance('PanelControl').refreshShow();
    return this.selectId;
  }
  #switchable(isBattle: boolean, isUpSatr: boolean, isEquip: boolean): HeroInfo[] {
    if (isEquip) return this.getIsEquipHero();
    if (isUpSatr) return this.getAllHero();
    return isBattle ? this.getBattleHeroInfo() : [...this.heroInfo];
  }
}
