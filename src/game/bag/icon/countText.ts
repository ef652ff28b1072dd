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

/** The count on an icon, in the style that its record asks for. */
export function countOf(record: PropParsingTools): Count {
  const amount = Tools.digitalConversion(record.num, true);
  const held = Tools.digitalConversion(record.myNum, true);
  const font = record.isCanAdd() ? FntCMD.PROP_GREEN : FntCMD.PROP_RED;
  const both = `${held}/${amount}`;
  switch (record.numStyle) {
    case numStyle.amount:
      return { text: amount, secondLine: '', font: FntCMD.PROP_WHITE };
    case numStyle.held:
      return { text: held, secondLine: '', font: FntCMD.PROP_WHITE };
    case numStyle.heldOfAmount:
      return both.length > LONGEST
        ? { text: held, secondLine: `/${amount}`, font }
        : { text: both, secondLine: '', font };
    case numStyle.heldOfAmountInLine:
      return { text: both, secondLine: '', font };
    default:
      return { text: '', secondLine: '', font: FntCMD.PROP_WHITE };
  }
}
