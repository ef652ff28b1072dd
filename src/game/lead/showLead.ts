import { ObjectPool } from '../../core/ObjectPool.ts';
import { getInstance, makeView } from '../../core/registry.ts';
import type { Node } from '../../engine/Node.ts';
import { DBCMD, DBManager } from '../../ui/widgets/DB.ts';
import { type FashionRow, looksOf } from './LeadFashionConfig.ts';

/** Shows the player's large figure in a box, in place of an earlier one. Without `fashion`, he has on what he wears. */
export function showLead(
  box: Node,
  fashion: FashionRow | null = getInstance('LeadActorService').getFashionConfig(),
): void {
  ObjectPool.pushArr([...box.children]);
  if (!fashion) return;
  const figure = DBManager.createDragonByName(looksOf(fashion, getInstance('UserDataModel').sexId).largeAction);
  figure.mouseEnabled = false;
  box.addChild(figure).play(DBCMD.STAND);
}

export const showRules = (text: string): void =>
  getInstance('ViewControl').addSmallPanel(makeView('PublicExplainPanel', text));
