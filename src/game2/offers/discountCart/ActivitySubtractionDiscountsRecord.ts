/*
 * Shows the purchases of the discount cart as lines of text. The panel takes the finished and
 * sorted records from the service in initData, and each row only formats the one it is given.
 */
import { getInstance2, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';

interface Purchase {
  readTime: string;
  name: string;
  num: number;
}

class ActivitySubtractionDiscountsRecordItem extends sceneItem(
  'Game2/ActivitySubtractionDiscounts/ActivitySubtractionDiscountsRecordItem',
)<Purchase> {
  override dataChange({ readTime, name, num }: Purchase): void {
    // A num of 0 drops the "*" part. The service delivers 0 when no item could be read from the
    // award, so such a row ends with the name.
    this.x_lab.text = `${readTime}\t${T.SUBTRACTIONDISCOUNTS14}${name}${num ? `*${num}` : ''}`;
  }
}

/** What the player has bought, the newest first. */
export class ActivitySubtractionDiscountsRecord extends smallPanel(
  'Game2/ActivitySubtractionDiscounts/ActivitySubtractionDiscountsRecord',
) {
  override initData(): void {
    this.x_list.emptyText = T.ZANWU + T.SUBTRACTIONDISCOUNTS13;
    const records = getInstance2('ActivitySubtractionDiscountsService').getRecordArr();
    EuiUtil.setListData(this.x_list, ActivitySubtractionDiscountsRecordItem, records);
  }
}
registerView('ActivitySubtractionDiscountsRecord', ActivitySubtractionDiscountsRecord);
