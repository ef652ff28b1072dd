/*
 * Draws one cell of the bag's list from the plain description that `inBag` makes of any thing.
 * `dataChange` gets null for the cells that only fill up the list, and both ways of drawing set
 * the same parts, so nothing of the previous thing stays visible. A tap describes the thing anew
 * and opens its tip.
 */
import { getInstance } from '../../../core/registry.ts';
import type { Touch } from '../../../engine/Node.ts';
import { PackListBaseItem } from '../../../ui/cells.ts';
import { showQualityFrame } from '../../../ui/tools/nodes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { inShort } from '../icon/countText.ts';
import { type Holding, type InBag, inBag } from './holding.ts';

const EMPTY = 'PublicImage/img_prop_default.png';
const BAR = 74;

/** A slot of the bag, filled or empty. */
export class PackListUi extends PackListBaseItem {
  /**
   * Undefined in an empty slot, which is how a tap there is ignored.
   */
  info: Holding | undefined;

  override dataChange(info: Holding | null): void {
    this.info = info ?? undefined;
    this.removeList();
    if (info) this.#show(inBag(info));
    else this.#showEmpty();
  }
  override removeList(): void {
    showQualityFrame(this.x_mcBox, 0);
  }

  override touchHandler({ target }: Touch): void {
    if (!this.info || target !== this.x_icon) return;
    const tip = inBag(this.info).openTip();
    // Some things open their tip by themselves and return nothing to add here.
    if (tip) getInstance('ViewControl').addSmallPanel(tip);
  }

  /**
   * `count` has no default on purpose: undefined shows no number, while 0 is written as 0.
   */
  #show({ id, type, count, needed = 0, level = 0, isWorn = false, isRed = false, suit = '' }: InBag): void {
    const { icon, quality, debrisImg } = getInstance('ItemLooks').of(id, type);
    this.x_icon.skin = icon;
    this.x_attImg.skin = suit;
    this.x_dress.visible = isWorn;
    this.x_shardImg.visible = debrisImg !== '';
    this.x_red.visible = isRed;
    this.#showCount(count, needed);
    this.#showLevel(level);
    showQualityFrame(this.x_mcBox, quality);
  }
  #showEmpty(): void {
    this.x_icon.skin = EMPTY;
    this.x_attImg.skin = '';
    for (const mark of [this.x_dress, this.x_shardImg, this.x_red]) mark.visible = false;
    this.#showCount(undefined, 0);
    this.#showLevel(0);
  }

  /** Shards fill a bar until there are enough. */
  #showCount(count: number | undefined, needed: number): void {
    const held = count === undefined ? '' : inShort(count);
    const words = needed ? `${held}/${needed}` : held;
    this.x_fntRunTime.rushFntHBox(this.x_numBox, words, FntCMD.PROP_WHITE, FntCMD.BOTTOM, FntCMD.RIGHT);
    this.x_barBg.visible = needed > 0;
    this.x_bar.visible = needed > 0 && Boolean(count);
    // With 20 of 40 shards the bar is 74 * 0.5 = 37 wide; 60 of 40 would give 111 and is held at
    // 74. Without `needed` there is nothing to divide by.
    if (needed) this.x_bar.width = BAR * Math.min(1, (count ?? 0) / needed);
  }
  #showLevel(level: number): void {
    // Level 0 is written as an empty text, so things without levels show none.
    this.x_lvRunTime.rushFntHBox(this.x_lvBox, level || '', FntCMD.PROP_WHITE, FntCMD.TOP, FntCMD.RIGHT);
  }
}
