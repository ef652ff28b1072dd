/** Runs in the page: what the explorer sees of the game. */
import { hitTest } from '../../src/engine/hitTest.ts';
import { Sprite } from '../../src/engine/Image.ts';
import { Node, type Point } from '../../src/engine/Node.ts';
import { ScrollPanel } from '../../src/engine/ScrollPanel.ts';
import { SceneView, sceneName } from '../../src/engine/scene.ts';
import { ABaseList } from '../../src/ui/list/ABaseList.ts';
import { FlatCell } from '../../src/ui/list/FlatCell.ts';
import { stage } from '../../src/ui/stage.ts';
import { shownNodes, textOf, topPopUp } from '../support/finder.ts';

export interface Target extends Point {
  /** The names of the scene and the node. */
  kind: string;
  /** The kind and what it shows, which tells the cells of a list apart. */
  id: string;
  inList: boolean;
  /** A button of the bars, which leads out of every window. */
  isOfBars: boolean;
}
export interface ShownText extends Point {
  text: string;
  scene: string;
}
export interface Sight {
  scenes: string[];
  targets: Target[];
  texts: ShownText[];
  /** A text that stays the same once all windows have grown to their size. */
  motion: string;
  /** Nothing lies over the city. */
  isInCity: boolean;
}

/** The places in a node's box, as shares of its size, at which a tap is tried until one reaches the node. */
const SHARES = [0.5, 0.2, 0.8, 0.04].flatMap((down) => [0.5, 0.2, 0.8].map((across) => [across, down] as const));
/** The area up to which a node is a button that its words tell apart. Larger nodes are grounds. */
const LARGEST_BUTTON = 200_000;
const BARS = 'NavigationBar/NavigationBar';

const flatCellsOf = (node: Node): FlatCell[] =>
  node instanceof ABaseList ? node.btnArr.filter((cell) => cell instanceof FlatCell) : [];

export function scenesShown(): string[] {
  const owners = shownNodes().flatMap((node): { scenePath: string }[] =>
    node instanceof SceneView ? [node] : flatCellsOf(node),
  );
  return [...new Set(owners.map(({ scenePath }) => sceneName(scenePath)))];
}

/** A point of a node in pixels of the page, of which each is one pixel of the device here. */
function spotIn(node: Node, across: number, down: number): Point {
  const { x, y } = node.localToGlobal({ x: node.width * across, y: node.height * down });
  return { x: Math.round(x * stage.scaleX), y: Math.round(y * stage.scaleY) };
}
const isOnPage = ({ x, y }: Point): boolean => x >= 0 && y >= 0 && x < innerWidth && y < innerHeight;
const skinOf = (node: Node): string => (node instanceof Sprite ? node.skin : '');

class Walk {
  readonly targets: Target[] = [];
  readonly texts: ShownText[] = [];
  motion = '';
  readonly #fields = new Map<Node, string>();

  visit(node: Node, outerScene: string, isEnabled: boolean, inList: boolean): void {
    if (!node.visible || node.alpha === 0) return;
    if (node instanceof SceneView && node.scaleX !== 1) this.motion += node.scaleX;
    const scene = node instanceof SceneView ? this.#enter(node, outerScene) : outerScene;
    for (const cell of flatCellsOf(node)) this.#learnFields(cell);
    const text = textOf(node);
    if (text) this.texts.push({ text, scene, ...spotIn(node, 0.5, 0.5) });
    const takesTaps = isEnabled && node.mouseEnabled;
    if (takesTaps && node !== stage && !node.mouseThrough) this.#addTarget(node, scene, inList);
    for (const child of node.children) this.visit(child, scene, takesTaps, inList || node instanceof ScrollPanel);
  }

  /** A cell is named together with the view in which it stands. */
  #enter(view: SceneView, outerScene: string): string {
    this.#learnFields(view);
    const name = sceneName(view.scenePath);
    return outerScene ? `${outerScene.split(' > ')[0]} > ${name}` : name;
  }
  #learnFields(owner: object): void {
    for (const [name, value] of Object.entries(owner)) {
      if (value instanceof Node && !this.#fields.has(value)) this.#fields.set(value, name);
    }
  }

  #addTarget(node: Node, scene: string, inList: boolean): void {
    const at = SHARES.map((it) => spotIn(node, ...it)).find((it) => isOnPage(it) && hitTest(stage, it) === node);
    if (!at) return;
    const field = this.#fields.get(node);
    const kind = `${scene}: ${field || node.name || skinOf(node).replace(/\d+/g, '') || node.constructor.name}`;
    const isOfBars = scene === BARS && field !== undefined;
    this.targets.push({ ...at, kind, id: `${kind} (${this.#wordsOn(node, scene)})`, inList, isOfBars });
  }
  /** The words on a button and some of those around it: in a window about something else, the button counts as new. */
  #wordsOn(node: Node, scene: string): string {
    const parts = node.width * node.height < LARGEST_BUTTON ? shownNodes(node) : [];
    const shown = parts.flatMap((it) => [skinOf(it).split('/').pop(), textOf(it)]).filter(Boolean);
    const about = 'label' in node ? this.texts.filter((it) => it.scene === scene).map((it) => it.text) : [];
    return [...shown.slice(0, 5), ...about.slice(0, 4)].join(' ').replace(/\b\d+/g, '');
  }
}

/** The channel's payment sheet lies over the game, and takes all taps. */
function buttonsOverGame(): Target[] {
  return [...document.querySelectorAll('button')].map((button) => {
    const { x, y, width, height } = button.getBoundingClientRect();
    const kind = `page: ${button.textContent}`;
    return { x: x + width / 2, y: y + height / 2, kind, id: kind, inList: false, isOfBars: false };
  });
}

export async function look(): Promise<Sight> {
  for (let i = 0; i < 2; i++) await new Promise(requestAnimationFrame);
  const walk = new Walk();
  walk.visit(stage, '', true, false);
  const { texts } = walk;
  const overGame = buttonsOverGame();
  const targets = overGame.length ? overGame : walk.targets;
  const ids = targets.map((it) => it.id);
  for (const it of targets) if (ids.indexOf(it.id) !== ids.lastIndexOf(it.id)) it.id += `@${it.x},${it.y}`;
  const scenes = scenesShown();
  const motion = walk.motion + targets.map((it) => it.kind).join();
  return { scenes, targets, texts, motion, isInCity: scenes.includes('MainCity/MainCity') && !topPopUp() };
}
