/**
 * A tap counts only for what the player saw when his finger went down. Otherwise, a player who taps twice, or while
 * the screen changes, would hit something that he hasn't seen yet:
 *
 * 1. A row or a window takes no tap in the first moment after it has appeared. Nothing does right after a typed number
 *    or new goods have changed what a tap pays for (`totalChanged`).
 * 2. Once a tap has led to something (a request, a window, another row), the same button and the same place take no
 *    further tap until the result has shown for longer than a double tap lasts. A tap in that time begins it anew, up
 *    to `INSISTENCE`, because the player can't have looked yet. Buttons that fold something out are marked `isToggle`,
 *    because nothing else tells that they have led to something.
 * 3. Buttons that are meant to be tapped fast have a `tapSeries`. They wait only for nodes that `comesByItself`.
 */
import { Button } from '../engine/Button.ts';
import { hitTest } from '../engine/hitTest.ts';
import type { Node, Point, TapSeries, Touch } from '../engine/Node.ts';
import { RowPlaces } from '../engine/RowPlaces.ts';
import { ScrollPanel } from '../engine/ScrollPanel.ts';
import { type Moment, timer } from '../engine/timer.ts';
import { LoadUtil } from './LoadUtil.ts';
import { stage } from './stage.ts';
import { viewEvents } from './views/viewEvents.ts';

/** Ms, longer than the pause between the two taps of a double tap. */
const DOUBLE_TAP = 260;
/** Ms after which taps count again even if the player has never stopped tapping: he means it. */
const INSISTENCE = 1000;
/** Ms in which nobody can see something new, aim at it and tap. */
const GLANCE = 150;
/** Takes the place of `GLANCE` in a series of taps, since most of these are meant. */
const BLINK = 100;
/** How far apart the two taps of a double tap may lie. */
const SAME_PLACE = 40;
/** Two taps on a node up to this size mean the same, however far apart. On larger nodes, only their places count. */
const LARGEST_BUTTON = 360;

/** What lies under a finger, to tell whether it is still the same later. */
interface Aim {
  /** The node; in a list, the thing that the row shows, and the node's place in the row. */
  thing: readonly unknown[];
  /** The button's caption, because a button may change what it does: "next team" becomes "fight". */
  label: string;
  /** When the row or the window around the node has appeared. */
  since: Moment | undefined;
  series: TapSeries | undefined;
}
interface Tap {
  at: Point;
  aim: Aim;
}
interface LastTap extends Tap {
  moment: Moment;
  /** What lies at the tap's place now, and when that or a reply has come. */
  shown: Aim;
  since: Moment | undefined;
  /** When the player last tapped there again in vain. */
  repeated: Moment | undefined;
}

/** The last tap that counted, as long as it may keep others from counting. */
let last: LastTap | undefined;
/** The touch that is going on, if it may become a tap that counts. */
let begun: Tap | undefined;
const openings = new WeakMap<Node, Moment>();
/** The node for which `comesByItself` was called last. */
let newcomer: { node: Node; since: Moment } | undefined;
/** When `totalChanged` was called last. */
let totalChangedAt: Moment | undefined;

const later = (one: Moment | undefined, other: Moment | undefined): Moment | undefined =>
  one && other && one.ms >= other.ms ? one : (other ?? one);

function aimAt(target: Node): Aim {
  const label = target instanceof Button ? target.label : '';
  const aim: Aim = { thing: [target], label, since: undefined, series: undefined };
  const path: number[] = [];
  for (let at = target; at.parent; at = at.parent) {
    const list = at.parent.parent;
    const row = list instanceof ScrollPanel ? list.rowOf(at) : undefined;
    if (row && aim.thing[0] === target) aim.thing = [list, row.thing, row.nodes.indexOf(at), ...path];
    path.push(at.parent.getChildIndex(at));
    aim.since = later(aim.since, later(row?.since, openings.get(at)));
    aim.series ??= at.tapSeries;
  }
  return aim;
}
/** A caption without its number: "升5级" and "升3级" do the same, but "突破" doesn't. */
const withoutCount = (label: string): string => label.replace(/[\d\s]/g, '');
const goesOn = ({ series, label }: Aim, before: Aim | undefined): boolean =>
  series !== undefined && series === before?.series && withoutCount(label) === withoutCount(before.label);
const isSame = ({ thing }: Aim, other: Aim): boolean =>
  thing.length === other.thing.length && thing.every((it, i) => it === other.thing[i]);

const nodeAt = ({ x, y }: Point): Node => hitTest(stage, { x: x * stage.scaleX, y: y * stage.scaleY }) ?? stage;

