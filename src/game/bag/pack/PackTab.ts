/*
 * Draws a tab's name, red dot and chosen look, and hands a tapped tab to the callback that the
 * list carries. The tab itself changes nothing when tapped.
 */
import { TxtContents as T } from '../../../core/texts.ts';
import { spaced } from '../../../engine/text/spaced.ts';
import { ShopBtnItemBaseItem } from '../../../ui/cells.ts';
import type { Tab } from './tabs.ts';

const look = {
  chosen: { skin: 'PublicImage/Img_public_tabBtn1.png', color: '#ffffff' },
  other: { skin: 'PublicImage/Img_public_tabBtn2.png', color: '#544339' },
} as const;

/** A tab of the bag. The list's parameter is called with the one that is tapped. */
export class PackTab extends ShopBtnItemBaseItem {
  override dataChange({ index, isRed }: Tab): void {
    this.x_name.text = spaced(T.PACK_TABS[index] ?? '');
    // Asked only when the tab gets its data, so a later change needs new data to show.
    this.x_red.visible = isRed();
  }
  override refreshOpt(chosen: boolean): void {
    const { skin, color } = look[chosen ? 'chosen' : 'other'];
    this.x_btn.skin = skin;
    this.x_name.color = color;
  }
  override touchHandler(): void {
    // A list without a callback ignores the tap.
    const choose = this.baseList?.parameter as ((tab: Tab) => void) | undefined;
    choose?.(this.data as Tab);
  }
}
