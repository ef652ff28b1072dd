import { hooks } from '../core/hooks.ts';
import { ObjectPool, type Pooled } from '../core/ObjectPool.ts';
import { getInstance, register } from '../core/registry.ts';
import { TimeUtil } from '../core/TimeUtil.ts';
import { loader } from '../engine/Loader.ts';
import { timer } from '../engine/timer.ts';
import { toastRest } from './floating.ts';
import { stage } from './stage.ts';
import { viewEvents } from './views/viewEvents.ts';
import { Img } from './widgets/Img.ts';
import { Label } from './widgets/Label.ts';
import { Sprite } from './widgets/Sprite.ts';

const GROUND = 'PublicImage/tipBg.png';
const HEIGHT = 44;
const MIN_WIDTH = 180;
const BESIDE_TEXT = 140;
const ICON = 40;
const RISE = 100;
/** Pixels by which a message rises in each frame. */
const SPEED = 3;
const STAY = 1000;
const WORDS = { fontSize: 24, bold: true, stroke: 4, strokeColor: '#0f2336' } as const;
/** The colour of failures. Pure red couldn't be read on the dark strip. */
const FAILURE = '#ff8d7d';

/** Puts arguments into the places "{0}", "{1}" … of a text. */
export const fillIn = (text: string, values: readonly unknown[]): string =>
  text.replace(/\{(\d+)\}/g, (place, index) => (Number(index) < values.length ? String(values[Number(index)]) : place));

interface TipRow {
  id: number;
  text: string;
}

/** The toasts: messages of one line that rise over everything and disappear again. */
export class TipsControl {
  /** The messages on the screen, the oldest first. */
  tips: TipsView[] = [];
  /** The rows of `tipsConfig`. */
  arr: readonly TipRow[] = [];

  constructor() {
    TimeUtil.addUpDate(this.upDate, this);
    viewEvents.on('popupOpening', this.#popupOpening, this);
    // Loaded beforehand, so that the first message has its strip.
    loader.load(GROUND, { kind: 'picture' });
  }
  /** Messages that were shown during a fight mustn't lie on the pop-up with its result. */
  #popupOpening(): void {
    for (const tip of this.tips) tip.restAnew();
  }

  /** When a failure was last shown, in ms. */
  static failedAt = -Infinity;
  /** Shows a message, in red if it tells of a failure. */
  static show(text: unknown, isError = false): void {
    if (isError) TipsControl.failedAt = timer.now;
    // Not twice: after a time-out, the connection shows the error, and at once the request's error handler does, too.
    if (isError && getInstance('TipsControl').tips.some((tip) => tip.hasJustSaid(text))) return;
    ObjectPool.pop(TipsView, text, isError);
  }
  /** Shows a thing that was gained, with words beside its picture. */
  static showThing(text: string, icon: string): void {
    ObjectPool.pop(TipsView, text, false, icon);
  }
  /** Shows a text of `tipsConfig`, with `values` in its places "{0}", "{1}" … */
  static showById(id: number | string, ...values: unknown[]): void {
    const tips = getInstance('TipsControl');
    const row = tips.getById(id);
    if (row) TipsControl.show(tips.getTxt(row.text, values));
  }

  getById(id: number | string): TipRow | undefined {
    return this.arr.find((row) => row.id === Number(id));
  }
  getTxt(text: string, values: readonly unknown[]): string {
    return fillIn(text, values);
  }
  addSelf(tip: TipsView): void {
    this.tips.push(tip);
  }
  removeSelf(tip: TipsView): void {
    this.tips = this.tips.filter((it) => it !== tip);
  }

  upDate(): void {
    const tips = [...this.tips];
    for (let i = tips.length - 1; i >= 0; i--) {
      const tip = tips[i]!;
      if (tip.upDate()) continue;
      const newer = this.tips[this.tips.indexOf(tip) + 1];
      if (newer) tip.refreshY(newer);
    }
  }
}
register('TipsControl', TipsControl);
// The same message doesn't show twice at once, because every request that finds no connection sends it.
hooks.toast = (text, isError) => {
  if (isError || !getInstance('TipsControl').tips.some((tip) => tip.says(text))) TipsControl.show(text, isError);
};

/** One message: rises, stays for a second, leaves. */
export class TipsView implements Pooled {
  declare selfClassName: string;
  /** Where messages begin to rise: below the place where they come to rest. */
  static get starY(): number {
    return toastRest() + RISE;
  }

  sp: Sprite | undefined;
  targetY = 0;
  /** When the message disappears; 0 while it still rises. */
  targetTime = 0;
  #rect: Img | undefined;
  #label: Label | undefined;
  #icon: Img | undefined;
  #startY = 0;

  objectInit(text: unknown, isError = false, icon = ''): void {
    const sp = ObjectPool.pop(Sprite);
    const rect = sp.addChild(ObjectPool.pop(Img, GROUND));
    const label = sp.addChild(ObjectPool.pop(Label));
    Object.assign(label, { text: String(text), wordWrap: false, align: 'center', valign: 'middle' });
    Object.assign(label, WORDS, { color: isError ? FAILURE : '#ffffff' });
    const words = label.width;
    const width = Math.max(words + BESIDE_TEXT + (icon ? ICON : 0), MIN_WIDTH);
    rect.sizeGrid = '4,76,4,78';
    rect.size(width, HEIGHT);
    sp.size(width, HEIGHT);
    label.size(width, HEIGHT);
    if (icon) {
      this.#icon = sp.addChild(ObjectPool.pop(Img, icon));
      this.#icon.size(ICON, ICON).pos((width - words) / 2 - ICON / 2 - 4, (HEIGHT - ICON) / 2);
      label.x = ICON / 2 + 4;
    }
    sp.mouseEnabled = false;
    this.#startY = TipsView.starY;
    sp.pos((stage.width - width) / 2, this.#startY);
    stage.addChild(sp);
    this.sp = sp;
    this.#rect = rect;
    this.#label = label;
    this.targetY = this.#startY - RISE;
    this.targetTime = 0;
    getInstance('TipsControl').addSelf(this);
  }
  objectRecovery(): void {
    this.targetTime = 0;
    ObjectPool.push(this.#icon);
    ObjectPool.push(this.#label);
    ObjectPool.push(this.#rect);
    ObjectPool.push(this.sp);
    this.sp = this.#icon = undefined;
  }

  says(text: unknown): boolean {
    return this.#label?.text === String(text);
  }
  /** Whether the message has these words and hasn't begun to rise yet. */
  hasJustSaid(text: unknown): boolean {
    return this.sp?.y === this.#startY && this.says(text);
  }

  /** Moves the message, because the place where messages rest has changed with the window below them. */
  restAnew(): void {
    const way = TipsView.starY - this.#startY;
    this.#startY += way;
    this.targetY += way;
    if (this.sp) this.sp.y += way;
  }
  /** Moves the message up to make room for the next newer one. */
  refreshY({ sp: newer }: TipsView): void {
    const { sp } = this;
    if (!sp || !newer || sp.y + HEIGHT <= newer.y) return;
    const lift = sp.y - (newer.y - HEIGHT);
    sp.y -= lift;
    this.targetY -= lift;
  }

  /** Called on every frame. True once the message has disappeared. */
  upDate(): boolean {
    const { sp } = this;
    if (sp && sp.y > this.targetY) sp.y -= SPEED;
    else if (!this.targetTime) this.targetTime = timer.now + STAY;
    else if (timer.now >= this.targetTime) {
      this.callBack();
      return true;
    }
    return false;
  }
  callBack(): void {
    ObjectPool.push(this);
    getInstance('TipsControl').removeSelf(this);
  }
}
