import { type EventId, Message, type Received, type Subscriber } from '../../core/Message.ts';
import { isLive, ObjectPool, type Pooled } from '../../core/ObjectPool.ts';
import { TweenManager } from '../../core/TweenManager.ts';
import type { Node, Touch } from '../../engine/Node.ts';
import { giveBackChildren, stopClocks } from '../views/giveBack.ts';
import { runHook } from '../views/hooks.ts';
import { BitmapFontUi } from '../widgets/BitmapFontUi.ts';
import type { ABaseList, CellClass } from './ABaseList.ts';

/**
 * One cell of a recycling list. It is not a node: its nodes stand directly in the list's content, layer by layer with
 * those of the other cells.
 */
export abstract class BaseListChild<Data = unknown> implements Pooled {
  /** Taps on this kind of cell go to `touchHandler`. */
  declare touchTapHandler?: never;
  declare selfClassName: string;
  readonly width: number;
  readonly height: number;
  /** The cell's nodes, the lowest layer first. */
  childArr: Node[] = [];
  selfBaseLists: ABaseList[] = [];
  dataIndex = 0;
  /** The piece of data that the cell shows; undefined while it is hidden. */
  data: Data | undefined;
  baseList: ABaseList | undefined;
  parent: Node | undefined;
  /** Nodes whose tweens end with the cell. */
  tweenArr: Node[] = [];

  protected _x = 0;
  protected _y = 0;
  protected _visible = true;
  #data: readonly Data[] = [];
  #messages: EventId[] = [];

  constructor(width: number, height: number) {
    this.width = width;
    this.height = height;
  }

  /** Makes the cell's nodes, the lowest layer first. */
  abstract initUi(): Node[];
  abstract setX(offset: number): void;
  abstract setY(offset: number): void;

  /** Fills the nodes, whenever the list gives the cell some data. */
  dataChange?(data: Data): void;
  /** Subscriptions, timers and first requests. */
  addViewHandler?(): void;
  /** Clean-up beyond what the base does: subscriptions, tweens, timers and pooled widgets end by themselves. */
  removeViewHandler?(): void;
  /** Called for each event that was subscribed to with `addMessage`. */
  recvMsg?(...received: Received): void;
  touchHandler?(touch: Touch): void;

  getX(): number {
    return this._x;
  }
  getY(): number {
    return this._y;
  }

  objectInit(args: readonly unknown[] = []): void {
    const [data, list] = args as [readonly Data[] | undefined, ABaseList | undefined];
    this.#data = data ?? [];
    this.baseList = list;
  }
  objectRecovery(): void {
    for (const node of this.childArr) {
      node.removeSelf();
      if (node instanceof BitmapFontUi) node.pushLabel();
      giveBackChildren(node);
      if (isLive(node)) ObjectPool.push(node);
    }
    this.childArr = [];
    this.selfBaseLists = [];
    this.parent = undefined;
    this._visible = true;
  }

  /** Keeps the nodes and takes the nested lists out of them, each with its layer. */
  initChildArr(nodes: readonly Node[]): void {
    for (const node of nodes) {
      if (isNestedList(node)) {
        node.selfIndex = this.childArr.length;
        this.selfBaseLists.push(node);
      } else this.childArr.push(node);
    }
  }

  dataChanged(index: number): void {
    this.dataIndex = index;
    const data = this.#data[index];
    this.data = data;
    this.setVisible(data !== undefined);
    if (data !== undefined) runHook(this, 'dataChange', () => this.dataChange?.(data));
  }
  /** Tells the cell whether it shows the chosen piece of data. */
  refreshOpt(_chosen: boolean): void {}

  setVisible(on: boolean): void {
    if (on === this._visible) return;
    this._visible = on;
    for (const node of this.childArr) node.visible = on;
    if (!on) for (const list of this.selfBaseLists) list.destroyBtn();
  }

  addMessage(this: BaseListChild & Subscriber, ...events: EventId[]): void {
    for (const event of events) Message.add(event, this);
    this.#messages.push(...events);
  }

  /** Fills a list that is nested in the cell. */
  setBaseListData<D>(list: ABaseList, data: readonly D[], cell: CellClass<D>): void {
    list.setData(data, cell, undefined, this.baseList);
  }

  shown(): void {
    runHook(this, 'addViewHandler', () => this.addViewHandler?.());
  }
  touched(touch: Touch): void {
    runHook(this, 'touchHandler', () => this.touchHandler?.(touch));
  }
  /** Ends what the cell started, before it goes back to the pool. */
  removeHandler(): void {
    runHook(this, 'removeViewHandler', () => this.removeViewHandler?.());
    for (const node of this.tweenArr) TweenManager.removeByTarget(node);
    this.tweenArr = [];
    stopClocks(this);
    this.removeList();
    for (const cmd of this.#messages) Message.remove(cmd, this);
    this.#messages = [];
    this.#data = [];
    this.dataIndex = 0;
    this.data = undefined;
    this.baseList = undefined;
  }
  removeList(): void {}
}

const isNestedList = (node: Node): node is ABaseList => 'selfIndex' in node;
