/** Finds things on the stage as a player would. Runs in a test and in a page alike. */
import { hitTest, isInBox } from '../../src/engine/hitTest.ts';
import { Image, Sprite } from '../../src/engine/Image.ts';
import type { Node, Point } from '../../src/engine/Node.ts';
import { RichText } from '../../src/engine/RichText.ts';
import { ScrollPanel } from '../../src/engine/ScrollPanel.ts';
import { withoutMarkup } from '../../src/engine/text/markup.ts';
import { BtnScript } from '../../src/ui/BtnScript.ts';
import { stage } from '../../src/ui/stage.ts';
import { tapCounts } from '../../src/ui/tapRule.ts';
import { BaseSmallPanel } from '../../src/ui/views/BaseSmallPanel.ts';
import { BaseView } from '../../src/ui/views/BaseView.ts';

/** Words on the screen, the name of a node in its scene, such as "x_upBtn", or the path of a picture. */
export type Sought = string | RegExp;

const plain = (text: string): string => text.replace(/\s/g, '');

export function textOf(node: Node): string {
  if (node instanceof RichText) return withoutMarkup(node.markup);
  return 'text' in node && typeof node.text === 'string' ? node.text : '';
}

/** All nodes on the screen, in the order in which they are drawn. */
export function shownNodes(below: Node = stage): Node[] {
  if (!below.visible || below.isBlank || below.alpha === 0 || below.destroyed) return [];
  return [below, ...below.children.flatMap((child) => shownNodes(child))];
}

export const shownDots = (below?: Node): Node[] =>
  shownNodes(below).filter((it) => it instanceof Image && it.skin.includes('redDot'));

export const shownTexts = (below: Node = stage): string[] => shownNodes(below).map(textOf).filter(Boolean);

const around = (node: Node): Node[] => (node.parent ? [node.parent, ...around(node.parent)] : []);
const viewOf = (node: Node): Node | undefined => [node, ...around(node)].find((it) => it instanceof BaseView);

/** The nodes with this name, picture or text, or else those whose text contains it; those of the top view first. */
export function findAll(sought: Sought, below: Node = stage): Node[] {
  const shown = shownNodes(below);
  const found = typeof sought === 'string' ? byWords(shown, sought) : shown.filter((it) => says(it, sought));
  const views: (Node | undefined)[] = shown.filter((it) => it instanceof BaseView);
  const height = (node: Node): number => views.indexOf(viewOf(node));
  return found.sort((one, other) => height(other) - height(one));
}

const says = (node: Node, pattern: RegExp): boolean => textOf(node) !== '' && pattern.test(textOf(node));

function byWords(shown: readonly Node[], words: string): Node[] {
  const fields = new Set(shown.map((node) => Object.getOwnPropertyDescriptor(node, words)?.value));
  const isIt = (node: Node) =>
    fields.has(node) || node.name === words || (node instanceof Sprite && node.skin === words);
  const exact = shown.filter((node) => isIt(node) || plain(textOf(node)) === plain(words));
  return exact.length > 0 ? exact : shown.filter((node) => plain(textOf(node)).includes(plain(words)));
}

const middleOf = (node: Node): Point => node.localToGlobal({ x: node.width / 2, y: node.height / 2 });
const isScrolledAway = (node: Node): boolean =>
  around(node).some((it) => it.clipped && !isInBox(it, it.globalToLocal(middleOf(node))));

/** Where a finger reaches a node, in pixels of the canvas; undefined if it is covered, scrolled away or growing in. */
export function spotOf(node: Node): Point | undefined {
  if (!node.stage || isScrolledAway(node)) return undefined;
  const middle = middleOf(node);
  const spot = { x: middle.x * stage.scaleX, y: middle.y * stage.scaleY };
  const hit = hitTest(stage, spot);
  const view = viewOf(node);
  // A caption lets the tap through to the button or the cell on which it lies.
  return hit && (node.contains(hit) || (view ? viewOf(hit) === view : hit.parent === node.parent)) ? spot : undefined;
}

/** The largest width or height of a button. Larger nodes are grounds. */
const LARGEST_BUTTON = 360;

/** The places in a view at which nodes of a button's size take taps. */
export function buttonsOn(view: Node): Point[] {
  const small = shownNodes(view).filter(
    ({ mouseEnabled, width, height }) => mouseEnabled && width < LARGEST_BUTTON && height < LARGEST_BUTTON,
  );
  return small.flatMap((node) => {
    const spot = spotOf(node);
    return spot && hitTest(stage, spot) === node ? spot : [];
  });
}

/** The nodes of a view that take taps, but whose middle is covered by one of the nodes in `tops`. */
export const coveredBy = (tops: readonly Node[], below: Node): Node[] =>
  shownNodes(below).filter((node) => {
    if (isScrolledAway(node) || !(node.hears('tap') || node.getComponent(BtnScript))) return false;
    return tops.some((top) => isInBox(top, top.globalToLocal(middleOf(node))));
  });

/** Whether the game takes no tap at a place yet, because what lies there has only just come. */
export function isTooSoonAt(spot: Point): boolean {
  const target = hitTest(stage, spot);
  if (!target) return false;
  const view = viewOf(target);
  // The buttons of a view work from the frame after its opening on.
  if (view instanceof BaseView && !view.isOpened) return true;
  return !tapCounts({ target, stageX: spot.x / stage.scaleX, stageY: spot.y / stage.scaleY });
}

/** Scrolls the lists around a node until it lies in their middle, or as near to it as they go. */
export function bringIntoSight(node: Node): void {
  const middle = middleOf(node);
  for (const panel of around(node)) {
    if (!(panel instanceof ScrollPanel)) continue;
    const { x, y } = panel.content.globalToLocal(middle);
    panel.hScrollBar.value = x - panel.width / 2;
    panel.vScrollBar.value = y - panel.height / 2;
  }
}

export const topPopUp = (): BaseSmallPanel | undefined => shownNodes().findLast((it) => it instanceof BaseSmallPanel);

/** The digits of a number in a bitmap font. */
export const digitsIn = (box: Node): string =>
  shownNodes(box)
    .flatMap((it) => (it instanceof Image && /_(\d)\.png$/.exec(it.skin)?.[1]) || [])
    .join('');
