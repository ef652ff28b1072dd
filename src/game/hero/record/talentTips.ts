/*
 * Turns a hero's talent steps into rows for display, one tip per step in the same order. Each tip
 * joins the talent's config row, a colour that tells locked from unlocked, and a label naming the
 * stars that are needed.
 */
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { HeroConfig, type TalentRow, type TalentStep } from '../HeroConfig.ts';
import { getStarNum } from '../limits.ts';
import { ASCENDED_STAGE } from './starWords.ts';

export interface TalentTip {
  config: TalentRow | null;
  color: string;
  /** Says which stars unlock it. */
  lvLab: string;
}

const colours = { unlocked: 'ffe9a6', locked: 'aea3b5' } as const;
const LAST_STAGE = 4;

/** A line for each talent of a hero. `isMax` shows all of them as unlocked. */
export function getTalentTip(
  heroId: number,
  unlocked: readonly number[],
  steps: readonly TalentStep[],
  isMax = false,
): TalentTip[] {
  return steps.map(([unlockLv, talentId]) => {
    // A 0 in a step becomes 1, so [0, 7] reads the stage of star level 1 and looks up talent 7.
    const [starLv, id] = [unlockLv || 1, talentId || 1];
    const stage = HeroConfig.getStarDataByStarLv(heroId, starLv)?.starNum ?? LAST_STAGE;
    const stageName = T.HEROSTAR[Math.min(stage, ASCENDED_STAGE)] ?? '';
    return {
      config: Table.get('talentConfig', id),
      color: isMax || unlocked.includes(id) ? colours.unlocked : colours.locked,
      lvLab: `(${stageName}${getStarNum(starLv)}${T.XING}${T.UNLOCK}) `,
    };
  });
}
