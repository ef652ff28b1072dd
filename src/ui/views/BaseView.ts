import { type EventId, Message, type Received, type Subscriber } from '../../core/Message.ts';
import { Image, Sprite } from '../../engine/Image.ts';
import type { Node, StageNode, Touch } from '../../engine/Node.ts';
import { SceneView } from '../../engine/scene.ts';
import { timer } from '../../engine/timer.ts';
import { forgetPooled, giveBackChildren, stopClocks } from './giveBack.ts';
import { type DataArgument, runHook } from './hooks.ts';
import { viewEvents } from './viewEvents.ts';

export const DESIGN = { width: 720, height: 1280 } as const;

/** Whether the stage is narrower than 840 x 1280, so that views, which are 720 wide, have to be scaled to it. */
export const isNarrow = ({ width, height }: { width: number; height: number }): boolean =>
  height === DESIGN.height && width / height < 840 / 1280;

/** A screen made from a scene. It ends everything that it started when it leaves the stage. */
export class BaseView<Data = unknown> extends SceneView {
  readonly isGuide: boolean;
  /** A component inside another view: it never follows the stage's size. */
  readonly isSmall: boolean;
  isMainPanel = true;
  isOnResize = false;
  /** The data with which the view was opened. */
  data!: Data;
  /** The feature that opened the view, if one has. */
  control: { cost(): void } | undefined;
  /** The activity that the view shows. */
  activityId: number | undefined;
  messageArray: EventId[] = [];
  /** For `init` and `addViewHandler`: the view was open before, and was kept while another window covered it. */
  protected comesBack = false;

  #opened = false;

  constructor(scene: string, isGuide = true, isSmall = false) {
    super(scene);
    this.isGuide = isGuide;
    this.isSmall = isSmall;
    this.on('tap', this.tapped, this);
  }

  /** Fills the nodes, each time that the view opens. */
  init?(data: Data): void;
  /** Subscriptions, timers and first requests. */
  addViewHandler?(): void;
  /** Clean-up beyond what the base does: subscriptions, tweens, timers and pooled widgets end by themselves. */
  removeViewHandler?(): void;
  /** Called for each event that was subscribed to with `addMessage`. */
  recvMsg?(...received: Received): void;
  touchTapHandler?(touch: Touch): void;

  getScenceName(): string {
    return this.scenePath;
  }

  /** Shows the view on a node. One that is open there already is set up anew with the new data. */
  openView(parent: Node, ...[data]: DataArgument<Data>): void {
    this.data = data as Data;
    const isThere = this.#opened && this.parent === parent;
    parent.addChild(this);
    if (isThere) this.open();
  }
  /** What close buttons call. A view may override it to ask the player first. */
  cost(): void {
    this.costView();
  }
  /** Closes the view, through its feature when one has opened it. */
  costView(): void {
    if (this.control) this.control.cost();
    else this.removeSelf();
  }

  addMessage(this: BaseView & Subscriber, ...events: EventId[]): void {
    for (const event of events) Message.add(event, this);
    this.messageArray = [...new Set([...this.messageArray, ...events])];
  }

  /** Sets the view up, unless that is done already or the view can't show yet. */
  openHandler(): void {
    if (this.#opened || !this.parent || !this.sceneLoaded) return;
    this.#opened = true;
    this.open();
  }
  protected open(): void {
    runHook(this, 'init', () => this.init?.(this.data));
    runHook(this, 'addViewHandler', () => this.addViewHandler?.());
    this.comesBack = true;
    viewEvents.emit('opened', this);
  }
  get isOpened(): boolean {
    return this.#opened;
  }

  /** Fits the view to the stage. */
  refreshSize(): void {
    const { stage } = this;
    if (this.destroyed || !stage) return;
    this.scale = 1;
    if (isNarrow(stage)) {
      const scale = stage.width / this.width;
      this.scale = scale;
      this.x = this.pivotX * scale;
      this.height = stage.height / scale;
    } else {
      this.x = (stage.width - this.width) / 2 + this.pivotX;
      this.height = stage.height;
    }
    if (this.isMainPanel) this.refreshBgSize();
  }

  /** Fits the background of a view that is taller than the design: only the picture's last rows of pixels stretch. */
  protected refreshBgSize(): void {
    const ground = this.getChildAt(0);
    if (this.height <= DESIGN.height || !(ground instanceof Sprite) || !ground.skin) return;
    if (!(ground instanceof Image)) {
      ground.pos(0, 0).size(this.width, this.height);
      ground.pivotX = 0;
      ground.pivotY = 0;
      return;
    }
    if (!ground.isLoaded) {
      ground.once('loaded', this.refreshBgSize, this);
      return;
    }
    ground.scale = DESIGN.width / ground.pictureWidth;
    if (!ground.sizeGrid) ground.sizeGrid = `${ground.pictureHeight - 4},1,1,1`;
    Object.assign(ground, { left: 0, right: 0, top: 0, bottom: 0 });
  }

  protected override arrived(): void {
    this.addResizeHandler();
    timer.callLater(this, this.openHandler);
  }
  protected addResizeHandler(): void {
    const full = this.width >= DESIGN.width && this.height >= DESIGN.height;
    if (this.isSmall || this.isOnResize || !full) return;
    this.isOnResize = true;
    this.refreshSize();
    this.stage?.on('resize', this.refreshSize, this);
  }

  protected override gone(stage: StageNode): void {
    stage.off('resize', this.refreshSize, this);
    this.removeHandler();
  }
  /** Ends what the view started. If it is shown again, `open` sets it up anew. */
  protected removeHandler(): void {
    this.isOnResize = false;
    for (const cmd of this.messageArray) Message.remove(cmd, this);
    this.messageArray = [];
    forgetPooled(this);
    giveBackChildren(this);
    stopClocks(this);
    if (this.#opened) runHook(this, 'removeViewHandler', () => this.removeViewHandler?.());
    this.#opened = false;
    viewEvents.emit('closed', this);
  }

  protected tapped(touch: Touch): void {
    runHook(this, 'touchTapHandler', () => this.touchTapHandler?.(touch));
  }
}
