import { getInstance, registerView } from '../../../core/registry.ts';
import { celebrate } from '../../../ui/tools/celebrate.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import type { PropParsingTools } from '../items/PropParsingTools.ts';
import { GongXiItem } from './GongXiItem.ts';

const CELL = { width: 120, height: 133 } as const;
const COLUMNS = 4;
/** With more rows than this the list scrolls, and part of the next row shows at its lower edge. */
const MOST_ROWS = 3;
const ROWS_OF_MORE = 3.45;

/** Shows what the player has gained. */
export class PropGongXiUi extends smallPanel('PublicIcon/GongXi') {
  readonly #records: PropParsingTools[] = [];
  readonly #frame = this.getChildAt(0)!;

  constructor(records: readonly PropParsingTools[] = []) {
    super();
    const grown = this.#fitFrame(records);
    for (const node of this.children) node.y -= grown / 2;
  }

  override initData(): void {
    this.#fill();
    celebrate(this, this.#frame, { x: this.width / 2, y: this.#frame.y + 10 });
  }
  /** Adds what has come while the pop-up is open. */
  addRecords(records: readonly PropParsingTools[]): void {
    const grown = this.#fitFrame(records);
    if (this.backImg) this.backImg.y += grown;
    if (this.isOpened) this.#fill();
  }
  override removeViewHandler(): void {
    getInstance('MaterilDataManager').shownClosed();
  }

  /** Makes the frame as high as the records need it. Returns by how much it grew. */
  #fitFrame(more: readonly PropParsingTools[]): number {
    this.#records.push(...more);
    const { x_list: list } = this;
    const columns = Math.min(this.#records.length, COLUMNS);
    const needed = Math.ceil(this.#records.length / COLUMNS);
    const rows = needed > MOST_ROWS ? ROWS_OF_MORE : needed;
    const middle = list.x + list.width / 2;
    const before = list.height;
    list.repeatX = columns;
    list.size(columns * (CELL.width + list.spaceX) - list.spaceX, rows * (CELL.height + list.spaceY) - list.spaceY);
    list.x = middle - list.width / 2;
    const grown = list.height - before;
    this.#frame.height += grown;
    return grown;
  }
  #fill(): void {
    for (const [i, record] of this.#records.entries()) record.index = i;
    EuiUtil.setListData(this.x_list, GongXiItem, this.#records);
  }
}
registerView('PropGongXiUi', PropGongXiUi);
