import { ObjectPool } from '../../core/ObjectPool.ts';
import type { Component } from '../../engine/Component.ts';
import type { Node } from '../../engine/Node.ts';
import { bindNode, makeNode, makeScript, type NodeSpec, sceneSpec } from '../../engine/scene.ts';
import { Img } from '../widgets/Img.ts';
import { Label } from '../widgets/Label.ts';
import { Sprite } from '../widgets/Sprite.ts';
import { BaseListChild } from './BaseListChild.ts';

/** Defaults for a pooled label, which still has its last user's values. Scenes state only what differs from these. */
const PLAIN = { name: '', face: 'text', wordWrap: false, underline: false, overflow: 'visible' } as const;

/** Kinds of nodes that come out of the pool for each use of a cell. A cell keeps its nodes of all other kinds. */
const POOLED: Record<string, (() => Node) | undefined> = {
  Image: () => ObjectPool.pop(Img),
  Label: () => Object.assign(ObjectPool.pop(Label), PLAIN),
  Sprite: () => ObjectPool.pop(Sprite),
};

interface Kept {
  node: Node | undefined;
  scripts: Component[];
}

/**
 * A cell base that builds the nodes of a scene without a container of their own. The nodes with a name are the cell's
 * fields, there after `objectInit`. The bases of all scenes stand in `cells.ts`.
 */
export class FlatCell<Data = unknown> extends BaseListChild<Data> {
  readonly scenePath: string;
  readonly #specs: readonly NodeSpec[];
  readonly #kept = new Map<NodeSpec, Kept>();
  #top: { node: Node; x: number; y: number }[] = [];

  constructor(scene: string) {
    const spec = sceneSpec(scene);
    super(spec?.width ?? 0, spec?.height ?? 0);
    this.scenePath = scene;
    this.#specs = spec?.nodes ?? [];
  }

  override objectInit(...args: unknown[]): void {
    super.objectInit(args);
    this.initChildArr(this.initUi());
  }

  initUi(): Node[] {
    const nodes = this.#specs.map((spec) => this.#make(spec));
    this.#top = nodes.map((node, i) => ({ node, x: number(this.#specs[i], 'x'), y: number(this.#specs[i], 'y') }));
    return nodes;
  }
  setX(offset: number): void {
    this._x = offset;
    for (const { node, x } of this.#top) node.x = x + offset;
  }
  setY(offset: number): void {
    this._y = offset;
    for (const { node, y } of this.#top) node.y = y + offset;
  }

  #make(spec: NodeSpec): Node {
    const kept = this.#kept.get(spec) ?? { node: undefined, scripts: (spec.scripts ?? []).flatMap(makeScript) };
    this.#kept.set(spec, kept);
    const pooled = POOLED[spec.is];
    const node = pooled?.() ?? kept.node ?? makeNode(spec);
    if (pooled) Object.assign(node, spec.set);
    else if (node.destroyed) return this.#remake(spec, kept);
    else kept.node = node;
    for (const script of kept.scripts) node.addComponent(script);
    for (const child of spec.children ?? []) node.addChild(this.#make(child));
    bindNode(this, spec, node);
    return node;
  }
  /** Makes a node again that was destroyed together with the view that last showed the cell. */
  #remake(spec: NodeSpec, kept: Kept): Node {
    kept.node = undefined;
    return this.#make(spec);
  }
}

const number = (spec: NodeSpec | undefined, field: string): number => Number(spec?.set[field] ?? 0);
