import type { FightHeroInfoManager } from '../../battle/core/FightHeroInfoManager.ts';
import type { Camp } from '../../battle/core/vocabulary.ts';
import { campName } from '../../common/campName.ts';

/** The head and the name for a side of the screen: those of its lead, or else of its boss or its first unit. */
export function faceOf(roster: FightHeroInfoManager, side: Camp): { icon: string; name: string } {
  const { camp, data: lead } = roster.getUserOn(side);
  const boss = camp === 1 ? roster.bossInfo : undefined;
  const face = lead.circleIcon ? lead : (boss ?? roster.arr.find((unit) => unit.camp === camp)?.data);
  return { icon: face?.circleIcon ?? '', name: campName(roster, camp) };
}
