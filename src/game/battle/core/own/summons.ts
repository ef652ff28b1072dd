import { lookOfHero, skillsOfRow } from '../builders.ts';
import type { Actor } from '../FightActor.ts';
import type { FightHeroInfo } from '../FightHeroInfo.ts';
import { attributeRecord, type FightNpcInfo } from '../FightNpcInfo.ts';
import { GRID, type SummonRow } from '../vocabulary.ts';

/** The lowest places without a living unit. */
export function getSummonPosition({ count }: SummonRow, { fight, camp }: Actor): number[] {
  return GRID.filter((position) => !fight.heroManager.isTaken(camp, position)).slice(0, count || 1);
}

/** A summon has shares of what its summoner started with, and the summoner's other attributes as they were. */
export function initSummon(row: SummonRow, { fight, notChangeData: from }: Actor): FightNpcInfo {
  const shares = {
    hp: Math.max((from.hp * row.hpPercent) / 100, 1),
    atk: (from.atk * row.atkPercent) / 100,
    def: (from.def * row.defPercent) / 100,
    sp: Math.floor((from.sp * row.spPercent) / 100),
  };
  return attributeRecord(
    { ...from, ...shares },
    {
      ...lookOfHero(fight.book, row.heroId),
      ...skillsOfRow(fight.book, row),
      name: row.name,
      heroId: row.id,
      lv: from.lv,
      ratio: row.ratio || 1,
      isSummon: true,
      summonActionCd: row.summonActionCd,
      summonNum: row.summonNum,
    },
  );
}

/** Ends a dead summon's layers before it is made anew: later they would change the new one by the old one's amounts. */
export function clearForReuse(summon: FightHeroInfo): void {
  summon.removeAllBuff();
  summon.summonNumToParent();
  for (const layer of summon.fight.heroManager.arr.flatMap(({ buffArr }) => buffArr)) {
    if (layer.self === summon && layer.selfAddNum.length) layer.costBuff();
  }
}
