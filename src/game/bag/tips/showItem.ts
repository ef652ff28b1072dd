import { getInstance, makeView } from '../../../core/registry.ts';
import type { Label } from '../../../engine/Label.ts';
import type { Node } from '../../../engine/Node.ts';
import { Contents } from '../../../ui/Contents.ts';
import { lowerPlate } from '../../../ui/tools/cutOut.ts';
import type { BaseSmallPanel } from '../../../ui/views/BaseSmallPanel.ts';
import type { PublicIconUi } from '../icon/PublicIconUi.ts';
import { numStyle, PropParsingTools } from '../items/PropParsingTools.ts';

interface ItemHead {
  x_propRT: PublicIconUi;
  x_name: Label;
}
interface Described extends BaseSmallPanel {
  x_desc: Label;
  x_ground: Node;
}

/** Fills the head of a tip, and returns the record that its icon shows. */
export function showItem({ x_propRT, x_name }: ItemHead, id: number, type: number): PropParsingTools {
  const record = new PropParsingTools(`${id}:${type}:0`);
  record.numStyle = numStyle.none;
  x_propRT.initProp(record, { tap: 'none' });
  x_name.text = record.name;
  x_name.color = Contents.nameColour(record.quality);
  return record;
}

/** Says what a thing is. The plate becomes as high as the words need it. */
export function describe(tip: Described, words: string): void {
  const { x_desc: label, x_ground: plate } = tip;
  label.text = words;
  lowerPlate(tip, plate, label.height - label.textHeight);
}

/** Leads from a tip to the places where its thing comes from. */
export function closeForSources(tip: BaseSmallPanel, id: number, type: number): void {
  tip.cost();
  getInstance('ViewControl').addSmallPanel(makeView('PackSourceUI', { id, type }));
}
