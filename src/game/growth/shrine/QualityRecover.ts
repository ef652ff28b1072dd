import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { Touch } from '../../../engine/Node.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';

/** The qualities that the boxes stand for, in their order. */
const QUALITIES = [1, 2, 3, 4, 5];

/** Things that can be recycled, and the award for all of them. */
interface Recyclable {
  award: string;
  idNum: readonly number[];
}

/** Recycles the things of the ticked qualities, except for those that have come since the player ticked them. */
abstract class QualityRecover extends smallPanel('Shrine/ShrineRecovery') {
  readonly #ticked = new Set<number>();
  /** The ids of the things whose award is shown. Things that come later aren't recycled. */
  #shown: readonly number[] = [];

  protected abstract get words(): { ask: string; none: string };
  protected abstract find(qualities: ReadonlySet<number>): Recyclable;
  protected abstract recycle(ids: readonly number[]): void;

  override initData(): void {
    this.x_askLab.text = this.words.ask;
    this.#toggle(QUALITIES.find((it) => this.find(new Set([it])).idNum.length) ?? QUALITIES[0]!);
  }
  override touchTapHandler({ target }: Touch): void {
    const quality = QUALITIES.find((_, i) => family(this, 'x_quality')[i] === target);
    if (quality) this.#toggle(quality);
    if (target !== this.x_okBtn) return;
    this.cost();
    this.recycle(this.#shown);
  }
  #toggle(quality: number): void {
    if (!this.#ticked.delete(quality)) this.#ticked.add(quality);
    for (const [i, tick] of family(this, 'x_tick').entries()) tick.visible = this.#ticked.has(QUALITIES[i]!);
    const { award, idNum } = this.find(this.#ticked);
    this.#shown = idNum;
    this.x_list.show(award, { merge: true });
    this.x_emptyLab.text = idNum.length ? '' : this.words.none;
  }
}

export class SoulQualityRecover extends QualityRecover {
  override get words(): { ask: string; none: string } {
    return { ask: T.SOULS_BY_QUALITY, none: T.SOUL_NONE_TO_RECYCLE };
  }
  override find(qualities: ReadonlySet<number>): Recyclable {
    return getInstance('SoulService').canRecovery(qualities);
  }
  override recycle(ids: readonly number[]): void {
    getInstance('SoulService').recoverBatch(ids);
  }
}
registerView('SoulQualityRecover', SoulQualityRecover);

export class RelicQualityRecover extends QualityRecover {
  override get words(): { ask: string; none: string } {
    return { ask: T.RELICS_BY_QUALITY, none: T.RELICS_NONE_TO_RECYCLE };
  }
  override find(qualities: ReadonlySet<number>): Recyclable {
    return getInstance('ArtifactService').canRecovery(qualities);
  }
  override recycle(ids: readonly number[]): void {
    getInstance('ArtifactService').recoverBatch(ids);
  }
}
registerView('RelicQualityRecover', RelicQualityRecover);
