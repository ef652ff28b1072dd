/*
 * Shows how far the player's points reach towards a points draw; dot and glitter follow the same
 * `pointsHindrance` test that refuses the draw.
 */
import { FrameAnimation } from '../../../engine/FrameAnimation.ts';
import type { Label } from '../../../engine/Label.ts';
import type { Node } from '../../../engine/Node.ts';
import { type PointsPrice, pointsHindrance } from './pay.ts';

interface PointsNodes {
  glitter: Node;
  bar: Node;
  amount: Label;
  red: Node;
}

/** Fills the entry to a points draw, which glitters once the player can afford it. */
export function showPoints({ glitter, bar, amount, red }: PointsNodes, held: number, price: PointsPrice): void {
  const isReady = !pointsHindrance(held, price);
  // 300 of 1000 points give 0.3; a surplus stays at 1, and a price of 0 divides by 1.
  bar.scaleX = Math.min(1, held / Math.max(1, price.points));
  amount.text = `${held}/${price.points}`;
  red.visible = isReady;
  glitter.visible = isReady;
  // The sparkle is added once; later calls only show or hide its parent.
  if (!isReady || glitter.numChildren) return;
  const sparkle = glitter.addChild(new FrameAnimation('Recruit/jifenzhaomu.json'));
  sparkle.mouseEnabled = false;
  sparkle.play();
}