/** Finds a touched node again later, also if its list was filled anew; undefined if it no longer lies at that place. */
export function findAgain(node: Node, { stageX: x, stageY: y }: Touch): () => Node | undefined {
  const aim = aimAt(node);
  return () => {
    let at: Node | undefined = nodeAt({ x, y });
    while (at && !isSame(aimAt(at), aim)) at = at.parent;
    return at;
  };
}

/** Notes what has changed since the last tap, and forgets the tap once it no longer matters. */
function follow(): void {
  if (!last) return;
  const { at, moment, shown } = last;
  const aim = aimAt(nodeAt(at));
  const isNew = (it: Moment | undefined) => it !== undefined && it.ms >= moment.ms;
  const [reply, rows] = [LoadUtil.lastWait(moment), RowPlaces.changed];
  if (reply) last.since = later(last.since, reply);
  // Later changes of rows don't count, because some lists change all the time.
  if (rows && isNew(rows) && rows.ms <= moment.ms + DOUBLE_TAP) last.since = later(last.since, rows);
  // A new window takes touches, and so is found, only when it has grown in. What counts is when it opened.
  if (!isSame(aim, shown) || aim.label !== shown.label)
    last.since = later(last.since, isNew(aim.since) ? aim.since : timer.moment);
  last.shown = aim;
  const isOver = (it: Moment | undefined) => !it || timer.hasShown(it, DOUBLE_TAP);
  const since = last.since ?? moment;
  if ((isOver(since) && isOver(last.repeated)) || timer.hasShown(since, INSISTENCE)) last = undefined;
}

function isAtLastTap({ target, stageX, stageY }: Touch, aim: Aim): boolean {
  if (!last) return false;
  const isButton = target.width < LARGEST_BUTTON && target.height < LARGEST_BUTTON;
  return Math.hypot(stageX - last.at.x, stageY - last.at.y) <= SAME_PLACE || (isButton && isSame(aim, last.aim));
}

/** Whether the touched node lies below a window that is still growing in and takes no touches yet. */
const isBelowNewWindow = ({ children }: Node): boolean =>
  children.some((it) => it.isModal && it.visible && !it.mouseEnabled);

/** Whether a tap that begins now counts. */
export function tapCounts(touch: Touch): boolean {
  follow();
  if (isBelowNewWindow(touch.target)) return false;
  if (newcomer?.node.contains(touch.target) && !timer.hasShown(newcomer.since, BLINK)) return false;
  const aim = aimAt(touch.target);
  if (goesOn(aim, last?.aim)) return true;
  if (aim.since && !timer.hasShown(aim.since, GLANCE)) return false;
  return !last?.since || !isAtLastTap(touch, aim);
}

/**
 * Called when a node has appeared by itself where the player taps in a series, such as the next hero's skills. For a
 * moment it takes no tap, because that would have been meant for what was there before.
 */
export function comesByItself(node: Node): void {
  newcomer = { node, since: timer.moment };
}

/** Called when the next tap would pay for something else, because of a typed number or of new goods. */
export function totalChanged(): void {
  totalChangedAt = timer.moment;
}

/** Called once, when the game starts. */
export function watchTaps(): void {
  for (const event of ['opened', 'popupOpened'] as const) {
    // Only the first time counts: some views are set up anew while they are open.
    viewEvents.on(event, (view) => void (openings.has(view) || openings.set(view, timer.moment)));
  }
  viewEvents.on('closed', (view) => openings.delete(view));
  timer.onStep(follow);
  stage.on('press', (touch) => {
    const { target, stageX: x, stageY: y } = touch;
    const aim = aimAt(target);
    begun = tapCounts(touch) ? { at: { x, y }, aim } : undefined;
    if (!begun && !aim.series && last && isAtLastTap(touch, aim)) last.repeated = timer.moment;
  });
  stage.findTapped = ({ target }) => {
    // The touch may have ended the typing of a number, and so have changed the total after it began.
    if (!begun || (totalChangedAt && !timer.hasShown(totalChangedAt, GLANCE))) return undefined;
    const { at, aim } = begun;
    // If a list was filled anew under the finger, another node may show the same thing.
    return [target, nodeAt(at)].find((it) => it.stage && isSame(aim, aimAt(it)));
  };
  stage.on('tap', ({ target }) => {
    if (!begun) return;
    const { moment } = timer;
    const since = target.isToggle ? moment : undefined;
    last = { ...begun, moment, shown: begun.aim, since, repeated: undefined };
  });
}
