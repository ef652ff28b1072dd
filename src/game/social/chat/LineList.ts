import { forgetRowBefore } from '../../../engine/Image.ts';
import type { ScrollPanel } from '../../../engine/ScrollPanel.ts';
import { ChatListUI } from './ChatListUI.ts';
import { addTimeShow, type ChatLine, type TimeMarker } from './lines.ts';

const GAP = 10;

/** The lines of a channel below each other. A line keeps its cell while it is there. */
export class LineList {
  readonly panel: ScrollPanel;
  /** By line. Time markers are made anew whenever the list is shown, so theirs are found by their time. */
  #cells = new Map<ChatLine | number, ChatListUI>();

  constructor(panel: ScrollPanel) {
    this.panel = panel;
  }

  get isAtEnd(): boolean {
    const { value, max } = this.panel.vScrollBar;
    return value >= max - 1;
  }
  /** Scrolls to the newest line. A finger that lies on the list can still drag it from there. */
  toEnd(): void {
    if (!this.panel.isHeld) this.panel.stopScroll();
    this.panel.vScrollBar.value = this.panel.vScrollBar.max;
  }

  /** What the player is reading stays in its place, also when older lines go. */
  show(lines: readonly ChatLine[]): void {
    const { vScrollBar: bar } = this.panel;
    const before = this.#cells;
    const scrolled = bar.value;
    const rows = new Map(addTimeShow(lines).map((it) => ['cmd' in it ? it : it.time, it] as const));
    const read = [...before].find(([key, cell]) => rows.has(key) && cell.y >= scrolled)?.[1];
    const readAt = read?.y ?? 0;
    // The cells of lines that are gone serve for new ones, because making a cell takes much longer than filling it.
    const spare = [...before].filter(([key]) => !rows.has(key)).map(([, cell]) => cell);
    this.#cells = new Map();
    let y = 0;
    for (const [key, line] of rows) {
      const cell = before.get(key) ?? this.#fill(spare.shift() ?? this.#make(), line);
      this.#cells.set(key, cell);
      cell.y = y;
      y += cell.height + GAP;
    }
    for (const cell of spare) cell.destroy();
    this.panel.refresh();
    // If all the lines that he was reading are gone, the player goes on with the oldest that is left.
    const moved = read ? read.y - readAt : -scrolled;
    if (moved) bar.value = scrolled + moved;
  }

  #make(): ChatListUI {
    const cell = this.panel.content.addChild(new ChatListUI());
    // No wider than the panel, because the player's own lines stand at the cell's right edge.
    cell.width = Math.min(cell.width, this.panel.width);
    return cell;
  }
  #fill(cell: ChatListUI, line: ChatLine | TimeMarker): ChatListUI {
    cell.bindData(line);
    forgetRowBefore(cell);
    return cell;
  }
}
