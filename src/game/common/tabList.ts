import { spaced } from '../../engine/text/spaced.ts';
import { ShopBtnItemBaseItem } from '../../ui/cells.ts';
import type { ABaseList } from '../../ui/list/ABaseList.ts';
import { onTap } from '../../ui/tools/onTap.ts';
import { paintTab } from './choice.ts';

interface ShownTab {
  words: string;
  isRed(): boolean;
  isOpen: boolean;
  tapped(): void;
}

class TabCell extends ShopBtnItemBaseItem<ShownTab> {
  override dataChange({ words, isOpen, tapped }: ShownTab): void {
    this.x_name.text = spaced(words);
    paintTab(this.x_btn, this.x_name, isOpen);
    onTap(this.x_btn, isOpen ? undefined : tapped);
    this.showDot();
  }
  showDot(): void {
    this.x_red.visible = this.data?.isRed() === true;
  }
}

interface TabListOptions<Tab> {
  open: Tab;
  words(tab: Tab): string;
  isRed?(tab: Tab): boolean;
  /** Another tab was tapped. The view shows the tabs again if it takes the choice. */
  onChange(tab: Tab): void;
}

/** Which tab of a list was open when it was last filled. */
const openTabs = new WeakMap<ABaseList, unknown>();

/**
 * Fills the kit's `tabList`. Where there are more tabs than fit, it scrolls only when another tab is open than before,
 * and only until that tab is in sight.
 *
 *     showTabs(this.x_tabList, shops, { open, words: (it) => it.name, isRed: (it) => it.hasRed(), onChange });
 */
export function showTabs<Tab>(list: ABaseList, tabs: readonly Tab[], options: TabListOptions<Tab>): void {
  const { open, words, isRed, onChange } = options;
  const scrolled = list.hScrollBar.value;
  const shown = (tab: Tab): ShownTab => ({
    words: words(tab),
    isRed: () => isRed?.(tab) === true,
    isOpen: tab === open,
    tapped: () => onChange(tab),
  });
  list.setData(tabs.map(shown), TabCell);
  const left = tabs.indexOf(open) * (list.itemWidth + list.gapX);
  const isSame = openTabs.get(list) === open;
  openTabs.set(list, open);
  list.hScrollBar.value = isSame ? scrolled : Math.min(left, Math.max(scrolled, left + list.itemWidth - list.width));
}

/** Works the red dots out anew, and nothing else. */
export function refreshTabDots(list: ABaseList): void {
  for (const cell of list.btnArr) if (cell instanceof TabCell) cell.showDot();
}
