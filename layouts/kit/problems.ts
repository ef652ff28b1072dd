/*
 * Builds a compiled scene from real engine nodes, without a screen, and measures it for mistakes
 * in layout, text size and taps. `problemsIn` makes the nodes at one or two heights, and `pair`
 * ties each to the part it came from. The checks then look at single nodes, at pairs of nodes, or
 * at a list together with the scene of its cells. Each returns sentences of advice, and an empty
 * array means that it found nothing. Names are checked on the parts themselves, since they do not
 * depend on height.
 */
import { HBox, VBox } from '../../src/engine/Box.ts';
import { Label } from '../../src/engine/Label.ts';
import { Node } from '../../src/engine/Node.ts';
import { ScrollPanel } from '../../src/engine/ScrollPanel.ts';
import { addScenes, buildNode, type NodeSpec } from '../../src/engine/scene.ts';
import { BaseView } from '../../src/ui/views/BaseView.ts';
import { compile, partOf } from './compile.ts';
import { allParts, fieldsOf, type Part } from './part.ts';
import type { Scene } from './scenes.ts';

/** A node of the built scene, with the part that it was made from. */
interface Built {
  node: Node;
  it: Part;
  name: string;
  /** The innermost hidden node around it, or the node itself if hidden. Nodes with the same one show together. */
  hiddenBy: Node | undefined;
}

/** The lowest and the highest screen, in design units, of today's devices. */
const HEIGHTS = [1280, 1560];
/** Pixels that measuring without a screen may be wrong by. */
const TOLERANCE = 3;
/** A phone of 375 px shows this at a little over 9 px. */
const SMALLEST_TEXT = 18;
/** Pixels at the right of a list's rows that nobody notices. */
const MOST_SPARE = 6;
/**
 * Has to be the same path that `rowGround` in pictures.ts uses, or the check for spare room at the
 * right of rows finds nothing.
 */
const ROW_GROUND = 'PublicSource/rowGround.png';

/** What is wrong with a scene, and what to do about it. */
export function problemsIn(scene: Scene, sceneOf: (name: string) => Scene | undefined): string[] {
  const { nodes } = compile(scene);
  // A scene lower than 1280, such as a pop-up or a cell, is measured at its own height. Others are
  // tried at both ends, because parts tied to top and bottom change size or distance between them.
  const heights = scene.height < 1280 ? [scene.height] : HEIGHTS;
  const found = heights.flatMap((height) => {
    const root = new Node().size(scene.width, height);
    const built = nodes.flatMap((spec) => pair(spec, root.addChild(buildNode(bare(spec))), undefined));
    const cells = built.flatMap((list) => (list.it.cell ? misfits(list, sceneOf(list.it.cell)) : []));
    const each = [reachesOut, isCut, isTiny, isOutOfReach].flatMap((check) => built.flatMap(check));
    return [...each, ...overlaps(built), ...stealsTaps(built), ...cells];
  });
  // The set merges a complaint that is the same at both heights. One whose number of pixels
  // differs stays in twice.
  return [...new Set([...badNames(scene), ...found])];
}

const ENGINE = new Set(['Box', 'HBox', 'VBox', 'Image', 'Button', 'Label', 'Text', 'RichText', 'ScrollPanel', 'List']);
/** Without pictures, since all sizes are known, and without the widgets that only the game has. */
function bare({ is, set, children = [] }: NodeSpec): NodeSpec {
  const { skin: _, ...rest } = set;
  // These are new objects, while `partOf` knows the specs that `compile` made. That is why `pair`
  // gets the original spec beside the node built from its copy.
  return { is: ENGINE.has(is) ? is : 'Node', set: rest, children: children.map(bare) };
}

/**
 * Walks specs and nodes in step, a parent before its children, so the result is in tree order. It
 * relies on `compile` having entered every spec in `partOf`, nested ones too.
 */
function pair(spec: NodeSpec, node: Node, hiddenAbove: Node | undefined): Built[] {
  const hiddenBy = node.visible ? hiddenAbove : node;
  const it = partOf.get(spec)!;
  const words = node instanceof Label ? ` "${node.text.slice(0, 12)}"` : '';
  const children = node instanceof ScrollPanel ? node.content.children : node.children;
  const specs = spec.children ?? [];
  // A button's own caption comes before what the scene puts into it.
  const inside = children.slice(children.length - specs.length);
  const name = `${fieldsOf(it)[0] || it.set.skin || it.is}${words}`;
  return [{ node, it, name, hiddenBy }, ...specs.flatMap((child, i) => pair(child, inside[i]!, hiddenBy))];
}

