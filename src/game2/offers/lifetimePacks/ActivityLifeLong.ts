/*
 * Draws the panel of the lifetime packs: a list of tiers, and the packs of the chosen one. The
 * choice lives in ActivityLifeLongService, so a tap on a tier just stores it there. The service
 * answers with ACTIVITY_LIFELONG_SELECT, upon which recvMsg fills both lists again.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance2, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { showTimeLeft } from '../../../game/activity/page.ts';
import { type Pack, showPack } from '../../../game/common/packs.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { ActivityLifeLongAwardItemBaseItem, ActivityLifeLongBtnItemBaseItem } from '../../cells.ts';
import type { Tier } from './ActivityLifeLongService.ts';

const packs = () => getInstance2('ActivityLifeLongService');

class ActivityLifeLongBtnItem extends ActivityLifeLongBtnItemBaseItem<Tier> {
  override dataChange(tier: Tier): void {
    const isChosen = packs().getSelectMsg()?.activityId === tier.activityId;
    this.x_lab.text = tier.lv + T.JI;
    this.x_select.visible = isChosen;
    this.x_mask.visible = !isChosen;
    this.x_red.visible = packs().btnRedPoint(tier);
    // The chosen tier gets no handler, so tapping it again doesn't send the message and redraw the
    // panel for nothing.
    onTap(this.x_icon, isChosen ? undefined : () => packs().setSelectId(tier));
  }
}

class ActivityLifeLongAwardItem extends ActivityLifeLongAwardItemBaseItem<Pack> {
  override dataChange(pack: Pack): void {
    const tier = packs().getSelectMsg();
    // The purchase needs the tier as well, because its activityId tells in which run the pack is
    // counted.
    if (tier) showPack(this.goods, pack, () => packs().lifeLongBuy(pack, tier));
  }
}

/** The lifetime packs of the chosen tier, and the tiers below them. */
export class ActivityLifeLong extends smallPanel('Game2/ActivityLifeLong/ActivityLifeLong') {
  override initData(): void {
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.LIFELONG_BUYSUCCESS);
    this.addMessage(MsgCMD.ACTIVITY_LIFELONG_SELECT);
    this.addMessage(MsgCMD.ACTIVITY_STATE);
  }
  override recvMsg(): void {
    const tiers = packs().getBtnArr();
    const tier = packs().getSelectMsg(tiers);
    // Once no run is open there is no tier, and the panel keeps what it showed last.
    if (!tier) return;
    showTimeLeft(this.x_time, tier.activityId);
    this.x_btnList.setData(tiers, ActivityLifeLongBtnItem);
    this.x_list.setData(packs().getConfigArrBySelectLv(tier), ActivityLifeLongAwardItem);
  }
}
registerView('ActivityLifeLong', ActivityLifeLong);
