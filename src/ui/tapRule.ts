/**
 * A tap counts only for what the player saw when he began it. Players tap twice, or tap where something else has just come:
 *
 * 1. A row or a window that has come this instant takes no tap, and nothing does when a typed number or new goods have just
 *    changed what he would pay for.
 * 2. Once a tap has set something off (a request, a window, another row), its button and its place take no other one until
 *    all of that has come and has stood there for longer than a double tap lasts. Who goes on tapping meanwhile hasn't
 *    looked yet, so each tap begins that time anew, though not for ever. What folds out of a button counts, too: such a
 *    button is an `isToggle`.
 * 3. What is meant to be tapped fast has a `tapSeries`, and waits for nothing but what `comesByItself`.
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

/** Ms: longer than from one tap of a double tap to the other. */
const DOUBLE_TAP = 260;
/** Ms after which whoever goes on tapping means it. */
const INSISTENCE = 1000;
/** Ms in which nobody sees something new, aims at it and taps. */
const GLANCE = 150;
/** The same in a series, where he taps all the time and rather means it. */
const BLINK = 100;
/** How far apart the two taps of a double tap may lie. */
const SAME_PLACE = 40;
/** On a button, a finger may hit both ends. On larger grounds, two places are two things. */
const LARGEST_BUTTON = 360;

/** What a finger means. */
interface Aim {
  /** A node; in a list the row's thing, and the place of the node in the row. */
  thing: readonly unknown[];
  /** What a button says it does: "next team" may have become "fight". */
  label: string;
  /** When the row or the window around it has come. */
  since: Moment | undefined;
  series: TapSeries | undefined;
}
interface Tap {
  at: Point;
  aim: Aim;
}
interface LastTap extends Tap {
  moment: Moment;
  /** What lies at its place now, and when that or a reply has come. */
  shown: Aim;
  since: Moment | undefined;
  /** When he has tapped in vain. */
  repeated: Moment | undefined;
}

/** The last tap that counted, until a double tap would be over. */
let last: LastTap | undefined;
/** Of the finger that is down, if its tap counts. */
let begun: Tap | undefined;
const openings = new WeakMap<Node, Moment>();
/** What has last come by itself to where the player taps in a series. */
let newcomer: { node: Node; since: Moment } | undefined;
/** When what he would pay for has last changed. */
let counted: Moment | undefined;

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
/** "升5级" becomes "升3级" below a cap, and "突破" at it. */
const withoutCount = (label: string): string => label.replace(/[\d\s]/g, '');
const goesOn = ({ series, label }: Aim, before: Aim | undefined): boolean =>
  series !== undefined && series === before?.series && withoutCount(label) === withoutCount(before.label);
const isSame = ({ thing }: Aim, other: Aim): boolean =>
  thing.length === other.thing.length && thing.every((it, i) => it === other.thing[i]);

const nodeAt = ({ x, y }: Point): Node => hitTest(stage, { x: x * stage.scaleX, y: y * stage.scaleY }) ?? stage;

/** Finds a node again that lies under a finger, also when its list has been filled anew; nothing once it is covered. */
export function findAgain(node: Node, { stageX: x, stageY: y }: Touch): () => Node | undefined {
  const aim = aimAt(node);
  return () => {
    let at: Node | undefined = nodeAt({ x, y });
    while (at && !isSame(aimAt(at), aim)) at = at.parent;
    return at;
  };
}

/** Looks what has come to the place of the last tap. */
function follow(): void {
  if (!last) return;
  const { at, moment, shown } = last;
  const aim = aimAt(nodeAt(at));
  const isNew = (it: Moment | undefined) => it !== undefined && it.ms >= moment.ms;
  const [reply, rows] = [LoadUtil.lastWait(moment), RowPlaces.changed];
  if (reply) last.since = later(last.since, reply);
  // Some lists change all the time.
  if (rows && isNew(rows) && rows.ms <= moment.ms + DOUBLE_TAP) last.since = later(last.since, rows);
  // A window takes touches only when it has grown in, but has been there since it opened.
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

/** A window that grows in takes no touches yet, so they reach only what it lies on. */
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

/** A series waits for nothing that its own taps set off. For what comes by itself it does, since the tap was for the last one. */
export function comesByItself(node: Node): void {
  newcomer = { node, since: timer.moment };
}

/** What the next tap pays for has changed: with what the player types, or with what the server has dealt. */
export function totalChanged(): void {
  counted = timer.moment;
}

/** Once, when the game starts. */
export function watchTaps(): void {
  for (const event of ['opened', 'popupOpened'] as const) {
    // Some views are set up anew while they are open.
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
    // The finger may also have ended the typing.
    if (!begun || (counted && !timer.hasShown(counted, GLANCE))) return undefined;
    const { at, aim } = begun;
    // A list that was filled anew under the finger has the same thing on another node.
    return [target, nodeAt(at)].find((it) => it.stage && isSame(aim, aimAt(it)));
  };
  stage.on('tap', ({ target }) => {
    if (!begun) return;
    const { moment } = timer;
    const since = target.isToggle ? moment : undefined;
    last = { ...begun, moment, shown: begun.aim, since, repeated: undefined };
  });
}
