/*
 * Lists the kinds of awards that can be bought back, with the missed runs, the award and the price
 * of each. Opening the panel has `RetrieveService` ask the server again; its reply, a purchase or
 * a change in the goods then redraws the whole list from the service's state.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { RetrieveListBaseItem } from '../../../ui/cells.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { showCost } from '../../common/cost.ts';
import type { Retrieval } from './RetrieveService.ts';

const retrievals = () => getInstance('RetrieveService');

class RetrieveListUi extends RetrieveListBaseItem<Retrieval> {
  override dataChange({ type, name, count, getAward, cost }: Retrieval): void {
    // The award is "" if the arena is closed or no feature offers one. Button and price then hide,
    // but the title and the count stay.
    const award = retrievals().getPropBytype(type, count, getAward);
    // Turns false once `awardCall` has noted the purchase, which swaps the count and the button
    // for the done mark.
    const isLeft = retrievals().getCanRe(type);
    this.x_title.text = name;
    this.x_count.text = isLeft ? fillIn(T.RETRIEVE_TIMES, [count]) : '';
    this.x_list.show(award);
    showCost(this.price, cost, { times: count });
    this.x_btn.visible = isLeft && award !== '';
    this.price.box.visible = this.x_btn.visible;
    this.x_done.visible = !isLeft;
    onTap(this.x_btn, () => retrievals().award(type));
  }
}

/** What the player missed yesterday. */
export class RetrieveUi extends smallPanel('Retrieve/Retrieve') {
  override initData(): void {
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.RETRIEVE_MSG);
    this.addMessage(MsgCMD.RETRIEVE_AWARD);
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
    retrievals().getMsg();
  }
  override recvMsg(): void {
    this.x_list.setData(retrievals().getArr(), RetrieveListUi);
  }
}
registerView('RetrieveUi', RetrieveUi);
