import { TxtContents as T } from '../../core/texts.ts';
import type { FightHeroInfoManager } from '../battle/core/FightHeroInfoManager.ts';
import type { Camp } from '../battle/core/vocabulary.ts';

/** A camp is called after its lead. The computer's camp has no lead, and is called after its boss, or "the enemy". */
export const campName = (roster: FightHeroInfoManager, camp: Camp): string =>
  roster.getUserByCamp(camp).data.name ||
  (camp === 1 && roster.bossInfo?.name) ||
  (camp === 0 ? T.FIGHT_OURS : T.FIGHT_THEIRS);
