import type { PassRow } from '../../../src/game/common/pass.ts';
import { grant, joined, type Player, refuse } from '../../area.ts';

/** The ids of the rows whose free and paid awards are claimed. */
export interface PassMarks {
  common: number[];
  advanced: number[];
}
export const noMarks = (): PassMarks => ({ common: [], advanced: [] });

/** The claimed rows in the fields that replies and pushes have for them. */
export const marksAsTexts = ({ common, advanced }: PassMarks): { commonAward: string; advancedAward: string } => ({
  commonAward: common.join('#'),
  advancedAward: advanced.join('#'),
});

/** Grants a row's free award, and the paid one if the pass is bought, unless claimed. Returns what was granted. */
export function claimPassRow(
  player: Player,
  marks: PassMarks,
  row: PassRow,
  has: { isReached: boolean; isBought: boolean },
): string {
  if (!has.isReached) refuse('条件未达成');
  const tracks = [
    [marks.common, row.award] as const,
    ...(has.isBought ? [[marks.advanced, row.superAward] as const] : []),
  ];
  const open = tracks.filter(([claimed]) => !claimed.includes(row.id));
  if (!open.length) refuse('奖励已领取');
  for (const [claimed] of open) claimed.push(row.id);
  return grant(player, joined(open.map(([, award]) => award)));
}
