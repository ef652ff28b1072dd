/*
 * Shows the mission board with its tickets, progress, refresh price and two privilege cards.
 * `init` sets the fixed texts and then calls `recvMsg`, which repaints whatever can change while
 * the board is open. The state lives in BountyService, so taps are passed on to it or open another
 * view.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { numberSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { showCost } from '../../common/cost.ts';
import { moneyWords, packPrice } from '../../common/packs.ts';
import { privilegeType } from '../../shop/privileges/PrivilegedStoreService.ts';
import { BountyListUI } from './BountyListUI.ts';

const FULL_BAR = 236;

const bounty = () => getInstance('BountyService');

/** The board of missions. */
export class BountyUI extends sceneView('Bounty/Bounty') {
  override init(): void {
    this.x_lab1.text = T.BOUNTY7;
    this.x_lab2.text = T.BOUNTY11;
    this.x_activLab1.text = T.ACTIVITY_COST;
    this.x_activLab2.text = bounty().getActivityCost();
    this.x_gou.visible = bounty().quick.isKuaiSu;
    this.recvMsg();
  }
  override addViewHandler(): void {
    const { BOUNTY_MSG, PRIVILESTORE_RSH, PRIVILESTORE_OVERTIME, LEVEL_RISEN } = MsgCMD;
    // These are the events after which the board may be out of date: missions, privileges bought
    // or run out, and the player's level, which decides whether quick accept is offered.
    this.addMessage(BOUNTY_MSG, PRIVILESTORE_RSH, PRIVILESTORE_OVERTIME, LEVEL_RISEN);
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
  }
  override recvMsg(): void {
    this.x_quickBox.visible = getInstance('UserDataModel').userLv >= numberSetting('bounty_fast_get_lv');
    this.x_activImg.visible = bounty().isEvent;
    this.x_tickets.text = bounty().ticketWords;
    this.x_prog.width = bounty().getWid(FULL_BAR);
    EuiUtil.setListData(this.x_list, BountyListUI, bounty().getArr());
    this.#showRefresh();
    paintButton(this.x_onceBtn, bounty().getRed() ? 'yellow' : 'grey');
    this.x_onceRed.visible = bounty().getRed();
    this.#showPrivileges();
    getInstance('PlotGuideService').closeSlide(this.x_list, !bounty().isGuided);
  }
  #showRefresh(): void {
    // At 0 the button changes to the plain refresh label and the price takes the place of the
    // number of free refreshes.
    const left = bounty().freeRefreshesLeft;
    this.x_img.label = left ? T.BOUNTY_FREE_REFRESH : T.SHUAXIN;
    if (left) {
      this.price.icon.visible = false;
      this.price.amount.text = fillIn(T.BOUNTY_REFRESHES_LEFT, [left]);
    } else showCost(this.price, bounty().refreshCost);
  }
  #showPrivileges(): void {
    // The last entry is the suffix of the card's nodes: 0 leads to `x_more0`, `x_name0` and so on.
    // `as const` keeps it a literal, so that the built names are type-checked.
    const cards = [
      [privilegeType.seniorDispatch, 'bounty_advanced_refresh', 0],
      [privilegeType.luxuryDispatch, 'bounty_luxury_refresh', 1],
    ] as const;
    for (const [type, setting, card] of cards) {
      const [row] = Table.findArrByObj('storePrivilegeConfig', { type1: type });
      const isActive = getInstance('PrivilegedStoreService').isActivation(type);
      this[`x_more${card}`].text = fillIn(T.BOUNTY_MORE_REFRESHES, [numberSetting(setting)]);
      this[`x_jihuo${card}`].visible = isActive;
      this[`x_costBg${card}`].visible = !isActive;
      // Without a config row the card still shows its refreshes and whether it is active, but
      // name, awards and price aren't touched.
      if (!row) continue;
      this[`x_name${card}`].text = row.name;
      this[`x_list${card}`].show(row.award);
      const price = packPrice(row.cost, row.topUp);
      const nodes = { icon: this[`x_costImg${card}`], amount: this[`x_costLab${card}`] };
      // A price in real money has no item to show, so the icon is hidden and the amount is given
      // in words.
      if (price.kind !== 'money') showCost(nodes, row.cost);
      else {
        nodes.icon.visible = false;
        nodes.amount.text = moneyWords(price.topUpId);
      }
    }
  }

  override touchTapHandler({ target }: Touch): void {
    // A tap on `x_kuaiSu` flips quick accept and sets the tick from the same assignment, so the
    // two can't differ. The cost buttons open the store at the privilege of their card.
    if (target === this.x_img) bounty().refresh();
    else if (target === this.x_onceBtn) bounty().onceFinish();
    else if (target === this.x_kuaiSu) this.x_gou.visible = bounty().quick.isKuaiSu = !bounty().quick.isKuaiSu;
    else if (target === this.x_set) getInstance('ViewControl').addSmallPanel(makeView('BountySet'));
    else if (target === this.x_costBtn0)
      getInstance('ViewControl').addPanel('PrivilegedStoreService', privilegeType.seniorDispatch);
    else if (target === this.x_costBtn1)
      getInstance('ViewControl').addPanel('PrivilegedStoreService', privilegeType.luxuryDispatch);
  }
}
registerView('BountyUI', BountyUI);
