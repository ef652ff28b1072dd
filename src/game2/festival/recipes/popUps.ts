/*
 * Holds three panels of the recipe event: one learns a recipe, one breaks surplus fragments down,
 * and one sells single fragments. They keep no progress of their own. Taps call FourFoodService or
 * its surplus part, and the message sent after a change leads back to recvMsg, which reads the
 * service again. initData does the first painting, since no message has come by then. The rows are
 * separate classes that get one entry of the list as their data.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance2, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { PropParsingTools } from '../../../game/bag/items/PropParsingTools.ts';
import { costItems } from '../../../game/common/cost.ts';
import { showGoods } from '../../../game/common/goods.ts';
import { Contents } from '../../../ui/Contents.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { paintEnough } from '../../../ui/tools/paintEnough.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { FourFoodExchangeItemBaseItem } from '../../cells.ts';
import type { Recipe } from './FourFoodService.ts';
import type { Surplus } from './SurplusFragments.ts';

const food = () => getInstance2('FourFoodService');

/** A recipe, which the player learns here. Its data is the recipe's id. */
export class FourFoodStudy extends smallPanel('Game2/FourFood/FourFoodStudy')<number> {
  override initData(id: number): void {
    onTap(this.x_studyBtn, () => food().getStudy(id));
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.FF_STUDY);
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
  }
  override recvMsg(): void {
    // Read from this.data and not from a parameter, because this also runs for later messages,
    // which don't carry the recipe's id.
    const recipe = food().getFFById(this.data);
    if (!recipe) return;
    const { id, award, icon, numMax, rewards, text } = recipe;
    const isLearned = food().getFFIsStudy(id);
    // Never negative, as the count is capped at numMax. With 4 of 10 fragments, 6 are missing and
    // the text is "4/10"; with 12 it is "10/10".
    const missing = numMax - food().getFFDebrisPlanById(id);
    Object.assign(this.x_iconBg, { skin: icon, gray: !isLearned });
    this.x_iconName.text = new PropParsingTools(award).name;
    this.x_num.text = `${numMax - missing}/${numMax}`;
    this.x_text.text = text;
    // Learned is asked first, so a learned recipe isn't shown as short of fragments, however few
    // are left.
    this.x_hint.text = isLearned ? T.FF_LAB33 : missing ? fillIn(T.FF_SHORT_OF, [missing]) : T.FF_COMPLETE;
    paintEnough(this.x_hint, isLearned || !missing);
    this.x_awards.show(rewards);
    this.x_studyBtn.label = isLearned ? T.YIXUEXI : T.FF_LEARN;
    paintButton(this.x_studyBtn, food().getIsCanStudy(id) ? 'yellow' : 'grey');
    this.x_studyBtnRed.visible = food().getIsCanStudy(id);
  }
}
registerView('FourFoodStudy', FourFoodStudy);

class FourFoodRecountItem extends sceneItem('Game2/FourFood/FourFoodRecountItem')<Surplus> {
  override dataChange({ config: { id, award, icon }, costStr, num }: Surplus): void {
    const { name, quality } = new PropParsingTools(award);
    this.x_recoverTxt1.text = T.FF_LAB8;
    this.x_iconBg.skin = icon;
    this.x_iconName.text = name;
    Object.assign(this.x_name, { text: name, color: Contents.nameColour(quality) });
    this.x_fntRunTime.rushFntHBox(this.x_numBox, String(num), FntCMD.PROP_WHITE);
    // The row has room for one kind of award and shows the first; x_yield in the panel gets the
    // whole award of the chosen rows.
    const [item] = costItems(costStr);
    this.x_recoverIcon.skin = item?.smallIcon ?? '';
    this.x_recoverNum.text = item?.num;
    onTap(this.x_checkBtn, () => food().surplus.checkOne(id));
    // Sets the tick for the new data at once. It reads this.data, which therefore must be set
    // before dataChange runs.
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.FF_CHECKONE);
    this.addMessage(MsgCMD.FF_CHECKALL);
  }
  override recvMsg(): void {
    this.x_checkVis.visible = food().surplus.isChecked(this.data.config.id);
  }
}

/** Breaks surplus fragments down. */
export class FourFoodRecount extends smallPanel('Game2/FourFood/FourFoodRecount') {
  override initData(): void {
    const { surplus } = food();
    onTap(this.x_allBtn, () => surplus.checkAll());
    onTap(this.x_okBtn, () => surplus.getRecount());
    this.#fill();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.FF_RECOUNT);
    this.addMessage(MsgCMD.FF_CHECKONE);
    this.addMessage(MsgCMD.FF_CHECKALL);
  }
  override recvMsg(...[cmd]: Received): void {
    // Only breaking down changes the list itself. When a choice changes, the rows update their own
    // ticks, so the panel just needs the new yield and the list isn't filled again.
    if (cmd === MsgCMD.FF_RECOUNT) this.#fill();
    else this.#showYield();
  }
  #fill(): void {
    EuiUtil.setListData(this.x_list, FourFoodRecountItem, food().surplus.getCheckArr());
    // Needed after breaking down, too: the ids broken down have left the choice, so the old yield
    // no longer holds.
    this.#showYield();
  }
  #showYield(): void {
    this.x_yield.show(food().surplus.getCheckDataCost());
  }
}
registerView('FourFoodRecount', FourFoodRecount);

class FourFoodExchangeItem extends FourFoodExchangeItemBaseItem<Recipe> {
  override dataChange({ id, award, cost, numMax }: Recipe): void {
    showGoods(this.goods, {
      award,
      price: cost,
      limit: { bought: food().getFFDebrisPlanById(id), most: numMax, words: T.FF_MISSING },
      buy: () => food().getExchange(id),
    });
  }
}

/** Sells single fragments. */
export class FourFoodExchange extends smallPanel('Game2/FourFood/FourFoodExchange') {
  override initData(): void {
    this.#fill();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.FF_EXCHANGE);
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
  }
  override recvMsg(...[cmd, isComplete]: Received): void {
    // The second value is read as a boolean only for FF_EXCHANGE, since the other message
    // registered here has no such payload. After the last missing fragment, the refill below drops
    // the recipe from the list, so this tip tells the player why.
    if (cmd === MsgCMD.FF_EXCHANGE && isComplete) TipsControl.show(T.FF_COMPLETE);
    this.#fill();
  }
  #fill(): void {
    this.x_list.setData(food().getExchangeArr(), FourFoodExchangeItem);
    // The balance shown is for the first item in the first recipe's cost; the costs of other
    // recipes aren't looked at. Without recipes, the icon is empty.
    const [item] = costItems(food().getRecipes()[0]?.cost);
    this.x_costIcon.skin = item?.smallIcon ?? '';
    this.x_costNum.text = item?.myNum;
  }
}
registerView('FourFoodExchange', FourFoodExchange);
