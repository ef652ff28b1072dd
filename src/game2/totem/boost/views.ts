/*
 * Shows the pop-up in which the player plans props and feeds them to the alchemy boost, and the
 * smaller one that chooses what quick selection may use. The views keep no plan of their own: taps
 * go to the service, which changes its state and sends a message, and the views that listen for it
 * read everything anew. Opening the main pop-up clears the plan before anything is painted.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../../core/registry.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { itemType } from '../../../game/bag/items/itemType.ts';
import { showKind } from '../../../game/common/AwardStrip.ts';
import { showChanges } from '../../../game/common/attributeChange.ts';
import { isTopRow } from '../../../game/common/rowChain.ts';
import { fillBar } from '../../../game/task/progressBar.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { Tools } from '../../../ui/Tools.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { getAttInfo } from '../attributes.ts';
import { type BoostRow, feedProps, feedValue } from './TotemAmplifyService.ts';

const FULL_BAR = 400;
const GROWS = 300;
const KEYS = ['hp', 'atk', 'def'] as const;

const boost = () => getInstance2('TotemAmplifyService');

/** A prop, and how many of it are planned. */
class TotemAmplifyItem extends sceneItem('Game2/Totem/TotemAmplifyItem')<number> {
  /**
   * Also runs again for each message, so both numbers and both buttons are set from the service's
   * present state.
   */
  override dataChange(propId: number): void {
    const { myNum } = showKind(this.x_propRT, `${propId}:${itemType.prop}:1`);
    this.x_held.text = T.YONGYOU + Tools.digitalConversion(myNum);
    this.x_num.text = String(boost().getSelectNum(propId));
    // The service keeps the plan between 0 and the number held, so a tap at either end leaves it
    // as it is.
    onTap(this.x_less, () => boost().plan(propId, -1));
    onTap(this.x_more, () => boost().plan(propId, 1));
  }
  override addViewHandler(): void {
    // Feeding, planning and a changed stock each alter a number in this cell. Without the last
    // message, props that arrive while the pop-up is open wouldn't show.
    const { TOTEMLIANJIN, TOTEMLIANJIN_SELNUM, GOOD_NUM_REFRESH } = MsgCMD;
    this.addMessage(TOTEMLIANJIN, TOTEMLIANJIN_SELNUM, GOOD_NUM_REFRESH);
  }
  override recvMsg(): void {
    this.dataChange(this.data);
  }
}

/** What a level of the boost gives, with what the planned one would give. */
const changesBetween = (now: BoostRow | undefined, next: BoostRow | undefined) =>
  KEYS.flatMap((key) =>
    getAttInfo({ [key]: 1 }).map(({ name, icon }) => ({ name, icon, now: now?.[key] ?? 0, next: next?.[key] })),
  );

/** Feeds the alchemy boost. */
export class TotemAmplify extends smallPanel('Game2/Totem/TotemAmplify') {
  /**
   * The width that the bar was last meant to reach, not where a running tween stands. It starts at
   * 0, so the first paint grows from the left.
   */
  #shownWidth = 0;

