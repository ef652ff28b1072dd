/*
 * Turns the roster of a finished fight into a WarReport, with camp 0 as the attackers and camp 1
 * as the defenders.
 */
import type { FightHeroInfoManager } from '../../battle/core/FightHeroInfoManager.ts';
import type { Camp } from '../../battle/core/vocabulary.ts';
import type { ReportEntry, WarReport } from './warReport.ts';

/** The statistics of a fight that is over. */
export function reportOf(roster: FightHeroInfoManager): WarReport {
  // The camp's totals are repeated in each entry, beside the hero's own tallies.
  const entriesOf = (camp: Camp): ReportEntry[] =>
    roster.getHerosByCamp(camp, false).map(({ data, allAtkNum, allHitNum, allAddHpNum }) => ({
      heroId: data.heroConfigId,
      allAtkNum,
      allHitNum,
      allAddHpNum,
      ...roster.allHitInfo[camp],
    }));
  return { attackers: entriesOf(0), defenders: entriesOf(1) };
}
