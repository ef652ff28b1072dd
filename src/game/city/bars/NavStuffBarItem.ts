import { MsgCMD } from '../../../core/events.ts';
import { digitalConversion } from '../../../core/numberFormats.ts';
import { getInstance } from '../../../core/registry.ts';
import type { Touch } from '../../../engine/Node.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';
import { itemType } from '../../bag/items/itemType.ts';
import { PropParsingTools } from '../../bag/items/PropParsingTools.ts';
import { currency, goTo, TO_INGOTS } from '../places.ts';

/** Up to this number, ingots are written out in full. */
const LONGEST = 99_999_999_999_999;

/** How many the player has of one thing, and the way to more. */
export class NavStuffBarItem extends sceneItem('NavStuffBar/NavStuffBarItem')<string> {
  #record: PropParsingTools | undefined;

  override addViewHandler(): void {
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
    // Some currencies aren't in the bag, but only in the state of their activity.
    this.addMessage(MsgCMD.ACTIVITY_STATE);
  }
  override recvMsg(): void {
    this.dataChange(this.data);
  }

  override dataChange(element: string): void {
    this.#record = new PropParsingTools(element);
    const { smallIcon, myNum } = this.#record;
    this.x_icon.skin = smallIcon;
    this.x_myNum.text =
      this.#is(currency.ingot) && myNum <= LONGEST
        ? String(myNum)
        : digitalConversion(myNum, false, myNum >= 100_000_000);
  }
  #is(id: number): boolean {
    return this.#record?.type === itemType.currency && this.#record.id === id;
  }

  override touchTapHandler({ target }: Touch): void {
    if (target !== this.x_bg && target !== this.x_addIngot) return;
    if (this.#is(currency.ingot)) getInstance('PackService').jumpView(TO_INGOTS);
    else if (this.#is(currency.copper)) goTo('offering');
    else this.#record?.addSource();
  }
}
