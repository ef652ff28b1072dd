/** Where things stand on the battlefield of 720 x 1280. Camp 1 stands mirrored. */
import type { Point } from '../../../engine/Node.ts';
import type { Camp, Logic } from '../../battle/core/vocabulary.ts';
import { Anchor, Scope, Walk } from '../../battle/core/vocabulary.ts';

export const FIELD = { width: 720, height: 1280 } as const;
export const MIDDLE: Point = { x: 360, y: 764 };
/** The foot of effects that cover the whole field. */
export const OVER_ALL: Point = { x: 360, y: 760 };
/** Heights above the feet of a figure of ordinary size. */
export const HEIGHT = { number: 84, chest: 110, head: 212 } as const;

/** How far from its target an attacker stands. */
const REACH = 104;

/** The colours in which the names of either side are written. */
export const SIDE_COLOURS = ['#b8f5c8', '#ffb3a3'] as const;

const sided = (camp: Camp, x: number, y: number): Point => ({ x: camp === 0 ? x : FIELD.width - x, y });
/** 1 for who looks to the right. */
export const facingOf = (camp: Camp): 1 | -1 => (camp === 0 ? 1 : -1);

export function homeOf(camp: Camp, position: number): Point {
  const row = Math.floor((position - 1) / 3);
  const lane = ((position - 1) % 3) - 1;
  return sided(camp, 268 - 98 * row - 10 * lane, MIDDLE.y + 138 * lane);
}
/** Leads watch from a cloud above their camp. */
export const leadHomeOf = (camp: Camp): Point => sided(camp, 118, 364);
export const middleOfCamp = (camp: Camp): Point => homeOf(camp, 5);

/** Where an actor of `camp` goes to cast a logic on who stands at `target`; nowhere when it stays. */
export function walkGoal({ walk, anchor, scope }: Logic, camp: Camp, target: Point): Point | undefined {
  const ownSideOfMiddle = MIDDLE.x - 90 * facingOf(camp);
  if (walk === Walk.toMiddle) return { x: ownSideOfMiddle, y: target.y };
  if (walk !== Walk.toTarget) return undefined;
  if (anchor === Anchor.all) return { x: ownSideOfMiddle, y: MIDDLE.y };
  return { x: target.x - REACH * facingOf(camp), y: scope >= Scope.front ? MIDDLE.y : target.y };
}

/** Ms. Even the shortest walk takes long enough to be seen. */
export const walkTime = (from: Point, to: Point): number =>
  Math.max(Math.abs(to.x - from.x + (to.y - from.y)) * 0.3, 180);
