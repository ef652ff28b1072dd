import { Box, HBox, VBox } from './Box.ts';
import { Button } from './Button.ts';
import type { Component } from './Component.ts';
import { Image, Sprite } from './Image.ts';
import { Label } from './Label.ts';
import { List } from './List.ts';
import { Node } from './Node.ts';
import { RichText } from './RichText.ts';
import { warnOnce } from './report.ts';
import { ScrollPanel } from './ScrollPanel.ts';
import { TextInput } from './TextInput.ts';

/** One node of a scene file. */
export interface NodeSpec {
  /** Its class, by the name under which it is registered. */
  is: string;
  /** The field of the view that holds it. */
  as?: string;
  /** A second field, among those of a shared piece: "claim.title". */
  role?: string;
  set: Record<string, unknown>;
  scripts?: string[];
  children?: NodeSpec[];
}

export interface SceneSpec {
  width: number;
  height: number;
  /** "baseList" marks scenes whose nodes also stand flat in a recycling list. */
  name?: string;
  nodes: NodeSpec[];
}

/** The classes that scenes name. Others add theirs by merging and with `registerWidget`. */
export interface Widgets {
  Node: Node;
  Box: Box;
  HBox: HBox;
  VBox: VBox;
  Image: Image;
  Sprite: Sprite;
  Button: Button;
  Label: Label;
  /** The same class as `Label`. But a flat cell keeps its texts, and takes a new label each time that it is used. */
  Text: Label;
  RichText: RichText;
  ScrollPanel: ScrollPanel;
  List: List;
  TextInput: TextInput;
}
export type Widget<K extends string> = K extends keyof Widgets ? Widgets[K] : Node;

const widgets = new Map<string, new () => Node>(
  Object.entries({
    Node,
    Box,
    HBox,
    VBox,
    Image,
    Sprite,
    Button,
    Label,
    Text: Label,
    RichText,
    ScrollPanel,
    List,
    TextInput,
  }),
);
const scripts = new Map<string, new () => Component>();
const scenes = new Map<string, SceneSpec>();

export function registerWidget<K extends keyof Widgets>(name: K, type: new () => Widgets[K]): void {
  widgets.set(name, type);
}
export function registerScript(name: string, type: new () => Component): void {
  scripts.set(name, type);
}
/** Takes in the scenes of one package. */
export function addScenes(specs: Record<string, SceneSpec>): void {
  for (const [path, spec] of Object.entries(specs)) scenes.set(path, spec);
}

/** "Game/Pack/Pack.json", "Game/Pack/Pack" and "Pack/Pack" are the same scene. */
export const sceneName = (path: string): string => path.replace(/^Game\//, '').replace(/\.json$/, '');

export function sceneSpec(path: string): SceneSpec | undefined {
  const spec = scenes.get(sceneName(path));
  if (!spec) warnOnce(`No scene "${path}"`);
  return spec;
}

/** One node with its own properties, without scripts and children. */
export function makeNode(spec: NodeSpec): Node {
  const type = widgets.get(spec.is);
  if (!type) warnOnce(`No class "${spec.is}" for a scene's node`);
  return Object.assign(new (type ?? Node)(), spec.set);
}
/** A script by its name; none while the package that has it is missing. */
export function makeScript(name: string): Component[] {
  const type = scripts.get(name);
  return type ? [new type()] : [];
}

/** Puts a node into the fields that its scene names. */
export function bindNode(view: object, { as, role }: NodeSpec, node: Node): void {
  if (as) Object.assign(view, { [as]: node });
  if (!role) return;
  const [piece, member] = role.split('.') as [string, string];
  const pieces = view as Record<string, Record<string, Node>>;
  pieces[piece] ??= {};
  pieces[piece][member] = node;
}

/** Builds a node with all that it holds; those that have a field become the view's. */
export function buildNode(spec: NodeSpec, view: object = {}): Node {
  const node = makeNode(spec);
  for (const script of (spec.scripts ?? []).flatMap(makeScript)) node.addComponent(script);
  const into = node instanceof ScrollPanel ? node.content : node;
  for (const child of spec.children ?? []) into.addChild(buildNode(child, view));
  bindNode(view, spec, node);
  return node;
}

/** A node that is built from a scene file; the nodes with a name are its fields, there from the start. */
export class SceneView extends Node {
  readonly scenePath: string;
  readonly sceneLoaded: boolean;

  constructor(path: string) {
    super();
    this.scenePath = path;
    const spec = sceneSpec(path);
    this.sceneLoaded = spec !== undefined;
    if (!spec) return;
    this.size(spec.width, spec.height);
    for (const node of spec.nodes) this.addChild(buildNode(node, this));
  }
}
