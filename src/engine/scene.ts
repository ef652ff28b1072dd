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
  /** The same class; flat cells take a new label for each use, but keep a text. */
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

/** Builds a node with all that it holds, and hands over those that have a field. */
export function buildNode(spec: NodeSpec, bind: (field: string, node: Node) => void): Node {
  const node = makeNode(spec);
  for (const script of (spec.scripts ?? []).flatMap(makeScript)) node.addComponent(script);
  const into = node instanceof ScrollPanel ? node.content : node;
  for (const child of spec.children ?? []) into.addChild(buildNode(child, bind));
  if (spec.as) bind(spec.as, node);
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
    for (const node of spec.nodes) {
      this.addChild(buildNode(node, (field, it) => Object.assign(this, { [field]: it })));
    }
  }
}
