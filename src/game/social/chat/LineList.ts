import type { ScrollPanel } from '../../../engine/ScrollPanel.ts';
import { ChatListUI } from './ChatListUI.ts';
import { addTimeShow, type ChatLine, type TimeMarker } from './lines.ts';

const GAP = 10;

/** The lines of a channel below each other. A line keeps its cell while it is there. */
export class LineList {
  readonly panel: ScrollPanel;
  /** Markers are made anew each time, so they go by their time. */
  #cells = new Map<ChatLine | number, ChatListUI>();

  constructor(panel: ScrollPanel) {
    this.panel = panel;
  }

  get isAtEnd(): boolean {
    const { value, max } = this.panel.vScrollBar;
    return value >= max - 1;
  }
  toEnd(): void {
    this.panel.stopScroll();
    this.panel.vScrollBar.value = this.panel.vScrollBar.max;
  }

  /** What the player is reading stays in its place, also when older lines go. */
  show(lines: readonly ChatLine[]): void {
    const { vScrollBar: bar } = this.panel;
    const before = this.#cells;
    const scrolled = bar.value;
    const read = [...before.values()].find((cell) => cell.y >= scrolled);
    const readAt = read?.y ?? 0;
    this.#cells = new Map();
    let y = 0;
    for (const line of addTimeShow(lines)) {
      const key = 'cmd' in line ? line : line.time;
      if (this.#cells.has(key)) continue;
      const cell = before.get(key) ?? this.#make(line);
      before.delete(key);
      this.#cells.set(key, cell);
      cell.y = y;
      y += cell.height + GAP;
    }
    for (const cell of before.values()) cell.destroy();
    this.panel.refresh();
    if (read && !read.destroyed && read.y !== readAt) bar.value = scrolled + read.y - readAt;
  }

  #make(line: ChatLine | TimeMarker): ChatListUI {
    const cell = this.panel.content.addChild(new ChatListUI());
    // The player's own lines stand at its right edge.
    cell.width = Math.min(cell.width, this.panel.width);
    cell.bindData(line);
    return cell;
  }
}
