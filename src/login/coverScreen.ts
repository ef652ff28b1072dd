import type { Node } from '../engine/Node.ts';
import { stage } from '../ui/stage.ts';

/** Makes a ground about the middle large enough for the whole window, also for what shows beside the stage. */
export function coverScreen(ground: Node): void {
  const width = stage.width + 2 * Math.max(0, stage.x / stage.scaleX);
  const height = stage.height + 2 * Math.max(0, stage.y / stage.scaleY);
  ground.scale = Math.max(1, width / ground.width, height / ground.height);
  Object.assign(ground, { centerX: 0, centerY: 0 });
}
