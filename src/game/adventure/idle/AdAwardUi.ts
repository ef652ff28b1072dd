/*
 * Shows the income gathered while idle and lets the player claim it, take a quick idle or buy the
 * privilege that goes with it. The amounts, prices and limits come from `AdService`, and the panel
 * redraws itself from there. Messages drive it after opening: the clock message renews only the
 * times and the quick idle, while most others redraw everything. Taps on buttons go through one
 * map from node to action, and the actions hand the work to the services. A flag on `AdService` is
 * set while the panel is open and has to be cleared when it goes.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { time } from '../../../core/timeFormats.ts';
import { family } from '../../../engine/family.ts';
import type { Node, Touch } from '../../../engine/Node.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { openActivity } from '../../city/places.ts';
import { costItems } from '../../common/cost.ts';
import { moneyWords } from '../../common/packs.ts';
import { trigger } from '../../guide/GuideCMD.ts';
import { getExpWidth } from '../../player/settings/getExpWidth.ts';
import { QUICK_MINUTES, QUICK_PRIVILEGE, SHORTEST_IDLE, vipBonus } from './income.ts';
import { currentRates, idleRules, showRates, showVipBonus } from './rates.ts';

/**
 * Each message that can change something shown here has to be in this list, since `recvMsg`
 * redraws only in answer to one.
 */
const events = [
  ...[MsgCMD.MOPUP_SUCCESS, MsgCMD.RECEIVE_ADAWARD, MsgCMD.AD_REFRESH, MsgCMD.AD_TIME_REFRESH],
  ...[MsgCMD.PRIVILESTORE_RSH, MsgCMD.PRIVILESTORE_OVERTIME, MsgCMD.COST_ARAW_GUAJIPANEL],
  // A payment may raise the player's VIP level.
  MsgCMD.TOP_UP_OK,
  // Auto mode goes on meanwhile, and each checkpoint brings more.
  MsgCMD.AD_NEXT_LEVEL,
];

/**
 * The first row supplies the price and the purchase, the last row the award on display, so the
 * order of the table matters.
 */
const privileges = () => Table.findArrByObj('storePrivilegeConfig', { type1: QUICK_PRIVILEGE });
/** Cut off after one decimal. */
const hoursOf = (minutes: number): number => Math.floor(minutes / 6) / 10;

/** The income that has gathered, and quick idles. */
export class AdAwardUi extends smallPanel('Adventure/AdAward') {
  /**
   * The lookup is by the exact node that was hit. The arrow functions put off the private methods
   * until the tap.
   */
  readonly #taps = new Map<Node, () => void>([
    [this.x_speek, () => this.#quickIdle()],
    [this.x_receive, () => this.#claim()],
    [this.x_tanLab5, () => this.#leave(() => openActivity(ActivityCMD.VIP))],
    [this.x_goTeQuan, () => this.#leave(() => getInstance('ViewControl').addPanel('PrivilegedStoreService'))],
    [this.x_kImg, buyPrivilege],
  ]);

  constructor() {
    super();
    // With no privilege on sale its box is hidden, and the frame shrinks by the height of the box
    // and a gap of 12.
    if (privileges().length) return;
    this.x_kBox.visible = false;
    this.getChildAt(0)!.height -= this.x_kBox.height + 12;
  }

  override initData(): void {
    // Paired with `removeViewHandler`, which sets it back; otherwise the service would still take
    // the panel for open.
    getInstance('AdService').isAdAwardUi = true;
    this.x_lab8.text = QUICK_MINUTES + T.FENZHONG;
    this.x_tanLab0.text = idleRules();
    this.x_tan0.isToggle = this.x_tan1.isToggle = true;
    this.addMessage(...events);
    this.#refresh();
  }

  override removeViewHandler(): void {
    getInstance('AdService').isAdAwardUi = false;
    getInstance('PlotGuideService').changeTrigger(trigger.guideOver, true);
  }

  override recvMsg(...[cmd]: Received): void {
    if (cmd === MsgCMD.COST_ARAW_GUAJIPANEL) this.cost();
    else if (cmd === MsgCMD.AD_TIME_REFRESH) {
      // The award list is left alone here, so the clock does not rebuild it at each message.
      this.#showTimes();
      // An event that allows more quick idles may be over.
      this.#showQuickIdle();
    } else this.#refresh();
  }

  override touchTapHandler({ target }: Touch): void {
    // Each bubble toggles on its own button and closes on any other tap, so at most one of the two
    // is open.
    this.x_tanImg0.visible = target === this.x_tan0 && !this.x_tanImg0.visible;
    this.x_tanImg1.visible = target === this.x_tan1 && !this.x_tanImg1.visible;
    this.#taps.get(target)?.();
  }

  #refresh(): void {
    const { onhookAward } = getInstance('AdService');
    this.x_list.show(onhookAward, { merge: true });
    // Stands in for the list while no income has gathered.
    this.x_hide0.visible = !onhookAward;
    showRates(family(this, 'x_icon'), family(this, 'x_awardLab'));
    this.#showVip();
    this.#showTimes();
    this.#showQuickIdle();
    this.teQuanRef();
  }

  #showVip(): void {
    // The base limit and the VIP bonus are shown as a sum in hours, each cut off by itself: 100
    // minutes read as 1.6.
    const cap = `${hoursOf(getInstance('AdService').rapid_combat_time)}+${hoursOf(vipBonus('minutes'))}`;
    this.x_tanLab2.text = `${T.ADVENTURE4}:${getInstance('UserDataModel').vip}`;
    this.x_tanLab4.text = `${T.ADVENTURE5}:${cap}${T.XIAOSHI}`;
    showVipBonus(this.x_lab3, this.x_lab4);
  }

