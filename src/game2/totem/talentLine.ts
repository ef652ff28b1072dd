/** A talent in words, as tips, previews and successes show it on a dark ground. */
import { TxtContents as T } from '../../core/texts.ts';
import { colouredLine, markupOfLine } from '../../game/social/notice/colouredLine.ts';
import { getAttInfo, valueWords } from './attributes.ts';
import type { TalentPreview } from './collection.ts';
import { talentRow } from './TotemInfo.ts';

const colours = { reached: '8ee88f', locked: 'ffffff' } as const;

/** The most that a talent with a counter can give, as in "(上限：8%)". */
function capWords(talent: number, max: number): string {
  const raised = max > 0 ? getAttInfo(talentRow(talent)).at(-1) : undefined;
  return raised ? `(${T.GUILDBATTLE13}：${valueWords({ ...raised, val: raised.val * max })})` : '';
}

/** Markup for a rich text; empty for a talent that the tables lack. */
export function talentLine({ lv, txt, talent, is, max }: TalentPreview): string {
  const row = talentRow(talent);
  if (!row) return '';
  const words = `[${lv}${txt}] ${row.intro}${capWords(talent, max)}`;
  return markupOfLine(colouredLine([{ words, colour: is ? colours.reached : colours.locked }], 'chat'));
}

export const talentLines = (talents: readonly TalentPreview[]): string =>
  talents.flatMap((it) => talentLine(it) || []).join('<br/>');
