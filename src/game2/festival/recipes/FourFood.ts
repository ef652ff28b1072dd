/*
 * Draws the page of the recipe event: the recipes on their scrolls, the awards for learned
 * recipes, and the hampers with their tip. The state lies in the service and its `boxes`, `gifts`
 * and `surplus`; the page reads it and passes taps on. Every event leads to the same `recvMsg`,
 * which redraws everything and ignores what the event was. Two choices outlast a redraw: `#group`,
 * the hamper whose tip is open, and the service's `isCheck`, which decides whether price and red
 * dot are for one draw or for `TEN`.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { Image } from '../../../engine/Image.ts';
import { showCurrencies, showTimeLeft } from '../../../game/activity/page.ts';
import type { PublicIconUi } from '../../../game/bag/icon/PublicIconUi.ts';
import { PropParsingTools } from '../../../game/bag/items/PropParsingTools.ts';
import { showCost } from '../../../game/common/cost.ts';
import { showRules } from '../../../game/lead/showLead.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintEnough } from '../../../ui/tools/paintEnough.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, sceneView } from '../../../ui/views/scenes.ts';
import { FourFoodItemBaseItem } from '../../cells.ts';
import { type Recipe, TEN } from './FourFoodService.ts';
import type { RecipeBox } from './RecipeBoxes.ts';
import { drawItem, mostGiven, mostReceived } from './settings.ts';

/** Where a hamper's tip stands: above it, and further left from the third hamper on, which is near the right edge. */
const TIP = { above: 75, left: 20, leftFrom: 3 } as const;

const food = () => getInstance2('FourFoodService');

/** Row by row, so that each recipe stands on the scroll of its season. A season with fewer recipes leaves gaps. */
function onScrolls(recipes: readonly Recipe[]): (Recipe | undefined)[] {
  // The position in the list is the scroll, so a recipe of any other type would not appear.
  const seasons = [1, 2, 3, 4].map((season) => recipes.filter(({ type }) => type === season));
  const longest = Math.max(...seasons.map(({ length }) => length));
  // The slice only supplies as many rows as the longest season has; its recipes are ignored. With
  // 2, 1, 1 and 1 recipes there are two rows, and the second is one recipe followed by three gaps.
  // Without recipes the result is empty.
  return recipes.slice(0, longest).flatMap((_, row) => seasons.map((season) => season[row]));
}

/** Shows the award in a box. A tap opens the box, or shows the award's tip if it can't be opened yet. */
function showPrize(icon: PublicIconUi, prize: RecipeBox): void {
  const record = new PropParsingTools(prize.award);
  const { boxes } = food();
  icon.initProp(record, { tap: () => boxes.getAwardBoxGet(prize) });
}

/** A recipe on the scroll of its season. */
class FourFoodItem extends FourFoodItemBaseItem<Recipe> {
  override dataChange({ id, award, icon, numMax }: Recipe): void {
    const isLearned = food().getFFIsStudy(id);
    Object.assign(this.x_iconBg, { skin: icon, gray: !isLearned });
    this.x_iconName.text = new PropParsingTools(award).name;
    // A learned recipe shows a word instead of the count, which is the fragments held out of those
    // needed.
    this.x_dNum.text = isLearned ? T.YIXUEXI : `${food().getFFDebrisPlanById(id)}/${numMax}`;
    this.x_studyBtnRed.visible = food().getIsCanStudy(id);
    // A cell that comes from a gap has all its nodes shown.
    this.x_icon.visible = false;
  }
  override touchHandler(): void {
    // A gap has no data, so a tap on it opens nothing.
    if (this.data) getInstance('ViewControl').addSmallPanel(makeView('FourFoodStudy', this.data.id));
  }
}

/** An award for a number of learned recipes. */
class FourFoodAwardItem extends sceneItem('Game2/FourFood/FourFoodAwardItem')<RecipeBox> {
  override dataChange(prize: RecipeBox): void {
    // A box that is neither claimed nor claimable shows no mark at all.
    const state = food().boxes.stateOf(prize);
    showPrize(this.x_icon, prize);
    this.x_need.text = fillIn(T.FF_DISHES, [prize.need]);
    this.x_get.visible = state === 'claimed';
    this.x_red.visible = state === 'claimable';
  }
}

/** The page of the recipe event. */
export class FourFood extends sceneView('Game2/FourFood/FourFood') {
  /**
   * Position i belongs to group i + 1, here and in all the methods below.
   */
  readonly #hampers = family(this, 'x_box');
  /** The group whose box shows its tip; undefined for none. */
  #group: number | undefined;

