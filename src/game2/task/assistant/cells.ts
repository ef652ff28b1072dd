/*
 * Draws the rows of the assistant's lists and passes their taps on. A row gets its record through
 * `dataChange` and writes it to its nodes; it keeps no state of its own. Taps go to
 * `LittleMaidService`, which changes the record and sends the message about it. Only the option
 * box is announced from here, since the list of options needs a place on screen.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance2 } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { showAward } from '../../../game/common/AwardStrip.ts';
import { showCost, showCosts } from '../../../game/common/cost.ts';
import { limitWords } from '../../../game/common/limit.ts';
import { periodOf } from '../../../game/shop/hub/shops.ts';
import { Contents } from '../../../ui/Contents.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';
import type { Selection } from './MaidShops.ts';
import { type AffairRecord, hasOptions, optionWords } from './records.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    /** `x` and `y` are the lower left corner of the affair's option box, within the list. */
    MAID_TRANS_COMBO: { type: number; x: number; y: number };
  }
}

/**
 * A discount is shown only between 0 and this, both excluded; goods without one count as 0.
 */
const NO_DISCOUNT = 10;

const maid = () => getInstance2('LittleMaidService');

export class LittleMaidShopItem extends sceneItem('Game2/LittleMaid/LittleMaidShopItem')<Selection> {
  /**
   * Drawn goods show a limit of 1, matching the cap that `MaidShops` puts on them. Two left of
   * five read `2/5`; sold-out goods show no limit. The count buttons turn grey at 1 and at
   * `maxBuyNum`, where `setGoodsCount` would clamp a further step anyway.
   */
  override dataChange({ shop, commodity, num, maxBuyNum, isSelect }: Selection): void {
    const { name, quality } = showAward(this.x_icon, commodity.award);
    const { discount = 0 } = commodity;
    this.x_name.text = name;
    this.x_name.color = Contents.nameColour(quality, 0);
    const most = shop.stock ? 1 : commodity.num;
    this.x_limit.text = maxBuyNum ? `${limitWords(periodOf(commodity))} ${maxBuyNum}/${most}` : '';
    this.x_discount.visible = discount > 0 && discount < NO_DISCOUNT;
    this.x_discountLab.text = `${discount}${T.LITTLEMAID18}`;
    this.x_soldOut.visible = maxBuyNum === 0;
    this.x_buyBox.visible = maxBuyNum > 0;
    this.x_check1_1.visible = isSelect;
    this.x_num.text = String(num);
    this.x_btn1.gray = num <= 1;
    this.x_btn2.gray = num >= maxBuyNum;
    showCost(this.price, commodity.cost, { times: num });
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_check1) maid().tickGoods(this.data);
    else if (target === this.x_btn1) maid().setGoodsCount(this.data, this.data.num - 1);
    else if (target === this.x_btn2) maid().setGoodsCount(this.data, this.data.num + 1);
  }
}

export class LittleMaidTransactionItem extends sceneItem('Game2/LittleMaid/LittleMaidTransactionItem')<AffairRecord> {
  /**
   * A finished affair may have an empty award, as guild affairs do. It then keeps its text instead
   * of showing an empty strip. Its cost is blanked, because nothing remains to be paid.
   */
  override dataChange(record: AffairRecord): void {
    const { config, isOK, isSelect, award } = record;
    const hasAward = isOK && award !== '';
    this.x_name.text = config.name;
    this.x_text.text = config.text;
    this.x_text.visible = !hasAward;
    this.x_list.show(hasAward ? award : '', { merge: true });
    this.x_list.visible = hasAward;
    this.x_done.visible = isOK;
    this.x_openBox.visible = !isOK;
    this.x_check1_1.visible = isSelect;
    this.x_option.visible = hasOptions(config);
    this.x_optionLab.text = optionWords(config);
    showCosts(this.costs, isOK ? '' : maid().getTransCost(record));
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_check1) maid().tickAffair(this.data);
    if (target !== this.x_option) return;
    // The box's place is relative to the row, so the row's own is added. A row at y 200 with a box
    // at y 30 and 40 high gives 270.
    const corner = { x: this.x + target.x, y: this.y + target.y + target.height };
    Message.send(MsgCMD.MAID_TRANS_COMBO, { type: this.data.config.type, ...corner });
  }
}

export class LittleMaidTransactionChoseItem extends sceneItem(
  'Game2/LittleMaid/LittleMaidTransactionChoseItem',
)<AffairRecord> {
  override dataChange({ config, isChose }: AffairRecord): void {
    this.x_name.text = optionWords(config);
    this.x_check.visible = isChose;
  }
  /**
   * The whole row reacts. The service decides whether the tap counts: done affairs ignore it, and
   * the last chosen option stays.
   */
  override touchTapHandler(): void {
    maid().chooseOption(this.data);
  }
}

export class LittleMaidTransactionOKItem extends sceneItem(
  'Game2/LittleMaid/LittleMaidTransactionOKItem',
)<AffairRecord> {
  /**
   * Falls back on the affair's text when the award is empty, so the row still says what was done.
   */
  override dataChange({ config, award }: AffairRecord): void {
    this.x_name.text = config.name;
    this.x_text.text = award ? '' : config.text;
    this.x_list.show(award, { merge: true });
  }
}

/**
 * The data is the finished cost itself, already summed, so no count is passed on.
 */
export class LittleMaidPropItem extends sceneItem('Game2/LittleMaid/LittleMaidPropItem')<string> {
  override dataChange(cost: string): void {
    showCost(this.price, cost);
  }
}