addScenes({ '': { width: 0, height: 0, nodes: [] } });
/**
 * Serves only the `in` test of `badNames`, which also sees inherited members such as methods.
 */
const anyView = new BaseView('');

function badNames({ parts }: Scene): string[] {
  const names = allParts(parts).flatMap(fieldsOf);
  // Keeps each occurrence after the first: a, b, a gives one a. Parts without a field don't clash,
  // since `fieldsOf` drops empty names.
  const twice = names.filter((name, i) => names.indexOf(name) !== i);
  // Of a role such as "claim.title" only "claim" becomes a member of the view, so only that is
  // compared.
  const taken = names.map((name) => name.split('.')[0]!).filter((name) => name in anyView);
  return [
    ...twice.map((name) => `Two nodes are named ${name}: rename one`),
    ...taken.map((name) => `Every view has a member "${name}" already: give the node another name`),
  ];
}

function reachesOut({ node, it, name }: Built): string[] {
  const holder = node.parent!;
  // What scrolls may be longer, and a box that arranges its parts grows with them.
  const grows = holder.parent instanceof ScrollPanel || holder instanceof HBox || holder instanceof VBox;
  if (it.place.outside || grows) return [];
  const [left, top] = [node.edge('x'), node.edge('y')];
  // Each value is positive when the node sticks out on that side. At left 80 with width 30 in a
  // holder of 100, the right value is 10.
  const beyond = {
    left: -left,
    top: -top,
    right: left + node.width * node.scaleX - holder.width,
    bottom: top + node.height * node.scaleY - holder.height,
  };
  return Object.entries(beyond)
    .filter(([, by]) => by > TOLERANCE)
    .map(([side, by]) => `${name} reaches ${Math.round(by)} px out at the ${side}: move it, or say why with "outside"`);
}

function isCut({ node, name }: Built): string[] {
  // Texts that clip, scroll or otherwise handle their overflow are left alone. Of the rest, one
  // that is too wide is reported for its width only, even if it is too high as well.
  if (!(node instanceof Label) || node.overflow !== 'visible') return [];
  const wider = node.textWidth - node.width;
  const higher = node.textHeight - node.height;
  if (wider > TOLERANCE) return [`${name} is ${Math.round(wider)} px wider than its room: give it more, or "lines"`];
  return higher > TOLERANCE ? [`${name} is ${Math.round(higher)} px higher than its room: give it more "lines"`] : [];
}

function isTiny({ node, it, name }: Built): string[] {
  // A button's font size stands in `captionStyle`.
  const { fontSize } = { ...it.set, ...(it.set.captionStyle as object) } as { fontSize?: number };
  if (fontSize === undefined) return [];
  // Measures a strip as high as the font, so that the scale of the node and of everything around
  // it counts: 20 px at scale 0.7 is 14.
  const { top, bottom } = rectOf(node, 0, fontSize);
  const size = Math.round(bottom - top);
  return size < SMALLEST_TEXT
    ? [`${name} is ${size} px high and can't be read on a phone: make it ${SMALLEST_TEXT}`]
    : [];
}

