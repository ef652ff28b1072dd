import type { NodeSpec, SceneSpec } from '../../src/engine/scene.ts';
import { colorOn, OUTLINE } from './colors.ts';
import { defined } from './defined.ts';
import { anchorOf, type Ground, type Part } from './part.ts';
import type { Scene } from './scenes.ts';
import { type Axis, namesOf, pointIn, type Solved, type Span, solve } from './solve.ts';

/** The room in which parts stand. On an axis that is `still`, its length never changes, so fixed coordinates are enough. */
interface Room {
  w: number;
  h: number;
  still: Record<Axis, boolean>;
  /** The engine's node places its children by itself. */
  arranges?: boolean;
}

/** Scenery shines through a dark plate; on paper that would be grey, so there it is azure. */
const DARK_PLATE = 'PublicSource/darkPlate.png';
const AZURE_PLATE = 'PublicSource/azurePlate.png';

const TEXTS = new Set(['Label', 'Text', 'RichText']);
const WITHOUT_TOUCH = new Set([...TEXTS, 'Image', 'Sprite', 'Button', 'BitmapFontUi']);
/** These let taps through their empty parts unless the layout says that they take them. */
const HOLDERS = new Set(['Box', 'HBox', 'VBox', 'List', 'ScrollPanel', 'ABaseList', 'AwardStrip']);

export function compile({ width, height, flat, ground, parts }: Scene): SceneSpec {
  const room = { w: width, h: height, still: { x: true, y: height < 1280 } };
  return { width, height, ...(flat && { name: 'baseList' }), nodes: nodesIn(room, parts, ground) };
}

/** For checks: the part that a node was made from. */
export const partOf = new WeakMap<NodeSpec, Part>();

/** Parts as they stand inside another one. */
export const compileParts = (parts: readonly Part[], { w, h, ground = 'scenery' }: Part): NodeSpec[] =>
  nodesIn({ w, h, still: { x: true, y: true } }, parts, ground);

const nodesIn = (room: Room, parts: readonly Part[], ground: Ground, under = ground): NodeSpec[] =>
  solve(parts, ground, under).map((it) => nodeSpec(room, it));

function nodeSpec(room: Room, solved: Solved): NodeSpec {
  const { it, ground } = solved;
  const { place } = it;
  const [across, down] = [along('x', room, solved), along('y', room, solved)];
  const touch = place.touch ?? (WITHOUT_TOUCH.has(it.is) ? false : undefined);
  const set = {
    ...across.size,
    ...down.size,
    ...(TEXTS.has(it.is) && textColors(it, ground)),
    ...('emptyText' in it.set && { emptyColor: colorOn(ground, 'minor') }),
    ...it.set,
    ...(it.set.skin === DARK_PLATE && solved.below === 'silk' && { skin: AZURE_PLATE }),
    scaleX: place.mirrored ? -(place.scale ?? 1) : place.scale,
    scaleY: place.scale,
    rotation: place.rotation,
    alpha: place.alpha,
    ...across.spot,
    ...down.spot,
    name: place.name || undefined,
    mouseEnabled: touch,
    visible: place.hidden ? false : undefined,
    mouseThrough: touch && HOLDERS.has(it.is) ? false : undefined,
    hitPolygon: it.set.hitPolygon ?? withCaptions(it, across.length, down.length),
  };
  const inside = {
    w: across.length,
    h: down.length,
    still: { x: it.is === 'ScrollPanel', y: it.is === 'ScrollPanel' },
    arranges: it.is === 'HBox' || it.is === 'VBox',
  };
  const spec: NodeSpec = {
    is: it.is,
    ...(it.as && { as: it.as }),
    ...(it.role && { role: it.role }),
    set: defined(set),
    ...(it.scripts.length && { scripts: it.scripts }),
    ...(it.parts.length && { children: nodesIn(inside, it.parts, ground, it.is === 'Box' ? solved.below : ground) }),
  };
  partOf.set(spec, it);
  return spec;
}

/** The area in which a button takes taps: it includes words that stand below the button. */
function withCaptions({ scripts, parts }: Part, w: number, h: number): number[] | undefined {
  if (!scripts.includes('BtnScript')) return undefined;
  const captions = solve(parts, 'scenery').filter(({ it }) => TEXTS.has(it.is));
  const reaching = (length: number, lines: readonly Span[]) => {
    const points = lines.flatMap(({ start, end }) => [pointIn(length, start), pointIn(length, end)]);
    return [Math.min(0, ...points), Math.max(length, ...points)].map(rounded) as [number, number];
  };
  const [left, right] = reaching(
    w,
    captions.map(({ x }) => x),
  );
  const [top, bottom] = reaching(
    h,
    captions.map(({ y }) => y),
  );
  const isInside = left === 0 && top === 0 && right === rounded(w) && bottom === rounded(h);
  return isInside ? undefined : [left, top, right, top, right, bottom, left, bottom];
}

/** Size and place along one axis, as the engine's nodes take them. */
function along(axis: Axis, room: Room, solved: Solved) {
  const names = namesOf[axis];
  const { it, [axis]: span } = solved;
  const { start, end } = span;
  const space = room[names.size];
  const [from, to] = [pointIn(space, start), pointIn(space, end)];
  const length = (to - from) / (it.place.scale ?? 1);
  const free = it.free[names.size];
  const size = free ? {} : { [names.length]: rounded(length) };
  // What grows with its content keeps the point by which it was placed.
  const anchor = axis === 'x' && it.place.mirrored ? 0.5 : anchorOf(it, axis) || (free ? span.hold : 0);
  const turned = anchor ? { [names.anchor]: anchor } : {};
  if (room.arranges) return { length, size, spot: {} };
  if (room.still[axis] || (start.share === 0 && end.share === 0)) {
    return { length, size, spot: { ...turned, [axis]: rounded(from + anchor * (to - from)) } };
  }
  const own = anchorOf(it, axis) || it.place.mirrored ? turned : {};
  return { length, size, spot: { ...own, ...following(axis, solved) } };
}

/** Distances to the edges or the middle of a holder that may change its size. */
function following(axis: Axis, { it, [axis]: { start, end } }: Solved): Record<string, number> {
  const { near, far, middle } = namesOf[axis];
  if (start.share === 0 && end.share === 1) return { [near]: rounded(start.at), [far]: rounded(-end.at) };
  if (start.share === 1 && end.share === 1) return { [far]: rounded(-end.at) };
  if (start.share === 0.5 && end.share === 0.5) return { [middle]: rounded((start.at + end.at) / 2) };
  throw new Error(`${it.as || it.is} can follow one edge, both, or the middle of what holds it, nothing between`);
}

/** Light text on scenery has an outline. */
function textColors({ set, tone = 'main' }: Part, ground: Ground): Record<string, unknown> {
  const stroke = set.stroke ?? (ground === 'scenery' && !set.color ? 4 : 0);
  return { color: colorOn(ground, tone), ...(stroke !== 0 && { stroke, strokeColor: OUTLINE }) };
}

const rounded = Math.round;
