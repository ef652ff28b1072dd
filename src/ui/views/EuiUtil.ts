import type { List } from '../../engine/List.ts';
import type { BaseItem } from './BaseItem.ts';

/** A cell class whose `dataChange` takes this data. */
type ItemClass<T> = new () => BaseItem & { dataChange(data: T): void };

export const EuiUtil = {
  /**
   * Shows one cell for each piece of data. The direction is the list's own unless it is given. The list scrolls when
   * the cells don't fit, unless `scrolls` is false.
   */
  setListData<T>(list: List, item: ItemClass<T>, data: readonly T[], vertical = list.vertical, scrolls = true): void {
    list.vertical = vertical;
    list.scrollBar.touchScrollEnabled = scrolls;
    list.scrollBar.mouseWheelEnabled = scrolls;
    list.show(
      data,
      () => new item(),
      (cell, it) => (cell as BaseItem).bindData(it),
    );
  },

  /** Ends the cells of a list, before it is filled anew or when its view closes. */
  recovery(_data: readonly unknown[], list: List): void {
    list.clear();
  },
};
