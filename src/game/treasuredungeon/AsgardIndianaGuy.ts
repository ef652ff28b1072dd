import { getInstance, registerView } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import { TweenManager } from '../../core/TweenManager.ts';
import { family } from '../../engine/family.ts';
import { onTap } from '../../ui/tools/onTap.ts';
import { smallPanel } from '../../ui/views/scenes.ts';
import { showAward } from '../common/AwardStrip.ts';
import { showWon } from '../common/prize.ts';
import { getRotatSpeed } from './wheel.ts';

interface Turntable {
  plot: number;
  /** Rows of the turntable table, clockwise from the top. */
  prizes: readonly number[];
}

const awardOf = (id: number): string => Table.get('palaceTurntableConfig', id)?.award ?? '';

/** A turntable of the dungeon, which can be spun once. The prize is credited before the pointer stops. */
export class AsgardIndianaGuy extends smallPanel('AsgardIndiana/AsgardIndianaGuy')<Turntable> {
  /** The prize to which the pointer is turning; "" before and after that. */
  #award = '';

  override initData({ plot, prizes }: Turntable): void {
    const icons = family(this, 'x_award');
    for (const [i, id] of prizes.entries()) if (icons[i]) showAward(icons[i], awardOf(id));
    onTap(
      this.x_drawBtn,
      () => this.#award || getInstance('AsgardIndianaService').finds.spin(plot, (it) => this.#turn(it)),
    );
  }
  override removeViewHandler(): void {
    this.#show();
  }

  #turn(award: string): void {
    this.#award = award;
    const point = this.data.prizes.findIndex((id) => awardOf(id) === award) + 1;
    if (this.destroyed || !point) {
      this.#show();
      return;
    }
    this.x_drawBtn.gray = true;
    const stop = getRotatSpeed(point, Math.random());
    TweenManager.get(this.x_pointer)
      .to({ rotation: stop - 270 }, 900)
      .to({ rotation: stop - 60 }, 700)
      .to({ rotation: stop }, 600)
      .wait(300)
      .call(() => this.cost());
  }
  #show(): void {
    if (!this.#award) return;
    showWon(this.#award);
    this.#award = '';
  }
}
registerView('AsgardIndianaGuy', AsgardIndianaGuy);
