/*
 * Shows one selected VIP level with its privileges and gift, next to the daily award. The
 * selection and all claims live in VipService; this page only reads them. Choosing a tab calls
 * select, whose VIP_INFO message comes back to recvMsg and redraws everything, and a bought gift
 * or claimed award returns the same way through VIP_MSG.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { RechargeBanTextBaseItem } from '../../../ui/cells.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { openActivity } from '../../city/places.ts';
import { showClaim } from '../../common/claimRow.ts';
import { claimState } from '../../common/claimState.ts';
import { EarlyTap } from '../../common/EarlyTap.ts';
import { showGoods } from '../../common/goods.ts';
import { showTabs } from '../../common/tabList.ts';
import { toRecharge } from '../toRecharge.ts';
import { VIP_EXP_PER_PRICE } from '../vipExp.ts';
import { showVipHeader } from './header.ts';
import { privilegeText } from './privilegeText.ts';
import type { VipPrivilege, VipRow } from './VipService.ts';

const vip = () => getInstance('VipService');
const nameOf = ({ lv }: VipRow): string => fillIn(T.VIP_LEVEL, [lv]);

class RechargeBanTxt extends RechargeBanTextBaseItem<VipPrivilege> {
  override dataChange({ intro, isShow }: VipPrivilege): void {
    const { before, marked, color, after } = privilegeText(intro);
    this.x_lab0.text = before;
    this.x_lab1.text = marked;
    // A text without a marked part gives no colour. The label is then empty, so whatever colour it
    // had can stay.
    if (color) this.x_lab1.color = color;
    this.x_lab2.text = after;
    this.lbNew.text = isShow ? T.XIN : '';
  }
}

/** The VIP levels, each with its privileges and its gift, and the daily award. */
export class RechargeVipUi extends sceneView('Recharge/RechargeVip') {
  /**
   * Buying the gift and claiming the daily award both pass through this one object.
   */
  readonly #tap = new EarlyTap(this, () => vip().told);

  override init(): void {
    this.x_lab1.text = T.LEIJICHONGZHI;
    this.x_lab2.text = T.JIKEXIANGSHOUTEQUAN;
    onTap(this.btnRecharge, toRecharge);
    // Coming back to the page keeps the level that was selected. selectFirst sends no message, so
    // recvMsg has to be called after it.
    if (!this.comesBack) vip().selectFirst();
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.VIP_MSG, MsgCMD.VIP_INFO, MsgCMD.TOP_UP_OK);
    // Comes after addMessage, so that the page is already listening when the answer sends VIP_MSG.
    vip().load();
  }
  override recvMsg(): void {
    showVipHeader(this);
    this.#showDayAward();
    const level = vip().levelOf(vip().selectId);
    // The selection may match no row, as with the initial 0 if the table has no level 0. The
    // header and the daily award are drawn before this, so they appear all the same.
    if (!level) return;
    showTabs(this.x_levels, vip().levels, {
      open: level,
      words: nameOf,
      isRed: (row) => vip().hasFreeGift(row),
      onChange: ({ lv }) => vip().select(lv),
    });
    this.lbVipTitle.text = nameOf(level);
    // Rounds up, so that the price shown is enough: 1005 experience at 10 per unit gives 101, not
    // 100.
    this.lbCharge.text = Math.ceil(level.exp / VIP_EXP_PER_PRICE) + T.RMB_DANWEI;
    this.x_privileges.setData(vip().privilegesOf(level.lv), RechargeBanTxt);
    this.#showGift(level);
  }

  #showGift(level: VipRow): void {
    // giftIds holds row ids, while the lock and the purchase go by `lv`; the two must not be mixed
    // up. A gift can be taken once, so `bought` is 0 or 1.
    const { id, lv, award, cost } = level;
    showGoods(this.goods, {
      title: `${nameOf(level)} ${T.TEQUANLIBAO}`,
      award,
      price: cost,
      limit: { bought: Number(vip().giftIds.includes(id)), most: 1 },
      lock: getInstance('UserDataModel').vip < lv ? fillIn(T.VIP_NEEDED, [lv]) : undefined,
      isRed: vip().hasFreeGift(level),
      buy: () => this.#tap.take(() => vip().buyGift(lv)),
    });
  }
  #showDayAward(): void {
    // Without the month card the award never counts as claimed, even if dayAward is set.
    const hasCard = vip().hasDayAward();
    showClaim(this.claim, {
      title: T.VIP_DAY_AWARD,
      award: vip().getDayAward(),
      state: claimState(hasCard, hasCard && vip().dayAward),
      claim: () => this.#tap.take(() => vip().claimDayAward()),
      go: () => openActivity(ActivityCMD.MONTHCARD),
    });
    // Comes after showClaim, so that this label is the one that stays.
    if (!hasCard) this.btnBuyMonth.label = T.UNLOCK;
  }
}
registerView('RechargeVipUi', RechargeVipUi);
