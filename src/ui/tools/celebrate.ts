import { TweenManager } from '../../core/TweenManager.ts';
import { Image } from '../../engine/Image.ts';
import type { Node, Point } from '../../engine/Node.ts';

const RAYS = { size: 760, turnMs: 24_000, growMs: 360 } as const;
const SPARKS = { count: 14, size: 34, reach: 330, ms: 900 } as const;

/**
 * Light that turns behind a view's frame, and sparks that fly out of a point of it once: for whatever the player has
 * won. Both end with the view.
 */
export function celebrate(view: Node, frame: Node, at: Point): void {
  const rays = view.addChildAt(picture('PublicSource/rays.png', RAYS.size, at), view.children.indexOf(frame));
  rays.scale = 0.2;
  TweenManager.get(rays).to({ scale: 1 }, RAYS.growMs);
  TweenManager.get(rays, { loop: true }).to({ rotation: 360 }, RAYS.turnMs);
  flySparks(view, at);
}

/** The sparks alone. */
export function flySparks(view: Node, at: Point): void {
  for (let i = 0; i < SPARKS.count; i++) fly(view.addChild(picture('PublicSource/spark.png', SPARKS.size, at)), i);
}

function picture(skin: string, size: number, { x, y }: Point): Image {
  const image = Object.assign(new Image(), { skin, anchorX: 0.5, anchorY: 0.5, mouseEnabled: false });
  return image.size(size, size).pos(x, y);
}

/** Every other spark flies less far, so that they make no ring. */
function fly(spark: Image, turn: number): void {
  const angle = (2 * Math.PI * turn) / SPARKS.count;
  const reach = SPARKS.reach * (turn % 2 ? 0.65 : 1);
  const after = (share: number) => ({
    x: spark.x + Math.cos(angle) * reach * share,
    y: spark.y + Math.sin(angle) * reach * share * 0.7,
  });
  TweenManager.get(spark)
    .to({ ...after(0.8), rotation: 90 }, SPARKS.ms * 0.4)
    .to({ ...after(1), rotation: 140, alpha: 0 }, SPARKS.ms * 0.6)
    .call(() => spark.destroy());
  spark.on('leave', () => spark.destroy());
}
