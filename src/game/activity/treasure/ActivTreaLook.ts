/*
 * Lists the lottery's prizes, each with its award and its chance in words. The panel hands the
 * service's prize rows to the list when it opens, and each item draws itself from its row alone.
 */
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { showAward } from '../../common/AwardStrip.ts';
import { chanceWords } from '../chance.ts';
import type { PrizeRow } from './ActivTreasureService.ts';

class ActivTreaLookItem extends sceneItem('ActivTreasure/ActivTreaLookItem')<PrizeRow> {
  override dataChange({ award, showRecruit }: PrizeRow): void {
    showAward(this.x_propRT, award);
    // The chance shown comes from the row's showRecruit field, put into words by chanceWords.
    this.x_name.text = chanceWords(showRecruit);
  }
}

/** The prizes of the lottery with their chances. */
export class ActivTreaLook extends smallPanel('ActivTreasure/ActivTreaLook') {
  override initData(): void {
    this.x_title.text = T.JIANGLIYVLAN;
    EuiUtil.setListData(this.x_list, ActivTreaLookItem, getInstance('ActivTreasureService').getLookArr());
  }
}
registerView('ActivTreaLook', ActivTreaLook);
