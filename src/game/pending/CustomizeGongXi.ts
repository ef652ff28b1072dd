import { getInstance, makeView } from '../../core/registry.ts';
import { PropParsingTools } from '../bag/items/PropParsingTools.ts';

/** The result of the wish-hero draws, with "draw again"; `type` 2 is the custom recruit. Until then: the usual gains. */
export function openCustomizeGongXi({ award }: { award: string; recruitType: number; type: 2 }): void {
  getInstance('ViewControl').addSmallPanel(makeView('PropGongXiUi', PropParsingTools.PropParsingNotGroup(award)));
}
