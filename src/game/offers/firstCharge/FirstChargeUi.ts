/*
 * Shows the pop-up of the gifts for the first payments and passes taps on to FirstChargeService,
 * which holds the chosen tier and day. The view keeps no copy of that choice: a tap changes the
 * service, and `#refresh` then paints the tabs, days, list and button again from it. Messages
 * about payments and claims lead to the same `#refresh`. On opening, `setType` has to run before
 * the first painting, because everything painted depends on the tier and day it picks.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { numberSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { time } from '../../../core/timeFormats.ts';
import { family } from '../../../engine/family.ts';
import type { Image } from '../../../engine/Image.ts';
import type { Touch } from '../../../engine/Node.ts';
import { spaced } from '../../../engine/text/spaced.ts';
import { getSDK } from '../../../login/channel/getSDK.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { itemType } from '../../bag/items/itemType.ts';
import { PropParsingTools } from '../../bag/items/PropParsingTools.ts';
import { showAward } from '../../common/AwardStrip.ts';
import { paintTab } from '../../common/choice.ts';
import { countdown } from '../../common/countdown.ts';
import { showSkeleton } from '../../common/showSkeleton.ts';
import { Voice } from '../../hero/Voice.ts';
import { toRecharge } from '../../recharge/toRecharge.ts';
import type { Tier } from './FirstChargeService.ts';

/** The numbers under which the channel counts how far new players get. */
const report = { opened: 19, claimed: 20 } as const;

const service = () => getInstance('FirstChargeService');
const showcaseHero = (): number => numberSetting('activity_first_pay_show');

class FirstChargeListUI extends sceneItem('FirstCharge/FirstChargeList')<{ award: string }> {
  override dataChange({ award }: { award: string }): void {
    showAward(this.x_propRT, award);
    // The mark belongs to the chosen gift and not to the single item, so the cells of one list
    // show it together.
    this.x_yiling.visible = service().nowIsReceive();
  }
}

/** The gifts for the first payments, with the hero whom they bring. */
export class FirstChargeUi extends smallPanel('FirstCharge/FirstCharge') {
  readonly #voice = new Voice();
  readonly #tabs = [this.x_select1, this.x_select2];

  override initData(): void {
    getSDK().sourceReport(report.opened);
    service().setType();
    // With fewer than two amounts in the table, a label shows 0 instead of "undefined".
    const [first = 0, second = 0] = service().gearArr;
    this.x_lab2.text = `${T.LEIJICHONGZHI}:`;
    this.x_lab4.text = T.RMB_DANWEI;
    this.x_lab5.text = T.LEICHONG + first + T.RMB_DANWEI;
    this.x_lab6.text = T.LEICHONG + second + T.RMB_DANWEI;
    this.x_lab7.text = T.JIKELINGQU;
    this.x_lab8.text = T.DIERTIANKELING;
    this.x_lab9.text = T.DISANTIANKELING;
    this.x_tx0.text = T.LIBAOJIAZHI;
    this.x_tx3.text = `${T.TISHENGVIPQUANYI}+`;
    this.x_tx4.text = `${T.HAILIANGZHUANGBEI}+${T.HAILIANGZHAOMU}`;
    showSkeleton(this.x_effectBox, 'Artifact/shengwu1.sk');
    showSkeleton(this.x_heroBox, 'FirstCharge/hhscyh.sk');
    this.#voice.play(Table.get('heroConfig', showcaseHero())?.gainSound ?? '');
    this.#refresh();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.FIRSTCHARGE_REFRESH, MsgCMD.VIP_MSG, MsgCMD.FIRSTCHARGE_RECEIVE);
  }
  override recvMsg(): void {
    this.#refresh();
  }
  override removeViewHandler(): void {
    this.#voice.stop();
  }

