/*
 * Dissolves the groups in a tree of parts, so that no "Group" remains. Inner groups go first; then
 * each former child has its place along both axes turned into a span of edge distances, joined
 * with the span of its group, and written back as a point or as edges. Parts are copied, and the
 * given tree stays as it was.
 */
import type { Part, Place } from './part.ts';

/** Distances of a box to the near and far edge of what holds it. With both it is stretched. */
interface Span {
  near?: number | undefined;
  far?: number | undefined;
}

/** Leaves groups out and gives their parts the places that they had inside them. */
export function flatten(parts: readonly Part[]): Part[] {
  return parts.flatMap((it) => {
    if (it.is !== 'Group') return [{ ...it, parts: flatten(it.parts) }];
    return flatten(it.parts).map((child) => moveOut(child, it));
  });
}

function moveOut(child: Part, group: Part): Part {
  const { x, y, left, right, top, bottom, centerX, centerY, ...rest } = child.place;
  const [ax, ay] = typeof rest.anchor === 'object' ? rest.anchor : [rest.anchor ?? 0, rest.anchor ?? 0];
  const g = group.place;
  const across = joinSpans(
    { near: g.x ?? g.left, far: g.right },
    group.w,
    spanOf(x, left, right, centerX, ax * child.w, group.w, child.w),
    child.w,
  );
  const down = joinSpans(
    { near: g.y ?? g.top, far: g.bottom },
    group.h,
    spanOf(y, top, bottom, centerY, ay * child.h, group.h, child.h),
    child.h,
  );
  const place: Place = { ...rest };
  // Without a far edge there is a near one, and the anchor's share is added again: x 50 with
  // anchor 0.5 and width 20 has its near edge at 40, so a group at 100 gives 140 and x 150.
  if (across.far === undefined) place.x = across.near! + ax * across.size;
  else Object.assign(place, { right: across.far }, across.near !== undefined && { left: across.near });
  if (down.far === undefined) place.y = down.near! + ay * down.size;
  else Object.assign(place, { bottom: down.far }, down.near !== undefined && { top: down.near });
  const resized = across.size !== child.w || down.size !== child.h;
  return { ...child, place, w: across.size, h: down.size, sized: child.sized || resized };
}

function spanOf(
  point: number | undefined,
  near: number | undefined,
  far: number | undefined,
  middle: number | undefined,
  anchored: number,
  room: number,
  size: number,
): Span {
  if (point !== undefined) return { near: point - anchored };
  if (middle !== undefined) return { near: (room - size) / 2 + middle };
  return near === undefined && far === undefined ? { near: 0 } : { near, far };
}

/** A span inside a group, as seen from what holds the group. */
function joinSpans(group: Span, room: number, it: Span, size: number): Span & { size: number } {
  const { near, far } = it;
  // A stretched group has no fixed size here, so a child keeps its own size and adds the group's
  // distance on each side that it names.
  if (group.near !== undefined && group.far !== undefined) {
    return {
      near: near === undefined ? undefined : group.near + near,
      far: far === undefined ? undefined : group.far + far,
      size,
    };
  }
  const length = near !== undefined && far !== undefined ? room - near - far : size;
  // In a room of 200, a size of 50 with far 10 starts at 140. With near 10 and far 20 the length
  // is 170.
  const start = near ?? room - far! - length;
  return group.far === undefined
    ? { near: (group.near ?? 0) + start, size: length }
    : { far: group.far + room - start - length, size: length };
}
