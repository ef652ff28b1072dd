/** The small map of the chapter: its checkpoints, the way between them, and where the player stands. */
import { getInstance } from '../../../core/registry.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import { family } from '../../../engine/family.ts';
import { Image } from '../../../engine/Image.ts';
import type { Node, Point } from '../../../engine/Node.ts';
import {
  type Checkpoint,
  chapterMap,
  chapterOf,
  checkpointKind,
  checkpointsOf,
  isBoss,
  type MapCell,
} from '../checkpoints.ts';
import { showRates } from '../idle/rates.ts';
import type { Hub } from './nodes.ts';

/**
 * The size of a grid cell in the small map; `top` shifts the whole grid down.
 */
const CELL = { width: 50, height: 32, top: 0 } as const;
/** Distance and size of the dots of the way. */
const STEP = { apart: 11, size: 8 } as const;
const MOVE_MS = 600;

/**
 * Gives the middle of a cell, counting columns and rows from 0: `[2, 1]` becomes x 2.5 × 50 = 125
 * and y 1.5 × 32 = 48.
 */
const pointOf = ([column, row]: MapCell): Point => ({
  x: (column + 0.5) * CELL.width,
  y: CELL.top + (row + 0.5) * CELL.height,
});

function markOf(row: Checkpoint, isCleared: boolean): string {
  if (isCleared) return 'Done';
  if (row.type === checkpointKind.quiz) return 'Quiz';
  if (row.type === checkpointKind.chest) return 'Chest';
  return isBoss(row) ? 'Boss' : 'Fight';
}

/** With `isMoving` the player's head walks to where he stands. */
export function smallMapRefresh(hub: Hub, here: Checkpoint, isMoving = false): void {
  const service = getInstance('AdService');
  const rows = checkpointsOf(chapterOf(here));
  const points = chapterMap(chapterOf(here)).map(pointOf);
  const marks = family(hub, 'x_map');
  hub.x_smallLab.text = here.name;
  showRates(family(hub, 'x_icon'), family(hub, 'x_awardLab'));
  // The list is copied first because destroying a child may take it out of `children` during the
  // loop.
  for (const step of [...hub.x_way.children]) step.destroy();
  // The floors set the pace of the loop, so there must be at least as many `x_map` marks as `x_di`
  // floors. Floors beyond the chapter's checkpoints or cells are hidden along with their marks.
  for (const [i, floor] of family(hub, 'x_di').entries()) {
    const [row, point, next, mark] = [rows[i], points[i], points[i + 1], marks[i]!];
    floor.visible = mark.visible = Boolean(row && point);
    if (!row || !point) continue;
    // Ids are compared by size, so they have to rise along the way.
    const isCleared = row.id <= service.getCleared();
    Object.assign(floor, point, { skin: `Adventure/mapFloor${isCleared ? 'Done' : ''}.png` });
    Object.assign(mark, point, { skin: `Adventure/map${markOf(row, isCleared)}.png` });
    // A stretch takes its look from the checkpoint it leaves, so the one from the last cleared
    // checkpoint to the next already counts as walked.
    if (next) drawWay(hub.x_way, point, next, isCleared);
  }
  // `indexOf` compares by identity: `here` has to be the very object in `rows`, or the point is
  // undefined and the head is hidden.
  moveHead(hub.x_playerImg1, points[rows.indexOf(here)], isMoving);
}

function drawWay(into: Node, from: Point, to: Point, isWalked: boolean): void {
  // Rounding fits whole gaps between the ends. Two cells side by side are 50 apart: 50 / 11 rounds
  // to 5 gaps of 10, which makes 4 dots, as the loop leaves out both ends.
  const count = Math.round(Math.hypot(to.x - from.x, to.y - from.y) / STEP.apart);
  const look = { skin: `Adventure/mapStep${isWalked ? '' : 'Ahead'}.png`, anchorX: 0.5, anchorY: 0.5 };
  for (let i = 1; i < count; i++) {
    const step = into.addChild(Object.assign(new Image(), look, { mouseEnabled: false })).size(STEP.size, STEP.size);
    step.pos(from.x + ((to.x - from.x) * i) / count, from.y + ((to.y - from.y) * i) / count);
  }
}

function moveHead(head: Image, to: Point | undefined, isMoving: boolean): void {
  head.visible = to !== undefined;
  head.skin = getInstance('UserDataModel').getMyHead();
  // An earlier walk has to stop first, or it would go on pulling the head away from its new place.
  TweenManager.removeByTarget(head);
  // The walk starts from wherever the head is now. Without a target the other branch assigns
  // nothing, and the head keeps its place unseen.
  if (isMoving && to) TweenManager.get<Node>(head).to(to, MOVE_MS);
  else Object.assign(head, to);
}
