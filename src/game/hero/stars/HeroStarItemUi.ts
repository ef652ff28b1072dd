/*
 * Fills the cells that show what a growth step takes, either shards or an item, each with its
 * icon, name and count. showStepCosts puts the hero's own shards into their slot and then hands
 * the costs to the list. Each cell reads its progress from HeroDebrisService, where the choice of
 * shards is kept, and not from its own data. The cells draw themselves anew when the choice or the
 * player's stock changes.
 */
import { MsgCMD } from '../../../core/events.ts';
import { digitalConversion, priceNumber } from '../../../core/numberFormats.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Label } from '../../../engine/Label.ts';
import type { List } from '../../../engine/List.ts';
import { Contents } from '../../../ui/Contents.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';
import { PropParsingTools } from '../../bag/items/PropParsingTools.ts';
import { countOf, requirementOf, type ShardCost, type StepCost } from '../record/stepCosts.ts';
import { judgeStuffIsAmple } from '../shards/materials.ts';

/** `isListed`: the cell only tells the amount, and nothing can be chosen in it. */
type Need = StepCost & { isListed?: boolean };

const colours = { full: '#8ee88f', open: '#ffffff', short: '#ff8d7d' } as const;
const short = (count: number): string => String(digitalConversion(count, false, false, 2));

/**
 * Own shards take their name from the table row of `ownId`. Other needs are put together from two
 * lists: race 1 with quality 3 gives '天庭紫色碎片', and race 0 reads '任意'. An index without an entry
 * adds nothing.
 */
export function nameOfNeed(need: ShardCost): string {
  if (need.type === 1) return Table.get('heroDebrisConfig', need.ownId)?.name ?? '';
  const { race, quality } = requirementOf(need.cost);
  return `${T.HERO_SHARD_RACES[race] ?? ''}${T.HERO_SHARD_QUALITIES[quality] ?? ''}${T.HERO_SHARD}`;
}

/** One thing that a step takes. A tap on shards lets the player choose them. */
export class HeroStarItemUi extends sceneItem('Hero/HeroStarNeed')<Need> {
  override dataChange(need: Need): void {
    // The same cell is drawn again and again, and the branches below only switch on what they
    // need. Without this reset an item could keep the race emblem or the plus sign of a shard
    // need.
    this.x_race.visible = this.x_add.visible = this.x_red.visible = false;
    if (need.type === 3) this.#showItem(need.cost);
    else this.#showShards(need, need.isListed ?? false);
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.RUSH_STAR_COST_PANEL);
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
  }
  override recvMsg(): void {
    if (this.data) this.dataChange(this.data);
  }

  #showItem(cost: string): void {
    const item = new PropParsingTools(cost);
    this.x_icon.skin = item.icon;
    this.x_name.text = item.name;
    this.#showCount(`${short(item.myNum)}/${priceNumber(item.num)}`, item.isCanAdd() ? colours.full : colours.short);
    onTap(this.x_icon, () => (item.isCanAdd() ? item.addTip() : item.addSource()));
  }
  #showShards(need: ShardCost, isListed: boolean): void {
    // A need of type 1 carries a plain number as its cost, so there is nothing to parse. Race and
    // quality stay 0, which also hides the race emblem.
    const { race = 0, quality = 0 } = need.type === 2 ? requirementOf(need.cost) : {};
    const ownIcon = Table.get('heroDebrisConfig', need.ownId)?.icon ?? '';
    this.x_icon.skin = need.type === 1 ? ownIcon : `Hero/HeroStar/anyShard${quality}.png`;
    Object.assign(this.x_race, { visible: race > 0, skin: Contents.getHeroRace(race) });
    this.x_name.text = nameOfNeed(need);
    if (isListed) this.#showCount(short(countOf(need)), colours.open);
    else this.#showChoice(need);
  }
  #showChoice(need: ShardCost): void {
    // Only what lies in the slot `arrId` counts here, not what the player owns. With 3 of 5 chosen
    // the cell reads "3/5" and keeps its plus sign.
    const chosen = getInstance('HeroDebrisService').chosenNum({ arrId: need.arrId });
    const isFull = chosen >= countOf(need);
    this.#showCount(`${chosen}/${countOf(need)}`, isFull ? colours.full : colours.short);
    this.x_add.visible = !isFull;
    this.x_red.visible = !isFull && !judgeStuffIsAmple(need);
    onTap(this.x_icon, () => getInstance('ViewControl').addSmallPanel(makeView('HeroStarCostUi', need)));
  }
  #showCount(text: string, color: string): void {
    Object.assign(this.x_count, { text, color });
  }
}

/** Shows what a step takes. The hero's own shards lie in their slot from the start. */
export function showStepCosts(list: List, caption: Label, costs: readonly Need[]): void {
  // The slot has to be filled before the cells are drawn, because they read the chosen number from
  // the service. Listed needs are left out, so that looking at a price list never changes the
  // choice.
  for (const need of costs) {
    if (need.type === 1 && !need.isListed) getInstance('HeroDebrisService').fillOwnSlot(need.ownId, need.cost);
  }
  caption.visible = costs.length > 0;
  EuiUtil.setListData(list, HeroStarItemUi, costs);
}
