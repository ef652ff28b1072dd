import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { family } from '../../../engine/family.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintEnough } from '../../../ui/tools/paintEnough.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import type { PublicIconUi } from '../../bag/icon/PublicIconUi.ts';
import { itemType } from '../../bag/items/itemType.ts';
import { numStyle, PropParsingTools } from '../../bag/items/PropParsingTools.ts';
import { showAward } from '../../common/AwardStrip.ts';
import { CountPicker } from '../../common/CountPicker.ts';
import { checkCost, costItems, heldOfNeeded, timesPayable } from '../../common/cost.ts';

const MOST = 99;
const TOO_FEW = 68;
const maps = () => getInstance('TreasureMapService');

/** Asks how many treasure maps are to be made. */
export class TreasureMapSynthesisUI extends smallPanel('TreasureMap/TreasureMapSynthesis') {
  readonly #icons = family(this, 'x_icon');
  readonly #names = family(this, 'x_name');
  readonly #amounts = family(this, 'x_num');
  readonly #picker = new CountPicker(this.picker, () => this.#showCosts());
  /** How many maps the materials were enough for when the bag last changed. */
  #payable = timesPayable(maps().map?.cost);

  override initData(): void {
    const { map } = maps();
    for (const [i, { id, type, name }] of costItems(map?.cost).entries()) {
      const icon = this.#icons[i];
      if (icon) showUncounted(icon, `${id}:${type}:1`);
      if (this.#names[i]) this.#names[i].text = name;
    }
    for (const more of [this.x_addBtn, this.x_maxBtn]) more.on('tap', () => this.#checkCost());
    onTap(this.x_quXiaoBtn, () => this.cost());
    onTap(this.x_queDingBtn, () => maps().sunvoFigureCom(this.#picker.count));
    const most = this.#most();
    this.#picker.reset(most, map?.useNum === 1 ? 1 : most);
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
  }
  /** If materials were used up, maps were made, and the choice of how many begins anew. */
  override recvMsg(..._: Received): void {
    const before = this.#payable;
    this.#payable = timesPayable(maps().map?.cost);
    if (this.#payable < before) this.#picker.reset(this.#most());
    else this.#picker.limit(this.#most());
  }

  #most(): number {
    return Math.max(1, Math.min(this.#payable, MOST));
  }
  /** Tells the player if materials are lacking for the chosen count. */
  #checkCost(): void {
    checkCost(maps().map?.cost, { times: this.#picker.count, tip: TOO_FEW });
  }
  #showCosts(): void {
    const { count } = this.#picker;
    showAward(this.x_map, `${maps().comPropId}:${itemType.prop}:${count}`);
    for (const [i, material] of costItems(maps().map?.cost, count).entries()) {
      const label = this.#amounts[i];
      if (!label) continue;
      label.text = heldOfNeeded(material);
      paintEnough(label, material.isCanAdd());
    }
  }
}
registerView('TreasureMapSynthesisUI', TreasureMapSynthesisUI);

/** Shows an icon without its number, because the line below it says how many there are. */
function showUncounted(icon: PublicIconUi, thing: string): void {
  const record = new PropParsingTools(thing);
  record.numStyle = numStyle.none;
  icon.initProp(record);
}
