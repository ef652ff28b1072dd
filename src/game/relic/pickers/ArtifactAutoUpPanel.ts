/*
 * Lets the player raise a relic by several levels at once. The count picker drives the panel: its
 * callback asks the service which items the chosen levels take, then fills the list, the
 * experience and the price. Changes in the player's holdings reset the picker's limit, so the
 * choice keeps to what can be paid. The confirming button hands the relic and the count to the
 * service.
 */
import { priceNumber } from '../../../core/numberFormats.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { Contents } from '../../../ui/Contents.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { Tools } from '../../../ui/Tools.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { CountPicker } from '../../common/CountPicker.ts';
import { showCost } from '../../common/cost.ts';
import { followHoldings } from '../../common/followHoldings.ts';
import type { ArtifactInfo } from '../ArtifactInfo.ts';
import type { Taken } from '../materialChoice.ts';
import { itemOf } from '../service/RelicSlots.ts';
import { openTip } from './tile.ts';

/**
 * Grey marks an item that is neither held nor needed. Otherwise green means enough: 5 held for 2
 * is green, 1 held for 2 is red, and equal amounts are green.
 */
function heldColour({ held, num }: Taken): string {
  if (!held && !num) return '#414f64';
  return held >= num ? '#009b04' : '#ff0029';
}

class ArtifactAutoItem extends sceneItem('Artifact/ArtifactAutoItem')<Taken> {
  override dataChange(item: Taken): void {
    this.x_icon.skin = itemOf(item.id).icon;
    Object.assign(this.x_have, { text: Tools.digitalConversion(item.held), color: heldColour(item) });
    this.x_need.text = `/${priceNumber(item.num)}`;
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_icon) openTip(this.data.id);
  }
}

const ITEM_WIDTH = 150;
const MOST_IN_SIGHT = 3;

/** The player chooses a number of levels, and the service the items. */
export class ArtifactAutoUpPanel extends smallPanel('Artifact/ArtifactAutoUpPanel')<ArtifactInfo> {
  /**
   * The panel's own state is not kept apart from the picker: the count is read from it again on
   * confirming.
   */
  readonly #picker = new CountPicker(this.picker, (levels) => this.#show(levels));

  override initData(relic: ArtifactInfo): void {
    Object.assign(this.x_name, { text: relic.getNameAndLv(false), color: Contents.nameColour(relic.getQuailty()) });
    // The highest count depends on the materials, so it is worked out anew inside the callback and
    // not once on opening.
    followHoldings(this, () => this.#picker.limit(getInstance('ArtifactService').getMaxLvData(relic)));
  }
  override touchTapHandler({ target }: Touch): void {
    // Closes only if the service accepted the order; after a refusal the panel stays with its
    // count.
    if (target === this.x_okBtn && getInstance('ArtifactService').autoUpLv(this.data, this.#picker.count)) this.cost();
  }

  #show(levels: number): void {
    const relic = this.data;
    const { prop, maxExp } = getInstance('ArtifactService').getPropDataByNeedLv(levels, relic);
    this.x_levels.text = fillIn(T.LEVELS_FROM_TO, [relic.getLv(), relic.getLv() + levels]);
    // The list is as wide as its items, up to three: two items make 300, five make 450 and the
    // rest lie beyond the edge.
    this.x_list.width = ITEM_WIDTH * Math.min(prop.length, MOST_IN_SIGHT);
    EuiUtil.setListData(this.x_list, ArtifactAutoItem, prop);
    this.x_exp.text = Tools.digitalConversion(maxExp);
    // The price is for all the chosen levels together, counted from the relic's present level.
    showCost(this.price, relic.getUpCosStr(levels), { held: true });
  }
}
registerView('ArtifactAutoUpPanel', ArtifactAutoUpPanel);
