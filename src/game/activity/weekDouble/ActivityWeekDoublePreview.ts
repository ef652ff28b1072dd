/*
 * Lists the days of the tier chosen on the page in a panel, using the same line items as the page,
 * so they can be claimed from here too.
 */
import { getInstance, registerView } from '../../../core/registry.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { ActivityWeekDoubleList } from './ActivityWeekDoubleList.ts';

/** All days of the tier that the page shows. */
export class ActivityWeekDoublePreview extends smallPanel('ActivityWeekDouble/ActivityWeekDoublePreview') {
  override initData(): void {
    const gift = getInstance('ActivityWeekDoubleService');
    EuiUtil.setListData(this.x_list, ActivityWeekDoubleList, gift.getLineArr(gift.index));
  }
}
registerView('ActivityWeekDoublePreview', ActivityWeekDoublePreview);
