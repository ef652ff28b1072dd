/*
 * Shows the days of the fund in two lists, with the price and the buy button until it is bought.
 * `recvMsg` paints all of this from the service, both on opening and after each message, so the
 * view holds no state of its own.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { SevenFundOneBaseItem } from '../../../ui/cells.ts';
import { pauseGuide } from '../../../ui/tools/guide.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { showTimeLeft } from '../../activity/page.ts';
import { type ShownDay, showFundDay } from './fundDays.ts';

/** The id of the last row in the upper list. The lower one shows the other rows. */
const LAST_IN_UPPER_LIST = 3;
const service = () => getInstance('SevenFundService');

class SevenFundOne extends SevenFundOneBaseItem<ShownDay> {
  override dataChange(day: ShownDay): void {
    showFundDay(this, day);
    // The picture depends on the red point, so it is chosen after `showFundDay` has filled the
    // cell.
    this.x_bg.skin = `SevenFund/img_7_fund_${this.x_red.visible ? 3 : 6}.png`;
  }
}

export class SevenFund extends sceneView('SevenFund/SevenFund') {
  override init(): void {
    this.x_timeLab.text = T.HUODONGTIME;
    showTimeLeft(this.x_time, this.activityId);
    for (const list of [this.x_list1, this.x_list2]) list.setIsCanRoll(false);
    onTap(this.x_buyBtn, () => service().buy());
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.SEVEN_FUND_GETMSG);
    this.addMessage(MsgCMD.SEVEN_FUND_DRAW);
    this.addMessage(MsgCMD.ACTIVITY_STATE);
    pauseGuide(true);
  }
  /**
   * Undoes the pause set in `addViewHandler`; otherwise the guide would stay paused after the
   * window closes.
   */
  override removeViewHandler(): void {
    pauseGuide(false);
  }
  override recvMsg(): void {
    const fund = service().fundOf();
    const isOffered = !service().getIsBuy();
    this.x_buyBtn.visible = isOffered;
    this.x_djqBox.visible = isOffered;
    this.x_moneyImg.text = service().getPrice() ?? T.PAY_NOT_ON_SALE;
    const days = fund.rules.rows().map((row) => ({ fund, row }));
    // Goes by the row's id, not by its day: id 3 still belongs to the upper list, id 4 to the
    // lower.
    const isUpper = ({ row }: ShownDay) => row.id <= LAST_IN_UPPER_LIST;
    this.x_list1.setData(days.filter(isUpper), SevenFundOne);
    this.x_list2.setData(
      days.filter((day) => !isUpper(day)),
      SevenFundOne,
    );
  }
}
registerView('SevenFund', SevenFund);
