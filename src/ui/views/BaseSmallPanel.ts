import { TxtCoreContents } from '../../core/frameTexts.ts';
import { ObjectPool } from '../../core/ObjectPool.ts';
import { Image } from '../../engine/Image.ts';
import type { Node, Touch } from '../../engine/Node.ts';
import { TextInput } from '../../engine/TextInput.ts';
import { type Moment, timer } from '../../engine/timer.ts';
import { Tools } from '../Tools.ts';
import { Img } from '../widgets/Img.ts';
import { Label } from '../widgets/Label.ts';
import { BaseView, DESIGN } from './BaseView.ts';
import { runHook } from './hooks.ts';
import { viewEvents } from './viewEvents.ts';

export interface PanelOptions {
  /** Gives the strip its name, by which the guide finds it. */
  isName?: boolean;
  /** The pop-up grows in when it opens. */
  isPlay?: boolean;
  /** Shows a strip below the pop-up that says how to close it. */
  isBackImg?: boolean;
  /** Dims what lies behind and keeps touches from it. */
  isMask?: boolean;
}

const MASK_EDGE = 5;
const STRIP_NAME = 'smallPanelBack';
const STRIP = { width: 427, height: 33, below: 30, lowest: 1150 } as const;
const MASK = 'PublicImage/img_black_mask80.png';
/** Ms in which a phone's keyboard goes away and the player notices that. */
const FAREWELL = 600;
/** How far the dark band behind the strip reaches above and below it. */
const BAND = 10;

/** A pop-up, which lies over all windows. It opens once and is destroyed when it closes. */
export class BaseSmallPanel<Data = unknown> extends BaseView<Data> {
  /** A pop-up is filled in `initData`. */
  declare init?: never;
  maskImg: Img | undefined;
  backImg: Img | undefined;
  /** A dark band behind the strip, so that the words of the window below don't mix with the strip's. */
  #band: Img | undefined;

  readonly #options: Required<PanelOptions>;
  /** When a tap beside the pop-up has ended the typing. That tap, and one right after it, mustn't close the pop-up. */
  #endedTyping: Moment | undefined;

  constructor(scene: string, data: Data, options: PanelOptions = {}) {
    super(scene);
    this.data = data;
    this.#options = { isName: true, isPlay: true, isBackImg: true, isMask: true, ...options };
    this.mouseThrough = true;
    // While a pop-up grows in, it takes no taps, and it mustn't let them through either.
    this.isModal = this.#options.isMask;
    this.visible = false;
    this.on('press', ({ target }) => {
      if (target === this.maskImg && TextInput.isTyping) this.#endedTyping = timer.moment;
    });
  }

  /** Fills the nodes, with what the constructor was given. */
  initData?(data: Data): void;

  protected override open(): void {
    viewEvents.emit('popupOpening', this);
    this.#addGround(this.#stripPlace());
    this.visible = true;
    this.refreshSize();
    this.stage?.on('resize', this.refreshSize, this);
    // Only the pop-up grows. The mask is its child, so it is sized anew at each step to cover the whole stage.
    if (this.maskImg && this.#options.isPlay) Tools.backIn(this, 1, () => this.#coverStage());
    runHook(this, 'initData', () => this.initData?.(this.data));
    runHook(this, 'addViewHandler', () => this.addViewHandler?.());
    viewEvents.emit('popupOpened', this);
  }
  /** Pop-ups are fitted to the stage when they open, and not already when they are added to it. */
  protected override addResizeHandler(): void {}

  override refreshSize(): void {
    if (!this.isOpened || !this.stage) return;
    Tools.endBackIn(this);
    this.y = this.pivotY;
    super.refreshSize();
    const extra = (this.height - DESIGN.height) / 2;
    if (extra > 0) {
      this.height = DESIGN.height;
      this.y += extra;
    }
    this.#coverStage();
  }
  protected override refreshBgSize(): void {}

  protected override removeHandler(): void {
    super.removeHandler();
    viewEvents.emit('popupClosed', this);
    this.destroy();
  }

  protected override tapped(touch: Touch): void {
    if (touch.target !== this.maskImg || !this.#options.isBackImg) super.tapped(touch);
    else if (!this.#endedTyping || timer.hasShown(this.#endedTyping, FAREWELL)) this.cost();
  }

  /** Shows or hides the strip: only the topmost pop-up has one. Some scenes bring a strip of their own. */
  showStrip(visible: boolean): void {
    for (const it of [this.#strip, this.#band]) if (it) it.alpha = visible ? 1 : 0;
  }
  get #strip(): Node | undefined {
    return this.backImg ?? this.children.find(({ name }) => name === STRIP_NAME);
  }

  /** Makes the mask cover the whole stage and, in wide windows, what shows beside it. */
  #coverStage(): void {
    const { stage } = this;
    if (!stage || !this.scaleX) return;
    const { maskImg } = this;
    if (!maskImg) return;
    const beside = Math.max(0, stage.x / stage.scaleX);
    maskImg
      .size((stage.width + 2 * beside) / this.scaleX + 2 * MASK_EDGE, stage.height / this.scaleY + 2 * MASK_EDGE)
      .pos(-(this.edge('x') + beside) / this.scaleX - MASK_EDGE, -this.edge('y') / this.scaleY - MASK_EDGE);
    if (!this.#strip) return;
    this.#band ??= maskImg.addChild(Object.assign(darkness(), { mouseEnabled: false }));
    this.#band.size(maskImg.width, STRIP.height + 2 * BAND);
    this.stripMoved();
  }
  /** Has to be called when the strip was moved, so that the dark band behind it follows. */
  stripMoved(): void {
    if (this.#band && this.#strip && this.maskImg) this.#band.y = this.#strip.y - BAND - this.maskImg.y;
  }

  /** The strip's y: below the frame, which is the scene's first node, or far down if that node is no frame. */
  #stripPlace(): number {
    const frame = this.getChildAt(0);
    if (!(frame instanceof Image) || frame.centerY === 0 || !frame.hasHeight) return STRIP.lowest;
    const below = frame.y + frame.height + STRIP.below;
    return below < DESIGN.height / 2 ? STRIP.lowest : Math.min(below, STRIP.lowest);
  }

  #addGround(stripY: number): void {
    const { isMask, isBackImg, isName } = this.#options;
    if (isMask) {
      this.maskImg = this.addChildAt(darkness(), 0);
      if (isBackImg) this.maskImg.tapSeries = 'close';
    }
    if (!isBackImg) return;
    const strip = ObjectPool.pop(Img, 'PublicImage/img_click_cost.png');
    strip.pos((DESIGN.width - STRIP.width) / 2, stripY).size(STRIP.width, STRIP.height);
    strip.name = isName ? STRIP_NAME : '';
    strip.mouseEnabled = false;
    strip.addChild(stripText());
    this.backImg = this.addChildAt(strip, 1);
  }
}

const darkness = (): Img => Object.assign(ObjectPool.pop(Img, MASK), { sizeGrid: '5,5,5,5' });

function stripText(): Label {
  const text = ObjectPool.pop(Label);
  text.size(STRIP.width, STRIP.height);
  return Object.assign(text, {
    text: TxtCoreContents.CLICK_CLOSE,
    fontSize: 20,
    color: '#ffe9a6',
    align: 'center',
    valign: 'middle',
    mouseEnabled: false,
  });
}
