/*
 * Shows the seven-day fund: its texts, its price and its days in two lists. `init` sets what stays
 * the same and then calls `recvMsg`, which reads everything that can change from the service. The
 * same method answers each of the three messages, so a purchase, a claim and a new state are all
 * painted in one way.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance2, registerView } from '../../../core/registry.ts';
import { textSetting } from '../../../core/settings.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { showTimeLeft } from '../../../game/activity/page.ts';
import { type ShownDay, showFundDay } from '../../../game/offers/funds/fundDays.ts';
import { pauseGuide } from '../../../ui/tools/guide.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, sceneView } from '../../../ui/views/scenes.ts';

/** How many days stand in the upper row. */
const HALF = 3;
const service = () => getInstance2('NewSevenFundService');

class NewSevenFundOne extends sceneItem('Game2/NewSevenFund/NewSevenFundOne')<ShownDay> {
  /**
   * `showFundDay` goes first, because the lines below read the visibility that it sets on `x_draw`
   * and `x_red`. `isClaimed` has to be read before `x_draw` is overwritten. Afterwards a claimed
   * day shows picture 6, a day with the red mark shows picture 4, and other days show neither.
   */
  override dataChange(day: ShownDay): void {
    showFundDay(this, day);
    const isClaimed = this.x_draw.visible;
    this.x_received.visible = isClaimed;
    this.x_draw.visible = isClaimed || this.x_red.visible;
    this.x_draw.skin = `NewSevenFund/nsf${isClaimed ? 6 : 4}.png`;
  }
}

export class NewSevenFund extends sceneView('Game2/NewSevenFund/NewSevenFund') {
  override init(): void {
    this.x_timeLab.text = T.HUODONGTIME;
    showTimeLeft(this.x_time, this.activityId);
    this.x_lab0.text = T.NEWSEVENFUND0;
    this.x_lab1.text = `${textSetting('activity_seven_award_show')}%`;
    this.x_lab2.text = T.NEWSEVENFUND1;
    this.x_lab3.text = T.NEWSEVENFUND2;
    this.x_lab5.text = T.NEWSEVENFUND3;
    onTap(this.x_buyBtn, () => service().buy());
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.SEVEN_FUND_GETMSG);
    this.addMessage(MsgCMD.SEVEN_FUND_DRAW);
    this.addMessage(MsgCMD.ACTIVITY_STATE);
    // The guide rests while the page is shown. `removeViewHandler` must undo this, or it would
    // stay paused after the page.
    pauseGuide(true);
  }
  override removeViewHandler(): void {
    pauseGuide(false);
  }
  override recvMsg(): void {
    const fund = service().fundOf();
    const isOffered = !service().getIsBuy();
    this.x_lab4.text = service().getDay();
    this.x_buyBtn.visible = isOffered;
    this.x_djqBox.visible = isOffered;
    this.x_moneyImg.text = service().getPrice() ?? T.PAY_NOT_ON_SALE;
    const days = fund.rules.rows().map((row) => ({ fund, row }));
    // Day 3 still stands in the upper list, and day 4 is the first in the lower one.
    const isUpper = ({ row }: ShownDay) => row.day <= HALF;
    EuiUtil.setListData(this.x_list1, NewSevenFundOne, days.filter(isUpper));
    EuiUtil.setListData(
      this.x_list2,
      NewSevenFundOne,
      days.filter((day) => !isUpper(day)),
    );
  }
}
registerView('NewSevenFund', NewSevenFund);
