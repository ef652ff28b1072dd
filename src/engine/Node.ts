import { Container, Graphics } from 'pixi.js';
import type { Component } from './Component.ts';
import { Emitter } from './Emitter.ts';
import { placeAlong, type Relative } from './relative.ts';
import { guard } from './report.ts';

export interface Point {
  x: number;
  y: number;
}

export interface Touch {
  /** The innermost node that takes touches. */
  readonly target: Node;
  /** Design units, counted from the canvas corner. */
  readonly stageX: number;
  readonly stageY: number;
}

export interface NodeEvents {
  added: Node;
  removed: Node;
  /** The node's tree reached the stage; raised for every node of it, parents first. */
  arrive: Node;
  /** The node left the stage; children first, so that each hands back its own before the view around it closes. */
  leave: Node;
  resize: Node;
  destroyed: Node;
  press: Touch;
  move: Touch;
  release: Touch;
  tap: Touch;
}

/** What fast taps do: raise a level, draw again, go on in a story, count, turn pages, close windows, pick a skill. */
export type TapSeries = 'level' | 'again' | 'story' | 'count' | 'page' | 'close' | 'skill';

/** What the root of a tree on the screen offers its nodes. */
export interface StageNode extends Node {
  /** Takes the finger for a drag; false when another node has it. The finger is then not tapping. */
  claimDrag(node: Node): boolean;
  /** The finger has not done anything yet that a tap doesn't. */
  readonly mayTap: boolean;
}

/** Stands in for the display object of a destroyed node, so that late callbacks do no harm. */
const GONE = new Container();

/**
 * Everything on the stage. A node has a box of its own: setting its size never scales its children.
 * It holds a PixiJS container and keeps its own parent and children.
 */
export class Node extends Emitter<NodeEvents> {
  pixi = new Container();
  name = '';
  /** A switched-off node is skipped by touches together with all that it holds. */
  mouseEnabled = true;
  /** While it is switched off, touches don't reach what lies below it either. */
  isModal = false;
  /** Touches on the empty parts of the box reach what lies below. */
  mouseThrough = false;
  /** Corners x, y, x, y … of the area that takes touches, in place of the box. */
  hitPolygon: readonly number[] | undefined;
  /** For what is meant to be tapped fast: such taps follow each other at any speed. It holds for all inside, too. */
  tapSeries: TapSeries | undefined;
  /** For a button that folds something out and in again: a double tap does it once. */
  isToggle = false;
  zOrder = 0;
  dataSource: unknown;

  #parent: Node | undefined;
  #children: Node[] = [];
  #stage: StageNode | undefined;
  #components: Component[] | undefined;
  #destroyed = false;
  /** How many display objects of its own lie below the children. */
  #drawn = 0;
  #x = 0;
  #y = 0;
  #scaleX = 1;
  #scaleY = 1;
  #pivotX = 0;
  #pivotY = 0;
  #anchorX = 0;
  #anchorY = 0;
  #squeeze = 1;
  #rotation = 0;
  #alpha = 1;
  #visible = true;
  #width: number | undefined;
  #height: number | undefined;
  #relative: Relative | undefined;
  #mask: Node | undefined;
  /** What this node is the mask of. */
  #masked: Node | undefined;
  #clip: Graphics | undefined;

  get parent(): Node | undefined {
    return this.#parent;
  }
  get children(): readonly Node[] {
    return this.#children;
  }
  get numChildren(): number {
    return this.#children.length;
  }
  get stage(): StageNode | undefined {
    return this.#stage;
  }
  get destroyed(): boolean {
    return this.#destroyed;
  }

  // ---- place and size

  get x(): number {
    return this.#x;
  }
  set x(value: number) {
    this.#x = value;
    this.movePixi();
  }
  get y(): number {
    return this.#y;
  }
  set y(value: number) {
    this.#y = value;
    this.movePixi();
  }
  pos(x: number, y: number): this {
    this.#x = x;
    this.#y = y;
    this.movePixi();
    return this;
  }

