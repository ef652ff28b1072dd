import { hooks } from '../core/hooks.ts';
import { TweenManager } from '../core/TweenManager.ts';
import { Image } from '../engine/Image.ts';
import { Label } from '../engine/Label.ts';
import { Node, type StageNode } from '../engine/Node.ts';
import { type Moment, timer } from '../engine/timer.ts';
import { stage } from './stage.ts';
import { DESIGN, isNarrow } from './views/BaseView.ts';

/** Replies that come sooner than this, in ms, show no spinner: it would only flicker. */
const PATIENCE = 400;

/** The spinner that shows while the game waits for a reply. */
export class LoadUi extends Node {
  #tip = new Label();

  constructor() {
    super();
    this.size(DESIGN.width, DESIGN.height);
    this.mouseThrough = true;
    const ground = this.addChild(new Image());
    Object.assign(ground, { skin: 'PublicSource/PublicSource2.png', sizeGrid: '6,6,6,6', mouseThrough: true });
    // Wider than the stage, because wide windows show what lies beside it.
    Object.assign(ground, { left: -1440, right: -1440, top: 0, bottom: 0 });
    Object.assign(this.addChild(this.#tip), { fontSize: 24, color: '#ffffff', anchorX: 0.5, anchorY: 0.5 });
    this.#tip.pos(360, 700);
    const spinner = this.addChild(new Image());
    Object.assign(spinner, { skin: 'PublicSource/PublicSource6.png', anchorX: 0.5, anchorY: 0.5 });
    spinner.pos(360, 640);
    TweenManager.get(spinner, { loop: true }).to({ rotation: 360 }, 1000);
    spinner.on('destroyed', TweenManager.removeByTarget);
  }

  get label(): string {
    return this.#tip.text;
  }
  set label(text: string) {
    this.#tip.text = `${text}...`;
  }

  protected override arrived(to: StageNode): void {
    this.refreshSize();
    to.on('resize', this.refreshSize, this);
  }
  protected override gone(from: StageNode): void {
    from.off('resize', this.refreshSize, this);
  }
  refreshSize(): void {
    this.scale = 1;
    if (isNarrow(stage)) {
      const scale = stage.width / DESIGN.width;
      this.scale = scale;
      this.x = this.pivotX * scale;
      this.height = stage.height / scale;
    } else {
      this.x = (stage.width - DESIGN.width) / 2 + this.pivotX;
      this.height = stage.height;
    }
  }
}

interface Wait {
  command: number;
  asked: Moment;
}
const waiting: Wait[] = [];
let lastReply: { to: Wait; came: Moment } | undefined;
/** The player waits for a reply: the spinner shows, or will after `PATIENCE`. */
let hasBegun = false;
let loadUi: LoadUi | undefined;

function showSpinner(): void {
  loadUi = stage.addChild(new LoadUi());
}
/** Runs after the reply's handler. If that has sent another request, the spinner stays. */
function endWait(): void {
  if (LoadUtil.isWaiting) return;
  timer.clear(LoadUtil, showSpinner);
  hasBegun = false;
  loadUi?.destroy();
  loadUi = undefined;
}

/** Shows the spinner while the player waits for at least one reply. */
export const LoadUtil = {
  get isWaiting(): boolean {
    return waiting.length > 0;
  },
  /** When the player last waited for a reply to a request made since that moment: now, if one is still unanswered. */
  lastWait(since: Moment): Moment | undefined {
    const isLater = ({ asked }: Wait) => asked.ms >= since.ms;
    if (waiting.some(isLater)) return timer.moment;
    return lastReply && isLater(lastReply.to) ? lastReply.came : undefined;
  },
  add(command: number): void {
    waiting.push({ command, asked: timer.moment });
    if (hasBegun) return;
    hasBegun = true;
    timer.once(PATIENCE, LoadUtil, showSpinner);
  },
  remove(command: number): void {
    const place = waiting.findIndex((it) => it.command === command);
    const [to] = place < 0 ? [] : waiting.splice(place, 1);
    if (to) lastReply = { to, came: timer.moment };
    queueMicrotask(endWait);
  },
};
hooks.busy = LoadUtil;
