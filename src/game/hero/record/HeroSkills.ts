import { ParseData, ParseData1 } from '../../../core/parse.ts';
import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { HeroConfig, type TalentRow, type TalentStep } from '../HeroConfig.ts';
import { heroMaxStar } from '../limits.ts';
import { SkillConfig, type SkillLevelLine, type SkillRow } from '../SkillConfig.ts';
import { HeroLooks } from './HeroLooks.ts';
import { getTalentTip, type TalentTip } from './talentTips.ts';

/** The cells of a hero's skill list. */
export interface SkillEntry<Hero> {
  type: 1;
  skill: SkillRow;
  info: Hero;
  isUnlock: boolean;
}
export interface TalentEntry<Hero> {
  type: 2;
  skill: TalentRow;
  info: Hero;
  isUnlock: boolean;
  /** The star level of his first talent; 0 once he has one. */
  unlockLv: number;
  isMax: boolean;
}

interface Slot {
  ownId: number;
  /** The exclusive artifact may have put another skill in the place of his own. */
  skillId: number;
  lv: number;
  /** The hero level that unlocks it. */
  unlockLv: number;
  isUnlock: boolean;
}

const NEVER = -1;

/** The layer of `HeroInfo` that knows skills and talents. */
export class HeroSkills extends HeroLooks {
  /** Skills that talents grant; known once his power is computed. */
  talentSkills: number[] = [];

  /** skillId:level pairs, also of the skills that are still locked. */
  get heroSkill(): string {
    const slots = this._heroSkill ? this.#slots() : [];
    return slots.map(({ skillId, lv }) => `${skillId}:${lv}`).join('#');
  }
  /** `levels` has one for each slot, joined by "#". */
  setHeroSkill(levels: string): void {
    this._heroSkill = levels;
  }
  /** The slots of his row: skill, hero level that unlocks it, a number that isn't used, skill that replaces it. */
  getSkillArr(): number[][] {
    return ParseData(this.heroConfig?.skill);
  }
  #slots(): Slot[] {
    const lent = this.isInHall ? getInstance('GodOfWarService').getSkills(this.heroId) : undefined;
    const levels = ParseData1(lent ?? this._heroSkill);
    const belongLv = this.heroConfig?.belongLv ?? NEVER;
    const isReplaced = belongLv !== NEVER && this.getBelongEquipLv() >= belongLv;
    const slots: Slot[] = [];
    for (const [index, [ownId, unlockLv = 0, , replacement]] of this.getSkillArr().entries()) {
      if (!ownId) continue;
      // The server leaves out a level that equals the one before.
      const lv = levels[index] || (slots.at(-1)?.lv ?? 1);
      const skillId = (isReplaced && replacement) || ownId;
      slots.push({ ownId, skillId, lv, unlockLv, isUnlock: this.getLv() >= unlockLv });
    }
    return slots;
  }
  #unlockedSlots(): Slot[] {
    return this.#slots().filter(({ isUnlock }) => isUnlock);
  }

  getUnlockSkillId(): number[] {
    return this.#unlockedSlots().map(({ skillId }) => skillId);
  }
  getIsUnlockById(skillId: number): boolean {
    return this.getUnlockSkillId().includes(skillId);
  }
  /** The skills that he can use in a fight, at the levels that they have. */
  getLearntSkills(): SkillRow[] {
    return this.#unlockedSlots().flatMap(({ skillId, lv }) => SkillConfig.getBySkillIdAndLv(skillId, lv) ?? []);
  }
  /** 0: not learnt. */
  getSkillLvBySkillId(skillId: number): number {
    return this.#unlockedSlots().find((slot) => slot.skillId === skillId)?.lv ?? 0;
  }
  /** Of a locked skill, the hero level that unlocks it. */
  getSkillLvById(skillId: number): number {
    return this.getSkillLvBySkillId(skillId) || (this.#slots().find(({ ownId }) => ownId === skillId)?.unlockLv ?? 0);
  }
  getSkillListData(): (SkillEntry<this> | TalentEntry<this>)[] {
    const skills = this.#slots().flatMap(({ ownId, skillId, isUnlock }): SkillEntry<this>[] => {
      const [replacement] = isUnlock ? SkillConfig.getAllLvDataById(skillId) : [];
      const skill = replacement ?? SkillConfig.getAllLvDataById(ownId)[0];
      return skill ? [{ type: 1, skill, info: this, isUnlock }] : [];
    });
    const talent = this.addTalentData();
    return talent ? [...skills, talent] : skills;
  }
  getSkillUpTipDib(skillId: number, appointData?: readonly number[]): SkillLevelLine[] {
    return SkillConfig.getSkillUpTipDib(skillId, this.getSkillLvBySkillId(skillId), appointData);
  }

  // ---- talents, which stars unlock

  getTalentArr(): TalentStep[] {
    return HeroConfig.getTalentIdArr1(this.heroId);
  }
  /** The ids of his unlocked talents. */
  get talentArr(): number[] {
    return this.getTalentArr().flatMap(([starLv, id]) => (starLv <= this.heroStar ? id : []));
  }
  get hero_talent(): string {
    return this.talentArr.join('#');
  }
  getTalentLv(): number {
    return this.talentArr.length;
  }
  getTalentTip(isMax = false): TalentTip[] {
    return getTalentTip(this.heroId, this.talentArr, this.getTalentArr(), isMax);
  }
  /** His latest talent, or else the first to come. */
  getTalentConfig(): TalentRow | null {
    return Table.get('talentConfig', this.talentArr.at(-1) ?? this.getTalentArr()[0]?.[1] ?? 1);
  }
  /** The cell that ends his skill list. */
  addTalentData(isMax = false): TalentEntry<this> | null {
    const steps = this.getTalentArr();
    const [first] = steps;
    if (!first) return null;
    const latest = isMax ? undefined : this.talentArr.at(-1);
    const skill = Table.get('talentConfig', latest ?? ((isMax && steps.at(-1)?.[1]) || first[1]));
    const isUnlock = latest !== undefined;
    return skill && { type: 2, skill, info: this, isUnlock, unlockLv: isUnlock ? 0 : first[0], isMax };
  }
  /** The talent whose level is that of the next breakthrough. */
  getTalentData(): TalentRow | null {
    const next = this.getBreakLvData(1);
    return Table.get('talentConfig', this.getTalentArr().find(([lv]) => lv === next?.progressLv)?.[1] ?? 0);
  }
  /** The next star unlocks a talent. */
  getStarLvTalent(): boolean {
    return this.heroStar < heroMaxStar && this.getTalentArr().some(([starLv]) => starLv === this.heroStar + 1);
  }
}
