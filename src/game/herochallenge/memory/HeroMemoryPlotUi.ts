import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import type { Touch } from '../../../engine/Node.ts';
import { timer } from '../../../engine/timer.ts';
import type { Row } from '../../../schema/types.ts';
import { Dialogue } from '../../common/Dialogue.ts';
import { LAST } from './past.ts';

export interface Story {
  plotId: number;
  /** Called when the story has ended or was skipped, but not when the pop-up closes because the player leaves. */
  told?(): void;
}

/** Tells a story of the past chapters. A story with a broken line ends there, so that the game goes on. */
export class HeroMemoryPlotUi extends Dialogue<Story, Readonly<Row<'pastPlotConfig'>>> {
  override initData({ plotId }: Story): void {
    this.prepare();
    const [first] = Table.findArrByObj('pastPlotConfig', { plotId });
    if (first) this.begin(first);
    else timer.callLater(this, this.#end);
  }

  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_jumpBtn) this.#end();
    else this.cost();
  }

  /** A tap leads to the next line. */
  override cost(): void {
    if (!this.model) return;
    const { nextId } = this.model;
    const next = nextId === LAST ? null : Table.get('pastPlotConfig', nextId);
    if (next) this.handleText(next);
    else this.#end();
  }

  /** Closes the pop-up before `told` is called, because that may open the next story. */
  #end(): void {
    this.costView();
    this.data.told?.();
  }
}
registerView('HeroMemoryPlotUi', HeroMemoryPlotUi);

/** Tells the stories one after the other. The id 0 stands for none. */
export function tellStories(plotIds: readonly number[], told?: () => void): void {
  const [plotId, ...others] = plotIds.filter((id) => id > 0);
  if (!plotId) told?.();
  else
    getInstance('ViewControl').addSmallPanel(
      makeView('HeroMemoryPlotUi', { plotId, told: () => tellStories(others, told) }),
    );
}
