import { getInstance, registerView } from '../../../core/registry.ts';
import { timer } from '../../../engine/timer.ts';
import { Sound } from '../../../ui/Sound.ts';
import { celebrate } from '../../../ui/tools/celebrate.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { GongXiItem } from '../../bag/gains/GongXiItem.ts';
import { PropParsingTools } from '../../bag/items/PropParsingTools.ts';

const CELL = 120;
/** Milliseconds after which it closes by itself in auto mode, in which nobody may be there to do it. */
const AUTO_CLOSE = 2000;

/** Shows an award that the player has been credited with: that of a quiz, a chest or an event in the city. */
export class AdGongXiUi extends smallPanel('Adventure/AdGongXi')<string> {
  readonly #isAdventure: boolean;
  readonly #frame = this.getChildAt(0)!;

  constructor(award: string, isAdventure = false) {
    super(award);
    this.#isAdventure = isAdventure;
  }

  override initData(award: string): void {
    const { x_list: list } = this;
    const records = PropParsingTools.PropParsing(award);
    for (const [i, record] of records.entries()) record.index = i;
    const width = Math.min(list.width, Math.max(1, records.length) * (CELL + list.spaceX) - list.spaceX);
    Object.assign(list, { x: (this.width - width) / 2, width });
    EuiUtil.setListData(list, GongXiItem, records);
    Sound.playEffect(Sound.GET_AWARD);
    celebrate(this, this.#frame, { x: this.width / 2, y: this.#frame.y + 10 });
    if (this.#isAdventure && getInstance('AdService').isAuto) timer.once(AUTO_CLOSE, this, this.cost);
  }

  override removeViewHandler(): void {
    getInstance('AdManager').gongXiClosed(this.#isAdventure);
  }
}
registerView('AdGongXiUi', AdGongXiUi);