  override init(): void {
    const open = (view: 'FourFoodRecount' | 'FourFoodExchange' | 'FourFoodGG') =>
      getInstance('ViewControl').addSmallPanel(makeView(view));
    // Only a fresh opening sets the count of draws. When the player comes back to the page, his
    // own choice stays.
    if (!this.comesBack) food().setIsCheck(true);
    showTimeLeft(this.x_time2, this.activityId);
    showCurrencies(this.activityId, food().getCurrencies());
    onTap(this.x_studyBtn, () => food().getDrawAward());
    onTap(this.x_checkBtn, () => this.#changeCount());
    onTap(this.x_recountBtn, () => open('FourFoodRecount'));
    onTap(this.x_exchangeBtn, () => open('FourFoodExchange'));
    onTap(this.x_ggBtn, () => open('FourFoodGG'));
    onTap(this.x_propAdd, () => new PropParsingTools(drawItem()).addSource());
    onTap(this.x_ruleBtn, () => showRules(fillIn(T.FF_RULES, [mostGiven(), mostReceived()])));
    onTap(this.x_bg, () => this.#showTip(undefined));
    for (const [i, hamper] of this.#hampers.entries()) {
      // A second tap on the same hamper closes its tip.
      onTap(hamper, () => this.#showTip(this.#group === i + 1 ? undefined : i + 1));
    }
    this.#showTip(undefined);
    // The first drawing takes the same path as a redraw after an event.
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.FF_DWAWAWARD);
    this.addMessage(MsgCMD.FF_STUDY);
    this.addMessage(MsgCMD.FF_RECOUNT);
    this.addMessage(MsgCMD.FF_EXCHANGE);
    this.addMessage(MsgCMD.FF_GETAWARDBOX);
    this.addMessage(MsgCMD.FF_GIVE);
    this.addMessage(MsgCMD.FF_GET);
    this.addMessage(MsgCMD.FF_BUY);
    this.addMessage(MsgCMD.FF_GIVESOCKET);
    this.addMessage(MsgCMD.FF_GETSOCKET);
    this.addMessage(MsgCMD.FF_ZEROINIT);
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
    this.addMessage(MsgCMD.ACTIVITY_STATE);
  }
  override recvMsg(): void {
    const { boxes, gifts, surplus } = food();
    this.x_learned.text = fillIn(T.FF_LEARNED, [food().getStudyArr().length]);
    EuiUtil.setListData(this.x_topList, FourFoodAwardItem, boxes.getTopBoxes());
    this.x_progress.width = boxes.getProgressWidth();
    this.x_list.setData(onScrolls(food().getRecipes()), FourFoodItem);
    // Dots and hampers are paired by position, so there have to be at least as many hampers as
    // dots.
    for (const [i, dot] of family(this, 'x_boxRed').entries()) this.#showHamper(this.#hampers[i]!, dot, i + 1);
    this.x_recountBtnRed.visible = surplus.getCheckArr().length > 0;
    this.x_ggBtnRed.visible = gifts.getGGGetRed() || gifts.getGGGiveRed();
    this.#showPrice();
    // Draws the open tip again, since the event may have changed its box from claimable to claimed
    // or raised the number of learned recipes.
    this.#showTip(this.#group);
  }
  #changeCount(): void {
    food().setIsCheck();
    // Nothing else on the page depends on the count, so a full redraw isn't needed.
    this.#showPrice();
  }
  #showPrice(): void {
    this.x_checkVis.visible = food().isCheck;
    // The dot follows the chosen count, so it may be lit for one draw and go out for `TEN`.
    this.x_studyBtnRed.visible = food().getIsCanDrawAward(food().isCheck ? TEN : 1);
    showCost(this.price, drawItem(), { times: food().isCheck ? TEN : 1, held: true });
  }
  #showHamper(hamper: Image, dot: Image, group: number): void {
    const box = food().boxes.getBottomBox(group);
    // Without a box the state is undefined too, which gives the closed hamper and no dot.
    const state = box && food().boxes.stateOf(box);
    hamper.visible = box !== undefined;
    hamper.skin = `FourFood/${state === 'claimed' ? 'openHamper' : 'hamper'}.png`;
    dot.visible = state === 'claimable';
  }

  /** Shows the award in a group's box, and how far the player is. Without a group, the tip hides. */
  #showTip(group: number | undefined): void {
    const { boxes } = food();
    const box = group === undefined ? undefined : boxes.getBottomBox(group);
    // Groups count from 1. No group gives the index -1, and so no hamper.
    const hamper = this.#hampers[(group ?? 0) - 1];
    // A group without a box isn't remembered, so the next redraw doesn't try to show its tip.
    this.#group = box && group;
    this.x_tips.visible = box !== undefined;
    // This comes after the tip's visibility is set, so leaving here keeps the tip hidden.
    if (!box || !hamper || group === undefined) return;
    const [learned, all] = [boxes.getAwardBoxNowPlanLength(group), boxes.getAwardBoxAllPlanLength(group)];
    const state = boxes.stateOf(box);
    // For a hamper at 400, 300 the tip stands at 400, 225 in group 2, but at 380, 225 in group 3.
    this.x_tips.pos(hamper.x - (group >= TIP.leftFrom ? TIP.left : 0), hamper.y - TIP.above);
    showPrize(this.x_tipIcon, box);
    this.x_tipIconRed.visible = state === 'claimable';
    this.x_tipIconGet.visible = state === 'claimed';
    this.x_tipsLab1.text = box.text;
    this.x_tipsLab2.text = `(${learned}/${all})`;
    paintEnough(this.x_tipsLab2, learned >= all);
  }
}
registerView('FourFood', FourFood);
