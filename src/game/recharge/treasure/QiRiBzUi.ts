/*
 * Draws the page of a seven-day wheel from the state that QiRiBzService holds. Taps on the draw
 * button and the free box only call the service; results come back as messages to recvMsg, where
 * an award message starts a spin and the others redraw the page. A spin passes from #turn through
 * the pointer's tween to #stop, which shows the prize. Meanwhile #turning keeps the draw button
 * idle and the won slot uncovered, so #refresh can run in mid-spin without giving the result away.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import { QiRiBzItemBaseItem } from '../../../ui/cells.ts';
import { Sound } from '../../../ui/Sound.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { showTimeLeft } from '../../activity/page.ts';
import { AwardPreview } from '../../common/AwardPreview.ts';
import { showAward } from '../../common/AwardStrip.ts';
import { toRecharge } from '../toRecharge.ts';
import type { Spin } from './QiRiBzService.ts';
import { SLOT_ANGLES, SLOT_SPREAD } from './slots.ts';

const treasure = () => getInstance('QiRiBzService');

class QiRiBzItem extends QiRiBzItemBaseItem<{ day: number }> {
  override dataChange({ day }: { day: number }): void {
    const today = treasure().getDay();
    const isSigned = treasure().isSigned(day);
    this.x_bg.skin = `QiRiBaoZang/SevenD_db${day === today ? 1 : 2}.png`;
    this.x_dayLab.text = day + T.TIAN;
    this.x_signImg.skin = `QiRiBaoZang/SevenD_img${isSigned ? 4 : 2}.png`;
    // With today at 3, an unsigned day 2 shows the mark for a missed day, while an unsigned day 3
    // or 4 shows none. A signed day shows its mark whatever the date.
    this.x_signImg.visible = isSigned || day < today;
  }
}

/** Shows the big award of the seven-day treasure. */
export class MysteryAwardUi extends AwardPreview {
  constructor(award: string) {
    super({ award, title: T.QIRIBZ_BIG_AWARD }, 'QiRiBaoZang/MysteryAwardPanel');
  }
  override initData(): void {
    Sound.playEffect(Sound.GET_AWARD);
  }
}
registerView('MysteryAwardUi', MysteryAwardUi);

/** The wheel of the seven-day treasure. */
export class QiRiBzUi extends sceneView('QiRiBaoZang/QiRiBz') {
  /** The spin that the pointer is turning for. */
  #turning: Spin | undefined;

  override init(): void {
    this.x_timeLab.text = T.HUODONGTIME;
    showTimeLeft(this.x_time, this.activityId);
    this.x_goLab.text = `${T.GOTO_TOP_UP}>`;
    this.x_lab1.text = T.QIRIBZ_LAB5;
    this.x_lab2.text = T.QIRIBZ_LAB3;
    this.x_payLab2.text = treasure().amounts.sign + T.RMB_DANWEI;
    this.x_lab3.text = T.QIRIBZ_LAB4;
    this.x_lab4.text = T.QIRIBZ_LAB6;
    this.x_lab5.text = `${T.JINRI}${T.CHONGZHI}:`;
    const icons = family(this, 'x_award');
    for (const { id, award } of Table.getAll('sevendaysAwardConfig')) {
      // Row ids count from 1 and the icons from 0. A row without an icon node is skipped.
      const icon = icons[id - 1];
      if (icon) showAward(icon, award);
    }
    showAward(this.x_freeIcon, getInstance('GameConfigControl').getVal('sevendays_free_award'));
    this.x_freeIcon.mouseEnabled = false;
    onTap(this.x_drawBtn, () => this.#turning || treasure().drawAward());
    onTap(this.x_freeBox, () => treasure().getFree());
    onTap(this.x_goLab, toRecharge);
    this.#refresh();
  }
  override addViewHandler(): void {
    const { QIRIBAOZANG_AWARD, QIRIBAOZANG_MSG, QIRIBAOZANG_DAY, ACTIVITY_STATE } = MsgCMD;
    this.addMessage(QIRIBAOZANG_AWARD, QIRIBAOZANG_MSG, QIRIBAOZANG_DAY, ACTIVITY_STATE);
  }
  override removeViewHandler(): void {
    // A spin left in #turning would keep blocking the draw button and hiding the cover of its
    // slot.
    this.#turning = undefined;
  }
  override recvMsg(...[cmd, data]: Received): void {
    if (cmd === MsgCMD.QIRIBAOZANG_AWARD) this.#turn(data);
    else this.#refresh();
  }

  #refresh(): void {
    const service = treasure();
    const days = service.getDayArr().map((day) => ({ day }));
    this.x_list.setData(days, QiRiBzItem);
    this.x_signNum.text = String(service.getNowNum());
    this.x_payLab3.text = service.getDayMoney() + T.RMB_DANWEI;
    this.x_payLab.text = service.getNeedPay() + T.RMB_DANWEI;
    this.x_needLine.visible = service.getNeedPay() > 0;
    this.x_freeBox.visible = service.canDayAward();
    for (const [i, cover] of family(this, 'x_mask').entries()) {
      // The service counts slots from 1. The slot being turned to stays uncovered until #stop,
      // because its cover would reveal the result early.
      cover.visible = service.getAwardDraw(i + 1) && !this.#turning?.id.includes(i + 1);
    }
  }

  /** Turns the pointer to the slot that has won. If that isn't exactly one, the prize shows at once. */
  #turn(spin: Spin): void {
    // Slot ids count from 1, so id 3 reads SLOT_ANGLES[2], which is 110. An id outside the table
    // also gives undefined and skips the turning.
    const angle = spin.id.length === 1 ? SLOT_ANGLES[spin.id[0]! - 1] : undefined;
    if (angle === undefined) {
      this.#stop(spin);
      return;
    }
    spin.prize.playOn(this);
    // Has to be set before the refresh, which reads it to leave the won slot uncovered.
    this.#turning = spin;
    this.#refresh();
    const stop = angle + Math.random() * SLOT_SPREAD;
    // An earlier spin leaves the rotation above 1080. Cut to below 360, it always has more than
    // one full turn to go to 720.
    this.x_pointer.rotation %= 360;
    // The legs add up to three full turns plus `stop`, so the pointer rests at `stop`: slot 3
    // gives 110 to 140, hence 1190 to 1220. The time per degree grows from 1.5 to 2 to 2.5 over
    // the last three legs, which slows the pointer down.
    TweenManager.get(this.x_pointer)
      .to({ rotation: 720 }, 900 - this.x_pointer.rotation)
      .to({ rotation: 900 + stop }, (180 + stop) * 1.5)
      .to({ rotation: 1070 + stop }, 340)
      .to({ rotation: 1080 + stop }, 25)
      .call(() => this.#stop(spin));
  }
  #stop(spin: Spin): void {
    // Cleared before the refresh, so that the won slot gets its cover and the draw button works
    // again.
    this.#turning = undefined;
    this.#refresh();
    spin.prize.show();
  }
}
registerView('QiRiBzUi', QiRiBzUi);