  get scaleX(): number {
    return this.#scaleX;
  }
  set scaleX(value: number) {
    this.#setScale(value, this.#scaleY);
  }
  get scaleY(): number {
    return this.#scaleY;
  }
  set scaleY(value: number) {
    this.#setScale(this.#scaleX, value);
  }
  get scale(): number {
    return this.#scaleX;
  }
  set scale(value: number) {
    this.#setScale(value, value);
  }

  /** Scales the node about its middle for the eye alone: place, size and touches stay. */
  get squeeze(): number {
    return this.#squeeze;
  }
  set squeeze(value: number) {
    this.#squeeze = value;
    this.#setScale(this.#scaleX, this.#scaleY);
    this.#turnPixi();
  }

  /** Degrees. */
  get rotation(): number {
    return this.#rotation;
  }
  set rotation(value: number) {
    this.#rotation = value;
    this.pixi.angle = value;
  }

  /** The turning point in pixels of the node; x and y say where it lies. */
  get pivotX(): number {
    return this.#pivotX;
  }
  set pivotX(value: number) {
    this.#pivotX = value;
    this.#turnPixi();
  }
  get pivotY(): number {
    return this.#pivotY;
  }
  set pivotY(value: number) {
    this.#pivotY = value;
    this.#turnPixi();
  }
  /** Like the pivot, as a share of the size: 0.5 keeps x in the middle whatever the size becomes. */
  get anchorX(): number {
    return this.#anchorX;
  }
  set anchorX(value: number) {
    this.#anchorX = value;
    this.#turnPixi();
  }
  get anchorY(): number {
    return this.#anchorY;
  }
  set anchorY(value: number) {
    this.#anchorY = value;
    this.#turnPixi();
  }

