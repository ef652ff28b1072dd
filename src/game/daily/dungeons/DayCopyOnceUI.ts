/*
 * Lets the player set how many sweeps each dungeon gets and start them together. The chosen counts
 * belong to the service's `once`; a row holds a copy for its buttons and passes every tap on to
 * `once`. The panel draws its rows from `onceArr` and redraws on DAYCOPY_CHANGE_ONCE, while the
 * message of an answered sweep leads to cost() instead.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import type { Touch } from '../../../engine/Node.ts';
import { whileHeld } from '../../../ui/tools/hold.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { showCost } from '../../common/cost.ts';
import { iconOf } from './kinds.ts';
import type { Share } from './OnceSweep.ts';

const dungeons = () => getInstance('DayCopyService');

class DayCopyOnceListUI extends sceneItem('DayCopy/DayCopyOnceList')<Share> {
  #count = 0;

  constructor() {
    super();
    whileHeld(this.x_btn1, () => this.#choose(this.#count - 1));
    whileHeld(this.x_btn2, () => this.#choose(this.#count + 1));
    onTap(this.x_minBtn, () => this.#choose(0));
    onTap(this.x_maxBtn, () => this.#choose(dungeons().once.mostOf(this.data.type)));
  }
  override dataChange({ type, free, cost }: Share): void {
    this.x_img.skin = iconOf(type);
    // Free and bought sweeps count together here: 2 free and 1 bought show as 3.
    this.#show(free + cost);
  }
  #choose(count: number): void {
    const { type } = this.data;
    // Keeps the count between 0 and what the dungeon allows. With a limit of 5, a step up from 5
    // gives 6 and is cut back to 5.
    this.#show(Math.max(0, Math.min(count, dungeons().once.mostOf(type))));
    // Passes on the limited #count, not the raw argument, so #show has to run first.
    dungeons().once.choose(type, this.#count);
  }
  #show(count: number): void {
    this.#count = count;
    this.x_lab1.text = this.x_numLab.text = count;
  }
}

/** Sweeps several dungeons at once. */
export class DayCopyOnceUI extends smallPanel('DayCopy/DayCopyOnce') {
  override initData(): void {
    // Has to come before #show, which reads the `onceArr` prepared here.
    dungeons().once.onceInit(dungeons().sweepable);
    this.#show();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.DAYCOPY_CHANGE_ONCE);
    this.addMessage(MsgCMD.DAYCOPY_ONCEMOPUP);
  }
  override recvMsg(...[event]: Received): void {
    if (event === MsgCMD.DAYCOPY_ONCEMOPUP) this.cost();
    else this.#show();
  }
  #show(): void {
    EuiUtil.setListData(this.x_list, DayCopyOnceListUI, dungeons().once.onceArr);
    const [id, type] = dungeons().price.split(':');
    // Takes the item from the price of one try, but puts the total for all bought sweeps in place
    // of its amount.
    showCost({ icon: this.x_smIcon, amount: this.x_costNum }, `${id}:${type}:${dungeons().getCostNumLab()}`);
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_btn) dungeons().onecMopUp();
  }
}
registerView('DayCopyOnceUI', DayCopyOnceUI);
