import { registerWidget } from '../../engine/scene.ts';
import { IconStrip } from '../../ui/widgets/IconStrip.ts';
import { PublicIconUi } from '../bag/icon/PublicIconUi.ts';
import { numStyle, PropParsingTools } from '../bag/items/PropParsingTools.ts';
import { costItems } from './cost.ts';

declare module '../../engine/scene.ts' {
  interface Widgets {
    AwardStrip: AwardStrip;
  }
}

interface AwardOptions {
  /** Elements of the same thing become one icon. */
  merge?: boolean;
  /** How many icons show at most. */
  most?: number;
}

/**
 * The things of an award or a cost.
 *
 *     awardStrip('x_list', { size, pack, rows, named }) // in the scene
 *     this.x_list.show(award, { merge, most });
 *     this.x_list.showCost(cost);
 */
export class AwardStrip extends IconStrip<PublicIconUi> {
  #shown = '';

  /** A tap on a thing opens its tip. */
  show(award: string | undefined, { merge = false, most }: AwardOptions = {}): void {
    const records = merge ? PropParsingTools.PropParsing(award) : PropParsingTools.PropParsingNotGroup(award);
    this.showRecords(records.slice(0, most));
  }

  /** Each thing with "held/needed" in green or red. A tap on one tells where it comes from. */
  showCost(cost: string | undefined, times = 1): void {
    const records = costItems(cost, times);
    for (const record of records) record.numStyle = numStyle.heldOfAmount;
    this.showRecords(records, (record) => record.addSource());
  }

  /** Shows records that the caller has sorted or marked. */
  showRecords(records: readonly PropParsingTools[], tapped?: (record: PropParsingTools) => void): void {
    const things = records.map(({ id, type }) => `${id}:${type}`).join('#');
    const isRefill = things === this.#shown;
    this.#shown = things;
    for (const [i, icon] of this.iconsFor(records.length, () => new PublicIconUi(), isRefill).entries()) {
      const record = records[i];
      icon.initProp(record, { isNamed: this.isNamed, tap: tapped && record && (() => tapped(record)) });
    }
  }
}
registerWidget('AwardStrip', AwardStrip);

/** Shows the first thing of an award on a single icon. */
export function showAward(icon: PublicIconUi, award: string, isNamed = false): PropParsingTools {
  return showOn(icon, new PropParsingTools(award), isNamed);
}

/** Shows a thing on a single icon, without an amount. */
export function showKind(icon: PublicIconUi, thing: string, isNamed = false): PropParsingTools {
  const record = new PropParsingTools(thing);
  record.numStyle = numStyle.none;
  return showOn(icon, record, isNamed);
}

function showOn(icon: PublicIconUi, record: PropParsingTools, isNamed: boolean): PropParsingTools {
  icon.initProp(record, { isNamed });
  return record;
}
