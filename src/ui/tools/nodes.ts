import { ObjectPool } from '../../core/ObjectPool.ts';
import type { Node } from '../../engine/Node.ts';
import { type DB, DBManager } from '../widgets/DB.ts';

const FIRST_WITH_FRAME = 5;
const colours: Record<number, string> = { 6: 'hongse', 7: 'jinse' };

/** Adds the moving frame that things of a high quality have. The caller has to give it back to the pool. */
export function refreshDb(quality: number, parent: Node): DB | undefined {
  if (quality < FIRST_WITH_FRAME) return undefined;
  const frame = DBManager.createDragonByName(`image/PropsFrame/${colours[quality] ?? 'chengse+'}.sk`);
  parent.addChild(frame);
  frame.mouseEnabled = true;
  frame.play('stand');
  return frame;
}

/** Shows the moving frame of a quality in a box that holds nothing else. Taps go through it, to the thing behind. */
export function showQualityFrame(box: Node, quality: number): void {
  ObjectPool.pushArr([...box.children]);
  const frame = refreshDb(quality, box);
  if (frame) frame.mouseEnabled = false;
}

/** Puts a value right behind its caption. */
export function setPositionByLast(caption: Node, value: Node): void {
  value.x += caption.edge('x') + caption.width * caption.scaleX - value.edge('x');
  value.y += caption.edge('y') - value.edge('y');
}

/** Gives a node another width, and keeps its middle where it is. */
export function narrowTo(node: Node, width: number): void {
  node.x += (node.width - width) / 2;
  node.width = width;
}
