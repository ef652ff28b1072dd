/*
 * Shows the player's totem fragments in a tabbed grid. The chosen tab is copied to the pack
 * service, which returns the matching rows padded with free places, and each item then asks the
 * totem service for counts and states. Any of the four messages rebuilds the whole list from
 * current data, so the view keeps no copy of the fragments.
 */
import { MsgCMD } from '../../core/events.ts';
import { getInstance2, registerView } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { family } from '../../engine/family.ts';
import { itemType } from '../../game/bag/items/itemType.ts';
import { showAward } from '../../game/common/AwardStrip.ts';
import { TabRow } from '../../game/common/choice.ts';
import { fragmentNeed } from '../../game/common/fragments.ts';
import { fillBar } from '../../game/task/progressBar.ts';
import { EuiUtil } from '../../ui/views/EuiUtil.ts';
import { sceneItem, sceneView } from '../../ui/views/scenes.ts';
import type { TotemDebrisRow } from './TotemDebris.ts';
import { FREE_PLACE, packTab } from './TotemPackService.ts';

const BAR = 82;

const totems = () => getInstance2('TotemService');
const pack = () => getInstance2('TotemPackService');

/** Fragments, with how many of them their totem takes; or an empty place. */
class TotemPackItem extends sceneItem('Game2/Totem/TotemPackItem')<TotemDebrisRow | typeof FREE_PLACE> {
  override dataChange(row: TotemDebrisRow | typeof FREE_PLACE): void {
    const isFree = row === FREE_PLACE;
    this.x_free.visible = isFree;
    this.x_propRT.visible = this.x_barBox.visible = !isFree;
    // The test for a free place must come first, because a free place is a plain number without an
    // id.
    this.x_red.visible = !isFree && (totems().isJiHuoById(row.id) || totems().isUpStarTotemById(row.id));
    if (isFree) return;
    const held = totems().getTotemDebrisNumById(row.id);
    const need = fragmentNeed(row);
    const isOwned = totems().getTotemById(row.id) !== undefined;
    showAward(this.x_propRT, `${row.id}:${itemType.totemShard}:${held}`);
    this.x_propRT.isTip = false;
    // Once the totem is owned, the need for activation no longer matters, so only the count is
    // shown and the bar is full. With 12 held and 30 needed, the text is "12/30" before activation
    // and "12" after it.
    this.x_count.text = isOwned ? String(held) : `${held}/${need}`;
    fillBar(this.x_bar, BAR, isOwned ? need : held, need);
  }
  /** Fragments that can raise a star lead to their totem, and not to the tip that may offer to recycle them. */
  override touchTapHandler(): void {
    // Free places fill up the grid and do nothing when tapped.
    if (this.data === FREE_PLACE) return;
    const { id } = this.data;
    if (totems().isUpStarTotemById(id)) totems().openTotemTips(id);
    else totems().openTotemDebrisTips(id);
  }
}

/** The bag of totem fragments. */
export class TotemPack extends sceneView('Game2/Totem/TotemPack') {
  readonly #tabs = new TabRow(family(this, 'x_tab'), [packTab.held, packTab.ready, packTab.unseen], {
    onChange: () => this.#showTab(),
  });

  override init(): void {
    pack().init();
    this.#showTab();
  }
  override addViewHandler(): void {
    const { TOTEMADD, TOTEMDRADD, TOTEMHUISHOU, TOTEMUPSTAR } = MsgCMD;
    this.addMessage(TOTEMADD, TOTEMDRADD, TOTEMHUISHOU, TOTEMUPSTAR);
  }
  override recvMsg(): void {
    this.#showTab();
  }
  #showTab(): void {
    // The tab must be stored before the rows are fetched, since getPackArr reads it as its
    // default.
    pack().currPack = this.#tabs.chosen;
    const places = pack().getPackArr();
    // Real rows come before the padding, so a free first place means that the tab has no rows at
    // all. The list then gets an empty array and can show its text instead of a grid of blanks.
    const isEmpty = places[0] === FREE_PLACE;
    this.x_list.emptyText = T.TOTEM_PACK_EMPTY[this.#tabs.chosen] ?? '';
    EuiUtil.setListData(this.x_list, TotemPackItem, isEmpty ? [] : places);
    // Of the three tabs, only the one for fragments ready to activate a totem can carry a dot.
    this.#tabs.showDots((tab) => tab === packTab.ready && totems().isJiHuoTotemDr());
  }
}
registerView('TotemPack', TotemPack);
