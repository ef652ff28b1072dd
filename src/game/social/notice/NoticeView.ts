import { getInstance } from '../../../core/registry.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import { timer } from '../../../engine/timer.ts';
import { inTopBar } from '../../../ui/floating.ts';
import { BATTLE } from '../../../ui/mainViews.ts';
import { sceneNode } from '../../../ui/views/scenes.ts';
import { markupOfLine } from './colouredLine.ts';

/** Pixels for each ms. */
const SPEED = 0.13;
/** When more lines wait, the oldest are dropped: the chat has them too. */
const MOST_WAITING = 5;
const LOOK_AGAIN_MS = 1000;

/** The bar in which lines run along the top of the screen, one after the other. It is hidden during a battle. */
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
    this.pos(inTopBar.notice.x, inTopBar.notice.y);
    this.mouseEnabled = false;
    this.x_text.wordWrap = false;
  }

  #run(line: string): void {
    if (this.destroyed) return;
    this.#rest();
    if (!this.visible) {
      timer.once(LOOK_AGAIN_MS, this, () => this.#run(line));
      return;
    }
    const { x_text: text, x_window: window } = this;
    text.markup = markupOfLine(line).replaceAll('<br/>', ' ');
    text.x = window.width;
    TweenManager.get(text, { onChange: this.#rest, onChangeObj: this })
      .to({ x: -text.textWidth }, (window.width + text.textWidth) / SPEED)
      .call(this.#next, this);
  }
  #rest(): void {
    this.visible = getInstance('ViewControl').viewType !== BATTLE;
  }
  #next(): void {
    const line = this.#waiting.shift();
    if (line) this.#run(line);
    else this.destroy();
  }
}
