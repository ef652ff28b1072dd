/*
 * Shows draw records on two tabs, one for the whole server and one for the player. The panel takes
 * both lists from the service when it opens, and a tab change only swaps which one is shown. A
 * record holds a name and a prize id; the item looks the prize up in the table to word it.
 */
import { getInstance, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import { Contents } from '../../../ui/Contents.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { PropParsingTools } from '../../bag/items/PropParsingTools.ts';
import { TabRow } from '../../common/choice.ts';
import type { DrawRecord } from './ActivTreasureService.ts';

class ActivTreaRecordItem extends sceneItem('ActivTreasure/ActivTreaRecordItem')<DrawRecord> {
  override dataChange({ name, id }: DrawRecord): void {
    const row = Table.get('activityTreasureConfig', id);
    // An id that the table lacks gives no prize: the name stays, the prize text is empty and the
    // colour is that of quality 0.
    const prize = row && new PropParsingTools(row.award);
    this.x_name.text = name;
    this.x_lab.text = T.TREASURE_LAB15;
    this.x_propName.text = prize ? `${prize.name}*${prize.num}` : '';
    this.x_propName.color = Contents.nameColour(prize?.quality ?? 0);
  }
}

/** What the whole server has drawn, and what the player has. */
export class ActivTreaRecord extends smallPanel('ActivTreasure/ActivTreaRecord') {
  override initData(): void {
    const service = getInstance('ActivTreasureService');
    // The order must match the tabs below: index 0 is the server's list, index 1 the player's own.
    const lists = [service.getFunRecord(), service.getOwnRecord()];
    const show = (tab: number) => EuiUtil.setListData(this.x_list, ActivTreaRecordItem, lists[tab] ?? []);
    this.x_title.text = T.TREASURE_LAB7;
    new TabRow(family(this, 'x_tab'), [0, 1], { onChange: show }).showWords([T.TREASURE_LAB13, T.TREASURE_LAB14]);
    // Fills the list for the first tab, so that opening doesn't depend on a tap.
    show(0);
  }
}
registerView('ActivTreaRecord', ActivTreaRecord);
