import type { Node } from '../../engine/Node.ts';
import { DB, DBCMD, DBManager } from '../../ui/widgets/DB.ts';

/** Puts a skeleton into a box in place of the one there; "" empties the box. Views give it back by themselves. */
export function showSkeleton(box: Node, path: string): DB | undefined {
  const [shown] = box.children;
  if (shown instanceof DB && shown.loadSource === path) return shown;
  shown?.destroy();
  if (!path) return undefined;
  const figure = box.addChild(DBManager.createDragonByName(path));
  figure.mouseEnabled = false;
  figure.play(DBCMD.STAND);
  return figure;
}
