/*
 * Draws the month's board from `MonthSignService` and passes taps on the button or on today's cell
 * to its `sign`. A tap changes nothing on the screen by itself. The service sends `MONTH_SIGN`
 * after the reply and at midnight, and `recvMsg` then reads the count, the button and all cells
 * anew.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { MonthSignItemBaseItem } from '../../../ui/cells.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { showAward } from '../../common/AwardStrip.ts';
import type { SignDay } from './MonthSignService.ts';

const IN_ROW = 5;

const signIns = () => getInstance('MonthSignService');

class MonthSignItem extends MonthSignItemBaseItem<SignDay> {
  override dataChange({ day, award }: SignDay): void {
    const state = signIns().stateOf(day);
    this.x_day.text = fillIn(T.SIGN_DAY, [day]);
    showAward(this.x_icon2, award);
    this.x_mask.visible = state === 'claimed';
    this.x_signImg.visible = state === 'claimed';
    this.x_select.visible = state === 'claimable';
    // The tapped node is shown only on the claimable cell, and `sign` checks `canSign` once more
    // before it sends anything.
    onTap(this.x_select, () => signIns().sign());
  }
}

/** The board of the month's sign-ins. */
export class MonthSignUi extends sceneView('MonthSign/MonthSign') {
  override init(): void {
    getInstance('NavStuffBarControl').setStuffData('MonthSign/sign_title.png', ['1:1:1', '2:1:1']);
    this.x_lab1.text = T.SIGN_1;
    this.x_lab2.text = T.SIGN_2;
    onTap(this.x_btn, () => signIns().sign());
    // One row less than the number of sign-ins, so that the latest ones stay in view: 12 gives
    // index 7, while 3 gives 0 instead of -2.
    this.x_panel.nowDataIndex = Math.max(0, signIns().signed - IN_ROW);
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.MONTH_SIGN);
  }
  override recvMsg(): void {
    const { signed } = signIns();
    this.x_count.text = fillIn(T.SIGN_COUNT, [signed]);
    this.x_btn.visible = signIns().canSign();
    this.x_done.visible = !this.x_btn.visible;
    this.x_panel.setData(signIns().getDays(), MonthSignItem);
  }
}
registerView('MonthSignUi', MonthSignUi);
