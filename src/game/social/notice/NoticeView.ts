import { getInstance } from '../../../core/registry.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import { sceneNode } from '../../../ui/views/scenes.ts';
import { markupOfLine } from './colouredLine.ts';

/** Right below the top bar, where it covers the titles of windows but not their tabs. */
const PLACE = { x: 12, y: 106 } as const;
/** Pixels for each ms. */
const SPEED = 0.13;
/** When more lines wait, the oldest are dropped: the chat has them too. */
const MOST_WAITING = 5;

/** The lines that run along the top of the screen, one after the other. It is there only while one runs. */
export class NoticeView extends sceneNode('Notice/NoticeBar') {
  #waiting: string[] = [];

  /** Shows a coloured line once. */
  static refresh(line: string): void {
    const bars = getInstance('ViewControl').navat;
    if (!bars || !line) return;
    const running = bars.children.find((it) => it instanceof NoticeView);
    if (running) running.#waiting = [...running.#waiting, line].slice(-MOST_WAITING);
    else bars.addChild(new NoticeView()).#run(line);
  }

  constructor() {
    super();
    this.pos(PLACE.x, PLACE.y);
    this.mouseEnabled = false;
    this.x_text.wordWrap = false;
  }

  #run(line: string): void {
    const { x_text: text, x_window: window } = this;
    text.markup = markupOfLine(line).replaceAll('<br/>', ' ');
    text.x = window.width;
    TweenManager.get(text)
      .to({ x: -text.textWidth }, (window.width + text.textWidth) / SPEED)
      .call(this.#next, this);
  }
  #next(): void {
    const line = this.#waiting.shift();
    if (line) this.#run(line);
    else this.destroy();
  }
}
