/*
 * Lists the goods of the event's shop and shows how much of the material the player owns. Rows,
 * limits and purchases come from FireCityStoreService; a tap on a price leads to its offer. A
 * purchase or a change of the income redraws both the list and the amount, since either can alter
 * what the player owns.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance2, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { showTimeLeft } from '../../../game/activity/page.ts';
import { costItems } from '../../../game/common/cost.ts';
import { showGoods } from '../../../game/common/goods.ts';
import { Tools } from '../../../ui/Tools.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { FireCityStoreItemBaseItem } from '../../cells.ts';
import type { CityGoods } from './FireCityStoreService.ts';

/** The width of the box with the player's material, how many characters fit in, and the width for each further one. */
const BOX = { w: 103, fits: 6, more: 12 } as const;

const store = () => getInstance2('FireCityStoreService');

class FireCityStoreItem extends FireCityStoreItemBaseItem<CityGoods> {
  override dataChange(row: CityGoods): void {
    showGoods(this.goods, {
      award: row.award,
      price: row.cost,
      limit: store().limitOf(row),
      buy: () => store().offer(row),
    });
  }
}

export class FireCityStore extends smallPanel('Game2/FireCity/FireCityStore') {
  override initData(): void {
    showTimeLeft(this.x_tips1, getInstance2('FireCityService').activityId);
    this.x_tips2.text = T.FIRECITY6;
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.FIRECITY_STORE_BUY_SUCCESS);
    this.addMessage(MsgCMD.FIRECITY_INCOME_SUCCESS);
  }
  override recvMsg(): void {
    const goods = store().getGoods();
    this.x_list.setData(goods, FireCityStoreItem);
    // The first goods decide which material the box shows, so the goods are taken to share one
    // currency. Without goods or a cost the box stays as it is.
    const [item] = costItems(goods[0]?.cost);
    if (!item) return;
    this.x_costIcon.skin = item.smallIcon;
    const words = Tools.digitalConversion(item.myNum);
    this.x_costNum.text = words;
    // Widens the box for long numbers only: eight characters give 103 + 12 * 2 = 127, six or fewer
    // give 103.
    this.x_costBg.width = BOX.w + BOX.more * Math.max(0, words.length - BOX.fits);
  }
}
registerView('FireCityStore', FireCityStore);
