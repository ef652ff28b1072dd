import { clamp } from '../../../core/clamp.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { digitalConversion } from '../../../core/numberFormats.ts';
import { getInstance } from '../../../core/registry.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Node } from '../../../engine/Node.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { currency, goTo, isWaitingAt, openActivity, TO_INGOTS } from '../places.ts';
import { ActivityNodeUi } from './ActivityNodeUi.ts';
import { folding } from './folding.ts';
import type { Bars } from './layout.ts';

const FULL = 512;
const GROW_MS = 400;

/** Where the currencies, their labels and the copper's dot stand, with and without the realm button before them. */
const places = {
  withRealm: { x_propBox: 219, x_ingot: 238, x_copper: 399, x_djqNumLab: 550, x_addGoldRed: 508 },
  alone: { x_propBox: 113, x_ingot: 133, x_copper: 294, x_djqNumLab: 445, x_addGoldRed: 402 },
} as const;

/** The top bar: who the player is, what he has, and the icons of the activities. */
export class NavatTopUi {
  readonly ui: Bars;
  readonly activityNode: ActivityNodeUi;
  /** Whether the icons are just being folded away or out. */
  isDownActy = false;
  readonly #taps: ReadonlyMap<Node, () => void>;

  constructor(ui: Bars) {
    this.ui = ui;
    this.activityNode = new ActivityNodeUi(ui);
    this.#taps = new Map<Node, () => void>([
      [ui.x_head, () => goTo('settings')],
      [ui.vipBg, () => openActivity(ActivityCMD.VIP)],
      [ui.x_realmBrn, () => getInstance('ViewControl').addPanel('LeadRealmControl')],
      [ui.x_addIngot, buyIngots],
      [ui.x_addIngotImg, buyIngots],
      [ui.x_addGold, makeCopper],
      [ui.x_addGoldImg, makeCopper],
      [ui.x_addDjq, buyVouchers],
      [ui.x_addDjqImg, buyVouchers],
      [ui.x_activityBtn, () => this.activityRefresh()],
    ]);
  }

  init(): void {
    const { ui } = this;
    ui.expImg.width = 1;
    ui.expImgEffect.width = 1;
    ui.x_activityBtn.skin = toggleSkin();
    this.rushViewShow();
    this.rushRealmRed();
  }

  /** Level, name, power, experience and currencies. */
  rushViewShow(): void {
    const { ui } = this;
    const player = getInstance('UserDataModel');
    ui.lvLabel.text = player.userLv + T.JI;
    ui.nameLabel.text = player.petName;
    ui.x_fntRunTime1.rushFntHBox(ui.x_vipBox, player.vip, FntCMD.VIP1);
    this.refreshPower();
    this.refreshCurrencies();
    this.refreshRedDots();
    this.#growExperience(this.getExpWidth());
    ui.x_head.initHead(player.getMyHead(), player.dressHeadFrame);
  }
  refreshRedDots(): void {
    this.ui.x_headRed.visible = isWaitingAt('settings');
    this.ui.x_addGoldRed.visible = isWaitingAt('offering');
    this.ui.x_vipRed.visible = getInstance('ActivityControl').redInfo.get(ActivityCMD.VIP) ?? false;
  }
  refreshPower(): void {
    const powers = getInstance('PowerUtil');
    // Until the power includes all of the login's data, the place stays empty.
    const text = powers.isWhole ? digitalConversion(powers.getPlayerPower(), true) : '';
    this.ui.x_fntRunTime.rushFntHBox(this.ui.x_power, text, FntCMD.POWER);
  }
  refreshCurrencies(): void {
    const player = getInstance('UserDataModel');
    this.ui.x_ingot.text = short(player.getCurrencyNum(currency.ingot));
    this.ui.x_copper.text = short(player.getCurrencyNum(currency.copper));
    this.ui.x_djqNumLab.text = short(player.getTokenProp()?.myNum);
  }

  getExpWidth(): number {
    const player = getInstance('UserDataModel');
    const [now, next] = [player.getLvConfig(), player.getLvConfig(1)];
    if (!now || !next || player.userLv >= player.getMaxLv()) return FULL;
    const share = (player.userExp - now.exp) / (next.exp - now.exp);
    return FULL * clamp(share, 0, 1);
  }
  /** Lets the light of the experience bar run ahead and the bar follow. After a new level, both start from the left. */
  #growExperience(width: number): void {
    const { expImg, expImgEffect } = this.ui;
    const isFirst = expImg.width === 1;
    const isNewLevel = width < expImg.width;
    for (const bar of [expImg, expImgEffect]) {
      TweenManager.removeByTarget(bar);
      if (isFirst) bar.width = width;
      else if (isNewLevel) bar.width = 1;
    }
    if (isFirst) return;
    TweenManager.get(expImgEffect).to({ width }, GROW_MS);
    TweenManager.get(expImg).wait(GROW_MS).to({ width }, GROW_MS);
  }

  /** Without the realm button the currencies move into its place. */
  rushRealmRed(): void {
    const { ui } = this;
    const isOpen = getInstance('LeadRealmControl').isCanOpen();
    ui.x_realmBrn.visible = isOpen;
    ui.x_realmLabel.visible = isOpen;
    ui.x_realmRed.visible = isOpen && getInstance('LeadRealmService').getRedPoint();
    for (const [name, x] of Object.entries(isOpen ? places.withRealm : places.alone)) {
      ui[name as keyof typeof places.alone].x = x;
    }
  }

  /** Folds the icons of the activities away or out. */
  activityRefresh(): void {
    if (this.isDownActy) return;
    this.isDownActy = true;
    folding.isShowActy = !folding.isShowActy;
    this.ui.x_activityBtn.skin = toggleSkin();
    this.activityNode.shouZhan(folding.isShowActy ? 2 : 1);
    // The last icon to arrive sends this event. Without icons, it has to be sent here.
    if (!this.activityNode.activityBtns.length) Message.send(MsgCMD.ACTIVITY_SHOUZHAN);
  }

  touchTapHandler({ target }: { target: Node }): void {
    const open = this.#taps.get(target);
    if (open) open();
    else this.activityNode.touchHandler(target);
  }
}

/** A number as short as its place needs it: 3865万, 38.65亿. */
const short = (count = 0): string => digitalConversion(count, false, count >= 100_000_000);
const toggleSkin = (): string => `NavigationBar/activity${folding.isShowActy ? 'Shou' : 'Zhan'}.png`;
const buyIngots = (): void => getInstance('PackService').jumpView(TO_INGOTS);
const makeCopper = (): void => goTo('offering');
const buyVouchers = (): void => openActivity(ActivityCMD.DIJINQUAN);