interface Rect {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

/**
 * Carries an area from the node's own coordinates up to those of the root, one holder at a time.
 * With an edge at 10 and a scale of 0.5, the stretch from 0 to 40 becomes 10 to 30. `dx` and `dy`
 * move the area inside the node first.
 */
function rectOf(node: Node, width = node.width, height = node.height, dx = 0, dy = 0): Rect {
  let rect = { left: dx, top: dy, right: dx + width, bottom: dy + height };
  for (let it: Node | undefined = node; it?.parent; it = it.parent) {
    const [x, y] = [it.edge('x'), it.edge('y')];
    rect = {
      left: x + rect.left * it.scaleX,
      top: y + rect.top * it.scaleY,
      right: x + rect.right * it.scaleX,
      bottom: y + rect.bottom * it.scaleY,
    };
  }
  return rect;
}

/**
 * The share of the spare room that lies before the words: a text of 80 centred in 200 starts at
 * 60.
 */
const SHARE = { left: 0, top: 0, center: 0.5, middle: 0.5, right: 1, bottom: 1 } as const;
function wordsOf(label: Label): Rect {
  const { textWidth: w, textHeight: h, align, valign } = label;
  return rectOf(label, w, h, (label.width - w) * SHARE[align], (label.height - h) * SHARE[valign]);
}

/** The part of a node that shows before the player scrolls the panel around it. */
function inSight(node: Node, rect: Rect): Rect {
  let panel = node.parent;
  while (panel && !(panel instanceof ScrollPanel)) panel = panel.parent;
  if (!panel) return rect;
  const { left, top, right, bottom } = rectOf(panel);
  // For words wholly outside the panel the far edge ends up before the near one, so `meet` is
  // false for them with any other area.
  return {
    left: Math.max(left, rect.left),
    top: Math.max(top, rect.top),
    right: Math.min(right, rect.right),
    bottom: Math.min(bottom, rect.bottom),
  };
}

const meet = (a: Rect, b: Rect, by = TOLERANCE): boolean =>
  Math.min(a.right, b.right) - Math.max(a.left, b.left) > by &&
  Math.min(a.bottom, b.bottom) - Math.max(a.top, b.top) > by;

function overlaps(built: readonly Built[]): string[] {
  // Takes the area of the words and not the box of the label, so boxes may overlap where their
  // words don't. Labels that begin empty are skipped.
  const texts = built.flatMap((it) =>
    it.node instanceof Label && it.node.text ? [{ ...it, rect: inSight(it.node, wordsOf(it.node)) }] : [],
  );
  // `slice` compares each pair once, with `b` the later one in the tree. Two texts under different
  // hidden nodes, or one hidden and one shown, may share a place, as they need not show together.
  return texts.flatMap((a, i) =>
    texts
      .slice(i + 1)
      .filter((b) => a.hiddenBy === b.hiddenBy && meet(a.rect, b.rect))
      .map((b) => `${b.name} covers ${a.name}: move one, or hide one at first if only one of them shows`),
  );
}

/** No tap gets through a picture or a text that takes none itself. */
function isOutOfReach({ node, it, name }: Built): string[] {
  if (!it.place.touch && !it.scripts.includes('BtnScript')) return [];
  // Goes up to and including the root, and stops at the first holder that takes no taps, so a part
  // gets one complaint at most.
  for (let above = node.parent; above; above = above.parent) {
    if (!above.mouseEnabled) return [`No tap reaches ${name}: give "touch" to what it lies on`];
  }
  return [];
}

function stealsTaps(built: readonly Built[]): string[] {
  const buttons = built.filter(({ it }) => it.scripts.includes('BtnScript'));
  // Here the whole box of the label counts, not only its words.
  const greedy = built.filter(({ node }) => node instanceof Label && node.mouseEnabled);
  return greedy.flatMap((label) =>
    buttons
      .filter((button) => button.hiddenBy === label.hiddenBy && meet(rectOf(button.node), rectOf(label.node)))
      .map((button) => `${label.name} takes the taps of ${button.name}: leave its "touch" out`),
  );
}

function misfits({ node, name: as, it: { is, set } }: Built, cell: Scene | undefined): string[] {
  if (!cell) return [`The cells of ${as} have no scene yet: write it, or correct its name`];
  if (is === 'ABaseList' && !cell.flat) return [`${as} is a flatList: its cells need a flatCell`];
  // A "List" has `repeatX` and `spaceX` where an "ABaseList" has `column` and `gapX`; both are
  // read here, and 0 means that the number is not set.
  const columns = Number(set.repeatX ?? set.column ?? 0);
  const rows = Number(set.repeatY ?? set.row ?? 0);
  // With columns only the width is checked, otherwise only the height. Gaps lie between cells, so
  // three columns of 100 with a gap of 10 need 320.
  const [need, has, how] = columns
    ? [columns * cell.width + (columns - 1) * Number(set.spaceX ?? set.gapX), node.width, 'side by side']
    : [rows * cell.height + (rows - 1) * Number(set.spaceY ?? set.gapY), node.height, 'in height'];
  if (need > has + TOLERANCE) return [`The cells of ${as} need ${need} px ${how}, it has ${Math.round(has)}`];
  const spare = Math.round(has - need);
  // Only a single column whose cells contain the usual row ground is held to this, since there the
  // spare strip shows beside the rows.
  return columns === 1 && spare > MOST_SPARE && hasRowGround(cell)
    ? [`The rows of ${as} leave ${spare} px free at their right: make them as wide as the list`]
    : [];
}

const hasRowGround = ({ parts }: Scene): boolean => allParts(parts).some(({ set }) => set.skin === ROW_GROUND);
