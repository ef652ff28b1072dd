import { ParseData3 } from '../../../core/parse.ts';
import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Label } from '../../../engine/Label.ts';
import type { Node } from '../../../engine/Node.ts';
import type { PublicIconUi } from '../../bag/icon/PublicIconUi.ts';
import { showAward } from '../../common/AwardStrip.ts';

type PassNodes = Record<'x_order1' | 'x_order2' | 'x_ordRec1' | 'x_ordRec2', Node> &
  Record<'x_ordLab1' | 'x_ordLab2', Label> &
  Record<'x_ordRT1' | 'x_ordRT2' | 'x_ordRT3', PublicIconUi>;

/** Shows the awards that the realm pass has for the player's realm. Returns false if there are none. */
export function showPassBlocks(nodes: PassNodes, isOpen = true): boolean {
  const realmLv = getInstance('LeadRealmService').getRealmLv();
  const [row] = isOpen ? Table.findArrByObj('activityWarmakesRealmConfig', { realmLv }) : [];
  for (const block of [nodes.x_order1, nodes.x_order2]) block.visible = row !== undefined;
  if (!row) return false;
  nodes.x_ordLab1.text = T.PUTONGJIANGLI;
  nodes.x_ordLab2.text = T.GAOJIJIANGLI;
  const awards = [ParseData3(row.award)[0], ...ParseData3(row.superAward)];
  for (const [i, icon] of [nodes.x_ordRT1, nodes.x_ordRT2, nodes.x_ordRT3].entries()) {
    const award = awards[i];
    icon.visible = award !== undefined;
    if (award) showAward(icon, award);
    // A tap on an icon goes to the block below it, which leads to the pass.
    icon.mouseEnabled = false;
  }
  const isBought = getInstance('JingJieOrderService').jjOrderLock();
  nodes.x_ordRec1.visible = !isBought;
  nodes.x_ordRec2.visible = !isBought && nodes.x_ordRT3.visible;
  return true;
}