  /** The box. Given nothing, it takes the natural size of picture, text or content. */
  get width(): number {
    return this.#width ?? this.naturalWidth;
  }
  set width(value: number | undefined) {
    this.size(value, this.#height);
  }
  get height(): number {
    return this.#height ?? this.naturalHeight;
  }
  set height(value: number | undefined) {
    this.size(this.#width, value);
  }
  size(width: number | undefined, height: number | undefined): this {
    if (width === this.#width && height === this.#height) return this;
    this.#width = width;
    this.#height = height;
    this.boxChanged();
    return this;
  }
  get hasWidth(): boolean {
    return this.#width !== undefined;
  }
  get hasHeight(): boolean {
    return this.#height !== undefined;
  }
  protected get naturalWidth(): number {
    return this.#children.reduce((far, it) => Math.max(far, it.visible ? it.edge('x') + it.width * it.scaleX : 0), 0);
  }
  protected get naturalHeight(): number {
    return this.#children.reduce((far, it) => Math.max(far, it.visible ? it.edge('y') + it.height * it.scaleY : 0), 0);
  }

  /** Where the box begins in the parent, whatever pivot and anchor are. */
  edge(axis: 'x' | 'y'): number {
    return axis === 'x' ? this.#x - this.#originX * this.#scaleX : this.#y - this.#originY * this.#scaleY;
  }

  /** The point of the node that lies at x and y. The natural size is asked for only where it counts: it is costly. */
  get #originX(): number {
    return this.#pivotX + (this.#anchorX && this.#anchorX * this.width);
  }
  get #originY(): number {
    return this.#pivotY + (this.#anchorY && this.#anchorY * this.height);
  }

  get left(): number | undefined {
    return this.#relative?.left;
  }
  set left(value: number | undefined) {
    this.#relate('left', value);
  }
  get right(): number | undefined {
    return this.#relative?.right;
  }
  set right(value: number | undefined) {
    this.#relate('right', value);
  }
  get top(): number | undefined {
    return this.#relative?.top;
  }
  set top(value: number | undefined) {
    this.#relate('top', value);
  }
  get bottom(): number | undefined {
    return this.#relative?.bottom;
  }
  set bottom(value: number | undefined) {
    this.#relate('bottom', value);
  }
  get centerX(): number | undefined {
    return this.#relative?.centerX;
  }
  set centerX(value: number | undefined) {
    this.#relate('centerX', value);
  }
  get centerY(): number | undefined {
    return this.#relative?.centerY;
  }
  set centerY(value: number | undefined) {
    this.#relate('centerY', value);
  }
  clearRelative(): void {
    this.#relative = undefined;
  }

  // ---- look

  get alpha(): number {
    return this.#alpha;
  }
  set alpha(value: number) {
    this.#alpha = value;
    this.pixi.alpha = value;
  }
  get visible(): boolean {
    return this.#visible;
  }
  set visible(value: boolean) {
    if (value === this.#visible) return;
    this.#visible = value;
    this.pixi.visible = value;
    this.#parent?.childBoxChanged();
  }
  /** A blank node keeps its place, but neither eye nor finger finds it, or what it holds. */
  get isBlank(): boolean {
    return !this.pixi.renderable;
  }
  set isBlank(on: boolean) {
    this.pixi.renderable = !on;
  }
  set blendMode(mode: 'normal' | 'lighter') {
    this.pixi.blendMode = mode === 'lighter' ? 'add' : 'normal';
  }

  /**
   * Until the node leaves the stage, the graphics card moves it as a whole. What changes beside the node then doesn't
   * make the renderer sort its contents into batches anew.
   */
  drawAsGroup(): void {
    if (this.#stage) this.pixi.enableRenderGroup();
  }
  /** The renderer keeps the buffers of every group, and uses them again only for one that was given back. */
  #giveBackGroup(): void {
    const { pixi } = this;
    if (!pixi.renderGroup) return;
    // Off the stage, the children would go on reporting to the group, and stop the drawing of its next user.
    pixi.renderGroup.removeChildren(pixi.children);
    pixi.disableRenderGroup();
  }

  /** Hides what reaches beyond the box, from eye and finger. */
  get clipped(): boolean {
    return this.#clip !== undefined;
  }
  set clipped(on: boolean) {
    if (on === this.clipped || this.#destroyed) return;
    if (this.#clip) this.undraw(this.#clip).destroy();
    this.#clip = on ? this.draw(new Graphics().rect(0, 0, 1, 1).fill('#fff')) : undefined;
    if (!this.#mask) this.pixi.mask = this.#clip ?? null;
    this.#fitClip();
  }

  get mask(): Node | undefined {
    return this.#mask;
  }
  /** The node shows only where the mask's box, or its drawing, covers it. A mask serves one node at a time. */
  set mask(mask: Node | undefined) {
    if (mask === this.#mask || this.#destroyed || mask?.destroyed) return;
    this.#mask?.endMask();
    if (!mask) return;
    mask.endMask();
    mask.#masked = this;
    this.#mask = mask;
    this.pixi.mask = mask.maskShape();
  }
  /** The node is no mask any more and shows like any other. */
  endMask(): void {
    const masked = this.#masked;
    if (!masked) return;
    this.#masked = undefined;
    masked.#mask = undefined;
    masked.pixi.mask = masked.#clip ?? null;
  }
  /** What this node covers as a mask. */
  protected maskShape(): Container {
    return this.pixi;
  }

  // ---- children

  addChild<T extends Node>(child: T): T {
    return this.addChildAt(child, this.#children.length);
  }

  /** Adding a child that is there already moves it; an index beyond the ends means the end. */
  addChildAt<T extends Node>(child: T, index: number): T {
    if (this.#destroyed || child.destroyed || child.contains(this)) return child;
    const before = child.#parent;
    if (before) before.#cutOut(child);
    const at = index < 0 ? this.#children.length : Math.min(index, this.#children.length);
    this.#children.splice(at, 0, child);
    this.pixi.addChildAt(child.pixi, this.#drawn + at);
    child.#parent = this;
    if (before === this) {
      this.childBoxChanged();
      return child;
    }
    before?.childBoxChanged();
    if (before) child.emit('removed', before);
    child.applyRelative();
    this.childBoxChanged();
    child.emit('added', this);
    if (child.#parent === this) child.#reach(this.#stage);
    return child;
  }

  removeChild(child: Node): void {
    if (child.#parent !== this) return;
    this.#cutOut(child);
    child.#parent = undefined;
    this.childBoxChanged();
    child.#reach(undefined);
    child.emit('removed', this);
  }
  removeSelf(): this {
    this.#parent?.removeChild(this);
    return this;
  }
  removeChildren(): void {
    for (const child of [...this.#children].reverse()) this.removeChild(child);
  }

  getChildAt(index: number): Node | undefined {
    return this.#children[index];
  }
  getChildByName(name: string): Node | undefined {
    return this.#children.find((it) => it.name === name);
  }
  getChildIndex(child: Node): number {
    return this.#children.indexOf(child);
  }
  setChildIndex(child: Node, index: number): void {
    if (child.#parent === this) this.addChildAt(child, index);
  }
  /** Orders the children by `zOrder`; equal ones keep their order. */
  sortChildren(): void {
    const sorted = [...this.#children].sort((a, b) => a.zOrder - b.zOrder);
    for (const [index, child] of sorted.entries()) {
      if (this.#children[index] !== child) this.setChildIndex(child, index);
    }
  }
  contains(node: Node | undefined): boolean {
    for (let it = node; it; it = it.#parent) if (it === this) return true;
    return false;
  }

  // ---- components

  addComponent<T extends Component>(component: T): T {
    component.detach();
    this.#components = [...(this.#components ?? []), component];
    component.attach(this);
    return component;
  }
  getComponent<T extends Component>(type: abstract new (...args: never[]) => T): T | undefined {
    return this.#components?.find((it): it is T => it instanceof type);
  }
  /** Only for `Component.detach`. */
  forgetComponent(component: Component): void {
    this.#components = this.#components?.filter((it) => it !== component);
  }
  destroyComponents(): void {
    for (const component of this.#components ?? []) component.destroy();
  }

  // ---- coordinates

  /** A point of the parent's, in the units of this node. */
  fromParent({ x, y }: Point): Point {
    const dx = x - this.#x;
    const dy = y - this.#y;
    const turn = (-this.#rotation * Math.PI) / 180;
    const cos = Math.cos(turn);
    const sin = Math.sin(turn);
    return {
      x: (dx * cos - dy * sin) / this.#scaleX + this.#originX,
      y: (dx * sin + dy * cos) / this.#scaleY + this.#originY,
    };
  }
  toParent({ x, y }: Point): Point {
    const dx = (x - this.#originX) * this.#scaleX;
    const dy = (y - this.#originY) * this.#scaleY;
    const turn = (this.#rotation * Math.PI) / 180;
    const cos = Math.cos(turn);
    const sin = Math.sin(turn);
    return { x: this.#x + dx * cos - dy * sin, y: this.#y + dx * sin + dy * cos };
  }
  /** A point in the units that touches report, in the units of this node. */
  globalToLocal(point: Point): Point {
    return this.fromParent(this.#parent ? this.#parent.globalToLocal(point) : point);
  }
  localToGlobal(point: Point): Point {
    const up = this.toParent(point);
    return this.#parent ? this.#parent.localToGlobal(up) : up;
  }

  // ---- end

  /** Ends the node, its components and its children; without `withChildren` these are only taken off. */
  destroy(withChildren = true): void {
    if (this.#destroyed) return;
    this.removeSelf();
    for (const child of [...this.#children]) {
      if (child.#parent !== this) continue;
      this.removeChild(child);
      if (withChildren) child.destroy(true);
    }
    this.destroyComponents();
    // The node may have ended itself when it left the stage, as pop-ups do.
    if (this.#destroyed) return;
    this.endMask();
    this.#mask?.endMask();
    this.#destroyed = true;
    this.emit('destroyed', this);
    this.offAll();
    this.pixi.destroy({ children: true });
    this.pixi = GONE;
    this.#clip = undefined;
  }

  // ---- for subclasses

  /** Puts a display object of the node's own below its children, and above its earlier ones unless `at` says where. */
  protected draw<T extends Container>(drawing: T, at = this.#drawn): T {
    this.pixi.addChildAt(drawing, at);
    this.#drawn++;
    return drawing;
  }
  protected undraw<T extends Container>(drawing: T): T {
    if (drawing.parent === this.pixi) this.#drawn--;
    drawing.removeFromParent();
    return drawing;
  }

  /** The node reached the stage, or left it. Subclasses use these, because anyone can take listeners off. */
  protected arrived(_stage: StageNode): void {}
  protected gone(_stage: StageNode): void {}

  /** How far beyond the box a clipped node still shows: red dots stand half over the edges of cells. */
  protected get clipReach(): number {
    return 0;
  }

  /** The size changed, or the natural size while none is set. */
  protected boxChanged(): void {
    this.#turnPixi();
    this.#fitClip();
    this.applyRelative();
    for (const child of this.#children) child.applyRelative();
    this.emit('resize', this);
    this.#parent?.childBoxChanged();
  }
  /** A child came, went, was hidden, or changed its size or its place among the others. */
  protected childBoxChanged(): void {
    if (this.#width !== undefined && this.#height !== undefined) return;
    if (this.#anchorX || this.#anchorY) this.#turnPixi();
    if (this.#relative) this.applyRelative();
    this.#parent?.childBoxChanged();
  }
  protected movePixi(): void {
    this.pixi.position.set(this.#x, this.#y);
  }
  protected applyRelative(): void {
    const { left, right, top, bottom, centerX, centerY } = this.#relative ?? {};
    const room = this.#parent;
    if (!room || !this.#relative) return;
    const across = placeAlong(room.width, this.width * this.#scaleX, left, right, centerX);
    const down = placeAlong(room.height, this.height * this.#scaleY, top, bottom, centerY);
    this.size(
      across?.length === undefined ? this.#width : across.length / this.#scaleX,
      down?.length === undefined ? this.#height : down.length / this.#scaleY,
    );
    if (across) this.#x = across.start + (this.#x - this.edge('x'));
    if (down) this.#y = down.start + (this.#y - this.edge('y'));
    this.movePixi();
  }

  #relate(key: keyof Relative, value: number | undefined): void {
    this.#relative = { ...this.#relative, [key]: value };
    if (Object.values(this.#relative).every((it) => it === undefined)) this.#relative = undefined;
    this.applyRelative();
  }
  #setScale(x: number, y: number): void {
    this.#scaleX = x;
    this.#scaleY = y;
    this.pixi.scale.set(x * this.#squeeze, y * this.#squeeze);
    if (this.#relative) this.applyRelative();
  }
  #fitClip(): void {
    const reach = this.clipReach;
    this.#clip?.position.set(-reach);
    this.#clip?.scale.set(this.width + 2 * reach, this.height + 2 * reach);
  }
  #turnPixi(): void {
    const [x, y] = [this.#originX, this.#originY];
    if (this.#squeeze === 1) this.pixi.pivot.set(x, y);
    else this.pixi.pivot.set(squeezed(x, this.width / 2, this.#squeeze), squeezed(y, this.height / 2, this.#squeeze));
  }
  #cutOut(child: Node): void {
    this.#children.splice(this.#children.indexOf(child), 1);
    this.pixi.removeChild(child.pixi);
  }
  /** Tells the whole tree that it came onto a stage or left it, but only when that is so. */
  #reach(stage: StageNode | undefined): void {
    const before = this.#stage;
    if (before === stage) return;
    this.#stage = stage;
    if (stage) {
      guard(`${this.constructor.name} arrives`, () => this.arrived(stage));
      this.emit('arrive', this);
    }
    for (const child of [...this.#children]) {
      if (child.#parent === this) child.#reach(this.#stage);
    }
    if (stage || !before) return;
    this.#giveBackGroup();
    guard(`${this.constructor.name} leaves`, () => this.gone(before));
    this.emit('leave', this);
  }
  /** Only for the stage itself. */
  protected becomeStage(this: StageNode): void {
    this.#stage = this;
  }
}

/** Where the turning point has to lie so that the middle stays in its place at another scale. */
const squeezed = (pivot: number, middle: number, scale: number): number => middle - (middle - pivot) / scale;
