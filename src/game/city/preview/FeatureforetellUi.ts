/*
 * Shows one row for each preview, in the order the service gives. The previews are read in
 * initData, so a row holds the progress of that moment.
 */
import { getInstance, registerView } from '../../../core/registry.ts';
import type { Touch } from '../../../engine/Node.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { FeatureforetellList } from './FeatureforetellList.ts';

/** Lists the features that are still to come. */
export class FeatureforetellUi extends smallPanel('Featureforetell/Featureforetell', { isBackImg: false }) {
  override initData(): void {
    EuiUtil.setListData(this.x_list, FeatureforetellList, getInstance('FeatureforetellService').getOpenArr());
  }
  override touchTapHandler({ target }: Touch): void {
    // Taps on anything else, such as a row, do nothing here.
    if (target === this.maskImg || target === this.smallPanelBack) this.cost();
  }
}
registerView('FeatureforetellUi', FeatureforetellUi);
