/*
 * Shows the uncollected income hour by hour, with the total, the hourly output and a button to
 * collect it. The hours are read from FireCityTimeService at each draw, and the button hands over
 * to that service. Its message about changed income then redraws the panel, so a collected list
 * disappears without the panel being reopened.
 */
import { dateOf } from '../../../core/calendar.ts';
import { MsgCMD } from '../../../core/events.ts';
import { getInstance2, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { alltime, time } from '../../../core/timeFormats.ts';
import { countdown } from '../../../game/common/countdown.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { materialIcon } from './materialIcon.ts';
import type { IncomeHour } from './reckoning.ts';

/** The format of dates like 2025年06月11日. */
const DATE = 2;

const income = () => getInstance2('FireCityTimeService');

class FireCityIncomeItem extends sceneItem('Game2/FireCity/FireCityIncomeItem')<IncomeHour> {
  override dataChange(hour: IncomeHour): void {
    this.x_date.text = alltime(hour.time, false, DATE);
    this.x_time.text = `${dateOf(hour.time).hour}:00`;
    this.x_income.text = `+${hour.num}`;
  }
}

/** The income of the cities, the last hour first. */
export class FireCityIncome extends smallPanel('Game2/FireCity/FireCityIncome') {
  override initData(): void {
    this.x_icon.skin = materialIcon();
    const words = () => fillIn(T.FIRECITY_ACCRUED, [time(income().getOnHookTime()), time(income().getMaxTime())]);
    // The text comes from words, which ignores the countdown's own number and reads the service
    // again. The number is therefore only kept at 1 or more, so that it isn't zero when nothing
    // has added up.
    countdown(this.x_timeLab, () => Math.max(1, income().getOnHookTime()), { format: words });
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.FIRECITY_INCOME_SUCCESS);
  }
  override recvMsg(): void {
    const hours = income().getOnHookRecordArr();
    this.x_total.text = income().getBuildOutAllNum();
    this.x_output.text = fillIn(T.FIRECITY_PER_HOUR, [getInstance2('FireCityService').getBuildOutShow()]);
    // The list belongs to the service, which keeps it between calls. The copy is needed because
    // reverse works in place and would turn the service's own order round.
    EuiUtil.setListData(this.x_list, FireCityIncomeItem, [...hours].reverse());
    this.x_red.visible = hours.length > 0;
    paintButton(this.x_okBtn, hours.length ? 'yellow' : 'grey');
    // The tap also stays on the grey button: with no hours waiting, getIncome shows a message and
    // sends no request.
    onTap(this.x_okBtn, () => income().getIncome());
  }
}
registerView('FireCityIncome', FireCityIncome);