  #refresh(): void {
    const gifts = service();
    const { type, gift } = gifts;
    for (const [tier, tab] of this.#tabs.entries()) {
      paintTab(tab, tier ? this.x_lab6 : this.x_lab5, tier === type);
    }
    this.x_red1.visible = gifts.getRed1();
    this.x_red2.visible = gifts.getRed2();
    // The dots on the days concern the chosen tier alone, whereas the two red points above cover a
    // tier each, whichever is chosen.
    for (const [i, dot] of family(this, 'x_btnRed').entries()) dot.visible = gifts.getIsManZuo(i);
    for (const [i, day] of family(this, 'x_btn').entries()) {
      paintTab(day, [this.x_lab7, this.x_lab8, this.x_lab9][i], i === gifts.getBtnIndex());
    }
    this.x_lab3.text = getInstance('Pay').getPayTotalNum();
    this.x_xiangQing.visible = type === 0;
    // Items are joined by "#". Blank parts are dropped, so no cell is made without an item.
    const things = (gift?.award ?? '').split('#').filter(Boolean);
    EuiUtil.setListData(
      this.x_list,
      FirstChargeListUI,
      things.map((award) => ({ award })),
    );
    this.#showButton();
    this.#showLimit();
  }
  /**
   * Looks at the amount only, not at the day. Without a gift the price counts as 0, and so as
   * paid.
   */
  #isPaid(): boolean {
    return getInstance('Pay').getPayTotalNum() >= (service().gift?.num ?? 0);
  }
  /**
   * For a gift of 6 yuan on day 2: with 5 paid, the button is yellow and leads to the recharge.
   * With 6 paid on day 1 it already offers the claim, but stays grey until day 2. Once claimed it
   * is grey again, because a claimed gift is no longer ready.
   */
  #showButton(): void {
    const isReceived = service().nowIsReceive();
    const isReady = service().getIsManZuo(service().getBtnIndex());
    const isPaid = this.#isPaid();
    this.x_lab1.text = spaced(isReceived ? T.YILINGQU : isPaid ? T.LINGQU : T.CHONGZHI);
    paintButton(this.x_btn, isPaid && !isReady ? 'grey' : 'yellow', this.x_lab1);
  }
  #showLimit(): void {
    const left = service().limitLeft();
    this.x_limitBox.visible = left > 0;
    if (!left) return;
    this.x_limitAward.show(service().gift?.limitAward);
    // Passed as a function, so that each reading works out the time anew. It drops to 0 as soon as
    // a gift of the tier is claimed.
    countdown(this.x_limitLab, () => service().limitLeft(), {
      format: time,
      onEnd: () => {
        this.x_limitBox.visible = false;
      },
    });
  }

  override touchTapHandler({ target }: Touch): void {
    const tier = this.#tabs.indexOf(target as Image);
    const day = family(this, 'x_btn').indexOf(target as Image);
    if (tier >= 0) this.#chooseTier(tier as Tier);
    else if (day >= 0) this.#chooseDay(day);
    else if (target === this.x_btn) this.#act();
    else if ((target === this.x_bg || target === this.x_xiangQing) && service().type === 0) {
      new PropParsingTools(`${showcaseHero()}:${itemType.hero}:1`).addTip();
    }
  }
  /**
   * A day index means something only within its tier, so the day is chosen anew, after the tier is
   * set, since `chooseDay` reads it. A tap on the current tab changes nothing, which keeps the day
   * the player picked.
   */
  #chooseTier(tier: Tier): void {
    if (tier === service().type) return;
    service().type = tier;
    service().chooseDay();
    this.#refresh();
  }
  #chooseDay(day: number): void {
    if (day === service().getBtnIndex()) return;
    service().choose(day);
    this.#refresh();
  }
  #act(): void {
    if (!this.#isPaid()) {
      this.cost();
      toRecharge();
      return;
    }
    if (!service().nowIsReceive()) getSDK().sourceReport(report.claimed);
    // Called for a grey button too: the service then answers with a tip. Of the time left, only
    // whether it is above 0 reaches the server, as `getLimit` 1 or 0.
    service().receive(service().getBtnIndex(), service().limitLeft());
  }
}
registerView('FirstChargeUi', FirstChargeUi);
