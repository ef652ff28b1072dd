import type { ABaseList, CellClass } from '../../ui/list/ABaseList.ts';

/** Shows new rows where the player has scrolled to. */
export function refill<Entry>(list: ABaseList, rows: readonly Entry[], cell: CellClass<Entry>): void {
  const scrolled = list.vScrollBar.value;
  list.setData(rows, cell);
  list.vScrollBar.value = scrolled;
}
