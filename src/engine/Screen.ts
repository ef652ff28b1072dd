import { Container, WebGLRenderer } from 'pixi.js';
import 'pixi.js/filters';
// A page's security policy may forbid code that is made from texts.
import 'pixi.js/unsafe-eval';
import { Fingers } from './Fingers.ts';
import { Sprite } from './Image.ts';
import { makePace } from './pace.ts';
import { drawPicturesAt } from './pictures.ts';
import type { Stage } from './Stage.ts';
import { browserMeasure, measureWith } from './text/font.ts';
import { atlas, drawTextAt } from './text/TextDrawing.ts';
import { drawTexts } from './text/TextNode.ts';
import { timer } from './timer.ts';

export interface ScreenOptions {
  background?: string;
  /** Pixels of the screen for each pixel of the page; the device's own when left out. */
  pixelRatio?: number;
}

/** Ms in which the browser gives the graphics card back, if it does. */
const RESTORE = 4000;

/** The canvas in the page: draws the stage, and passes touches and the mouse on to it. */
export class Screen {
  readonly stage: Stage;
  readonly canvas: HTMLCanvasElement;
  readonly renderer: WebGLRenderer;
  /** Called when the page's size changed, before the stage's own children hear of it. */
  onResize = (): void => {};
  /** While the page covers the canvas, nothing is drawn but the first frame, which gets the graphics card ready. */
  isCovered = (): boolean => false;
  /** Called when the graphics card stays away, so that nothing can be drawn, and when it has come back after all. */
  onGraphics = (_areThere: boolean): void => {};

  #root = new Container();
  readonly #ratioNow: () => number;
  #ratio = 1;

  static async open(parent: HTMLElement, stage: Stage, options: ScreenOptions = {}): Promise<Screen> {
    measureWith(browserMeasure());
    const renderer = new WebGLRenderer();
    const look = { background: options.background ?? '#17334b', antialias: false, width: 1, height: 1 };
    // All that the game uses is imported already. The renderer would also load touches and a screen reader of its own.
    await renderer.init({ ...look, manageImports: false });
    return new Screen(parent, stage, renderer, () => options.pixelRatio ?? devicePixelRatio);
  }

  private constructor(parent: HTMLElement, stage: Stage, renderer: WebGLRenderer, ratio: () => number) {
    this.stage = stage;
    this.renderer = renderer;
    this.canvas = renderer.canvas as HTMLCanvasElement;
    this.#ratioNow = ratio;
    this.#root.addChild(stage.pixi);
    this.canvas.style.cssText = 'display:block;width:100%;height:100%;touch-action:none';
    parent.append(this.canvas);
    this.#listen();
    this.#watchGraphics();
    this.resize();
  }

  /** Size in physical pixels. */
  get width(): number {
    return this.renderer.width;
  }
  get height(): number {
    return this.renderer.height;
  }

  start(): void {
    const isStep = makePace();
    let isReady = false;
    const loop = (now: number) => {
      requestAnimationFrame(loop);
      if (!isStep(now)) return;
      timer.step(now);
      if (isReady && this.isCovered()) return;
      this.render();
      isReady = true;
    };
    requestAnimationFrame(loop);
  }

  render(): void {
    // The page was zoomed, or lies on another screen now.
    if (this.#ratio !== this.#ratioNow()) this.resize();
    drawTextAt(this.stage.scaleX);
    if (drawPicturesAt(this.stage.scaleX)) Sprite.fitAll(this.stage);
    drawTexts();
    atlas.flush();
    this.renderer.render(this.#root);
  }

  resize(): void {
    this.#ratio = this.#ratioNow();
    const { clientWidth, clientHeight } = this.canvas.parentElement ?? document.documentElement;
    this.renderer.resize(Math.max(1, clientWidth * this.#ratio), Math.max(1, clientHeight * this.#ratio));
    this.onResize();
  }

  #watchGraphics(): void {
    let clock: ReturnType<typeof setTimeout> | undefined;
    let isMissed = false;
    const miss = () => {
      isMissed = true;
      this.onGraphics(false);
    };
    // A hidden page may get the graphics card back only after the player's return.
    const wait = () => {
      clearTimeout(clock);
      if (this.renderer.gl.isContextLost() && !document.hidden) clock = setTimeout(miss, RESTORE);
    };
    this.canvas.addEventListener('webglcontextlost', wait);
    document.addEventListener('visibilitychange', wait);
    this.canvas.addEventListener('webglcontextrestored', () => {
      clearTimeout(clock);
      // By itself, the renderer forgets only what its first sixteen texture units held.
      this.renderer.texture.resetState();
      if (isMissed) this.onGraphics(true);
      isMissed = false;
    });
  }

  #listen(): void {
    const { canvas, stage } = this;
    const at = (event: MouseEvent): [number, number] => {
      const box = canvas.getBoundingClientRect();
      return [(event.clientX - box.left) * this.#ratio, (event.clientY - box.top) * this.#ratio];
    };
    const fingers = new Fingers(stage);
    canvas.addEventListener('pointerdown', (event) => {
      canvas.setPointerCapture(event.pointerId);
      fingers.down(event, ...at(event));
    });
    canvas.addEventListener('pointermove', (event) => {
      // A mouse button may have gone up while another window was in front.
      if (event.pointerType === 'mouse' && !event.buttons) fingers.gone(event);
      else fingers.move(event, ...at(event));
    });
    canvas.addEventListener('pointerup', (event) => fingers.up(event, ...at(event)));
    canvas.addEventListener('pointercancel', (event) => fingers.gone(event));
    canvas.addEventListener('wheel', (event) => stage.turnWheel(...at(event), event.deltaX, event.deltaY), {
      passive: true,
    });
    canvas.addEventListener('contextmenu', (event) => event.preventDefault());
    addEventListener('resize', () => this.resize());
  }
}