  #showTimes(): void {
    const service = getInstance('AdService');
    const seconds = secondsToNextLevel(service.getOnhookTime());
    this.x_prog.width = service.getProg();
    this.x_time.text = service.getTimeStr(false);
    // Undefined means that no next level can be foretold and hides the box. Zero keeps it, as the
    // income is already enough for the level.
    this.x_lvUpBox.visible = seconds !== undefined;
    this.x_lab1.text = time((seconds ?? 0) * 1000);
    // Grey is only a look: a tap still reaches `#claim`, which leaves the answer to the service.
    paintButton(this.x_receive, service.getOnhookTime() < SHORTEST_IDLE ? 'grey' : 'yellow');
  }

  #showQuickIdle(): void {
    const service = getInstance('AdService');
    // An empty cost yields no first item, and a missing price is shown as free, without an icon.
    const [price] = costItems(service.getNextCost());
    this.x_cishu.text = service.getNumTxt();
    this.x_costIcon.visible = price !== undefined;
    this.x_costIcon.skin = price?.smallIcon ?? '';
    this.x_costNum.text = price ? String(price.num) : T.AD_FREE;
    this.x_speekRed.visible = service.hasFreeQuickIdle();
  }

  teQuanRef(): void {
    // No rows means the box was hidden in the constructor, so there is nothing to fill.
    const [first, last] = [privileges()[0], privileges().at(-1)];
    if (!first || !last) return;
    const isActive = getInstance('AdService').hasPrivilege();
    this.x_klist.show(last.award, { merge: true });
    // The buy button and the sign of an active privilege exclude each other.
    this.x_kImg.visible = !isActive;
    this.x_kImg.label = moneyWords(first.topUp);
    this.x_klisBuy.visible = isActive;
  }

  #claim(): void {
    // The guide points at it no more.
    this.x_receive.name = '';
    getInstance('AdService').receiveOnhookTip();
  }

  #quickIdle(): void {
    // The opening check comes first, and only if it passes does the service go on to the quick
    // idle.
    if (getInstance('AdService').isQuickIdleOpen(true)) getInstance('AdService').mopupTip();
  }

  #leave(open: () => void): void {
    // `cost()` runs before the other view is opened, so this panel is dealt with first.
    this.cost();
    open();
  }
}
registerView('AdAwardUi', AdAwardUi);

function buyPrivilege(): void {
  // Buys the same row whose price the button shows. The table may be empty, so the row is checked.
  const [row] = privileges();
  if (row) getInstance('PrivilegedStoreService').buyGift(row.id);
}

/** How much longer the income has to gather for the player's next level; nothing at the last level. */
function secondsToNextLevel(gathered: number): number | undefined {
  // With no data both are 0, `exp < exp1` fails, and the result is undefined instead of a false
  // time.
  const { exp = 0, exp1 = 0 } = getExpWidth() ?? {};
  const perMinute = currentRates().find(({ isExp }) => isExp)?.perMinute;
  // Minutes needed, turned into seconds, less what has gathered. With 400 of 1000 and 60 a minute,
  // 600 seconds are needed; after 240 there are 360 left, and after 700 the result stops at 0. A
  // rate of 0 or none gives undefined and avoids dividing by it.
  return perMinute && exp < exp1 ? Math.max(0, ((exp1 - exp) / perMinute) * 60 - gathered) : undefined;
}
