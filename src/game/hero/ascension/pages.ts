/** The pages of the star-up screen, the two steps of ascension, and the skill slot that each step brings. */
import { ParseData1 } from '../../../core/parse.ts';
import { Table } from '../../../core/Table.ts';
import type { TalentRow } from '../HeroConfig.ts';
import type { HeroInfo } from '../HeroInfo.ts';

export const starPage = { stars: 1, platform: 2, soar: 3, world: 4 } as const;
export type StarPage = (typeof starPage)[keyof typeof starPage];

export const ascensionStep = { half: 1, full: 2 } as const;
export type AscensionStep = (typeof ascensionStep)[keyof typeof ascensionStep];

export interface SkillChoices {
  type: AscensionStep;
  talentArr: TalentRow[];
}

interface SkillSlot extends SkillChoices {
  /** The hero has taken the step that brings the slot. */
  isReached: boolean;
  isOpen: boolean;
  /** 0: none. */
  chosenId: number;
}

export function skillSlotOf(hero: HeroInfo, type: AscensionStep): SkillSlot {
  const isHalf = type === ascensionStep.half;
  const choices = hero.heroConfig?.[isHalf ? 'apotheosisSkillHalf' : 'apotheosisSkill'];
  return {
    type,
    talentArr: ParseData1(choices).flatMap((id) => Table.get('talentConfig', id) ?? []),
    isReached: isHalf ? hero.getBXDengXian() : hero.getIsDengXian(),
    isOpen: isHalf ? hero.getBxDengXianSkill() : hero.getDengXianSkill(),
    chosenId: isHalf ? hero.getBXDXSkillId() : hero.getDXSkillId(),
  };
}
