/*
 * Draws the two kinds of cell in which a gallery lists its things: a small icon and a full card.
 * Each cell redraws itself from the entry it is given and keeps no state; a tap calls the entry's
 * select, which changes the selection and redraws the lists. The fragment bar is shared with the
 * gallery's unlock page, which has a longer one.
 */
import { TxtContents as T } from '../../../core/texts.ts';
import type { Image } from '../../../engine/Image.ts';
import type { Label } from '../../../engine/Label.ts';
import { Contents } from '../../../ui/Contents.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';
import { showStars } from '../stars.ts';
import type { GalleryEntry } from './entry.ts';

export interface Shown extends GalleryEntry {
  isSelected: boolean;
  select(): void;
}

const CARD_BAR = 112;

export function showFragments(bar: Image, count: Label, full: number, { held, need }: GalleryEntry['fragments']): void {
  // With a full width of 112, 30 of 40 fragments give 84, and 50 of 40 stop at 112 though the text
  // says 50/40. A need of 0 gives an empty, hidden bar instead of a division by zero.
  bar.width = need ? full * Math.min(1, held / need) : 0;
  bar.visible = bar.width > 0;
  count.text = `${held}/${need}`;
}

function showMarks(cell: Record<'x_icon' | 'x_select' | 'x_used' | 'x_red', Image>, entry: Shown): void {
  cell.x_icon.skin = entry.icon;
  cell.x_icon.gray = !entry.owned;
  cell.x_select.visible = entry.isSelected;
  cell.x_used.visible = entry.owned?.isUsed ?? false;
  cell.x_red.visible = entry.isRed;
}

export class GalleryIcon extends sceneItem('PublicPanel/GalleryIcon')<Shown> {
  override dataChange(entry: Shown): void {
    showMarks(this, entry);
    onTap(this.x_icon, entry.select);
  }
}

export class GalleryCard extends sceneItem('PublicPanel/GalleryCard')<Shown> {
  override dataChange(entry: Shown): void {
    const { owned } = entry;
    showMarks(this, entry);
    this.x_name.text = entry.name;
    this.x_name.color = Contents.nameColour(entry.quality);
    this.x_owned.visible = owned !== undefined;
    this.x_lock.visible = this.x_missing.visible = !owned;
    // Something not owned gets level 0 and no stars, so nothing stays from the entry that the cell
    // showed before.
    this.x_lv.text = `${owned?.lv ?? 0}${T.JI}`;
    showStars(this.x_stars, owned?.stars ?? 0);
    showFragments(this.x_progress, this.x_count, CARD_BAR, entry.fragments);
    onTap(this.x_ground, entry.select);
  }
}
