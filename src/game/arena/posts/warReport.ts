import { getInstance, register } from '../../../core/registry.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import type { Tallies } from '../../battlestage/results/FightHitInfoUi.ts';
import { knownFields, readJson } from '../../social/chat/json.ts';
import { reportOf } from './reportOf.ts';

export type ReportEntry = Tallies & { heroId: number };
/** The statistics of a fight, as the server keeps them for other players to see. */
export type WarReport = Record<'attackers' | 'defenders', ReportEntry[]>;

const BLANK: ReportEntry = { heroId: 0, allAtkNum: 0, allHitNum: 0, allAddHpNum: 0, atk: 0, hit: 0, addHp: 0 };
/** The places of the grid and the support slot. */
const MOST_ENTRIES = 10;

/** Reads a report that another player's client has written; undefined if the text isn't one. */
export function readWarReport(text: string): WarReport | undefined {
  const record = readJson(text);
  if (!record) return undefined;
  const report = { attackers: entriesIn(record, 'attackers'), defenders: entriesIn(record, 'defenders') };
  return report.attackers.length ? report : undefined;
}

function entriesIn(record: object, side: keyof WarReport): ReportEntry[] {
  const entries: unknown = Reflect.get(record, side);
  if (!Array.isArray(entries)) return [];
  const records = entries.filter((it) => typeof it === 'object' && it !== null);
  return records.slice(0, MOST_ENTRIES).map((it) => knownFields(it, BLANK));
}

export class OfficePostWarReportService {
  /** The statistics of the last fight of a type. */
  warReportData(fightType: number = FightCMD.OFFICEPOST): WarReport {
    return reportOf(getInstance('FightControl').getFightService(fightType).heroManager);
  }
}
register('OfficePostWarReportService', OfficePostWarReportService);
