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

/** The most characters in one line. Longer texts take two. */
const LONGEST = 7;

/** A count in short, with one unit at most, because an icon has no room for more. */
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

/** Digits on icons that are drawn smaller than this grow, so that they can still be read. */
const READABLE = 0.68;
/** The width of an icon, less the edges. */
const ROOM = 84;

/** The scale and the width of the box with the count, on an icon that is drawn at `iconScale`. */
export function countSize(iconScale: number): { scale: number; width: number } {
  const scale = Math.max(1, READABLE / iconScale);
  return { scale, width: ROOM / scale };
}
