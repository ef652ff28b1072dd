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
/** Pixels for each frame. */
const SPEED = 3;
const STAY = 1000;
const WORDS = { fontSize: 24, bold: true, stroke: 4, strokeColor: '#0f2336' } as const;
/** Pure red can't be read on the dark strip. */
const FAILURE = '#ff8d7d';

/** Puts arguments into the places "{0}", "{1}" … of a text. */
export const fillIn = (text: string, values: readonly unknown[]): string =>
  text.replace(/\{(\d+)\}/g, (place, index) => (Number(index) < values.length ? String(values[Number(index)]) : place));

interface TipRow {
  id: number;
  text: string;
}

/** The one-line messages that rise over everything and leave again. */
export class TipsControl {
  /** The oldest first. */
  tips: TipsView[] = [];
  /** Texts by id, from the design tables. */
  arr: readonly TipRow[] = [];

  constructor() {
    TimeUtil.addUpDate(this.upDate, this);
    // What was told in a fight makes room for the window that tells how it ended.
    viewEvents.on('popupOpening', () => {
      for (const tip of this.tips) tip.restAnew();
    });
    // The first message is not read on a bare screen.
    loader.load(GROUND, { kind: 'picture' });
  }

  /** When the player last read of a failure, in ms. */
  static failedAt = -Infinity;
  /** Red tells of a failure. */
  static show(text: unknown, isError = false): void {
    if (isError) TipsControl.failedAt = timer.now;
    // A time-out is told by the connection, and at once again by the request's error handler.
    if (isError && getInstance('TipsControl').tips.some((tip) => tip.hasJustSaid(text))) return;
    ObjectPool.pop(TipsView, text, isError);
  }
  /** A thing that was gained: its picture, and the words beside it. */
  static showThing(text: string, icon: string): void {
    ObjectPool.pop(TipsView, text, false, icon);
  }
  /** A text of the design tables, with values for its places. */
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
// Every request that is made without a connection tells of the loss.
hooks.toast = (text, isError) => {
  if (isError || !getInstance('TipsControl').tips.some((tip) => tip.says(text))) TipsControl.show(text, isError);
};

/** One message: rises, stays for a second, leaves. */
export class TipsView implements Pooled {
  declare selfClassName: string;
  /** Where messages begin: below the place where they rest. */
  static get starY(): number {
    return toastRest() + RISE;
  }

  sp: Sprite | undefined;
  targetY = 0;
  /** When it leaves; 0 while it rises. */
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
  /** It has these words, and hasn't begun to rise. */
  hasJustSaid(text: unknown): boolean {
    return this.sp?.y === this.#startY && this.says(text);
  }

  /** What it lies on has changed, and so has the place where messages rest. */
  restAnew(): void {
    const way = TipsView.starY - this.#startY;
    this.#startY += way;
    this.targetY += way;
    if (this.sp) this.sp.y += way;
  }
  /** Makes room for the next newer message. */
  refreshY({ sp: newer }: TipsView): void {
    const { sp } = this;
    if (!sp || !newer || sp.y + HEIGHT <= newer.y) return;
    const lift = sp.y - (newer.y - HEIGHT);
    sp.y -= lift;
    this.targetY -= lift;
  }

  /** True when it has left. */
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
