/*
 * Draws the growth path's panel without keeping any of its state: the tasks, their claim states
 * and the final award are all asked of the service. Opening the panel sets up the countdown, the
 * taps and the pictures, and then `initView` fills in what can change. Later messages run
 * `initView` again, except the one for the final claim, which closes the panel. A tap on a claim
 * goes to the service, and its reply comes back here as a message.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { Contents } from '../../../ui/Contents.ts';
import { QianLongLiYingListBaseItem } from '../../../ui/cells.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { itemType } from '../../bag/items/itemType.ts';
import { showAward } from '../../common/AwardStrip.ts';
import { countdown } from '../../common/countdown.ts';
import { HeroConfig } from '../../hero/HeroConfig.ts';
import type { TaskRow } from '../tasks/records.ts';
import { showTask } from '../tasks/taskRow.ts';
import { showAwardTip } from '../tier.ts';

const path = () => getInstance('QianLongLiyingService');

class QianLongLiYingList extends QianLongLiYingListBaseItem<TaskRow> {
  override dataChange(task: TaskRow): void {
    const action = { state: path().taskState(task), claim: () => path().getAward(task.id) };
    showTask(this.task, task, path().getNumById(task), action);
  }
}

/** The growth path, with the hero at its end. */
export class QianLongLiYing extends smallPanel('QianLongLiYing/QianLongLiYing') {
  override initData(): void {
    const award = path().getFinalAward();
    const run = path().runOf();
    countdown(this.x_timeValue, () => run?.getCountdown() ?? 0, { ended: T.GROWTH_PATH_GONE });
    onTap(this.x_lookBtn, () => showAwardTip(award));
    onTap(this.x_getBtn, () => path().getFin());
    // A missing or zero version falls back to 1, so the picture names below stay well formed.
    this.initImgByVersion(path().getVersion() || 1);
    // Without a version the service returns an empty award, and the prop keeps the look that the
    // scene gave it.
    if (award) this.#showFinalAward(award);
    this.initView();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.QIANLONGLIYING_GET_MSG);
    this.addMessage(MsgCMD.QIANLONGLIYING_GET);
    this.addMessage(MsgCMD.QIANLONGLIYING_GET_FINAL);
    this.addMessage(MsgCMD.ACTIVITY_STATE, MsgCMD.VIP_MSG, MsgCMD.TOP_UP_OK);
  }
  override recvMsg(...[cmd]: Received): void {
    if (cmd === MsgCMD.QIANLONGLIYING_GET_FINAL) this.removeSelf();
    else this.initView();
  }

  initImgByVersion(version: number): void {
    const { x_get, x_getBg, x_noGet, x_noGetBg, x_bg } = this;
    // The place in this list decides the picture's number, so the `undefined` must stay: it keeps
    // `x_bg` at index 5. With version 2, `x_get` loads `QLLY_img_2_1.png` and `x_bg` loads
    // `QLLY_img_2_6.png`.
    const pictures = [x_get, x_getBg, x_noGet, x_noGetBg, undefined, x_bg];
    pictures.forEach((picture, i) => {
      if (picture) picture.skin = `QianLongLiYing/QLLY_img_${version}_${i + 1}.png`;
    });
  }
  #showFinalAward(award: string): void {
    const { id, type, name, icon, quality } = showAward(this.x_finalProp, award);
    const hero = type === itemType.hero ? HeroConfig.getByHeroId(id) : null;
    // Only a hero has a half-length image; for another type `hero` is null and the icon of the
    // award is used.
    this.x_icon.skin = hero?.halfImage ?? icon;
    Object.assign(this.x_name, { text: name, color: Contents.nameColour(quality, 1) });
    this.x_tipName.text = name;
  }

  initView(): void {
    const isDue = path().isCanGetFin();
    this.x_finalValue.text = path().getFinalIntro();
    this.x_buildTxt2.text = getInstance('Pay').getPayTotalNum() + T.RMB_DANWEI;
    this.x_red.visible = isDue;
    this.x_hasBox.visible = isDue;
    this.x_nohasBox.visible = !isDue;
    // Grey is only a look. The button still takes taps, and `getFin` then answers with a tip.
    paintButton(this.x_getBtn, isDue ? 'yellow' : 'grey');
    this.x_list.setData(path().getTasks(), QianLongLiYingList);
  }
}
registerView('QianLongLiYing', QianLongLiYing);
