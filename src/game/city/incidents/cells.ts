/*
 * Paints the cells of a city event's window: the possible answers of a question, the material of
 * an exchange and the goods of a store. A cell gets its data through dataChange and adds no fields
 * of its own. Whether something is answered or bought is asked of MainCityEventService, which also
 * takes the answers and purchases.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { MainCityEventAdItemBaseItem } from '../../../ui/cells.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintEnough } from '../../../ui/tools/paintEnough.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';
import { PropParsingTools } from '../../bag/items/PropParsingTools.ts';
import { heldOfNeeded } from '../../common/cost.ts';
import { showGoods } from '../../common/goods.ts';
import type { CityEvent, EventOf, eventType, GoodsRow, Option } from './records.ts';

const ANSWERED_ALREADY = 202;

const service = () => getInstance('MainCityEventService');

export class MainCityEventAsItem extends sceneItem('MainCityEvent/MainCityEventAsItem')<Option & { event: CityEvent }> {
  override dataChange({ id, name, event }: Option & { event: CityEvent }): void {
    const outcome = service().outcomeOf(event);
    this.x_lab.text = name;
    this.x_hook.visible = outcome?.answer === id;
    // Without an outcome the skin ends in 6, but the hook is hidden then, since an undefined
    // answer equals no id.
    this.x_hook.skin = `Adventure/Answer/adAnImg${outcome?.isSuccess ? 7 : 6}.png`;
    for (const node of [this.x_bg, this.x_lab]) onTap(node, () => choose(event, id));
  }
}

function choose(event: CityEvent, answer: number): void {
  // The outcome is looked up at the tap, not when the cell was painted, so a cell painted before
  // the answer still refuses a second one.
  if (!service().outcomeOf(event)) service().answer(event, answer);
  else {
    TipsControl.showById(ANSWERED_ALREADY);
    Message.send(MsgCMD.MAIN_CITY_REMOVE);
  }
}

/** The material that an exchange asks for. */
export class MainCityEventNandLItem extends sceneItem('MainCityEvent/MainCityEventNandLItem')<string> {
  override dataChange(cost: string): void {
    const item = new PropParsingTools(cost);
    this.x_icon.skin = item.icon;
    this.x_cost.text = heldOfNeeded(item);
    paintEnough(this.x_cost, item.isCanAdd());
    onTap(this.x_icon, () => item.addTip());
  }
}

interface Offered {
  store: EventOf<typeof eventType.store>;
  row: GoodsRow;
}

export class MainCityEventAdItem extends MainCityEventAdItemBaseItem<Offered> {
  override dataChange({ store, row }: Offered): void {
    // A row whose topUpId has a tier costs that tier's money; any other costs row.cost.
    const tier = Table.get('topUpConfig', row.topUpId);
    showGoods(this.goods, {
      award: row.award,
      price: tier ? { money: tier.price } : row.cost,
      limit: { bought: Number(service().getIsBuy(store, row.id)), most: 1 },
      buy: () => service().buy(store, row),
    });
  }
}
