import { getInstance } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import type { Touch } from '../../engine/Node.ts';
import { fillIn } from '../../ui/TipsControl.ts';
import { smallPanel } from '../../ui/views/scenes.ts';
import { CountPicker } from './CountPicker.ts';
import { showCosts } from './cost.ts';
import { type PricedRow, payableLevels } from './payableLevels.ts';

interface LevelChoice {
  title: string;
  /** From the present level on. */
  rows: readonly (PricedRow & { readonly lv: number })[];
  raise(levels: number): void;
}

class LevelCount extends smallPanel('PublicPanel/LevelCount')<LevelChoice> {
  readonly #picker = new CountPicker(this.picker, (count) => this.#show(count));

  override initData({ title, rows }: LevelChoice): void {
    this.x_title.text = title;
    const most = payableLevels(rows).lv;
    this.#picker.reset(most, most);
  }
  override touchTapHandler({ target }: Touch): void {
    if (target !== this.x_okBtn) return;
    this.data.raise(this.#picker.count);
    this.cost();
  }

  #show(count: number): void {
    const { rows } = this.data;
    const now = rows[0]?.lv ?? 0;
    this.x_levels.text = fillIn(T.LEVELS_FROM_TO, [now, now + count]);
    showCosts(this.costs, payableLevels(rows, count).cost);
  }
}

/**
 * Asks the player how many levels he wants, up to as many as he can pay for. Check first that he can pay for one.
 *
 *     askLevels({ title, rows: chain.from(lv), raise: (count) => this.levelUp(count) });
 */
export const askLevels = (choice: LevelChoice): void =>
  getInstance('ViewControl').addSmallPanel(new LevelCount(choice));
