import { priceNumber } from '../../../core/numberFormats.ts';
import { Tools } from '../../../ui/Tools.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { numStyle, type PropParsingTools } from '../items/PropParsingTools.ts';

interface Count {
  text: string;
  /** What does not fit beside the count held. */
  secondLine: string;
  font: string;
}

/** Longer ones take two lines. */
const LONGEST = 7;

/** With one unit at most: an icon has no room for more. */
export const inShort = (count: number): string => Tools.digitalConversion(count, true, false, 2);

/** The count on an icon, in the style that its record asks for. */
export function countOf(record: PropParsingTools): Count {
  const amount = inShort(record.num);
  const held = inShort(record.myNum);
  const font = record.isCanAdd() ? FntCMD.PROP_GREEN : FntCMD.PROP_RED;
  const needed = priceNumber(record.num, true);
  const both = `${held}/${needed}`;
  switch (record.numStyle) {
    case numStyle.amount:
      return { text: amount, secondLine: '', font: FntCMD.PROP_WHITE };
    case numStyle.held:
      return { text: held, secondLine: '', font: FntCMD.PROP_WHITE };
    case numStyle.heldOfAmount:
      return both.length > LONGEST
        ? { text: held, secondLine: `/${needed}`, font }
        : { text: both, secondLine: '', font };
    case numStyle.heldOfAmountInLine:
      return { text: both, secondLine: '', font };
    default:
      return { text: '', secondLine: '', font: FntCMD.PROP_WHITE };
  }
}

/** An icon has room for this many digits side by side. */
const DIGITS = 6.4;
/** In digits, for what isn't one. */
const widths: Readonly<Record<string, number>> = { '/': 0.7, w: 1.5, y: 1.5 };

/** Digits on icons that are drawn smaller than this grow, so that they can still be read. */
const READABLE = 0.68;

/** The scale of a count: it shrinks to stay on its icon, and grows on one that is itself `iconScale` small. */
export function fitting(text: string, iconScale = 1): number {
  const width = [...text].reduce((sum, char) => sum + (widths[char] ?? 1), 0);
  return Math.min(Math.max(1, READABLE / iconScale), DIGITS / width);
}
