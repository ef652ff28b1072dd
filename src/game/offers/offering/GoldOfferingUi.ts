/*
 * Shows the three kinds of gold offerings with what is left, the next price and the extra that an
 * event gives, and sends the player's taps on to the services. The panel keeps no numbers of its
 * own: whichever message arrives, recvMsg() reads GoldOfferingService, PrivilegedStoreService and
 * QuanMinAwardService2 again and repaints everything. An offering made here therefore shows only
 * after the service has handled the reply and sent its refresh message.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { time } from '../../../core/timeFormats.ts';
import { family } from '../../../engine/family.ts';
import type { Image } from '../../../engine/Image.ts';
import type { Touch } from '../../../engine/Node.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { showCost } from '../../common/cost.ts';
import { countdown } from '../../common/countdown.ts';
import { privilegeType } from '../../shop/privileges/PrivilegedStoreService.ts';

/**
 * The position of a type is also its index in the node families: the button at index 0 offers type
 * 1, the one at index 2 type 3.
 */
const types = [1, 2, 3] as const;
/** The VIP privilege that raises all gains of copper by some percent. */
const MORE_COPPER = 4;
/** The offerings that each privilege adds, for the words on the sheet. */
const EXTRA = { offering: 2, supremeOffering: 3 } as const;

/**
 * Looked up at each call, so loading this module doesn't require the services to be registered
 * yet.
 */
const service = () => getInstance('GoldOfferingService');
const welfare = () => getInstance('QuanMinAwardService2');
const views = () => getInstance('ViewControl');

/** Three kinds of offerings, what the next of each costs, and the privileges that allow more. */
export class GoldOfferingUi extends smallPanel('GoldOffering/GoldOffering') {
  override initData(): void {
    this.x_title1.text = T.GOLDOFFERING0;
    this.x_title2.text = T.GOLDOFFERING2;
    for (const line of [this.x_note1, this.x_note2]) line.text = T.GOLDOFFERING1;
    // Fixed words: the counts themselves add privilegeNum and privilegeBestNum from the table, so
    // both places have to agree.
    this.x_extra1.text = `+${EXTRA.offering}${T.CISHU}`;
    this.x_extra2.text = `+${EXTRA.supremeOffering}${T.CISHU}`;
    this.x_vipLab.text = `${getInstance('VipService').getTypeAuthorityNum(MORE_COPPER)}%`;
    this.recvMsg();
  }
  override addViewHandler(): void {
    const { GOLDOFFERING_REFRESH, HeavenWar_BUY, HeavenWar_ALL_GET, REFRESH_QUANMIN } = MsgCMD;
    this.addMessage(GOLDOFFERING_REFRESH, HeavenWar_BUY, HeavenWar_ALL_GET, REFRESH_QUANMIN);
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH, MsgCMD.PRIVILESTORE_RSH, MsgCMD.PRIVILESTORE_OVERTIME);
  }
  override recvMsg(): void {
    this.#showPrivileges();
    this.#showOfferings();
    this.#showWelfare();
  }

  #showPrivileges(): void {
    const stateOf = (privilege: number) =>
      getInstance('PrivilegedStoreService').isActivation(privilege) ? T.YIJIHUO : T.QUANWANGGOUMAI;
    this.x_state1.text = stateOf(privilegeType.offering);
    this.x_state2.text = stateOf(privilegeType.supremeOffering);
  }
  #showOfferings(): void {
    // Set at each repaint, because a reset of the counts brings a new finishTime.
    countdown(this.x_time, service().finishTime, { format: time });
    const nodes = {
      award: family(this, 'x_award'),
      left: family(this, 'x_left'),
      event: family(this, 'x_event'),
      price: family(this, 'price'),
      button: family(this, 'x_btn'),
      dot: family(this, 'x_red'),
    };
    for (const [i, type] of types.entries()) {
      // Before the service has its data, left is 0 and the award undefined, so the button is grey
      // and a tap only shows a tip.
      const left = service().getLeft(type);
      const price = service().priceOf(type);
      // Already contained in left. With 3 usual offerings, 2 by the event and 1 made, left is 4
      // and this is 2.
      const byEvent = service().getAcNumByType(type);
      nodes.award[i]!.show(service().getInfoByType(type)?.award);
      nodes.left[i]!.text = fillIn(T.GOLDOFFERING_LEFT, [left]);
      nodes.event[i]!.visible = byEvent > 0;
      nodes.event[i]!.text = fillIn(T.GOLDOFFERING_EVENT, [byEvent]);
      showCost(nodes.price[i]!, price);
      // Once all are used, priceOf() looks up the row of the last offering and can still return
      // its price, so the box is hidden here.
      nodes.price[i]!.box.visible = left > 0;
      // An empty price means that the next offering is free, and only then is there a dot.
      nodes.dot[i]!.visible = left > 0 && !price;
      paintButton(nodes.button[i]!, left ? 'yellow' : 'grey');
    }
  }
  #showWelfare(): void {
    this.x_welfare.visible = welfare().showsEntrance();
    this.x_welfareRed.visible = welfare().redHandler();
  }

  override touchTapHandler({ target }: Touch): void {
    const buttons: readonly Image[] = family(this, 'x_btn');
    // For a target that isn't a button indexOf() gives -1, types[-1] is undefined, and the
    // branches below decide.
    const type = types[buttons.indexOf(target as Image)];
    if (type) this.#offer(type);
    else if (target === this.x_privilege1) this.#openPrivilege(privilegeType.offering);
    else if (target === this.x_privilege2) this.#openPrivilege(privilegeType.supremeOffering);
    else if (target === this.x_ruleBtn) views().addSmallPanel(makeView('PublicExplainPanel', rules()));
    else if (target === this.x_privilegeBtn) this.x_sheet.visible = !this.x_sheet.visible;
    else if (target === this.x_welfare) welfare().open(true);
    else if (target !== this.x_sheet) this.x_sheet.visible = false;
  }
  #offer(type: number): void {
    if (service().getLeft(type)) service().receive(type);
    else TipsControl.show(T.GONGFENGCISHUBUZU);
  }
  #openPrivilege(privilege: number): void {
    this.cost();
    views().addPanel('PrivilegedStoreService', privilege);
  }
}
registerView('GoldOfferingUi', GoldOfferingUi);

const rules = (): string =>
  [T.GILDOFFERING0, T.GILDOFFERING1, T.GILDOFFERING2, T.GILDOFFERING3, T.GILDOFFERING4].join('\n\n');
