import { getInstance, registerView } from '../../../core/registry.ts';
import type { Touch } from '../../../engine/Node.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';

/** Offers the privilege of more quick idles to a player who has used all of the day. */
export class AdTeQuanUi extends smallPanel('Adventure/AdTeQuan') {
  override initData(): void {
    const settings = getInstance('GameConfigControl');
    this.x_lab3.text = `+${settings.getValToNum('privilege_first_rapid_combat')}`;
    this.x_lab5.text = `+${settings.getValToNum('privilege_rapid_combat_frequency')}`;
  }

  override touchTapHandler({ target }: Touch): void {
    if (target !== this.x_seeBtn) return;
    this.cost();
    getInstance('ViewControl').addPanel('PrivilegedStoreService');
  }
}
registerView('AdTeQuanUi', AdTeQuanUi);
