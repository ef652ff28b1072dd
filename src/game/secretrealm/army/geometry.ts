/** Where the figures of the army scene go. Lengths are pixels of the field, which is 1440 x 2000. */
import type { Point } from '../../../engine/Node.ts';

/** Half of the distance between drawing back and lunging. */
const POWER_OFF = 20;
/** Figures overlap a little when they strike. */
const OVERLAP = 10;

/** How far a striking figure at (x1, y1) draws back from its target at (x2, y2): 40 pixels, as a vector. */
export function getRush(x1: number, y1: number, x2: number, y2: number): Point {
  const [dx, dy] = [x1 - x2, y1 - y2];
  const scale = (2 * POWER_OFF) / (Math.hypot(dx, dy) || 1);
  return { x: dx * scale, y: dy * scale };
}

/** Where a figure that runs from one point to another has to stop, so that both touch. */
export function getTarPos(from: Point, to: Point, widths: readonly [number, number]): Point {
  const distance = Math.hypot(to.x - from.x, to.y - from.y);
  const reach = widths.reduce((sum, width) => sum + (width - OVERLAP) / 2, 0);
  const share = distance ? (distance - reach) / distance : 0;
  return { x: from.x + (to.x - from.x) * share, y: from.y + (to.y - from.y) * share };
}

/** 1 while a monster may go on, -1 where it has to turn back. */
export const checkLimit = ({ x, y }: Point): Point => ({
  x: x <= 0 || x >= 1440 ? -1 : 1,
  y: y <= 100 || y >= 1900 ? -1 : 1,
});

/** The scale of a figure, which grows with its combat power within the range of the realm. */
export function figureScale(power: number, { sizeMin, sizeMax }: { sizeMin: number; sizeMax: number }): number {
  const [least, most] = [0.56, 0.73];
  if (power >= sizeMax) return most;
  return power <= sizeMin ? least : least + ((power - sizeMin) / (sizeMax - sizeMin)) * (most - least);
}

/** The ground's next step along one axis. It turns back where the field ends at the edge of the screen. */
export function groundStep(at: number, step: number, { field, screen }: { field: number; screen: number }): number {
  if (at >= 0) return -Math.abs(step);
  return at <= screen - field ? Math.abs(step) : step;
}
