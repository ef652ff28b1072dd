/** The camps of the camp trial in its tables, with their levels and awards. */
import { fromTables } from '../../core/fromTables.ts';
import { Table } from '../../core/Table.ts';
import { TxtContents as T } from '../../core/texts.ts';
import type { RankBand } from '../../game/common/rankRow.ts';
import type { Row } from '../../schema/types.ts';
import { fillIn } from '../../ui/TipsControl.ts';

export const CAMPS: readonly number[] = [1, 2, 3, 4];

export type CampLevel = Readonly<Row<'raceLevelConfig'>>;
export type CampAward = Readonly<Row<'raceAwardConfig'>>;
/** A place in the order of a camp's levels. */
export type Step = Pick<CampLevel, 'chapter' | 'level'>;

export const levelOf = (id: number): CampLevel | null => (id > 0 ? Table.get('raceLevelConfig', id) : null);
export const levelsOf = fromTables((type: number): readonly CampLevel[] =>
  Table.findArrByObj('raceLevelConfig', { type }),
);
export const awardsOf = fromTables((type: number): readonly CampAward[] =>
  Table.findArrByObj('raceAwardConfig', { type }),
);
export const bandsOf = (camp: number): RankBand[] =>
  Table.getAll('raceRankConfig')
    .filter(({ race }) => (race || 1) === camp)
    .map(({ firstRank: from, lastRank: to, award }) => ({ from, to, award }));

export const campName = (camp: number): string => Table.get('raceTrialConfig', camp)?.race ?? '';
export const trialName = (camp: number): string => fillIn(T.CAMP_TRIAL_OF, [campName(camp)]);
export function levelWords(id: number): string {
  const row = levelOf(id);
  return row ? fillIn(T.CAMP_FLOOR_LEVEL, [row.chapter, row.level]) : T.CAMP_NO_LEVEL;
}

export const isUpTo = (step: Step, last: Step): boolean =>
  step.chapter < last.chapter || (step.chapter === last.chapter && step.level <= last.level);

/** Whether a level is the last of its chapter. There a run stops, and the player chooses whether to go on. */
export function closesChapter({ chapter, nextId }: CampLevel): boolean {
  const next = levelOf(nextId);
  return !next || next.chapter > chapter;
}

/** The widths of the award bar's parts, in pixels. Each part ends at an award. */
const PARTS = [152, 187, 187] as const;
const AWARD_BAR = 526;

/** How far the award bar of a chapter is filled when `passed` was the last level. */
export function awardBarWidth(awards: readonly Step[], chapter: number, passed: Step | null): number {
  if (!passed || !awards.length || passed.chapter < chapter) return 0;
  if (passed.chapter > chapter) return AWARD_BAR;
  const next = awards.findIndex(({ level }) => level > passed.level);
  if (next < 0) return AWARD_BAR;
  const [from, to] = [awards[next - 1]?.level ?? 0, awards[next]!.level];
  const full = PARTS.slice(0, next).reduce<number>((sum, width) => sum + width, 0);
  return full + ((passed.level - from) / (to - from)) * (PARTS[next] ?? 0);
}
