/** Drawn pieces side by side in one picture, each cut as tight as it is. */
import { Resvg } from '@resvg/resvg-js';
import type { Cut } from '../../../src/engine/skeletonFile.ts';
import { group, type Pic } from '../draw/paint.ts';

/** Pixels between two pieces, so that none bleeds into its neighbour. */
const GAP = 2;

export interface Piece {
  body: string;
  /** The point that becomes the joint, in the units of the drawing. */
  joint: readonly [x: number, y: number];
}
export interface Sheet {
  svg: string;
  /** In the order of the pieces. */
  cuts: Cut[];
  /** Pixels for each design unit. */
  density: number;
}

interface Box {
  x: number;
  y: number;
  width: number;
  height: number;
}

function boxOf(pic: Pic, body: string): Box {
  const drawing = new Resvg(pic.end(100, 100, body), { font: { loadSystemFonts: false } });
  return drawing.getBBox() ?? { x: 0, y: 0, width: 1, height: 1 };
}

/** Puts boxes in rows, the highest first; gives their corners and the size of the whole. */
function arrange(boxes: readonly Box[]): { corners: [x: number, y: number][]; width: number; height: number } {
  const area = boxes.reduce((sum, it) => sum + (it.width + GAP) * (it.height + GAP), 0);
  const room = Math.max(Math.ceil(Math.sqrt(area) * 1.1), ...boxes.map((it) => it.width + 2 * GAP));
  const corners: [number, number][] = boxes.map(() => [0, 0]);
  let [x, y, row, width] = [GAP, GAP, 0, 0];
  for (const index of boxes.map((_, i) => i).sort((a, b) => boxes[b]!.height - boxes[a]!.height)) {
    const box = boxes[index]!;
    if (x + box.width + GAP > room) [x, y, row] = [GAP, y + row + GAP, 0];
    corners[index] = [x, y];
    x += box.width + GAP;
    width = Math.max(width, x);
    row = Math.max(row, box.height);
  }
  return { corners, width, height: y + row + GAP };
}

/** `scale` is design units for each unit of the drawing, `density` pixels for each design unit. */
export function makeSheet(pic: Pic, pieces: readonly Piece[], scale: number, density: number): Sheet {
  const zoom = scale * density;
  // A spark that flies ten times is drawn once.
  const bodies = [...new Set(pieces.map((it) => it.body))];
  const boxes = bodies.map((body) => {
    const { x, y, width, height } = boxOf(pic, body);
    return { x, y, width: Math.ceil(width * zoom) + 1, height: Math.ceil(height * zoom) + 1 };
  });
  const { corners, width, height } = arrange(boxes);
  const drawn = bodies.map((body, i) => {
    const { x, y } = boxes[i]!;
    const [left, top] = corners[i]!;
    return group(body, `translate(${left} ${top}) scale(${zoom}) translate(${-x} ${-y})`);
  });
  const cuts = pieces.map(({ body, joint }): Cut => {
    const index = bodies.indexOf(body);
    const { x, y, width, height } = boxes[index]!;
    const [left, top] = corners[index]!;
    const inUnits = (value: number) => Math.round((value / density) * 100) / 100;
    return [
      inUnits(left),
      inUnits(top),
      inUnits(width),
      inUnits(height),
      inUnits((joint[0] - x) * zoom),
      inUnits((joint[1] - y) * zoom),
    ];
  });
  return { svg: pic.end(width, height, drawn.join('')), cuts, density };
}