  override initData(): void {
    // This has to come before the list and the first paint, since both read the plan. It also
    // makes the first press of quick selection aim just one level above the current one.
    boost().forgetPlan();
    EuiUtil.setListData(this.x_list, TotemAmplifyItem, feedProps);
    this.recvMsg();
  }
  override addViewHandler(): void {
    const { TOTEMLIANJIN, TOTEMLIANJIN_SELNUM, TOTEMLIANJIN_RED, GOOD_NUM_REFRESH } = MsgCMD;
    this.addMessage(TOTEMLIANJIN, TOTEMLIANJIN_SELNUM, TOTEMLIANJIN_RED, GOOD_NUM_REFRESH);
  }
  override recvMsg(): void {
    const row = boost().getCurrLvConfig();
    const forecast = boost().getPropUpLv();
    // Set only when the planned props gain a level. From 1100 points, 100 more stay below the 1500
    // of level 5 and leave it undefined; 500 more make 1600 and give the row of level 5.
    const planned = forecast && forecast.lv > 0 ? forecast.next : undefined;
    // The goal of the bar is the level after the planned one, or after the current one if no level
    // is gained.
    const next = row && boost().getNext(planned ?? row);
    const target = planned ?? next;
    const exp = boost().getTotemExp();
    // Costs are totals counted from zero, as the experience is. With 100 points planned on top of
    // 1100 the label reads 1200/1500; with 500 planned it reads 1600/2100.
    const need = Number((next ?? row)?.cost ?? 0);
    this.x_lv.text = planned
      ? fillIn(T.TOTEM_BOOST_TO, [row?.lv ?? 0, planned.lv])
      : `${row?.lv ?? 0}${T.LV}${row && isTopRow(row) ? ` (${T.TOTEM_FULL})` : ''}`;
    this.x_exp.text = `${Tools.digitalConversion(exp + (forecast?.canExp ?? 0))}/${Tools.digitalConversion(need)}`;
    // This bar includes the planned props and the other one doesn't. Both are measured against the
    // same need, so the difference between them is what the plan adds.
    fillBar(this.x_nextBar, FULL_BAR, exp + (forecast?.canExp ?? 0), need);
    this.#showExp(exp, need);
    showChanges(this.x_attList, changesBetween(row, target));
    // Grey is only paint: a tap still reaches the service, which answers with a tip at the top
    // level.
    paintButton(this.x_upBtn, row && isTopRow(row) ? 'grey' : 'yellow');
    this.x_upRed.visible = boost().getRed();
    this.x_mute.visible = !boost().isUpRed;
  }
  /** The bar grows to the new experience. After a new level it starts again from the left. */
  #showExp(exp: number, need: number): void {
    // A tween that is still running would go on writing the width over the one set next.
    TweenManager.removeByTarget(this.x_bar);
    fillBar(this.x_bar, FULL_BAR, exp, need);
    // The bar is filled first to learn its final width, then put back to the old one so that the
    // tween has a way to go. A width that is equal or smaller is shown at once.
    const { width } = this.x_bar;
    if (width > this.#shownWidth) {
      this.x_bar.width = this.#shownWidth;
      TweenManager.get(this.x_bar).to({ width }, GROWS);
    }
    this.#shownWidth = width;
  }
  /**
   * Nothing is repainted here. The service's messages do that, so a new action has to send one
   * that this panel listens to.
   */
  override touchTapHandler({ target }: Touch): void {
    const views = getInstance('ViewControl');
    if (target === this.x_quickBtn) boost().kuaiSuXuanZe();
    else if (target === this.x_upBtn) boost().lianJinZengFu();
    else if (target === this.x_filterBtn) views.addSmallPanel(makeView('TotemAmplifySelect'));
    else if (target === this.x_previewBtn)
      views.addSmallPanel(makeView('TotemAttPreview', { arr: boost().getPreview() }));
    else if (target === this.x_muteBox) boost().setTotemAmplifyUpRed();
  }
}
registerView('TotemAmplify', TotemAmplify);

/** A prop that quick selection uses or spares. */
class TotemAmplifySelectItem extends sceneItem('Game2/Totem/TotemAmplifySelectItem')<number> {
  override dataChange(propId: number): void {
    const { name } = showKind(this.x_propRT, `${propId}:${itemType.prop}:1`);
    this.x_name.text = name;
    this.x_value.text = fillIn(T.TOTEM_FEED_VALUE, [feedValue(propId)]);
    // The list holds only props that quick selection may use, so here the tick depends just on
    // whether the player spares the prop.
    this.x_tick.visible = boost().isSelectProp(propId);
    onTap(this.x_row, () => boost().switchProp(propId));
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.TOTEMLIANJIN_SEL);
  }
  override recvMsg(): void {
    this.dataChange(this.data);
  }
}

/** The props that quick selection may use. */
export class TotemAmplifySelect extends smallPanel('Game2/Totem/TotemAmplifySelect') {
  override initData(): void {
    // These ids come from a setting, while quick selection walks through `feedProps`. A prop has
    // to be in both to be planned by it.
    EuiUtil.setListData(this.x_list, TotemAmplifySelectItem, boost().selCanPropIds);
  }
}
registerView('TotemAmplifySelect', TotemAmplifySelect);
