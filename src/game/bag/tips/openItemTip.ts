import { getInstance, makeView } from '../../../core/registry.ts';
import type { PropParsingTools } from '../items/PropParsingTools.ts';

export function openItemTip(record: PropParsingTools): void {
  getInstance('ViewControl').addSmallPanel(makeView('TipProp', record));
}
