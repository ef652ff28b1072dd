import { digitalConversion } from '../../../core/numberFormats.ts';
import { HeroAction } from '../../../core/tableFixes.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Image } from '../../../engine/Image.ts';
import type { Label } from '../../../engine/Label.ts';
import type { Node } from '../../../engine/Node.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { DBCMD, DBManager } from '../../../ui/widgets/DB.ts';
import type { Ladder } from '../ladder/Ladder.ts';
import { type Floor, isTopFloor } from '../tables.ts';
import { isCamp, NIGHTMARE_TOWER } from '../towers.ts';

export interface StoreyNodes {
  hall: Image;
  number: Label;
  /** The box of the guards. The feet of a single guard stand on its origin. */
  guards: Node;
  note: Label;
  passed: Node;
}

const SCALE = 1.05;
const APART = 150;

/** Draws one floor of the tower's screen, with who guards it. */
export function showStorey(nodes: StoreyNodes, ladder: Ladder, floor: Floor): void {
  const isCleared = floor.pliesNumId <= ladder.cleared;
  const isClosing = isCamp(ladder.type) && isTopFloor(floor);
  nodes.hall.skin = `Tower/storey${ladder.type}.png`;
  nodes.number.text = fillIn(T.TOWER_FLOOR, [floor.pliesNumId]);
  nodes.passed.visible = isCleared;
  nodes.note.text = isClosing ? T.TOWER_CLOSING : fillIn(T.TOWER_POWER, [digitalConversion(floor.power)]);
  const actions = ladder.type === NIGHTMARE_TOWER ? [floor.action, floor.action2] : [floor.action];
  showGuards(nodes.guards, isCleared || isClosing ? [] : actions);
}

/** Puts figures side by side around the origin of a box, in place of those in it. Two look at each other. */
export function showGuards(box: Node, actions: readonly string[]): void {
  for (const figure of [...box.children]) figure.destroy();
  for (const [i, action] of actions.entries()) {
    const x = (i - (actions.length - 1) / 2) * APART;
    const figure = box.addChild(DBManager.createDragonByName(HeroAction + action));
    Object.assign(figure, { x, scaleX: x > 0 ? -SCALE : SCALE, scaleY: SCALE, mouseEnabled: false });
    figure.play(DBCMD.STAND);
  }
}
