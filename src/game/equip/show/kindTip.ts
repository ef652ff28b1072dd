import type { Scenes } from '../../../../generated/scenes/fields.ts';
import { isGiven, ParseData1 } from '../../../core/parse.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { cutOut } from '../../../ui/tools/cutOut.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import type { BaseSmallPanel } from '../../../ui/views/BaseSmallPanel.ts';
import { itemType } from '../../bag/items/itemType.ts';
import { closeForSources } from '../../bag/tips/showItem.ts';
import { followHoldings } from '../../common/followHoldings.ts';
import { poolWords } from '../attributes.ts';
import type { EquipRow } from '../tables.ts';
import { realmWords } from './details.ts';
import { showKindIcon, showName, showPicture } from './piece.ts';

interface Shown {
  head: { name: string; icon: string; quality: number };
  /** The kinds of equipment that the tip describes, all for one slot. */
  kinds: readonly EquipRow[];
  realmLv: number;
  /** Empty where it isn't to be shown. */
  cost: string;
}

/** Fills a `kindTip`. Its button leads to the sources of the first thing that it costs, or else of the kind. */
export function showKinds(
  view: BaseSmallPanel & Scenes['Equip/TipEquip'],
  { head, kinds, realmLv, cost }: Shown,
): void {
  const [kind] = kinds;
  showKindIcon(view.x_propRT, head);
  showName(view.x_name, head);
  showPicture(view, kind?.image);
  view.x_type.text = kind ? T.EQUIP_SLOTS[kind.type - 1] : T.WU;
  view.x_need.text = realmWords(realmLv);
  view.x_mainLab.text = poolWords(...kinds.map(({ attributeMain }) => attributeMain)).join('，');
  followHoldings(view, () => view.x_costList.showCost(cost));
  view.x_costBox.visible = isGiven(cost);
  if (!isGiven(cost)) cutOut(view, view.x_costBox.y + view.x_costBox.height, view.x_costBox.height);

  const [id = 0, type = 0] = isGiven(cost) ? ParseData1(cost, ':') : [kind?.id, itemType.equip];
  onTap(view.x_sourceBtn, () => closeForSources(view, id, type));
}
